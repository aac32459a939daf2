import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { PictureSource } from './picture.ts';
import { svgSource } from './svg-source.ts';

/** A list of things in one size: the picture's name, then the emoji's, or the emoji with a size of its own. */
export interface EmojiList {
  size: number;
  pictures: Record<string, string | [emoji: string, size: number]>;
}

const require = createRequire(import.meta.url);
const PACKAGE = '@iconify-json/fluent-emoji';
const version = (require(`${PACKAGE}/package.json`) as { version: string }).version;

let bodies: Record<string, { body: string }> | undefined;

/** The package is one file of 100 MB, so it is read only when something is new. */
function body(path: string, emoji: string): string {
  bodies ??= JSON.parse(readFileSync(require.resolve(`${PACKAGE}/icons.json`), 'utf8')).icons;
  const icon = bodies![emoji];
  if (!icon) throw new Error(`${path}: there is no emoji "${emoji}"`);
  return icon.body;
}

export function emojiSources(group: string, list: EmojiList): PictureSource[] {
  return Object.entries(list.pictures).map(([name, entry]) => {
    const [emoji, size] = typeof entry === 'string' ? [entry, list.size] : entry;
    const path = `Texture/${group}/${name}`;
    const root = `<svg viewBox="0 0 32 32" width="${size}" height="${size}">`;
    return {
      ...svgSource(path, group, root),
      key: `${version} ${emoji} ${size}`,
      svg: () => svgSource(path, group, `${root}${body(path, emoji)}</svg>`).svg(),
    };
  });
}
