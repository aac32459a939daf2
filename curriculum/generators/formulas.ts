/*
 * Makes type 1 questions by hiding the result of a generated formula.
 */
import { ask, formula, generator } from '../arithmetic.ts';
import type { Generator } from '../question.ts';

export const formulas: Generator[] = [
  /** 35+47=? */
  generator(1, { max: 20 }, (bounds, random, progress) => ask(formula(bounds, random, progress))),
];
