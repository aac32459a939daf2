import { expect, test } from 'vitest';
import { makeLevel } from './level.ts';
import type { Question } from './question.ts';
import { travels } from './travels.ts';

/** So many right answers would all but pass a level. */
const TOO_MANY = 0.7;

const numbers = (text = '') => (text.match(/\d+/g) ?? []).map(Number);
const sign = (a = 0, b = 0) => (a < b ? '<' : a > b ? '>' : '=');
const sides = ({ topic }: Question) => topic.split('?').map((side) => side.trim());
const formula = ({ topic }: Question) => topic.split(/[,|]/, 1)[0]!;
const ascending = (list: readonly number[]) => [...list].sort((a, b) => a - b);

const cards = ({ topic }: Question) => numbers(topic.split('|').at(-1));
const counts = ({ topic }: Question) => topic.split('|').slice(0, 3).map(Number);
const herds = ({ topic }: Question) => numbers(topic.split('|')[0]);
const mates = ({ topic, answer }: Question, order: (places: string[]) => string[]) => {
  const [left = '', right = ''] = topic.split('|');
  return order(left.split(',')).join() === right ? answer : '';
};

const choosing = [60, 61, 62, 93, 94, 95, 98, 101, 103];
const trays = [75, 76, 77, 114, 116];
const pairs = [58, 59, 91, 92, 99, 100];
const compared = [2, 6, 45, 115];
const sums = [1, 5, 14, 15, 20, 74, 84, 87, 97, 107, 114, 121, 123];

/** A child who follows a rule in place of working anything out, the types where it could, and lessons in just that. */
const lazyChildren: [rule: string, types: number[], answer: (q: Question) => unknown, taught?: number[]][] = [
  ['takes the first card', choosing, (q) => counts(q)[0]],
  ['takes the last card', choosing, (q) => counts(q).at(-1)],
  ['takes the smallest number', choosing, (q) => ascending(counts(q))[0]],
  ['takes the middle number', choosing, (q) => ascending(counts(q))[1]],
  ['takes the largest number', choosing, (q) => ascending(counts(q)).at(-1)],
  ['drags the first card', trays, (q) => cards(q)[0]],
  ['drags the smallest card', trays, (q) => ascending(cards(q))[0]],
  ['drags the largest card', trays, (q) => ascending(cards(q)).at(-1)],
  ['points to the left', [63, 113], (q) => herds(q)[0]],
  ['joins what lies straight across', pairs, (q) => mates(q, (places) => places)],
  ['joins crosswise', pairs, (q) => mates(q, (places) => places.reverse())],
  ['tells the sign by the larger number', [81, 108], plusIfLarger, [2221]],
  ['compares the first numbers only', compared, (q) => sign(...sides(q).map((side) => numbers(side)[0]))],
  ['compares the last numbers only', compared, (q) => sign(...sides(q).map((side) => numbers(side).at(-1)))],
  ['takes the longer side for the larger', compared, (q) => sign(...sides(q).map((side) => side.length))],
  ['compares the first digits only', [4, 119], (q) => sign(...sides(q).map(firstDigit)), [1434, 2021]],
  ['copies the first number', [...sums, 21, 36], (q) => numbers(q.topic)[0]],
  ['copies the last number', [14, 15, 21, 36], (q) => numbers(q.topic).at(-1)],
];

function plusIfLarger({ topic }: Question): string {
  const [first = 0, ...rest] = numbers(topic);
  return rest
    .slice(1)
    .fill(rest.at(-1)! > first ? 1 : 2)
    .join();
}

/** With its place: 35 and 7 are told apart by their lengths. */
function firstDigit(number: string): number {
  const [whole = ''] = number.split('.');
  return Number(whole[0]) * 10 ** whole.length;
}

const levels = travels.map((travel) => ({
  ...travel,
  questions: Array.from({ length: 30 }, (_, seed) =>
    makeLevel(travel, 1 + (seed % 3), `lazy ${seed}`),
  ).flat(),
}));
test.each(lazyChildren)('a child who %s passes no level', (_, types, answer, taught = []) => {
  for (const { type, row, questions } of levels) {
    if (!types.includes(type) || taught.includes(row.travelId)) continue;
    const right = questions.filter((question) => question.answer.split('|').includes(`${answer(question)}`));
    expect(right.length / questions.length, row.chapterName).toBeLessThan(TOO_MANY);
  }
});

test('a child who gives one answer all along passes no level', () => {
  for (const { row, questions } of levels) {
    const times = new Map<string, number>();
    for (const { answer } of questions) times.set(answer, (times.get(answer) ?? 0) + 1);
    expect(Math.max(...times.values()) / questions.length, row.chapterName).toBeLessThan(TOO_MANY);
  }
});

test('a child who never looks at the sign passes no level with several', () => {
  for (const { type, row, questions } of levels) {
    const isMixed = ['+', '-'].every((sign) =>
      questions.some((question) => formula(question).includes(sign)),
    );
    // With a 0 it makes little difference.
    if (!isMixed || !sums.includes(type) || row.travelId === 2113) continue;
    const added = (question: Question) => numbers(formula(question)).reduce((a, b) => a + b, 0);
    const right = questions.filter((question) => question.answer === `${added(question)}`);
    expect(right.length / questions.length, row.chapterName).toBeLessThan(TOO_MANY);
  }
});
