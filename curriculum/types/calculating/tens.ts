import { filled } from '../../checkers/equations.ts';
import { blanks, evaluate, holds, must, tokens, whole, wholes } from '../../checkers/reading.ts';
import { write } from '../../making/asking.ts';
import { type Bounds, draw, has, rising } from '../../making/draws.ts';
import { allTables, type Formula, formula } from '../../making/formula.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';
import { afterComma, opening } from '../gists.ts';
import { askOne } from './formulas.ts';

/** Calculating by way of ten. */
export const tens = {
  22: {
    form: '看图列式',
    seconds: 15,
    name: '凑十法',
    title: '先凑成十，再算一算，是几？',
    numbers: { max: 18 },
    make: makeTen,
    check: ({ topic, answer }) => {
      must(blanks(topic) === 1, 'not one blank');
      whole(answer, 1, 99);
      const [chain = '', equation = ''] = topic.replace('?', answer).split(',');
      must(holds(chain) && holds(equation), 'the answer is wrong');
      const parts = tokens(chain);
      const [a = 0, , b = 0] = tokens(equation).map(Number);
      // As the screen decides which number hangs its parts below itself.
      const second = tokens(topic.split(',')[0]!)[0] === tokens(topic.split(',')[1]!)[0];
      const [left, right] = (second ? [parts[2], parts[4]] : [parts[0], parts[2]]).map(Number);
      must(left! + right! === (second ? b : a), 'the parts are not the number above them');
      must((second ? a + left! : right! + b) === 10, 'no ten is made');
    },
  },

  23: {
    form: '看图列式',
    seconds: 15,
    name: '破十法',
    title: '先用十去减，空格里填几？',
    numbers: { max: 18 },
    make: breakTen,
    check: ({ topic, answer }) => {
      const [place = '', equation = ''] = topic.split(',');
      must(holds(equation), 'a wrong subtraction');
      const [a = 0, b = 0, c = 0] = wholes(equation.replace(/[-=]/g, ' '), ' ');
      must(a >= 11 && a <= 19 && b <= 9 && b > a - 10, 'ten need not be broken');
      must(
        whole(answer) === [a, b, c, a % 10, 10, 10 - b][whole(place, 0, 5)],
        'another number stands there',
      );
    },
    gist: afterComma,
  },

  /** "8+5=?": additions in two frames of ten; `tables` [9]: nine and another. `variant`. */
  88: {
    form: '看图列式',
    seconds: 15,
    name: '十格盒凑十',
    title: '先把十格放满，一共有多少个？',
    numbers: { min: 1, max: 18, ops: '+', variant: 'result' },
    make: (numbers, random, progress) => askOne({ ...within(numbers, 1, 20), ops: '+' }, random, progress),
    check: ({ topic, answer }) => {
      must(/^[\d?]+\+[\d?]+=[\d?]+$/.test(topic), 'no addition');
      filled(topic, answer, 1, 20);
    },
  },

  /** "9+3=?": the box shows nine fruits and three more, so that the first number is always 9; ten questions. */
  117: {
    form: '看图列式',
    seconds: 20,
    name: '水果传送带',
    title: '先把盒子装满，一共有多少个？',
    target: '水果来啦，先凑成十再算一算！',
    numbers: { min: 1, max: 19 },
    make: (numbers, random, progress) => {
      const { min, max } = within({ ...numbers, max: numbers.max - 9 }, 1, 10);
      const more = rising(min, max, random, progress);
      return { topic: `9+${more}=?`, answer: `${9 + more}` };
    },
    check: ({ topic, answer }) => {
      must(/^9\+([1-9]|10)=\?$/.test(topic), 'the box shows nine and up to ten more');
      filled(topic, answer, 1, 19);
    },
  },

  /** "13-6=?,1,3": taking away by way of ten, 11-18 less one digit; more of the three steps are missing later on. */
  89: {
    form: '看图列式',
    seconds: 25,
    name: '减法分两步',
    title: '把减数分一分，先减到十。',
    numbers: { min: 1, max: 18 },
    make: (numbers, random, progress) => {
      const a = rising(11, within(numbers, 11, 18).max, random, progress);
      const b = random.int(a - 9, 9);
      const steps = [a - 10, b - (a - 10), a - b];
      const blanks = random.pick(
        progress < 0.4
          ? [[3], [1, 3]]
          : [
              [1, 3],
              [2, 3],
              [1, 2, 3],
            ],
      );
      return { topic: `${a}-${b}=?,${blanks.join(',')}`, answer: blanks.map((k) => steps[k - 1]).join(',') };
    },
    check: ({ topic, answer }) => {
      const [, a = '', b = '', places = ''] = /^(\d+)-(\d)=\?,([123](?:,[123])*)$/.exec(topic) ?? [];
      const ones = whole(a, 11, 19) - 10;
      const values = [ones, Number(b) - ones, 10 + ones - Number(b)];
      must(Math.min(...values) > 0 && values[2]! < 10, 'no way by ten');
      const blank = places.split(',');
      must(String([...new Set(blank)].sort()) === String(blank), 'the steps are out of order');
      must(answer === blank.map((place) => values[Number(place) - 1]).join(','), 'the answer is wrong');
    },
    gist: opening,
  },

  /** "35-8": partial result, then result. `variant` "ones" 35+8, "tens" 35+20; absent both. */
  90: {
    form: '看图列式',
    seconds: 20,
    name: '两位数分两步算',
    title: '先算一部分，再算得数。',
    numbers: { min: 1, max: 99 },
    make: (numbers, random, progress) => {
      const bounds = { ...within(numbers, 1, 99), terms: 2 };
      return draw(bounds, () => {
        const variant = bounds.variant ?? random.pick(['ones', 'tens']);
        const found = formula({ ...bounds, variant }, random, progress);
        const partial = partialResult(found);
        return partial === null ? null : { topic: write(found), answer: `${partial},${found.result}` };
      });
    },
    check: ({ topic, answer }) => {
      const [a = '', sign = '', b = '', ...more] = tokens(topic);
      must(more.length === 0 && (Number(b) < 10 || Number(b) % 10 === 0), 'neither ones nor whole tens');
      const first = whole(a, 10, 99);
      const borrow = sign === '-' && first % 10 < Number(b) ? 10 : 0;
      const right = Number(b) % 10 === 0 ? first - (first % 10) : (first % 10) + borrow;
      must(right > 0 && right < first, 'there is nothing to set aside');
      must(
        answer === `${evaluate(`${right}${sign}${b}`)},${whole(String(evaluate(topic)), 1, 99)}`,
        'the answer is wrong',
      );
    },
  },
} satisfies Entries;

