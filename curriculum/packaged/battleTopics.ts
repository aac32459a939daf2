import { Random } from '../random.ts';
import {
  type BattleQuestion,
  bracketed,
  comparison,
  conversion,
  decimalConversion,
  decimals,
  fractionSum,
  fractions,
  type Make,
  remainder,
  sum,
  type Units,
} from './battleQuestions.ts';

/** One row of the battles' question bank. */
export interface BattleTopicRow {
  id: number;
  topic: string;
  type: number;
  answer: string;
  unit: number;
  chapter: number;
  /** Two or three, joined by ",". */
  wrongAnswers: string;
}

/** Questions in a chapter, as long as there are new ones. */
const SIZE = 30;
/** Draws in a row without a new question before there are taken to be no more. */
const PATIENCE = 150;

// Second graders know no 毫米, 千米, 秒 and 吨, and multiply by nothing above ten.
const lengths: Units[] = [
  ['米', '厘米', 100],
  ['米', '分米', 10],
  ['分米', '厘米', 10],
];
const money: Units[] = [
  ['元', '角', 10],
  ['角', '分', 10],
  ['元', '分', 100],
];
const times: Units[] = [
  ['时', '分', 60, 3],
  ['天', '小时', 24, 2],
  ['星期', '天', 7],
];
const weights: Units[] = [['千克', '克', 1000]];
const tenths: Units[] = [
  ['元', '角', 10],
  ['米', '分米', 10],
  ['分米', '厘米', 10],
];

/**
 * What the chapters of each grade ask, from the first to the last; several kinds in one take turns. The chapters of a
 * stage stand in `kingBattle.ts`.
 */
