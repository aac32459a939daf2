import { Figure, type Node, type Prefab, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import type { Blank } from '../../../frame/cells/Blank.ts';
import type { FormulaSheet } from '../../../frame/cells/FormulaSheet.ts';
import { KeypadScene } from '../../../frame/keypad/KeypadScene.ts';
import { showRight, showWrong } from '../../../frame/verdicts.ts';
import type { AskedBlank } from '../../../frame/viewData.ts';

/** Between two numbers of the line, which begins with 10. */
const perCellWidth = 66.2;
const [FIRST, LAST] = [10, 20];
/** The kicker stands so far behind the ball, and runs so fast. */
const BEHIND = 50;
const SPEED = 200;
/** Steps up to which a kick is a gentle one. */
const NEAR = 3;

/** A football pitch with a number line: the ball lies on one number, the goal stands on another. */
export abstract class NumberLineView extends KeypadScene {
  override readonly hasBean = true;

  spCharacter!: Figure;
  /** The ball flies between its two halves. */
  spGoalFront!: Figure;
  spGoalBack!: Figure;
  pbFootball!: Prefab;
  /** What is asked, above the pitch. */
  sheet!: FormulaSheet;
  footballContainer!: Node;

  readonly answerNodes: Blank[] = [];
  /** Digits typed so far. */
  inputStr = '';

  /** Where the ball lies and where it is to go. Throws for what has no place on the line. */
  protected abstract readTopic(): { from: number; to: number; row: readonly string[] };
  protected abstract showAnswer(): void;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { from, to, row } = this.readTopic();
    const side = to < from ? -1 : 1;
    this.locked = true;
    this.inputStr = '';
    this.footballContainer.destroyAllChildren();
    this.answerNodes.splice(0, Infinity, ...this.sheet.lay(row));
    for (const goal of this.goals) {
      goal.node.setPosition(this.getPosByNumber(to), 0);
      goal.node.scaleX = side;
    }
    if (this.context === 'preview') {
      this.adaptPreview(from, side);
      return;
    }
    this.insertFootballAnimationIn(from, side);
    void this.sheet.comeIn(this.run);
    this.playGoalAnimationIn();
    void this.begin(from, side);
  }

  override get blanks(): AskedBlank[] {
    const answers = this.getUserAnswer();
    return this.answerNodes.map((blank, i) => ({ blank, answer: answers[i] ?? '' }));
  }

  override getUserAnswer(): string[] {
    return this.config?.answer.split(',') ?? [];
  }

  protected getPosByNumber(number: number): number {
    if (!(number >= FIRST && number <= LAST)) throw new Error(`num is not in range: ${number}`);
    return (number - FIRST) * perCellWidth;
  }

  protected isNear(steps: number): boolean {
    return steps <= NEAR;
  }

  get ball(): Figure | null {
    return this.footballContainer.children[0]?.getComponent(Figure) ?? null;
  }

  private get goals(): Figure[] {
    return [this.spGoalBack, this.spGoalFront];
  }

  private insertFootballAnimationIn(number: number, side: number): void {
    const ball = this.footballContainer.addChild(this.pbFootball.instantiate());
    ball.x = this.getPosByNumber(number);
    ball.scaleX = side;
    const figure = ball.getComponent(Figure)!;
    figure.play('in', { loop: false });
    figure.queue('loop');
  }

  private playGoalAnimationIn(): void {
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic_120_7);
    for (const goal of this.goals) {
      goal.play('in', { loop: false, mix: 0 });
      goal.queue('loop');
    }
  }

  private async begin(from: number, side: number): Promise<void> {
    await this.characterRunTo(this.getPosByNumber(from) - BEHIND * side, side);
    this.takeTurn(this.config!.answer.replaceAll(',', ''));
  }

  /** From where the last question left it. */
  private async characterRunTo(x: number, side: number): Promise<void> {
    const { node } = this.spCharacter;
    const way = x - node.x;
    if (way) {
      this.spCharacter.play('run');
      node.scaleX = Math.sign(way);
      await this.run.play(tween(node).to(Math.abs(way) / SPEED, { x }, 'sineInOut'));
    }
    this.spCharacter.play('loop');
    node.scaleX = side;
  }

  private adaptPreview(from: number, side: number): void {
    this.spCharacter.node.x = this.getPosByNumber(from) - BEHIND * side;
    this.spCharacter.node.scaleX = side;
    this.spCharacter.freeze('win', 0.55);
    for (const goal of this.goals) goal.freeze('right_hard', 1.2);
    this.showAnswer();
  }

  /** It kicks beside the ball while the answer shakes, and then does what it did before. */
  protected async miss(blanks: readonly Blank[], mood = 'loop'): Promise<void> {
    this.locked = true;
    this.spCharacter.play('wrong', { loop: false });
    this.spCharacter.queue(mood);
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic_120_1);
    await showWrong(
      this.run,
      blanks.map(({ node }) => node),
    );
    for (const blank of blanks) blank.clear();
    this.locked = false;
    this.report(false);
  }

  /** The ball flies from the kick on, `fly` says how; the kicker is glad, and the question counts. */
  protected async kick(animation: string, clip: string, fly: () => Promise<void>): Promise<void> {
    const { run, spCharacter: kicker } = this;
    const { topic_120_9 } = AudioClips.Instance;
    this.locked = true;
    this.tellSolved();
    await showRight(run, [this.answerNodes.at(-1)!.node]);
    void AudioController.Instance.playOneShot(clip);
    await run.playFigure(kicker, animation, { on: { kick: () => void fly() } });
    void AudioController.Instance.playOneShot(topic_120_9);
    this.clearPitch();
    await run.playFigure(kicker, 'win');
    kicker.play('loop');
  }

  /** What was asked leaves while the kicker is glad. */
  protected clearPitch(): void {
    void this.sheet.leave(this.run);
  }

  /** The ball is in: the net catches it, and the goal goes. */
  protected async onGetGoal(animation: string): Promise<void> {
    const { run, spGoalBack, spGoalFront } = this;
    this.footballContainer.destroyAllChildren();
    spGoalBack.play(animation, { loop: false });
    spGoalBack.queue('out', { loop: false });
    await run.playFigure(spGoalFront, animation);
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic_120_8);
    await run.playFigure(spGoalFront, 'out');
  }
}
