import { Component, director, type Figure, type Point, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { random } from '../../../../data/tools/random.ts';
import { showEnd } from '../../../frame/pictures/crowd.ts';
import type { Run } from '../../../frame/Run.ts';

/** Seconds in which a bead settles on the others. */
const SETTLE = 0.5;
/** How far below its place it starts, and above it turns. */
const BELOW = 600;
const ABOVE = 400;

/** A bead of the abacus. */
export class Bead122 extends Component {
  spine!: Figure;
  targetPos: Point = { x: 0, y: 0 };
  private isTaken = false;

  /** In an arc from beyond the right edge, or with -1 the left one. */
  async playIn(run: Run, direction: 1 | -1, delay: number): Promise<void> {
    const { node, spine, targetPos: to } = this;
    await run.wait(delay);
    const animation = direction > 0 ? 'in_right' : 'in_left';
    spine.play(animation);
    spine.queue('loop');
    const seconds = spine.duration(animation) - SETTLE;
    const x = (direction * director.width) / node.parent!.worldScale.x;
    const fly = (part: number) => {
      const left = 1 - part;
      const y = left * left * (to.y - BELOW) + 2 * left * part * (to.y + ABOVE) + part * part * to.y;
      node.setPosition(to.x + left * x, y);
    };
    void run
      .wait(seconds / 2)
      .then(() => AudioController.Instance.playOneShot(AudioClips.Instance.topic122BeadIn));
    await run.play(tween(node).run(seconds, fly));
  }

  place(): void {
    this.node.position = this.targetPos;
    showEnd(this.spine, 'loop');
  }

  playSubtract(instant = false): void {
    this.isTaken = true;
    if (instant) showEnd(this.spine, 'end');
    else this.spine.play('end');
  }

  isSubtrahend(): boolean {
    return this.isTaken;
  }

  async playRight(run: Run): Promise<void> {
    await run.playFigure(this.spine, 'right');
    await this.leave(run);
  }

  /** In the wrong-question book's practice it leaves. */
  async playWrong(run: Run, leaves: boolean): Promise<void> {
    if (this.isTaken) return;
    await run.wait(0.3 * random());
    await run.playFigure(this.spine, 'wrong');
    if (leaves) await this.leave(run);
    else this.spine.play('loop');
  }

  private async leave(run: Run): Promise<void> {
    await run.playFigure(this.spine, 'out');
    this.node.destroy();
  }
}
