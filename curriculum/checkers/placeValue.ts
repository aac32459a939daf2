/*
 * Checks questions on tens and ones, equal steps and Chinese numerals, looked up by number in
 * placeValueCheckers. Each checker takes the topic apart and compares the value with the answer;
 * 47 reads it through fromChinese.
 */
import { blanks, type Checker, checker, must, tokens, whole, wholes } from './reading.ts';

const digits = '零一二三四五六七八九';
const units: Record<string, number> = { 十: 10, 百: 100, 千: 1000 };

/** Reads a numeral below 100000000 aloud the other way round: 三百零五 → 305. */
export function fromChinese(text: string): number {
  const [high, low] = text.includes('万') ? text.split('万') : ['', text];
  if (high) return fromChinese(high) * 10000 + fromChinese(low!);
  let sum = 0;
  let digit = 0;
  for (const character of low!) {
    if (units[character]) sum += (digit || 1) * units[character];
    // A unit uses up the digit before it; what is left at the end are the ones. 三百零五 goes 300,
    // then 0, then 5.
    digit = units[character] ? 0 : digits.indexOf(character);
    must(digit >= 0, `${character} is no numeral`);
  }
  return sum + digit;
}

export const placeValueCheckers: Record<number, Checker> = {
  16: checker(({ topic, answer }) => {
    const ones = whole(tokens(topic)[2]!, 0, 10);
    must(whole(answer) === 10 + ones, 'another number of blocks');
  }),
  17: checker(({ topic, answer }) => {
    const [tens, , ones] = tokens(topic);
    must(whole(answer) === whole(tens!, 1, 9) * 10 + whole(ones!, 0, 9), 'other columns');
  }),
  18: checker(({ topic, answer }) => {
    const [tens, , ones, , all] = tokens(topic);
    must((tens === '?') !== (ones === '?'), 'not one blank');
    // The two digits are joined as text, not added: tens 3 and a blank with the answer 5 make
    // "35".
    const written = `${tens}${ones}`.replace('?', answer);
    must(written === all && whole(written, 10, 99) > 0, 'another digit');
  }),
  19: checker(({ topic, answer }) => {
    must(blanks(topic) === 1, 'not one blank');
    whole(answer, 0, 99);
    // Filled before it is read, so the blank may stand anywhere, even among the first two numbers
    // that set the step.
    const run = wholes(topic.replace('?', answer), '-');
    must(run.length >= 3 && run.length <= 7, `${run.length} numbers`);
    const step = run[1]! - run[0]!;
    must(step !== 0 && run.every((n, i) => n === run[0]! + i * step), 'no equal steps');
  }),
  47: checker(({ topic, answer }) => {
    must(fromChinese(topic) === Number(answer.replace(/,/g, '')), 'another number');
    // The comparison above drops the commas, so "30,5" would pass for 305 without this.
    must(/^\d(,\d)*$/.test(answer), 'one digit belongs into each box');
  }),
};
