import type { Node } from '#engine';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT, type KeyKind } from '../../../../data/questions/keys.ts';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { Blank } from '../../../frame/cells/Blank.ts';
import { fillCircles } from '../../../frame/rows.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { AskedBlank } from '../../../frame/viewData.ts';

/** A number that splits into two, with one or more of the three to be filled. Several ways to split it may be right. */
export class TopicViewNumResolve extends TopicViewBase {
  /** The circles. */
  operandNodes: Node[] = [];

  /** All ways that are right: for each a text for every blank. */
  private sets: string[][] = [];
  private _focusBoxIdx = -1;
  /** The way that the child seems to have begun. */
  private _rightAnswerIdx = -1;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { originalNumber_prefab, playerNumber_prefab } = this;
    const tokens = CommonTools.Instance.disposeTopic(this.nativeString);
    this.sets = this.topicAnswer.split('|').map((set) => set.split(','));
    this.answerNodeArr.push(
      ...fillCircles(tokens, this.operandNodes, originalNumber_prefab!, playerNumber_prefab),
    );
    this.clearAnswerUI();
  }

  override clearAnswerUI(): void {
    super.clearAnswerUI();
    this._rightAnswerIdx = -1;
    this.focus(0);
  }

  /** Only the one whose turn it is: how long the others will be depends on it. */
  override get blanks(): AskedBlank[] {
    const blank = this.answerNodeArr[this._focusBoxIdx]?.getComponent(Blank);
    return blank ? [{ blank, answer: this.expected || '?' }] : [];
  }

  private get expected(): string {
    return this.sets[this._rightAnswerIdx]?.[this._focusBoxIdx] ?? '';
  }

  onKeyboardInput(key: KeyKind, value = ''): void {
    if (key === KEYBOARD.NUM || key === KEYBOARD.SYMBOL) this.updateAnswer(value);
    else if (key === KEYBOARD.OK) this.settlement();
  }

  /** A blank takes as many digits as it has in the way that the first one began. */
  updateAnswer(input: string): void {
    const place = this._focusBoxIdx;
    const blank = this.answerNodeArr[place]?.getComponent(Blank);
    if (!input || !blank) return;
    blank.text += input;
    if (place === 0) this.updateRightAnswerIdx(blank.text);
    if (blank.text.length < this.expected.length) return;
    this.focus(place + 1);
    if (place + 1 === this.answerNodeArr.length) this.settlement();
  }

  updateRightAnswerIdx(content: string): void {
    this._rightAnswerIdx = this.sets.findIndex(([first = '']) => first.startsWith(content));
  }

  /** The first blank that is right in some way decides what the others must be. */
  settlement(): void {
    let open = this.sets;
    let isRight = true;
    for (const [i, node] of this.answerNodeArr.entries()) {
      const blank = node.getComponent(Blank)!;
      const fitting = open.find((set) => (set[i] ?? '') === blank.text);
      if (fitting) open = [fitting];
      else {
        if (this.context !== 'placement') blank.verdict = 'wrong';
        isRight = false;
      }
    }
    this.report(isRight);
  }

  protected override onEnable(): void {
    eventCenter.on(KEYBOARD_CLICK_EVENT, this.onKeyboardInput, this);
  }

  protected override onDisable(): void {
    eventCenter.off(KEYBOARD_CLICK_EVENT, this.onKeyboardInput, this);
  }

  private focus(place: number): void {
    this._focusBoxIdx = place;
    for (const [i, node] of this.answerNodeArr.entries()) node.getComponent(Blank)!.focused = i === place;
  }
}
