import type { Question } from '../question.ts';
import type { Random } from '../random.ts';
import { nearMisses } from './cards.ts';

const SIGNS = ['>', '<', '='];
const WRONG = 3;

/**
 * What else lies on the cards of a question with one blank: what children answer who make a slip. `known` bounds the
 * numbers that they can read.
 */
export function wrongCards(
  { topic, answer }: Question,
  random: Random,
  known = { min: 0, max: Number.POSITIVE_INFINITY },
): string[] {
  if (SIGNS.includes(answer)) return SIGNS.filter((sign) => sign !== answer);
  if (answer.includes('/')) return wrongFractions(answer, random);
  const places = Math.max(...(topic.match(/\d+(\.\d+)?/g)?.map((n) => n.split('.')[1]?.length ?? 0) ?? [0]));
  const part = 10 ** places;
  const range = { ...known, unit: unitOf(topic, answer) };
  const right = Math.round(Number(answer) * part);
  return nearMisses(right, WRONG, range, random, slipsOf(topic, answer)).map((n) => `${n / part}`);
}

/** Beside 30+40 and 3*20 only whole tens are tempting, beside 300+400 only whole hundreds. */
function unitOf(topic: string, answer: string): number {
  const long = [answer, ...(topic.match(/\d\d+/g) ?? [])];
  const zeros = long.map((number) => /^\d+?(0*)$/.exec(number)?.[1]?.length ?? 0);
  return long.length > 1 ? 10 ** Math.min(...zeros) : 1;
}

/** The zeros are the trap of 30*40 and of 七百零三. */
function slipsOf(topic: string, answer: string): number[] {
  const n = Number(answer);
  if (/[*/]/.test(topic) && n > 0 && n % 10 === 0) return [n / 10, n * 10];
  const short = Number(answer.replace('0', ''));
  return topic.includes('零') ? [short, short * 10] : [];
}

/** Turned over, with parts that were added too, and with one part more or fewer. */
function wrongFractions(answer: string, random: Random): string[] {
  const [top = 0, below = 1] = answer.split('/').map(Number);
  const tempting = [
    [below, top],
    [top, 2 * below],
    [top + 1, below],
    [top - 1, below],
    [top, below + 1],
  ].filter(([a = 0, b = 0]) => a > 0 && a * below !== top * b);
  return random
    .shuffle(tempting)
    .slice(0, WRONG)
    .map((pair) => pair.join('/'));
}
