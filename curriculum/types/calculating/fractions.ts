import { partsOf, readFraction, writtenAs } from '../../checkers/fractions.ts';
import { must, signBetween, whole } from '../../checkers/reading.ts';
import { type Bounds, draw, has, rising } from '../../making/draws.ts';
import { sign } from '../../making/numbers.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { asItIs, sumOfFractions } from '../duels.ts';
import type { Entries } from '../entry.ts';
import { answered, anyOrder } from '../gists.ts';

/** Denominators of one digit: each blank takes as many digits as its answer has. */
const largest = ({ max }: Bounds) => Math.min(max, 9);

/** In lowest terms there is one natural reading, so no other fraction of the same value is refused. */
const isLowest = (a: number, b: number): boolean => (b === 0 ? a === 1 : isLowest(b, a % b));

/** Variant "unit": one part of the whole, several only at the end of a level. */
function fraction(bounds: Bounds, random: Random, progress: number): [number, number] {
  return draw(bounds, () => {
    const b = rising(2, largest(bounds), random, progress);
    const a = has(bounds, 'unit') && progress < 0.7 ? 1 : random.int(1, b - 1);
    return isLowest(a, b) ? [a, b] : null;
  });
}

/** 3/4,?/? → 3,4; at first one of the two numbers is given: 3/4,?/4 → 3. */
function read(bounds: Bounds, random: Random, progress: number): Question {
  const [a, b] = fraction(bounds, random, progress);
  if (random.next() < 0.7 - progress) {
    return random.next() < 0.5
      ? { topic: `${a}/${b},?/${b}`, answer: `${a}` }
      : { topic: `${a}/${b},${a}/?`, answer: `${b}` };
  }
  return { topic: `${a}/${b},?/?`, answer: `${a},${b}` };
}

/** First fractions. `max` is the largest denominator, up to 9. */
export const fractions = {
  /** A shaded pie. */
  53: {
    form: '分数',
    seconds: 20,
    name: '看图写分数',
    title: '涂了颜色的是几分之几？',
    numbers: { max: 8 },
    make: read,
    check: readFraction,
  },

  /** A fraction in words. */
  54: {
    form: '分数',
    seconds: 20,
    name: '读分数写分数',
    title: '读一读，把分数写出来。',
    numbers: { max: 9 },
    make: read,
    check: readFraction,
  },

  /** 3,1/5,?/? → 3,5: how much is 3 times 1/5; the result is below 1. */
  55: {
    form: '分数',
    seconds: 20,
    name: '几个几分之一',
    title: '几个这样的分数合起来是多少？',
    numbers: { max: 9 },
    make: (bounds, random, progress) =>
      draw(bounds, () => {
        const b = rising(3, largest(bounds), random, progress);
        const count = random.int(2, b - 1);
        if (!isLowest(count, b)) return null;
        // At first the denominator stands there.
        return random.next() < 0.5 - progress
          ? { topic: `${count},1/${b},?/${b}`, answer: `${count}` }
          : { topic: `${count},1/${b},?/?`, answer: `${count},${b}` };
      }),
    check: ({ topic, answer }) => {
      const [count = '', given = '', pattern = ''] = topic.split(',');
      const [top, bottom] = partsOf(given);
      writtenAs(pattern, answer, whole(count, 2) * top, bottom);
    },
  },

  /**
   * 3/5,2/5 → >: variant "same" same denominators, "unit" both numerators 1, "any" any two, equal ones too; absent: same
   * denominators or same numerators.
   */
  56: {
    form: '分数',
    seconds: 15,
    name: '分数比大小',
    title: '哪个分数大？填上合适的符号。',
    numbers: { max: 9 },
    make: (bounds, random, progress) =>
      draw(bounds, () => {
        const [a, b, c, d] = twoFractions(bounds, random, progress);
        return a === c && b === d ? null : { topic: `${a}/${b},${c}/${d}`, answer: sign(a * d, c * b) };
      }),
    check: ({ topic, answer }) => {
      const [left, right] = topic.split(',').map(partsOf);
      must(answer === signBetween(left![0] / left![1], right![0] / right![1]), 'another sign');
    },
    gist: anyOrder,
    duel: asItIs,
  },

  /** 1/6+4/6=?/6 → 1/6+4/6=5/6: equal denominators; `ops`; variant "one" 1-4/6=?/6, "part" 1/6+?/6=5/6. */
  57: {
    form: '分数',
    seconds: 25,
    name: '分数加减',
    title: '分母相同，分子加一加、减一减。',
    variants: { one: { title: '1是几分之几？想好了再减。' } },
    numbers: { max: 9 },
    make: (bounds, random, progress) => {
      const b = rising(3, largest(bounds), random, progress);
      const whole = has(bounds, 'one') ? b : random.int(2, has(bounds, 'part') ? b : b - 1);
      const part = random.int(1, whole - 1);
      const plus = random.pick([...bounds.ops]) === '+';
      const tops = plus ? [whole - part, part, whole] : [whole, part, whole - part];
      const terms = tops.map((a) => (a === b ? '1' : `${a}/${b}`));
      // A whole 1 has no numerator to hide.
      const places = [0, 1, 2].filter((i) => tops[i] !== b);
      const operands = places.filter((i) => i < 2);
      const hidden = !has(bounds, 'part') && places.includes(2) ? 2 : random.pick(operands);
      const write = (list: string[]) => `${list[0]}${plus ? '+' : '-'}${list[1]}=${list[2]}`;
      const topic = write(terms.map((term, i) => (i === hidden ? `?/${b}` : term)));
      return { topic, answer: write(terms) };
    },
    check: ({ topic, answer }) => {
      must(!answer.includes(',') && topic.split('?').length === 2, 'not one blank with one answer');
      const [before = '', after = ''] = topic.split('?');
      must(answer.startsWith(before) && answer.endsWith(after), 'the answer is another equation');
      whole(answer.slice(before.length, answer.length - after.length), 1, 9);
      const terms = answer.split(/[-+=]/).map((term) => partsOf(term.includes('/') ? term : `${term}/1`));
      must(terms.length === 3, 'not two terms and a result');
      const common = terms.reduce((product, [, bottom]) => product * bottom, 1);
      const [a, b, result] = terms.map(([top, bottom]) => (top * common) / bottom);
      must((answer.includes('-') ? a! - b! : a! + b!) === result, 'the answer is wrong');
    },
    gist: answered,
    duel: sumOfFractions,
  },
} satisfies Entries;

function twoFractions(bounds: Bounds, random: Random, progress: number): [number, number, number, number] {
  const most = largest(bounds);
  const b = rising(3, most, random, progress);
  const a = has(bounds, 'unit') ? 1 : random.int(1, b - 1);
  const c = random.int(1, b - 1);
  if (has(bounds, 'any')) return [a, b, c, random.int(c + 1, most)];
  const same = has(bounds, 'same') || (!has(bounds, 'unit') && random.next() < 0.5);
  return same ? [a, b, c, b] : [a, b, a, random.int(a + 1, most)];
}
