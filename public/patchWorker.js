// Gives the files of the installed patch in place of the game's own, from the next start on. Who installs a patch
// writes the record that is read here; its files were checked by then.
const RECORDS = 'patch-record';
const RECORD = new URL('patch.json', self.registration.scope).href;

self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));
self.addEventListener('fetch', (event) => {
  const { method, mode, url } = event.request;
  if (method !== 'GET' || !url.startsWith(self.registration.scope)) return;
  event.respondWith(mode === 'navigate' ? openGame(event.request) : giveFile(event.request));
});

async function installedPatch() {
  const record = await (await caches.open(RECORDS)).match(RECORD);
  return record?.json();
}

async function giveFile(request) {
  const patch = await installedPatch();
  const file = patch && (await (await caches.open(patch.cache)).match(request, { ignoreSearch: true }));
  return file ?? fetch(request);
}

/** A patch belongs to the game that it was installed over: when that is replaced, the patch goes. */
async function openGame(request) {
  const patch = await installedPatch();
  if (!patch) return fetch(request);
  const page = await fetch(request).catch(() => undefined);
  if (page?.ok && (await page.clone().text()) !== patch.base) {
    await caches.delete(RECORDS);
    return page;
  }
  const index = await (await caches.open(patch.cache)).match(
    new URL('index.html', self.registration.scope).href,
  );
  return index ?? page ?? Response.error();
}
