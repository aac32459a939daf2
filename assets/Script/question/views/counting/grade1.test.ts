import { afterEach, describe, expect, it, vi } from 'vitest';
import { Label, type Node } from '#engine';
import { QZLog } from '../../../data/log/QZLog.ts';
import type { FormulaElementAnswerBox } from '../../frame/formula/FormulaElementAnswerBox.ts';
import type { TopicViewBase } from '../../frame/TopicViewBase.ts';
import { askType } from '../../testing/ask.tsx';
import type { Abacus } from './abacus/Abacus.ts';
import type { TopicView82 } from './abacus/TopicView82.ts';
import type { TopicView84 } from './abacus/TopicView84.ts';
import type { TopicView87 } from './aids/TopicView87.ts';
import type { TopicView88 } from './aids/TopicView88.ts';
import type { TopicView85 } from './rows/TopicView85.ts';

const count = (node: Node | null) => node!.children.filter(({ isValid }) => isValid).length;
const asked = (view: TopicViewBase) =>
  (view.answerBoxArr as FormulaElementAnswerBox[]).map((box) => box.answerArr[0]);
const textOf = (node: Node) => node.getComponentsInChildren(Label)[0]!.text;

afterEach(() => vi.restoreAllMocks());

describe('the abacus', () => {
  it('shows tens and ones, also after another number', async () => {
    const { view, next } = await askType<TopicView82>(82, '37', '37');
    const beads = () => [count(view.abacus.tensNode), count(view.abacus.onesNode)];
    expect(beads()).toEqual([3, 7]);
    next('0', '0');
    expect(beads()).toEqual([0, 0]);
    next('125', '125');
    expect(beads()).toEqual([10, 5]);
  });

  const operands = ({ tensOperandNode, onesOperandNode, tensArrow, onesArrow }: Abacus) =>
    [
      [tensOperandNode!, tensArrow!],
      [onesOperandNode!, onesArrow!],
    ].map(([stack, arrow]) => (stack!.active && arrow!.active ? arrow!.scaleY * count(stack!) : 0));

  it.each([
    ['9+3=?', '12', [0, 9], [0, 3]],
    ['15-?=11', '4', [1, 1], [0, -4]],
    ['?-10=2', '12', [0, 2], [-1, 0]],
  ])('%s: what is added, or was taken away, lies beside the rods', async (topic, answer, rods, beside) => {
    const { view, next } = await askType<TopicView84>(84, '12-11=?', '1');
    next(topic, answer);
    const { abacus } = view;
    expect([count(abacus.tensNode), count(abacus.onesNode)]).toEqual(rods);
    expect(operands(abacus)).toEqual(beside);
  });
});

describe('aids', () => {
  it.each([
    ['3+?=7', '4', 'iii iiii'],
    ['?+3=7', '4', 'iii iiii'],
    ['7-?=3', '4', 'iiiiiii'],
    ['0+?=5', '5', 'iiiii'],
    ['9+?=30', '21', 'iiiiiiiii iiiiiiiiiii'],
  ])('%s has its counting sticks', async (topic, answer, sticks) => {
    const { view, next } = await askType<TopicView87>(87, '5+5=?', '10');
    next(topic, answer);
    const shown = view.picture.children.filter(({ active }) => active);
    expect(shown.map((node) => (node.name === 'gap' ? ' ' : 'i')).join('')).toBe(sticks);
  });

  it.each([
    ['8+5=?', '13', [10, 3]],
    ['?+4=10', '6', [10, 0]],
  ])('%s fills the left frame first', async (topic, answer, filled) => {
    const { view, next } = await askType<TopicView88>(88, '9+9=?', '18');
    next(topic, answer);
    const frames = [view.leftContainer, view.rightContainer];
    expect(frames.map((frame) => frame.children.filter((slot) => count(slot)).length)).toEqual(filled);
  });
});

describe('steps', () => {
  it.each([
    [80, '8+2-3=', '7', ['10', '7']],
    [81, '9?4?2=3', '2,2', ['-', '-']],
    [89, '13-6=?,1,3', '', ['3', '7']],
    [89, '13-6=?,2,2', '', ['3']],
    [90, '35-8', '', ['7', '27']],
    [90, '38-5', '', ['3', '33']],
    [90, '35+28', '', ['33', '63']],
    [90, '35+20', '', ['50', '55']],
    [90, '35-20', '', ['10', '15']],
  ])('type %i asks in %s for each of them', async (type, topic, answer, steps) => {
    const { view, press, results } = await askType(type, topic, answer);
    expect(asked(view)).toEqual(steps);
    await press(steps.join(''));
    expect(results).toEqual([true]);
  });
});

describe('stories', () => {
  it('are cut into rows, but never through a number', async () => {
    const { view } = await askType<TopicView85>(85, '哥哥有81张卡片，弟弟有4张，哥哥比弟弟多?张。', '77');
    const rows = view.lines.filter(({ active }) => active);
    expect(rows.map((row) => row.children.map(textOf))).toEqual([
      ['哥哥有', '81', '张卡片，弟'],
      ['弟有', '4', '张，'],
      ['哥哥比弟弟多', '', '张。'],
    ]);
    expect(view.answerNodeArr).toEqual([rows[2]!.children[1]]);
  });

  it('begin no row with a comma', async () => {
    const { view } = await askType<TopicView85>(85, '小明第一天看了13页，还剩?页。', '9');
    expect(view.lines[0]!.children.map(textOf)).toEqual(['小明第一天看了', '13', '页，']);
  });

  it('keep signs, and what only looks like a blank, in the text', async () => {
    const { view } = await askType<TopicView85>(85, '3+2是？?', '5');
    expect(view.lines[0]!.children.map(textOf)).toEqual(['3+2是？', '']);
  });
});

it.each([
  [80, '1+2+3+4=', '10', true],
  [80, '3-5+4=', '2', false],
  [81, '5?3=8', '3', false],
  [82, 'x', '1', false],
  [83, '12?5?3', '>', true],
  [84, '12+3+4=?', '19', true],
  [85, '有几只？', '1', true],
  [88, '?=5', '5', true],
  [89, '13-6=?', '', false],
])('type %i: %s is refused', async (type, topic, answer, isTold) => {
  const log = vi.spyOn(QZLog, 'error').mockImplementation(() => {});
  await expect(askType(type, topic, answer)).rejects.toThrow();
  expect(log.mock.calls.map(([tag]) => tag)).toEqual(isTold ? [`TopicView${type}`] : []);
});
