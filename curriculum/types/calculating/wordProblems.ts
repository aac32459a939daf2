import { onlyValue } from '../../checkers/formulas.ts';
import { rowsAndColumns } from '../../checkers/multiplication.ts';
import { evaluate, must, whole } from '../../checkers/reading.ts';
import { formulaOfSentence, story } from '../../checkers/stories.ts';
import { equation } from '../../making/asking.ts';
import { type Bounds, draw, has, rising } from '../../making/draws.ts';
import { type Formula, formula } from '../../making/formula.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';
import { anyOrder } from '../gists.ts';
import { factors } from './multiplication.ts';
import { storiesFor } from './stories.ts';

/** Questions in words. */
export const wordProblems = {
  /**
   * 贝壳比水母多?个,2*4|2*3 → 2: two groups in equal rows; with `ops` "+" 贝壳和水母一共?个. Variant "times": one row below
   * several like it, 贝壳是水母的?倍,3*4|1*4 → 3.
   */
  30: {
    form: '读题填空',
    seconds: 15,
    name: '看图比多少',
    title: '看看图，多几个或少几个？',
    variants: { times: { title: '下面是1份，上面有几份？' } },
    numbers: { max: 30, ops: '-' },
    make: (bounds, random, progress) => {
      const [upper, lower] = random.shuffle(['水母', '贝壳', '鱼']);
      if (has(bounds, 'times')) {
        const rows = rising(2, 4, random, progress);
        const row = random.int(2, Math.min(6, Math.floor(bounds.max / rows)));
        return { topic: `${upper}是${lower}的?倍,${rows}*${row}|1*${row}`, answer: `${rows}` };
      }
      return draw(bounds, () => {
        const [a, b] = factors(bounds, random, progress);
        const rows = Math.min(a, 3);
        const other = random.int(Math.max(2, b - 3), Math.min(9, b + 3));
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
    },
    check: ({ topic, answer }) => {
      const [text = '', pictures = ''] = topic.split(',');
      const [upper, lower] = pictures.split('|').map((part) => rowsAndColumns(part).reduce((a, b) => a * b));
      const times = text.match(/^(水母|贝壳|鱼)是(水母|贝壳|鱼)的\?倍$/);
      if (times) {
        must(times[1] !== times[2], 'not two kinds');
        return must(whole(answer, 2, 9) * lower! === upper, 'the answer is wrong');
      }
      const said = text.match(/^(水母|贝壳|鱼)(比|和)(水母|贝壳|鱼)(多|少|一共)\?个$/);
      must(said !== null && said[1] !== said[3], 'not two kinds');
      const [, , joint, , question] = said;
      const sum = joint === '和';
      const right = sum ? upper! + lower! : question === '多' ? upper! - lower! : lower! - upper!;
      must(right > 0 && whole(answer, 1, 99) === right, 'the answer is wrong');
    },
  },

  /** 8+?=13: any number asked for (variant "any"), or "part", or "result"; "words": a sentence, 比35多8的数是? */
  44: {
    form: '口算',
    seconds: 15,
    name: '读一读，填一填',
    title: '读一读，问号里填几？',
    numbers: { max: 20, variant: 'any' },
    make: (bounds, random, progress) => {
      if (!has(bounds, 'words')) return equation(bounds, random, progress);
      return sentence(formula({ ...bounds, terms: 2 }, random, progress), random);
    },
    check: ({ topic, answer }) => {
      const formula = formulaOfSentence(topic);
      if (!formula) return onlyValue(topic, whole(answer));
      must(evaluate(formula) === whole(answer), 'the answer is wrong');
    },
  },

  /**
   * "树上有8只鸟，飞走了3只，还剩?只鸟。" Short stories in Chinese for any sign, answers up to 99. Variant "times": some with 倍,
   * "times only": all; "no borrowing": 17-4, never 14-7.
   */
  85: {
    form: '读题填空',
    seconds: 25,
    name: '读题算一算',
    title: '听一听，读一读，算一算填几？',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) => {
      const sign = random.pick([...numbers.ops]);
      const { operands, result } = plainSum({ ...within(numbers, 1, 99), ops: sign }, random, progress);
      const [a, b] = operands;
      const story = random.pick(storiesFor(sign, Math.max(...operands, result), numbers));
      return { topic: story.replace('a', `${a}`).replace('b', `${b}`), answer: `${result}` };
    },
    check: story,
    gist: anyOrder,
    words: ({ topic }) => topic.replace(/\d+/g, ''),
  },
} satisfies Entries;

/** "每盒有1支" and "1盒一共" are no stories. */
function plainSum(bounds: Bounds, random: Random, progress: number): Formula {
  const { ops } = bounds;
  const carry = ops === '-' && has(bounds, 'no borrowing') ? false : bounds.carry;
  return draw(bounds, () => {
    const found = formula({ ...bounds, terms: 2, carry }, random, progress);
    return /[*/]/.test(ops) && [...found.operands, found.result].includes(1) ? null : found;
  });
}

function sentence({ operands, signs, result }: Formula, random: Random): Question {
  const [a, b] = operands;
  const blank = (topic: string, answer = result) => ({ topic, answer: `${answer}` });
  switch (signs[0]) {
    case '+':
      return blank(random.pick([`比${a}多${b}的数是?`, `${a}和${b}的和是?`]));
    case '-':
      return blank(random.pick([`比${a}少${b}的数是?`, `${a}比${b}多?`]));
    case '*':
      return blank(random.pick([`${b}个${a}相加是?`, `${a}乘${b}等于?`]));
    default:
      return blank(random.pick([`${a}里面有?个${b}`, `把${a}平均分成${b}份，每份是?`]));
  }
}
