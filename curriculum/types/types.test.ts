import { describe, expect, test } from 'vitest';
import { faultOf } from '../checkers/reading.ts';
import type { Numbers } from '../question.ts';
import { Random } from '../random.ts';
import { entryOf, gistOf, makeQuestion, taughtTypes } from './index.ts';

/** Other numbers that a plan may ask for, beside the defaults of each type. */
const more: Partial<Record<number, Numbers[]>> = {
  1: [
    { min: 0, max: 5 },
    { max: 18, ops: '+', carry: true, tables: [9] },
    { max: 100, variant: 'ones part', carry: true },
    { max: 100, variant: 'tens' },
    { max: 100, variant: 'tens-ones' },
    { max: 1000, unit: 100 },
    { max: 10, places: 2 },
    { max: 100, terms: 3, ops: '*/+-', variant: 'any' },
    { max: 400, ops: '*', carry: false, tables: [2, 3] },
    { max: 8100, ops: '*', unit: 10, tables: [20, 30] },
    { max: 999, ops: '/' },
    { min: 0, max: 5, tables: [0] },
    { max: 81, ops: '*/', terms: 3, variant: 'mixed' },
    { max: 99, terms: 3, carry: false, variant: 'alike' },
    { max: 20, ops: '-', terms: 3, variant: 'ones' },
  ],
  2: [
    { max: 81, ops: '*' },
    { max: 100, carry: true },
    { max: 10, places: 1 },
  ],
  3: [{ min: 0, max: 5 }, { max: 1000 }],
  4: [
    { max: 10, places: 1 },
    { max: 5, places: 2 },
    { min: 1000, max: 9999 },
  ],
  5: [
    { max: 20, carry: false },
    { min: 10, variant: 'part' },
  ],
  6: [
    { min: 100, max: 999 },
    { max: 20, carry: false },
  ],
  8: [{ variant: 'both' }, { variant: 'both part', max: 99 }, { min: 0, max: 5 }, { max: 20 }],
  9: [{ variant: 'both' }, { max: 99 }],
  10: [{ max: 5 }, { min: 0, max: 20 }],
  13: [{ max: 5 }, { variant: 'part' }],
  14: [{ max: 20, variant: 'part' }, { ops: '+-' }],
  19: [
    { max: 100, unit: 10 },
    { min: 0, max: 10, variant: 'both' },
    { max: 50, unit: 2, terms: 6, variant: 'down' },
  ],
  20: [{ terms: 3 }, { variant: 'any', ops: '+' }, { terms: 3, variant: 'part', ops: '-' }],
  21: [{ ops: '+' }, { max: 18, carry: true, ops: '+-' }, { max: 10 }],
  22: [{ variant: 'part' }, { tables: [9] }],
  23: [{ variant: 'result' }, { tables: [9, 8] }],
  24: [{ min: 10, ops: '-', carry: true }, { max: 20 }, { variant: 'digits' }],
  25: [{ ops: '-' }, { max: 100 }],
  26: [
    { min: 100, ops: '-', carry: true },
    { variant: 'digits' },
    { min: 100, ops: '-', variant: 'zero' },
    { min: 100, max: 1998, ops: '+', variant: 'longer' },
  ],
  27: [{ places: 2 }, { max: 100, places: 1 }, { terms: 3 }, { carry: false }],
  28: [{ min: 100, max: 999 }, { terms: 2 }],
  30: [{ ops: '+', max: 60 }],
  31: [{ tables: [5] }],
  32: [{ tables: [7] }],
  34: [{ ops: '*', max: 81 }, { tables: [2, 5] }],
  36: [{ variant: 'rhyme' }, { ops: '/' }],
  37: [{ tables: [7], max: 63 }],
  40: [{ variant: 'exact' }, { terms: 1 }],
  41: [{ variant: 'exact' }, { max: 60, tables: [7, 9] }],
  43: [
    { max: 100, terms: 4 },
    { max: 99, ops: '*/+-' },
  ],
  44: [
    { max: 100, variant: 'words', ops: '+-*/' },
    { terms: 3, max: 100 },
  ],
  45: [
    { max: 81, ops: '*/' },
    { max: 100, variant: 'number', terms: 3 },
  ],
  46: [{ min: 20, max: 60 }],
  47: [
    { min: 10, max: 99 },
    { min: 1000, max: 9999 },
    { min: 10000, max: 9999999 },
  ],
  48: [{ max: 30, variant: 'exact' }],
  49: [{ max: 500, ops: '*/+-' }, { max: 20 }, { min: 100, max: 999 }],
  50: [{ tables: [20, 30, 40] }, { max: 9999 }, { carry: false }],
  51: [{ carry: false }, { carry: true }, { max: 500 }],
  52: [
    { min: 20, max: 99 },
    { variant: 'exact', terms: 3 },
    { max: 9999, terms: 1 },
    { variant: 'exact long' },
    { variant: 'short' },
    { variant: 'zero' },
  ],
  53: [{ max: 4 }, { max: 12 }],
  56: [{ variant: 'same' }, { variant: 'unit' }, { variant: 'any' }],
  57: [{ variant: 'one', ops: '-' }, { variant: 'part' }],
  58: [{ max: 5 }, { terms: 4 }],
  60: [{ max: 5 }, { terms: 4, min: 5 }],
  62: [{ max: 20 }, { max: 20, layout: 1 }],
  63: [
    { variant: 'fewer', layout: 0 },
    { max: 5, layout: 1 },
  ],
  64: [{ variant: 'smallest', max: 100 }],
  65: [{ ops: '-' }, { max: 5 }],
  66: [{ max: 5 }, { min: 11, max: 20 }, { layout: 0, max: 20 }],
  67: [{ terms: 2 }, { max: 10 }],
  68: [{ variant: 'row' }, { max: 5, terms: 2 }],
  70: [
    { max: 100, unit: 10 },
    { max: 20, unit: 2, ops: '-' },
    { max: 5, terms: 3 },
    { min: 90, max: 120 },
  ],
  71: [{ max: 20 }, { layout: 0 }, { max: 5, layout: 1 }],
  73: [{ terms: 2 }, { max: 5 }],
  74: [{ max: 20, ops: '+', variant: 'both' }, { max: 20, ops: '-', variant: 'part' }, { max: 5 }],
  75: [
    { max: 5, variant: 'result' },
    { ops: '-', variant: 'part' },
  ],
  77: [
    { max: 20, variant: 'two' },
    { max: 100, ops: '*/' },
    { max: 5, variant: 'part' },
  ],
  78: [{ max: 5, variant: 'merge' }, { variant: 'both' }],
  79: [{ max: 5, variant: 'split' }, { variant: 'part' }, { variant: 'both' }],
  80: [
    { max: 10, ops: '-' },
    { max: 100, unit: 10 },
    { max: 20, carry: true },
  ],
  81: [{ max: 20, terms: 2 }, { max: 5 }, { max: 99 }],
  82: [{ max: 5 }, { min: 20, max: 99 }],
  84: [
    { max: 99, variant: 'ones' },
    { max: 20, carry: true, variant: 'part' },
  ],
  85: [{ max: 100, ops: '*/' }, { max: 99, carry: true }, { max: 5 }],
  86: [
    { max: 99, variant: 'tens' },
    { max: 20, variant: 'part' },
  ],
  87: [{ max: 20, ops: '-' }, { max: 5 }],
  88: [
    { max: 20, variant: 'part' },
    { max: 10, carry: false },
  ],
  89: [{ max: 13 }],
  90: [{ variant: 'ones', ops: '-', carry: true }, { variant: 'tens' }, { max: 50 }],
  91: [{ max: 5, terms: 3 }],
  95: [{ min: 4, layout: 1 }],
  97: [
    { max: 20, terms: 3 },
    { max: 100, ops: '*/' },
    { max: 100, ops: '+-*', terms: 3 },
    { max: 999, variant: 'part' },
  ],
  98: [{ max: 5 }, { terms: 2 }],
  103: [{ max: 10, terms: 5 }, { max: 5 }],
  105: [{ terms: 3 }, { terms: 1, max: 10 }],
  106: [{ variant: 'neighbours' }, { terms: 3, max: 5 }, { terms: 5, ops: '-' }, { terms: 3, unit: 2 }],
  107: [
    { max: 81, ops: '*/' },
    { max: 100, carry: true },
    { min: 0, max: 10 },
  ],
  108: [{ max: 100 }, { min: 0, max: 10 }],
  109: [{ max: 999 }, { max: 20 }],
  110: [{ layout: 1 }, { max: 5, layout: 0 }],
  113: [{ variant: 'fewer' }, { max: 5, layout: 1 }],
  114: [
    { max: 20, variant: 'result' },
    { max: 900, ops: '*', unit: 10, tables: [10, 20] },
    { max: 81, ops: '*' },
  ],
  115: [
    { terms: 1, max: 100 },
    { terms: 3, max: 20 },
    { ops: '*', max: 81 },
  ],
  116: [{ max: 5 }, { ops: '+', variant: 'result' }],
  117: [{ max: 15 }],
  118: [{ variant: 'smallest' }, { max: 5 }],
  119: [{ max: 100 }, { min: 100, max: 999 }],
  120: [{ terms: 3 }, { ops: '-' }],
  121: [{ terms: 3 }, { ops: '-', variant: 'part' }, { terms: 3, ops: '+', max: 15 }],
  122: [{ max: 20 }],
  123: [{ max: 99 }, { max: 20, carry: true }],
  124: [{ max: 5, variant: 'split' }, { variant: 'both' }],
};

