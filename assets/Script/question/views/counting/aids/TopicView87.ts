import { Layout, type Node } from '#engine';
import { UIUtils } from '../../../../data/tools/UIUtils.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { FormulaView } from '../FormulaView.ts';

/** "3+?=7": as many counting sticks as the largest number says, with a gap behind the first number. */
export class TopicView87 extends FormulaView {
  matchsticks: readonly Node[] = [];
  /** Make the gap. */
  placeholders: readonly Node[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { matchsticks, nativeString, picture } = this;
    const count = Math.max(...numbersOf(this.layFormula()));
    for (const [i, stick] of matchsticks.entries()) stick.active = i < count;
    this.initFirstNum(numbersOf(Utils.parseFormula(nativeString))[0] ?? 0);
    picture.getComponent(Layout)!.updateLayout();
    UIUtils.drawDashFrame(picture);
  }

  /** Behind the last stick there is no gap. */
  initFirstNum(firstNum: number): void {
    for (const gap of this.placeholders) {
      gap.siblingIndex = firstNum;
      gap.active = firstNum > 0 && !!this.matchsticks[firstNum]?.active;
    }
  }
}

function numbersOf(tokens: readonly string[]): number[] {
  return tokens.map(Number).filter((number) => number >= 0);
}
