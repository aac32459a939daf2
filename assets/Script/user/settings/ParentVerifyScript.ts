import { type ClickEvent, type Label, type Node, stopTweens, tween } from '#engine';
import { attempt } from '#engine/core/attempt';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';

const INK = '#000000';
const WRONG = '#e5392b';
const DELETE = -1;

/** Lets parents pass, who can read capital numerals and multiply. Open it through `PopupManager.openParentVerify`. */
export class ParentVerifyScript extends PopupBaseView {
  express_lable!: Label;
  /** The answer box. */
  result_node!: Node;
  result_lable!: Label;

  verifySuccess: (() => void) | null = null;
  verifyFail: (() => void) | null = null;
  readonly operandArray = [4, 5, 6, 7, 8, 9];
  readonly operandStrAarray = ['肆', '伍', '陆', '柒', '捌', '玖'];
  correctResult = -1;
  /** Which digit comes next; every answer has two. */
  inputPosition = 1;
  inputResult = 0;

  private hasPassed = false;

  protected override start(): void {
    this.randomProject();
    this.speak();
  }

  bindVerifyResult(success: () => void, fail?: () => void): void {
    this.verifySuccess = success;
    this.verifyFail = fail ?? null;
  }

  randomProject(): void {
    const [first, second] = [this.drawOperand(), this.drawOperand()];
    this.correctResult = this.operandArray[first]! * this.operandArray[second]!;
    this.express_lable.text = `${this.operandStrAarray[first]} x ${this.operandStrAarray[second]} = `;
  }

  /** Of every key: `params` is its digit, or "-1" for the one that deletes. */
  numberInput(_event: ClickEvent, params: string): void {
    const digit = Number.parseInt(params, 10);
    if (digit === DELETE) this.deleteInput();
    else this.operandResult(digit);
  }

  operandResult(digit: number): void {
    if (this.inputPosition > 2) return;
    this.inputResult = this.inputPosition === 1 ? digit : this.inputResult * 10 + digit;
    this.result_lable.text = String(this.inputResult);
    this.inputPosition++;
    if (this.inputPosition > 2) this.judge();
  }

  /** Also takes back an answer that is being judged. */
  deleteInput(): void {
    stopTweens(this.result_node);
    this.result_node.x = 0;
    this.resetInput();
  }

  resetInput(): void {
    this.result_lable.text = '';
    this.result_lable.color = INK;
    this.inputResult = 0;
    this.inputPosition = 1;
  }

  handleSuccess(): void {
    this.hasPassed = true;
    attempt(this, 'verifySuccess', () => this.verifySuccess?.());
    this.close();
  }

  closeVerify(): void {
    this.close();
  }

  /** However the gate goes, whoever asked hears of it. */
  override exit(): void {
    AudioController.Instance.stopEffect();
    super.exit();
    if (this.hasPassed) return;
    attempt(this, 'verifyFail', () => this.verifyFail?.());
    eventCenter.emit(ALLEVENTENUM.ParentVerifyFailed);
  }

  private judge(): void {
    const box = tween(this.result_node);
    if (this.inputResult === this.correctResult) {
      box
        .delay(0.5)
        .call(() => this.handleSuccess())
        .start();
      return;
    }
    this.speak();
    this.result_lable.color = WRONG;
    for (const x of [-10, 20, -20, 20, -10]) box.by(0.1, { x }, 'sineInOut');
    box.call(() => this.resetInput()).start();
  }

  private drawOperand(): number {
    return Math.floor(CommonTools.Instance.MathRandom() * this.operandArray.length);
  }

  /** "Here a parent is needed." */
  private speak(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.parentVerifyEnter);
  }
}
