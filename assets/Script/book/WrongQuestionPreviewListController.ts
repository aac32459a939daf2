import { Component, type Label, type Node, type Prefab } from '#engine';
import type { ResLoader } from '../app/assets/ResLoader.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import type { Topic } from '../data/questions/Topic.ts';
import { TopicWithPrefabMap } from '../data/questions/topicTypes.ts';
import { askTopic, openView } from '../question/frame/askTopic.ts';
import { restoreAnswer } from '../question/frame/givenAnswer.ts';

/** Room for a question, and around it. */
const WIDTH = 552;
const PADDING = 36;
const LOWEST = 176;

/** A question as the child solved it, with its number. It has its full height once it is shown. */
export class WrongQuestionPreviewListController extends Component {
  IndexNum!: Label;
  topicContainer!: Node;
  /** Little things to count, for questions with pictures. */
  element_prefabs: Prefab[] = [];

  private topic!: Topic;
  private view: Promise<Prefab | null> | undefined;

  /** Loads what the question needs, and builds nothing yet. */
  initTopicData(topic: Topic, number: number, loader: ResLoader): void {
    this.topic = topic;
    this.IndexNum.text = String(number);
    const name = TopicWithPrefabMap.get(topic.type);
    if (name) this.view = loader.load<Prefab>(`Prefabs/TopicViews/${name}`);
    else console.warn(`题目对应Prefab不存在:${topic.type}`);
  }

  /** Never rejects: a question that can't be shown is a number on an empty sheet. */
  async show(): Promise<void> {
    try {
      const prefab = await this.view;
      if (prefab && this.isValid) this.build(prefab);
    } catch (error) {
      this.topicContainer.destroyAllChildren();
      QZLog.error(LOG_TAG.WrongQuestionSetListView, `question ${this.topic.topicId}`, String(error));
    }
  }

  private build(prefab: Prefab): void {
    const view = openView(prefab.instantiate(), this.topicContainer, 'preview');
    askTopic(view, this.topic, { pictures: this.element_prefabs });
    if (this.topic.doneAnswer) restoreAnswer(view, this.topic.doneAnswer.split(','));
    const grow = () => {
      const { x, y, width, height } = view.node.boxInParent;
      const scale = WIDTH / width;
      this.topicContainer.scale = scale;
      this.topicContainer.setPosition(-(x + width / 2) * scale, -(y + height / 2) * scale);
      this.node.height = Math.max(LOWEST, height * scale + 2 * PADDING);
    };
    view.node.on('size-changed', grow, this);
    grow();
  }
}
