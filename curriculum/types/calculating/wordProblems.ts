import { onlyValue } from '../../checkers/formulas.ts';
import { rowsAndColumns } from '../../checkers/multiplication.ts';
import { must, whole } from '../../checkers/reading.ts';
import { sentences, story } from '../../checkers/stories.ts';
import { equation } from '../../making/asking.ts';
import { draw, has } from '../../making/draws.ts';
import { type Formula, formula, type Sign } from '../../making/formula.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';
import { anyOrder } from '../gists.ts';
import { factors } from './multiplication.ts';

/** Questions in words. */
export const wordProblems = {
  /** 贝壳比水母多?个,2*4|2*3 → 2: two groups in equal rows; with `ops` "+" 贝壳和水母一共?个. */
  30: {
    form: '读题填空',
    seconds: 15,
    name: '看图比多少',
    title: '看看图，多几个或少几个？',
    numbers: { max: 30, ops: '-' },
    make: (bounds, random, progress) => {
      const [upper, lower] = random.shuffle(['水母', '贝壳', '鱼']);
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
      const sentence = sentences.find(([pattern]) => pattern.test(topic));
      if (!sentence) return onlyValue(topic, whole(answer));
      const [a, b] = topic.match(/\d+/g)!.map(Number);
      must(sentence[1](a!, b!) === whole(answer), 'the answer is wrong');
    },
  },

  /** "树上有8只鸟，飞走了3只，还剩?只鸟。" Short stories in Chinese for any sign, answers up to 99; variant "times": with 倍. */
  85: {
    form: '读题填空',
    seconds: 25,
    name: '读题算一算',
    title: '读一读题目，算一算填几。',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) => {
      const bounds = { ...within(numbers, 1, 99), terms: 2 };
      const { operands, signs, result } = draw(bounds, () => {
        const found = formula(bounds, random, progress);
        // "每盒有1支" and "1盒一共" are no stories.
        return /[*/]/.test(found.signs[0]!) && [...found.operands, found.result].includes(1) ? null : found;
      });
      const sign = signs[0]!;
      const small = Math.max(...operands, result) <= 20 ? smallStories[sign] : undefined;
      const times = sign === '*' && has(bounds, 'times') ? timesStories : [];
      const story = random.pick([...stories[sign], ...(small ?? []), ...times]);
      return {
        topic: story.replace('a', `${operands[0]}`).replace('b', `${operands[1]}`),
        answer: `${result}`,
      };
    },
    check: story,
    gist: anyOrder,
  },
} satisfies Entries;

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

/** "a" and "b" stand for the two numbers; the text between them keeps every number and the "?" apart. */
const stories: Record<Sign, readonly string[]> = {
  '+': [
    '停车场有a辆车，又开来b辆，现在有?辆。',
    '小明有a张贴纸，妈妈又给他b张，一共有?张。',
    '红花有a朵，黄花比红花多b朵，黄花有?朵。',
    '图书角有a本书，又买来b本，现在有?本。',
    '小红跳绳跳了a下，又跳了b下，一共跳了?下。',
    '一本书看了a页，还剩b页，这本书有?页。',
  ],
  '-': [
    '停车场有a辆车，开走了b辆，还剩?辆。',
    '小红有a本书，借给同学b本，还剩?本。',
    '红花有a朵，黄花比红花少b朵，黄花有?朵。',
    '哥哥有a张卡片，弟弟有b张，哥哥比弟弟多?张。',
    '一本书有a页，看了b页，还剩?页。',
    '商店有a个气球，卖掉一些后剩下b个，卖掉了?个。',
  ],
  '*': [
    '每盘有a个桃子，b盘一共有?个。',
    '每排坐a人，b排一共坐?人。',
    '每盒有a支铅笔，b盒一共有?支。',
    '一本书a元，买b本一共要?元。',
  ],
  '/': [
    'a颗糖平均分给b个小朋友，每人分到?颗。',
    'a朵花，每b朵插一瓶，可以插?瓶。',
    'a人坐船，每条船坐b人，要?条船。',
    'a元钱买笔，每支b元，可以买?支。',
    '把a本书平均放在b层书架上，每层放?本。',
  ],
};

/** 倍 is a lesson of third grade: until then nobody is asked for it. */
const timesStories = [
  '哥哥有a颗糖，姐姐的糖是哥哥的b倍，姐姐有?颗。',
  '白兔有a只，灰兔的只数是白兔的b倍，灰兔有?只。',
  '弟弟有a张邮票，哥哥的邮票是弟弟的b倍，哥哥有?张。',
];

/** Nobody counts seventy birds in a tree: these are told with numbers up to 20. */
const smallStories: Partial<Record<Sign, readonly string[]>> = {
  '+': [
    '树上有a只鸟，又飞来b只，现在有?只鸟。',
    '池塘里有a只鸭子，又游来b只，现在有?只。',
    '草地上有a只白兔和b只灰兔，一共有?只。',
    '弟弟吃了a颗草莓，还剩b颗，原来有?颗。',
  ],
  '-': [
    '树上有a只鸟，飞走了b只，还剩?只鸟。',
    '盘子里有a个饺子，吃了b个，还剩?个。',
    '一共有a只兔子，白兔有b只，灰兔有?只。',
  ],
};
