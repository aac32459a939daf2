import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import type { Farm } from './TopicView100.ts';
import { TopicView101 } from './TopicView101.ts';

const BAGS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/** One field, and ten bags of the same seeds. */
export class TopicView102 extends TopicView101 {
  protected override readonly tag: LOG_TAG = LOG_TAG.TopicView102;

  protected override readFarm(): Farm {
    const { config } = this;
    if (!Number(config?.nativeTopic))
      this.refuse(this.tag, 'TopicView102->updateTopicUI() config error!', config?.nativeTopic);
    return {
      fields: [this.readCount()],
      bags: BAGS,
      kinds: [Utils.getRandomItemOfArray(this.vegetableCFGs)!],
    };
  }
}
