/*
 * Plays whole lives of a device: it gets a game, the server changes, the connection misbehaves,
 * and `start` tells which version is played in the end. A version is a set of small texts, so a
 * mixture of two shows up as a differing text. Requests reach `ask` through a stubbed `fetch`,
 * pass `line` first and then `server`, while `device` keeps its caches from one start to the next.
 * Tests therefore release a version first, change `server` or `line`, and start again.
 */
import { createHash } from 'node:crypto';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { storage } from '#engine/storage';
import { listOf } from '../../../tools/packaged.ts';
import { App } from './App.ts';
import { keepGame } from './keepGame.ts';
import { HotUpdate } from './patch/HotUpdate.ts';
import { Device, leapOverWaits } from './testing/Device.ts';

const HOME = 'https://play.example.com/';
const PATCHES = `${HOME}patches/`;

/** One version of the game, as the builder makes it: its page names the list of its files. */
function versionOf(name: string) {
  // The main script has its own name in each version, such as `assets/main-next0000.js`, and the
  // second script is the same in all. The films keep their paths but change their content. The
  // main script must stay first, because tests damage or remove the entry at index 0.
  const files = {
    [`assets/main-${name.padEnd(8, '0')}.js`]: `program ${name}`,
    'assets/both-bbbbbbbb.js': 'both',
    'films/a.png': `cover ${name}`,
    'films/a.mp4': `film ${name}`,
  };
  const { fileName, source } = listOf(new Map(Object.entries(files)));
  const list = `./${fileName}`;
  const page = `<canvas id="game"></canvas><script data-packaged="${list}"></script>`;
  return { name, files, list, page, served: { ...files, [fileName]: source, '': page } };
}
type Version = ReturnType<typeof versionOf>;

const before = versionOf('before');
const last = versionOf('last');
const next = versionOf('next');
const newest = versionOf('newest');
const patched = versionOf('patched');
const broken = versionOf('broken');
const versions = [before, last, next, newest, patched, broken];

/**
 * A Response can't be constructed with this type, so the instance's own properties cover the
 * inherited getters.
 */
const moved = () =>
  Object.defineProperties(new Response(), { type: { value: 'opaqueredirect' }, ok: { value: false } });
const answer = (content: string) =>
  new Response(content, {
    headers: { 'content-type': content.startsWith('<') ? 'text/html' : 'text/plain' },
  });
const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** Where the game comes from. */
let server: { serves: Version; files: Record<string, string>; hasMoved?: boolean; patch?: number };
/** What stands between it and the device; whatever gives nothing lets the request through. */
type Line = (path: string) => Promise<Response | undefined> | Response | undefined;
let line: Line;
let device: Device;

function release(version: Version, older: Version[] = []): void {
  // The new version is merged last and wins where paths are shared, as with the films. Older
  // versions add their files but not their page or list. Being a new object, it also ends any
  // patch or move set before.
  server = { serves: version, files: Object.assign({}, ...older.map(({ files }) => files), version.served) };
}

/** Puts one up for the game that is served. */
function offerPatch(version: Pick<Version, 'files' | 'page'>, number = 1600): void {
  // The page is served under an empty path but lies in a patch as `index.html`, with a checksum
  // like the other files.
  const files = { ...version.files, 'index.html': version.page };
  const md5 = (content: string) => createHash('md5').update(content).digest('hex');
  const assets = Object.fromEntries(
    Object.entries(files).map(([path, content]) => [path, { md5: md5(content) }]),
  );
  const folder = `patches/${number}/android/`;
  // Both manifests get the same content; the installer reads the version from the first and the
  // files from the second.
  for (const name of ['version', 'project'])
    server.files[`${folder}${name}.manifest`] = JSON.stringify({ version: number, assets });
  for (const [path, content] of Object.entries(files)) server.files[folder + path] = content;
  server.patch = number;
}

async function ask(path: string): Promise<Response> {
  // The connection comes before the server, so a broken line hides even a move. Only undefined
  // means a missing file; an empty text would be served.
  const other = await line(path);
  if (other) return other;
  if (server.hasMoved) return moved();
  const content = server.files[path];
  return content === undefined ? new Response(null, { status: 404 }) : answer(content);
}

