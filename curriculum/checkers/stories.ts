/*
 * Turns Chinese sentences and stories into formulas by their wording. `story` checks the numbers
 * and the length of the text first, then evaluates what `formulaOfStory` returns and compares it
 * with the answer.
 */
import type { Question } from '../question.ts';
import { evaluate, must, whole } from './reading.ts';

const sentences: readonly (readonly [pattern: RegExp, sign: string])[] = [
  [/^比(\d+)多(\d+)的数是\?$/, '+'],
  [/^(\d+)和(\d+)的和是\?$/, '+'],
  [/^比(\d+)少(\d+)的数是\?$/, '-'],
  [/^(\d+)比(\d+)多\?$/, '-'],
  [/^(\d+)个(\d+)相加是\?$/, '*'],
  [/^(\d+)乘(\d+)等于\?$/, '*'],
  [/^(\d+)里面有\?个(\d+)$/, '/'],
  [/^把(\d+)平均分成(\d+)份，每份是\?$/, '/'],
];

/** What a sentence such as 比35多8的数是? asks for: 35+8. */
export function formulaOfSentence(topic: string): string | undefined {
  // The numbers keep their order in the text; a sentence that fits no pattern gives undefined.
  const sign = sentences.find(([pattern]) => pattern.test(topic))?.[1];
  return sign && topic.match(/\d+/g)!.join(sign);
}

/** Words that give the sign away, looked for in this order. */
const cues: readonly [cue: RegExp, sign: string][] = [
  [/的\?倍|，是..的\d+倍/, '/'],
  [/平均|可以插|要\?条船|可以买|要\?个盘子/, '/'],
  [/每|倍|要\?元/, '*'],
  [/上来了\?|，比黄花多/, '-'],
  [/又|比红花多|原来有\?|和\d+只灰兔|这本书有\?|，比黄花少/, '+'],
  [/剩|少|多\?|灰兔有\?/, '-'],
];

/** What a story asks for. */
export function formulaOfStory(topic: string): string {
  const given = topic.match(/\d+/g)!.map(Number);
  // The first cue that matches wins: a story with both 平均 and 每 divides, though 每 alone would
  // multiply.
  const sign = cues.find(([cue]) => cue.test(topic))?.[1];
  must(sign !== undefined, 'no telling what to do');
  // Some stories begin with the smaller number.
  if (sign === '-') given.sort((a, b) => b - a);
  return given.join(sign);
}

export function story({ topic, answer }: Question): void {
  const runs = topic.match(/[0-9+?]+/g) ?? [];
  const given = runs.filter((text) => text !== '?').map((text) => whole(text, 1, 99));
  must(runs.length === 3 && given.length === 2, 'not two numbers and a blank');
  must(!/[,|]/.test(topic), 'the text would be cut');
  // A number or blank takes 120 whatever its digits, any other character 60. So 34 other
  // characters just fit: 34 * 60 + 360 = 2400.
  const width = topic.replace(/\d+|\?/g, '').length * 60 + 3 * 120;
  must(width <= 4 * 600, 'too long for its rows');
  must(evaluate(formulaOfStory(topic)) === whole(answer, 0, 99), 'the answer is wrong');
}
