/*
 * Runs the shared resource manager against a test stage and a stubbed remote fetch whose answers
 * the tests hand over by address. There is one manager for all tests here, so its cached pictures
 * and formula pieces outlive a test, and each test needs addresses of its own. A picture request
 * is started first, then answered through `arrive`, then awaited; awaiting it before the answer
 * would hang.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Asset, assets, build, ImageAsset, Sprite, SpriteFrame, TextAsset, Texture2D } from '#engine';
import { Stage } from '#engine/testing/stage';
import { SlowPrefabs } from '../testing/prefabs.ts';
import { ResMate } from './ResMate.ts';
import { ResourceManager } from './ResourceManager.ts';

const manager = ResourceManager.Instance;
let stage: Stage;
let arrive: Record<string, (asset: Asset | null) => void>;

const photo = (name: string) => new ImageAsset(name, { width: 30, height: 20 } as HTMLImageElement);
const sprite = () => stage.show(build(<sprite name="Photo" />)).getComponent(Sprite)!;

beforeEach(() => {
  for (const kind of ['warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  stage = new Stage();
  arrive = {};
  vi.spyOn(assets, 'loadRemote').mockImplementation(
    (url) =>
      new Promise((resolve) => {
        // Set while the manager's call is still running, so a test can answer right after it. A
        // second fetch of the same address replaces the entry.
        arrive[url] = resolve;
      }),
  );
});
afterEach(() => vi.restoreAllMocks());

test('a picture by address is fetched once, kept by the node that shows it, and fetched again after that', async () => {
  const target = sprite();
  const first = manager.loadAndGetRemoteSpriteFrame('a.png', target);
  // Joins the request that is already on its way, so the single answer below settles both calls.
  const second = manager.loadAndGetRemoteSpriteFrame('a.png');
  arrive['a.png']!(photo('a.png'));
  const frame = (await first)!;
  expect(await second).toBe(frame);
  expect([target.spriteFrame, frame.width]).toEqual([frame, 30]);
  expect(await manager.loadAndGetRemoteSpriteFrame('a.png')).toBe(frame);
  expect(assets.loadRemote).toHaveBeenCalledTimes(1);

  target.node.destroy();
  await stage.advance(0.05);
  // By now the node's keeper must have given back its references, otherwise the frame would
  // survive this.
  assets.releaseUnused();
  expect(frame.isValid).toBe(false);
  manager.clearCache();
  const again = manager.loadAndGetRemoteSpriteFrame('a.png');
  arrive['a.png']!(photo('a.png'));
  expect(await again).not.toBe(frame);
});

test('a sprite shows what it was last asked for, however late the pictures come', async () => {
  const cell = sprite();
  const gone = sprite();
  const old = manager.loadAndGetRemoteSpriteFrame('old.png', cell);
  const fresh = manager.loadAndGetRemoteSpriteFrame('new.png', cell);
  const late = manager.loadAndGetRemoteSpriteFrame('late.png', gone);
  gone.node.destroy();
  // The newer picture comes first. When `old.png` follows, the cell's last wanted address is
  // `new.png`, so the old frame is returned but not shown.
  for (const url of ['new.png', 'old.png', 'late.png']) arrive[url]!(photo(url));
  expect(await old).toBeInstanceOf(SpriteFrame);
  expect(await late).toBeInstanceOf(SpriteFrame);
  expect([cell.spriteFrame, gone.spriteFrame]).toEqual([await fresh, null]);
});

test('what is no picture shows nothing', async () => {
  const target = sprite();
  // The second round fetches anew, because a wrong answer leaves the texture without an image and
  // the finished request is forgotten.
  for (const answer of [new TextAsset('page', 'not found'), null]) {
    const frame = manager.loadAndGetRemoteSpriteFrame('page', target);
    arrive.page!(answer);
    expect(await frame).toBeNull();
  }
  expect(await manager.loadAndGetRemoteSpriteFrame('', target)).toBeNull();
  expect(target.spriteFrame).toBeNull();
  expect(await manager.loadRemote(undefined as never)).toBeNull();
  expect(await manager.PreloadLoadCache('Nowhere')).toBeNull();
});

test('a keeper holds each asset once, also on a node that never came on screen', async () => {
  const texture = new Texture2D('t');
  const dead = new Texture2D('dead');
  dead.destroy();
  const node = build(<node />);
  ResourceManager.keepAssets(node, texture, dead, null, texture);
  ResourceManager.keepAssets(node, texture);
  // Three offers of the same texture count as one reference, the destroyed one gets none, and both
  // calls share one keeper.
  expect([texture.refCount, dead.refCount, node.getComponents(ResMate).length]).toEqual([1, 0, 1]);
  node.destroy();
  await stage.advance(0.05);
  expect(texture.refCount).toBe(0);
});

test('the formula pieces are all there or none is', async () => {
  const prefabs = new SlowPrefabs({ 'Formula/1': <node name="Line" />, 'Formula/2': <node name="Circle" /> });
  const load = async (arrives: boolean) => {
    // The rejection is caught at once, since it comes while the stage is still being advanced.
    const loaded = manager.loadFormulaElements('Formula').catch(() => 'failed');
    await stage.advance(0.05);
    prefabs.settle();
    prefabs.settle(arrives);
    return loaded;
  };
  expect([await load(false), manager.formulaElements.size]).toEqual(['failed', 0]);
  const second = manager.loadFormulaElements('Formula');
  await stage.advance(0.05);
  prefabs.settle();
  expect(await second).toBe(true);
  expect([...manager.formulaElements.keys()]).toEqual(['Line', 'Circle']);
  await manager.loadFormulaElements('Formula');
  // Two requests for the failed load and one for the retry; the last call asks for nothing because
  // the map is already filled.
  expect(prefabs.asked).toHaveLength(3);
});
