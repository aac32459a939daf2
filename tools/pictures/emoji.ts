import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** A list of things: the picture's name, then the emoji's, or the emoji with a size of its own. */
export interface EmojiList {
  size: number;
  pictures: Record<string, string | [emoji: string, size: number]>;
}

const require = createRequire(import.meta.url);
const PACKAGE = '@iconify-json/fluent-emoji';
const BOX = 32;
export const emojiVersion = (require(`${PACKAGE}/package.json`) as { version: string }).version;

let icons: Record<string, { body: string }> | undefined;

/** The package is one file of 100 MB, so it is read only when something is new. */
function bodyOf(name: string): string {
  icons ??= JSON.parse(readFileSync(require.resolve(`${PACKAGE}/icons.json`), 'utf8')).icons;
  const icon = icons![name];
  if (!icon) throw new Error(`there is no emoji "${name}"`);
  return icon.body;
}

/** Puts the emoji themselves in place of the tags that name them: `<emoji name="duck" x="0" y="0" size="96"/>`. */
export function insertEmoji(svg: string): string {
  return svg.replace(/<emoji\s+([^>]*?)\s*\/>/g, (_tag, attributes: string) => {
    const values = Object.fromEntries(
      [...attributes.matchAll(/(\w+)="([^"]*)"/g)].map((pair) => pair.slice(1)),
    );
    const { name, x = 0, y = 0, size = BOX } = values;
    return `<g transform="translate(${x} ${y}) scale(${Number(size) / BOX})">${bodyOf(name)}</g>`;
  });
}

/** The drawings of a list, by name. */
export function emojiDrawings({ size: usual, pictures }: EmojiList): [name: string, svg: string][] {
  return Object.entries(pictures).map(([name, entry]) => {
    const [emoji, size] = typeof entry === 'string' ? [entry, usual] : entry;
    return [name, `<svg viewBox="0 0 ${size} ${size}"><emoji name="${emoji}" size="${size}"/></svg>`];
  });
}
