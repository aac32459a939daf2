import type { Component } from './Component.ts';
import { Drawn } from './Drawn.ts';
import { Emitter, type Listener } from './Emitter.ts';
import { frame } from './frame.ts';
import { type Rect, union } from './geometry.ts';
import type { Reshaped } from './Place.ts';

export type ComponentType<T extends Component = Component> = abstract new (...args: never[]) => T;
export type ConcreteComponent<T extends Component = Component> = new () => T;

/** A thing in the picture: it has a place, a look, children, and components that make it behave. */
export class Node extends Drawn {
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
  private _live = false;
  private _events: Emitter | null = null;

  constructor(name = 'Node') {
    super();
    this.name = name;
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

  /** The upright box in the world around this node and every active node below it. */
  get boxInWorldWithChildren(): Rect {
    let box = this.boxInWorld;
    for (const child of this.children) if (child.active) box = union(box, child.boxInWorldWithChildren);
    return box;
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
    this._showView();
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

  /** @internal */
  _forget(component: Component): void {
    const list = this.components as Component[];
    const index = list.indexOf(component);
    if (index >= 0) list.splice(index, 1);
  }

  protected _reshaped(notice: Reshaped): void {
    this._drawing?.refit();
    this._events?.emit(notice);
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
    // A hook may switch the node on again.
    for (const component of snapshot(this.components)) if (!this._live) component._disable();
    for (const child of snapshot(this.children)) if (!this._live) child._disable();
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
    this._destroyView();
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
