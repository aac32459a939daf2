/*
 * Checks the scene generators as one sorted list, together with the checkers that judge their
 * questions. The table of extra numbers goes to the shared generator run along with both. The
 * tests after it work from two sides: hand-written wrong questions must be refused by the
 * checkers, and questions freshly made by single types must keep rules about their numbers and
 * answers. Those made questions are drawn with progress rising from the start to the end of a
 * level.
 */
import { expect, test } from 'vitest';
import { sceneCheckers } from '../../checkers/scenes.ts';
import type { Numbers } from '../../question.ts';
import { Random } from '../../random.ts';
import { testGenerators } from '../../testing/testGenerators.ts';
import { scenes } from './index.ts';

/** Other numbers that a plan may ask for, beside the defaults of each type. */
const more: Record<number, Numbers[]> = {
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

// Some types have no entry in the table, such as 76, 92, 99 and 100; they share their maker with a
// type that has one (75 or 91).
testGenerators(scenes, sceneCheckers, more);

test('every screen has its questions', () => {
  // Counts from 66 up to 124 and drops four numbers, which leaves 55. The comparison below minds
  // order and repeats, so it also fails if the merged list is unsorted or two generators claim one
  // type. A new type outside this range needs the length changed too.
  const types = Array.from({ length: 59 }, (_, i) => 66 + i).filter(
    (type) => ![93, 94, 95, 96].includes(type),
  );
  expect(scenes.map(({ type }) => type)).toEqual(types);
});

// The last column only explains the row in the test's title. In row 81 both 5+2-2 and 5-2+2 make
// 5, so no single answer exists; in row 90 the generator itself would answer 7,27, since 15-8=7.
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
  // Anything but null counts as a refusal. A type without a checker throws here, so it cannot pass
  // unnoticed.
  expect(sceneCheckers[type]!({ topic, answer })).not.toBeNull();
});

test('among whole tens only whole tens tempt', () => {
  const { make } = scenes.find(({ type }) => type === 114)!;
  const random = new Random(1);
  for (let i = 0; i < 100; i++) {
    // Dividing by 99 lets progress reach both 0 and 1 within the 100 rounds.
    const { topic } = make({ min: 10, max: 100, unit: 10 }, random, i / 99);
    // Looks at the numbers of the formula and of the cards alike; blanks are skipped because only
    // runs of digits match.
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
    const { make } = scenes.find((scene) => scene.type === type)!;
    const random = new Random(variant);
    for (let i = 0; i < 100; i++) {
      const { topic, answer } = make({ variant }, random, i / 99);
      // Only the part before the first "|" holds the numbers to compare; a topic without one is
      // taken whole, so "3,7,5,9" gives 9 for the largest and 3 for the smallest.
      expect(answer).toBe(String(pick(...topic.split('|')[0]!.split(',').map(Number))));
    }
  }
});
