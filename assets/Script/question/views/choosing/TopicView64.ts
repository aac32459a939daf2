import { ChoiceView } from './ChoiceView.ts';

const CARDS = 4;

/** Which of four numbers is meant? The bean says it. */
export class TopicView64 extends ChoiceView {
  protected override showQuestion(): void {
    const numbers = this.config!.nativeTopic.split(',');
    this.answer = Number(this.config!.answer);
    for (let i = 0; i < CARDS; i++) this.addOption().showText(Number(numbers[i]) || 0);
  }
}
