import { director, type Point, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { random } from '../../../../data/tools/random.ts';
import { showEnd } from '../../../frame/pictures/crowd.ts';
import type { Run } from '../../../frame/Run.ts';
import { ANIMAL_SPEED } from '../herds/TopicDefine113.ts';
import { Animal116 } from '../sums/Animal116.ts';

const { topic124DollyOut } = AudioClips.Instance;

/** An animal, or a dolly that waits for one. */
export class Animal124 extends Animal116 {
  isDolly = false;

  override async playIn(run: Run): Promise<void> {
    if (!this.isDolly) {
      await super.playIn(run);
      return;
    }
    this.node.active = false;
    await run.wait(0.5 * random());
    this.node.active = true;
    this.jumpIn();
  }

  jumpIn(): void {
    this.spine.play('in');
    this.spine.queue('loop');
  }

  override async playWrong(run: Run): Promise<boolean> {
    await run.wait(0.3 * random());
    const shaken = run.playFigure(this.spine, 'wrong');
    this.spine.queue('loop');
    return shaken;
  }

  /** Runs to its dolly and jumps in. */
  async getOn(run: Run, { x, y }: Point): Promise<void> {
    const { node, spine } = this;
    this.face(x - node.worldPosition.x);
    spine.play('run');
    await run.play(tween(node).to(0.5, node.parent!.toLocal(x, y)));
    node.active = false;
  }

  /** The dolly drives off with its animal, to the side from which it would have come. */
  async drive(run: Run, animation: string): Promise<void> {
    const { node, spine, side } = this;
    await run.wait(0.2 * random());
    this.face(side);
    await run.until(new Promise<void>((move) => spine.play(animation, { on: { move } })));
    void run.sound(topic124DollyOut);
    const x = node.x + (side * director.width) / node.parent!.worldScale.x;
    await run.play(tween(node).to(director.width / ANIMAL_SPEED, { x }, 'sineIn'));
  }

  override preview(): void {
    this.node.position = this.finalPos;
    showEnd(this.spine, 'loop');
  }
}
