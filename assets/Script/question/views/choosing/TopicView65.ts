import type { Label, Node } from '#engine';
import { CommonTools } from '../../../data/tools/CommonTools.ts';
import { UIUtils } from '../../../data/tools/UIUtils.ts';
import { inOrder, standPictures } from '../../frame/pictures/groups.ts';
import { ChoiceView } from './ChoiceView.ts';
import type { Option60 } from './Option60.ts';

/** Height of a box by the largest number in it. */
const boxHeight = (most: number) => (most > 5 ? 340 : 210);
/** Between a box's edge and its things. */
const PADDING = 14;

/** Pictures stand for a formula: which one is it? */
export class TopicView65 extends ChoiceView {
  operand1!: Node;
  operand2!: Node;
  result!: Node;
  operator!: Label;

  /** "2+3=5|3+2=5|5-2=3": the formulas; the answer counts them from 1. */
  protected override showQuestion(): void {
    const formulas = this.config!.nativeTopic.split('|');
    const right = formulas[Number(this.config!.answer) - 1];
    if (!right) throw new Error('TopicView65->answer config error!');
    this.answer = right;
    const [first, operator = '', second, , result] = CommonTools.Instance.disposeTopic(right);
    const counts = [first, second, result].map(Number);
    if (counts.some(Number.isNaN)) throw new Error('TopicView65->config error!');
    this.operator.text = operator;
    this.fillBoxes(counts);
    for (const formula of formulas) this.addOption().showText(formula);
  }

  private fillBoxes(counts: readonly number[]): void {
    const most = Math.max(...counts);
    const thing = this.pickThing();
    const height = boxHeight(most);
    this.node.height = height;
    for (const [i, box] of [this.operand1, this.operand2, this.result].entries()) {
      box.height = height;
      const area = { width: box.width - 2 * PADDING, height: height - 2 * PADDING };
      standPictures(box, thing, inOrder(counts[i]!, area, most));
      UIUtils.drawDashFrame(box);
    }
  }

  protected override nameOf(option: Option60): string {
    return `${this.options.indexOf(option) + 1}`;
  }
}
