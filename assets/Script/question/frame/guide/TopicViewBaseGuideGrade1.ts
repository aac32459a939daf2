import { eventCenter } from '../../../data/events/eventCenter.ts';
import { GuidedView } from './GuidedView.ts';

/** Base of the first grade's keypad questions: every key, and every answer shown, is a step of the guide. */
export class TopicViewBaseGuideGrade1 extends GuidedView {
  override updateRender(): void {
    super.updateRender();
    this.initGuide();
  }

  /** Points at the key that the answer begins with. */
  initGuide(): void {
    const [box] = this.answerBoxArr;
    const answer = box ? box.answerArr?.[0] : this.topicAnswer;
    this.guideKeys(answer?.[0] ?? '');
  }

  onKeyboardInput(): void {
    if (!this.guided) this.hideGuide();
  }

  override updateAnswerUI(answer: string, index = 0): void {
    super.updateAnswerUI(answer, index);
    if (!this.guided) this.hideGuide();
  }

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on('KEYBOARD_CLICK_EVENT', this.onKeyboardInput, this);
  }
}
