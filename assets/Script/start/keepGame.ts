import { addressOf, hashOf, keptFiles } from '#engine/assets/keptFiles';
import { persistently } from '#engine/assets/persistently';
import { isReceiving, receiveAhead } from '#engine/assets/receive';
import { inTurns } from './inTurns.ts';
import { PatchStore } from './patch/PatchStore.ts';

type PackagedFile = [path: string, size: number, hash: string];

/** What some browsers tell about the line. */
interface Line {
  saveData?: boolean;
  type?: string;
  effectiveType?: string;
}

/** Such a name goes with its content. */
const HASHED = /-[\w-]{8}\.\w+$/;
/** These come when they are watched. */
const FILM = /\.mp4$/;
const AT_ONCE = 4;
/** Where data cost money or come slowly: one at a time, after which the line is free for so many times as long. */
const REST = 3;
/** Milliseconds until the next look whether somebody waits. */
const GLANCE = 250;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

function isDear(): boolean {
  const { saveData, type, effectiveType = '' } = (navigator as { connection?: Line }).connection ?? {};
  return saveData || type === 'cellular' || /[23]g/.test(effectiveType);
}

/**
 * Brings all that the game is packaged with onto the device, from where it opens without a network. What somebody waits
 * for comes first, and what is there already stays, also from an earlier version.
 */
export async function keepGame(): Promise<void> {
  const list = document.querySelector<HTMLElement>('[data-packaged]')?.dataset.packaged;
  // There is none while the game is developed.
  if (!list || !PatchStore.isAvailable()) return;
  try {
    const store = await keptFiles();
    const page = await store.match(addressOf('./'));
    const isWhole = (await page?.text())?.includes(list);
    // The list waits for a network. Browsers don't, when they fetch the worker.
    const files = isWhole ? undefined : await fetchList(list);
    await PatchStore.startWorker();
    if (files) await keepVersion(list, files, store);
  } catch (error) {
    console.warn('the game plays on as it is, but this device keeps no more of it', error);
  }
}

async function fetchList(list: string): Promise<PackagedFile[]> {
  const listed = await fetchAhead(list, /(\w+)\.json$/.exec(list)![1]!);
  return JSON.parse(await listed.text());
}

async function keepVersion(list: string, files: readonly PackagedFile[], store: Cache): Promise<void> {
  const kept = new Set((await store.keys()).map(({ url }) => url));
  const isKept = (path: string) => HASHED.test(path) && kept.has(addressOf(path));
  const missing = files.filter(([path]) => !FILM.test(path) && !isKept(path));
  const { quota, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {};
  const size = missing.reduce((sum, [, size]) => sum + size, 0);
  if (quota && size > quota - usage) throw new Error('no room');

  await inTurns(missing, isDear() ? 1 : AT_ONCE, async ([path, , hash]) => {
    await store.put(addressOf(path), await fetchAhead(path, hash));
  });
  const page = await fetchAhead('./');
  // Where a patch is installed, the server's page is another one.
  if (!(await page.clone().text()).includes(list)) return;
  // From here on the device opens this version.
  await store.put(addressOf('./'), page);
  await clearAway(files, store);
}

/** Waits for a network, and for everybody who needs it more. */
async function fetchAhead(path: string, hash?: string): Promise<Response> {
  const file = await persistently(async () => {
    while (isReceiving() || document.querySelector('video')) await pause(GLANCE);
    const begin = performance.now();
    // What a hotel answered in a file's place may stay behind in the browser.
    for (const cache of ['default', 'reload'] as const) {
      const file = await receiveAhead(addressOf(path), cache).catch(() => undefined);
      if (!file) return file === null ? 'gone' : undefined;
      if (!(await isRight(file, hash))) continue;
      if (isDear()) await pause(REST * (performance.now() - begin));
      return file;
    }
    return undefined;
  });
  if (file === 'gone') throw new Error(`the server has another version by now, without ${path}`);
  return file;
}

/** Of the page, only its kind is known. */
async function isRight(file: Response, hash?: string): Promise<boolean> {
  const content = await file.clone().blob();
  return hash ? (await hashOf(content)).startsWith(hash) : (await content.text()).includes('id="game"');
}

/** Takes away what belongs to older versions. Films that were seen stay, unless they have changed. */
async function clearAway(files: readonly PackagedFile[], store: Cache): Promise<void> {
  const hashes = new Map(files.map(([path, , hash]) => [addressOf(path), hash]));
  for (const file of await store.keys()) {
    const hash = hashes.get(file.url);
    const isFilm = FILM.test(file.url);
    const isOurs = isFilm ? hash === (await hashOf(await (await store.match(file))!.blob())) : hash;
    if (!isOurs && file.url !== addressOf('./')) await store.delete(file);
  }
}

/** For when operators have taken all that back. Left to itself, a browser may go on with the old worker for minutes. */
export async function forgetGame(): Promise<void> {
  if (!('caches' in globalThis)) return;
  for (const name of await caches.keys()) await caches.delete(name);
  await (await navigator.serviceWorker?.getRegistration())?.unregister();
}
