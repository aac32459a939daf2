import { Component, type Figure, type Node } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TriangleLayoutFactory } from './TriangleLayoutFactory.ts';

/** Food to choose by a tap. */
export class Plate extends Component {
  spPlate!: Figure;
  container!: Node;
  amount = 1;

  renderDots(amount: number, food: PicturePath): void {
    this.amount = amount;
    this.container.addChild(TriangleLayoutFactory.createTriangleIcons(amount, food));
  }

  protected override onLoad(): void {
    this.play('in');
  }

  /** It is taken away. */
  async playRightAnim(): Promise<void> {
    if (await this.play('right')) this.node.destroy();
  }

  playWrongAnim(): void {
    this.play('wrong');
  }

  private play(animation: string): Promise<boolean> {
    const { ended } = this.spPlate.play(animation, { loop: false });
    this.spPlate.queue('idle');
    return ended;
  }
}
