import { type Node, stopTweens, tween } from '#engine';
import type { Animal116 } from './Animal116.ts';
import { Herd116 } from './Herd116.ts';

/** Of the land's rim, on both sides. */
const RIM = 20;

/** A number as a land with so many animals; the blank one waits for the child. */
export abstract class NumberLand<A extends Animal116 = Animal116> extends Herd116<A> {
  questionMark!: Node;
  frame!: Node;
  /** Where the missing animals belong. */
  blankFrame!: Node;

  /** NaN where it is asked for. */
  num = 0;

  isBlank(): boolean {
    return Number.isNaN(this.num);
  }

  /** What is held over it belongs here. */
  setHover(isOver: boolean): void {
    stopTweens(this.node);
    tween(this.node)
      .to(0.15, { scale: isOver ? 1.08 : 1 }, 'sineOut')
      .start();
  }

  /** Before the first question nothing is asked. */
  protected override onLoad(): void {
    this.showPlot();
  }

  protected showPlot(): void {
    this.frame.active = !this.isBlank();
    this.blankFrame.active = this.isBlank();
    this.questionMark.active = this.isBlank();
    this.questionMark.angle = 0;
    this.setHover(false);
  }

  /** For its animals. */
  protected get room(): { width: number; height: number } {
    return { width: this.node.width - RIM, height: this.node.height - RIM - 10 };
  }
}
