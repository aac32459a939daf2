import { Component, type Figure } from '#engine';
import { random } from '../../../../data/tools/random.ts';
import type { AnimalCfg103 } from './TopicDefine103.ts';

/** An animal of the pen. */
export class Animal103 extends Component {
  spine!: Figure;

  init(cfg: AnimalCfg103): void {
    this.spine.source = cfg.spine;
  }

  playIn(): void {
    this.playSomewhere('in');
  }

  playIdle(): void {
    this.playSomewhere('loop');
  }

  preview(): void {
    this.spine.freeze('loop', 0);
  }

  /** A crowd doesn't move in step. */
  private playSomewhere(animation: string): void {
    const playing = this.spine.play(animation, { loop: true });
    playing.time = random() * playing.length;
  }
}