/**
 * 9+1+4=14,9+5=? → 14: the smaller number is split so that one part fills the other number up to ten. Sums from 11 to
 * 18 within `min` to `max`; variant "part" asks for one of the parts: 9+?+4=14,9+5=14 → 1. `tables` [9]:
 * one of the two numbers is 9.
 */
function makeTen(bounds: Bounds, random: Random, progress: number): Question {
  const [a, b] = draw(bounds, () => {
    const sum = rising(Math.max(11, bounds.min), Math.min(18, bounds.max), random, progress);
    const a = random.int(2, 9);
    const b = sum - a;
    const asked = !bounds.tables || bounds.tables.includes(a) || bounds.tables.includes(b);
    return asked && b >= 2 && b <= 9 ? [a, b] : null;
  });
  const sum = a + b;
  // In the order in which the chain reads: 9+(1+4) or (3+1)+9.
  const chain = a >= b ? [a, 10 - a, sum - 10] : [sum - 10, 10 - b, b];
  if (!has(bounds, 'part')) return { topic: `${chain.join('+')}=${sum},${a}+${b}=?`, answer: `${sum}` };
  const blank = (a >= b ? 1 : 0) + random.int(0, 1);
  const shown = chain.map((n, i) => (i === blank ? '?' : n));
  return { topic: `${shown.join('+')}=${sum},${a}+${b}=${sum}`, answer: `${chain[blank]}` };
}

/**
 * 3,13-5=8 → 3: 13 is broken into 10 and 3. The first number says which place of the picture is asked for. First the
 * steps (the ones, ten minus 5), later the difference; variant "result" asks for the difference only. `tables` [9]:
 * only 9 is taken away.
 */
function breakTen(bounds: Bounds, random: Random, progress: number): Question {
  const [a, b] = draw(bounds, () => {
    const a = rising(Math.max(11, bounds.min), Math.min(18, bounds.max), random, progress);
    const b = random.pick(bounds.tables ?? allTables);
    return b > a - 10 ? [a, b] : null;
  });
  const places = [a, b, a - b, a - 10, 10, 10 - b];
  const place = has(bounds, 'result') || random.next() < 0.3 + 0.5 * progress ? 2 : random.pick([3, 5]);
  return { topic: `${place},${a}-${b}=${a - b}`, answer: `${places[place]}` };
}

/** What the second number meets first: the ones of the first (with a ten where it must borrow), or its tens. */
function partialResult({ operands, signs }: Formula): number | null {
  const [a = 0, b = 0] = operands;
  const ones = a % 10;
  const part = b % 10 === 0 ? a - ones : signs[0] === '-' && ones < b ? ones + 10 : ones;
  const partial = signs[0] === '-' ? part - b : part + b;
  return part > 0 && part < a && partial > 0 ? partial : null;
}
