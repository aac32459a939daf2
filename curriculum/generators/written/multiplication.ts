import { type Bounds, draw, formula, generator, has } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { inChinese } from './chinese.ts';

/** Two factors from 2 to 9, one of them from `tables`; a product up to `max`. */
function factors(bounds: Bounds, random: Random, progress: number): [number, number] {
  const times = { ...bounds, min: 2, max: Math.min(bounds.max, 81), ops: '*', terms: 2, unit: 1, places: 0 };
  const { operands } = formula(times, random, progress);
  return [operands[0]!, operands[1]!];
}

const bothWays = (a: number, b: number) =>
  a === b
    ? [[a, b]]
    : [
        [a, b],
        [b, a],
      ];
const repeat = (text: number | string, times: number) => Array<number | string>(times).fill(text).join('+');

/** Multiplication as rows of pictures, as repeated addition and in words. All read `tables` and `max` (81). */
export const multiplication: Generator[] = [
  /** 3*4=?+4*3=?,3*4 → 12,12: both ways to read 3 rows of 4 pictures. */
  generator(29, { max: 81 }, (bounds, random, progress) => {
    const [a, b] = draw(bounds, () => {
      const [a, b] = factors(bounds, random, progress);
      return a === b ? null : [a, b];
    });
    return { topic: `${a}*${b}=?+${b}*${a}=?,${a}*${b}`, answer: `${a * b},${a * b}` };
  }),

  /** 贝壳比水母多?个,2*4|2*3 → 2: two groups in equal rows; with `ops` "+" 贝壳和水母一共?个. */
  generator(30, { max: 30, ops: '-' }, (bounds, random, progress) => {
    const [upper, lower] = random.shuffle(['水母', '贝壳', '鱼']);
    return draw(bounds, () => {
      const [a, b] = factors(bounds, random, progress);
      const rows = Math.min(a, 3);
      const other = random.int(Math.max(2, b - 2), Math.min(9, b + 2));
      const top = rows * b;
      const bottom = rows * other;
      if (random.pick([...bounds.ops]) === '+') {
        if (top + bottom > bounds.max) return null;
        const topic = `${upper}和${lower}一共?个,${rows}*${b}|${rows}*${other}`;
        return { topic, answer: `${top + bottom}` };
      }
      if (top === bottom || Math.max(top, bottom) > bounds.max) return null;
      const word = top > bottom ? '多' : '少';
      const topic = `${upper}比${lower}${word}?个,${rows}*${b}|${rows}*${other}`;
      return { topic, answer: `${Math.abs(top - bottom)}` };
    });
  }),

  /** ?+?+?=12,3*4 → 4: the same number in every blank, one for each row of pictures (up to 4). */
  generator(31, { max: 45 }, (bounds, random, progress) => {
    const [a, b] = draw(bounds, () => {
      const [a, b] = factors(bounds, random, progress);
      return a <= 4 ? [a, b] : null;
    });
    return { topic: `${repeat('?', a)}=${a * b},${a}*${b}`, answer: `${b}` };
  }),

  /** ?*?=12,3*4 → 3,4|4,3: as the pictures show it. */
  generator(32, { max: 81 }, (bounds, random, progress) => {
    const [a, b] = factors(bounds, random, progress);
    return { topic: `?*?=${a * b},${a}*${b}`, answer: bothWays(a, b).join('|') };
  }),

  /** x*4=?|3|4,3*4 → 12,16: one row more than the pictures show. */
  generator(33, { max: 81 }, (bounds, random, progress) =>
    draw(bounds, () => {
      const [a, b] = factors(bounds, random, progress);
      const more = a + 1;
      if (more > (bounds.times ?? 9) || more * b > bounds.max) return null;
      return { topic: `x*${b}=?|${a}|${more},${a}*${b}`, answer: `${a * b},${more * b}` };
    }),
  ),

  /** ?+?+?=12, ?+?+?=3*4 or 4+4+4=?*4: the same number in every blank; with `ops` "*" ?*?=16. */
  generator(34, { max: 45, ops: '+' }, sameNumber),

  /** ?*?=18 → 2,9|9,2|3,6|6,3: every pair of one-digit factors. */
  generator(35, { max: 81 }, (bounds, random, progress) => {
    const [a, b] = factors(bounds, random, progress);
    const pairs: string[] = [];
    for (let first = 1; first <= 9; first++) {
      const second = (a * b) / first;
      if (Number.isInteger(second) && second <= 9) pairs.push(`${first},${second}`);
    }
    return { topic: `?*?=${a * b}`, answer: pairs.join('|') };
  }),

  /**
   * 3*5=15,三乘?等于十五 → 5: the equation in words; with `ops` "/" 15/3=5,十五除以?等于五. Variant "rhyme" asks for the
   * times-table rhyme: 3*5=15,三?十五.
   */
  generator(36, { max: 81, ops: '*' }, inWords),

  /**
   * 4+4+4=?,?*?=12 → 12,3,4|12,4,3: up to 5 equal numbers added, then the multiplication that says the same, with fewer
   * blanks at first.
   */
  generator(37, { max: 45 }, additionAndProduct),
  generator(38, { max: 45 }, additionAndProduct),
];

