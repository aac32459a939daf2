import { Component, type Figure } from '#engine';
import { playSomewhere } from '../../../frame/pictures/crowd.ts';
import type { AnimalCfg103 } from './TopicDefine103.ts';

/** An animal of the pen. */
export class Animal103 extends Component {
  spine!: Figure;

  init(cfg: AnimalCfg103): void {
    this.spine.source = cfg.spine;
  }

  playIn(): void {
    playSomewhere(this.spine, 'run');
  }

  playIdle(): void {
    playSomewhere(this.spine, 'loop');
  }

  preview(): void {
    this.spine.freeze('loop', 0);
  }
}
