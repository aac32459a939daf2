import { columnChain, digitsByColumn, products } from '../../checkers/columns.ts';
import { type Bounds, draw, has, rising } from '../../making/draws.ts';
import { carries, type Formula, formula } from '../../making/formula.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { asFormula, joined } from '../duels.ts';
import type { Entries } from '../entry.ts';

/** Written calculation, digit by digit. */
export const columns = {
  /**
   * 35+47=?? → 2,8: additions and subtractions of two terms, ones first; all of `formula`. Variant "digits" hides one
   * digit in each column instead: 3?+?7=82 → 5,4; "zero" borrows across a 0: 402-165; "longer" has sums with a digit
   * more than their numbers.
   */
  24: {
    form: '竖式',
    seconds: 25,
    name: '竖式计算',
    title: '从个位算起，把竖式填完整。',
    numbers: { max: 99 },
    make: digitBoxes,
    check: digitsByColumn,
  },

  26: {
    form: '竖式',
    seconds: 25,
    name: '三位数竖式',
    title: '相同数位对齐，从个位算起。',
    numbers: { min: 10, max: 999 },
    make: digitBoxes,
    check: digitsByColumn,
  },

  42: {
    form: '竖式',
    seconds: 40,
    name: '竖式缺数字',
    title: '竖式里少了哪些数字？从个位想起。',
    numbers: { max: 99, variant: 'digits' },
    make: digitBoxes,
    check: digitsByColumn,
  },

  /** 2.5+1.34=? → 3.84 and, with three terms, 1.5+2.3=?-1.2=? → 3.8,2.6; `places` 1 or 2. */
  27: {
    form: '竖式',
    seconds: 30,
    name: '小数竖式',
    title: '小数点对齐，把竖式填完整。',
    numbers: { max: 10, places: 1 },
    make: (bounds, random, progress) =>
      draw(bounds, () => {
        const question = chain(formula(bounds, random, progress));
        // The column hides the zeros at a number's end, so a whole 20 beside decimals would read as 2.
        const misread = question.topic.split(/[-+=]/).some((n) => /^\d+0$/.test(n));
        return question.topic.includes('.') && !misread ? question : null;
      }),
    check: columnChain(true),
  },

  /** 12+35=?-20=? → 47,27: two or three whole terms, every interim result written down. */
  28: {
    form: '竖式',
    seconds: 60,
    name: '连续竖式',
    title: '一步一步算，把两个竖式填完整。',
    numbers: { max: 99, terms: 3 },
    make: (bounds, random, progress) => chain(formula({ ...bounds, places: 0 }, random, progress)),
    check: columnChain(false),
    duel: joined,
  },

  /**
   * 23*4=?? → 2,9: `tables` and `carry` as in `formula`, also 23*40=??? → 0,2,9 with whole tens as `tables`. Two other
   * digits would need the partial products of type 51. Variant "zero": 304*6.
   */
  50: {
    form: '竖式',
    seconds: 40,
    name: '乘法竖式',
    title: '从个位乘起，把竖式填完整。',
    numbers: { max: 999, min: 11 },
    make: (bounds, random, progress) => {
      return draw(bounds, () => {
        const { operands, result } = formula({ ...bounds, ops: '*', terms: 2, places: 0 }, random, progress);
        if (has(bounds, 'zero') && !/^\d0[1-9]$/.test(`${operands[0]}`)) return null;
        return { topic: `${operands.join('*')}=${blanks(result)}`, answer: onesFirst(result) };
      });
    },
    check: products(false),
  },

  /** 23*45=???#??=???? → 5,1,1,2,9,5,3,0,1: with both partial products; `carry` false: 12*13, and none in their sum. */
  51: {
    form: '竖式',
    seconds: 70,
    name: '两位数乘法竖式',
    title: '先乘个位，再乘十位，最后加起来。',
    numbers: { min: 11, max: 9999 },
    make: (bounds, random, progress) => {
      const [a, b] = twoDigitFactors(bounds, random, progress);
      const rows = [a * (b % 10), a * Math.floor(b / 10), a * b];
      return {
        topic: `${a}*${b}=${blanks(rows[0]!)}#${blanks(rows[1]!)}=${blanks(rows[2]!)}`,
        answer: rows.map(onesFirst).join(','),
      };
    },
    check: products(true),
    // In the head only without carrying: 32*12.
    duel: (question, random) => {
      const [a = 0, b = 0] = question.topic.match(/\d+/g)!.map(Number);
      return largestDigit(a) * largestDigit(b) > 9 ? undefined : asFormula(question, random);
    },
  },
} satisfies Entries;

