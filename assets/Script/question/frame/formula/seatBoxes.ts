import type { TopicViewBase } from '../TopicViewBase.ts';
import type { AnswerGroup, FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';

/** What is right for a box: one text, any of several, or its value in each of the question's answer sets. */
export type BoxAnswer = string | readonly string[] | readonly AnswerGroup[];

/** Hands the boxes to their view, in the order of filling, each with what is right for it. */
export function seatBoxes(
  view: TopicViewBase,
  boxes: readonly FormulaElementAnswerBox[],
  answers: readonly BoxAnswer[],
): void {
  if (!boxes.length) throw new Error('nothing to fill');
  view.clearAnswerBox();
  // What the last question's boxes told does not count for these.
  view.inputFullArr = [];
  boxes.forEach((box, place) => {
    const answer = answers[place];
    if (!answer?.length) throw new Error(`no answer for blank ${place + 1}`);
    box.activeOrder = place;
    if (isGroups(answer)) box.setMultiAnswer(answer);
    else box.setAnswer(answer);
    box.reset();
    view.pushAnswerBox(box.node);
  });
}

function isGroups(answer: BoxAnswer): answer is readonly AnswerGroup[] {
  return typeof answer[0] === 'object';
}

/** For a question with several answer sets, "3,4|6,8": each blank's value in every set. */
export function answerGroups(answer: string): AnswerGroup[][] {
  const sets = answer.split('|').map((set) => set.split(','));
  return sets[0]!.map((_, place) => sets.map((set, groupid) => ({ groupid, value: set[place] ?? '' })));
}
