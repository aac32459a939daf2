/*
 * Replaces dragging by tapping for a single field with two or three bags. readFarm takes the bags
 * from the topic and the field's size from the answer, and the base class builds the scene from
 * that. A tap goes through the same accept and sow as a drop, with the bag's trip to the field in
 * between.
 */
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { shake } from '../../../frame/verdicts.ts';
import { isCount } from '../readCounts.ts';
import type { SeedCarrier } from './SeedCarrier.ts';
import { BagState100 } from './TopicDefine100.ts';
import { type Farm, TopicView100 } from './TopicView100.ts';

/** One field, and several bags of which one is right: a tap sends it there. */
export class TopicView101 extends TopicView100 {
  protected override readonly tag: LOG_TAG = LOG_TAG.TopicView101;

  protected override readFarm(): Farm {
    const { config } = this;
    if (!config?.nativeTopic) this.refuse(this.tag, 'TopicView101->updateTopicUI() config error!', config);
    // "4|6|5" gives three bags; with an answer of 6 the field gets six plots and the second bag is
    // right.
    const bags = config.nativeTopic.split('|').map(Number);
    if (bags.length !== 2 && bags.length !== 3)
      this.refuse(this.tag, 'TopicView101->updateTopicUI() option count is invalid!', bags.length);
    const kinds = Utils.getRandomItemsOfArray(this.vegetableCFGs, bags.length);
    return { fields: [this.readCount()], bags, kinds };
  }

  /** Plots of the field, and number of the right bag. */
  protected readCount(): number {
    // readFarm has checked config before it calls this.
    const count = Number(this.config!.answer);
    if (!isCount(count)) this.refuse(this.tag, `${this.tag}->updateTopicUI() config error!`, this.config);
    return count;
  }

  /** The first time, a finger points at the right bag. */
  protected override initGuide(): void {
    // Where two bags carry the right number, the finger points at the later one.
    const bag = this.bags.findLast(({ num }) => this.lands[0]!.match(num));
    void this.guide.show([bag?.node]);
  }

  protected override async tap(bag: SeedCarrier): Promise<void> {
    const land = this.lands[0]!;
    // accept has already reported the mistake and played the scarecrow, so what remains is to
    // shake the bag.
    if (!this.accept(bag, land)) {
      shake(this.run, bag.node);
      return;
    }
    // Locked before the trip, because the field still counts as free until sow marks it as
    // answered.
    this.locked = true;
    this.tellSolved();
    bag.setState(BagState100.InHand);
    await this.drag.send(bag.node, land.node.worldPosition, 0.5);
    // Sown after arrival: sow takes the bag out of the drag, keeps it where it is and empties it
    // there. With one field, this also starts the judging.
    this.sow(bag, land);
  }
}
