import { type Figure, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import type { FormulaSheet } from '../../../frame/cells/FormulaSheet.ts';
import { KeypadScene } from '../../../frame/keypad/KeypadScene.ts';
import { shake } from '../../../frame/verdicts.ts';
import type { AskedBlank } from '../../../frame/viewData.ts';

const clips = AudioClips.Instance;
const RIGHT_AUDIOS = [clips.topic109Right1, clips.topic109Right2];
const WRONG_AUDIOS = [clips.topic109Wrong1, clips.topic109Wrong2];
const GUIDE_AUDIOS = [clips.topic109Guide1, clips.topic109Guide2];

/** From the middle of the scene to its edge. */
const EDGE = 358;
/** Seconds for which the lamp is admired. */
const SHINE = 0.8;

/** One of the two calculations: where its result is typed, what it is, and the wire that it mends. */
interface Step extends AskedBlank {
  circuit: Figure;
}

/** "456-122+120=?": the lamp shines when the first result and then the final one are right. */
export class TopicView109 extends KeypadScene {
  override readonly beanSkin = 'electrician';

  /** The first calculation, and what is still to be done with its result. */
  firstSheet!: FormulaSheet;
  secondSheet!: FormulaSheet;
  /** The wire from one to the other, and that to the lamp. */
  circuits: readonly Figure[] = [];

  private steps: readonly Step[] = [];
  private current = 0;

  override initialTopicViewUI(): void {
    for (const { node } of this.circuits) node.opacity = 0;
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.locked = true;
    this.current = 0;
    const { first, rest, answers } = this.parseConfig();
    const digits = Math.max(...answers.map((answer) => answer.length));
    this.firstSheet.lay(tokenize(first));
    const blanks = this.secondSheet.lay(['?', ...tokenize(rest), '=', '?'], digits);
    this.steps = blanks.map((blank, i) => ({ blank, answer: answers[i]!, circuit: this.circuits[i]! }));
    for (const { blank, circuit } of this.steps) {
      circuit.node.x = this.secondSheet.row.scale * blank.node.x;
      circuit.play('loop');
    }
    this.firstSheet.standAbove(this.steps[0]!.circuit.node.x, EDGE);
    if (this.context !== 'preview') void this.begin();
  }

  override get blanks(): AskedBlank[] {
    return this.steps.slice(this.current);
  }

  override getUserAnswer(): string[] {
    return this.steps.map(({ answer }) => answer);
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const [i, { blank, circuit }] of this.steps.entries()) {
      blank.text = answers[i] ?? '';
      circuit.play('live');
    }
  }

  protected override onLoad(): void {
    super.onLoad();
    if (this.keypad) this.keypad.clickSound = clips.clickNumber;
  }

  protected override handleInput(digit: string): void {
    const { blank, answer } = this.step;
    blank.text += digit;
    if (blank.text.length >= answer.length) this.handleOK();
  }

  protected override handleDelete(): void {
    const { blank } = this.step;
    blank.text = blank.text.slice(0, -1);
  }

  protected override handleOK(): void {
    const { blank, answer } = this.step;
    this.locked = true;
    if (blank.text === answer) void this.mend();
    else void this.crackle();
  }

  private get step(): Step {
    return this.steps[this.current]!;
  }

  private parseConfig(): { first: string; rest: string; answers: string[] } {
    const { nativeTopic, answer = '' } = this.config ?? {};
    const [, a, sign, b, rest] = nativeTopic?.match(/^(\d+)([-+])(\d+)([-+]\d+)=/) ?? [];
    const tag = LOG_TAG.TopicView109;
    if (!rest) this.refuse(tag, 'TopicView109->parseConfig() config error!', nativeTopic || this.config);
    const between = Number(a) + (sign === '-' ? -1 : 1) * Number(b);
    // There is no key for a minus, nor would a child know the number.
    if (between < 0 || !/^\d+$/.test(answer))
      this.refuse(tag, 'TopicView109->parseConfig() answer is invalid!', [nativeTopic, answer]);
    return { first: `${a}${sign}${b}`, rest, answers: [`${between}`, answer] };
  }

  private async begin(): Promise<void> {
    const { run, firstSheet, secondSheet } = this;
    void AudioController.Instance.playOneShot(clips.topic109CircuitBroken);
    void AudioController.Instance.playOneShot(clips.topic109TopicIn);
    this.bean?.play('idle');
    for (const { node } of this.circuits) node.opacity = 0;
    await Promise.all([firstSheet.comeIn(run), secondSheet.comeIn(run)]);
    this.showCircuits(true);
    this.takeTurn(this.steps.flatMap(({ answer }) => [...answer]));
    if (!this.guide.isOver) void AudioController.Instance.playEffect(GUIDE_AUDIOS[0]!);
  }

  /** The wire is whole again. With the second one the lamp shines, and the next question comes. */
  private async mend(): Promise<void> {
    const { run, bean, current, steps } = this;
    const { blank, circuit } = this.step;
    const isSolved = current === steps.length - 1;
    if (isSolved) this.tellSolved();
    const praise = run.sound(Utils.getRandomItemOfArray(RIGHT_AUDIOS)!);
    void AudioController.Instance.playOneShot(clips.topic109Right);
    void AudioController.Instance.playOneShot(isSolved ? clips.topic109Right2Box : clips.topic109Right1Box);
    blank.verdict = 'right';
    bean?.play('joy');
    bean?.queue('idle');
    await run.playFigure(circuit, 'right');
    circuit.play('live');
    if (!isSolved) {
      this.current++;
      this.step.blank.focused = true;
      this.locked = false;
      void praise.then(() => this.tellNext());
      return;
    }
    if (this.judgeIsLastTopic()) await run.playFigure(circuit, 'end');
    else {
      await run.wait(SHINE);
      this.showCircuits(false);
      await Promise.all([this.firstSheet.leave(run), this.secondSheet.leave(run)]);
    }
    this.report(true);
  }

  /** Who types already needs no telling. */
  private tellNext(): void {
    if (!this.guide.isOver && !this.step.blank.text)
      void AudioController.Instance.playEffect(GUIDE_AUDIOS[1]!);
  }

  /** Wires and lamp hang on the sheets: without them they would stand in the air. */
  private showCircuits(areShown: boolean): void {
    for (const { node } of this.circuits)
      void this.run.play(tween(node).to(0.15, { opacity: areShown ? 255 : 0 }));
  }

  /** Only the present result is asked again. */
  private async crackle(): Promise<void> {
    const { run, bean } = this;
    const { blank, circuit } = this.step;
    void AudioController.Instance.playEffect(Utils.getRandomItemOfArray(WRONG_AUDIOS)!);
    void AudioController.Instance.playOneShot(clips.topic109Wrong);
    blank.verdict = 'wrong';
    shake(run, blank.node);
    bean?.play('oops');
    bean?.queue('idle');
    await run.playFigure(circuit, 'wrong');
    circuit.play('loop');
    blank.clear();
    this.tellWrong();
  }
}
