import type { Blank, Box } from './paper/drawing.ts';

/** An exercise with its place on the paper, as the reader of photographs looks for it. */
export interface PlacedExercise {
  /** With its right answer, as in 35+47=82. */
  solved: string;
  /** How the sheet has children work it out, where it shows or names a way; older sheets don't have it. */
  thought?: string;
  area: Box;
  blanks: readonly Blank[];
}

/** Whether all its answers are of characters that the reader of photographs knows. */
export const isReadable = ({ blanks }: PlacedExercise) =>
  blanks.length > 0 && blanks.every(({ answers }) => answers.every((one) => /^(?:[\d.]+|[<=>])$/.test(one)));
