import type { QuestionTypeId } from '#script/data/questions/topicTypes';
import type { Checker } from '../checkers/reading.ts';
import type { Bounds } from '../making/draws.ts';
import type { Numbers, Question } from '../question.ts';
import type { Random } from '../random.ts';
import type { Duel } from './duels.ts';
import type { Effort } from './efforts.ts';
import type { Gist } from './gists.ts';

/** Types that look alike stand together in the wrong-question book, in this order. */
export const forms = [
  '数一数',
  '比一比',
  '排一排',
  '分与合',
  '看图列式',
  '口算',
  '竖式',
  '乘除法',
  '分数',
  '读题填空',
] as const;

/** Type 7 has no screen; the bird rescue asks its two with questions of type 107. */
export type TaughtType = Exclude<QuestionTypeId, 7 | 1107 | 2107>;

/** What a child hears at each question, and in scenes, at the start of a level, what it is about. */
export interface Title {
  title: string;
  target?: string;
}

/** All that is taught by one question type: how it is spoken of, and how its questions are made and checked. */
export interface TypeEntry extends Title {
  form: (typeof forms)[number];
  /** Seconds to read, answer and see one question, without the calculation. */
  seconds: number;
  /** For parents. */
  name: string;
  /** Levels whose `variant` turns the question around ask it in their own words. */
  variants?: Readonly<Record<string, Title>>;
  /** `terms` are worked out one after another, and each takes its time. */
  chained?: true;
  /** Where the plan names none. */
  numbers?: Numbers;
  /** Makes a question within the level's numbers; `progress` runs from 0 (easy) to 1 (hard). */
  make(bounds: Bounds, random: Random, progress: number): Question;
  /** For tests: reads the question as its screen does, and works it out in another way than `make`. */
  check: Checker;
  /** What a child works out; by default the formula with its blanks filled in. */
  gist?: Gist;
  /** Of a story: a run tells it again with other numbers only when there is no other left. */
  words?: Gist;
  /** How hard one question is beside another; by default what has larger digits. */
  effort?: Effort;
  /** How a monster asks it; by default as its `form` does. */
  duel?: Duel;
}

/** Entries by question type. */
export type Entries = Readonly<Record<number, TypeEntry>>;
