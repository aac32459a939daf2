import { Component } from '#engine';
import { ConstNewTopics } from '#script/data/questions/topicSets';
import { askTopic } from '#script/question/frame/askTopic';
import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { topicOf } from '#script/question/testing/topicOf';
import { littlePictures } from '../../assets/resources/Prefabs/pieces/question/littlePictures.tsx';
import { loadView } from './question.tsx';

/** Shows a question as the child once solved it: to be looked at, not to be played. */
export class Solved extends Component {
  type = 1;
  topic = '';
  answer = '';

  protected override onLoad(): void {
    void this.show();
  }

  private async show(): Promise<void> {
    const { type, topic, answer } = this;
    const node = await loadView(type);
    const view = this.node.addChild(node).getComponent(TopicViewBase)!;
    view.initUI();
    askTopic(view, topicOf(type, topic, answer), { context: 'preview', pictures: littlePictures });
    const inBoxes = view.answerBoxArr.length && ConstNewTopics.includes(type);
    for (const [i, part] of answer.split(',').entries()) {
      if (inBoxes) view.updateWrongQuestionAnswerUI(part, i);
      else view.updateAnswerUI(part, i);
    }
  }
}
