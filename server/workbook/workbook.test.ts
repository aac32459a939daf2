import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { evaluate } from '#curriculum/checkers/reading';
import { workbookNamed, workbooks } from '#curriculum/packaged/workbooks';
import { Random } from '#curriculum/random';
import { UNTOLD } from './forms/form.ts';
import { formOf } from './forms/index.ts';
import { explain, written } from './judge/explain.ts';
import { judge } from './judge/judge.ts';
import { HIDDEN_CORNER } from './judge/result.ts';
import { pagesOf } from './pages.ts';
import { allOf, type Blank, type Box, type Drawing } from './paper/drawing.ts';
import { HEIGHT, WIDTH } from './paper/sizes.ts';
import { isReadable } from './placed.ts';
import type { SampleKind } from './samples/kinds.ts';
import { inPen, photograph, photoOf } from './samples/photograph.ts';
import { crossedOut, written as handwritten } from './samples/strokes.ts';
import { drawSheets, printWorkbook } from './workbook.ts';

const named = (file: string) => workbookNamed(file)!;

const apart = (a: Box, b: Box) =>
  Math.max(a.x - b.x - b.width, b.x - a.x - a.width, a.y - b.y - b.height, b.y - a.y - a.height);

const textOf = (drawing: Drawing) =>
  allOf('marks', drawing)
    .map((mark) => ('text' in mark ? mark.text : ''))
    .join('');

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
    const stories = exercises
      .map(({ solved }) => solved.replace(/\d+/g, ''))
      .filter((one) => one.includes('。'));
    const retold = new Set(stories).size < stories.length;
    const twice =
      book.sources.length === 1 &&
      exercises.some(({ solved }, i) => solved !== UNTOLD && solved === exercises[i - 1]?.solved);
    const all = {
      retold,
      twice,
      overlap,
      crowded,
      outside,
      unanswered,
      garbled,
      untrue,
      few: exercises.length < 4,
    };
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

test.each([
  ['G1-1-2-8.pdf', '看第一道算式，想第二道。'],
  ['G1-2-1-6.pdf', '想加法，算减法。'],
])('%s, whose exercises stand in pairs, says how they help each other', (file, title) => {
  expect(textOf(pagesOf(named(file))[0]!.drawing)).toContain(title);
});

test('the same workbook looks the same tomorrow, and has the pages that the table says', async () => {
  const [first, second] = [await printWorkbook('G1-1-2-5.pdf'), await printWorkbook('G1-1-2-5.pdf')];
  expect(Buffer.compare(first.pdf, second.pdf)).toBe(0);
  expect(first.sheets).toHaveLength(named('G1-1-2-5.pdf').row.pageCount);
  expect(first.sheets[0]!.code).toMatch(/^book_g1_15_1_[a-z\d]{4}$/);
});

test('the answers of a grade name each page of its workbooks', () => {
  const answers = named('G0-2-3-1.pdf');
  const { drawings } = drawSheets(answers);
  expect(drawings).toHaveLength(answers.row.pageCount);
  const text = drawings.map(textOf).join('');
  const pages = workbooks
    .filter(({ row, sources }) => row.grade === 0 && sources.length > 0)
    .flatMap(({ row }) => Array.from({ length: row.pageCount }, (_, i) => `${i + 1}`));
  expect([...text.matchAll(/第(\d+)页/g)].map(([, page]) => page)).toEqual(pages);
});

test.each([
  // 77+7-56 among longer ones, 10+2 beside 10+10.
  'G2-1-1-9.pdf',
  'G1-1-4-4.pdf',
])('no digit seems to be missing from a formula of %s', (file) => {
  const { drawing, exercises } = pagesOf(named(file))[0]!;
  for (const { area } of exercises) {
    const line = allOf('marks', drawing).filter(
      (mark) =>
        'text' in mark &&
        mark.size > 15 &&
        mark.x > area.x &&
        mark.x < area.x + area.width &&
        mark.y > area.y &&
        mark.y < area.y + 20,
    );
    const steps = line.slice(1).map((mark, i) => mark.x - line[i]!.x);
    expect(Math.max(...steps)).toBeLessThan(15);
  }
});

