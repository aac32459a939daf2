import type { Node, Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Half of what the first block of ten and a single one take. */
const HALF = { ten: 18, one: 18 };

/** A block of ten with single ones beside it, or two blocks of ten. */
export class TopicViewRecognizeNum extends TopicViewBase {
  NumberTen_prefab!: Prefab;
  /** Ones take turns. */
  NumberOne_prefab!: Prefab;
  NumberTwo_prefab!: Prefab;
  PictureContainer_node!: Node;
  ResultContainer_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.answerNodeArr[0] = this.ResultContainer_node;
    this.PictureContainer_node.destroyAllChildren();
    const ones = Number(this.topicSplit[2]) || 0;
    if (ones >= 10) {
      this.put(this.NumberTen_prefab, -100, 0);
      this.put(this.NumberTen_prefab, 100, 0);
      this.centre(-100, 100);
    } else {
      this.put(this.NumberTen_prefab, -140, 0);
      for (let i = 0; i < ones; i++)
        this.put(i % 2 ? this.NumberTwo_prefab : this.NumberOne_prefab, -10 + 30 * i, i % 2 ? -20 : 20);
      this.centre(-140 - HALF.ten, ones ? -10 + 30 * (ones - 1) + HALF.one : -140 + HALF.ten);
    }
    this.clearAnswerUI();
  }

  private put(block: Prefab, x: number, y: number): void {
    this.PictureContainer_node.addChild(block.instantiate()).setPosition(x, y);
  }

  /** Few blocks stand in the middle of the sheet too. */
  private centre(left: number, right: number): void {
    const { PictureContainer_node: picture } = this;
    picture.x = (-(left + right) / 2) * picture.scale;
  }
}
