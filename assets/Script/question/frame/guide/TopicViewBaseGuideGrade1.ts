import { eventCenter } from '../../../app/events/eventCenter.ts';
import { GuidedView } from './GuidedView.ts';

/** Base of the first grade's keypad questions: every key, and every answer shown, is a step of the guide. */
export class TopicViewBaseGuideGrade1 extends GuidedView {
  /** Lists the keys to press, one after another, and shows the first. */
  initGuide(): void {}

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