const faultIn = (type: number, topic: string, answer: string) =>
  faultOf(entryOf(type).check, { topic, answer });

describe.each(taughtTypes)('type %i', (type) => {
  test.each([{}, ...(more[type] ?? [])])('asks a thousand right questions with %o', (numbers) => {
    const random = new Random(type);
    const again = new Random(type);
    const faults: string[] = [];
    for (let i = 0; i < 1000; i++) {
      const question = makeQuestion(type, numbers, random, i / 999);
      const fault = faultOf(entryOf(type).check, question);
      if (fault) faults.push(fault);
      if (i < 20) expect(makeQuestion(type, numbers, again, i / 999)).toEqual(question);
    }
    expect(faults.slice(0, 5)).toEqual([]);
  });
});

// Where the answer is what the screen shows, another card is another question.
test.each(taughtTypes.filter((type) => type < 60))(
  'type %i: the answer of another question is refused',
  (type) => {
    const random = new Random(type);
    const questions = Array.from({ length: 100 }, (_, i) => makeQuestion(type, {}, random, i / 99));
    const accepted = questions.filter(({ topic, answer }, i) => {
      const other = questions[99 - i]!.answer;
      return other !== answer && faultIn(type, topic, other) === null;
    });
    expect(accepted).toEqual([]);
  },
);

