import type { TopicViewBase } from '../TopicViewBase.ts';
import type { AnswerGroup, FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';

/** Hands the boxes to their view, in the order of filling, each with what is right for it. */
export function seatBoxes(
  view: TopicViewBase,
  boxes: readonly FormulaElementAnswerBox[],
  answers: readonly (string | readonly string[])[],
): void {
  view.clearAnswerBox();
  // What the last question's boxes told does not count for these.
  view.inputFullArr = [];
  boxes.forEach((box, place) => {
    box.activeOrder = place;
    box.setAnswer(answers[place]);
    box.setActive(place === 0);
    view.pushAnswerBox(box.node);
  });
}

/** For a question with several answer sets, "3,4|6,8": each blank's value in every set. */
export function answerGroups(answer: string): AnswerGroup[][] {
  const sets = answer.split('|').map((set) => set.split(','));
  return sets[0]!.map((_, place) => sets.map((set, groupid) => ({ groupid, value: set[place] ?? '' })));
}
