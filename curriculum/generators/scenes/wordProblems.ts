import { draw, formula, generator, type Sign } from '../../arithmetic.ts';
import type { Generator } from '../../question.ts';
import { within } from '../screens.ts';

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
    '哥哥有a颗糖，姐姐的糖是哥哥的b倍，姐姐有?颗。',
  ],
  '/': [
    'a颗糖平均分给b个小朋友，每人分到?颗。',
    'a朵花，每b朵插一瓶，可以插?瓶。',
    'a人坐船，每条船坐b人，要?条船。',
    'a元钱买笔，每支b元，可以买?支。',
    '把a本书平均放在b层书架上，每层放?本。',
  ],
};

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

export const wordProblems: Generator[] = [
  /** "树上有8只鸟，飞走了3只，还剩?只鸟。" Short stories in Chinese for any sign, answers up to 99. */
  generator(85, { min: 1, max: 20 }, (numbers, random, progress) => {
    const bounds = { ...within(numbers, 1, 99), terms: 2 };
    const { operands, signs, result } = draw(bounds, () => {
      const found = formula(bounds, random, progress);
      // "每盒有1支" and "1盒一共" are no stories.
      return /[*/]/.test(found.signs[0]!) && [...found.operands, found.result].includes(1) ? null : found;
    });
    const sign = signs[0]!;
    const small = Math.max(...operands, result) <= 20 ? smallStories[sign] : undefined;
    const story = random.pick([...stories[sign], ...(small ?? [])]);
    return {
      topic: story.replace('a', `${operands[0]}`).replace('b', `${operands[1]}`),
      answer: `${result}`,
    };
  }),
];
