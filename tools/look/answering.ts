import { EventQuestion } from '#script/data/events/AllEventEnum';
import { eventCenter } from '#script/data/events/eventCenter';
import { KEYBOARD, KEYBOARD_CLICK_EVENT, type KeyKind } from '#script/data/questions/keys';
import type { Topic } from '#script/data/questions/Topic';
import { questionType } from '#script/data/questions/topicTypes';
import { TypedAnswer } from '#script/level/play/TypedAnswer';
import type { TopicViewBase } from '#script/question/frame/TopicViewBase';

/** Lets a single question be answered, as often as wanted, without a level around it. */
export function answerOnKeys(view: TopicViewBase, topic: Topic): void {
  const typed = new TypedAnswer(topic);
  const clear = () => {
    typed.text = '';
    view.clearAnswerUI();
  };
  const judge = (isRight: unknown) => {
    view.topicJudgeAnim(!!isRight);
    if (isRight) view.answerCorrect();
    else view.answerError(clear);
  };
  const press = (key: KeyKind, value = '') => {
    if (questionType(topic.type)?.boxes) {
      eventCenter.emit(KEYBOARD_CLICK_EVENT, key, value);
      if (key === KEYBOARD.DEL) view.onDeleteKey();
      else if (key === KEYBOARD.OK) view.judgeTotalResult();
    } else if (key === KEYBOARD.DEL) clear();
    else {
      if (value) typed.add(value);
      view.updateAnswerUI(typed.text);
      const isRight = typed.judge(key === KEYBOARD.OK);
      if (isRight !== undefined) judge(isRight);
    }
  };
  eventCenter.on(EventQuestion.KeyboardClick, press, view);
  eventCenter.on(EventQuestion.OnGetTotalResult, judge, view);
}
