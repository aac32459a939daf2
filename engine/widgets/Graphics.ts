import type { Container, Graphics as Pen } from 'pixi.js';
import { display } from '../display.ts';
import { Painter } from './Painter.ts';

/**
 * Draws lines and areas in the node's space, y up, angles in radians counter-clockwise. A path is made of moves,
 * lines and shapes; `stroke` and `fill` draw it with the present settings, both one after the other if wanted.
 * Colours may carry their opacity: "#rrggbbaa".
 */
export class Graphics extends Painter {
  strokeColor = '#ffffff';
  fillColor = '#ffffff';
  lineWidth = 1;
  lineCap: 'butt' | 'round' | 'square' = 'butt';
  lineJoin: 'miter' | 'round' | 'bevel' = 'miter';

  private drawn: Pen | null = null;

  moveTo(x: number, y: number): this {
    this.pen?.moveTo(x, -y);
    return this;
  }

  lineTo(x: number, y: number): this {
    this.pen?.lineTo(x, -y);
    return this;
  }

  quadraticCurveTo(controlX: number, controlY: number, x: number, y: number): this {
    this.pen?.quadraticCurveTo(controlX, -controlY, x, -y);
    return this;
  }

  bezierCurveTo(x1: number, y1: number, x2: number, y2: number, x: number, y: number): this {
    this.pen?.bezierCurveTo(x1, -y1, x2, -y2, x, -y);
    return this;
  }

  /** From one angle to the other, by default counter-clockwise. */
  arc(x: number, y: number, radius: number, from: number, to: number, clockwise = false): this {
    this.pen?.arc(x, -y, radius, -from, -to, !clockwise);
    return this;
  }

  /** By the bottom left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    this.pen?.rect(x, -y - height, width, height);
    return this;
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number): this {
    this.pen?.roundRect(x, -y - height, width, height, radius);
    return this;
  }

  circle(x: number, y: number, radius: number): this {
    this.pen?.circle(x, -y, radius);
    return this;
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number): this {
    this.pen?.ellipse(x, -y, radiusX, radiusY);
    return this;
  }

  close(): this {
    this.pen?.closePath();
    return this;
  }

  stroke(): this {
    const { strokeColor: color, lineWidth: width, lineCap: cap, lineJoin: join } = this;
    this.pen?.stroke({ color, width, cap, join });
    return this;
  }

  fill(): this {
    this.pen?.fill(this.fillColor);
    return this;
  }

  clear(): this {
    this.pen?.clear();
    return this;
  }

  createBody(): Container | null {
    return this.pen;
  }

  refit(): void {}

  /** What is drawn before the node is on the screen is kept for it. */
  private get pen(): Pen | null {
    const { pixi } = display;
    if (pixi && (!this.drawn || this.drawn.destroyed)) this.drawn = new pixi.Graphics();
    return this.drawn;
  }
}
