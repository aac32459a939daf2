import { questionType } from '#script/data/questions/topicTypes';
import type { Numbers, Question } from '../question.ts';
import type { Random } from '../random.ts';
import { bonds } from './calculating/bonds.ts';
import { chains } from './calculating/chains.ts';
import { columns } from './calculating/columns.ts';
import { divisions } from './calculating/divisions.ts';
import { formulas } from './calculating/formulas.ts';
import { fractions } from './calculating/fractions.ts';
import { multiplication } from './calculating/multiplication.ts';
import { numberCards } from './calculating/numberCards.ts';
import { numberLine } from './calculating/numberLine.ts';
import { pictureEquations } from './calculating/pictureEquations.ts';
import { signs } from './calculating/signs.ts';
import { splitting } from './calculating/splits.ts';
import { tens } from './calculating/tens.ts';
import { wordProblems } from './calculating/wordProblems.ts';
import { choosing } from './counting/choosing.ts';
import { comparing } from './counting/comparing.ts';
import { counting } from './counting/counting.ts';
import { matching } from './counting/matching.ts';
import { order } from './counting/order.ts';
import { placeValue } from './counting/placeValue.ts';
import { usualDuels } from './duels.ts';
import { digits } from './efforts.ts';
import type { Entries, TaughtType, TypeEntry } from './entry.ts';
import { solved } from './gists.ts';

/** Whatever the game has a record of is taught here: a missing entry is named by the type check. */
const entries: Readonly<Record<TaughtType, TypeEntry>> = {
  ...counting,
  ...choosing,
  ...matching,
  ...comparing,
  ...order,
  ...placeValue,
  ...splitting,
  ...bonds,
  ...pictureEquations,
  ...numberCards,
  ...numberLine,
  ...tens,
  ...formulas,
  ...chains,
  ...signs,
  ...columns,
  ...multiplication,
  ...divisions,
  ...fractions,
  ...wordProblems,
};

/** The types that are taught, in the order of their numbers. */
export const taughtTypes: readonly number[] = Object.keys(entries).map(Number);

export function entryOf(type: number): TypeEntry {
  const entry = (entries as Entries)[type];
  if (!entry) throw new Error(`question type ${type} has no entry in curriculum/types/`);
  return entry;
}

/** Whether the type fills the screen with a scene of its own. */
export function isScene(type: number): boolean {
  return questionType(type)?.scene === true;
}

const usual = { min: 1, max: 10, ops: '+-', terms: 2 };

/** A question of the type within a level's numbers; `progress` runs from 0 (easy) to 1 (hard). */
export function makeQuestion(type: number, numbers: Numbers, random: Random, progress: number): Question {
  const entry = entryOf(type);
  const bounds = { ...usual, ...entry.numbers, ...numbers };
  // Decimals begin at their smallest step: 0.1, not 1.
  if (bounds.places && numbers.min === undefined) bounds.min = 10 ** -bounds.places;
  return entry.make(bounds, random, progress);
}

/** Questions of a type with the same gist are one to the child. */
export function gistOf(type: number, question: Question): string {
  return (entryOf(type).gist ?? solved)(question);
}

/** Words that a run rather doesn't use twice, as those of one story; none for most types. */
export function wordsOf(type: number, question: Question): string | undefined {
  return entryOf(type).words?.(question);
}

/** Of two questions of a type the one with more effort is harder. */
export function effortOf(type: number, question: Question): number {
  return (entryOf(type).effort ?? digits)(question);
}

/** The question as a monster asks it; nothing where it can't. */
export function duelOf(type: number, question: Question, random: Random): Question | undefined {
  const { duel, form } = entryOf(type);
  return (duel ?? usualDuels[form])(question, random);
}
