import type { Question } from '../question.ts';
import { evaluate, must, whole } from './reading.ts';

/** What each sentence asks for. */
export const sentences: [pattern: RegExp, result: (a: number, b: number) => number][] = [
  [/^比(\d+)多(\d+)的数是\?$/, (a, b) => a + b],
  [/^(\d+)和(\d+)的和是\?$/, (a, b) => a + b],
  [/^比(\d+)少(\d+)的数是\?$/, (a, b) => a - b],
  [/^(\d+)比(\d+)多\?$/, (a, b) => a - b],
  [/^(\d+)个(\d+)相加是\?$/, (a, b) => a * b],
  [/^(\d+)乘(\d+)等于\?$/, (a, b) => a * b],
  [/^(\d+)里面有\?个(\d+)$/, (a, b) => a / b],
  [/^把(\d+)平均分成(\d+)份，每份是\?$/, (a, b) => a / b],
];

/** Words that give the sign away, looked for in this order. */
const cues: readonly [cue: RegExp, sign: string][] = [
  [/的\?倍|，是..的\d+倍/, '/'],
  [/平均|可以插|要\?条船|可以买|要\?个盘子/, '/'],
  [/每|倍|要\?元/, '*'],
  [/上来了\?|，比黄花多/, '-'],
  [/又|比红花多|原来有\?|和\d+只灰兔|这本书有\?|，比黄花少/, '+'],
  [/剩|少|多\?|灰兔有\?/, '-'],
];

export function story({ topic, answer }: Question): void {
  const runs = topic.match(/[0-9+?]+/g) ?? [];
  const given = runs.filter((text) => text !== '?').map((text) => whole(text, 1, 99));
  must(runs.length === 3 && given.length === 2, 'not two numbers and a blank');
  must(!/[,|]/.test(topic), 'the text would be cut');
  const width = topic.replace(/\d+|\?/g, '').length * 60 + 3 * 120;
  must(width <= 4 * 600, 'too long for its rows');
  const sign = cues.find(([cue]) => cue.test(topic))?.[1];
  must(sign !== undefined, 'no telling what to do');
  // Some stories begin with the smaller number.
  if (sign === '-') given.sort((a, b) => b - a);
  must(evaluate(given.join(sign)) === whole(answer, 0, 99), 'the answer is wrong');
}
