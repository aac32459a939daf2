import type { Label, Layout, Node, Prefab } from '#engine';
import { UtilMath } from '../../../../data/tools/UtilMath.ts';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { TopViewLookPictureDivision1CellContainer as Bowl } from './TopViewLookPictureDivision1CellContainer.ts';

const LARGEST = { text: 1.25, bowls: 1.4 };
/** Of all, where the screen has more room. */
const HIGHEST = 720;
/** Between the question and the bowls. */
const GAP = 36;

/** A division with blanks, and the pictures shared out into bowls as it says. */
export class TopicViewLookPictureDivision1 extends TopicViewBase {
  /** Gets the rows of the question. */
  questionContainer!: Layout;
  /** Only measures. */
  labelTest!: Label;
  bowContainer!: Layout;
  prefabBow!: Prefab;

  private bowls: Node[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [text = '', picture = ''] = this.nativeString.split(',');
    const factory = new FormulaFactoryHorizontal();
    this.writeText(factory, text);
    const [each = 0, all = 0] = picture.split('*').map(Number);
    this.fillBowls(each, all);
    // In "18|6,3|3,6" each blank takes any of its numbers, but no two blanks the same.
    const answers = this.topicAnswer.includes('|')
      ? this.topicAnswer.split('|').map((entry) => entry.split(','))
      : this.topicAnswer.split(',');
    seatBoxes(this, factory.answerBoxArr, answers);
  }

  /** In so many lines that the bowls are as large as possible. */
  protected override arrange(): void {
    const { bowls, bowContainer, questionContainer } = this;
    const { node, spacingX, spacingY } = bowContainer;
    const { width = 0, height = 0 } = bowls[0] ?? {};
    const free = Math.min(this.room, HIGHEST) - GAP - heightOf(questionContainer.node);
    const perLine = (lines: number) => Math.ceil(bowls.length / lines);
    const scaleIn = (lines: number) =>
      Math.min(
        LARGEST.bowls,
        CONTENT_WIDTH / (perLine(lines) * (width + spacingX) - spacingX),
        free / (lines * (height + spacingY) - spacingY),
      );
    const lines = bowls.reduce((best, _, i) => (scaleIn(i + 1) > scaleIn(best) ? i + 1 : best), 1);
    bowContainer.perLine = perLine(lines);
    bowContainer.updateLayout();
    if (bowls.length) node.scale = scaleIn(lines);
    this.node.height = stack(questionContainer.node, node);
  }

  private writeText(factory: FormulaFactoryHorizontal, text: string): void {
    const { questionContainer, topicContainer, labelTest } = this;
    questionContainer.node.destroyAllChildren();
    topicContainer!.width = CONTENT_WIDTH;
    const { strs, ...look } = factory.createMultiLine2(text, labelTest, topicContainer!);
    for (const entries of strs) factory.createSimpleLine(entries, look);
    for (const line of factory.lines) questionContainer.node.addChild(line);
    questionContainer.updateLayout();
    const widest = Math.max(...factory.lines.map(({ width }) => width));
    questionContainer.node.scale = Math.min(LARGEST.text, CONTENT_WIDTH / widest);
  }

  private fillBowls(each: number, all: number): void {
    const { node } = this.bowContainer;
    const picture = UtilMath.sample(this.element_prefabs);
    node.destroyAllChildren();
    this.bowls = [];
    if (!picture || !(each > 0)) return;
    for (let left = all; left > 0; left -= each) {
      const bowl = node.addChild(this.prefabBow.instantiate());
      bowl.getComponent(Bowl)!.bindData(Math.min(each, left), picture, left < each);
      this.bowls.push(bowl);
    }
  }
}

const heightOf = (node: Node) => node.height * node.scale;

/** Sets two things below each other around the middle, and gives their height. */
function stack(upper: Node, lower: Node): number {
  const height = heightOf(upper) + GAP + heightOf(lower);
  upper.y = (height - heightOf(upper)) / 2;
  lower.y = (heightOf(lower) - height) / 2;
  return height;
}
