import { Button, Component } from '#engine';

/** After each click its button ignores taps for a while. */
export class SaftBtn extends Component {
  /** Seconds. */
  safeTime = 0.5;

  private button: Button | null = null;
  private handlers: Button['handlers'] = [];

  protected override onLoad(): void {
    this.button = this.getComponent(Button);
    this.handlers = this.button?.handlers ?? [];
  }

  protected override start(): void {
    if (this.button) this.node.on('click', this.protect, this);
  }

  private protect(): void {
    const button = this.button!;
    button.handlers = [];
    button.interactable = false;
    this.scheduleOnce(() => {
      button.handlers = this.handlers;
      button.interactable = true;
    }, this.safeTime);
  }
}
