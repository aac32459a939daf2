import { type Node, touches } from '#engine';
import { tokenize } from '../../data/questions/formulaText.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { questionType } from '../../data/questions/topicTypes.ts';
import { TopicViewBase } from './TopicViewBase.ts';
import type { QuestionContext } from './viewData.ts';

interface Asking {
  /** Passes the question over, for views with a button of their own. */
  skip?: (() => void) | null;
  /** Little things to count. */
  pictures?: TopicViewBase['element_prefabs'];
  /** Buttons that are there for all questions. */
  bar?: Node | null;
}

/** Puts a question type's view into a node, and says who shows it: scenes build themselves by that. */
export function openView(node: Node, parent: Node, context: QuestionContext): TopicViewBase {
  const view = node.getComponent(TopicViewBase);
  if (!view) throw new Error(`"${node.name}" shows no questions`);
  view.context = context;
  parent.addChild(node);
  view.initUI();
  return view;
}

/** Hands a view its next question; it stands there at once. */
export function askTopic(
  view: TopicViewBase,
  topic: Topic,
  { skip = null, pictures, bar }: Asking = {},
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
  // What a finger still holds was meant for the question before.
  if (view.context !== 'preview') touches.cancelAll(bar);
  view.bindData(topic, null, skip);
  view.updateRender();
  view.updateVerticalUI();
}
