import type { Graphics } from 'pixi.js';
import { Component } from '../core/Component.ts';
import { display } from '../display.ts';
import { textureOf } from '../pixi/textures.ts';
import { frameOf, type Picture } from './picture.ts';

export type MaskShape = 'rect' | 'rounded' | 'ellipse' | 'picture';

/** Far enough beyond every edge of the screen. */
const FAR = 5000;

/** Shows the node and all below it only within a shape over the node's box; touches follow the box. */
export class Mask extends Component {
  private form: MaskShape = 'rect';
  private corner = 40;
  private turned = false;
  private stencil: Picture = null;
  private drawing: Graphics | null = null;

  get shape(): MaskShape {
    return this.form;
  }

  set shape(value: MaskShape) {
    this.form = value;
    this.renew();
  }

  /** Of the corners of a rounded rectangle. */
  get radius(): number {
    return this.corner;
  }

  set radius(value: number) {
    this.corner = value;
    this.fit();
  }

  /** Shows, and takes touches, only outside the shape: a hole. Not for pictures. */
  get inverted(): boolean {
    return this.turned;
  }

  set inverted(value: boolean) {
    this.turned = value;
    if (this.enabledInHierarchy) this.node.clipsTouch = value ? 'hole' : true;
    this.fit();
  }

  /** The picture whose visible parts are the shape "picture", stretched over the node. */
  get picture(): Picture {
    return this.stencil;
  }

  set picture(value: Picture) {
    this.stencil = value;
    this.form = 'picture';
    this.renew();
  }

  protected override onEnable(): void {
    const { node } = this;
    node.clipsTouch = this.turned ? 'hole' : true;
    node.on('size-changed', this.fit, this);
    node.on('anchor-changed', this.fit, this);
    node.on('overhang-changed', this.fit, this);
    this.renew();
  }

  protected override onDisable(): void {
    const { node } = this;
    node.targetOff(this);
    node.clipsTouch = false;
    this.drawing = null;
    if (node.isValid) node._clip(null);
  }

  private renew(): void {
    const { pixi } = display;
    if (!pixi || !this.enabledInHierarchy) return;
    this.drawing = null;
    if (this.form !== 'picture') {
      this.drawing = new pixi.Graphics();
      this.draw(this.drawing);
    }
    this.node._clip(this.drawing ?? this.cutOut());
  }

  private fit(): void {
    if (this.drawing) this.draw(this.drawing);
    else if (this.form === 'picture') this.renew();
  }

  private draw(shape: Graphics): void {
    shape.clear();
    if (this.turned) shape.rect(-FAR, -FAR, 2 * FAR, 2 * FAR).fill('#ffffff');
    this.trace(shape);
    if (this.turned) shape.cut();
    else shape.fill('#ffffff');
  }

  private trace(shape: Graphics): void {
    const { box, overhang } = this.node;
    const { x, y, width } = box;
    const height = box.height + overhang.top + overhang.bottom;
    const top = -y - box.height - overhang.top;
    if (this.form === 'ellipse') shape.ellipse(x + width / 2, top + height / 2, width / 2, height / 2);
    else if (this.form === 'rounded') shape.roundRect(x, top, width, height, this.corner);
    else shape.rect(x, top, width, height);
  }

  private cutOut() {
    const frame = frameOf(this.stencil);
    if (!frame) return null;
    const { node } = this;
    const shape = new display.pixi!.Sprite(textureOf(frame));
    shape.anchor.set(node.anchorX, 1 - node.anchorY);
    shape.setSize(node.width, node.height);
    return shape;
  }
}
