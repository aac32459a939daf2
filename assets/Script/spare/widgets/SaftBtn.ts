import { Button, Component } from '#engine';

/** After each click its button ignores taps for a while. */
export class SaftBtn extends Component {
  /** Seconds. */
  safeTime = 0.5;

  private handlers: Button['handlers'] = [];

  protected override start(): void {
    const button = this.getComponent(Button);
    if (button) this.node.on('click', () => this.protect(button), this);
  }

  private protect(button: Button): void {
    // Taken now: views may bind their buttons at any time.
    if (button.handlers.length) this.handlers = button.handlers;
    button.handlers = [];
    button.interactable = false;
    this.scheduleOnce(() => {
      button.handlers = this.handlers;
      button.interactable = true;
    }, this.safeTime);
  }
}
