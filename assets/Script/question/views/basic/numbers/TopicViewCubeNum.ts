import type { Node, Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Cubes and the distance between their middles; two rows of ten have room. */
const CUBE = 60;
const STEP = 67;
const PER_ROW = 10;
/** Height of the upper row's middle. */
const UPPER = 40;
const MOST = 20;

/** The two parts of a sum as cubes of two colours, with an addition and a subtraction about them. */
export class TopicViewCubeNum extends TopicViewBase {
  PictureContainer_node!: Node;
  FirstTopic_node!: Node;
  SecondTopic_node!: Node;
  FirstIcon_prefab!: Prefab;
  SecondIcon_prefab!: Prefab;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.drawCube();
    this.writeRow(this.FirstTopic_node, this.topicSplit);
    this.writeRow(this.SecondTopic_node, this.performTopicSplit);
    this.clearAnswerUI();
  }

  private drawCube(): void {
    this.PictureContainer_node.destroyAllChildren();
    const [first, second] = this.topicSplit[1] === '+' ? this.parse1() : this.parse2();
    const total = first + second;
    if (!(total <= MOST)) return;
    const left = -((PER_ROW - 1) * STEP + CUBE) / 2 + CUBE / 2;
    for (let i = 0; i < total; i++) {
      const cube = (i < first ? this.FirstIcon_prefab : this.SecondIcon_prefab).instantiate();
      this.PictureContainer_node.addChild(cube);
      cube.setPosition(left + STEP * (i % PER_ROW), i < PER_ROW ? UPPER : -UPPER);
    }
    this.centre(total);
  }

  /** Less than two rows stand in the middle, and leave no gap below. */
  private centre(total: number): void {
    const { PictureContainer_node: picture } = this;
    const isOneRow = total <= PER_ROW;
    picture.x = isOneRow ? ((PER_ROW - total) / 2) * STEP * picture.scaleX : 0;
    picture.height = isOneRow ? CUBE : 2 * UPPER + CUBE;
    picture.anchorY = isOneRow ? 0.5 - UPPER / CUBE : 0.5;
  }

  /** The parts of "8+5=13". */
  private parse1(): [number, number] {
    return [this.valueAt(0), this.valueAt(2)];
  }

  /** The parts of "13-8=5". */
  private parse2(): [number, number] {
    return [this.valueAt(2), this.valueAt(4)];
  }

  private valueAt(place: number): number {
    const token = this.topicSplit[place];
    return Number(token === '?' ? this.topicAnswer : token);
  }

  private writeRow(row: Node, topics: readonly string[]): void {
    row.destroyAllChildren();
    const { topicJudge_sp } = this;
    this.updateTopicUI_acrossBase({
      topics,
      currentTopic_node: row,
      totalWidth: 610,
      sizeScale: 0.8,
      answerLen: 2,
      topicJudge_sp,
    });
  }
}
