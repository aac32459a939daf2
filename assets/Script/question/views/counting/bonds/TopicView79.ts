import type { Node, Prefab } from '#engine';
import { FormulaElementAnswerBox } from '../../../frame/formula/FormulaElementAnswerBox.ts';
import { answerGroups, seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { inOrder, standPictures } from '../../../frame/pictures/groups.ts';
import { fillCircles } from '../../../frame/rows.ts';
import { CountingView } from '../CountingView.ts';
import { readBond, turnOver } from './readBond.ts';

const GAP = 28;
/** Height below which the question would become too small. */
const LOW = 600;

/** "7=3+?|7=3+?": a number and its parts, in pictures and in digits. */
export class TopicView79 extends CountingView {
  containersBg!: Node;
  /** Of both parts and the whole, as the boxes. */
  containers: readonly Node[] = [];
  answerBoxContainer!: Node;
  answerBoxNodes: readonly Node[] = [];
  numberPfb!: Prefab;
  boxPfb!: Prefab;
  askPfb!: Prefab;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [pictures = '', numbers = ''] = this.nativeString.split('|');
    this.initItems(pictures);
    this.initAnswers(numbers);
    this.guideKeys(this.topicAnswer.split('|')[0]!.split(','));
  }

  /** Where there is less room the numbers stand beside the pictures. */
  protected override arrange(): void {
    const { containersBg: pictures, answerBoxContainer: numbers } = this;
    const isLow = this.room < LOW;
    const [left, right] = isLow ? [0.6, 0.56] : [1, 0.88];
    scaleTo(pictures, left);
    scaleTo(numbers, right);
    const [above, below] = [pictures.height * left, numbers.height * right];
    this.node.height = isLow ? Math.max(above, below) : above + GAP + below;
    const place = (this.node.width - numbers.width * right) / 2;
    pictures.setPosition(
      isLow ? (pictures.width * left - this.node.width) / 2 : 0,
      isLow ? 0 : (below + GAP) / 2,
    );
    numbers.setPosition(isLow ? place : 0, isLow ? 0 : -(above + GAP) / 2);
  }

  initItems(formula: string): void {
    const { containers } = this;
    const { numbers, merges } = readBond(formula);
    turnOver(this.containersBg, containers, merges);
    const picture = this.things.getRandomImg()!;
    const groups = containers.map((container, i) =>
      numbers[i] === '?' ? null : inOrder(Number(numbers[i]), container),
    );
    const size = Math.min(...groups.flatMap((group) => group?.size ?? []));
    for (const [i, group] of groups.entries()) {
      standPictures(containers[i]!, picture, group ? { ...group, size } : inOrder(0, containers[i]!));
      if (!group) containers[i]!.addChild(this.askPfb.instantiate());
    }
  }

  initAnswers(formula: string): void {
    const { answerBoxNodes, numberPfb, boxPfb } = this;
    const { numbers, merges } = readBond(formula);
    turnOver(this.answerBoxContainer, answerBoxNodes, merges);
    const blanks = fillCircles(
      numbers.flatMap((number) => [number, '']),
      answerBoxNodes,
      numberPfb,
      boxPfb,
    );
    const boxes = blanks.map((blank) => blank.getComponent(FormulaElementAnswerBox)!);
    seatBoxes(this, boxes, answerGroups(this.topicAnswer));
  }
}

/** A figure may be upside down. */
function scaleTo(figure: Node, scale: number): void {
  figure.setScale(scale, Math.sign(figure.scaleY) * scale);
}
