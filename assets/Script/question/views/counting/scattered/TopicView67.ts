/*
 * Scatters pictures of several kinds over one field and asks for the count of each kind.
 * updateTopicUI turns the counts into a flat list of pictures and prepares a row with icon and box
 * for each kind; spread later gives every picture in that list a place.
 */
import { type Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { FormulaElementAnswerBox } from '../../../frame/formula/FormulaElementAnswerBox.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { scattered, standPictures } from '../../../frame/pictures/groups.ts';
import { FieldView } from './FieldView.ts';

/** "3|5|2": how many of each kind? */
export class TopicView67 extends FieldView {
  private pictures: PicturePath[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    const counts = this.nativeString.split('|');
    const kinds = this.getImgs(counts.length);
    const { answerBoxes } = this;
    if (counts.length > answerBoxes.length || !counts.every((count) => Number(count) >= 0))
      throw new Error(`TopicView67->config error! ${counts}`);
    // "3|5|2" gives ten entries: three of the first kind, five of the second, two of the third.
    this.pictures = counts.flatMap((count, i) => Array<PicturePath>(Number(count)).fill(kinds[i]!));
    // Runs over all boxes, not just the used ones: past the last kind, kinds[i] is undefined and
    // the row is hidden.
    for (const [i, box] of answerBoxes.entries()) this.showRow(box.parent!, kinds[i]);
    // Cut to the number of counts, so that boxes and answers pair up by index.
    const boxes = answerBoxes
      .slice(0, counts.length)
      .map((box) => box.getComponent(FormulaElementAnswerBox)!);
    seatBoxes(this, boxes, counts);
  }

  private showRow(row: Node, kind?: PicturePath): void {
    row.active = !!kind;
    row.getChildByName('icon')!.getComponent(Sprite)!.picture = kind ?? '';
  }

  protected override spread(): void {
    standPictures(this.itemsNode, this.pictures, scattered(this.pictures.length, this.space));
  }
}
