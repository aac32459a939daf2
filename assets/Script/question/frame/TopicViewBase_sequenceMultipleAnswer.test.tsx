import { expect, test } from 'vitest';
import { build } from '#engine';
import { Stage } from '#engine/testing/stage';
import { BlankCell } from '../../../resources/Prefabs/pieces/question/cells.tsx';
import { Blank } from './cells/Blank.ts';
import { TopicViewBase_sequenceMultipleAnswer } from './TopicViewBase_sequenceMultipleAnswer.ts';

/** One line for the blanks: "_" waits, "?" is being filled, "!" marks a wrong one. */
function look(answer: string, typed: string): string {
  const view = new Stage()
    .show(
      <node>
        <TopicViewBase_sequenceMultipleAnswer topicAnswer={answer} />
      </node>,
    )
    .getComponent(TopicViewBase_sequenceMultipleAnswer)!;
  const blanks = answer
    .split('|')[0]!
    .split(',')
    .map(() => view.node.addChild(build(<BlankCell rest="unselected" />)));
  view.answerNodeArr.push(...blanks);
  view.updateTopicUI();
  view.updateAnswerUI('99999');
  view.clearAnswerUI();
  if (typed) view.updateAnswerUI(typed);
  return blanks
    .map((node) => node.getComponent(Blank)!)
    .map(({ text, focused, verdict }) => (text || (focused ? '?' : '_')) + (verdict ? '!' : ''))
    .join(' ');
}

test.each([
  ['3,6,18', '', '? _ _'],
  ['3,6,18', '3', '3 ? _'],
  ['3,6,18', '36', '3 6 ?'],
  ['3,6,18|6,3,18', '5618', '5! 6 18'],
  ['3,6,18|6,3,18', '6618', '6 6 18'],
  ['12,5', '1', '1 _'],
  ['12', '1', '1'],
])('for the answer %s, "%s" shows as "%s"', (answer, typed, shown) => {
  expect(look(answer, typed)).toBe(shown);
});