test.each([
  [66, '12|0', '12', 'too many to lie scattered'],
  [67, '3|5|2', '3,2,5', 'counts in another order'],
  [79, '5=?+?|5=?+?', '2,3|3,2', 'a right way to split is missing'],
  [81, '5?2?2=5', '1,2', 'other signs are right too'],
  [90, '35-8', '13,27', 'the interim result without the ten'],
  [106, '?,5,?', '4,6', 'counting down is refused'],
  [109, '3-5+4=?', '2', 'below zero on the way'],
  [114, '?+?=7|3,4,5', '3,4', 'swapped cards are refused'],
  [116, '2+?=5|1,2,4', '3', 'no option is right'],
  [118, '3,7,5,9', '7', 'no title asks for it'],
  [121, '18-9=?', '9', 'off the line'],
])('type %i is not asked %s → %s: %s', (type, topic, answer) => {
  expect(faultIn(type, topic, answer)).not.toBeNull();
});

test('among whole tens only whole tens tempt', () => {
  const random = new Random(1);
  for (let i = 0; i < 100; i++) {
    const { topic } = makeQuestion(114, { min: 10, max: 100, unit: 10 }, random, i / 99);
    expect(topic.match(/\d+/g)!.every((n) => n.endsWith('0'))).toBe(true);
  }
});

test('only the title asks: every question of a level fits it', () => {
  const titles = [
    { type: 113, variant: 'more', pick: Math.max },
    { type: 113, variant: 'fewer', pick: Math.min },
    { type: 118, variant: 'largest', pick: Math.max },
    { type: 118, variant: 'smallest', pick: Math.min },
  ];
  for (const { type, variant, pick } of titles) {
    const random = new Random(variant);
    for (let i = 0; i < 100; i++) {
      const { topic, answer } = makeQuestion(type, { variant }, random, i / 99);
      expect(answer).toBe(String(pick(...topic.split('|')[0]!.split(',').map(Number))));
    }
  }
});

test.each([
  [1, '13-?=8', '5', '13-5=?', '8'],
  [23, '3,13-5=8', '3', '2,13-5=8', '8'],
  [41, '12/5=?……?,5*12', '2,2', '?/?=?……?,5*12', '12,5,2,2'],
  [53, '3/4,?/4', '3', '3/4,?/?', '3,4'],
  [65, '2+3=5|5-2=3', '1', '5-3=2|2+3=5', '2'],
  [72, '3?5|1', '<', '5?3|0', '>'],
  [89, '13-6=?,3', '7', '13-6=?,1,3', '3,7'],
  [115, '3+4?8', '<', '7?3+4', '='],
])('type %i knows %s → %s and %s → %s as one question', (type, topic, answer, otherTopic, otherAnswer) => {
  const gist = gistOf(type, { topic, answer });
  expect(gistOf(type, { topic: otherTopic, answer: otherAnswer })).toBe(gist);
});
