import { onlyValue } from '../../checkers/formulas.ts';
import {
  eitherOrder,
  inFigures,
  inSequence,
  rowsAndColumns,
  sumAndProduct,
} from '../../checkers/multiplication.ts';
import { accepts, blanks, holds, must, whole } from '../../checkers/reading.ts';
import { inChinese, rhymeOf } from '../../making/chinese.ts';
import { type Bounds, draw, has } from '../../making/draws.ts';
import { formula } from '../../making/formula.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { never, repeated, turned } from '../duels.ts';
import type { Entries } from '../entry.ts';
import { opening } from '../gists.ts';

/** Two factors from 2 to 9, one of them from `tables`; a product up to `max`. */
export function factors(bounds: Bounds, random: Random, progress: number): [number, number] {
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
export const multiplication = {
  /** 3*4=?+4*3=?,3*4 → 12,12: both ways to read 3 rows of 4 pictures. */
  29: {
    form: '乘除法',
    seconds: 20,
    name: '看图写乘法',
    title: '横着数，竖着数，一共都是几个？',
    numbers: { max: 81 },
    make: (bounds, random, progress) => {
      const [a, b] = draw(bounds, () => {
        const [a, b] = factors(bounds, random, progress);
        return a === b ? null : [a, b];
      });
      return { topic: `${a}*${b}=?+${b}*${a}=?,${a}*${b}`, answer: `${a * b},${a * b}` };
    },
    check: ({ topic, answer }) => {
      const [row = '', picture = ''] = topic.split(',');
      const [rows, columns] = rowsAndColumns(picture);
      const [one = '', other = ''] = row.split('=?+');
      must(
        one === `${rows}*${columns}` && other === `${columns}*${rows}=?`,
        'other rows than the pictures have',
      );
      inSequence([`${one}=?`, other], answer);
    },
    duel: turned,
  },

  /** ?+?+?=12,3*4 → 4: the same number in every blank, one for each row of pictures (up to 4). */
  31: {
    form: '乘除法',
    seconds: 15,
    name: '相同加数',
    title: '每份一样多，每份是几？',
    numbers: { max: 45 },
    make: (bounds, random, progress) => {
      const [a, b] = draw(bounds, () => {
        const [a, b] = factors(bounds, random, progress);
        return a <= 4 ? [a, b] : null;
      });
      return { topic: `${repeat('?', a)}=${a * b},${a}*${b}`, answer: `${b}` };
    },
    check: ({ topic, answer }) => {
      const [equation = '', picture = ''] = topic.split(',');
      const [rows, columns] = rowsAndColumns(picture);
      onlyValue(equation, whole(answer, 1, 99));
      must(blanks(equation) === rows && whole(answer) === columns, 'not one blank a row');
    },
    duel: repeated,
  },

  /** ?*?=12,3*4 → 3,4|4,3: as the pictures show it. */
  32: {
    form: '乘除法',
    seconds: 15,
    name: '看图找乘数',
    title: '一行几个，有几行？',
    numbers: { max: 81 },
    make: (bounds, random, progress) => {
      const [a, b] = factors(bounds, random, progress);
      return { topic: `?*?=${a * b},${a}*${b}`, answer: bothWays(a, b).join('|') };
    },
    check: ({ topic, answer }) => {
      const [equation = '', picture = ''] = topic.split(',');
      const [rows, columns] = rowsAndColumns(picture);
      must(equation === `?*?=${rows * columns}`, 'another product');
      accepts(answer, eitherOrder(rows, columns));
    },
  },

  /** x*4=?|3|4,3*4 → 12,16: one row more than the pictures show. */
  33: {
    form: '乘除法',
    seconds: 20,
    name: '图里藏着乘数',
    title: '数一数有几行，算一算。再多一行，又是多少？',
    numbers: { max: 81 },
    make: (bounds, random, progress) =>
      draw(bounds, () => {
        const [a, b] = factors(bounds, random, progress);
        const more = a + 1;
        if (more > (bounds.times ?? 9) || more * b > bounds.max) return null;
        return { topic: `x*${b}=?|${a}|${more},${a}*${b}`, answer: `${a * b},${more * b}` };
      }),
    check: ({ topic, answer }) => {
      const [shown = '', picture = ''] = topic.split(',');
      const [template = '', first = '', second = '', ...more] = shown.split('|');
      must(more.length === 0 && template.split('x').length === 2, 'not one place to fill');
      const rows = [template.replace('x', first), template.replace('x', second)];
      inSequence(rows, answer);
      must(rows[0] === `${rowsAndColumns(picture).join('*')}=?`, 'other pictures');
    },
  },

  /** ?+?+?=12 or ?+?+?=3*4: the same number in every blank; with `ops` "*" ?*?=16. */
  34: {
    form: '乘除法',
    seconds: 12,
    name: '加法和乘法',
    title: '每个问号里都是同一个数，是几？',
    numbers: { max: 45, ops: '+' },
    make: sameNumber,
    check: ({ topic, answer }) => onlyValue(topic, whole(answer, 1, 99)),
    duel: repeated,
  },

  /** ?*?=18 → 2,9|9,2|3,6|6,3: every pair of one-digit factors. */
  35: {
    form: '乘除法',
    seconds: 15,
    name: '找乘数朋友',
    title: '哪两个数相乘得到它？',
    numbers: { max: 81 },
    make: (bounds, random, progress) => {
      const [a, b] = factors(bounds, random, progress);
      const pairs: string[] = [];
      for (let first = 1; first <= 9; first++) {
        const second = (a * b) / first;
        if (Number.isInteger(second) && second <= 9) pairs.push(`${first},${second}`);
      }
      return { topic: `?*?=${a * b}`, answer: pairs.join('|') };
    },
    check: ({ topic, answer }) => {
      const product = whole(topic.replace('?*?=', ''));
      const pairs: number[][] = [];
      for (let a = 1; a <= 9; a++) for (let b = 1; b <= 9; b++) if (a * b === product) pairs.push([a, b]);
      accepts(answer, pairs);
    },
  },

  /**
   * 3*5=15,三乘?等于十五 → 5: the equation in words; with `ops` "/" 15/3=5,十五除以?等于五. Variant "rhyme" asks for a
   * digit of the times-table rhyme: 6*8,六八四十? → 8.
   */
  36: {
    form: '乘除法',
    seconds: 12,
    name: '算式怎么读',
    title: '读一读算式，空格里填几？',
    variants: { rhyme: { title: '背一背口诀，空格里填几？' } },
    numbers: { max: 81, ops: '*' },
    make: inWords,
    check: ({ topic, answer }) => {
      const [equation = '', words = ''] = topic.split(',');
      must(blanks(topic) === 1, 'not one blank');
      const said = inFigures(words.replace('?', '零一二三四五六七八九'[whole(answer, 1, 9)]!));
      // A rhyme stands below its formula alone, or the answer could be read there.
      must(holds(said) && [said, said.split('=')[0]].includes(equation), 'the words say another equation');
    },
    gist: opening,
    duel: never,
  },

  /**
   * 4+4+4=?,?*?=12 → 12,3,4|12,4,3: up to 5 equal numbers added, then the multiplication that says the same, with fewer
   * blanks at first.
   */
  37: {
    form: '乘除法',
    seconds: 20,
    name: '加法变乘法',
    title: '先加一加，再写成乘法。',
    numbers: { max: 45 },
    make: additionAndProduct,
    check: sumAndProduct,
    duel: repeated,
  },

  38: {
    form: '乘除法',
    seconds: 20,
    name: '几个几是多少',
    title: '先加一加，再写成乘法。',
    numbers: { max: 45 },
    make: additionAndProduct,
    check: sumAndProduct,
    duel: repeated,
  },
} satisfies Entries;

function inWords(bounds: Bounds, random: Random, progress: number): Question {
  const [a, b] = factors(bounds, random, progress);
  if (has(bounds, 'rhyme')) return rhyme(Math.min(a, b), Math.max(a, b), random);
  const [first, second, product] = [a, b, a * b].map(inChinese);
  const hideFirst = random.next() < 0.5;
  const answer = `${hideFirst ? a : b}`;
  if (random.pick([...bounds.ops]) === '/') {
    const words = hideFirst ? `${product}除以?等于${second}` : `${product}除以${first}等于?`;
    return { topic: `${a * b}/${a}=${b},${words}`, answer };
  }
  const words = hideFirst ? `?乘${second}等于${product}` : `${first}乘?等于${product}`;
  return { topic: `${a}*${b}=${a * b},${words}`, answer };
}

/** A digit of the product is missing. */
function rhyme(a: number, b: number, random: Random): Question {
  const said = rhymeOf(a, b);
  const [factors, product] = [said.slice(0, 2), said.slice(2)];
  const missing = random.pick([...product].filter((word) => !'得十'.includes(word)));
  return {
    topic: `${a}*${b},${factors}${product.replace(missing, '?')}`,
    answer: `${'零一二三四五六七八九'.indexOf(missing)}`,
  };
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
    const sum = random.next() < 0.5 ? `${a * b}` : `${a}*${b}`;
    return { topic: `${repeat('?', a)}=${sum}`, answer: `${b}` };
  });
}
