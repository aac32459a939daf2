import { type Label, Layout, type Node, type Prefab } from '#engine';
import { UtilMath } from '../../../../data/tools/UtilMath.ts';
import { formulaElement } from '../../../frame/formula/FormulaFactory.ts';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { TopViewLookPictureDivision1CellContainer as Bowl } from './TopViewLookPictureDivision1CellContainer.ts';

const WIDEST = 632;
const LARGEST = { text: 1.25, bowls: 1.4 };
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
    this.node.height = stack([this.questionContainer.node, this.bowContainer.node]);
  }

  private writeText(factory: FormulaFactoryHorizontal, text: string): void {
    const { questionContainer, topicContainer, labelTest } = this;
    questionContainer.node.destroyAllChildren();
    topicContainer!.width = WIDEST;
    const { strs, ...look } = factory.createMultiLine2(text, labelTest, topicContainer!);
    for (const entries of strs) {
      const line = questionContainer.node.addChild(formulaElement('SimpleLine'));
      for (const entry of entries) line.addChild(factory.createSimpleNode(entry, false, look));
      line.getComponent(Layout)!.updateLayout();
    }
    questionContainer.updateLayout();
    const widest = Math.max(...questionContainer.node.children.map(({ width }) => width));
    questionContainer.node.scale = Math.min(LARGEST.text, WIDEST / widest);
  }

  /** In rows of the same number of bowls, as large as the sheet allows. */
  private fillBowls(each: number, all: number): void {
    const { node, spacingX } = this.bowContainer;
    const picture = UtilMath.sample(this.element_prefabs);
    node.destroyAllChildren();
    if (!picture || !(each > 0)) return;
    const bowls: Node[] = [];
    for (let left = all; left > 0; left -= each) {
      const bowl = node.addChild(this.prefabBow.instantiate());
      bowl.getComponent(Bowl)!.bindData(Math.min(each, left), picture, left < each);
      bowls.push(bowl);
    }
    const most = Math.floor((WIDEST + spacingX) / (bowls[0]!.width + spacingX));
    this.bowContainer.perLine = Math.ceil(bowls.length / Math.ceil(bowls.length / most));
    this.bowContainer.updateLayout();
    node.scale = Math.min(LARGEST.bowls, WIDEST / node.width);
  }
}

/** Sets two things below each other around the middle, and gives their height. */
function stack([upper, lower]: [Node, Node]): number {
  const [above, below] = [upper.height * upper.scale, lower.height * lower.scale];
  const height = above + GAP + below;
  upper.y = (height - above) / 2;
  lower.y = (below - height) / 2;
  return height;
}
