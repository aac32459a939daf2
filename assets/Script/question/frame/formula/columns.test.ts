import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Random } from '#curriculum/random';
import { makeQuestion } from '#curriculum/types/index';
import type { Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { loadFormulaElements } from '../../testing/formulaElements.ts';
import { FormulaElement } from './FormulaElement.ts';
import { FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';
import { FormulaFactoryVertical } from './FormulaFactoryVertical.ts';
import { FormulaFactoryVerticalDivision } from './FormulaFactoryVerticalDivision.ts';
import { longDivision } from './longDivision.ts';

beforeAll(loadFormulaElements);
beforeEach(() => void new Stage());

/** What a row reads when each blank holds its answer; hidden cells are left out. */
function read(line: Node): string {
  const cells = line.getComponentsInChildren(FormulaElement).filter(({ node }) => node.opacity > 0);
  return cells
    .map((cell) => (cell instanceof FormulaElementAnswerBox ? cell.answerArr[0] : cell.content))
    .join('');
}

function answer(boxes: FormulaElementAnswerBox[], text: string): void {
  const answers = text.split(',');
  expect(answers).toHaveLength(boxes.length);
  for (const [i, box] of boxes.entries()) box.setAnswer(answers[i]);
}

type Build = 'createSimpleLine4' | 'createSimpleLine3' | 'createSimpleLine2';

/** The rows of a calculation with its answers filled in; a new one begins at each sign, and rules count as rows. */
function write(topic: string, answers: string, build: Build): string[] {
  const factory = new FormulaFactoryVertical();
  topic.split(/(?=[-+*=#])|(?<==)/).forEach((row, i) => {
    const cells = [...row.replace('*', '')];
    if (row !== '=') factory[build](cells, i + 1);
  });
  answer(factory.fillOrder(build === 'createSimpleLine4' ? 'largest' : 'smallest'), answers);
  return factory.lines.map(read);
}

test('columns are filled as they are worked by hand', () => {
  expect(write('35+4?=??', '7,2,8', 'createSimpleLine4')).toEqual(['35', '+47', '82']);
  expect(write('1.20+3.00=?.00-0.50=?.00', '4.2,3.7', 'createSimpleLine3')).toEqual([
    '1.2',
    '+3',
    '4.2',
    '-0.5',
    '3.7',
  ]);
  expect(write('23*45=???#??=????', '5,1,1,2,9,5,3,0,1', 'createSimpleLine2')).toEqual([
    '23',
    '45',
    '115',
    '92',
    '1035',
  ]);
});

test('a partial product stands one place further left', () => {
  const factory = new FormulaFactoryVertical();
  const row = factory.createSimpleLine2([...'#9?'], 5);
  expect(row.children.map(({ opacity }) => opacity)).toEqual([255, 255, 0]);
  expect(factory.answerBoxArr.map(({ levelRow }) => levelRow)).toEqual([5]);
});

test.each([
  ['10.00', '10'],
  ['0.00', '0'],
  ['2.50', '2.5'],
  ['100', '100'],
  ['?.00', '7'],
  ['2.5?', '2.57'],
])('of %s, %s is shown', (row, shown) => {
  const factory = new FormulaFactoryVertical();
  const line = factory.createSimpleLine3([...row], 1);
  for (const box of factory.answerBoxArr) box.setAnswer('7');
  expect(read(line)).toBe(shown);
  expect(line.children).toHaveLength(row.length);
});

test.each([
  ['3.84', 0, 244],
  ['12.5', -100, 144],
  ['47', -100, 0],
  ['7', 0, 0],
])('the blank for %s covers the places of its characters', (answer, left, right) => {
  const factory = new FormulaFactoryVertical();
  const { node } = factory.createSimpleLine3([...'?.00'], 1).children[0]!.getComponent(FormulaElement)!;
  new Stage().show(node);
  factory.answerBoxArr[0]!.setAnswer(answer);
  const before = node.boxInWorld;
  factory.widenBoxes();
  const { x, width } = node.getChildByName('background')!.boxInWorld;
  expect([x - before.x, x + width - before.x - before.width]).toEqual([left, right]);
});

function questions(type: number) {
  const random = new Random(type);
  return Array.from({ length: 200 }, (_, i) => makeQuestion(type, {}, random, i / 199));
}

const calculate = (a: number, sign: string, b: number) =>
  Number((sign === '+' ? a + b : sign === '-' ? a - b : a * b).toFixed(2));

test.each([
  [24, 'createSimpleLine4'],
  [26, 'createSimpleLine4'],
  [42, 'createSimpleLine4'],
  [27, 'createSimpleLine3'],
  [28, 'createSimpleLine3'],
] as const)('in generated questions of type %i every digit lands where the sum is right', (type, build) => {
  for (const { topic, answer } of questions(type)) {
    const [first, ...rows] = write(topic, answer, build);
    let value = Number(first);
    for (let i = 0; i < rows.length; i += 2) {
      const [row, result] = [rows[i]!, rows[i + 1]!];
      value = calculate(value, row[0]!, Number(row.slice(1)));
      expect(Number(result), `${topic} → ${answer}`).toBe(value);
    }
  }
});

test.each([50, 51])(
  'in generated questions of type %i every digit lands where the product is right',
  (type) => {
    for (const { topic, answer } of questions(type)) {
      const [a, b, ...rows] = write(topic, answer, 'createSimpleLine2').map(Number) as [number, number];
      const parts = type === 51 ? [a * (b % 10), a * Math.floor(b / 10)] : [];
      expect(rows, `${topic} → ${answer}`).toEqual([...parts, a * b]);
    }
  },
);

test.each([40, 48])(
  'in generated questions of type %i every digit lands where the division is right',
  (type) => {
    for (const { topic, answer: answers } of questions(type)) {
      const [question, ...codes] = topic.split(',');
      const [dividend, divisor] = question!.split(/[/=]/).map(Number) as [number, number];
      const quotient = Math.floor(dividend / divisor);
      const product = `${quotient * divisor}`;
      const ask = (text: string, ...code: string[]) =>
        [...text].map((digit, i) => (codes.includes(code[i]!) ? '?' : digit));
      const factory = new FormulaFactoryVerticalDivision();
      factory.createSimpleLine(ask(`${quotient}`, '2'), 1);
      factory.createDividendAndDivisorLine([...`${dividend}`], ask(`${divisor}`, '1'), 2);
      factory.createSimpleLine(ask(product, '3', '4'), 3);
      factory.createSplitLine();
      factory.createSimpleLine(ask(`${dividend % divisor}`, '5'), 4);
      answer(factory.fillOrder('largest'), answers);
      const rows = [`${quotient}`, `${divisor}${dividend}`, product, '', `${dividend % divisor}`];
      expect(factory.lines.map(read), `${topic} → ${answers}`).toEqual(rows);
    }
  },
);

test('long divisions are worked in the order of the generated answers', () => {
  const example = longDivision(936, 4).map((row) => row.map(({ digit }) => digit).join(''));
  expect(example).toEqual(['234', '800', '136', '120', '16', '16', '0']);
  for (const { topic, answer } of questions(52)) {
    const [dividend, divisor] = topic.split(/[/=]/).map(Number) as [number, number];
    const asked = topic.split('|')[1]!.split(',').map(Number);
    const places = longDivision(dividend, divisor).filter((_, row) => asked.includes(row || 1) && row !== 1);
    const digits = places.flat().sort((a, b) => a.order - b.order);
    expect(digits.map(({ digit }) => digit).join(','), topic).toBe(answer);
  }
});
