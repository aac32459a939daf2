import { attempt } from './attempt.ts';
import { frame } from './frame.ts';
import type { ComponentType, Node } from './Node.ts';
import { timers } from './timers.ts';

const NONE: readonly string[] = [];

/** Behaviour attached to a node. Override the hooks; the engine calls them in this order. */
export abstract class Component {
  readonly node!: Node;
  /** False from the call of `destroy` on. */
  isValid = true;

  private _enabled = true;
  private _loaded = false;
  private _running = false;
  private _started = false;
  /** @internal Names of the fields that its prefab sets. */
  _given: readonly string[] = NONE;
  /** @internal The frame calls its updates. */
  _listed = false;

  /** Once, when the node first becomes active in the running scene; parents come before children. */
  protected onLoad?(): void;
  /** Each time the component becomes active. */
  protected onEnable?(): void;
  /** Once, before the first `update`. */
  protected start?(): void;
  /** Every frame while active; `dt` in seconds. */
  protected update?(dt: number): void;
  /** Every frame, after all updates, timers and tweens. */
  protected lateUpdate?(dt: number): void;
  /** Each time the component stops being active. */
  protected onDisable?(): void;
  /** Once, at the end of the frame in which it was destroyed; only if it was ever loaded. */
  protected onDestroy?(): void;

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (this._enabled === value) return;
    this._enabled = value;
    if (value) this._enable();
    else this._disable();
  }

  /** Enabled, on a node that is active in the running scene. */
  get enabledInHierarchy(): boolean {
    return this._running;
  }

  getComponent<T extends Component>(type: ComponentType<T> | string): T | null {
    return this.node.getComponent(type);
  }

  /** Calls `fn` every `interval` seconds, `repeat` times more after the first (for ever by default). */
  schedule(
    fn: (dt: number) => void,
    interval = 0,
    repeat = Number.POSITIVE_INFINITY,
    delay = interval,
  ): void {
    timers.add(this, fn, interval, repeat, delay);
  }

  /** Calls `fn` once after `delay` seconds; with 0, in the next frame. A second call for the same function starts anew. */
  scheduleOnce(fn: (dt: number) => void, delay = 0): void {
    timers.add(this, fn, 0, 0, delay);
  }

  unschedule(fn: (dt: number) => void): void {
    timers.remove(this, fn);
  }

  unscheduleAllCallbacks(): void {
    timers.removeAll(this);
  }

  /** Settles after so many seconds of this component's active time; never, if it is destroyed first. */
  wait(seconds: number): Promise<void> {
    return new Promise((resolve) => this.scheduleOnce(() => resolve(), seconds));
  }

  destroy(): void {
    if (!this.isValid) return;
    this.isValid = false;
    frame.destroyLater(() => this._dispose());
  }

  /** @internal When it was put on its node, before anything loads. */
  _attach(): void {}

  /** @internal Gives a copy the simple values of its fields; what they are bound to follows. */
  _copyTo(twin: Component): void {
    twin.enabled = this._enabled;
    for (const field of this._given) {
      const value = this[field as keyof this];
      if (typeof value !== 'object') Object.assign(twin, { [field]: value });
    }
  }

  /** @internal */
  _load(): void {
    if (this._loaded || !this.isValid) return;
    this._loaded = true;
    if (this.onLoad) this._call('onLoad');
  }

  /** @internal */
  _enable(): void {
    if (this._running || !this._enabled || !this.isValid || !this.node.activeInHierarchy) return;
    this._load();
    // onLoad may have switched the node or the component off.
    if (!this._enabled || !this.node.activeInHierarchy || this._running) return;
    this._running = true;
    if (!this._started) {
      if (this.start) frame.startLater(this);
      else this._started = true;
    }
    if (!this._listed) {
      this._listed = true;
      if (this.update) frame.updateEach(this);
      if (this.lateUpdate) frame.lateUpdateEach(this);
    }
    if (this.onEnable) this._call('onEnable');
  }

  /** @internal */
  _disable(): void {
    if (!this._running) return;
    this._running = false;
    frame.forgetIdle();
    if (this.onDisable) this._call('onDisable');
  }

  /** @internal */
  _begin(): void {
    if (this._started) return;
    this._started = true;
    if (this.start) this._call('start');
  }

  /** A hook that fails, at once or later, stops nothing else. */
  private _call(hook: 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy'): void {
    attempt(this, hook, () => this[hook]!());
  }

  /** @internal */
  _update(dt: number): void {
    this.update!(dt);
  }

  /** @internal */
  _lateUpdate(dt: number): void {
    this.lateUpdate!(dt);
  }

  /** @internal Active and past its `start`. */
  get _ticks(): boolean {
    return this._running && this._started;
  }

  /** @internal */
  _dispose(): void {
    this.isValid = false;
    this._disable();
    timers.removeAll(this);
    if (this._loaded && this.onDestroy) this._call('onDestroy');
    this._loaded = false;
    // A node that goes itself drops its components all at once.
    if (this.node.isValid) this.node._forget(this);
  }
}
