import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDERS = ['assets', 'curriculum', 'films', 'host', 'server'];
/** What is on screen before anything else: these characters come in a small font of their own. */
const FIRST =
  /^assets\/(Scene\/[^/]*Launch|Script\/app\/(?!(assets|scenes|sound)\/)|resources\/Prefabs\/([^/]+\/)?[^/]*(Launch|Loading(?!PDF|ViewRating)|Dialog|Toast))/i;

export interface Characters {
  first: string;
  more: string;
}

/** The characters beyond ASCII in a source file; none in files whose texts are never shown. */
export function charactersOf(file: string): string[] {
  if (!/\.(tsx?|json)$/.test(file) || /\.test\.tsx?$|\.d\.ts$|\/Audio\/voice\//.test(file)) return [];
  return readFileSync(file, 'utf8').match(/[^\0-\x7f]/gu) ?? [];
}

/** Characters beyond ASCII that the game's texts can show, each once and in order. */
export function findCharacters(root: string): Characters {
  const first = new Set<string>();
  const all = new Set<string>();
  for (const folder of FOLDERS) {
    for (const entry of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })) {
      const file = `${folder}/${entry.replaceAll('\\', '/')}`;
      for (const character of charactersOf(join(root, file))) {
        all.add(character);
        if (FIRST.test(file)) first.add(character);
      }
    }
  }
  const list = (characters: Iterable<string>) => [...characters].sort().join('');
  return { first: list(first), more: list([...all].filter((one) => !first.has(one))) };
}
