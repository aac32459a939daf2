import type { Question } from './question.ts';

type Gist = (question: Question) => string;

/**
 * What a child works out in a question. Two questions with the same gist are one to the child, whatever cards, blanks or
 * pictures surround it.
 */
export function gistOf(type: number, question: Question): string {
  return (gists.get(type) ?? solved)(question);
}

/** The formula, row or sentence with its blanks filled in: 13-?=8 and 13-5=? are one. */
const solved: Gist = ({ topic, answer }) => {
  const values = answer.split('|', 1)[0]!.split(',');
  return shown(topic).replace(/\?/g, () => values.shift() ?? '?');
};

/** The numbers in any order: 3?5 and 5?3 are one. */
const numbers: Gist = (question) =>
  solved(question)
    .match(/\d+/g)!
    .sort((a, b) => Number(a) - Number(b))
    .join();

/** Both sides in any order, or the only one that has to be worked out. */
const sides: Gist = ({ topic }) => {
  const both = shown(topic).split('?');
  const formulas = both.filter((side) => /[-+*/×÷]/.test(side));
  return (formulas.length === 1 ? formulas : both.sort()).join('?');
};

const answered: Gist = ({ answer }) => answer;
const opening: Gist = ({ topic }) => topic.split(/[,=]/, 1)[0]!;
const afterComma: Gist = ({ topic }) => topic.split(',')[1]!;
const chosen: Gist = ({ topic, answer }) => topic.split('|')[Number(answer) - 1]!;

/** What stands before the cards or the layout. */
const shown = (topic: string) => topic.split('|', 1)[0]!;

const gists = new Map<number, Gist>(
  (
    [
      [
        answered,
        [
          3, 19, 57, 60, 61, 62, 66, 67, 68, 69, 70, 73, 93, 94, 95, 98, 101, 102, 103, 104, 105, 106, 112,
          120,
        ],
      ],
      [numbers, [56, 58, 59, 63, 64, 85, 91, 92, 99, 100, 113, 118]],
      [sides, [2, 4, 6, 25, 45, 71, 72, 83, 110, 111, 115, 119]],
      [opening, [36, 40, 48, 89]],
      [afterComma, [23, 41]],
      [chosen, [65]],
    ] as const
  ).flatMap(([gist, types]) => types.map((type) => [type, gist])),
);
