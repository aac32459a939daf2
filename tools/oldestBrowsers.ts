import { readFileSync } from 'node:fs';

const { browserslist } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));

/** The oldest browsers that the game plays on, as the build names them. */
export const oldestBrowsers = (browserslist as string[]).map((entry) => {
  const [name, version] = entry.replace('ios_saf', 'ios').split(' ');
  return { name: name!, version: Number(version) };
});
