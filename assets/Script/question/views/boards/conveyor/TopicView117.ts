import type { Figure } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { MathUtils } from '../../../../data/tools/MathUtils.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import type { Blank } from '../../../frame/cells/Blank.ts';
import { KeypadScene } from '../../../frame/keypad/KeypadScene.ts';
import { showRight, showWrong } from '../../../frame/verdicts.ts';
import type { AskedBlank } from '../../../frame/viewData.ts';
import type { BoxItem117 } from './BoxItem117.ts';

/** In each of the two crates. */
const MOST = 10;

/** A conveyor brings fruit in two crates: how many are there together? */
export class TopicView117 extends KeypadScene {
  override readonly hasBean = true;

  /** In front of the bean, and the next one. */
  box1Sp!: BoxItem117;
  box2Sp!: BoxItem117;
  ConveyorSp!: Figure;
  gbeanSp!: Figure;
  rightEffect!: Figure;
  /** What the bean asks for, with its fruit. */
  answerNode!: Blank;
  fruiteSprite!: Figure;

  private isFirstInit = true;
  private numbers: [number, number] = [0, 0];
  /** Kind of fruit. */
  private randomNum = 1;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic } = this.config!;
    const numbers =
      nativeTopic
        .match(/^(\d+)\+(\d+)=\?$/)
        ?.slice(1)
        .map(Number) ?? [];
    if (numbers.length !== 2 || !numbers.every((count) => count > 0 && count <= MOST))
      throw new Error(`TopicView117->config error ${nativeTopic}`);
    this.numbers = numbers as [number, number];
    this.randomNum = MathUtils.getRandomNumber(1, 5);
    this.locked = true;
    // It stays for all questions, and the last one may have ended while it was glad.
    Object.assign(this.answerNode.node, { scale: 1, opacity: 255 });
    this.box2Sp.FreshBoxSkin(...this.numbers, this.randomNum);
    if (this.context === 'preview') {
      this.ask();
      this.gbeanSp.freeze('idle', 0);
    } else void this.deliver();
  }

  /** The box arrives first, and the bean finishes what it says. */
  override get refusesSkip(): boolean {
    return this.locked;
  }

  override getUserAnswer(): string[] {
    return [this.config?.answer ?? ''];
  }

  override restoreUserAnswer([answer = '']: string[]): void {
    this.answerNode.text = answer;
    this.answerNode.verdict = answer ? 'right' : null;
  }

  override get blanks(): AskedBlank[] {
    return [{ blank: this.answerNode, answer: this.config!.answer }];
  }

  protected override handleInput(digit: string): void {
    const { answerNode, config } = this;
    answerNode.text += digit;
    if (answerNode.text === config!.answer) void this.playRightAinmation();
    else if (answerNode.text.length >= config!.answer.length) void this.playWrongAnimation();
  }

  protected override handleDelete(): void {
    this.answerNode.clear();
  }

  /** A whole answer has been judged already. */
  protected override handleOK(): void {
    void this.playWrongAnimation();
  }

  private async deliver(): Promise<void> {
    const { run, isFirstInit } = this;
    if (!isFirstInit) await run.wait(1);
    this.isFirstInit = false;
    this.gbeanSp.play('idle');
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic117MoveEffect);
    await run.playFigure(this.ConveyorSp, 'right');
    this.ask();
    this.gbeanSp.play('talk', { loop: false });
    this.gbeanSp.queue('idle');
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic117TopicShowEffect);
    this.takeTurn(this.config!.answer);
  }

  /** The box that has come is now the first one. */
  private ask(): void {
    this.box1Sp.FreshBoxSkin(...this.numbers, this.randomNum);
    this.ConveyorSp.play('loop', { mix: 0 });
    this.fruiteSprite.skin = `suit_${this.randomNum}`;
    this.answerNode.clear();
    this.answerNode.node.parent!.active = true;
  }

  private async playRightAinmation(): Promise<void> {
    const { run, gbeanSp, rightEffect } = this;
    const { topic117LihuaEffect, topic117RightEffect, topic117Right, topic97_right } = AudioClips.Instance;
    const isEnd =
      this.judgeIsLastTopic() ||
      (this.context === 'practice' && !this.isSameTopicTypeAsNextTopicWrongQuestion());
    this.locked = true;
    this.tellSolved();
    void showRight(run, [this.answerNode.node]);
    await run.wait(0.5);
    this.box1Sp.makeTen(run);
    gbeanSp.play('joy', { loop: false });
    gbeanSp.queue('idle');
    rightEffect.play('play', { loop: false });
    for (const clip of [topic117LihuaEffect, topic117RightEffect])
      void AudioController.Instance.playOneShot(clip);
    await run.wait(isEnd ? 2 : 0.5);
    void AudioController.Instance.playOneShot(Utils.getRandomItemOfArray([topic117Right, topic97_right])!);
    this.report(true);
  }

  private async playWrongAnimation(): Promise<void> {
    const { run, answerNode, gbeanSp } = this;
    this.locked = true;
    gbeanSp.play('droop', { loop: false });
    gbeanSp.queue('idle');
    this.ConveyorSp.play('wrong', { loop: false });
    this.ConveyorSp.queue('loop');
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic117WrongEffect);
    void showWrong(run, [answerNode.node]).then(() => answerNode.clear());
    await run.wait(0.8);
    this.locked = false;
    this.report(false);
  }
}
