import { keptFiles } from '#engine/assets/keptFiles';

/** Where the player finds the film: on the device, once it was seen. */
export async function filmAt(address: string): Promise<string> {
  try {
    const film = await (await keptFiles()).match(address);
    return film ? URL.createObjectURL(await film.blob()) : address;
  } catch {
    return address;
  }
}

/** Keeps a film that the player has got whole: from there it comes without being fetched again. */
export async function keepFilm({ buffered, duration, src }: HTMLVideoElement): Promise<void> {
  if (!/^http.*\.mp4$/.test(src) || buffered.length !== 1 || buffered.end(0) < duration - 0.1) return;
  try {
    // Asked for as the player does; browsers know each other's answers only so.
    const film = await fetch(src, { cache: 'force-cache', headers: { range: 'bytes=0-' } });
    const content = await film.blob();
    const isWhole = film.headers.get('content-range')?.endsWith(`-${content.size - 1}/${content.size}`);
    if (isWhole) await (await keptFiles()).put(src, new Response(content));
  } catch {
    // The device keeps nothing: the film needs the network again.
  }
}
