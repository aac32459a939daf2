import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { Asset, assets, ImageAsset, SpriteFrame, Texture2D } from './index.ts';

let errors: MockInstance<typeof console.error>;
beforeEach(() => {
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  errors.mockRestore();
});

/**
 * Registering again replaces the earlier figure loader, but figures that are already loaded stay
 * in the store.
 */
function loaderOf(load: (path: string) => Promise<Asset | null>) {
  const paths = ['Figures/cat', 'Figures/dog', 'Other/cow'];
  const loader = { has: (path: string) => paths.includes(path), load: load as never, paths: () => paths };
  assets.registerLoader('figure', loader);
}

test('a picture is known by its size before anything is loaded, with and without its suffix', () => {
  const frame = assets.spriteFrame('Texture/ui/panel/spriteFrame');
  expect(frame).toBe(assets.spriteFrame('Texture/ui/panel'));
  expect(frame!.width).toBeGreaterThan(0);
  expect(frame!.slice).not.toBeNull();
});

test('a picture that is shown comes in the end, whatever the network does', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', {});
  // The two one-time answers are used up before the lasting one set below: a network error, then a
  // refusal, then a good response.
  const fetches = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ ok: false });
  vi.stubGlobal(
    'fetch',
    fetches.mockImplementation(async () => new Response(new Blob())),
  );
  const frame = assets.spriteFrame('Texture/ui/panel')!.addRef();
  // The first retry has not come after 900 ms; by 3100 ms both retries have run.
  await vi.advanceTimersByTimeAsync(900);
  expect([fetches.mock.calls.length, frame.isLoaded]).toEqual([1, false]);
  await vi.advanceTimersByTimeAsync(2200);
  expect([fetches.mock.calls.length, frame.isLoaded]).toEqual([3, true]);
  frame.decRef();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('an unknown path gives nothing and one console line, however often it is asked for', async () => {
  expect(await assets.load('Texture/nowhere/at-all', 'spriteFrame')).toBeNull();
  expect(await assets.load('Texture/nowhere/at-all', 'spriteFrame')).toBeNull();
  // The name of an inherited object member must not pass for a path.
  expect(await assets.load('toString')).toBeNull();
  // Three requests give two lines, because `complain` remembers kind and path together.
  expect(errors.mock.calls.map(([line]) => line)).toEqual([
    'no spriteFrame at "Texture/nowhere/at-all"',
    'no asset at "toString"',
  ]);
});

test('requests in flight are shared; a failed load is tried anew', async () => {
  const load = vi.fn(async (path: string): Promise<Asset> => new Asset(path));
  load.mockRejectedValueOnce(new Error('offline'));
  loaderOf(load);
  expect(await Promise.all([assets.load('Figures/cat'), assets.load('Figures/cat')])).toEqual([null, null]);
  expect(load).toHaveBeenCalledTimes(1);
  // The failed request has left the table of loads in flight, so this pair starts a second one.
  // With or without the kind, both resolve to the same key and share it.
  const [first, second] = await Promise.all([
    assets.load('Figures/cat', 'figure'),
    assets.load('Figures/cat'),
  ]);
  expect(first).toBe(second);
  expect(assets.get('Figures/cat')).toBe(first);
  expect(load).toHaveBeenCalledTimes(2);
});

test('a folder gives what lies below it', async () => {
  // `Figures/dog` drops out for its null and `Other/cow` for its folder.
  loaderOf(async (path) => (path.endsWith('dog') ? null : new Asset(path)));
  expect((await assets.loadDir('Figures', 'figure')).map((asset) => asset.name)).toEqual(['Figures/cat']);
});

test('only what its last keeper gave back is unloaded', () => {
  const image = new ImageAsset('photo', { width: 30, height: 20 } as HTMLImageElement);
  const texture = new Texture2D('photo');
  const frame = new SpriteFrame('photo');
  const untouched = new Asset('preloaded');
  frame.texture = texture;
  // Listening starts after the texture is set, so the call can only come from the image, passed on
  // by the texture to the frame.
  const changed = vi.fn();
  frame.onChange(changed);
  texture.image = image;
  expect(changed).toHaveBeenCalled();
  expect([frame.width, frame.height]).toEqual([30, 20]);

  // One keeper is left, so the frame is not up for release and holds on to its texture, which
  // holds the image.
  frame.addRef().addRef().decRef();
  assets.releaseUnused();
  expect(image.isValid).toBe(true);
  frame.decRef();
  expect(frame.isValid).toBe(true);
  // Unloading the frame gives back the texture, and that the image; both join the set while it is
  // being looped over, so one call frees all three. `untouched` never had a keeper and so never
  // enters the set.
  assets.releaseUnused();
  expect([frame, texture, image, untouched].map((asset) => asset.isValid)).toEqual([
    false,
    false,
    false,
    true,
  ]);
});

test('a packed picture survives its release', async () => {
  const frame = (await assets.load('Texture/ui/panel', 'spriteFrame'))!;
  expect(frame.isLoaded).toBe(true);
  // Only a count that falls back to zero marks an asset for release, so it has to be kept once
  // first.
  frame.addRef().decRef();
  assets.releaseUnused();
  // The content is gone but the frame stays valid, so loading fills the same object again and
  // sprites holding it need no new one.
  expect(assets.get('Texture/ui/panel')).toBeNull();
  expect(await assets.load('Texture/ui/panel')).toBe(frame);
  expect(frame.isLoaded).toBe(true);
});

// A given `ext` outweighs the media type, so the second row is read as a table. Broken JSON, a
// `file:` address and text that is no address give null instead of rejecting.
test.each([
  ['data:application/json,{"a":1}', undefined, { json: { a: 1 } }],
  ['data:text/plain,{"a":2}', '.json', { json: { a: 2 } }],
  ['data:text/plain,hello', undefined, { text: 'hello' }],
  ['data:application/json,{broken', undefined, null],
  ['file:///etc/hostname', undefined, null],
  ['no address', undefined, null],
])('remote %s', async (address, ext, expected) => {
  const asset = await assets.loadRemote(address, { ext });
  if (expected) expect(asset).toMatchObject(expected);
  else expect(asset).toBeNull();
});
