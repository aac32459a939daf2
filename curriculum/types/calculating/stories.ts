import { type Bounds, has } from '../../making/draws.ts';

type Told = Readonly<Record<string, readonly string[]>>;

/**
 * By sign; "a" and "b" stand for the two numbers, of which the text between them keeps every number and the "?" apart.
 * No word gives the sign away: something also comes in stories that take away, and "less" in some that add.
 */
const stories: Told = {
  '+': [
    '停车场有a辆车，又开来b辆，现在有?辆。',
    '小明有a张贴纸，妈妈又给他b张，一共有?张。',
    '红花有a朵，黄花比红花多b朵，黄花有?朵。',
    '图书角有a本书，又买来b本，现在有?本。',
    '小红跳绳跳了a下，又跳了b下，一共跳了?下。',
    '一本书看了a页，还剩b页，这本书有?页。',
    '停车场开走了a辆车，还剩b辆，原来有?辆。',
  ],
  '-': [
    '停车场有a辆车，开走了b辆，还剩?辆。',
    '小红有a本书，借给同学b本，还剩?本。',
    '红花有a朵，黄花比红花少b朵，黄花有?朵。',
    '哥哥有a张卡片，弟弟有b张，哥哥比弟弟多?张。',
    '一本书有a页，看了b页，还剩?页。',
    '商店有a个气球，卖掉一些后剩下b个，卖掉了?个。',
    '车上有b个人，又上来一些，现在有a个，上来了?个。',
  ],
  '*': [
    '每盘有a个桃子，b盘一共有?个。',
    '每排坐a人，b排一共坐?人。',
    '每盒有a支铅笔，b盒一共有?支。',
    '一本书a元，买b本一共要?元。',
    '小熊每天吃a个果子，b天一共吃?个。',
    '有a只小兔，每只拔b根萝卜，一共拔?根。',
  ],
  '/': [
    'a颗糖平均分给b个小朋友，每人分到?颗。',
    'a朵花，每b朵插一瓶，可以插?瓶。',
    'a人坐船，每条船坐b人，要?条船。',
    'a元钱买笔，每支b元，可以买?支。',
    '把a本书平均放在b层书架上，每层放?本。',
    '一共有a个桃子，每盘放b个，要?个盘子。',
  ],
};

/** Nobody counts seventy birds in a tree: these are told with numbers up to 20. */
const smallStories: Told = {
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

/** For second grade, where children have long read the others. */
const turnedStories: Told = {
  '+': ['红花有a朵，比黄花少b朵，黄花有?朵。'],
  '-': ['红花有a朵，比黄花多b朵，黄花有?朵。'],
};

/** 倍 is a lesson of third grade: until then nobody is asked for it. */
const timesStories: Told = {
  '*': [
    '哥哥有a颗糖，姐姐的糖是哥哥的b倍，姐姐有?颗。',
    '白兔有a只，灰兔的只数是白兔的b倍，灰兔有?只。',
    '弟弟有a张邮票，哥哥的邮票是弟弟的b倍，哥哥有?张。',
    '短绳长a米，长绳是短绳的b倍，长绳有?米。',
    '桃树有a棵，梨树是桃树的b倍，梨树有?棵。',
    '小猫钓了a条鱼，老猫钓的是小猫的b倍，老猫钓了?条。',
  ],
  '/': [
    '红花有a朵，黄花有b朵，红花是黄花的?倍。',
    '哥哥有a颗糖，弟弟有b颗，哥哥的糖是弟弟的?倍。',
    '大树有a棵，小树有b棵，大树是小树的?倍。',
    '长绳有a米，短绳有b米，长绳是短绳的?倍。',
    '姐姐有a张画，是妹妹的b倍，妹妹有?张。',
    '老猫钓了a条鱼，是小猫的b倍，小猫钓了?条。',
  ],
};

/** Those that can be told with the sign, numbers up to this one, and what the level has taught. */
export function storiesFor(sign: string, largest: number, level: Bounds): readonly string[] {
  const times = has(level, 'times') ? (timesStories[sign] ?? []) : [];
  if (has(level, 'only')) return times;
  const small = largest <= 20 ? (smallStories[sign] ?? []) : [];
  const turned = level.min >= 10 || /[*/]/.test(level.ops) ? (turnedStories[sign] ?? []) : [];
  return [...stories[sign]!, ...small, ...turned, ...times];
}
