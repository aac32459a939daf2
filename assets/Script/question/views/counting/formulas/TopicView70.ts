import { answerGroups } from '../../../frame/formula/seatBoxes.ts';
import { writeFormula } from '../../../frame/formula/writeFormula.ts';
import { CountingView } from '../CountingView.ts';

/** "2,4,?,8,?": how does the row go on? */
export class TopicView70 extends CountingView {
  override updateTopicUI(): void {
    super.updateTopicUI();
    const numbers = this.nativeString.split(',').map((part) => (Number.isNaN(Number(part)) ? '?' : part));
    const row = numbers.flatMap((number, i) => (i ? [',', number] : [number]));
    writeFormula(this, row, answerGroups(this.topicAnswer));
  }
}
