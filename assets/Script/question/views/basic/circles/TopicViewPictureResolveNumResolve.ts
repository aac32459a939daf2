import type { Node } from '#engine';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Of a picture's own size, and what it takes with the gap to the next one. */
const LARGEST = 2;
const PICTURE = { width: 70, height: 60 };
const PADDING = 10;

/** Three groups of pictures to count, and a number that splits as they do, with one blank. */
export class TopicViewPictureResolveNumResolve extends TopicViewBase {
  /** Holds the circles. */
  currentTopic_node!: Node;
  background_top_node!: Node;
  background_bottom_left_node!: Node;
  background_bottom_right_node!: Node;
  /** Of pictures in each group, at most. */
  rows: number[] = [1, 2, 2];

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { originalNumber_prefab, playerNumber_prefab, performTopicSplit, topicAnswer } = this;
    this.updateTopicUI_circleBase(
      this.topicSplit,
      this.currentTopic_node,
      originalNumber_prefab!,
      playerNumber_prefab,
    );
    this.showPictures(
      [0, 2, 4].map((i) => Number(performTopicSplit[i] === '?' ? topicAnswer : performTopicSplit[i])),
    );
    this.clearAnswerUI();
  }

  /** All of one kind and size. */
  private showPictures(counts: readonly number[]): void {
    const { rows, element_prefabs } = this;
    const kind = CommonTools.Instance.randomNum(0, element_prefabs.length - 1, true);
    const groups = [
      this.background_top_node,
      this.background_bottom_left_node,
      this.background_bottom_right_node,
    ];
    // For each group, from one row up.
    const fits = groups.map(({ width, height }, i) =>
      Array.from({ length: rows[i]! }, (_, more) => {
        const across = PICTURE.width * Math.max(1, Math.ceil(counts[i]! / (more + 1)));
        return Math.min(
          (width - 2 * PADDING) / across,
          (height - 2 * PADDING) / (PICTURE.height * (more + 1)),
        );
      }),
    );
    const scale = Math.min(LARGEST, ...fits.map((scales) => Math.max(...scales)));
    groups.forEach((group, i) => {
      group.destroyAllChildren();
      group.scale = scale;
      const least = fits[i]!.findIndex((fit) => fit >= scale) + 1;
      this.createLittleElements(group, least, counts[i]!, kind);
    });
  }
}
