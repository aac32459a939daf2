import { inWords } from '#curriculum/making/chinese';
import type { Phrase, Spoken } from '#engine/audio/voice/melody';
import { characters } from './characters.ts';
import { light, words } from './words.ts';

const COMMA = 0.2;
const STOP = 0.38;

const usual = new Map(
  characters
    .trim()
    .split(/\s+/)
    .flatMap((group) => {
      const [, reading, all] = /^([a-z]+\d)(.+)$/.exec(group)!;
      return [...all!].map((character) => [character, reading!] as const);
    }),
);

/** How a sentence is said: its phrases, with the tones that its syllables take beside each other. */
export function read(text: string): Phrase[] {
  const parts = inWords(text).matchAll(/([^，、：；。！？…,;:!?\n]+)([，、：；。！？…,;:!?\n]*)/g);
  return [...parts].flatMap(([, words = '', mark = '']) => {
    const syllables = bend(words.replace(/[^\p{Script=Han}]/gu, ''));
    const pause = /[。！？…!?；;]/.test(mark) ? STOP : COMMA;
    return syllables.length ? [{ syllables, pause, asks: /[?？]/.test(mark) }] : [];
  });
}

/** The syllables of a phrase, as they are said together. */
function bend(phrase: string): Spoken[] {
  const readings = [...phrase].map((character, i) => readingAt(phrase, character, i));
  for (const { index, 0: word } of phrase.matchAll(light)) {
    const last = index + word.length - 1;
    readings[last] = `${readings[last]!.slice(0, -1)}5`;
  }
  const syllables = readings.map((reading) => ({
    sound: reading.slice(0, -1),
    tone: Number(reading.at(-1)),
  }));
  for (const [i, syllable] of syllables.entries()) syllable.tone = toneBeside(phrase, i, syllables);
  return syllables;
}

function readingAt(phrase: string, character: string, at: number): string {
  for (const [reading, place] of words[character] ?? [])
    for (const { index, 0: found } of phrase.matchAll(new RegExp(place, 'g')))
      if (index + found.lastIndexOf(character) === at) return reading;
  return usual.get(character) ?? '';
}

const FIGURES = '零一二三四五六七八九十';

/** 一 and 不 bend to what follows, and of third tones in a row only the last keeps its own. */
function toneBeside(phrase: string, i: number, syllables: readonly Spoken[]): number {
  const { tone } = syllables[i]!;
  const [before = '', character = '', after = ''] = [phrase[i - 1], phrase[i], phrase[i + 1]];
  const next = syllables[i + 1]?.tone;
  if ((character === '一' || character === '不') && before !== '' && before === after) return 5;
  if (character === '不') return next === 4 ? 2 : 4;
  if (character === '一') {
    const isFigure =
      /[第十零从]/.test(before) || /^(年级|[加减乘除等得是和月号]|开始)/.test(phrase.slice(i + 1));
    if (next === undefined || isFigure || FIGURES.includes(after)) return 1;
    return next === 4 || after === '个' ? 2 : 4;
  }
  return tone === 3 && next === 3 ? 2 : tone;
}
