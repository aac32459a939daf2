import type { Question } from '../question.ts';
import type { Random } from '../random.ts';
import { type Bounds, has } from './draws.ts';
import { type Formula, formula } from './formula.ts';

/** "35+47" */
export function write({ operands, signs }: Formula): string {
  return operands.map((n, i) => (i === 0 ? `${n}` : `${signs[i - 1]}${n}`)).join('');
}

/** "35+?=82": the equation with one number asked for, counted from 0; the result, which comes last, by default. */
export function ask({ operands, signs, result }: Formula, blank = operands.length): Question {
  const left = operands.map((n, i) => (i === 0 ? '' : signs[i - 1]) + (i === blank ? '?' : `${n}`)).join('');
  const last = blank === operands.length;
  return { topic: `${left}=${last ? '?' : result}`, answer: `${last ? result : operands[blank]}` };
}

/**
 * An equation with one blank: the result, or with the variant "part" one of the operands (3+?=8), or with "any"
 * any of its numbers.
 */
export function equation(bounds: Bounds, random: Random, progress: number): Question {
  return askByVariant(formula(bounds, random, progress), bounds, random);
}

/** Asks for what the level's variant says, as `equation` does. */
export function askByVariant(made: Formula, bounds: Bounds, random: Random): Question {
  const last = made.operands.length;
  // In a lesson on one table, its own number would be guessed.
  const own = bounds.tables?.length === 1 ? made.operands.indexOf(bounds.tables[0]!) : -1;
  const open = made.operands.map((_, i) => i).filter((i) => i !== own);
  if (has(bounds, 'part')) return ask(made, random.pick(open));
  return ask(made, has(bounds, 'any') ? random.pick([...open, last]) : last);
}

/** "3,?,5": one of the counts is asked for. */
export function hideOne(counts: readonly number[], random: Random): Question {
  const blank = random.int(0, counts.length - 1);
  return { topic: counts.map((n, i) => (i === blank ? '?' : n)).join(','), answer: `${counts[blank]}` };
}

/**
 * Which number of a formula is asked for, as `ask` counts them: `variant` "part" one before the "=", absent the
 * result first and the parts later in the level, anything else the result.
 */
export function blankOf({ operands }: Formula, bounds: Bounds, random: Random, progress: number): number {
  const part = has(bounds, 'part') || (bounds.variant === undefined && random.next() < 0.2 + 0.6 * progress);
  return part ? random.int(0, operands.length - 1) : operands.length;
}
