import { UIUtils } from '../../../data/tools/UIUtils.ts';
import type { Standing } from '../../frame/pictures/groups.ts';
import { TopicView60 } from './TopicView60.ts';

/** Things that stand anywhere have a dashed frame around them. */
export class TopicView94 extends TopicView60 {
  protected override scatter(count: number): Standing {
    UIUtils.drawDashFrame(this.answerNode);
    return super.scatter(count);
  }
}
