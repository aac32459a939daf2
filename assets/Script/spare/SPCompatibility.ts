import { Component } from '#engine';

/** Puts its node at a fixed place when it starts. */
export class SPCompatibility extends Component {
  initX = 0;
  initY = 0;

  protected override start(): void {
    this.node.setPosition(this.initX, this.initY);
  }
}
