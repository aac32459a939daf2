import { Component, type Node, tween } from '#engine';
import { Grade } from '../../data/grades.ts';

/** How far an isle floats up and down. */
const FLOAT = 8;

/** The isle of a grade in the sky. */
export class GradeGateItem extends Component {
  grade = Grade.None;
  /** The isle where the map is now. */
  checkedImg!: Node;
  uncheckedImg!: Node;
  /** The bean, where the child's own level is: who can't read finds the way home by it. */
  locator!: Node;

  private checked = false;

  get isChecked(): boolean {
    return this.checked;
  }

  set isChecked(value: boolean) {
    this.checked = value;
    this.checkedImg.active = value;
    this.uncheckedImg.active = !value;
  }

  protected override onLoad(): void {
    // Each in its own time.
    const half = 1.7 + 0.23 * this.grade;
    tween(this.node)
      .by(half, { y: FLOAT }, 'sineInOut')
      .by(half, { y: -FLOAT }, 'sineInOut')
      .repeatForever()
      .start();
  }
}
