import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { evaluate } from '#curriculum/checkers/reading';
import { workbookNamed, workbooks } from '#curriculum/packaged/workbooks';
import { UNTOLD } from './forms/form.ts';
import { explain } from './judge/explain.ts';
import { judge } from './judge/judge.ts';
import { HIDDEN_CORNER } from './judge/result.ts';
import { isReadable, pagesOf } from './pages.ts';
import { allOf, type Box } from './paper/drawing.ts';
import { HEIGHT, WIDTH } from './paper/sizes.ts';
import type { SampleKind } from './samples/kinds.ts';
import { photograph } from './samples/photograph.ts';
import { drawSheets, printWorkbook } from './workbook.ts';

const named = (file: string) => workbookNamed(file)!;

const apart = (a: Box, b: Box) =>
  Math.max(a.x - b.x - b.width, b.x - a.x - a.width, a.y - b.y - b.height, b.y - a.y - a.height);

const isSum = (solved: string) => /^[\d+*/-]+(?:=[\d+*/-]+)+$/.test(solved);
const valuesOf = (solved: string) => new Set(solved.split('=').map((side) => evaluate(side).toFixed(6)));

test('every workbook asks what has an answer, with room for it, and for the reader between its frames', () => {
  const faults: string[] = [];
  for (const book of workbooks.filter(({ sources }) => sources.length > 0)) {
    const [page] = pagesOf({ ...book, row: { ...book.row, pageCount: 2 } });
    const { exercises } = page!;
    const blanks = exercises.flatMap((exercise) => exercise.blanks);
    const areas = exercises.map(({ area }) => area);
    const overlap = areas.some((a, i) => areas.slice(i + 1).some((b) => apart(a, b) < 4));
    const crowded = blanks.some((a, i) => blanks.slice(i + 1).some((b) => apart(a, b) < 4));
    const outside = areas.some(
      (a) => a.x < 40 || a.y < 130 || a.x + a.width > WIDTH - 40 || a.y + a.height > HEIGHT - 44,
    );
    const unanswered = exercises.some(({ solved }) => solved === '' || solved.includes('?'));
    const garbled = allOf('marks', page!.drawing).some(
      (mark) => 'text' in mark && /undefined|null|NaN/.test(mark.text),
    );
    const untrue = exercises.some(({ solved }) => isSum(solved) && valuesOf(solved).size > 1);
    const twice =
      book.sources.length === 1 &&
      exercises.some(({ solved }, i) => solved !== UNTOLD && solved === exercises[i - 1]?.solved);
    const all = { twice, overlap, crowded, outside, unanswered, garbled, untrue, few: exercises.length < 4 };
    for (const [fault, found] of Object.entries(all))
      if (found) faults.push(`${book.row.id} ${book.row.knowledgeName}: ${fault}`);
  }
  expect(faults).toEqual([]);
});

test('the largest and the smallest are asked for apart, each under its own title', () => {
  const { drawing, exercises } = pagesOf(named('G1-1-1-6.pdf'))[0]!;
  const titles = allOf('marks', drawing).flatMap(
    (mark) => ('text' in mark && mark.text.match(/最[大小]/g)) || [],
  );
  const asked = exercises.map(({ solved, blanks }) => {
    const numbers = solved.split('：')[0]!.split('，').map(Number);
    return Number(blanks[0]!.answers[0]) === Math.max(...numbers) ? '最大' : '最小';
  });
  expect(titles).toEqual(['最大', '最小']);
  expect(asked.join('')).toMatch(/^(最大){4,}(最小){4,}$/);
});

test('the same workbook looks the same tomorrow, and has the pages that the table says', async () => {
  const [first, second] = [await printWorkbook('G1-1-2-5.pdf'), await printWorkbook('G1-1-2-5.pdf')];
  expect(Buffer.compare(first.pdf, second.pdf)).toBe(0);
  expect(first.sheets).toHaveLength(named('G1-1-2-5.pdf').row.pageCount);
  expect(first.sheets[0]!.code).toMatch(/^book_g1_15_1_[a-z\d]{4}$/);
  const answers = named('G0-2-3-1.pdf');
  expect(drawSheets(answers).drawings).toHaveLength(answers.row.pageCount);
});

