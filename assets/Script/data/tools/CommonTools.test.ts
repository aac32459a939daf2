/*
 * Pins down by example what the shared tools return for numbers, formulas, times, texts, random
 * draws and records. The cases call the `CommonTools` instance or the static `Utils` and compare
 * with fixed results. The screen size and the random source are shared state, so the cases that
 * change them put them back.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { director } from '#engine/core/director';
import { CommonTools } from './CommonTools.ts';
import { setRandomSource } from './random.ts';
import { Utils } from './Utils.ts';

const tools = CommonTools.Instance;

it('reads numbers in Chinese', () => {
  // After the digits come the readings of `getWan`, `numberWordToChinese` and `getNumberWord`, in
  // the order of the calls below. They differ in two points: only the second reads '0' as 零, and
  // only the third drops the 一 before 十, as in 十五 for 15 and 一百十 for 110.
  const readings: [string, string, string, string][] = [
    ['0', '', '零', ''],
    ['7', '七', '七', '七'],
    ['10', '一十', '一十', '十'],
    ['15', '一十五', '一十五', '十五'],
    ['105', '一百零五', '一百零五', '一百零五'],
    ['110', '一百一十', '一百一十', '一百十'],
    ['1020', '一千零二十', '一千零二十', '一千零二十'],
    ['2003', '二千零三', '二千零三', '二千零三'],
    ['10050', '一万零五十', '一万零五十', '一万零五十'],
    ['12345', '一万二千三百四十五', '一万二千三百四十五', '一万二千三百四十五'],
  ];
  for (const [digits, ...expected] of readings) {
    const read = [Utils.getWan(digits), Utils.numberWordToChinese(digits), tools.getNumberWord(digits)];
    expect(read, digits).toEqual(expected);
  }
  expect(Utils.numberWordToChinese('100000')).toBe('一十万');
});

it('cuts formulas into numbers and signs', () => {
  expect(tools.disposeTopic('35-12=?')).toEqual(['35', '-', '12', '=', '?']);
  // Spaces stay with the number beside them, and a decimal point is cut out as a piece of its own,
  // so 1.5 becomes three pieces.
  expect(Utils.parseFormula('12 + 1.5个')).toEqual(['12 ', '+', ' 1', '.', '5', '个']);
  expect(tools.disposeTopic('')).toEqual([]);
});

it('computes sums and nothing else', () => {
  expect(['15+7-3', '-5', ' 8 ', '1.5 + 2'].map((text) => tools.evalString(text))).toEqual([19, -5, 8, 3.5]);
  // Products, incomplete sums, two numbers without a sign and calls must all throw, not give a
  // value.
  for (const text of ['', '1+', '2*3', '1 2', 'alert(1)'])
    expect(() => tools.evalString(text), text).toThrow();
});

it('writes clocks, dates and amounts', () => {
  // 59.5 becomes a full minute, not 00:60, and 6000 seconds read as 100 minutes because there is
  // no hour part.
  expect([65, 59.5, 0, 6000].map((time) => tools.updateTimeUI(time))).toEqual([
    '01:05',
    '01:00',
    '00:00',
    '100:00',
  ]);
  // From 10000 on, amounts are in units of 万, rounded to one decimal: 12500 is 1.25 and reads 1.3.
  // The last row, 123.4567, shows none.
  const amounts: [number, string][] = [
    [9999, '9999'],
    [10000, '1.0万'],
    [12500, '1.3万'],
    [99999, '10.0万'],
    [123456, '12.3万'],
    [1234567, '123万'],
  ];
  for (const [amount, text] of amounts) expect(tools.bigIntShowChinese(amount)).toBe(text);
  // Months count from 0 in the `Date` constructor, so 2 is March.
  expect(tools.dateTimeYYYYMMDD(new Date(2024, 2, 5).getTime())).toBe('2024.03.05');
  // 3725 is 3600 + 2 * 60 + 5. Parts that are zero are left out, so 0 seconds give an empty text.
  expect([3725, 120, 0].map((time) => Utils.formatTime(time))).toEqual(['1小时2分5秒', '2分', '']);
});

it('cuts texts by bytes', () => {
  // A Chinese character counts as two bytes here, so 20 bytes hold ten of the twelve. The suffix
  // comes on top of the limit, and only where something was cut.
  expect(Utils.cutStrByByteNum('一二三四五六七八九十甲乙', 20, '...')).toBe('一二三四五六七八九十...');
  expect(Utils.cutStrByByteNum('abcdefghij', 20, '...')).toBe('abcdefghij');
  expect(Utils.cutStrByByteNum('abcdefghij', 9, '…')).toBe('abcdefghi…');
  expect(Utils.cutStrByByteNum()).toBe('');
});

it('tells a tablet by its shape, and which way a target lies', () => {
  const { width, height } = director;
  // The height is 1.6 times the width, which counts as a tablet; 1.778 times, below, doesn't.
  director.resize(1000, 1600);
  expect(tools.getIsPad()).toBe(true);
  director.resize(1000, 1778);
  expect(tools.getIsPad()).toBe(false);
  director.resize(width, height);
  expect([-1, 1].map((x) => tools.faceDot({ x: 0, y: 0 }, { x, y: 0 }))).toEqual([90, 90]);
});

describe('chance', () => {
  // A fixed source left in place would make the rounds of the next case draw the same value each
  // time.
  afterEach(() => setRandomSource());

  it('stays within its bounds', () => {
    const draws = (value: number) => {
      setRandomSource(() => value);
      return [
        tools.randomNum(0, 9, true),
        Math.floor(tools.randomNum(0, 9)),
        Utils.getRandomItemOfArray(['a', 'b']),
      ];
    };
    // The two draws stand for the ends of the random range. With the flag the upper bound 9 can be
    // reached; without it 0.9999 * 9 is 8.9991, which is cut to 8.
    expect([draws(0), draws(0.9999)]).toEqual([
      [0, 0, 'a'],
      [9, 8, 'b'],
    ]);
    expect(Utils.getRandomItemOfArray([])).toBeUndefined();
  });

  it('picks different elements and leaves the list alone', () => {
    const list = [1, 2, 3, 4, 5];
    // The draws are random here, so one round could pass by luck. A set of size 4 proves that no
    // element came twice.
    for (let round = 0; round < 20; round++) {
      expect(new Set(Utils.getRandomItemsOfArray(list, 4)).size).toBe(4);
      expect(Utils.getRandomItemsOfArray2(list, 9).sort()).toEqual(list);
    }
    expect([Utils.getRandomItemsOfArray(list, 5), Utils.getRandomItemsOfArray(list, 0)]).toEqual([list, []]);
    expect(list).toEqual([1, 2, 3, 4, 5]);
  });
});

describe('records', () => {
  it('take over a row: its plain values, its lists into declared ones, and the gaps', () => {
    const record = { id: 0, desc: 'default', list: [7, 8, 9], empty: [] };
    Utils.voluationObjectData(record, {
      id: 3,
      list: [1],
      extra: 'x',
      other: [1],
      empty: [{ a: 1 }],
      none: null,
    });
    // `extra` is taken over though undeclared, while the undeclared list `other` is dropped and
    // `empty` stays empty. `desc` loses its default, as the row lacks it; `toEqual` treats an
    // undefined field as absent.
    expect(record).toEqual({ id: 3, list: [1], extra: 'x', empty: [], none: null });
  });

  it('never let a row reach what all objects share', () => {
    // The row must come from `JSON.parse`, which makes "__proto__" an ordinary own key; in an
    // object literal it would set the prototype instead.
    const row = JSON.parse('{"__proto__": {"toString": 1, "bad": 1}, "constructor": {"name": "x"}, "id": 1}');
    const record = { id: 0 };
    Utils.voluationObjectData(record, row);
    const copy = Utils.clone(row);
    const merged = Utils.mergeObjectsRecursive(row, { a: 1 });
    for (const made of [record, copy, merged]) {
      expect(Object.getPrototypeOf(made)).toBe(Object.prototype);
      expect(made).not.toHaveProperty('bad');
    }
    expect(typeof Object.prototype.toString).toBe('function');
  });

  it('are copied and merged deeply', () => {
    const original = { a: [{ b: 1 }], none: null };
    const copy = Utils.clone(original);
    expect(copy).toEqual(original);
    expect(copy.a[0]).not.toBe(original.a[0]);
    // `a` is merged field by field: x stays from the first object, y comes from the second.
    const merged = Utils.mergeObjectsRecursive({ a: { x: 1, y: 1 }, b: 1, c: 1 }, { a: { y: 2 }, b: 2 });
    expect(merged).toEqual({ a: { x: 1, y: 2 }, b: 2, c: 1 });
  });

  it('are cut into pages', () => {
    expect(Utils.chunk([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
    // A page size of 0 works like 1.
    expect([Utils.chunk([1, 2], 0), Utils.chunk([], 3)]).toEqual([[[1], [2]], []]);
  });
});
