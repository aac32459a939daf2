import { Animal113 } from '../herds/Animal113.ts';

/** An animal that can be carried with its group. */
export class Animal116 extends Animal113 {
  playDrag(): void {
    if (this.spine.animation !== 'drag') this.spine.play('drag');
  }

  playAttentionDirect(): void {
    this.spine.play('loop_2');
  }
}