/** Opens the game, and tries again where it doesn't start. Gives the version that is played then. */
async function start(): Promise<string> {
  const get = device.nextStart();
  for (let taps = 0; taps < 3; taps++) {
    const html = await get('', 'navigate');
    if (device.page?.type === 'opaqueredirect') return 'elsewhere';
    // Found by the page's whole text. A login form matches no version and uses up one of the three
    // taps.
    const version = versions.find(({ page }) => page === html);
    if (!version) continue;
    vi.stubGlobal('document', {
      baseURI: HOME,
      querySelector: (wanted: string) =>
        wanted === 'video' ? null : { dataset: { packaged: version.list } },
    });
    if (!(await has(get, version))) {
      // Names the list of the version whose program didn't come whole, before the next tap opens
      // the page again.
      await get(`failed?${version.list}`);
      continue;
    }
    // The real restart is stubbed, so starting again takes its place. It ends there, as the
    // installed version then equals the offered one and the update gives false.
    if (server.patch && (await new HotUpdate().setVersionAndCdn(PATCHES, server.patch))) return start();
    // On some lines the device would wait for ever, but nobody plays for longer than that.
    await Promise.race([keepGame(), pause(3600)]);
    // Whatever still waits, the hour's pause included, must not run on into the next start.
    vi.clearAllTimers();
    // Later screens have files of their own.
    return (await has(get, version)) ? version.name : `half of ${version.name}`;
  }
  return 'nothing';
}

/** Whether its whole program comes. */
async function has(get: ReturnType<Device['nextStart']>, { files }: Version): Promise<boolean> {
  // Where the device gives nothing for a path, the request goes to the network, as in a browser. A
  // failure there counts as a file that didn't come.
  const read = async (path: string) => (await get(path)) ?? (await fetch(HOME + path)).text();
  const program = Object.entries(files).filter(([path]) => path.startsWith('assets/'));
  const came = await Promise.all(
    program.map(async ([path, content]) => (await read(path).catch(() => '')) === content),
  );
  return came.every(Boolean);
}

const good: Line = () => undefined;
/**
 * Only the page has an empty path, so it alone waits three seconds; scripts come at once.
 */
const late: Line = (path) => (path ? undefined : pause(3).then(() => undefined));
const unplugged: Line = () => Promise.reject(new TypeError('Failed to fetch'));
const hotel: Line = () => answer('<form>请登录</form>');
/** Lost after some files. */
const breaking = (): Line => {
  // Counts requests, not starts: five pass and from the sixth on all fail. Each call to `breaking`
  // has its own count, so the tests don't use up each other's.
  let files = 5;
  return () => (files-- > 0 ? undefined : unplugged(''));
};

