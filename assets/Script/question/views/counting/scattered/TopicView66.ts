/*
 * Shows a number of equal pictures, scattered or in order, and asks for their count. updateTopicUI
 * reads count and mode and picks the picture; spread, called from the base class's arrange once
 * the field has its size, places the pictures and fits the dashed border.
 */
import type { Node } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { UIUtils } from '../../../../data/tools/UIUtils.ts';
import { heightOf, inOrder, scattered, standPictures } from '../../../frame/pictures/groups.ts';
import { FieldView } from './FieldView.ts';

const RIM = 30;

/** "7|0": how many? Anywhere with 0, else in order. */
export class TopicView66 extends FieldView {
  /** Gets a dashed line around the things. */
  border!: Node;

  private picture!: PicturePath;
  private count = 0;
  private isScattered = true;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const parts = this.nativeString.split('|');
    const [count, mode] = parts.map(Number);
    // Written as a negation so that NaN fails too: "7" without a mode leaves it undefined, and the
    // comparison is false.
    if (!(count! >= 0 && mode! >= 0)) throw new Error(`TopicView66->config error! ${parts}`);
    for (const box of this.answerBoxes) this.pushAnswerBox(box);
    this.clearAnswerUI();
    this.count = count!;
    this.isScattered = mode === 0;
    [this.picture] = this.getImgs(1) as [PicturePath];
    this.guide.showKeys(this.topicAnswer);
  }

  protected override spread(): void {
    const { itemsNode, picture, space, count, isScattered } = this;
    const things = (isScattered ? scattered : inOrder)(count, space);
    const field = itemsNode.parent!;
    // space was read before this change, so the margins remain: a field 560 high has 488 inside,
    // and rows 300 high make it 560 + 300 - 488 = 372. The border is sized afterwards to match,
    // and arrange uses the new height to place the answers.
    if (!isScattered) field.height += heightOf(things) - space.height;
    this.border.setSize(field.width - RIM, field.height - RIM);
    UIUtils.drawDashFrame(this.border);
    standPictures(itemsNode, picture, things);
  }
}
