/*
 * Checks questions answered by choosing or linking, looked up by number in optionCheckers. Several
 * numbers share one checker; those of their own split the topic first and then test the cards, the
 * largest or smallest, or the formulas.
 */
import { type Checker, checker, differ, holds, must, outermost, whole, wholes } from './reading.ts';

function cards(fields: readonly number[], answer: string): void {
  must(fields.length >= 2 && fields.length <= 4, `${fields.length} cards`);
  differ(fields);
  must(fields.includes(whole(answer, 0, 20)), 'the answer is on no card');
}

const choose = checker(({ topic, answer }) => cards(wholes(topic, '|', 0, 20), answer));

const chooseWithLayout = checker(({ topic, answer }) => {
  const fields = wholes(topic, '|', 0, 20);
  // The last field is the layout and no card, so it goes before the cards are tested.
  const layout = fields.pop();
  cards(fields, answer);
  must(layout === 1 || (layout === 0 && whole(answer) <= 10), 'too many to lie scattered');
});

const match = checker(({ topic, answer }) => {
  const [left = [], right = [], ...more] = topic.split('|').map((side) => wholes(side, ',', 1, 10));
  must(more.length === 0 && left.length >= 2 && left.length === right.length, 'no two columns');
  differ(left);
  // Position of the mate, counted from 1: "4,7|7,4" gives "2,1".
  const mates = left.map((n) => right.indexOf(n) + 1);
  must(!mates.includes(0), 'a group has no mate');
  must(answer === mates.join(','), 'other links');
});

export const optionCheckers: Record<number, Checker> = {
  58: match,
  59: match,
  60: choose,
  61: choose,
  62: chooseWithLayout,
  63: checker(({ topic, answer }) => {
    const [groups = '', layout = ''] = topic.split('|');
    // Groups may have up to 20 only where the layout isn't 0.
    const counts = wholes(groups, ',', 1, whole(layout, 0, 2) === 0 ? 10 : 20);
    must(counts.length === 2, 'not two groups');
    outermost(counts, answer);
  }),
  64: checker(({ topic, answer }) => {
    const numbers = wholes(topic, ',');
    must(numbers.length === 4, 'not four cards');
    outermost(numbers, answer);
  }),
  65: checker(({ topic, answer }) => {
    const formulas = topic.split('|');
    differ(formulas);
    // The answer is the position of a formula, from 1. With "3+2=5|4-1=3" and 2 it is 4-1=3.
    const shown = formulas[whole(answer, 1, formulas.length) - 1]!;
    must(formulas.length >= 2 && formulas.every(holds), 'a formula is wrong by itself');
    must(/^\d+[-+]\d+=\d+$/.test(shown), 'no picture of this');
    // Signs become spaces so that each number of the chosen formula, the result too, is held to
    // 1-10.
    wholes(shown.replace(/[-+=]/g, ' '), ' ', 1, 10);
  }),
  93: choose,
  94: choose,
  95: chooseWithLayout,
};
