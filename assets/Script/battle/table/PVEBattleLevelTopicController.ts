import type { battleThings } from '../../data/questions/battleThings.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import type { BattleTopic } from '../questions/PVPTopicCreateManager.ts';
import { KingBattleTopicController } from './KingBattleTopicController.ts';

/** A monster battle asks each of its questions until the child has answered it right. */
export class PVEBattleLevelTopicController extends KingBattleTopicController {
  /** What preschoolers count: named in the prefab, it is there before the clock runs, and when the network has gone. */
  things!: typeof battleThings;
  /** Ids of the questions that were answered right. */
  readonly marks = new Set<number>();
  battleTopic: BattleTopic | undefined;

  override getTopicString(): BattleTopic | undefined {
    const open = this.open;
    this.battleTopic = open[CommonTools.Instance.randomNum(0, open.length - 1, true)];
    return this.battleTopic;
  }

  markTopicIsAnswerd(): void {
    if (this.battleTopic) this.marks.add(this.battleTopic.id);
  }

  judgeIsFinishTopic(): boolean {
    return this.open.length === 0;
  }

  private get open(): BattleTopic[] {
    return this.PVEBattleTopicList.filter(({ id }) => !this.marks.has(id));
  }
}