beforeEach(() => {
  leapOverWaits();
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  vi.spyOn(App, 'restartGame').mockImplementation(() => {});
  storage.clear();
  device = new Device(HOME);
  line = good;
  // Leaves the bare path: the address of `assets/a.js?v=1` becomes `assets/a.js`. The server is
  // looked up at each request, so a release in the middle of a test takes effect at once.
  vi.stubGlobal('fetch', (request: string | Request) =>
    ask((typeof request === 'string' ? request : request.url).slice(HOME.length).split('?')[0]!),
  );
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

async function opensAlone(): Promise<boolean> {
  const present = line;
  line = unplugged;
  const version = await start();
  line = present;
  // A result such as `nothing` or `half of last` is no version's name and gives false.
  return versions.some(({ name }) => name === version);
}

const kept = () => device.open('game-files');

// Eight states of the device, five changes of the server and four lines make 160 tests. The
// preparations run after `last` is released, so a plain `start` in them installs that one.
describe.each<[string, () => Promise<unknown>]>([
  ['nothing', async () => {}],
  ['the last version', start],
  [
    'half a newer one',
    async () => {
      await start();
      // `next` isn't released yet, so its main script lies among the kept files without a page or
      // list that belongs to it.
      const [path, content] = Object.entries(next.files)[0]!;
      await (await kept()).put(path, new Response(content));
    },
  ],
  [
    'one file less',
    async () => {
      await start();
      await (await kept()).delete(Object.keys(last.files)[0]!);
    },
  ],
  [
    'a damaged file',
    async () => {
      await start();
      // A cut-off `program last`: it can be read, but the content is wrong. In the next case
      // reading itself fails.
      await (await kept()).put(Object.keys(last.files)[0]!, new Response('prog'));
    },
  ],
  [
    'a page and a cover that can’t be read',
    async () => {
      await start();
      for (const path of ['', 'films/a.png']) {
        const damaged = new ReadableStream({ start: (stream) => stream.error(new TypeError('damaged')) });
        await (await kept()).put(path, new Response(damaged));
      }
    },
  ],
  [
    'an older version',
    async () => {
      release(before);
      await start();
    },
  ],
  [
    'a patch',
    async () => {
      offerPatch(patched);
      expect(await start()).toBe('patched');
    },
  ],
])('a device that has %s', (_, prepare) => {
  describe.each<[string, string, () => void]>([
    ['has the next release', 'next', () => release(next, [last])],
    ['took a release back', 'before', () => release(before, [last])],
    ['has no older files', 'newest', () => release(newest)],
    [
      'has a patch',
      'patched',
      () => {
        release(next);
        offerPatch(patched);
      },
    ],
    [
      'has moved',
      'elsewhere',
      () => {
        server.hasMoved = true;
      },
    ],
  ])('where the server %s', (_, expected, change) => {
    test.each<[string, Line, Line?]>([
      ['good', good],
      ['late with the page', late],
      ['lost halfway and late afterwards', late, breaking()],
      ['a hotel’s and late afterwards', late, hotel],
    ])('plays that at its second start, on a line that is %s', async (_, present, first) => {
      release(last);
      await prepare();
      // Measured before the server changes, because a device that couldn't open alone can't be
      // expected to after a failed start.
      const opened = await opensAlone();
      change();
      if (first) {
        line = first;
        await start();
        // An upgrade that broke off, or met a login form, must leave the old game able to open
        // without a network.
        if (opened) expect(await opensAlone()).toBe(true);
      }
      line = present;
      // Old or new are both fine here, but not the page of one with the program of the other. The
      // second start must have the server's choice.
      expect(await start()).not.toContain('half');
      expect(await start()).toBe(expected);
      line = unplugged;
      // A move is told by the server, which an unplugged device doesn't reach, so that case ends
      // above.
      if (expected !== 'elsewhere') expect(await start()).toBe(expected);
    });
  });
});

describe('whoever tries again', () => {
  test('plays the last version while the next one isn’t all there', async () => {
    release(last);
    await start();
    release(next);
    // The page of `next` still arrives, but its main script is answered with 404, so a later tap
    // has to bring back `last`.
    delete server.files[Object.keys(next.files)[0]!];
    expect(await start()).toBe('last');
  });

  test('plays without what is damaged on the device', async () => {
    release(last);
    await start();
    await (await kept()).put(Object.keys(last.files)[0]!, new Response('prog'));
    expect(await start()).toBe('last');
  });

  test('plays without a patch that doesn’t start, and isn’t given it again', async () => {
    release(last);
    // Only `index.html` is in this patch, so it passes every checksum and installs, yet its page
    // names a program that is nowhere.
    offerPatch({ ...broken, files: {} as never });
    expect(await start()).toBe('last');
    expect(await start()).toBe('last');
    release(last);
    // A higher number is needed: 1600 stays known as installed, and only something newer is
    // fetched.
    offerPatch(patched, 1601);
    expect(await start()).toBe('patched');
  });
});

test('a patch that has lost a file is fetched again', async () => {
  release(last);
  offerPatch(patched);
  await start();
  const files = await device.open('patch-files-1600');
  // The lost script is served only from the patch's folder, not among the files of `last`. Playing
  // `patched` thus takes another download, although the record already names 1600.
  await files.delete(Object.keys(patched.files)[0]!);
  expect(await start()).toBe('patched');
});

test('a patch that came before the new version opens without a network, and no older game in its place', async () => {
  release(last);
  await start();
  release(next);
  offerPatch(patched);
  // Updated without a start in between: the device still keeps the page of `last`, while the patch
  // is installed over that of `next`. `install` sees the difference and takes the list from the
  // kept game.
  expect(await new HotUpdate().setVersionAndCdn(PATCHES, 1600)).toBe(true);
  line = unplugged;
  expect(await start()).toBe('patched');
});

test('a device without room for two versions plays the newest', async () => {
  release(last);
  await start();
  release(next);
  // The room equals all that `last` is served with, page and list included, which leaves none for
  // a second version beside it.
  const room = Object.values(last.served).join('').length;
  Object.assign(navigator, {
    storage: { estimate: async () => ({ quota: room, usage: await device.usage() }) },
  });
  line = late;
  const usage = await device.usage();
  expect(await start()).toBe('last');
  // The first start must not fill the device further; the change to `next` shows only at the
  // second, and then holds without a network.
  expect(await device.usage()).toBeLessThanOrEqual(usage);
  expect(await start()).toBe('next');
  line = unplugged;
  expect(await start()).toBe('next');
});
