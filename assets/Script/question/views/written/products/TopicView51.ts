import type { Node } from '#engine';
import { TopicView50 } from './TopicView50.ts';

/** A product by a number of several digits: a product for each of them, then their sum. */
export class TopicView51 extends TopicView50 {
  protected override readonly isTall = true;

  override splitByLine(characters: readonly string[]): string[][] {
    return this.splitRows(characters, '*#');
  }

  /** The delete key empties the row that was typed last. */
  override onDeleteKey(): void {
    this.clearLineAnswerUI();
  }

  clearLineAnswerUI(): void {
    const boxes = this.factory.fillOrder('smallest');
    const last = boxes.findLast((box) => box.getInputLabel()) ?? boxes[0]!;
    const first = boxes.find(({ levelRow }) => levelRow === last.levelRow);
    for (const box of boxes.filter(({ levelRow }) => levelRow >= last.levelRow)) {
      box.reset();
      box.setActive(box === first);
      this.inputFullArr = this.inputFullArr.filter((place) => place !== box.activeOrder);
    }
  }

  /** Below the second line stands a sum, which needs no sign. */
  protected override makeEqualLine(width: number, above: readonly (readonly string[])[]): Node {
    return super.makeEqualLine(width, above.some(([sign]) => sign === '=') ? [] : above);
  }
}
