import type { Label, Node } from '#engine';
import { TOPICTYPE } from '../../../data/questions/topicTypes.ts';
import { inOrder, type Standing, scattered, standPictures } from '../../frame/pictures/groups.ts';
import { ChoiceView } from './ChoiceView.ts';

const { Topic60, Topic62, Topic95 } = TOPICTYPE;

/** Which card stands for the same number as what is asked? */
export class TopicView60 extends ChoiceView {
  /** Gets the things to count. */
  answerNode!: Node;
  /** Shows the number where it is asked in digits. */
  numeral!: Label;

  /** "3|5|4"; types whose cards show digits have one more field, 0 for things that stand anywhere. */
  protected override showQuestion(): void {
    const { nativeTopic, answer, type } = this.config!;
    const fields = nativeTopic.split('|');
    const inDigits = type === Topic62 || type === Topic95;
    const isScattered = inDigits && Number(fields.pop()) === 0;
    const counts = fields.map(Number).filter((count) => !Number.isNaN(count));
    const asked = Number(answer);
    this.answer = asked;
    if (type === Topic60) this.numeral.text = `${asked}`;
    else {
      const standing = isScattered ? this.scatter(asked) : inOrder(asked, this.answerNode);
      standPictures(this.answerNode, this.pickThing(), standing);
    }
    for (const count of counts) {
      const option = this.addOption();
      if (inDigits) option.showText(count);
      else option.showPictures(this.shape, inOrder(count, option.container, Math.max(...counts)));
    }
  }

  protected scatter(count: number): Standing {
    return scattered(count, this.answerNode);
  }
}
