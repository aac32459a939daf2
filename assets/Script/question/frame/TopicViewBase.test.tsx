/*
 * Checks the base of the question screens without any concrete question: a bare view with two
 * blanks stands on a stage whose clock is moved by hand. Results are gathered from the event
 * centre, as a controller would hear them, and callbacks are logged in `told`. The tests follow a
 * question from judging through the verdicts' animations to its end, by another question or by the
 * view's leaving.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, type Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { BlankCell } from '../../../resources/Prefabs/pieces/question/cells.tsx';
import { EventQuestion } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { Blank } from './cells/Blank.ts';
import { TopicViewBase } from './TopicViewBase.ts';
import type { AnswerBox } from './viewData.ts';

/**
 * `pushAnswerBox` looks the component up by this very name, so the class can't be renamed alone.
 */
class FormulaElementAnswerBox extends Component implements AnswerBox {
  readonly expected = '';
  isCorrect = false;
  marked = false;
  setActive() {}
  updateAnswer() {}
  OffAllEvent() {}
  showBorder() {
    this.marked = !this.isCorrect;
  }
  reset() {
    this.marked = false;
  }
}

let stage: Stage;
let view: TopicViewBase;
let blanks: Node[];
let results: unknown[];

beforeEach(() => {
  stage = new Stage();
  const node = stage.show(
    <node name="View">
      <TopicViewBase />
      <node name="TopicSpine" />
      <node name="Button_skip" />
      <BlankCell />
      <BlankCell />
    </node>,
  );
  view = node.getComponent(TopicViewBase)!;
  view.initUI();
  // Also registers the view for judged boxes; without it none of the events below would reach it.
  view.updateRender();
  // Skips the mark and the skip button, which stand before the blanks.
  blanks = node.children.slice(2);
  results = [];
  eventCenter.targetOff(results);
  eventCenter.on(EventQuestion.OnGetTotalResult, (isRight) => results.push(isRight), results);
});

const textOf = (node: Node) => node.getComponent(Blank)!.text;

test('a question is judged once all its boxes are, or when the child presses OK', () => {
  const boxes = blanks.map((node) => node.addComponent(FormulaElementAnswerBox));
  for (const node of blanks) view.pushAnswerBox(node);
  const judge = (index: number, isRight: boolean) => {
    boxes[index]!.isCorrect = isRight;
    eventCenter.emit(EventQuestion.OnJudgeAnswer, '1', index, isRight);
  };
  // No box has been judged yet, so this must give no result.
  view.judgeTotalResult();
  judge(0, true);
  // The same box again counts once; otherwise two entries would pass for two full boxes.
  judge(0, true);
  expect(results).toEqual([]);
  // Stands for OK: the second box was never filled and makes the whole answer wrong.
  view.judgeTotalResult();
  expect(results).toEqual([false]);
  expect(boxes.map((box) => box.marked)).toEqual([false, true]);
  view.clearAnswerUI();
  judge(1, true);
  // The last open box brings the result by itself, in whatever order they are judged.
  judge(0, true);
  expect(results).toEqual([false, true]);
});

test('shows what is typed, shakes at a wrong answer and celebrates a right one, each told once', async () => {
  view.answerNodeArr.push(...blanks);
  view.clearAnswerUI();
  view.updateAnswerUI('12');
  // There is no blank at place 5, and the text is dropped.
  view.updateAnswerUI('7', 5);
  expect(blanks.map(textOf)).toEqual(['12', '']);

  const told: string[] = [];
  const places = blanks.map((node) => node.x);
  view.answerError(() => told.push('wrong'));
  await stage.advance(0.25);
  // Comes while the first shaking is still on; the blanks must nevertheless end where they stood.
  view.answerError();
  await stage.advance(0.1);
  expect(blanks[0]!.x).not.toBe(places[0]);
  await stage.advance(0.6);
  expect(told).toEqual(['wrong']);
  expect(blanks.map((node) => node.x)).toEqual(places);

  view.answerCorrect(() => told.push('right'));
  await stage.advance(0.75);
  expect(told).toEqual(['wrong']);
  await stage.advance(0.1);
  expect(told).toEqual(['wrong', 'right']);
  await stage.advance(1.5);
  expect(blanks.map(({ scale, opacity }) => [scale, opacity])).toEqual([
    [1, 255],
    [1, 255],
  ]);
});

test.each([
  [TOPICTYPE.size_number, 0],
  [TOPICTYPE.Topic60, 0.8],
])('type %i without answers goes on after %f s', async (type, seconds) => {
  let done = false;
  view.topicType = type;
  view.answerCorrect(() => {
    done = true;
  });
  // Without a delay the callback has to come within the call itself, not a frame later.
  expect(done).toBe(seconds === 0);
  await stage.advance(seconds + 0.05);
  expect(done).toBe(true);
});

test('another question ends what the last one had under way, and so does leaving', async () => {
  const told: string[] = [];
  view.answerNodeArr.push(...blanks);
  view.answerError(() => told.push('wrong'));
  await stage.advance(0.2);
  // Ends the run, so 'wrong' is never told, and empties `answerNodeArr`, which is why the blanks
  // are pushed again below.
  view.updateRender();
  await stage.advance(1);
  expect([told, blanks[0]!.x]).toEqual([[], 0]);

  view.answerNodeArr.push(...blanks);
  view.answerCorrect(() => told.push('right'));
  // Ends the celebration before 'right' is told; its own callback still comes, as its tween
  // doesn't belong to the run.
  view.destroyAnim(() => told.push('gone'));
  await stage.advance(1);
  expect(told).toEqual(['gone']);
  expect(view.isValid).toBe(false);
});

test('a view that leaves has no result any more, whatever the next question’s boxes tell', () => {
  const box = blanks[0]!.addComponent(FormulaElementAnswerBox);
  view.pushAnswerBox(blanks[0]!);
  view.destroyAnim();
  eventCenter.emit(EventQuestion.OnJudgeAnswer, '1', 0, false);
  expect([results, box.marked]).toEqual([[], false]);
  // Set by hand to get past the check for full boxes, so that only the ended run keeps the result
  // back.
  view.inputFullArr = [0];
  view.judgeTotalResult();
  expect(results).toEqual([]);
});
