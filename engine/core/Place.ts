import type { Container } from 'pixi.js';
import {
  apply,
  applyInverse,
  contains,
  type Matrix,
  multiply,
  type Point,
  placement,
  RADIANS,
  type Rect,
  transformRect,
} from './geometry.ts';

/** Above and below, in design units. */
export interface Margins {
  readonly top: number;
  readonly bottom: number;
}

export type Reshaped = 'size-changed' | 'anchor-changed' | 'overhang-changed';

const NONE: Margins = { top: 0, bottom: 0 };

/**
 * Where a node is, how large and how turned: relative to its parent, y up, angles counter-clockwise. What is drawn
 * follows at once, where there is a display.
 */
export abstract class Place {
  protected _active = true;
  protected _view: Container | null = null;
  protected _scaleX = 1;
  protected _scaleY = 1;

  private _shown = true;
  private _covered = false;
  private _x = 0;
  private _y = 0;
  private _angle = 0;
  private _opacity = 255;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _overhang = NONE;

  abstract get parent(): Place | null;

  get x(): number {
    return this._x;
  }

  set x(value: number) {
    this._x = value;
    if (this._view) this._view.x = value;
  }

  get y(): number {
    return this._y;
  }

  set y(value: number) {
    this._y = value;
    if (this._view) this._view.y = -value;
  }

  get position(): Point {
    return { x: this._x, y: this._y };
  }

  set position(value: Point) {
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): this {
    this._x = x;
    this._y = y;
    this._view?.position.set(x, -y);
    return this;
  }

  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(value: number) {
    this.setScale(value, this._scaleY);
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(value: number) {
    this.setScale(this._scaleX, value);
  }

  /** The horizontal scale; setting it sets both. */
  get scale(): number {
    return this._scaleX;
  }

  set scale(value: number) {
    this.setScale(value, value);
  }

  setScale(x: number, y = x): this {
    this._scaleX = x;
    this._scaleY = y;
    this._fitView();
    return this;
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this._angle;
  }

  set angle(value: number) {
    this._angle = value;
    if (this._view) this._view.rotation = -value * RADIANS;
  }

  /** 0 to 255, for the node and all below it. */
  get opacity(): number {
    return this._opacity;
  }

  set opacity(value: number) {
    this._opacity = value < 0 ? 0 : Math.min(value, 255);
    if (this._view) this._view.alpha = this._opacity / 255;
  }

  /** False: active and ticking, but not drawn. */
  get shown(): boolean {
    return this._shown;
  }

  set shown(value: boolean) {
    this._shown = value;
    this._showView();
  }

  /** Something opaque lies above all of it, so it need not be drawn. Set by that thing alone. */
  get covered(): boolean {
    return this._covered;
  }

  set covered(value: boolean) {
    this._covered = value;
    this._showView();
  }

  get width(): number {
    return this._width;
  }

  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }

  set height(value: number) {
    this.setSize(this._width, value);
  }

  /** Raises "size-changed" on the node when it changes anything. */
  setSize(width: number, height: number): this {
    if (width === this._width && height === this._height) return this;
    this._width = width;
    this._height = height;
    this._reshaped('size-changed');
    return this;
  }

  get anchorX(): number {
    return this._anchorX;
  }

  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }

  get anchorY(): number {
    return this._anchorY;
  }

  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }

  /** Raises "anchor-changed" on the node when it changes anything. */
  setAnchor(x: number, y = x): this {
    if (x === this._anchorX && y === this._anchorY) return this;
    this._anchorX = x;
    this._anchorY = y;
    this._reshaped('anchor-changed');
    return this;
  }

  /** How far its own picture, and what a mask leaves of it, go on beyond the box; nothing else notices. */
  get overhang(): Margins {
    return this._overhang;
  }

  set overhang(value: Margins) {
    const { top, bottom } = this._overhang;
    if (value.top === top && value.bottom === bottom) return;
    this._overhang = value;
    this._reshaped('overhang-changed');
  }

  /** The node's own box in its own space. */
  get box(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  /** The upright box around this node in its parent's space. */
  get boxInParent(): Rect {
    return transformRect(this.localMatrix, this.box);
  }

  /** The upright box around this node in the world. */
  get boxInWorld(): Rect {
    return transformRect(this.worldMatrix, this.box);
  }

  get localMatrix(): Matrix {
    return placement(this._x, this._y, this._angle, this._scaleX, this._scaleY);
  }

  get worldMatrix(): Matrix {
    let matrix = this.localMatrix;
    for (let node = this.parent; node; node = node.parent) matrix = multiply(node.localMatrix, matrix);
    return matrix;
  }

  get worldPosition(): Point {
    return this.parent ? apply(this.parent.worldMatrix, this._x, this._y) : this.position;
  }

  set worldPosition(value: Point) {
    const at = this.parent ? applyInverse(this.parent.worldMatrix, value.x, value.y) : value;
    // Below a parent squeezed to nothing no place is the right one; the node stays where it is.
    if (!Number.isNaN(at.x)) this.position = at;
  }

  /** Scale in the world, along the node's own axes; negative where it is seen mirrored. */
  get worldScale(): Point {
    const m = this.worldMatrix;
    const scale = { x: Math.hypot(m.a, m.b), y: Math.hypot(m.c, m.d) };
    for (let node: Place | null = this; node; node = node.parent) {
      if (node._scaleX < 0) scale.x = -scale.x;
      if (node._scaleY < 0) scale.y = -scale.y;
    }
    return scale;
  }

  set worldScale(value: Point) {
    // From a scale of nothing there is no way back by ratio.
    this.setScale(this._scaleX || 1, this._scaleY || 1);
    const now = this.worldScale;
    this.setScale(
      now.x ? (this._scaleX * value.x) / now.x : value.x,
      now.y ? (this._scaleY * value.y) / now.y : value.y,
    );
  }

  get worldAngle(): number {
    let angle = this._angle;
    for (let node = this.parent; node; node = node.parent)
      angle = node._angle + (node._scaleX * node._scaleY < 0 ? -angle : angle);
    return angle;
  }

  set worldAngle(value: number) {
    const turn = value - (this.parent?.worldAngle ?? 0);
    const { x, y } = this.parent?.worldScale ?? { x: 1, y: 1 };
    // A mirrored parent turns its children the other way round.
    this.angle = x * y < 0 ? -turn : turn;
  }

  /** From this node's space to the world. */
  toWorld(x: number, y: number): Point {
    return apply(this.worldMatrix, x, y);
  }

  /** From the world to this node's space. */
  toLocal(x: number, y: number): Point {
    return applyInverse(this.worldMatrix, x, y);
  }

  /** Whether the node's box, as it stands now, holds a point of the world. */
  containsWorldPoint(x: number, y: number): boolean {
    const p = this.toLocal(x, y);
    return contains(this.box, p.x, p.y);
  }

  /** Applies the scale, and what the drawing makes of it. */
  abstract _fitView(): void;

  protected abstract _reshaped(notice: Reshaped): void;

  protected _showView(): void {
    if (this._view) this._view.visible = this._active && this._shown && !this._covered;
  }

  /** Gives a new display object the place that the node has. */
  protected _placeView(): void {
    const view = this._view!;
    view.position.set(this._x, -this._y);
    if (this._angle) view.rotation = -this._angle * RADIANS;
    if (this._opacity !== 255) view.alpha = this._opacity / 255;
    this._showView();
    this._fitView();
  }
}
