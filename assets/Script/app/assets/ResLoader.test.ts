/*
 * Checks how the loader shares, retries, keeps and gives back assets. The mocked `assets.load`
 * counts attempts and leaves each pending until the test calls `settle`; `later` then lets the
 * promise callbacks run before anything is expected. The log shows who was answered and in which
 * order, and `refCount` shows what the loader still holds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Asset, assets, frame, JsonAsset } from '#engine';
import { ResLoader, ResType } from './ResLoader.ts';

let loader: ResLoader;
let log: string[];
/** Ends the load under way; a missing asset is a failure. */
let settle: (asset?: Asset) => void;
let attempts: number;

const table = () => new JsonAsset('Table', {});
const answer = (name: string) => (error: Error | null, asset: Asset | null) => {
  log.push(`${name} ${error ? 'failed' : asset!.name}`);
};
/**
 * `setImmediate` runs after the pending promise callbacks, so retries and answers have happened by
 * then.
 */
const later = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  loader = new ResLoader();
  log = [];
  attempts = 0;
  // Each attempt reaches the engine, whatever it has in memory.
  vi.spyOn(assets, 'load').mockImplementation(() => {
    attempts += 1;
    return new Promise((resolve) => {
      settle = (asset) => resolve(asset ?? null);
    });
  });
});
afterEach(() => vi.restoreAllMocks());

test('requests for one path and kind share a load and one reference; later ones are answered at once', async () => {
  const asset = table();
  for (const name of ['first', 'second', 'third']) loader.loadRes('Table', ResType.Json, answer(name));
  settle(asset);
  await later();
  // Whoever started the load joins the waiting list only when it ends, hence `first` comes last.
  expect(log).toEqual(['second Table', 'third Table', 'first Table']);
  loader.loadRes('Table', ResType.Json, answer('late'));
  // No waiting here: a loaded asset is handed over inside the call, with no new attempt or
  // reference.
  expect([log.at(-1), attempts, asset.refCount]).toEqual(['late Table', 1, 1]);

  // Without a kind, the same path is a separate cache entry with its own load and reference.
  loader.loadRes2('Table', answer('untyped'));
  settle(asset);
  await later();
  expect(asset.refCount).toBe(2);
  loader.releaseRes('Table');
  expect([asset.refCount, !!loader.getItem('Table', ResType.Json)]).toEqual([1, true]);
  loader.release();
  expect(asset.refCount).toBe(0);
});

test('a load is tried four times, then everyone hears of the failure and the next request starts anew', async () => {
  loader.loadRes2('Table', answer('first'));
  loader.loadRes2('Table', answer('second'));
  // One try and three more; nobody is answered until the last has failed.
  for (let i = 0; i < 4; i++) {
    expect(log).toEqual([]);
    settle();
    await later();
  }
  expect([attempts, log.join()]).toEqual([4, 'second failed,first failed']);
  const again = loader.load('Table');
  expect(loader.getItem('Table', ResType.None)!.getLoadCount()).toBe(0);
  // The new entry counts from 0, so one failure leaves room for the try that succeeds.
  settle();
  await later();
  settle(table());
  expect((await again)?.name).toBe('Table');
});

test('nothing is tried again for which nobody answered', async () => {
  loader.loadRes2('Table', answer('first'));
  // 200 steps of 0.1 add up to 20 seconds, past the 5 within which a failed load is tried again.
  for (let i = 0; i < 200; i++) frame.advance(0.1);
  settle();
  await later();
  expect([attempts, log]).toEqual([1, ['first failed']]);
});

test('what is released while it loads counts as failed and is not kept', async () => {
  const asset = table();
  loader.loadRes2('Table', answer('first'));
  loader.loadRes2('Table', () => {
    throw new Error('a failing caller stops nobody');
  });
  // The next request overwrites `settle`, so the one of the old load is kept.
  const settleFirst = settle;
  loader.release();
  loader.loadRes2('Table', answer('new'));
  settleFirst(asset);
  await later();
  expect([log.join(), asset.refCount]).toEqual(['first failed', 0]);
  settle(asset);
  await later();
  expect([log.at(-1), asset.refCount]).toEqual(['new Table', 1]);
});

test('nobody is called back once the owner has ended', async () => {
  const asset = table();
  void loader.load('Table').then(answer('first') as never);
  loader.release();
  loader.destructor();
  settle(asset);
  await later();
  // After `destructor` no attempt starts and this promise stays pending, so `late` never gets into
  // the log.
  void loader.load('Table').then(answer('late') as never);
  await later();
  expect([log, attempts, asset.refCount]).toEqual([[], 1, 0]);
});

test('bad requests give nothing and never throw', async () => {
  expect(await loader.load(undefined as never)).toBeNull();
  loader.loadRes('Scene', ResType.Scene, answer('scene'));
  // Expected without waiting, as a kind that can't be loaded fails inside the call, retries
  // included.
  expect(log).toEqual(['scene failed']);
  const parts: number[] = [];
  loader.loadArray([], ResType.Json, (_, part) => parts.push(part));
  vi.mocked(assets.load).mockImplementation(async (path: string) => (path === 'Gone' ? null : table()));
  loader.loadArray(['A', 'Gone', 'B'], ResType.Json, (_, part) => parts.push(part));
  await later();
  // `A` gives 1/3 and `B` 2/3. `Gone` is tried again and so comes last, leaving the fraction at
  // 2/3. The empty list adds nothing.
  expect(parts).toEqual([1 / 3, 2 / 3, 2 / 3]);
});
