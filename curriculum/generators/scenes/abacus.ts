import { type Bounds, generator, rising } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { within } from '../screens.ts';
import { askOne } from './keypad.ts';

/** Numbers up to 99 on a tens rod and a ones rod. */
export const abacus: Generator[] = [
  /** "37": read the number. */
  generator(82, { min: 1, max: 20 }, readNumber),

  /** "15-?=11": `variant` "result" or "part", absent both. */
  generator(84, { min: 1, max: 20 }, (numbers, random, progress) =>
    askOne(within(numbers, 0, 99), random, progress),
  ),

  /** "36": read the number, full screen. */
  generator(122, { min: 1, max: 99 }, readNumber),

  /** "12-5=?": full screen; without `carry: false` the beads of both numbers pile up on one rod. `variant` as 84. */
  generator(123, { min: 1, max: 20, carry: false }, (numbers, random, progress) =>
    askOne(within(numbers, 1, 99), random, progress),
  ),
];

function readNumber(numbers: Bounds, random: Random, progress: number): Question {
  const { min, max } = within(numbers, 1, 99);
  const number = `${rising(min, max, random, progress)}`;
  return { topic: number, answer: number };
}