test.each([
  ['平十法', 89, '11-3=?', '8', '先算11-1=10，再算10-2=8。'],
  ['想加法，算减法', 21, '13-6=?,6+7=13', '7', '因为6+7=13，所以13-6=7。'],
  ['退位减法竖式', 24, '36-17=??', '9,1', '个位6-7不够减，退1，16-7=9\n十位3-1-1=1'],
  [
    '中间有0的减法',
    26,
    '404-165=???',
    '',
    '个位4-5不够减，退1，14-5=9\n十位0-1-6不够减，退1，10-1-6=3\n百位4-1-1=2',
  ],
  ['进位加法竖式', 26, '389+14=???', '', '个位9+4=13，写3进1\n十位8+1+1=10，写0进1\n百位3+1=4'],
  ['进位乘法竖式', 50, '39*5=???', '', '个位9×5=45，写5进4\n十位3×5+4=19'],
  ['两位数乘两位数', 51, '37*22=??#??=???', '', '先算37×2=74，再算37×20=740，加起来得814。'],
  ['商里有0', 52, '850/8=?', '', '8÷8商1\n5÷8商0余5\n50÷8商6余2'],
  ['小数竖式', 27, '2.3+1.12=?', '3.42', '小数点对齐，像整数一样算：230+112=342，再点上小数点。'],
  ['看数线算一算', 20, '20-3+1=?', '18', '从20往回跳3格到17，再往前跳1格到18。'],
  ['加几等于十几', 86, '?+6=15', '9', '想15-6=9。'],
  ['读题算一算', 85, '小红有27本书，借给同学8本，还剩?本。', '19', '列式：27-8=19。'],
])('what is wrong on a sheet on %s is explained in its way', (_, type, topic, answer, told) => {
  const { solved, thought } = formOf(type).make({ topic, answer });
  expect(explain(solved, thought)).toBe(`${written(solved)}\n${told}`);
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
    return Array.isArray(found) ? found : [];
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

  /** How often each verdict comes on the first page of a workbook, with what was drawn for each of its frames. */
  const verdictsOn = async (file: string, draw: (blank: Blank, chance: () => number) => string) => {
    const { drawings, sheets } = drawSheets(named(file));
    const random = new Random(file);
    const { exercises } = sheets[0]!;
    const ink = exercises.flatMap(({ blanks }) => blanks.map((blank) => draw(blank, () => random.next())));
    const photo = join(folder, 'drawn.jpg');
    await writeFile(photo, await photoOf(drawings[0]!, ink.join(''), 'right'));
    const found = await judge(photo, async () => exercises);
    const items = Array.isArray(found) ? found.map(({ item }) => item) : [];
    expect(items).toHaveLength(exercises.length);
    return items;
  };

  test.each(['G1-1-1-5.pdf', 'G2-1-1-5.pdf'])(
    'whose frames are scribbled over, with new answers beside them, is neither right nor wrong (%s)',
    async (file) => {
      const verdicts = await verdictsOn(file, ({ x, y, width, height, answers }, chance) =>
        inPen(
          crossedOut(x + 4, y + height / 2, width - 8) +
            handwritten(answers[0]!, x + width + 3, y + height / 2, 14, chance),
        ),
      );
      expect(verdicts.filter((one) => one === 'YES' || one === 'NO')).toEqual([]);
    },
  );

  const inMirror = ({ x, width }: Blank, ink: string) =>
    `<g transform="translate(${2 * x + width} 0) scale(-1 1)">${ink}</g>`;

  test.each<[string, string, (blank: Blank, write: (text: string, from?: number) => string) => string]>([
    ['begin before their frames', 'G2-1-1-5.pdf', ({ answers }, write) => write(answers[0]!, -4)],
    [
      'were wrong and rubbed out',
      'G2-1-1-5.pdf',
      ({ answers }, write) => write(`${Number(answers[0]) + 1}`).replace('#2b3a67', '#ccd0d8'),
    ],
    [
      'have mirrored digits',
      'G2-1-1-5.pdf',
      (blank, write) => inMirror(blank, write([...blank.answers[0]!].reverse().join(''))),
    ],
    [
      'have their first digit mirrored',
      'G2-1-1-5.pdf',
      (blank, write) =>
        [...blank.answers[0]!]
          .map((digit, i) => {
            const from = 14 + 12 * i;
            return i === 0
              ? inMirror({ ...blank, x: blank.x + from, width: 8 }, write(digit, from))
              : write(digit, from);
          })
          .join(''),
    ],
    [
      'are mirrored as a whole',
      'G2-1-1-7.pdf',
      (blank, write) =>
        // 01 is no 10.
        /[2-9]/.test(blank.answers[0]!)
          ? inMirror(blank, write(blank.answers[0]!))
          : write(blank.answers[0]!),
    ],
  ])('whose answers %s gets no cross', async (_, file, draw) => {
    const verdicts = await verdictsOn(file, (blank, chance) =>
      draw(blank, (text, from = 14) =>
        inPen(handwritten(text, blank.x + from, blank.y + blank.height / 2, 14, chance)),
      ),
    );
    expect(verdicts).not.toContain('NO');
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
  ['48+6=54', '48+6=54\n先把6分成2和4，48加2得50，再加4得54。'],
  ['52+8=60', '52+8=60\n先算2+8=10，再加50得60。'],
  ['37-2=35', '37-2=35\n先算7-2=5，再加30得35。'],
  ['43-6=37', '43-6=37\n先用10减6得4，再加33得37。'],
  ['67-20=47', '67-20=47\n先算60-20=40，再加7得47。'],
  ['700-200=500', '700-200=500\n7个百减2个百是5个百，就是500。'],
  ['230+130=360', '230+130=360\n23个十加13个十是36个十，就是360。'],
  ['20*50=1000', '20×50=1000\n先算2×5=10，再添2个0得1000。'],
  ['32*2=64', '32×2=64\n先算30×2=60，再算2×2=4，加起来得64。'],
  ['0*3=0', '0×3=0\n0乘几都得0。'],
  ['120/6=20', '120÷6=20\n先算12÷6=2，再添1个0得20。'],
  ['64/2=32', '64÷2=32\n先算60÷2=30，再算4÷2=2，加起来得32。'],
  ['12-5+6=13', '12-5+6=13\n先算12-5=7，再算7+6=13。'],
  ['52+5*7=87', '52+5×7=87\n先算5×7=35，再算52+35=87。'],
  ['4/5-3/5=1/5', '4/5-3/5=1/5\n分母不变，分子4-3=1。'],
  ['1-2/8=6/8', '1-2/8=6/8\n把1看成8/8，分子8-2=6。'],
  ['1/3<1/2', '1/3<1/2\n取的份数一样多，分的份数越多，每份越小。'],
  ['4/5', '4/5'],
])('%s is explained', (solved, told) => {
  expect(explain(solved)).toBe(told);
});