function inWords(bounds: Bounds, random: Random, progress: number): Question {
  const rhyme = has(bounds, 'rhyme');
  const found = factors(bounds, random, progress);
  // A rhyme names the smaller number first.
  const [a = 0, b = 0] = rhyme ? found.sort((x, y) => x - y) : found;
  const [first, second, product] = [a, b, a * b].map(inChinese);
  const hideFirst = random.next() < 0.5;
  const answer = `${hideFirst ? a : b}`;
  if (!rhyme && random.pick([...bounds.ops]) === '/') {
    const words = hideFirst ? `${product}除以?等于${second}` : `${product}除以${first}等于?`;
    return { topic: `${a * b}/${a}=${b},${words}`, answer };
  }
  const result = a * b < 10 ? `得${product}` : a * b === 10 ? '一十' : product;
  const end = rhyme ? result : `等于${product}`;
  const sign = rhyme ? '' : '乘';
  const words = hideFirst ? `?${sign}${second}${end}` : `${first}${sign}?${end}`;
  return { topic: `${a}*${b}=${a * b},${words}`, answer };
}

function additionAndProduct(bounds: Bounds, random: Random, progress: number): Question {
  const [count, n] = draw(bounds, () => {
    const [a, b] = factors(bounds, random, progress);
    const [count, n] = random.next() < 0.5 ? [a, b] : [b, a];
    return count <= 5 ? [count, n] : null;
  });
  const product = count * n;
  const sum = repeat(n, count);
  const form = random.next() + progress;
  if (form < 0.5) return { topic: `${sum}=?,${count}*${n}=?`, answer: `${product},${product}` };
  if (form < 0.9) return { topic: `${sum}=?,?*${n}=${product}`, answer: `${product},${count}` };
  const pairs = bothWays(count, n);
  return { topic: `${sum}=?,?*?=${product}`, answer: pairs.map((pair) => `${product},${pair}`).join('|') };
}

function sameNumber(bounds: Bounds, random: Random, progress: number): Question {
  if (random.pick([...bounds.ops]) === '*') {
    const most = Math.min(9, Math.floor(Math.sqrt(bounds.max)));
    const n = random.int(2, most);
    return { topic: `?*?=${n * n}`, answer: `${n}` };
  }
  return draw(bounds, () => {
    const [a, b] = factors(bounds, random, progress);
    if (a > 4) return null;
    const form = random.next();
    if (form < 0.35) return { topic: `${repeat('?', a)}=${a * b}`, answer: `${b}` };
    if (form < 0.7) return { topic: `${repeat('?', a)}=${a}*${b}`, answer: `${b}` };
    return { topic: `${repeat(b, a)}=?*${b}`, answer: `${a}` };
  });
}
