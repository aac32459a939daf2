import { addressOf, hashOf, keptFiles } from '#engine/assets/keptFiles';
import { persistently } from '#engine/assets/persistently';
import { isReceiving, receiveAhead } from '#engine/assets/receive';
import { EventQuestion } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { inTurns } from './inTurns.ts';
import { listOf, outdateKept } from './keptVersion.ts';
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
/** Milliseconds of play after which the device looks for a newer version, also where no question was asked. */
const LATEST = 60_000;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

function isDear(): boolean {
  const { saveData, type, effectiveType = '' } = (navigator as { connection?: Line }).connection ?? {};
  return saveData || type === 'cellular' || /[23]g/.test(effectiveType);
}

/** Called at the start. Devices of newcomers have nothing to renew yet, and wait for the first question. */
export function keepGameLater(): void {
  const begin = () => {
    clearTimeout(timer);
    eventCenter.off(EventQuestion.OnAsked, begin);
    void keepGame();
  };
  const timer = globalThis.navigator?.serviceWorker?.controller ? setTimeout(begin, LATEST) : undefined;
  eventCenter.on(EventQuestion.OnAsked, begin);
}

/**
 * Brings all of the server's newest version onto the device, from where it opens without a network. What somebody waits
 * for comes first, and what is there already stays, also from an earlier version.
 */
export async function keepGame(): Promise<void> {
  const played = document.querySelector<HTMLElement>('[data-packaged]')?.dataset.packaged;
  // There is none while the game is developed.
  if (!played || !PatchStore.isAvailable()) return;
  try {
    const store = await keptFiles();
    await keepNewest(store, played).catch(async (error) => {
      await outdateKept(store);
      throw error;
    });
  } catch (error) {
    console.warn('the game plays on as it is, but this device keeps no more of it', error);
  }
}

async function keepNewest(store: Cache, played: string): Promise<void> {
  // This waits for a network. Browsers don't, when they fetch the worker.
  const page = await fetchAhead('./');
  const list = await listOf(page);
  if (!list) throw new Error('the newest version is not for keeping');
  await PatchStore.startWorker();
  const listed = await fetchAhead(list, /(\w+)\.json$/.exec(list)![1]!);
  const files: PackagedFile[] = await listed.clone().json();
  const missing = await missingIn(
    store,
    files.filter(([path]) => !FILM.test(path)),
  );
  const isPlayed = list === played;
  const clear = () => clearAway(['./', list, ...files.map(([path]) => path)], store);
  // What nobody plays any more stays until the newest version is whole, unless that needs its room.
  if (isPlayed && !(await hasRoomFor(missing))) await clear();
  if (!(await hasRoomFor(missing))) throw new Error('no room');

  await inTurns(missing, isDear() ? 1 : AT_ONCE, async ([path, , hash]) => {
    await store.put(addressOf(path), await fetchAhead(path, hash));
  });
  const isNew = list !== (await listOf(await store.match(addressOf('./'))));
  const films = isNew ? files.filter(([path]) => FILM.test(path)) : [];
  // Those that were seen stay, unless they have changed.
  for (const [path] of await missingIn(store, films)) await store.delete(addressOf(path));
  await store.put(addressOf(list), listed);
  // From here on the device opens this version.
  await store.put(addressOf('./'), page);
  if (isPlayed) await clear();
}

/** Those of which the device has nothing, or something else. */
async function missingIn(store: Cache, files: readonly PackagedFile[]): Promise<PackagedFile[]> {
  const kept = new Set((await store.keys()).map(({ url }) => url));
  const missing: PackagedFile[] = [];
  for (const file of files) {
    const [path, , hash] = file;
    const address = addressOf(path);
    const isKept = kept.has(address) && (HASHED.test(path) || (await hashIn(store, address)) === hash);
    if (!isKept) missing.push(file);
  }
  return missing;
}

/** None for a damaged file. */
const hashIn = (store: Cache, address: string) =>
  store
    .match(address)
    .then(async (file) => hashOf(await file!.blob()))
    .catch(() => '');

async function hasRoomFor(files: readonly PackagedFile[]): Promise<boolean> {
  const { quota, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {};
  return !quota || files.reduce((sum, [, size]) => sum + size, 0) <= quota - usage;
}

/** Waits for a network, and for everybody who needs it more. */
async function fetchAhead(path: string, hash?: string): Promise<Response> {
  const file = await persistently(async () => {
    while (isReceiving() || document.querySelector('video')) await pause(GLANCE);
    const begin = performance.now();
    let isHotel = false;
    // What a hotel answered in a file's place may stay behind in the browser.
    for (const cache of ['default', 'reload'] as const) {
      const file = await receiveAhead(addressOf(path), cache).catch(() => undefined);
      if (!file) return file === null ? 'gone' : undefined;
      if (await isRight(file, hash)) {
        if (isDear()) await pause(REST * (performance.now() - begin));
        return file;
      }
      isHotel = !!file.headers.get('content-type')?.startsWith('text/html');
    }
    return isHotel ? undefined : 'gone';
  });
  if (file === 'gone') throw new Error(`the server has another version by now, without ${path}`);
  return file;
}

/** Of the page, only its kind is known. */
async function isRight(file: Response, hash?: string): Promise<boolean> {
  const content = await file.clone().blob();
  return hash ? (await hashOf(content)).startsWith(hash) : (await content.text()).includes('id="game"');
}

async function clearAway(files: readonly string[], store: Cache): Promise<void> {
  const ours = new Set(files.map(addressOf));
  for (const file of await store.keys()) if (!ours.has(file.url)) await store.delete(file);
}

/** For when operators have taken all that back. Left to itself, a browser may go on with the old worker for minutes. */
export async function forgetGame(): Promise<void> {
  if (!('caches' in globalThis)) return;
  for (const name of await caches.keys()) await caches.delete(name);
  await (await navigator.serviceWorker?.getRegistration())?.unregister();
}
