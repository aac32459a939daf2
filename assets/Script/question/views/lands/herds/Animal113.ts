import { Component, director, type Figure, type Point, tween } from '#engine';
import { random } from '../../../../data/tools/random.ts';
import { playSomewhere, showEnd } from '../../../frame/pictures/crowd.ts';
import type { Run } from '../../../frame/Run.ts';
import { ANIMAL_SPEED, type AnimalCfg113 } from './TopicDefine113.ts';

/** Seconds for which a herd stands about before it is called to attention, and in which it then lines up. */
const CALM = 1;
const LINE_UP = 0.3;

/** One animal of a herd. */
export class Animal113 extends Component {
  spine!: Figure;
  /** Where it arrives, and where it stands when the herd has lined up. */
  randomPos: Point = { x: 0, y: 0 };
  finalPos: Point = { x: 0, y: 0 };
  /** The edge of the screen from which it comes: -1 is the left one. */
  side: -1 | 1 = 1;

  init({ spine }: Pick<AnimalCfg113, 'spine'>): void {
    this.spine.source = spine;
  }

  /** Runs in from beyond the edge. */
  async playIn(run: Run): Promise<void> {
    const { node, spine, side, randomPos } = this;
    this.face(-side);
    playSomewhere(spine, 'run');
    const seconds = director.width / ANIMAL_SPEED;
    node.position = randomPos;
    node.x += (side * director.width) / node.parent!.worldScale.x;
    await run.play(tween(node).to(seconds, randomPos, 'sineOut'));
    spine.play('loop');
  }

  /** Hears the whistle and lines up. False when it had something else to do. */
  playAttention(run: Run): Promise<boolean> {
    const { node, spine, finalPos } = this;
    spine.play('loop', { loop: false, to: CALM });
    const called = spine.queue('loop_1');
    spine.queue('loop_2');
    void run.wait(CALM + LINE_UP).then(() => run.play(tween(node).to(LINE_UP, finalPos)));
    return run.until(called.ended);
  }

  playRight(run: Run): Promise<boolean> {
    return this.react(run, 'right');
  }

  playWrong(run: Run): Promise<boolean> {
    return this.react(run, 'wrong');
  }

  /** Runs out beyond the left edge. */
  async playOut(run: Run): Promise<void> {
    const { node, spine } = this;
    await run.wait(0.2 * random());
    spine.play('out');
    const { x, y } = node.worldPosition;
    const end = -node.width;
    const way = tween(node)
      .delay(0.2)
      .to((x - end) / ANIMAL_SPEED, node.parent!.toLocal(end, y), 'sineIn');
    await run.play(way);
  }

  preview(): void {
    this.node.position = this.finalPos;
    showEnd(this.spine, 'loop_2');
  }

  /** Turns to where it goes; it is drawn looking to the left. */
  protected face(way: number): void {
    if (way) this.node.scaleX = -Math.sign(way) * Math.abs(this.node.scaleX);
  }

  private react(run: Run, animation: string): Promise<boolean> {
    const reacted = run.playFigure(this.spine, animation);
    this.spine.queue('loop_2');
    return reacted;
  }
}
