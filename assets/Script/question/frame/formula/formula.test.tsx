import { beforeAll, beforeEach, expect, test } from 'vitest';
import { build, Label, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { FractionCell, PieCell } from '../../../../resources/Prefabs/pieces/question/cells.tsx';
import { loadFormulaElements } from '../../testing/formulaElements.ts';
import { CalculateFactory, EnumElementType } from './CalculateFactory.ts';
import { FormulaCircle } from './FormulaCircle.ts';
import { FormulaElement } from './FormulaElement.ts';
import { FormulaFactory } from './FormulaFactory.ts';
import { FormulaFactoryHorizontal } from './FormulaFactoryHorizontal.ts';
import { FormulaElementFenShuLabel } from './FormulaFenShuLabel.ts';
import { FormulaVerticalFenshu } from './FormulaVerticalFenshu.ts';
import { answerGroups } from './seatBoxes.ts';

let stage: Stage;
beforeAll(loadFormulaElements);
beforeEach(() => {
  stage = new Stage();
});

const textOf = (node: Node) => node.getComponent(FormulaElement)?.getContent();

test('a token decides its cell', () => {
  const factory = new FormulaFactory();
  const cells = ['?', '<', '*', '12', '<=', '3*4', ''].map((token) => factory.createSimpleNode(token));
  expect(cells.map((cell) => `${cell.name} ${textOf(cell)}`)).toEqual([
    'AnswerBox ?',
    'Symbol <',
    'Symbol ×',
    'NativeNumber 12',
    'NativeNumber <=',
    'NativeNumber 3×4',
    'NativeNumber ',
  ]);
  const size = { fontSize: 40, answerBoxScale: 0.8 };
  const [text, box] = [
    factory.createSimpleNode('12', true, size),
    factory.createSimpleNode('?', false, size),
  ];
  expect([textOf(text), text.getComponentInChildren(Label)!.size, box.scale]).toEqual(['12\n', 40, 0.8]);
  expect(factory.answerBoxArr.map(({ node }) => node)).toEqual([cells[0], box]);
});

test.each([
  ['12345678901234?', ['12345678901234?']],
  ['1234567890123456?', ['1234567890123456', '?']],
  // Nothing stands alone on the last row.
  ['一二三四五六七八1九', ['一二三四五六七', '八1九']],
  ['1+2+3+4+5+6+7+8=?', ['1+2+3+4+5+6+7+', '8=?']],
  // A number is read as one.
  ['一共有二三四五1234本', ['一共有二三四五', '1234本']],
  ['12345678901234567890', ['12345678901234567', '890']],
  ['', ['']],
])('%s is cut into rows', (text, rows) => {
  const factory = new FormulaFactoryHorizontal();
  factory.createMultiLine(text);
  expect(factory.lines.map((line) => line.children.map(textOf).join(''))).toEqual(rows);
});

test('a text that is too wide for one row is written smaller, on several', () => {
  const factory = new FormulaFactoryHorizontal();
  const label = new Node('Scratch').addComponent(Label);
  const lay = (text: string) => {
    const container = new Node().setSize(600, 0);
    return { ...factory.createMultiLine2(text, label, container), width: container.width };
  };
  const short = lay('12+?=15');
  expect(short).toMatchObject({ strs: [['12+', '?', '=15']], fontSize: 60, answerBoxScale: 1 });
  expect(short.width).toBeLessThan(560);
  // Between the two sizes neither formula is torn.
  expect(lay('732-249 ? 733-250').strs).toEqual([['732-249 ', '?', ' 733-250']]);
  const long = lay('小明有12本书，又买了35本，一共有?本，送给小红?本');
  expect(long).toMatchObject({ fontSize: 40, answerBoxScale: 0.8, width: 560 });
  expect(long.strs.length).toBe(2);
  expect(long.strs.flat().join('')).toBe('小明有12本书，又买了35本，一共有?本，送给小红?本');
  expect(lay('')).toMatchObject({ strs: [], width: 90 });
});

test.each([
  ['3/?', [0], 'NativeNumber Line AnswerBox'],
  ['?/5', [0], 'AnswerBox Line NativeNumber'],
  ['?/?', [1, 0], 'AnswerBox Line AnswerBox'],
])('the blanks of %s are filled in the order %j', (pattern, order, pieces) => {
  const holder = CalculateFactory.createElementComponent(
    EnumElementType.FenShuAnswerBox,
    FormulaVerticalFenshu,
  )!;
  stage.show(holder.node);
  expect(holder.bindData(pattern).map(({ activeOrder }) => activeOrder)).toEqual(order);
  expect(holder.node.children.map(({ name }) => name).join(' ')).toBe(pieces);
});

test('a pie is cut into its parts; a given fraction shows its numbers', () => {
  const pie = stage.show(build(<PieCell />));
  pie.getComponent(FormulaCircle)!.bindData(3, 4);
  const cuts = pie.children.filter(({ name, active }) => name === 'cut' && active);
  expect(cuts.map(({ angle }) => angle)).toEqual([0, 90, 180, 270]);
  expect(pie.getComponent(FormulaCircle)!.progress.progress).toBe(0.75);
  const fraction = stage.show(build(<FractionCell />));
  fraction.getComponent(FormulaElementFenShuLabel)!.bindData(3, 4);
  expect(fraction.getComponentsInChildren(Label).map(({ text }) => text)).toEqual(['3', '4']);
});

test('an answer text gives each blank its value in every set', () => {
  expect(answerGroups('3,4|6,8')).toEqual([
    [
      { groupid: 0, value: '3' },
      { groupid: 1, value: '6' },
    ],
    [
      { groupid: 0, value: '4' },
      { groupid: 1, value: '8' },
    ],
  ]);
});
