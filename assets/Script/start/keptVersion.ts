import { addressOf } from '#engine/assets/keptFiles';

/** The address of the list of all that a version is made of; its page names it. None for a damaged page. */
export async function listOf(page: Response | undefined): Promise<string | undefined> {
  const html = await page
    ?.clone()
    .text()
    .catch(() => '');
  return /data-packaged="(.+?)"/.exec(html ?? '')?.[1];
}

/** Without its list, the kept version opens only where the server doesn't answer at all: there is something newer. */
export async function outdateKept(store: Cache): Promise<void> {
  const list = await listOf(await store.match(addressOf('./')));
  if (list) await store.delete(addressOf(list));
}
