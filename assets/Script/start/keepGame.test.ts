import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { listOf } from '../../../tools/packaged.ts';
import { keepGame } from './keepGame.ts';
import { Device, leapOverWaits } from './testing/Device.ts';

const HOME = 'https://play.example.com/';
const POLICY = "default-src 'self'";
const HOTEL = '<form>请登录</form>';

/** A number is the status of an answer without content. */
type Reply = string | number | undefined;
type Answer = (path: string) => Promise<Reply> | Reply;
/** What comes over the network, by path. */
let network: Answer;
let device: Device;
let asked: string[];

/** Serves a version as the builder makes it: its page names the list of its files. */
function release(files: Record<string, string>): string {
  const { fileName, source } = listOf(new Map(Object.entries(files)));
  const packaged = `./${fileName}`;
  const page = `<canvas id="game"></canvas><script data-packaged="${packaged}"></script>`;
  vi.stubGlobal('document', {
    baseURI: HOME,
    querySelector: (wanted: string) => (wanted === 'video' ? null : { dataset: { packaged } }),
  });
  const served: Record<string, string> = { ...files, [fileName]: source, 'patchWorker.js': '', '': page };
  network = (path) => served[path];
  return page;
}

const silence = () => new Promise<undefined>(() => {});
const noNetwork = () => Promise.reject(new TypeError('Failed to fetch'));

beforeEach(() => {
  leapOverWaits();
  device = new Device(HOME);
  asked = [];
  vi.stubGlobal('fetch', async (request: string | Request) => {
    const path = (typeof request === 'string' ? request : request.url).slice(HOME.length);
    asked.push(path);
    const content = await network(path);
    if (typeof content !== 'string') return new Response(null, { status: content ?? 404 });
    const type = content.startsWith('<') ? 'text/html' : 'text/plain';
    const headers = { 'content-type': type, 'content-security-policy': POLICY };
    return new Response(content, { headers });
  });
  // Browsers ask for the worker only once.
  vi.mocked(navigator.serviceWorker.register).mockImplementation(async (worker) => {
    if (!(await fetch(worker as string)).ok) throw new TypeError('Failed to register a ServiceWorker');
    return {} as ServiceWorkerRegistration;
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const first = {
  'assets/main-11111111.js': 'one',
  'assets/both-bbbbbbbb.js': 'both',
  'films/a.png': 'cover',
  'films/a.mp4': 'film',
};
const second = {
  'assets/main-22222222.js': 'two',
  'assets/both-bbbbbbbb.js': 'both',
  'films/a.png': 'newer',
  'films/a.mp4': 'longer film',
};

test('after its first start the game opens without a network, until a newer version is whole', async () => {
  const page = release(first);
  const whole = network;
  // The server is being started anew.
  let refused = 0;
  network = (path) => (refused++ < 2 ? 503 : whole(path));
  await keepGame();
  network = noNetwork;
  const get = device.nextStart();
  expect(await get('?export=king', 'navigate')).toBe(page);
  expect(device.page?.headers.get('content-security-policy')).toBe(POLICY);
  expect(await get('assets/main-11111111.js')).toBe('one');
  expect(await get('films/a.png')).toBe('cover');
  const kept = await device.open('game-files');
  await kept.put('films/a.mp4', new Response('film'));

  const newer = release(second);
  const serve = network;
  // Where the page doesn't come, the last version opens. Then a hotel answers in the place of some files.
  network = noNetwork;
  asked = [];
  const isLost = vi.waitFor(() => expect(asked.filter((path) => path === '').length).toBeGreaterThan(1));
  const keeping = keepGame();
  await isLost;
  expect(await get('', 'navigate')).toBe(page);
  let answers = 0;
  network = (path) => (path && answers++ < 5 ? HOTEL : serve(path));
  await keeping;
  expect(asked).not.toContain('assets/both-bbbbbbbb.js');
  network = noNetwork;
  expect(await get('', 'navigate')).toBe(newer);
  expect(await get('assets/main-22222222.js')).toBe('two');
  expect(await get('films/a.png')).toBe('newer');
  expect((await kept.keys()).map(({ url }) => url.slice(HOME.length)).sort()).toEqual([
    '',
    'assets/both-bbbbbbbb.js',
    'assets/main-22222222.js',
    expect.stringMatching(/^assets\/packaged-/),
    'films/a.png',
  ]);
});

test('a file that isn’t what the server’s list says is not fetched for ever', async () => {
  release(first);
  const serve = network;
  network = (path) => (path === 'films/a.png' ? 'smaller cover' : serve(path));
  await keepGame();
  expect(asked.filter((path) => path === 'films/a.png').length).toBeLessThan(3);
});

test('where data cost money, one file comes at a time, and most of the time none', async () => {
  release(first);
  const whole = network;
  let [busy, most, coming] = [0, 0, 0];
  network = async (path) => {
    most = Math.max(most, ++busy);
    await new Promise((resolve) => setTimeout(resolve, 1000));
    coming += 1000;
    busy--;
    return whole(path);
  };
  Object.assign(navigator, { connection: { saveData: true } });
  const begin = performance.now();
  await keepGame();
  expect(most).toBe(1);
  expect(coming / (performance.now() - begin)).toBeLessThan(0.3);
});

test('the newest page opens where the network answers soon, and none but the game’s own', async () => {
  const page = release(first);
  await keepGame();
  const get = device.nextStart();
  const newer = release(second);
  expect(await get('', 'navigate')).toBe(newer);
  for (const answer of [() => HOTEL, silence, noNetwork]) {
    network = answer;
    expect(await get('', 'navigate')).toBe(page);
    expect(await get('films/a.png')).toBe('cover');
  }
});

test('requests to the backend, other pages and films pass the worker by', async () => {
  release(first);
  await keepGame();
  asked = [];
  const get = device.nextStart();
  const paths = ['api/config/getTravelData', 'workbooks/1/sheet.pdf', 'uploads/1.jpg', 'films/a.mp4', './'];
  for (const path of paths) expect(await get(path)).toBeUndefined();
  expect(await get('page/privacy', 'navigate')).toBeUndefined();
  expect(asked).toEqual([]);
});

test('a page without a list keeps nothing', async () => {
  release(first);
  vi.stubGlobal('document', { baseURI: HOME, querySelector: () => null });
  await keepGame();
  expect([asked, await device.keys()]).toEqual([[], []]);
});
