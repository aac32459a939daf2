import type { Box } from '../paper/drawing.ts';

export type Verdict = 'YES' | 'NO' | 'NA' | 'EMPTY';

/** What the game gets for each exercise. */
export interface JudgedExercise {
  /** On the photo, in its pixels. */
  itemCoord: Box;
  item: Verdict;
  /** Written out with its right result. */
  answer: string;
  expressionAnalysis: string;
  /** "1" an equation, "3" a comparison, "0" anything else. */
  expressionType: string;
}

/** One of a sheet's corners is covered or lies outside the photo: nobody can tell where its answers are. */
export const HIDDEN_CORNER = 'hidden corner';

/** It is no whole picture, or takes more time or memory than a photo may. */
export const UNREADABLE = 'unreadable';

export type Judgement = JudgedExercise[] | typeof HIDDEN_CORNER | typeof UNREADABLE;
