import { beforeAll, expect, test } from 'vitest';
import { build, ref } from '#engine';
import { Question } from '../../../../resources/Prefabs/pieces/level/frame.tsx';
import { ask } from '../../testing/ask.tsx';
import { loadFormulaElements } from '../../testing/formulaElements.ts';
import { topicOf } from '../../testing/topicOf.ts';
import { askTopic, openView } from '../askTopic.ts';
import { Blank } from '../cells/Blank.ts';
import { TopicViewBase } from '../TopicViewBase.ts';
import { FormulaFactoryVertical } from './FormulaFactoryVertical.ts';
import { seatBoxes } from './seatBoxes.ts';

class Sum extends TopicViewBase {
  override updateTopicUI(): void {
    const factory = new FormulaFactoryVertical();
    this.topicContainer!.addChild(factory.createSimpleLine4([...'??'], 4));
    seatBoxes(this, factory.fillOrder('largest'), this.topicAnswer.split(','));
  }
}

const prefab = (
  <Question name="Sum" height={200}>
    <Sum topicContainer={ref('rows')} />
    <layout name="rows" type="column" width={300} />
  </Question>
);

beforeAll(loadFormulaElements);

test('a column is judged with its last digit; a wrong one is marked, then emptied for another try', async () => {
  const { stage, view, results, next, press } = ask(prefab, 24, '35+47=??', '2,8');
  const look = () =>
    view.answerNodeArr
      .map((node) => node.getComponent(Blank)!)
      .map(({ text, focused, verdict }) => `${text || (focused ? '?' : '_')}${verdict ?? ''}`)
      .join(' ');
  const [ones, tens] = view.answerNodeArr;
  expect(ones!.worldPosition.x).toBeGreaterThan(tens!.worldPosition.x);
  expect(look()).toBe('? _');
  await press('2');
  expect(look()).toBe('2 ?');
  await press('7');
  expect([look(), results]).toEqual(['2 7wrong', [false]]);
  await new Promise<void>((done) => {
    view.answerError(done);
    void stage.advance(1);
  });
  view.clearAnswerUI();
  expect(look()).toBe('? _');
  await press('28');
  expect(results).toEqual([false, true]);

  next('61+22=??', '3,8');
  await stage.advance(0.1);
  expect([look(), view.answerNodeArr.length]).toEqual(['? _', 2]);
  await press('38');
  expect(results).toEqual([false, true, true]);
});

test('what is only looked at hears nothing of the question beside it', async () => {
  const { stage, frame, view } = ask(prefab, 24, '35+47=??', '2,8', { context: 'preview' });
  const other = openView(build(prefab), frame.content, 'preview');
  askTopic(other, topicOf(24, '61+22=??', '3,8'));
  view.updateWrongQuestionAnswerUI('2', 0);
  await stage.advance(0.1);
  const isNext = ({ answerNodeArr }: TopicViewBase) => answerNodeArr[1]!.getComponent(Blank)!.focused;
  expect([view, other].map(isNext)).toEqual([false, false]);
});

test.each([
  ['98', 0],
  ['28', 1],
])('after %s the mark lies on the corner of the digit that it is about', async (typed, place) => {
  const { view, results, press } = ask(prefab, 24, '35+47=??', '2,8');
  await press(typed);
  view.topicJudgeAnim(results[0]!);
  const { x, y, width, height } = view.answerNodeArr[place]!.boxInWorld;
  const mark = view.topicJudge_sp!.node.worldPosition;
  expect([mark.x, mark.y]).toEqual([expect.closeTo(x + width), expect.closeTo(y + height)]);
});
