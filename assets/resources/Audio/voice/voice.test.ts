import { readFileSync, statSync } from 'node:fs';
import { shelves } from 'virtual:voice';
import { pinyin } from 'pinyin-pro';
import { expect, test } from 'vitest';
import { inWords, readOut } from '#curriculum/making/chinese';
import { sentences, stories } from '../../../../tools/voice/sentences.ts';
import { read } from './reading.ts';
import { nearest } from './recordings.ts';

const said = sentences('.');
const told = [...new Set(stories().map((story) => story.replace(/\d+/g, '2')))];
const aloud = (text: string) =>
  read(text)
    .map(({ syllables }) => syllables.map(({ sound, tone }) => sound + tone).join(' '))
    .join(', ');

test.each([
  ['数一数，有几只小鸡？', 'shu3 yi5 shu3, you2 ji3 zhi1 xiao3 ji1'],
  ['一行几个，有几行？', 'yi4 hang2 ji3 ge5, you2 ji3 hang2'],
  ['9减3？不行！', 'jiu2 jian3 san1, bu4 xing2'],
  ['个位不够减就退1。算一算，得几？', 'ge4 wei4 bu2 gou4 jian3 jiu4 tui4 yi1, suan4 yi5 suan4, de2 ji3'],
  ['一个、一盘、第一、一年级', 'yi2 ge5, yi4 pan2, di4 yi1, yi1 nian2 ji2'],
  ['我是绿豆，还剩2只', 'wo3 shi4 lv4 dou4, hai2 sheng4 liang3 zhi1'],
  ['只有3只长大了', 'zhi2 you3 san1 zhi1 zhang3 da4 le5'],
  ['重新种菜，每种都要', 'chong2 xin1 zhong4 cai4, mei2 zhong3 dou1 yao4'],
])('%s is said as in class', (text, syllables) => {
  expect(aloud(text)).toBe(syllables);
});

test.each([
  ['9+4=?', '九加四等于几'],
  ['?×6=48', '几乘六等于四十八'],
  ['17÷5=3……2', '十七除以五等于三余二'],
  ['56-8<50', '五十六减八小于五十'],
  ['小明有105元，花了2元，是2%吗?', '小明有一百零五元，花了两元，是百分之二吗?'],
  ['3.05', '三点零五'],
  ['2乘9等于多少个2', '二乘九等于多少个二'],
  ['2个、12个、20个、22个、200个、2.2倍', '两个、十二个、二十个、二十二个、二百个、二点二倍'],
  ['第2个，2年级，2月，2分之一', '第二个，二年级，二月，二分之一'],
  ['2点2分，2小时，2年，2元2角，2米2厘米', '两点两分，两小时，两年，两元两角，两米两厘米'],
])('%s is read as %s', (text, words) => {
  expect(inWords(text)).toBe(words);
});

test('every 2 of a sentence, and a 2 in any place of a story, is 二 as a number and 两 of things', () => {
  const asNumber = '[加减乘除等和比多少的是里相平剩十百，。？、]|$';
  const wrong = new RegExp(`(^|[^十百])(二(?!${asNumber})|两(?=${asNumber})).*`, 'g');
  const heard = [
    ...said.filter((text) => /2/.test(text)).map(inWords),
    ...told.map((story) => decodeURIComponent(readOut(story))),
  ];
  expect(heard.flatMap((text) => text.match(wrong) ?? [])).toEqual([]);
});

test('every sentence of the game can be said with the first file, which is small, and stories with the next', async () => {
  const [common, more] = await Promise.all(
    shelves.map(async (load) => (await load()).default.table.split('\n')),
  );
  const namesIn = (lines: string[]) => new Set(lines.map((line) => line.split(' ')[0]!));
  expect(unsaid(said, namesIn(common!))).toEqual([]);
  expect(unsaid(told, namesIn([...common!, ...more!]))).toEqual([]);
  expect(statSync('.cache/voice/common.mp3').size).toBeLessThan(500_000);
});

/** Sentences of which a syllable is missing. */
function unsaid(texts: string[], recorded: Set<string>): string[] {
  return texts.filter((text) => {
    const characters = inWords(text).match(/\p{Script=Han}/gu) ?? [];
    const syllables = read(text).flatMap((phrase) => phrase.syllables);
    return characters.length !== syllables.length || syllables.some((one) => !nearest(one, recorded));
  });
}

/** Where the dictionary errs, or both can be heard. */
const OURS = /数一数|[倒横竖]着数(一数)?|看着|空着|种满|数到|钻出|只[差看记剩]|[谁嗯嗨]/g;

test('a dictionary reads the game’s sentences alike', () => {
  const doubts = [...said, ...told].flatMap((text) =>
    inWords(text)
      .split(/[^\p{Script=Han}]+/u)
      .filter(Boolean)
      .flatMap((phrase) => {
        const ours = read(phrase)[0]!.syllables;
        const theirs = pinyin(phrase, { type: 'array', toneType: 'num', toneSandhi: false, v: true });
        const sure = [...phrase.matchAll(OURS)].flatMap(({ index, 0: word }) =>
          [...word].map((_, i) => index + i),
        );
        return [...phrase].flatMap((character, i) => {
          if (sure.includes(i)) return [];
          const { sound, tone } = ours[i]!;
          const reading = theirs[i]!;
          const other = Number(reading.at(-1));
          const isBent =
            tone === 5 || other === 0 || (tone === 2 && other === 3) || '一不'.includes(character);
          const isSame = sound === reading.slice(0, -1) && (tone === other || isBent);
          return isSame ? [] : [`${phrase}: ${character} ${sound}${tone} or ${reading}`];
        });
      }),
  );
  expect(doubts).toEqual([]);
});

test('the table fits the recording', () => {
  const lines = readFileSync('assets/resources/Audio/voice/syllables.txt', 'utf8').trim().split('\n');
  const frames = lines.reduce((sum, line) => sum + Number(line.split(' ')[1]), 10);
  const { size } = statSync('assets/resources/Audio/voice/syllables.mp3');
  expect(size / 96 - frames).toBeGreaterThanOrEqual(0);
  expect(size / 96 - frames).toBeLessThan(12);
});
