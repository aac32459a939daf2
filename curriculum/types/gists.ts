import type { Question } from '../question.ts';

/**
 * What a child works out in a question. Two questions with the same gist are one to the child, whatever cards, blanks or
 * pictures surround it.
 */
export type Gist = (question: Question) => string;

/** The formula, row or sentence with its blanks filled in: 13-?=8 and 13-5=? are one. */
export const solved: Gist = ({ topic, answer }) => {
  const values = answer.split('|', 1)[0]!.split(',');
  return shown(topic).replace(/\?/g, () => values.shift() ?? '?');
};

/** The numbers in any order: 3?5 and 5?3 are one. */
export const anyOrder: Gist = (question) =>
  solved(question)
    .match(/\d+/g)!
    .sort((a, b) => Number(a) - Number(b))
    .join();

/** Both sides in any order, or the only one that has to be worked out. */
export const bothSides: Gist = ({ topic }) => {
  const both = shown(topic).split('?');
  const formulas = both.filter((side) => /[-+*/×÷]/.test(side));
  return (formulas.length === 1 ? formulas : both.sort()).join('?');
};

export const answered: Gist = ({ answer }) => answer;
export const opening: Gist = ({ topic }) => topic.split(/[,=]/, 1)[0]!;
export const afterComma: Gist = ({ topic }) => topic.split(',')[1]!;
export const chosen: Gist = ({ topic, answer }) => topic.split('|')[Number(answer) - 1]!;

/** What stands before the cards or the layout. */
const shown = (topic: string) => topic.split('|', 1)[0]!;
