import { receive } from '#engine/assets/receive';
import { inTurns } from '../inTurns.ts';
import { isWhole, type Manifest } from './manifest.ts';
import type { PatchStore } from './PatchStore.ts';

const AT_ONCE = 4;

/** Brings the patch's files into the store, each only when it is what the manifest says. Gives the paths that failed. */
export async function downloadPatch(
  folder: string,
  { assets }: Manifest,
  store: PatchStore,
  onProgress: (fraction: number) => void,
): Promise<string[]> {
  const paths = Object.keys(assets);
  const failed: string[] = [];
  let done = 0;
  await inTurns(paths, AT_ONCE, async (path) => {
    try {
      await bring(folder, path, assets[path]!, store);
      onProgress(++done / paths.length);
    } catch (error) {
      console.log(path, String(error));
      failed.push(path);
    }
  });
  return failed;
}

async function bring(folder: string, path: string, asset: { md5: string }, store: PatchStore): Promise<void> {
  // An earlier attempt may have brought it.
  const known = await store.read(path);
  if (known && isWhole(known, asset)) return;
  const file = await receive(folder + path, 'no-cache');
  if (!file) throw new Error('not there');
  const content = new Uint8Array(await file.arrayBuffer());
  if (!isWhole(content, asset)) throw new Error('not what the manifest says');
  await store.write(path, content, file.type);
}
