import { Component, Graphics } from '#engine';

const LINE = 9;
/** From this width on a jump uses the whole height; shorter ones stay below it. */
const HIGH_FROM = 250;
/** Of the arrow's point from the left end, and of its two barbs from the point. */
const POINT = 10;
const BARB = 15;

/** A jump to the left, or mirrored to the right, as wide and high as its node. */
export class AxisArc extends Component {
  protected override onLoad(): void {
    this.node.on('size-changed', this.draw, this);
    this.draw();
  }

  private draw(): void {
    const { width, height } = this.node;
    const pen = this.getComponent(Graphics)!;
    // There and back can be told apart where they cross.
    const strokeColor = this.node.scaleX < 0 ? '#42afe3' : '#f0872a';
    const [left, right, floor] = [POINT - width / 2, width / 2, -height / 2];
    const peak = (height - LINE / 2) * Math.min(1, Math.max(0.5, width / HIGH_FROM));
    // The curve's highest point lies at three quarters of its handles' height.
    const handle = floor + peak / 0.75;
    const lean = (right - left) * 0.12;
    pen.clear();
    Object.assign(pen, { lineWidth: LINE, lineCap: 'round', lineJoin: 'round', strokeColor });
    pen
      .moveTo(right, floor)
      .bezierCurveTo(right - lean, handle, left + lean, handle, left, floor)
      .stroke();
    pen
      .moveTo(left - BARB * 0.6, floor + BARB)
      .lineTo(left, floor)
      .lineTo(left + BARB, floor + BARB * 0.7)
      .stroke();
  }
}
