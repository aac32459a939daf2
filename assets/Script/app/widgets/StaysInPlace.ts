import { Component, director } from '#engine';

/** Stays in the middle of the screen while what it belongs to slides. */
export class StaysInPlace extends Component {
  protected override lateUpdate(): void {
    this.node.worldPosition = { x: director.width / 2, y: director.height / 2 };
  }
}
