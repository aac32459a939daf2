import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { TopicView100 } from './TopicView100.ts';

/** The bags are bottles whose seeds have to be counted. */
export class TopicView99 extends TopicView100 {
  protected override readonly tag: LOG_TAG = LOG_TAG.TopicView99;

  protected override get padScale(): number {
    return 0.78;
  }
}
