import { ask, formula, generator, rising } from '../../arithmetic.ts';
import type { Generator } from '../../question.ts';
import { asShown, blankOf, places, shares, within } from '../screens.ts';
import { askOne, askSigns } from './keypad.ts';

/** Formulas with a stage of their own: fireworks, tree, circuit, conveyor, football. */
export const stages: Generator[] = [
  /** "12-3-4=?": any signs, `terms` 2-4. `variant` "part" 12-?=5. */
  generator(97, { min: 1, max: 20, terms: 2, variant: 'result' }, (numbers, random, progress) => {
    const found = formula({ ...within(numbers, 0, 9999), terms: places(numbers, 2, 4) }, random, progress);
    return ask(found, blankOf(found, numbers, random, progress));
  }),

  /**
   * "3+?=7": climb the tree with the right number. `variant` "result" or "part", absent both. Ten a level. The
   * screen makes up the wrong numbers, at most five away: whole tens would give the answer away.
   */
  generator(107, { min: 1, max: 20 }, (numbers, random, progress) => {
    const { topic, answer } = askOne(within(numbers, 0, 9999), random, progress);
    return { topic: asShown(topic), answer };
  }),

  /** "7?3=4": plus (1) or minus (2)? Ten a level. */
  generator(108, { min: 1, max: 20 }, (numbers, random, progress) =>
    askSigns({ ...within(numbers, 0, 9999), terms: 2 }, random, progress),
  ),

  /** "456-122+120=?": the interim result, then the result. */
  generator(109, { min: 1, max: 100, terms: 3 }, (numbers, random, progress) =>
    ask(formula({ ...within(numbers, 0, 999), terms: 3 }, random, progress)),
  ),

  /** "9+3=?": the box shows nine fruits and three more, so that the first number is always 9; ten questions. */
  generator(117, { min: 1, max: 19 }, (numbers, random, progress) => {
    const { min, max } = within({ ...numbers, max: numbers.max - 9 }, 1, 10);
    const more = rising(min, max, random, progress);
    return { topic: `9+${more}=?`, answer: `${9 + more}` };
  }),

  /**
   * "18-5-1=?": one or two jumps (`terms` 2-3) on the line from 10 to 20, both the same way. `variant` "result" or
   * "part", absent both.
   */
  generator(121, { min: 10, max: 20, terms: 2 }, (numbers, random, progress) => {
    const { min, max } = within(numbers, 10, 20);
    const jumps = places(numbers, 2, 3) - 1;
    const way = rising(jumps, max - min, random, progress);
    const lengths = shares(way, jumps, { ...numbers, min: 1, max: 10 }, random);
    const low = random.int(min, max - way);
    const sign = random.pick([...numbers.ops]) === '-' ? '-' : '+';
    const found = {
      operands: [sign === '+' ? low : low + way, ...lengths],
      signs: lengths.map(() => sign as '+' | '-'),
      result: sign === '+' ? low + way : low,
    };
    return ask(found, blankOf(found, numbers, random, progress));
  }),
];
