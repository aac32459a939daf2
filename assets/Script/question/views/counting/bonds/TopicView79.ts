/*
 * Shows a number bond twice, in pictures and in digits, with answer boxes for what is asked.
 * `updateTopicUI` splits the text at "|", keeps the first piece as `bond` and builds the digits
 * from the second. `arrange` needs `bond` and `picture` from there: it draws the pictures in the
 * figure that suits the screen and sets both halves around the middle. Input goes through
 * `CountingView`, which moves the guide on to the next key.
 */
import type { Node, Prefab } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { FormulaElementAnswerBox } from '../../../frame/formula/FormulaElementAnswerBox.ts';
import { answerGroups, seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { fillCircles } from '../../../frame/rows.ts';
import { CountingView } from '../CountingView.ts';
import { type Bond, layPictures, readBond, turnOver } from './readBond.ts';

/** Between pictures and numbers, and the size of the latter: below the pictures, and beside them on low screens. */
const BELOW = { gap: 28, scale: 0.88 };
const BESIDE = { gap: 20, scale: 0.66 };

/** A figure for the pictures, and its places for both parts and the whole. */
type Bond79 = readonly [Node, ...Node[]];

/** "7=3+?|7=3+?": a number and its parts, in pictures and in digits. */
export class TopicView79 extends CountingView {
  tallBond!: Bond79;
  lowBond!: Bond79;
  answerBoxContainer!: Node;
  /** Of both parts and the whole. */
  answerBoxNodes: readonly Node[] = [];
  numberPfb!: Prefab;
  boxPfb!: Prefab;
  askPfb!: Prefab;

  private picture!: PicturePath;
  private bond!: Bond;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [pictures = '', numbers = ''] = this.nativeString.split('|');
    this.bond = readBond(pictures);
    this.picture = this.things.getRandomImg()!;
    this.initAnswers(numbers);
    this.guide.showKeys(this.topicAnswer.split('|')[0]!.split(','));
  }

  protected override arrange(): void {
    const { answerBoxContainer: numbers, node, isLow, tallBond, lowBond } = this;
    tallBond[0].active = !isLow;
    lowBond[0].active = isLow;
    const [pictures, ...places] = isLow ? lowBond : tallBond;
    layPictures(pictures, places, this.bond, this.picture, this.askPfb);
    const { gap, scale } = isLow ? BESIDE : BELOW;
    // `turnOver` may have made `scaleY` negative. The sign is kept, or a merging figure would have
    // its whole on top again.
    numbers.setScale(scale, Math.sign(numbers.scaleY) * scale);
    const [width, height] = [scale * numbers.width, scale * numbers.height];
    pictures.setPosition(isLow ? -(width + gap) / 2 : 0, isLow ? 0 : (height + gap) / 2);
    numbers.setPosition(isLow ? (pictures.width + gap) / 2 : 0, isLow ? 0 : -(pictures.height + gap) / 2);
    // With pictures 300 high, numbers 176 and a gap of 28 the sheet is 504 high; the pictures then
    // centre on 102 and the numbers on -164, which fills it exactly.
    node.height = isLow ? pictures.height : pictures.height + gap + height;
  }

  initAnswers(formula: string): void {
    const { answerBoxNodes, numberPfb, boxPfb } = this;
    const { numbers, merges } = readBond(formula);
    turnOver(this.answerBoxContainer, answerBoxNodes, merges);
    // An empty text follows each number: 3, ?, 7 goes in as "3", "", "?", "", "7", "".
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
