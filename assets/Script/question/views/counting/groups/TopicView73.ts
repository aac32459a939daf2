import type { Layout, Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { UtilMath } from '../../../../data/tools/UtilMath.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { heightOf, inOrder, standPictures } from '../../../frame/pictures/groups.ts';
import { CountingView } from '../CountingView.ts';

const HEIGHT = { least: 220, most: 460 };
const MARGIN = 20;
const GAP = 28;

/** "4|3": how many of these are there, among others that look much like them? "3,2" are two groups. */
export class TopicView73 extends CountingView {
  containers: readonly Node[] = [];
  /** Between the groups. */
  lineNode!: Node;
  /** The question: which thing, and how many. */
  sentence!: Layout;
  itemSprite!: Sprite;
  answerBoxNode!: Node;

  private groups: PicturePath[][] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [groups = '', others] = this.nativeString.split('|');
    const counts = groups.split(',').map(Number);
    if (!groups || !counts.every((count) => count >= 0))
      throw new Error(`TopicView73->config error ${this.nativeString}`);
    const lookAlikes = Number(others) || 0;
    const bundle = lookAlikes ? UtilMath.sample(this.things.itemBundles)?.items : undefined;
    const [target, other] = bundle ?? this.getImgs(1);
    this.groups = counts
      .slice(0, this.containers.length)
      .map((count) => Array<PicturePath>(count).fill(target!));
    this.groups[0]!.push(...Array<PicturePath>(lookAlikes).fill(other!));
    for (const [i, container] of this.containers.entries()) container.active = i < this.groups.length;
    this.lineNode.active = this.groups.length > 1;
    this.itemSprite.picture = target!;
    this.pushAnswerBox(this.answerBoxNode);
    this.clearAnswerUI();
    this.initGuid();
  }

  initGuid(): void {
    this.guide.showKeys(this.topicAnswer);
  }

  protected override arrange(): void {
    const { containers, groups, sentence } = this;
    sentence.updateLayout();
    const foot = sentence.node.height + GAP;
    const room = {
      width: CONTENT_WIDTH / groups.length - 2 * MARGIN,
      height: Math.min(HEIGHT.most, Math.max(HEIGHT.least, this.room - foot)) - 2 * MARGIN,
    };
    const most = Math.max(...groups.map(({ length }) => length));
    const standings = groups.map(({ length }) => inOrder(length, room, most));
    const field = this.lineNode.parent!;
    field.setSize(CONTENT_WIDTH, Math.max(...standings.map(heightOf)) + 2 * MARGIN);
    this.lineNode.width = field.height - 2 * MARGIN;
    groups.forEach((pictures, i) => {
      containers[i]!.x = (i - (groups.length - 1) / 2) * (CONTENT_WIDTH / groups.length);
      standPictures(containers[i]!, pictures, standings[i]!);
    });
    this.node.height = field.height + foot;
    field.y = foot / 2;
    sentence.node.y = -(field.height + GAP) / 2;
  }
}
