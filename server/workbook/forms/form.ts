import { blanks, fill } from '#curriculum/checkers/reading';
import type { Question } from '#curriculum/question';
import type { Drawing } from '../paper/drawing.ts';
import { answersOf, type Token, tokensOf } from '../paper/formula.ts';

/** One question as it stands on paper: a picture, lines to fill in, room to work. */
export interface Exercise {
  picture?: Drawing;
  lines: Token[][];
  room?: Drawing;
  /** With its right answer, as in 35+47=82. */
  solved: string;
}

/** How the questions of a type are asked on paper. */
export interface Form {
  title: string | ((questions: readonly Question[]) => string);
  make(question: Question): Exercise;
  /** Leaves out what only a screen with its cards can ask. */
  fits?(question: Question): boolean;
  /** Each level asks for something else, say the largest or the smallest: it has a section with a title of its own. */
  isApart?: boolean;
  /** The most on one page, where questions need thought or patience. */
  most?: number;
}

export type Forms = Record<number, Form>;

export const forTypes = (types: readonly number[], form: Form): Forms =>
  Object.fromEntries(types.map((type) => [type, form]));

/** Of formulas; sentences are a fifth smaller. */
export const SIZE = 17.5;

export const line = (text: string, answer = '', fractions = false): Token[] =>
  tokensOf(text, answersOf(answer), { size: SIZE, fractions });

/** The text with its blanks filled in; one answer may go into all of them. */
export function solved(text: string, answer: string): string {
  const values = answer.split('|', 1)[0]!.split(',');
  return values.length > 1 ? fill(text, values) : text.replaceAll('?', values[0]!);
}

export const asked = (text: string, answer: string, fractions = false): Exercise => ({
  lines: [line(text, answer, fractions)],
  solved: solved(text, answer),
});

/** What stands before the cards that the screen offers. */
export const formulaOf = ({ topic }: Question) => topic.split('|', 1)[0]!;

/** With two, only the cards on the screen tell which numbers are meant. */
export const hasOneBlank = (question: Question) => blanks(formulaOf(question)) === 1;

export const numbersOf = (text: string) => text.match(/\d+/g)!.map(Number);
