import { Component, tween } from '#engine';

const TIME = 0.15;

/** Comes out of nothing when it is shown. */
export class FadesIn extends Component {
  private full = 255;

  protected override onLoad(): void {
    this.full = this.node.opacity;
  }

  protected override onEnable(): void {
    this.node.opacity = 0;
    tween(this.node).to(TIME, { opacity: this.full }).start();
  }
}
