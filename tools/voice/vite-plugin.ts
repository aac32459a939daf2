import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { read } from '../../assets/resources/Audio/voice/reading.ts';
import { nearest } from '../../assets/resources/Audio/voice/recordings.ts';
import { writeWhole } from '../cache.ts';
import { sentences, stories } from './sentences.ts';

const MODULE = 'virtual:voice';
const FOLDER = 'assets/resources/Audio/voice';
/** Bytes. Each frame can be heard without the others, so the sound may be cut between any two. */
const FRAME = 96;
/** Frames of a silence and a click, by which the place of all that follows is found. */
const LEAD = 10;

/** What each file is for, in the order in which they are fetched; the last holds all other syllables. */
const SHELVES: Record<string, (root: string) => string[]> = {
  common: sentences,
  stories,
  rare: () => [],
};

/** Packs the recorded syllables into files: what the game's own sentences need is in the first. */
export function voice(): Plugin {
  let root = '';
  return {
    name: 'voice',
    configResolved(config) {
      root = config.root;
    },
    resolveId: (id) => (id.startsWith(MODULE) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${MODULE}`)) return undefined;
      const shelf = id.slice(`\0${MODULE}/`.length);
      if (shelf) return pack(shelf, root);
      const imports = Object.keys(SHELVES).map((name) => `() => import('${MODULE}/${name}')`);
      return `export const shelves = [${imports.join(', ')}];`;
    },
  };
}

function pack(shelf: string, root: string): string {
  const sound = readFileSync(join(root, FOLDER, 'syllables.mp3'));
  const lines = readFileSync(join(root, FOLDER, 'syllables.txt'), 'utf8')
    .trim()
    .split('\n');
  const shelfOf = sort(new Set(lines.map((line) => line.split(' ')[0]!)), root);
  const table: string[] = [];
  const sounds = [sound.subarray(0, LEAD * FRAME)];
  let at = LEAD;
  for (const line of lines) {
    const [name, frames] = line.split(' ') as [string, string];
    const from = at;
    at += Number(frames);
    if ((shelfOf.get(name) ?? 'rare') !== shelf) continue;
    table.push(line);
    sounds.push(sound.subarray(from * FRAME, at * FRAME));
  }
  const file = `.cache/voice/${shelf}.mp3`;
  const path = join(root, file);
  const packed = Buffer.concat(sounds);
  // Else the developers' page, which watches the file, would load anew for each page that asks.
  if (!existsSync(path) || !readFileSync(path).equals(packed)) writeWhole(path, packed);
  return `import url from '/${file}?url&no-inline';
export default { url, table: ${JSON.stringify(table.join('\n'))} };`;
}

/** The first shelf that needs it, by syllable. */
function sort(names: Set<string>, root: string): Map<string, string> {
  const shelfOf = new Map<string, string>();
  for (const [shelf, texts] of Object.entries(SHELVES))
    for (const syllable of texts(root).flatMap((text) => read(text).flatMap((phrase) => phrase.syllables))) {
      const name = nearest(syllable, names);
      if (name && !shelfOf.has(name)) shelfOf.set(name, shelf);
    }
  return shelfOf;
}
