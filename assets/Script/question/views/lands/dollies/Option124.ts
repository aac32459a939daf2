import { Component, type Figure } from '#engine';

/** The dolly that is carried to the lands; there is always another one. */
export class Option124 extends Component {
  spine!: Figure;

  hide(): void {
    this.node.opacity = 0;
  }

  comeIn(): void {
    this.node.opacity = 255;
    this.spine.play('in');
    this.spine.queue('loop');
  }

  take(): void {
    this.node.opacity = 255;
    this.spine.play('clicked');
    this.spine.queue('drag');
  }

  rest(): void {
    this.spine.play('loop');
  }
}