function digitBoxes(bounds: Bounds, random: Random, progress: number): Question {
  return draw(bounds, () => {
    const made = formula({ ...bounds, terms: 2, places: 0 }, random, progress);
    const sign = made.signs[0]!;
    const [a = 0, b = 0] = sign === '+' ? [...made.operands].sort((x, y) => y - x) : made.operands;
    // Columns are for numbers of the level's full length: 35+7, not 5+7 below 100.
    const longest = 10 ** (`${bounds.max - 1}`.length - 1);
    if (has(bounds, 'longer') ? a >= longest || made.result < longest : bounds.max > 20 && a < longest)
      return null;
    if (has(bounds, 'zero') && !(/^\d0\d$/.test(`${a}`) && a % 10 < b % 10)) return null;
    if (!has(bounds, 'digits')) {
      return { topic: `${a}${sign}${b}=${blanks(made.result)}`, answer: onesFirst(made.result) };
    }
    return a > 9 ? hideDigits([a, b, made.result], sign, random) : null;
  });
}

/** One hidden digit a column has exactly one right value; two in a column would have several. */
function hideDigits(numbers: number[], sign: string, random: Random): Question {
  const rows = numbers.map((n) => [...`${n}`]);
  const answer: string[] = [];
  const columns = Math.max(...rows.map((row) => row.length));
  for (let place = 1; place <= columns; place++) {
    const row = random.pick(rows.filter((digits) => digits.length >= place));
    answer.push(row[row.length - place]!);
    row[row.length - place] = '?';
  }
  const [a, b, result] = rows.map((row) => row.join(''));
  return { topic: `${a}${sign}${b}=${result}`, answer: answer.join(',') };
}

function chain({ operands, signs, result }: Formula): Question {
  const answers: number[] = [];
  let topic = `${operands[0]}`;
  let value = operands[0]!;
  for (const [i, sign] of signs.entries()) {
    const operand = operands[i + 1]!;
    // Two places are the most that the column shows.
    value = Math.round((sign === '+' ? value + operand : value - operand) * 100) / 100;
    topic += `${sign}${operand}=?`;
    answers.push(i === signs.length - 1 ? result : value);
  }
  return { topic, answer: answers.join(',') };
}

function twoDigitFactors(bounds: Bounds, random: Random, progress: number): [number, number] {
  const most = bounds.carry === false ? 44 : 99;
  return draw(bounds, () => {
    const a = rising(Math.max(11, bounds.min), Math.min(most, Math.floor(bounds.max / 11)), random, progress);
    const b = rising(11, Math.min(most, Math.floor(bounds.max / a)), random, progress);
    if (a % 10 === 0 || b % 10 === 0 || a * b > bounds.max) return null;
    const [ones, tens] = [a * (b % 10), 10 * a * Math.floor(b / 10)];
    const carried = largestDigit(a) * largestDigit(b) > 9 || carries(ones, tens);
    return bounds.carry === undefined || bounds.carry === carried ? [a, b] : null;
  });
}

const blanks = (n: number) => '?'.repeat(`${n}`.length);
const onesFirst = (n: number) => [...`${n}`].reverse().join(',');
const largestDigit = (n: number) => Math.max(n % 10, Math.floor(n / 10));
