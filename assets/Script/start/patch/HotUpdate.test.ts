/*
 * Runs the patch installer against a real server in a temporary folder and a simulated device,
 * then asks what that device would open at its next start. Before each test the public game, the
 * patch, the storage and the device are made anew, since tests overwrite the served files.
 * Progress events are gathered in `told`, which shows how far an update came.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { type RunningServer, startServer } from '../../../../server/main.ts';
import { makePatch } from '../../../../server/patches/makePatch.ts';
import { EnumEventType, type LoadingProgress } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { App } from '../App.ts';
import { Device } from '../testing/Device.ts';
import { HotUpdate } from './HotUpdate.ts';

const pageOf = (version: string) => `<canvas id="game"></canvas>${version}`;
const folder = mkdtempSync(join(tmpdir(), 'game-patch-'));
const patchFolder = join(folder, 'patches');
const publicFolder = join(folder, 'dist');
let server: RunningServer;
let device: Device;
let told: LoadingProgress[];
/**
 * Stubbed once for the whole run. Later clean-up only clears its calls and keeps the empty
 * implementation, so `update` can resolve with true and the test goes on to `nextStart`.
 */
const restart = vi.spyOn(App, 'restartGame').mockImplementation(() => {});

beforeAll(async () => {
  mkdirSync(join(folder, 'new'));
  mkdirSync(publicFolder);
  server = await startServer({ port: 0, database: join(folder, 'game.db'), patchFolder, publicFolder });
});
afterAll(async () => {
  await server.close();
  rmSync(folder, { recursive: true, force: true });
});
beforeEach(async () => {
  // However busy the machine is, the server answers soon.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  writeFileSync(join(publicFolder, 'index.html'), pageOf('old'));
  writeFileSync(join(publicFolder, 'main.js'), 'old()');
  writeFileSync(join(folder, 'new/index.html'), pageOf('new'));
  writeFileSync(join(folder, 'new/main.js'), 'play()');
  // Needs the new files written just above. Making it again also replaces manifests and scripts
  // that the test before has spoilt.
  await makePatch({ patchFolder, publicFolder }, 1600, join(folder, 'new'));
  storage.clear();
  device = new Device(`${server.url}/`);
  vi.stubGlobal('document', { baseURI: `${server.url}/` });
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  told = [];
  // The array serves as the listener's target too, so `targetOff(told)` must run before the next
  // test puts a new array in its place.
  eventCenter.on(EnumEventType.LOADING_EVENT, (progress = {}) => told.push(progress), told);
});
afterEach(() => {
  vi.useRealTimers();
  eventCenter.targetOff(told);
  vi.unstubAllGlobals();
  restart.mockClear();
});

/**
 * Each call has its own HotUpdate, so only what storage and the device's caches hold carries over
 * from one call to the next.
 */
const update = (version = 1600) => new HotUpdate().setVersionAndCdn(`${server.url}/patches/`, version);

describe('a patch', () => {
  it('is checked, kept and used after the restart', async () => {
    expect(await update()).toBe(true);
    expect(restart).toHaveBeenCalledOnce();
    expect(told.map(({ text }) => text)).toEqual([
      '发现有版本更新',
      '正在更新..',
      '正在更新..',
      '更新完成',
      '应用即将重启，请勿杀掉进程',
    ]);
    // The patch has two files, so progress is 1/2 and then 2/2. Messages without a percentage give
    // undefined and are filtered out.
    expect(told.map(({ percent }) => percent).filter(Boolean)).toEqual([0.5, 1]);
    const get = device.nextStart();
    expect(await get('', 'navigate')).toBe(pageOf('new'));
    expect(await get('main.js?v=1')).toBe('play()');
    // The record now says 1600, and 1600 - 1600 is not above zero, so nothing is fetched or
    // restarted again.
    expect(await update()).toBe(false);
    expect(restart).toHaveBeenCalledOnce();
  });

  it('changes nothing while one of its files is broken', async () => {
    const broken = join(patchFolder, '1600/android/main.js');
    writeFileSync(broken, 'steal()');
    expect(await update()).toBe(false);
    // The manifest still has the checksum of `play()`, so the script fails in all three attempts,
    // with one message for each. `install` is never reached, and the old page and script stay in
    // use.
    expect(told.map(({ text }) => text).filter((text) => text === '尝试重新下载')).toHaveLength(3);
    expect(restart).not.toHaveBeenCalled();
    expect(await device.nextStart()('', 'navigate')).toBe(pageOf('old'));
    expect(await device.nextStart()('main.js')).toBe('old()');
    writeFileSync(broken, 'play()');
    expect(await update()).toBe(true);
  });

  it('goes when the game under it is replaced', async () => {
    await update();
    // The patch's record holds the page it was installed over. With another page served, the patch
    // no longer belongs to this game.
    writeFileSync(join(publicFolder, 'index.html'), pageOf('newest'));
    writeFileSync(join(publicFolder, 'main.js'), 'newest()');
    const get = device.nextStart();
    expect(await get('', 'navigate')).toBe(pageOf('newest'));
    expect(await get('main.js')).toBe('newest()');
  });

  it.each([
    ['version.manifest', 'no json', '下载manifest失败 是否重试?'],
    ['project.manifest', '{"version":"1600","assets":{"../main.js":{"md5":""}}}', '下载解析失败'],
    [
      'project.manifest',
      '{"version":"1600","assets":{"a.zip":{"md5":"","compressed":true}}}',
      '更新资源失败',
    ],
  ])(
    'that can’t be read asks for one restart, then the game goes on: %s %s',
    async (file, content, message) => {
      writeFileSync(join(patchFolder, '1600/android', file), content);
      const ask = vi.spyOn(HotUpdate.prototype, 'showConfirm').mockResolvedValue(false);
      // The first call stores the patch's address before asking. The second finds it there and
      // gives up quietly, hence one question for two updates.
      expect([await update(), await update()]).toEqual([false, false]);
      expect(ask).toHaveBeenCalledExactlyOnceWith(message);
      ask.mockRestore();
    },
  );

  it('that is not newer than the game isn’t looked at', async () => {
    expect(await update(1589)).toBe(false);
    expect(told).toEqual([]);
  });
});
