import { Label, type Node } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { fromBelow, heightOf, scattered, standPictures } from '../../../frame/pictures/groups.ts';
import { CountingView } from '../CountingView.ts';

/** Of the fields; what is written below them gets its own room. */
const HEIGHT = { least: 260, most: 496 };
const MARGIN = 14;
const GAP = 24;
const NUMBERS = 136;

/** Groups of things beside each other, that reach the higher the more there are, with their numbers below. */
export abstract class GroupsView extends CountingView {
  /** Each with its field, "icons", and its number, "num". */
  protected groups: readonly Node[] = [];
  protected counts: readonly number[] = [];
  protected isScattered = false;
  /** Between two groups. */
  protected gap = GAP;
  protected hasNumbers = true;

  private pictures: PicturePath[] = [];

  /** Height at which the numbers stand. */
  protected get line(): number {
    return (NUMBERS - this.node.height) / 2;
  }

  protected showGroups(nodes: readonly Node[], counts: readonly number[]): void {
    if (!counts.every((count) => count >= 0))
      throw new Error(`${this.constructor.name}->config error ${counts}`);
    for (const [i, node] of nodes.entries()) node.active = i < counts.length;
    this.groups = nodes.slice(0, counts.length);
    this.counts = counts.slice(0, nodes.length);
    this.pictures = this.getImgs(counts.length);
  }

  /** For "3,?,5": shows the counts, of which one is asked. */
  protected askCount(nodes: readonly Node[]): void {
    const parts = this.nativeString.split(',').slice(0, nodes.length);
    this.showGroups(
      nodes,
      parts.map((part) => Number(isNumber(part) ? part : this.topicAnswer)),
    );
    for (const [i, part] of parts.entries()) {
      const number = nodes[i]!.getChildByName('num')!;
      const box = number.getChildByName('AnswerBox')!;
      number.getComponent(Label)!.text = isNumber(part) ? part : '';
      box.active = !isNumber(part);
      if (box.active) this.pushAnswerBox(box);
    }
    this.clearAnswerUI();
  }

  protected override arrange(): void {
    const { groups, counts, gap, pictures, isScattered } = this;
    const foot = this.hasNumbers ? NUMBERS + GAP : 0;
    const width = (CONTENT_WIDTH - gap * (groups.length - 1)) / groups.length;
    const highest = Math.min(HEIGHT.most, Math.max(HEIGHT.least, this.room - foot));
    const area = { width: width - 2 * MARGIN, height: highest - 2 * MARGIN };
    const most = Math.max(...counts);
    const height = isScattered ? highest : heightOf(fromBelow(most, area)) + 2 * MARGIN;
    this.node.height = height + foot;
    groups.forEach((group, i) => {
      group.x = (i - (groups.length - 1) / 2) * (width + gap);
      const field = group.getChildByName('icons')!;
      field.setSize(width, height).y = foot / 2;
      standPictures(field, pictures[i]!, (isScattered ? scattered : fromBelow)(counts[i]!, area, most));
      group.getChildByName('num')!.y = this.line;
    });
  }
}

function isNumber(text: string): boolean {
  return text.trim() !== '' && Number(text) >= 0;
}
