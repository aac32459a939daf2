// Opens the game from the device: with the files of an installed patch, which stand in place of the game's own, and with
// those that the game has kept. Requests to the backend, and the parts of a film that a player asks for, pass it by.
const RECORDS = 'patch-record';
const KEPT = 'game-files';
const SCOPE = self.registration.scope;
const at = (path) => new URL(path, SCOPE).href;

const GAME = /^(index\.html)?$/;
const FILE = /^((assets|films)\/.+|[^/]+)\.(?!mp4$)\w+$/;
/** Such a name goes with its content. */
const HASHED = /-[\w-]{8}\.\w+$/;
/** Milliseconds within which what may have changed has to come, where the device has it too. */
const SOON = 2000;
/** The same for a page, where the device's own may not start. */
const LATE = 30_000;

/** With one, a hotel answers everything until somebody has logged in. */
const isPage = (answer) => answer.headers.get('content-type')?.startsWith('text/html');
const within = (milliseconds, answer) =>
  Promise.race([answer, new Promise((resolve) => setTimeout(resolve, milliseconds))]);
/** Nothing also where the browser's store is broken: the network has everything. What it gives may still be damaged. */
const find = (address, cacheName) =>
  caches.match(address, { cacheName, ignoreSearch: true, ignoreVary: true }).catch(() => undefined);
const filesIn = async (cacheName) =>
  new Set((await (await caches.open(cacheName)).keys()).map(({ url }) => url));
const readPatch = async () => (await find(at('patch.json'), RECORDS))?.json().catch(() => undefined);
let patch = readPatch();
/** The list of the version that didn't start, so that its player tries again. */
let failed;

self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('activate', (event) => event.waitUntil(takeOver()));
self.addEventListener('fetch', (event) => {
  const { method, mode, url } = event.request;
  if (method !== 'GET' || !url.startsWith(SCOPE)) return;
  const [path, search] = url.slice(SCOPE.length).split(/[?#]/);
  if (mode === 'navigate') {
    if (GAME.test(path)) event.respondWith(openGame(event));
  } else if (path === 'failed') {
    failed = search;
    event.respondWith(new Response());
  } else if (FILE.test(path)) event.respondWith(giveFile(event.request, HASHED.test(path)));
});

async function takeOver() {
  // The page is asked for while the worker is still being started.
  await self.registration.navigationPreload?.enable();
  await self.clients.claim();
}

async function giveFile(request, isHashed) {
  const installed = await patch;
  const replaced = installed && (await find(request.url, installed.cache));
  const own = replaced ?? (await find(request.url, KEPT));
  if (!own) return fetch(request);
  if (replaced || isHashed) return own;
  const newest = await within(
    SOON,
    fetch(request).catch(() => undefined),
  );
  return newest?.ok && !isPage(newest) ? newest : own;
}

async function openGame(event) {
  const asked = askForPage(event).catch(() => ({}));
  event.waitUntil(asked);
  const tried = failed;
  failed = undefined;
  const game = await chooseGame(asked, tried).catch(() => asked);
  if (game.isMoved) return game.page;
  patch = choosePatch(game, tried).catch(() => undefined);
  const installed = await patch;
  const patched = installed && (await find(at('index.html'), installed.cache));
  return patched ?? game.page ?? Response.error();
}

async function askForPage(event) {
  return read((await event.preloadResponse) ?? (await fetch(event.request)));
}

async function read(page) {
  const html = await page.clone().text();
  // The browser follows a redirect by itself.
  return {
    page,
    html,
    isGame: page.ok && html.includes('id="game"'),
    isMoved: page.type === 'opaqueredirect',
  };
}

/** The newest where the network answers soon; else the latest of which the device has every file. */
async function chooseGame(asked, tried) {
  const page = await find(SCOPE, KEPT);
  if (!page) return asked;
  const own = { ...(await read(page)), isKept: true };
  const orOwn = (newest) => (newest.isGame || newest.isMoved ? newest : own);
  const soon = tried ? undefined : await within(SOON, asked);
  if (soon) return orOwn(soon);
  const hasFailed = tried && own.html.includes(tried);
  if (!hasFailed && (await isWhole(own))) return own;
  const late = orOwn((await within(LATE, asked)) ?? own);
  // What the device has of it may be damaged.
  if (hasFailed && late !== own) await caches.delete(KEPT);
  return late;
}

/** Browsers throw away what is damaged, and the game takes the list away when the server has what it can't keep. */
async function isWhole({ html }) {
  const [, path] = /data-packaged="(.+?)"/.exec(html) ?? [];
  const list = path && (await find(at(path), KEPT));
  if (!list) return false;
  const kept = await filesIn(KEPT);
  return (await list.json()).every(([path]) => path.endsWith('.mp4') || kept.has(at(path)));
}

/** A patch belongs to the game that it was installed over, and goes with that, or when it isn't whole any more. */
async function choosePatch(game, tried) {
  const installed = await readPatch();
  if (!installed || !game.isGame) return installed;
  const isLeft = !installed.cache;
  const isOver = game.html === installed.base || (game.isKept && !(await isWhole(game)));
  if (!isOver || (!isLeft && (await filesIn(installed.cache)).size < installed.size)) {
    await caches.delete(RECORDS);
    return undefined;
  }
  const page = tried && !isLeft && (await find(at('index.html'), installed.cache));
  if (!page || !(await page.text()).includes(tried)) return installed;
  // One that didn't start stays known, or it would be installed again.
  const left = { ...installed, cache: '' };
  await (await caches.open(RECORDS)).put(at('patch.json'), new Response(JSON.stringify(left)));
  return left;
}
