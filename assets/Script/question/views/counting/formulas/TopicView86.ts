import { writeFormula } from '../../../frame/formula/writeFormula.ts';
import { TopicViewBaseGuideGrade1 } from '../../../frame/guide/TopicViewBaseGuideGrade1.ts';

/** "3,+,?,=,8": a formula with blanks. */
export class TopicView86 extends TopicViewBaseGuideGrade1 {
  override updateTopicUI(): void {
    super.updateTopicUI();
    writeFormula(this, this.nativeString.split(','), this.topicAnswer.split(','));
  }
}
