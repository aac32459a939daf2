import { Component } from '#engine';
import { askTopic, openView } from '#script/question/frame/askTopic';
import { restoreAnswer } from '#script/question/frame/givenAnswer';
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
    const view = openView(node, this.node, 'preview');
    askTopic(view, topicOf(type, topic, answer), { pictures: littlePictures });
    restoreAnswer(view, answer.split(','));
  }
}
