import type { Plugin } from 'vite';
import { achievementRows } from '../curriculum/packaged/achievements.ts';
import { raceTopics, rescueTopics } from '../curriculum/packaged/birdTopics.ts';
import { tables } from '../curriculum/packaged/tables.ts';

const LIST = 'virtual:tables';

/** By the path at which the game loads them. */
const files: Record<string, () => readonly object[]> = {
  AchievementConfig: achievementRows,
  'Bin/LevelTopicActivityBird': rescueTopics,
  'Bin/DefaultLevelTopic': raceTopics,
  ...Object.fromEntries(Object.entries(tables).map(([name, rows]) => [`Bin/${name}`, rows])),
};

/** Packs the tables of the curriculum into the game, each as a file of its own that is fetched when it is needed. */
export function packagedTables(): Plugin {
  return {
    name: 'tables',
    resolveId: (id) => (id.startsWith(LIST) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${LIST}`)) return undefined;
      const path = id.slice(`\0${LIST}/`.length);
      if (path) return `export default JSON.parse(${JSON.stringify(JSON.stringify(files[path]!()))})`;
      const imports = Object.keys(files).map((each) => `'${each}': () => import('${LIST}/${each}')`);
      return `export const tables = { ${imports.join(', ')} };`;
    },
  };
}
