import { Node, Sprite } from '#engine';
import { inColumn, scattered } from '../../frame/pictures/groups.ts';
import { ChoiceView } from './ChoiceView.ts';

export enum Option63LayoutMode {
  Random = 0,
  Neat = 1,
  NeatAlign = 2,
}

/** Which of two groups has more, or fewer? The bean says which. */
export class TopicView63 extends ChoiceView {
  /** Gets the lines between the pairs. */
  lines!: Node;

  /** "3,5|2": the groups, and how they stand. */
  protected override showQuestion(): void {
    const { nativeTopic, answer } = this.config!;
    const [groups = '', mode, ...more] = nativeTopic.split('|');
    if (mode === undefined || more.length) throw new Error(`TopicView63->config error! ${nativeTopic}`);
    this.answer = Number(answer);
    const counts = groups.split(',').slice(0, 2).map(Number);
    const [least, most] = [Math.min(...counts), Math.max(...counts)];
    const stand = Number(mode) === Option63LayoutMode.Random ? scattered : inColumn;
    const thing = this.pickThing();
    const standings = counts.map((count) => {
      const option = this.addOption();
      const standing = stand(count, option.container, most);
      option.showPictures(thing, standing);
      return standing;
    });
    this.lines.destroyAllChildren();
    if (Number(mode) === Option63LayoutMode.NeatAlign) this.joinPairs(standings[0]!.places.slice(0, least));
  }

  private joinPairs(places: readonly { y: number }[]): void {
    for (const { y } of places) {
      const line = new Node('Line').setSize(this.lines.width, 10).setPosition(0, y);
      line.addComponent(Sprite).picture = 'Texture/art/rule-soft';
      this.lines.addChild(line);
    }
  }
}
