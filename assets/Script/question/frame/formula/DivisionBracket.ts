import { Component, type Node } from '#engine';

/** How far the line reaches over the dividend on both sides together. */
const OVERHANG = 24;

/** Draws the line above a dividend as long as the dividend is. */
export class DivisionBracket extends Component {
  line!: Node;
  dividend!: Node;

  protected override onLoad(): void {
    this.dividend.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    this.line.width = this.dividend.width + OVERHANG;
  }
}
