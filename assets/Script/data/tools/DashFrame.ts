import { Component, Graphics, type Point } from '#engine';

/** Edges in the node's own space; a missing one is the node's own edge. */
export interface FrameArea {
  xMin?: number;
  xMax?: number;
  yMin?: number;
  yMax?: number;
}

const QUARTER = Math.PI / 2;

/** Draws a dashed rectangle with round corners around its node. */
export class DashFrame extends Component {
  lineWidth = 8;
  /** At most half of the node's shorter side. */
  cornerRadius = 10;
  /** Length of each dash and each gap. */
  segmentLen = 8;
  strokeColor = '#ffffff';

  /** Stays as it is until the next call, also when the node changes its size. */
  drawFrame(area: FrameArea = {}): void {
    const { box, width, height } = this.node;
    if (!width || !height) return;
    const { xMin = box.x, xMax = box.x + width, yMin = box.y, yMax = box.y + height } = area;
    const r = Math.min(this.cornerRadius, width / 2, height / 2);
    const [left, right, bottom, top] = [xMin + r, xMax - r, yMin + r, yMax - r];

    const pen = this.node.getOrAddComponent(Graphics).clear();
    pen.strokeColor = this.strokeColor;
    pen.lineWidth = this.lineWidth;
    this.drawLine(pen, { x: xMin, y: bottom }, { x: xMin, y: top });
    this.drawCorner(pen, { x: left, y: top }, r, QUARTER);
    this.drawLine(pen, { x: left, y: yMax }, { x: right, y: yMax });
    this.drawCorner(pen, { x: right, y: top }, r, 0);
    this.drawLine(pen, { x: xMax, y: top }, { x: xMax, y: bottom });
    this.drawCorner(pen, { x: right, y: bottom }, r, -QUARTER);
    this.drawLine(pen, { x: right, y: yMin }, { x: left, y: yMin });
    this.drawCorner(pen, { x: left, y: bottom }, r, -2 * QUARTER);
    pen.stroke();
  }

  /** Begins with a dash; a rest that is shorter than a dash stays empty. */
  private drawLine(pen: Graphics, from: Point, to: Point): void {
    const length = Math.hypot(to.x - from.x, to.y - from.y);
    const along = (distance: number) => ({
      x: from.x + ((to.x - from.x) * distance) / length,
      y: from.y + ((to.y - from.y) * distance) / length,
    });
    for (let at = 0; at + this.segmentLen <= length; at += 2 * this.segmentLen) {
      const start = along(at);
      const end = along(at + this.segmentLen);
      pen.moveTo(start.x, start.y).lineTo(end.x, end.y);
    }
  }

  /** A quarter of a circle, counter-clockwise from an angle, beginning with a gap. */
  private drawCorner(pen: Graphics, centre: Point, radius: number, from: number): void {
    if (radius <= 0) return;
    const step = this.segmentLen / radius;
    for (let angle = from + step; angle < from + QUARTER; angle += 2 * step) {
      pen.moveTo(centre.x + radius * Math.cos(angle), centre.y + radius * Math.sin(angle));
      pen.arc(centre.x, centre.y, radius, angle, Math.min(angle + step, from + QUARTER));
    }
  }
}
