import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets, Label } from '#engine';
import { storage } from '#engine/storage';
import { defineResources } from '../../../../resources/index.ts';
import { EventQuestion } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { QZLog } from '../../../data/log/QZLog.ts';
import { keepHeard } from '../../frame/guide/heardStories.ts';
import type { QuestionContext } from '../../frame/viewData.ts';
import { askType } from '../../testing/ask.tsx';
import { topicOf } from '../../testing/topicOf.ts';
import { optionNumbers } from './optionNumbers.ts';
import { STORY, type TopicView107 } from './TopicView107.ts';
import child from './tree.child.ts';

beforeAll(async () => {
  defineResources();
  await Promise.all(
    ['bird', 'climber', 'motherBird', 'platform', 'fireworkStars'].map((name) =>
      assets.load(`Figures/${name}`),
    ),
  );
});
beforeEach(() => {
  storage.clear();
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

/** With a controller that goes on as a level does; `ended` counts the questions that were left. */
async function climb(type = 107, text = '3+4=?', answer = '7', context?: QuestionContext) {
  const asked = await askType<TopicView107>(type, text, answer, { context });
  const { view, stage, next } = asked;
  const state = { left: 0 };
  const leave = () => {
    state.left++;
    if (state.left < 10) next(text, answer);
  };
  eventCenter.on(
    EventQuestion.OnGetTotalResult,
    (isRight) => (isRight ? view.answerCorrect(leave) : view.answerError()),
    view,
  );
  const topic = topicOf(type, text, answer);
  const tap = (isRight: boolean) => child.answer({ stage, view, topic }, isRight);
  const skip = () => view.onTapSkip(leave);
  return { ...asked, state, tap, skip };
}

const flock = ({ tree }: TopicView107) => tree.spMother.node.children.length;

it.each([
  [0, [1, 2, 3, 4, 5]],
  [9, [4, 5, 6, 7, 8]],
  [10, [11, 12, 13, 14, 15]],
  [100, [101, 102, 103, 104, 105]],
  [50, [45, 46, 47, 48, 49, 51, 52, 53, 54, 55]],
])('beside %i there are two other numbers as long and near', (answer, near) => {
  const drawn = new Set(Array.from({ length: 300 }, () => optionNumbers(answer)).flat());
  expect([...drawn].sort((a, b) => a - b)).toEqual([answer, ...near].sort((a, b) => a - b));
  expect(new Set(optionNumbers(answer)).size).toBe(3);
});

it('an answer without neighbours stays answerable', async () => {
  const error = vi.spyOn(QZLog, 'error').mockImplementation(() => {});
  const { view, tap, stage, state } = await climb(107, '1-4=?', '-3');
  expect(view.options.map(({ data }) => data)).toEqual([-3, -3, -3]);
  expect(error).toHaveBeenCalledWith('TopicView107', 'generate option number array error', '1-4=?');
  await tap(true);
  await stage.until(() => state.left === 1);
});

it('the first card counts once the bean stands at the tree, though it still looks around', async () => {
  const { view, stage, results } = await climb();
  keepHeard(STORY);
  await view.playTargetAnimation('', true);
  expect(view.locked).toBe(true);
  await stage.advance(1.5);
  const right = view.options.find(({ data }) => data === 7)!.node;
  await stage.tap(right);
  await stage.advance(0.4);
  await stage.tap(right);
  await stage.until(() => results.length);
  expect([results, view.tree.climbed]).toEqual([[true], 1]);
});

it('ten right answers, whatever went wrong before, bring ten birds home; only then the level goes on', async () => {
  const { view, stage, state, results, tap } = await climb();
  const before = [...view.options];
  await tap(false);
  expect(results).toEqual([false]);
  await stage.until(() => !view.locked);
  expect([view.tree.climbed, view.options.some((option) => before.includes(option))]).toEqual([0, false]);
  for (let i = 1; i < 10; i++) {
    await tap(true);
    // Once more, in a hurry.
    for (const { node } of view.options) await stage.tap(node);
    await stage.until(() => state.left === i);
  }
  await tap(true);
  await stage.until(() => results.length === 11);
  const { climber } = view.tree;
  expect([climber.node.children.map(({ children }) => children.length), state.left]).toEqual([
    Array(10).fill(1),
    9,
  ]);
  await stage.advance(2.1);
  expect([flock(view), climber.node.active, state.left]).toEqual([10, false, 9]);
  await stage.advance(4);
  expect([state.left, view.locked]).toEqual([10, true]);
});

it.each([
  [8, 8],
  [7, 0],
  [0, 0],
])('%i platforms and the rest skipped: %i birds are home', async (climbed, home) => {
  const { view, stage, state, tap, skip } = await climb();
  for (let i = 1; i <= climbed; i++) {
    await tap(true);
    await stage.until(() => state.left === i);
  }
  while (state.left < 9) skip();
  skip();
  const { options } = view;
  await stage.advance(2.1);
  await stage.tap(options[0]!.node);
  expect([flock(view), view.tree.climber.node.active]).toEqual([home, !home]);
  await stage.until(() => state.left === 10);
  expect(view.tree.climbed).toBe(climbed);
});

it('whoever skips while the bean gets up has the next question at once', async () => {
  const { view, stage, state, results, tap, skip } = await climb();
  await tap(false);
  await stage.advance(0.5);
  skip();
  await tap(true);
  await stage.until(() => state.left === 2);
  expect([results, view.tree.climbed]).toEqual([[false, true], 1]);
});

it('a sign is chosen by its number', async () => {
  const { view, stage, state, tap } = await climb(108, '7?3=4', '2');
  const shown = view.options.map(({ data, txt }) => [data, txt.text]);
  expect(shown.sort()).toEqual([
    [1, '+'],
    [2, '-'],
  ]);
  await tap(true);
  await stage.until(() => state.left === 1);
});

it.each([
  [107, '7-?=4', '12', '7-12=4'],
  [108, '7?3=4', '1', '7+3=4'],
])(
  "type %i: the wrong-question book's list shows only the formula with the answer",
  async (type, text, answer, shown) => {
    const { view, stage } = await climb(type, text, '2', 'preview');
    view.restoreUserAnswer([answer]);
    const card = stage.find('mask/questionBg');
    expect(card.getChildByName('txt')!.getComponent(Label)!.text).toBe(shown);
    expect([view.tree.node.activeInHierarchy, view.node.height]).toEqual([false, card.height]);
  },
);

it('a question without a readable answer is refused', async () => {
  const error = vi.spyOn(QZLog, 'error').mockImplementation(() => {});
  await expect(climb(107, '3+4=?', 'x')).rejects.toThrow('topic config is wrong');
  expect(error).toHaveBeenCalled();
});

it('in practice only one bird waits', async () => {
  const { view } = await climb(107, '3+4=?', '7', 'practice');
  expect(view.tree.platforms.map(({ bird }) => bird.node.active).filter(Boolean)).toEqual([true]);
});
