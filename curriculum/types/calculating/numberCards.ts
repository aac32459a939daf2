import { cardsFitOneWay } from '../../checkers/equations.ts';
import { asPrinted } from '../../checkers/reading.ts';
import { blankOf } from '../../making/asking.ts';
import { evenRank, nearMisses, slipsOf } from '../../making/cards.ts';
import { type Bounds, draw, has } from '../../making/draws.ts';
import { type Formula, formula } from '../../making/formula.ts';
import { asShown, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';

/**
 * Formulas of two numbers, any signs, with three number cards of which only one filling is right.
 * `variant` "result" 3+4=?, "part" 3+?=7, "two" 3+?=? and the like; absent: one blank, later two.
 */
export const numberCards = {
  /** "3+?=?|4,7,5": drag the cards into the blanks. */
  77: {
    form: '看图列式',
    seconds: 20,
    name: '数字卡片算式',
    title: '把数字放进算式里。',
    numbers: { min: 1, max: 10 },
    make: fillIn,
    check: asPrinted(cardsFitOneWay),
  },

  /** "3+?=7|4,5,3": tap or drag the cards onto the road. */
  114: {
    form: '口算',
    seconds: 25,
    name: '汽车补算式',
    title: '把数字放进算式里，小车就能出发。',
    target: '把算式补完整，小汽车就出发！',
    numbers: { min: 1, max: 10 },
    make: fillIn,
    check: asPrinted(cardsFitOneWay),
  },
} satisfies Entries;

function fillIn(numbers: Bounds, random: Random, progress: number): Question {
  const bounds = { ...within(numbers, 0, 999), terms: 2 };
  const two = has(bounds, 'two') || (bounds.variant === undefined && random.next() < progress * 0.7);
  return draw(bounds, () => {
    const { found, all, blanks, right, answer, below } = evenRank(3, bounds, random, () => {
      const found = formula(bounds, random, progress);
      const all = [...found.operands, found.result];
      const given = two ? random.int(0, 2) : -1;
      const one = blankOf(found, bounds, random, progress);
      const blanks = [0, 1, 2].filter((i) => (two ? i !== given : i === one));
      const right = blanks.map((i) => all[i]!);
      return { found, all, blanks, right, answer: right.at(-1)! };
    });
    const others = nearMisses(answer, 2, bounds, random, slipsOf(found, blanks.at(-1)), below);
    const tray = [...right, ...random.shuffle(others).filter((n) => !right.includes(n))].slice(0, 3);
    if (new Set(tray).size < 3 || fillings(found, blanks, tray) !== 1) return null;
    const text = all.map((n, i) => (blanks.includes(i) ? '?' : `${n}`));
    return {
      topic: asShown(`${text[0]}${found.signs[0]}${text[1]}=${text[2]}|${random.shuffle(tray).join(',')}`),
      answer: right.join(','),
    };
  });
}

/** In how many ways the cards can fill the blanks so that the equation holds. */
function fillings(
  { operands, signs, result }: Formula,
  blanks: readonly number[],
  tray: readonly number[],
): number {
  const all = [...operands, result];
  const place = (k: number, used: readonly number[]): number => {
    if (k === blanks.length) return holds(all[0]!, signs[0]!, all[1]!, all[2]!) ? 1 : 0;
    let count = 0;
    for (const card of tray) {
      if (used.includes(card)) continue;
      all[blanks[k]!] = card;
      count += place(k + 1, [...used, card]);
    }
    return count;
  };
  return place(0, []);
}

function holds(a: number, sign: string, b: number, c: number): boolean {
  if (sign === '+') return a + b === c;
  if (sign === '-') return a - b === c;
  return sign === '*' ? a * b === c : b !== 0 && a === b * c;
}
