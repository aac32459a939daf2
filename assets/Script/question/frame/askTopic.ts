import { tokenize } from '../../data/questions/formulaText.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { questionType } from '../../data/questions/topicTypes.ts';
import type { TopicViewBase } from './TopicViewBase.ts';

/** Hands a view its next question; it stands there at once. The view's `initUI` comes before the first one. */
export function askTopic(
  view: TopicViewBase,
  topic: Topic,
  { skip = null, pictures }: { skip?: (() => void) | null; pictures?: TopicViewBase['element_prefabs'] } = {},
): void {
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
