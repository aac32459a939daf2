import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import * as v from 'valibot';
import { receive } from '#engine/assets/receive';

/** A path inside the patch's folder: nothing that leads out of it or to another address. */
const path = v.pipe(v.string(), v.regex(/^(?!\/)(?!.*(?:^|\/)\.\.(?:\/|$))[^\\:?#%]+$/));

const manifest = v.object({
  version: v.pipe(v.union([v.string(), v.number()]), v.transform(String)),
  /** Only in the full manifest. */
  assets: v.optional(v.record(path, v.object({ md5: v.string(), compressed: v.optional(v.boolean()) })), {}),
});

export type Manifest = v.InferOutput<typeof manifest>;

/** Undefined where there is no manifest, or one that can't be used. */
export async function loadManifest(url: string): Promise<Manifest | undefined> {
  try {
    const file = await receive(url, 'no-cache');
    return file ? v.parse(manifest, JSON.parse(await file.text())) : undefined;
  } catch (error) {
    console.warn(`${url} can't be used`, error);
    return undefined;
  }
}

export function isWhole(content: Uint8Array, { md5: expected }: { md5: string }): boolean {
  return bytesToHex(md5(content)) === expected;
}