describe('a photographed sheet', () => {
  let folder = '';
  beforeAll(async () => {
    folder = await mkdtemp(join(tmpdir(), 'photo-'));
  });
  afterAll(() => rm(folder, { recursive: true }));

  const judgement = async (kind: SampleKind, file?: string, width = 1500) => {
    const photo = join(folder, `${kind}.jpg`);
    await sharp(await photograph(kind, file))
      .resize({ width })
      .toFile(photo);
    const { sheets } = drawSheets(named(file ?? 'G2-1-1-5.pdf'));
    return judge(photo, async (code) => sheets.find((sheet) => sheet.code === code)?.exercises);
  };
  const judged = async (...photo: Parameters<typeof judgement>) => {
    const found = await judgement(...photo);
    return found === HIDDEN_CORNER ? [] : found;
  };

  test('with a thumb on its corner is not marked by guesses', async () => {
    expect(await judgement('covered')).toBe(HIDDEN_CORNER);
  });

  test.each([
    ['right', 'G2-1-1-5.pdf', 1500],
    ['crooked', 'G2-1-1-5.pdf', 1500],
    // Its code is hard to find before it is enlarged.
    ['crooked', 'G2-1-1-5.pdf', 800],
    ['crossed', 'G1-1-1-5.pdf', 1500],
    // Two blanks each, and a sum that can be split in several ways.
    ['right', 'G2-1-3-9.pdf', 1500],
  ] as const)('that is %s is ticked whole (%s, %i pixels wide)', async (kind, file, width) => {
    const verdicts = (await judged(kind, file, width)).map(({ item }) => item);
    expect(verdicts).toEqual(
      pagesOf(named(file))[0]!
        .exercises.filter(isReadable)
        .map(() => 'YES'),
    );
  });

  test('with mistakes has them crossed, with the right result and a way to it', async () => {
    const marked = await judged('wrong');
    const wrong = marked.filter(({ item }) => item === 'NO');
    expect(wrong.length).toBeGreaterThan(3);
    expect(marked.filter(({ item }) => item === 'YES').length).toBeGreaterThan(15);
    for (const { answer, expressionAnalysis, expressionType } of wrong) {
      expect(expressionAnalysis.split('\n')[0]).toBe(answer);
      expect(expressionType).toBe('1');
    }
  });

  test('larger than the reader looks at has its marks at the exercises too', async () => {
    const [expected, found] = [await judged('right'), await judged('right', undefined, 3000)];
    expect(found).toHaveLength(expected.length);
    for (const [i, { itemCoord: box }] of expected.entries()) {
      const { x, y, width } = found[i]!.itemCoord;
      expect(Math.hypot(x - 2 * box.x, y - 2 * box.y, width - 2 * box.width)).toBeLessThan(8);
    }
  });

  test('left empty is neither right nor wrong', async () => {
    expect(new Set((await judged('empty')).map(({ item }) => item))).toEqual(new Set(['EMPTY']));
  });
});

test.each([
  ['7+6=13', '7+6=13\n先把6分成3和3，7加3得10，再加3得13。'],
  ['13-7=6', '13-7=6\n先用10减7得3，再加3得6。'],
  ['62-18=44', '62-18=44\n先算62-10=52，再减8得44。'],
  ['7*3=21', '7×3=21\n想口诀：三七二十一。'],
  ['5*2=10', '5×2=10\n想口诀：二五一十。'],
  ['24/4=6', '24÷4=6\n4乘几得24？想口诀：四六二十四。'],
  ['17/5=3……2', '17÷5=3……2\n5×3=15，还剩2，比5小。'],
  ['6+5<6+6', '6+5<6+6\n左边是11，右边是12，11小于12。'],
  ['3+4=7', '3+4=7'],
  ['12-5+6=13', '12-5+6=13\n先算12-5=7，再算7+6=13。'],
  ['52+5*7=87', '52+5×7=87\n先算5×7=35，再算52+35=87。'],
  ['4/5-3/5=1/5', '4/5-3/5=1/5\n分母不变，分子4-3=1。'],
  ['1-2/8=6/8', '1-2/8=6/8\n把1看成8/8，分子8-2=6。'],
  ['1/3<1/2', '1/3<1/2\n取的份数一样多，分的份数越多，每份越小。'],
  ['4/5', '4/5'],
])('%s is explained', (solved, told) => {
  expect(explain(solved)).toBe(told);
});
