/*
 * Checks the generators in `written` in three ways: the shared `testGenerators` gets them with
 * their checkers and the extra numbers in `more`, a cross-check feeds checkers the answers of
 * other questions, and a last test compares the type numbers with a fixed list. Generators,
 * checkers and extra numbers are tied together by the type number alone, so a new or renumbered
 * type has to agree in all of them.
 */
import { expect, test } from 'vitest';
import { writtenCheckers } from '../../checkers/written.ts';
import type { Numbers } from '../../question.ts';
import { Random } from '../../random.ts';
import { testGenerators } from '../../testing/testGenerators.ts';
import { written } from './index.ts';

/** Other numbers that a plan may ask for, beside the defaults of each type. */
const more: Record<number, Numbers[]> = {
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
  95: [{ min: 4, layout: 1 }],
};

// `more` is keyed by type number, and a type without an entry, such as 16 or 59, brings no extra
// numbers to this call.
testGenerators(written, writtenCheckers, more);

// From type 60 on the answer is what the screen shows, so that another card is another question.
test.each(written.filter(({ type }) => type < 60))(
  'type $type: the answer of another question is refused',
  ({ type, make }) => {
    // One `Random`, created from the type number, serves all 100 questions, so what a question
    // draws depends on those made before it.
    const random = new Random(type);
    // Progress runs from 0 to 1 with both ends included (0/99 to 99/99), so the easiest and the
    // hardest stage of a type both occur. The empty object asks for no numbers of its own.
    const questions = Array.from({ length: 100 }, (_, i) => make({}, random, i / 99));
    // Question i borrows the answer of question 99 - i: 0 takes that of 99, 40 that of 59. As 100
    // is even, no question meets itself. Pairs with the same answer text are skipped, since
    // accepting it would be right. A checker returns null when it accepts, so 10+4=? given 19 must
    // yield something else. A type without a checker throws here and fails the test.
    const accepted = questions.filter(
      ({ topic, answer }, i) =>
        questions[99 - i]!.answer !== answer &&
        writtenCheckers[type]!({ topic, answer: questions[99 - i]!.answer }) === null,
    );
    // Comparing with an empty list makes a failure print the questions concerned. They appear with
    // their own answers, not with the borrowed ones that were accepted.
    expect(accepted).toEqual([]);
  },
);

test('every screen has its questions', () => {
  // Leaves 1 to 65 without 7 and 39, then 93 to 95: 63 + 3 = 66 types. A generator numbered 66 to
  // 92 needs a wider condition here, and one above 95 also a greater length.
  const types = Array.from({ length: 95 }, (_, i) => 1 + i).filter(
    (type) => ![7, 39].includes(type) && (type <= 65 || type >= 93),
  );
  // `map` makes a new array, so sorting leaves `written` in its order. Without the comparator 10
  // would come before 2. A type listed twice fails as well, because the lists then differ in
  // length.
  expect(written.map(({ type }) => type).sort((a, b) => a - b)).toEqual(types);
});
