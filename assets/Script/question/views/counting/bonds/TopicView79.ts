import type { Node, Prefab } from '#engine';
import { FormulaElementAnswerBox } from '../../../frame/formula/FormulaElementAnswerBox.ts';
import { answerGroups, seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { inOrder, standPictures } from '../../../frame/pictures/groups.ts';
import { fillCircles } from '../../../frame/rows.ts';
import { CountingView } from '../CountingView.ts';
import { inner, readBond, turnOver } from './readBond.ts';

const GAP = 28;
/** On low screens the pictures keep more of their size than the numbers. */
const SCALES = { tall: { pictures: 1, numbers: 0.88 }, low: { pictures: 0.85, numbers: 0.56 } };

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
    this.guide.showKeys(this.topicAnswer.split('|')[0]!.split(','));
  }

  protected override arrange(): void {
    const { containersBg: pictures, answerBoxContainer: numbers, node, isLow } = this;
    const scales = isLow ? SCALES.low : SCALES.tall;
    scaleTo(pictures, scales.pictures);
    scaleTo(numbers, scales.numbers);
    const [above, below] = [pictures.height * scales.pictures, numbers.height * scales.numbers];
    node.height = above + GAP + below;
    pictures.y = (below + GAP) / 2;
    numbers.y = -(above + GAP) / 2;
  }

  initItems(formula: string): void {
    const { containers } = this;
    const { numbers, merges } = readBond(formula);
    turnOver(this.containersBg, containers, merges);
    const picture = this.things.getRandomImg()!;
    const groups = containers.map((container, i) =>
      numbers[i] === '?' ? null : inOrder(Number(numbers[i]), inner(container)),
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