const chapters: readonly (readonly [first: number, last: number, ...kinds: Make[]])[][] = [
  [
    [1, 4, sum({ max: 5 }), sum({ max: 7 })],
    [5, 10, sum({ max: 10 })],
    [11, 16, sum({ max: 10 }, true)],
    [17, 22, sum({ max: 10 }, true), comparison({ max: 10 })],
    [23, 29, sum({ max: 10, terms: 3 })],
    [30, 38, sum({ max: 20, ops: '+', carry: false })],
    [39, 41, sum({ max: 20, ops: '+', carry: false }, true)],
    [42, 50, sum({ max: 20, ops: '-', carry: false })],
    [51, 53, sum({ max: 20, ops: '-', carry: false }, true)],
    [54, 63, sum({ max: 20, terms: 3, carry: false }), comparison({ min: 2, max: 20, carry: false })],
    [64, 67, sum({ max: 18, ops: '+', carry: true, variant: 'ones' })],
    [68, 69, sum({ max: 20, ops: '+', terms: 3 })],
    [70, 73, sum({ max: 18, ops: '+', carry: true, variant: 'ones' }, true)],
    [74, 75, sum({ max: 20, ops: '+', terms: 3 })],
    [76, 81, comparison({ max: 20, ops: '+', carry: true })],
    [82, 90, sum({ max: 20, ops: '+', carry: true }, true), sum({ max: 20, ops: '+', terms: 3 })],
    [131, 135, sum({ max: 18, ops: '-', carry: true, variant: 'ones' }, true)],
    [136, 139, comparison({ max: 20, ops: '-', carry: true })],
    [140, 145, sum({ max: 20, ops: '-', carry: true }, true), sum({ max: 20, ops: '-', terms: 3 })],
    [146, 150, sum({ max: 20, terms: 3, variant: 'mixed' })],
    [151, 154, sum({ min: 10, max: 100, unit: 10 }), sum({ max: 99, variant: 'tens-ones' })],
    [155, 160, sum({ max: 99, carry: false, variant: 'ones' })],
    [161, 166, sum({ max: 99, carry: false, variant: 'tens' })],
    [167, 175, sum({ min: 10, max: 99, carry: false })],
    [176, 180, sum({ min: 10, max: 99, carry: false }, true)],
    [181, 187, sum({ max: 99, ops: '+', carry: true, variant: 'ones' })],
    [188, 194, sum({ max: 99, ops: '-', carry: true, variant: 'ones' })],
    [195, 209, sum({ min: 10, max: 100, carry: true })],
    [210, 216, sum({ min: 10, max: 100, carry: true }, true)],
    [217, 220, comparison({ min: 10, max: 100, carry: true })],
  ],
  [
    [261, 262, sum({ min: 5, max: 99, ops: '+', terms: 3 })],
    [263, 269, sum({ min: 5, max: 99, ops: '-', terms: 3 })],
    [270, 272, sum({ min: 5, max: 99, terms: 3, variant: 'alike' })],
    [273, 277, sum({ min: 5, max: 99, terms: 3, variant: 'mixed' })],
    [301, 305, sum({ max: 50, ops: '*', tables: [2, 3, 4, 5] }, true)],
    [306, 310, sum({ max: 81, ops: '*', tables: [6, 7, 8, 9] }, true)],
    [311, 315, comparison({ max: 81, ops: '*' })],
    [341, 345, sum({ max: 50, ops: '/', tables: [2, 3, 4, 5] }, true)],
    [346, 350, sum({ max: 81, ops: '/', tables: [6, 7, 8, 9] }, true)],
    [391, 396, remainder([2, 3, 4, 5])],
    [397, 400, remainder([4, 5, 6, 7])],
    [401, 405, remainder([6, 7, 8, 9])],
    [406, 415, sum({ min: 100, max: 1000, unit: 100 }), sum({ min: 10, max: 200, unit: 10 })],
    [416, 424, sum({ min: 10, max: 1000, unit: 10 })],
    [425, 433, sum({ min: 100, max: 999, carry: false })],
    [434, 440, sum({ min: 100, max: 999, unit: 10 }, true)],
    [441, 453, sum({ min: 100, max: 999 })],
    [454, 457, conversion(lengths)],
    [458, 461, conversion(money)],
    [462, 466, conversion(lengths), conversion(money)],
    [467, 471, conversion(weights)],
    [472, 475, conversion(times)],
    [476, 480, conversion(times), conversion(weights)],
  ],
  [
    [521, 526, sum({ max: 100, ops: '*+', terms: 3 }), sum({ max: 100, ops: '*-', terms: 3 })],
    [527, 532, sum({ max: 100, ops: '/+', terms: 3 }), sum({ max: 100, ops: '/-', terms: 3 })],
    [533, 540, bracketed({})],
    [547, 550, sum({ max: 100, ops: '*/', terms: 3, variant: 'mixed' })],
    [554, 561, sum({ max: 1000, ops: '*', unit: 10 }), sum({ max: 1000, ops: '/', unit: 10 })],
    [562, 565, sum({ max: 9000, ops: '*/', unit: 100 })],
    [566, 573, sum({ max: 100, ops: '*', carry: false }), sum({ max: 100, ops: '/', carry: false })],
    [574, 576, sum({ max: 900, ops: '*', tables: [10, 20, 30, 40, 50], times: 30 })],
    [577, 581, decimalConversion(tenths)],
    [585, 590, decimals],
    [593, 597, sum({ min: 0.1, max: 1, places: 1 })],
    [598, 605, sum({ min: 0.1, max: 9.9, places: 1 }), decimals],
    [606, 610, sum({ min: 0.1, max: 9.9, places: 1, terms: 3 })],
    [651, 663, sum({ max: 100, ops: '/', carry: false }), sum({ max: 100, ops: '/', carry: true })],
    [664, 675, sum({ max: 999, ops: '/', carry: false }), sum({ max: 900, ops: '/', unit: 10 })],
    [676, 680, remainder([3, 4, 6, 7, 8, 9], 30)],
    [681, 688, sum({ max: 999, ops: '/', carry: true })],
    [689, 694, sum({ max: 999, ops: '*', carry: false }), sum({ max: 900, ops: '*', unit: 10 })],
    [695, 702, sum({ max: 999, ops: '*', carry: true })],
    [703, 715, sum({ max: 999, ops: '*', tables: [11, 12, 13, 15, 21, 22, 25], times: 40 })],
    [722, 727, fractions('same'), fractions('')],
    [728, 736, fractionSum('+-')],
    [737, 740, fractions('')],
  ],
];

/** The question bank of a grade, 1 to 3: the same on every machine, and no question twice. */
export function battleTopics(grade: number): BattleTopicRow[] {
  const asked = new Set<string>();
  return chapters[grade - 1]!.flatMap(([first, last, ...kinds]) => {
    const count = last - first + 1;
    const questions = newQuestions(kinds, SIZE * count, asked, new Random(`battle ${first}`));
    // Where there are too few for all chapters, each gets its share of the easy and the hard ones.
    return questions.map((question, i) =>
      rowOf(question, first + Math.floor((i * count) / questions.length), i),
    );
  });
}

function newQuestions(kinds: readonly Make[], size: number, asked: Set<string>, random: Random) {
  const questions: BattleQuestion[] = [];
  for (let failed = 0; questions.length < size && failed < PATIENCE; ) {
    const kind = kinds[(questions.length + failed) % kinds.length]!;
    const question = kind(random, failed ? random.next() : questions.length / size);
    failed = asked.has(question.topic) ? failed + 1 : 0;
    if (failed) continue;
    asked.add(question.topic);
    questions.push(question);
  }
  return questions;
}

const rowOf = ({ wrongAnswers, ...question }: BattleQuestion, chapter: number, nth: number) => ({
  id: chapter * 1000 + nth,
  ...question,
  unit: 1,
  chapter,
  wrongAnswers: wrongAnswers.join(),
});
