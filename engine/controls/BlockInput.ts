import { Component } from '../core/Component.ts';
import { PHASES, type Touch } from '../input/touch.ts';

/** Keeps touches within the node's box from all that lies below it, and from the nodes around it. */
export class BlockInput extends Component {
  protected override onEnable(): void {
    for (const phase of PHASES) this.node.on(phase, this.swallow, this);
  }

  protected override onDisable(): void {
    this.node.targetOff(this);
  }

  private swallow(touch: Touch): void {
    touch.stop();
  }
}
