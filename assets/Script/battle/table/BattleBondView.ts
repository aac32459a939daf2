import type { Node, Prefab } from '#engine';
import { battleThings } from '../../data/questions/battleThings.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import { layPictures, readBond } from '../../question/views/counting/bonds/readBond.ts';

const MARGIN = 5;

/** A number bond to count, for who doesn't know "+" yet: "5=2+?" splits five things, "2+?=5" puts them together. */
export class BattleBondView extends TopicViewBase {
  figure!: Node;
  /** For both parts and the whole. */
  places: readonly Node[] = [];
  blankPfb!: Prefab;

  override updateTopicUI(): void {
    const { figure, places, blankPfb } = this;
    const picture = Utils.getRandomItemOfArray(Object.values(battleThings))!;
    this.answerNodeArr.push(
      ...layPictures(figure, places, readBond(this.topicString), picture, blankPfb, MARGIN),
    );
  }
}
