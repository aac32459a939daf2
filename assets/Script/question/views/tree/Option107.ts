import { Component, type Label, type Node, tween } from '#engine';

/** Who is told which option was tapped. */
export interface OptionOwner {
  textOf(value: number): string;
  onTapOption(value: number): void;
}

/** An answer to tap. */
export class Option107 extends Component {
  txt!: Label;
  /** What pops in. */
  bgNode!: Node;

  /** It has popped in. */
  canClick = false;
  owner: OptionOwner | null = null;
  data = 0;

  updateData(data: number, owner: OptionOwner): void {
    this.data = data;
    this.owner = owner;
    this.txt.text = owner.textOf(data);
  }

  async playOptionEnterAnimation(delay: number): Promise<void> {
    this.bgNode.scale = 0;
    await tween(this.bgNode).delay(delay).to(0.5, { scale: 1 }, 'backOut').play();
    this.canClick = true;
  }

  onTap(): void {
    if (this.canClick) this.owner?.onTapOption(this.data);
  }
}
