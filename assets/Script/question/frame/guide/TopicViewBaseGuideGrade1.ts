import { eventCenter } from '../../../data/events/eventCenter.ts';
import { KEYBOARD_CLICK_EVENT } from '../../../data/questions/keys.ts';
import { TopicViewBase } from '../TopicViewBase.ts';
import { Guide } from './Guide.ts';

/** Base of the first grade's keypad questions: the first time, a finger shows the key that the answer begins with. */
export class TopicViewBaseGuideGrade1 extends TopicViewBase {
  readonly guide = new Guide(this);

  override updateRender(): void {
    super.updateRender();
    const [box] = this.answerBoxArr;
    const answer = box ? box.answerArr?.[0] : this.topicAnswer;
    this.guide.showKeys(answer?.[0] ?? '');
  }

  override updateAnswerUI(answer: string, index = 0): void {
    super.updateAnswerUI(answer, index);
    this.guide.next();
  }

  /** Where boxes take the keys themselves. */
  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(KEYBOARD_CLICK_EVENT, () => this.guide.next(), this);
  }
}
