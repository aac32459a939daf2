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
  /** How the sheet has children work it out, where that isn't the usual way. */
  thought?: string;
}

/** In place of an answer that can't be told in words, such as lines between pictures; nobody needs to be told. */
export const UNTOLD = '略';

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
  lines: [line(text, /\d\.\d/.test(text) ? withZeros(answer) : answer, fractions)],
  solved: solved(text, answer),
});

/** 2.5 is 2.50 as well; 3 is 3.0. */
const withZeros = (answer: string) =>
  Number.isNaN(Number(answer))
    ? answer
    : everyWay(
        answer,
        [0, 1, 2].map((places) => Number(answer).toFixed(places)).filter((one) => +one === +answer),
      );

/** The answer that the screen expects, then all others that satisfy what the paper says. */
export const everyWay = (answer: string, ways: readonly string[]) =>
  [...new Set([...answer.split('|'), ...ways])].join('|');

export const upTo = (n: number) => Array.from({ length: n + 1 }, (_, i) => i);

/** 2/4 is 1/2 as well. */
export const equalFractions = (top: number, bottom: number) =>
  everyWay(
    `${top},${bottom}`,
    upTo(20).flatMap((one) => {
      const part = (top * one) / bottom;
      return one > 0 && Number.isInteger(part) ? `${part},${one}` : [];
    }),
  );

/** What stands before the cards that the screen offers. */
export const formulaOf = ({ topic }: Question) => topic.split('|', 1)[0]!;

/** With two, only the cards on the screen tell which numbers are meant. */
export const hasOneBlank = (question: Question) => blanks(formulaOf(question)) === 1;

export const numbersOf = (text: string) => text.match(/\d+/g)!.map(Number);
