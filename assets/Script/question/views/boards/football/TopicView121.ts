/*
 * Turns a sum with one unknown into one or two jumps along the number line and sends the ball
 * along them after a right answer. readTopic stores the start, the jump lengths and the direction,
 * from which updateTopicUI draws the arrows and places the spring, and shootBall picks the
 * flights. Digits gather in inputStr until judgeAnswer compares them, empties the string and
 * starts a miss or a kick. shootBall leaves the goal's promise in ballPromise, and onTapShoot
 * waits for it before it reports.
 */
import { Figure, type Node, type Prefab, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { NumberLineView } from './NumberLineView.ts';

/** Steps of the longest jump for which there is a flight. */
const FARTHEST = 10;

/** A sum as one or two jumps along the line. Where the first one lands, a spring throws the ball on. */
export class TopicView121 extends NumberLineView {
  pbArrow!: Prefab;
  spSpring!: Prefab;
  arrowContainer!: Node;
  springContainer!: Node;

  /** Where the ball lies, how far it jumps, and where it lands. */
  private from = 0;
  private jumps: number[] = [];
  private side = 1;
  /** Settles when the goal is gone. */
  private ballPromise: Promise<void> = Promise.resolve();

  /** "18-5-1=?", "11+?=12" or "?+2+4=18". */
  protected override readTopic() {
    const { nativeTopic, answer } = this.config!;
    // The answer replaces the gap before the split: "?+2+4=18" with 12 gives 12, 2, 4, 18, that is
    // start 12, jumps 2 and 4, end 18.
    const numbers = nativeTopic.replace('?', answer).split(/[-+=]/).map(Number);
    const [from = 0, ...jumps] = numbers;
    const to = jumps.pop()!;
    // One minus sign turns all jumps to the left. A mixed sum such as "18-5+1=14" would land on 12
    // instead of 14 and is refused below.
    const side = nativeTopic.includes('-') ? -1 : 1;
    const isWhole = jumps.every((steps) => Number.isInteger(steps) && steps > 0 && steps <= FARTHEST);
    const lands = jumps.reduce((place, steps) => place + side * steps, from);
    if (!isWhole || !jumps.length || jumps.length > 2 || lands !== to || !nativeTopic.includes('?'))
      throw new Error(`TopicView121->config error ${nativeTopic}`);
    // The other methods read these fields, so readTopic has to run before arrows, spring or
    // flights are worked out.
    Object.assign(this, { from, jumps, side });
    return { from, to, row: tokenize(nativeTopic) };
  }

  override updateTopicUI(): void {
    const { arrowContainer, springContainer } = this;
    // Emptied first, because shootBall later takes the first child of the spring container and
    // must find the spring of this question.
    for (const container of [arrowContainer, springContainer]) container.destroyAllChildren();
    super.updateTopicUI();
    this.ballPromise = Promise.resolve();
    const [first = 0, second] = this.jumps;
    this.insertArrowIn(this.from, first);
    // A single jump goes straight to the goal and needs no spring.
    if (!second) return;
    this.insertArrowIn(this.landing, second);
    if (this.context === 'preview') return;
    const spring = springContainer.addChild(this.spSpring.instantiate());
    spring.x = this.getPosByNumber(this.landing);
    const figure = spring.getComponent(Figure)!;
    figure.play('in', { loop: false });
    figure.queue('loop');
  }

  protected override showAnswer(): void {
    this.answerNodes[0]!.text = this.config!.answer;
  }

  protected override handleInput(digit: string): void {
    this.inputStr += digit;
    this.answerNodes[0]!.text = this.inputStr;
    // The answer's own length triggers the judgement: for 12 the second digit does. A shorter
    // input waits for OK, and an empty one counts as wrong there.
    if (this.inputStr.length >= this.config!.answer.length) this.judgeAnswer();
  }

  protected override handleDelete(): void {
    this.inputStr = '';
    this.answerNodes[0]!.clear();
  }

  protected override handleOK(): void {
    this.judgeAnswer();
  }

  /** Where the first of two jumps ends. */
  private get landing(): number {
    return this.from + this.side * this.jumps[0]!;
  }

  /** Grows from the jump's beginning. */
  private insertArrowIn(number: number, steps: number): void {
    const arrow = this.arrowContainer.addChild(this.pbArrow.instantiate());
    const [start, end] = [number, number + this.side * steps].map((each) => this.getPosByNumber(each));
    // It is drawn to the left.
    arrow.scaleX = -this.side;
    const show = (part: number) => {
      // The width never falls below 30, so the arrow can be seen from the first frame. Its middle
      // moves by half the width, which holds the tail at the start: for a leftward jump from 200 a
      // width of 30 puts the middle at 185.
      arrow.width = Math.max(30, Math.abs(end! - start!) * part);
      arrow.x = start! + (this.side * arrow.width) / 2;
    };
    if (this.context === 'preview') show(1);
    else void this.run.play(tween(arrow).run(0.5, show, 'sineInOut'));
  }

  private judgeAnswer(): void {
    const isRight = this.inputStr === this.config!.answer;
    // Emptied before the outcome is played, so the next digit begins a new answer. The blank's
    // text is not touched here.
    this.inputStr = '';
    if (isRight) void this.onTapShoot();
    else void this.miss(this.answerNodes);
  }

  private async onTapShoot(): Promise<void> {
    const { topic_120_2, topic_120_11 } = AudioClips.Instance;
    // The first jump alone sets the strength of the kick, its sound and how the spring throws.
    const isGentle = this.isNear(this.jumps[0]!);
    const [animation, clip] = isGentle ? ['right_gently', topic_120_11] : ['right_hard', topic_120_2];
    await this.kick(animation, clip, () => this.shootBall(isGentle));
    await this.run.until(this.ballPromise);
    this.report(true);
  }

  protected override clearPitch(): void {
    super.clearPitch();
    for (const arrow of this.arrowContainer.children)
      void this.run.play(tween(arrow).to(0.3, { opacity: 0 }));
  }

  private async shootBall(isGentle: boolean): Promise<void> {
    const { run, ball, jumps } = this;
    const [first = 0, second] = jumps;
    if (!second) {
      await run.playFigure(ball, `play_${first}`);
      this.ballPromise = this.onGetGoal(this.isNear(first) ? 'right_gently' : 'right_hard');
      return;
    }
    await run.playFigure(ball, this.flightOf(first));
    // Hidden while the spring plays. The ball returns at the landing place, 13 for "18-5-1=?",
    // once the throw has started, and without mixing the second flight does not blend out of the
    // first.
    ball!.node.active = false;
    await this.playSpringUpAnimation(isGentle);
    ball!.node.active = true;
    ball!.node.x = this.getPosByNumber(this.landing);
    await run.playFigure(ball, this.flightOf(second), { mix: 0 });
    this.ballPromise = this.onGetGoal(this.isNear(second) ? 'right_gently2' : 'right_hard');
  }

  /** Short flights to and from the spring are high ones. */
  private flightOf(steps: number): string {
    return `play_${steps}${this.isNear(steps) ? '_tan' : ''}`;
  }

  /** Settles when the ball leaves it. */
  private playSpringUpAnimation(isGentle: boolean): Promise<void> {
    const spring = this.springContainer.children[0]!.getComponent(Figure)!;
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic_120_4);
    // Settles on the animation's start event and not at its end, so the second flight begins while
    // the spring is still moving.
    const thrown = new Promise<void>((start) => {
      spring.play(isGentle ? 'play_1' : 'play_2', { loop: false, on: { start } });
      spring.queue('out', { loop: false });
    });
    return this.run.until(thrown);
  }
}
