import type { Container } from 'pixi.js';
import { display } from '../display.ts';
import type { Component } from './Component.ts';
import { Emitter, type Listener } from './Emitter.ts';
import { frame } from './frame.ts';
import {
  apply,
  applyInverse,
  contains,
  type Matrix,
  multiply,
  type Point,
  RADIANS,
  type Rect,
  transformRect,
  union,
} from './geometry.ts';

export type ComponentType<T extends Component = Component> = abstract new (...args: never[]) => T;
export type ConcreteComponent<T extends Component = Component> = new () => T;

/** What a component draws for its node: sprites, labels, drawings. A node has at most one. */
export interface Drawing {
  /** Makes the display object, with the node's origin at its own; null where nothing can be drawn. */
  createBody(): Container | null;
  /** How far the body is stretched to fill the node, beside the node's own scale. */
  readonly stretchX: number;
  readonly stretchY: number;
  /** The node's size or anchor changed. */
  refit(): void;
}

/**
 * A place in the picture: position, size and turn relative to its parent, y up, angles counter-clockwise.
 * The display object is made when the node first becomes active; without a display everything else works the same.
 */
export class Node {
  name: string;
  /** False from the call of `destroy` on. */
  isValid = true;
  /** Touches that hit this node also reach what lies below it. */
  touchThrough = false;
  /** The node takes touches even where nothing listens. */
  blocksTouch = false;
  /** What lies below this node can't be touched outside its box, as below a mask; with "hole" not inside it. */
  clipsTouch: boolean | 'hole' = false;

  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];

  private _parent: Node | null = null;
  private _active = true;
  private _live = false;
  private _shown = true;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _opacity = 255;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _zoom = 1;
  private _events: Emitter | null = null;

  private _view: Container | null = null;
  private _body: Container | null = null;
  private _mask: Container | null = null;
  private _drawing: Drawing | null = null;

  constructor(name = 'Node') {
    this.name = name;
  }

  // ---- place and size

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
    if (this._view) this._view.visible = value && this._active;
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
    this._drawing?.refit();
    this._events?.emit('size-changed');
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
    this._drawing?.refit();
    this._events?.emit('anchor-changed');
    return this;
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

  /** The upright box in the world around this node and every active node below it. */
  get boxInWorldWithChildren(): Rect {
    let box = this.boxInWorld;
    for (const child of this.children) if (child.active) box = union(box, child.boxInWorldWithChildren);
    return box;
  }

  get localMatrix(): Matrix {
    const turn = this._angle * RADIANS;
    const cos = this._angle ? Math.cos(turn) : 1;
    const sin = this._angle ? Math.sin(turn) : 0;
    return {
      a: cos * this._scaleX,
      b: sin * this._scaleX,
      c: -sin * this._scaleY,
      d: cos * this._scaleY,
      tx: this._x,
      ty: this._y,
    };
  }

  get worldMatrix(): Matrix {
    let matrix = this.localMatrix;
    for (let node = this._parent; node; node = node._parent) matrix = multiply(node.localMatrix, matrix);
    return matrix;
  }

  get worldPosition(): Point {
    return this._parent ? apply(this._parent.worldMatrix, this._x, this._y) : this.position;
  }

  set worldPosition(value: Point) {
    const at = this._parent ? applyInverse(this._parent.worldMatrix, value.x, value.y) : value;
    // Below a parent squeezed to nothing no place is the right one; the node stays where it is.
    if (!Number.isNaN(at.x)) this.position = at;
  }

  /** Scale in the world, along the node's own axes. */
  get worldScale(): Point {
    const m = this.worldMatrix;
    const mirrored = m.a * m.d - m.b * m.c < 0 ? -1 : 1;
    return { x: Math.hypot(m.a, m.b), y: Math.hypot(m.c, m.d) * mirrored };
  }

  set worldScale(value: Point) {
    const now = this.worldScale;
    this.setScale(
      now.x ? (this._scaleX * value.x) / now.x : value.x,
      now.y ? (this._scaleY * value.y) / now.y : value.y,
    );
  }

  get worldAngle(): number {
    let angle = 0;
    for (let node: Node | null = this; node; node = node._parent) angle += node._angle;
    return angle;
  }

  set worldAngle(value: number) {
    this.angle = value - (this._parent?.worldAngle ?? 0);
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

  // ---- tree

  get parent(): Node | null {
    return this._parent;
  }

  set parent(value: Node | null) {
    this.setParent(value);
  }

  /** Moves the node, last among its new siblings; with `keepWorld` it stays where it is seen. */
  setParent(parent: Node | null, keepWorld = false): this {
    if (parent === this._parent) return this;
    if (parent && (parent === this || parent.isBelow(this))) {
      console.error(`"${this.name}" can't be put below itself`);
      return this;
    }
    const before = keepWorld
      ? { at: this.worldPosition, scale: this.worldScale, angle: this.worldAngle }
      : null;
    if (this._parent) this._leave(this._parent);
    this._parent = parent;
    if (parent) {
      (parent.children as Node[]).push(this);
      if (before) {
        this.worldAngle = before.angle;
        this.worldScale = before.scale;
        this.worldPosition = before.at;
      }
      if (this._view) parent._insertView(this);
      parent._events?.emit('child-added', this);
    }
    const wasLive = this._live;
    this._refresh();
    // Moved by its own `onLoad`, it is no longer where its tree would be enabled.
    if (wasLive && this._live) this._enable();
    return this;
  }

  addChild(child: Node): Node {
    child.setParent(this);
    return child;
  }

  insertChild(child: Node, index: number): Node {
    child.setParent(this);
    child.siblingIndex = index;
    return child;
  }

  removeFromParent(): void {
    this.setParent(null);
  }

  removeAllChildren(): void {
    for (const child of [...this.children]) child.removeFromParent();
  }

  destroyAllChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  /** Place among the siblings: a later one is drawn above an earlier one. */
  get siblingIndex(): number {
    return this._parent ? this._parent.children.indexOf(this) : 0;
  }

  set siblingIndex(value: number) {
    const parent = this._parent;
    if (!parent) return;
    const siblings = parent.children as Node[];
    const from = siblings.indexOf(this);
    const wanted = value < 0 ? siblings.length + value : value;
    const to = Math.max(0, Math.min(siblings.length - 1, wanted));
    if (from === to) return;
    siblings.splice(from, 1);
    siblings.splice(to, 0, this);
    if (this._view) parent._insertView(this);
    parent._events?.emit('children-sorted');
  }

  /** The child of that name, or by a path such as "Body/Message". */
  getChildByName(path: string): Node | null {
    let found: Node | null = this;
    for (const name of path.split('/')) {
      found = found.children.find((child) => child.name === name && child.isValid) ?? null;
      if (!found) return null;
    }
    return found;
  }

  isBelow(other: Node): boolean {
    for (let node = this._parent; node; node = node._parent) if (node === other) return true;
    return false;
  }

  /** This node and all below it, parents first. */
  *walk(): Generator<Node> {
    yield this;
    for (const child of [...this.children]) yield* child.walk();
  }

  // ---- components

  addComponent<T extends Component>(type: ConcreteComponent<T>): T {
    const component = new type();
    (component as { node: Node }).node = this;
    (this.components as Component[]).push(component);
    component._attach();
    if (this._live) {
      component._load();
      component._enable();
    }
    return component;
  }

  /** By class, subclasses included, or by the name of either. */
  getComponent<T extends Component>(type: ComponentType<T> | string): T | null {
    for (const component of this.components)
      if (component.isValid && isA(component, type)) return component as T;
    return null;
  }

  getComponents<T extends Component>(type: ComponentType<T> | string): T[] {
    return this.components.filter((component) => component.isValid && isA(component, type)) as T[];
  }

  getOrAddComponent<T extends Component>(type: ConcreteComponent<T>): T {
    return this.getComponent(type) ?? this.addComponent(type);
  }

  getComponentInChildren<T extends Component>(type: ComponentType<T> | string): T | null {
    for (const node of this.walk()) {
      const found = node.getComponent<T>(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentType<T> | string): T[] {
    return [...this.walk()].flatMap((node) => node.getComponents<T>(type));
  }

  // ---- life

  get active(): boolean {
    return this._active;
  }

  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    if (this._view) this._view.visible = value && this._shown;
    this._refresh();
    this._events?.emit('active-changed', value);
  }

  /** Active, as are all its parents, in the running scene. */
  get activeInHierarchy(): boolean {
    return this._live;
  }

  /** Takes effect at the end of the frame; until then the node stays in place but tests as invalid. */
  destroy(): void {
    if (!this.isValid) return;
    this.isValid = false;
    frame.destroyLater(() => this._dispose());
  }

  // ---- notices

  on(type: string, fn: Listener, owner?: unknown): void {
    this._events ??= new Emitter();
    this._events.on(type, fn, owner);
  }

  once(type: string, fn: Listener, owner?: unknown): void {
    this._events ??= new Emitter();
    this._events.once(type, fn, owner);
  }

  off(type: string, fn?: Listener, owner?: unknown): void {
    this._events?.off(type, fn, owner);
  }

  targetOff(owner: unknown): void {
    this._events?.offOwner(owner);
  }

  emit(type: string, ...args: unknown[]): void {
    this._events?.emit(type, ...args);
  }

  listensTo(type: string): boolean {
    return !!this._events?.has(type);
  }

  // ---- for the engine

  /** @internal Makes a tree the running one, or ends it. */
  _setRoot(running: boolean): void {
    if (running) {
      this._load();
      this._enable();
    } else this._disable();
  }

  /** @internal The display object, where there is one. */
  get _display(): Container | null {
    return this._view;
  }

  /** @internal The drawn body of the node's own drawing. */
  get _drawn(): Container | null {
    return this._body;
  }

  /** @internal Draws with this from now on; the same one again is drawn anew. */
  _draw(drawing: Drawing | null): void {
    if (drawing && this._drawing && this._drawing !== drawing) {
      console.error(`"${this.name}" already draws something: one drawing component a node`);
      return;
    }
    this._drawing = drawing;
    if (!this._view) return;
    if (this._body) {
      this._box();
      this._body!.destroy();
      this._body = null;
    }
    if (!drawing) return;
    this._box();
    this._body = drawing.createBody();
    if (this._body) this._view.addChildAt(this._body, this._mask ? 1 : 0);
    this._fitView();
  }

  /** @internal Clips the node and all below it to the shape. */
  _clip(shape: Container | null): void {
    const view = this._makeView();
    if (!view) return;
    this._box();
    if (this._mask) {
      this._view!.mask = null;
      this._mask.destroy();
    }
    this._mask = shape;
    if (!shape) return;
    this._view!.addChildAt(shape, 0);
    this._view!.mask = shape;
  }

  /** @internal Draws the node larger or smaller than it is; nothing else notices. */
  _drawAt(zoom: number): void {
    this._zoom = zoom;
    this._fitView();
  }

  /** @internal Applies the scale and the drawing's stretch. */
  _fitView(): void {
    const view = this._view;
    if (!view) return;
    const drawing = this._drawing;
    const x = this._scaleX * this._zoom;
    const y = this._scaleY * this._zoom;
    if (!drawing || !this._body) view.scale.set(x, y);
    else if (this._body === view) view.scale.set(x * drawing.stretchX, y * drawing.stretchY);
    else {
      view.scale.set(x, y);
      this._body.scale.set(drawing.stretchX, drawing.stretchY);
    }
  }

  /** @internal */
  _forget(component: Component): void {
    const list = this.components as Component[];
    const index = list.indexOf(component);
    if (index >= 0) list.splice(index, 1);
  }

  private _refresh(): void {
    const live = this._active && this.isValid && !!this._parent?._live;
    if (live === this._live) return;
    if (live) {
      this._load();
      this._enable();
    } else this._disable();
  }

  /** First all of the tree loads, parents first; a hook on the way may change the tree. */
  private _load(): void {
    if (this._live || !this._active || !this.isValid) return;
    this._live = true;
    this._makeView();
    for (const component of snapshot(this.components)) {
      if (!this._live) return;
      component._load();
    }
    for (const child of snapshot(this.children)) if (this._live && child._parent === this) child._load();
  }

  private _enable(): void {
    if (!this._live) return;
    for (const component of snapshot(this.components)) component._enable();
    for (const child of snapshot(this.children)) if (child._parent === this) child._enable();
  }

  private _disable(): void {
    if (!this._live) return;
    this._live = false;
    for (const component of snapshot(this.components)) component._disable();
    for (const child of snapshot(this.children)) child._disable();
  }

  private _leave(parent: Node): void {
    const siblings = parent.children as Node[];
    const index = siblings.indexOf(this);
    if (index >= 0) siblings.splice(index, 1);
    this._view?.removeFromParent();
    this._parent = null;
    parent._events?.emit('child-removed', this);
  }

  private _dispose(): void {
    this.isValid = false;
    if (this._parent) this._leave(this._parent);
    this._end();
    this._view?.destroy({ children: true });
    this._dropView();
  }

  private _end(): void {
    this.isValid = false;
    this._disable();
    for (const child of snapshot(this.children)) child._end();
    for (const component of this.components) component._dispose();
    (this.components as Component[]).length = 0;
    this._events?.emit('destroyed');
    this._events = null;
  }

  private _dropView(): void {
    this._view = null;
    this._body = null;
    this._mask = null;
    for (const child of this.children) child._dropView();
  }

  // ---- display

  /** A leaf is drawn by one display object; a node with children or a mask gets a container around its body. */
  private _makeView(): Container | null {
    if (this._view || !display.pixi) return this._view;
    this._body = this._drawing?.createBody() ?? null;
    this._view = this._body ?? new display.pixi.Container();
    if (this._body && (this.children.length > 0 || this._mask)) this._box();
    this._placeView();
    this._parent?._insertView(this);
    for (const child of this.children) if (child._view) this._insertView(child);
    return this._view;
  }

  private _placeView(): void {
    const view = this._view!;
    view.position.set(this._x, -this._y);
    if (this._angle) view.rotation = -this._angle * RADIANS;
    if (this._opacity !== 255) view.alpha = this._opacity / 255;
    if (!this._active || !this._shown) view.visible = false;
    this._fitView();
  }

  /** Puts a container around a body that stood alone. */
  private _box(): void {
    const body = this._body;
    if (!body || body !== this._view || !display.pixi) return;
    const view = new display.pixi.Container();
    const outer = body.parent;
    if (outer) outer.replaceChild(body, view);
    body.position.set(0, 0);
    body.rotation = 0;
    body.alpha = 1;
    body.visible = true;
    view.addChild(body);
    this._view = view;
    this._placeView();
  }

  /** Puts a child's display object where its place among the siblings is. */
  private _insertView(child: Node): void {
    if (!this._view) return;
    this._box();
    const view = this._view;
    const childView = child._view!;
    if (this.children[this.children.length - 1] === child) {
      view.addChild(childView);
      return;
    }
    if (childView.parent === view) view.removeChild(childView);
    let index = (this._mask ? 1 : 0) + (this._body ? 1 : 0);
    for (const sibling of this.children) {
      if (sibling === child) break;
      if (sibling._view) index++;
    }
    view.addChildAt(childView, index);
  }
}

function isA(component: Component, type: ComponentType | string): boolean {
  if (typeof type !== 'string') return component instanceof type;
  for (let proto = Object.getPrototypeOf(component); proto; proto = Object.getPrototypeOf(proto)) {
    if (proto.constructor?.name === type) return true;
  }
  return false;
}

const NONE: readonly never[] = [];

/** The list as it is now, without a copy where there is nothing to lose. */
function snapshot<T>(list: readonly T[]): readonly T[] {
  return list.length === 0 ? NONE : list.length === 1 ? [list[0]!] : list.slice();
}
