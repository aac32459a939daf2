// Opens the game from the device: with the files of an installed patch, which stand in place of the game's own, and with
// those that the game has kept. Requests to the backend, and the parts of a film that a player asks for, pass it by.
const RECORDS = 'patch-record';
const KEPT = 'game-files';
const SCOPE = self.registration.scope;
const RECORD = new URL('patch.json', SCOPE).href;

const GAME = /^(index\.html)?$/;
const FILE = /^((assets|films)\/.+|[^/]+)\.(?!mp4$)\w+$/;
/** Such a name goes with its content. */
const HASHED = /-[\w-]{8}\.\w+$/;
/** Milliseconds within which what may have changed has to come, where the device has it too. */
const SOON = 2000;

/** With one, a hotel answers everything until somebody has logged in. */
const isPage = (answer) => answer.headers.get('content-type')?.startsWith('text/html');
const soon = (answer) => Promise.race([answer, new Promise((resolve) => setTimeout(resolve, SOON))]);
/** Nothing also where the browser's store is broken: the network has everything. */
const find = (address, cacheName) =>
  caches.match(address, { cacheName, ignoreSearch: true, ignoreVary: true }).catch(() => undefined);
const readPatch = async () => (await find(RECORD, RECORDS))?.json();
let patch = readPatch();

self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('activate', (event) => event.waitUntil(takeOver()));
self.addEventListener('fetch', (event) => {
  const { method, mode, url } = event.request;
  if (method !== 'GET' || !url.startsWith(SCOPE)) return;
  const [path] = url.slice(SCOPE.length).split(/[?#]/);
  if (mode === 'navigate') {
    if (GAME.test(path)) event.respondWith(openGame(event));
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
  const newest = await soon(fetch(request).catch(() => undefined));
  return newest?.ok && !isPage(newest) ? newest : own;
}

/** The newest page where the network answers soon; else the latest of which the device has every file. */
async function openGame(event) {
  patch = readPatch();
  const asked = askForPage(event).catch(() => undefined);
  event.waitUntil(asked);
  const installed = await patch;
  const own = installed
    ? await find(new URL('index.html', SCOPE).href, installed.cache)
    : await find(SCOPE, KEPT);
  const newest = await (own ? soon(asked) : asked);
  if (newest?.isGame) {
    if (!installed) return newest.page;
    // A patch belongs to the game that it was installed over: when that is replaced, the patch goes.
    if (newest.html !== installed.base) {
      patch = undefined;
      await caches.delete(RECORDS);
      return newest.page;
    }
  }
  return own ?? newest?.page ?? Response.error();
}

async function askForPage(event) {
  const page = (await event.preloadResponse) ?? (await fetch(event.request));
  const html = page.ok ? await page.clone().text() : '';
  return { page, html, isGame: html.includes('id="game"') };
}
