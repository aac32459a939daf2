import { readFileSync } from 'node:fs';

const { browserslist } = JSON.parse(readFileSync('package.json', 'utf8')) as { browserslist: string[] };

/** The oldest browsers that the game plays on, as builders name them: "safari15". */
export const oldestBrowsers = browserslist.map((entry) => entry.replace('ios_saf', 'ios').replace(' ', ''));
