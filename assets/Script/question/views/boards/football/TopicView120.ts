/*
 * Runs a number row whose one or two gaps are typed into a single string. readTopic fills the
 * answers into the row and returns its ends, while key presses go through setAnswerStr, which
 * spreads the string over the blanks, two digits each. The string's length decides what is judged:
 * the full length judges the whole answer, two digits of four only the first gap. The first
 * blank's verdict, read through isFirstRight, then decides how much a deletion or a miss takes
 * away and which kick is played.
 */
import { Figure, type Node, type Prefab } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import type { Blank } from '../../../frame/cells/Blank.ts';
import { showRight } from '../../../frame/verdicts.ts';
import { NumberLineView } from './NumberLineView.ts';

/** Every number of the line. */
const DIGITS = 2;

/** A row of numbers with one or two gaps. After the first of two the kicker is on fire. */
export class TopicView120 extends NumberLineView {
  spFire!: Prefab;
  fireContainer!: Node;

  private numbers: number[] = [];

  /** "17,?,15,?,13" with "16,14". */
  protected override readTopic() {
    const { nativeTopic, answer } = this.config!;
    const row = nativeTopic.split(',');
    const missing = answer.split(',');
    // Each gap takes the next answer from the left, so "17,?,15,?,13" with "16,14" becomes 17, 16,
    // 15, 14, 13. The shift also empties the list, and an answer left over afterwards is an error.
    this.numbers = row.map((token) => Number(token === '?' ? missing.shift() : token));
    for (const number of this.numbers) this.getPosByNumber(number);
    if (!row.includes('?') || missing.length) throw new Error(`TopicView120->config error ${nativeTopic}`);
    return { from: this.numbers[0]!, to: this.numbers.at(-1)!, row };
  }

  override updateTopicUI(): void {
    this.fireContainer.destroyAllChildren();
    super.updateTopicUI();
  }

  protected override showAnswer(): void {
    this.setAnswerStr(this.wanted);
  }

  /** Both gaps are typed as one text. */
  private get wanted(): string {
    return this.getUserAnswer().join('');
  }

  private get isFirstRight(): boolean {
    return this.answerNodes.length > 1 && this.answerNodes[0]!.verdict === 'right';
  }

  protected override handleInput(digit: string): void {
    this.setAnswerStr(this.inputStr + digit);
    // The order matters. With one gap the wanted text is two digits long, so the second digit goes
    // straight to the total judgement. With "1614" two digits judge the first gap and four judge
    // the whole.
    if (this.inputStr.length === this.wanted.length) this.judgeTotalAnswer();
    else if (this.inputStr.length === DIGITS) this.judgeFirstAnswer();
  }

  protected override handleDelete(): void {
    this.setAnswerStr(this.isFirstRight ? this.inputStr.slice(0, DIGITS) : '');
  }

  protected override handleOK(): void {
    // The first gap was judged without it; the second one is still to come.
    if (this.isFirstRight && this.inputStr.length === DIGITS) return;
    this.judgeTotalAnswer();
  }

  private setAnswerStr(text: string): void {
    this.inputStr = text;
    // A slice past the end is empty, so a shorter text also clears the later blanks: "161" gives
    // "16" and "1", and "16" gives "16" and "".
    for (const [i, blank] of this.answerNodes.entries())
      blank.text = text.slice(i * DIGITS, (i + 1) * DIGITS);
  }

  private judgeFirstAnswer(): void {
    const { answerNodes, inputStr, run, spCharacter } = this;
    if (inputStr !== this.wanted.slice(0, DIGITS)) {
      void this.missAll(answerNodes.slice(0, 1));
      return;
    }
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic_120_3);
    void showRight(run, [answerNodes[0]!.node]);
    answerNodes[1]!.focused = true;
    const fire = this.fireContainer.addChild(this.spFire.instantiate());
    // The fire stands where the kicker stands and plays the same two animations, which keeps them
    // in step.
    fire.x = spCharacter.node.x;
    for (const figure of [spCharacter, fire.getComponent(Figure)!]) {
      figure.play('right_in', { loop: false });
      figure.queue('right_loop');
    }
  }

  private judgeTotalAnswer(): void {
    if (this.inputStr === this.wanted) void this.onTapShoot();
    else if (this.isFirstRight) void this.missSecond();
    else void this.missAll();
  }

  private async missAll(blanks: readonly Blank[] = this.answerNodes): Promise<void> {
    this.inputStr = '';
    await this.miss(blanks);
  }

  /** The first number stays, and so does the fire. */
  private async missSecond(): Promise<void> {
    // A wrong "1615" is cut back to "16", so the next two digits bring it to full length again and
    // only the second gap is typed anew.
    this.inputStr = this.inputStr.slice(0, DIGITS);
    await this.miss(this.answerNodes.slice(1), 'right_loop');
  }

  private async onTapShoot(): Promise<void> {
    const { topic_120_2, topic_120_12 } = AudioClips.Instance;
    const distance = Math.abs(this.numbers.at(-1)! - this.numbers[0]!);
    const [animation, clip] = this.isFirstRight
      ? ['right_kick', topic_120_12]
      : [this.isNear(distance) ? 'right_gently' : 'right_hard', topic_120_2];
    await this.kick(animation, clip, () => this.shootBall(distance));
    this.report(true);
  }

  private async shootBall(distance: number): Promise<void> {
    // With a single gap no fire was added, and then nothing is played here.
    this.fireContainer.children[0]?.getComponent(Figure)?.play('right_kick', { loop: false });
    await this.run.playFigure(this.ball, `play_${distance}`);
    await this.onGetGoal('right_hard');
  }
}
