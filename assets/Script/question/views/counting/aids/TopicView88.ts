import type { Node } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { standPictures } from '../../../frame/pictures/groups.ts';
import { ItemRes } from '../../../frame/pictures/ItemRes.ts';
import { wrongTopic } from '../../../frame/wrongTopic.ts';
import { FormulaView } from '../FormulaView.ts';

/** Of a thing in its slot. */
const SIZE = 0.88;

/** "8+5=?": two kinds of things fill the slots of two frames, one after the other. */
export class TopicView88 extends FormulaView {
  /** Their children are the slots. */
  leftContainer!: Node;
  rightContainer!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const counts = this.getNums();
    if (counts.length < 2) throw wrongTopic('TopicView88', this.nativeString, this.topicAnswer);
    const pictures = this.getItemImgs().flatMap((picture, i) => Array<PicturePath>(counts[i]!).fill(picture));
    const slots = [...this.leftContainer.children, ...this.rightContainer.children];
    for (const [i, slot] of slots.entries()) {
      const places = pictures[i] ? [{ x: 0, y: 0 }] : [];
      standPictures(slot, pictures[i]!, { size: SIZE * slot.width, places });
    }
  }

  /** What is added. */
  getNums(): number[] {
    const formula = this.layFormula();
    return formula
      .slice(0, formula.indexOf('='))
      .map(Number)
      .filter((number) => number >= 0);
  }

  getItemImgs(): PicturePath[] {
    return this.getComponent(ItemRes)!.getRandomImgs(2);
  }
}
