/*
 * Splits a sum of three numbers into its pieces, then asks for the intermediate result and the
 * final one.
 */
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { wrongTopic } from '../../../frame/wrongTopic.ts';
import { StepsView } from './StepsView.ts';

/** "8+2-3=": first what the first two numbers make, then the result. */
export class TopicView80 extends StepsView {
  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeString, topicAnswer, lblConstArray, answerBoxArray } = this;
    const pieces = this.writeFormula();
    if (pieces.length !== lblConstArray.length) throw wrongTopic('TopicView80', nativeString);
    // For "8+2-3" the pieces are 8, +, 2, -, 3: three of them make 10, five make 7.
    const resultOf = (count: number) => CommonTools.Instance.evalString(pieces.slice(0, count).join(''));
    // A mismatch is just logged; the configured answer is still the one expected.
    if (resultOf(5) !== Number.parseInt(topicAnswer, 10))
      console.warn('答案错误？', nativeString, topicAnswer);
    this.seat(answerBoxArray, [resultOf(3), topicAnswer]);
  }
}
