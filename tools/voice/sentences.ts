import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { lines } from '../../assets/resources/Audio/lines.ts';
import { titleRows } from '../../curriculum/titles.ts';
import { allTopics } from '../../curriculum/topics.ts';

/** Numbers and formulas may stand in any sentence. */
const ALWAYS = '零一二三四五六七八九十百千万两几个多少，加减乘除以等于大于小于余点，百分之。';

/** All that the game says: its lines, its tasks, and what is told in films. */
export function sentences(root: string): string[] {
  const said = Object.values(lines).flatMap((line) => ('say' in line ? [line.say] : []));
  const tasks = titleRows().flatMap(({ name, target }) => [name, target]);
  const films = join(root, 'public/films');
  const told = readdirSync(films)
    .filter((file) => file.endsWith('.vtt'))
    .flatMap((file) => readFileSync(join(films, file), 'utf8').split('\n'))
    .filter((line) => !/-->|^WEBVTT|^$/.test(line));
  return [...new Set([ALWAYS, ...said, ...tasks, ...told])];
}

/** Questions in words, some of each kind. */
export function stories(): string[] {
  return allTopics().flatMap(({ topic }) => (/\p{Script=Han}/u.test(topic) ? topic.split(',')[0]! : []));
}
