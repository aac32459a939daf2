import { tokenize } from '../../data/questions/formulaText.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { questionType } from '../../data/questions/topicTypes.ts';
import type { TopicViewBase } from './TopicViewBase.ts';
import type { QuestionContext } from './viewData.ts';

interface Asking {
  context: QuestionContext;
  /** Passes the question over, for views with a button of their own. */
  skip?: (() => void) | null;
  /** Little things to count. */
  pictures?: TopicViewBase['element_prefabs'];
}

/** Hands a view its next question; it stands there at once. The view's `initUI` comes before the first one. */
export function askTopic(
  view: TopicViewBase,
  topic: Topic,
  { context, skip = null, pictures }: Asking,
): void {
  view.context = context;
  view.initData({
    nativeString: topic.nativeTopic,
    topicString: topic.topic,
    performTopicString: topic.performTopic,
    topicType: topic.type,
    topicSplit: tokenize(topic.topic, questionType(topic.type)?.decimals),
    topicAnswer: topic.answer,
    delegateFunc_skip: skip,
    element_prefabs: pictures,
  });
  view.bindData(topic, null, skip);
  view.updateRender();
  view.updateVerticalUI();
}
