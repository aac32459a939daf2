import { expect, test } from 'vitest';
import { fonts } from '../assets/fonts.ts';
import { breakLines } from './lines.ts';
import { escapeRichText, parseMarkup } from './markup.ts';
import { setRichLines } from './richLines.ts';

test('markup gives looks that lie in one another, and a name stays a name', () => {
  const name = '<b>&amp; Tom</b>';
  expect(parseMarkup(`a<color=#ff7700><b>b</b>${escapeRichText(name)}</color><br/>1 < 2 <i>`)).toEqual([
    { text: 'a', look: {} },
    { text: 'b', look: { color: '#ff7700', bold: true } },
    { text: name, look: { color: '#ff7700' } },
    { text: '\n', look: {} },
    { text: '1 < 2 <i>', look: {} },
  ]);
});

test('a rich text breaks where a plain one does, and larger parts take more room', () => {
  const text = '小朋友，更新到最新版本会有 better 体验哦！\n第二行';
  const cut = text.indexOf('版');
  const runs = [
    { text: text.slice(0, cut), look: {} },
    { text: text.slice(cut), look: { color: '#ff7700' } },
  ];
  for (const width of [0, 130, 300]) {
    const lines = setRichLines(runs, 30, width);
    expect(lines.map((line) => line.spans.map((span) => span.text).join(''))).toEqual(
      breakLines(text, 30, width),
    );
  }
  const [line] = setRichLines(parseMarkup('大<size=60>大</size>大'), 30);
  expect(line!.size).toBe(60);
  expect(line!.width).toBeCloseTo(fonts.widthOf('大', 120));
  expect(line!.spans[2]!.x).toBeCloseTo(fonts.widthOf('大', 90));
});
