import { questionType } from '../../data/questions/topicTypes.ts';
import { Blank } from './cells/Blank.ts';
import { TopicViewBaseGuide } from './guide/TopicViewBaseGuide.ts';
import type { TopicViewBase } from './TopicViewBase.ts';

/** What stands in the blanks, or what the scene says of itself: as `restoreAnswer` wants it at another time. */
export function givenAnswer(view: TopicViewBase): string[] {
  const typed = view.answerNodeArr.map((node) => node.getComponent(Blank)?.text ?? '');
  if (typed.some(Boolean)) return typed;
  return view instanceof TopicViewBaseGuide ? view.getUserAnswer() : [];
}

/** Shows a question that is only looked at as it was answered. */
export function restoreAnswer(view: TopicViewBase, answers: readonly string[]): void {
  const { answerBoxArr, answerNodeArr } = view;
  const { boxes, joined, restores } = questionType(view.topicType) ?? {};
  const at = (i: number) => answers[i] ?? '';
  if (boxes && answerBoxArr.length)
    for (const i of answerBoxArr.keys()) view.updateWrongQuestionAnswerUI(at(i), i);
  else if (joined) view.updateAnswerUI(answers.join(''));
  else for (const i of answerNodeArr.keys()) view.updateAnswerUI(at(i), i);
  if (restores && view instanceof TopicViewBaseGuide) view.restoreUserAnswer([...answers]);
}
