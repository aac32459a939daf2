import { attempt } from '../core/attempt.ts';
import type { Animation } from './format.ts';

export interface PlayOptions {
  /** By default as the animation itself says. */
  loop?: boolean;
  /** Tracks play at the same time and their motions add up; 0 by default. */
  track?: number;
  /** Plays only this part of the animation (seconds). */
  from?: number;
  to?: number;
  timeScale?: number;
  /** Seconds in which the pose passes over from what played before. */
  mix?: number;
  /** Called at the animation's events of these names, and for one that never came when it is through. */
  on?: Record<string, () => void>;
}

/** Who hears of what an animation does. */
export interface Notices {
  started(playing: Playing): void;
  completed(playing: Playing): void;
  event(name: string, playing: Playing): void;
}

const EPSILON = 1e-9;

/** One animation from `play` or `queue` on until it is through or another takes its place. */
export class Playing {
  from: number;
  to: number;
  timeScale: number;
  /** Null until the figure is loaded, and for good where it has no animation of this name. */
  animation: Animation | null = null;

  private at = 0;
  /** Up to where events have been told, in the animation's own time. */
  private told = Number.NEGATIVE_INFINITY;
  /** Names in `options.on` that nobody has heard yet. */
  private readonly owed: Set<string>;
  private begun = false;
  private through = false;
  private replaced = false;
  private result: boolean | null = null;
  private settle: ((ended: boolean) => void) | null = null;

  constructor(
    readonly name: string,
    readonly options: PlayOptions = {},
  ) {
    this.from = options.from ?? 0;
    this.to = options.to ?? Number.POSITIVE_INFINITY;
    this.timeScale = options.timeScale ?? 1;
    this.owed = new Set(Object.keys(options.on ?? {}));
  }

  get loop(): boolean {
    return this.options.loop ?? this.animation?.loop ?? false;
  }

  /** Seconds of one pass, without what was cut off. */
  get length(): number {
    return Math.max(0, Math.min(this.to, this.animation?.duration ?? 0) - this.from);
  }

  /** Seconds since the present pass began. Setting it skips the events between. */
  get time(): number {
    return this.at;
  }

  set time(value: number) {
    const { length } = this;
    this.at = this.loop && length > 0 ? value % length : Math.max(0, Math.min(length, value));
    this.told = this.moment - EPSILON;
    this.through = false;
  }

  /** What shows now, in the animation's own time. */
  get moment(): number {
    return Math.min(this.from, this.animation?.duration ?? 0) + this.at;
  }

  /** Settles with true once it is through, with false when it was replaced, never when its figure was destroyed. */
  get ended(): Promise<boolean> {
    if (this.result !== null) return Promise.resolve(this.result);
    return new Promise((resolve) => {
      const { settle } = this;
      this.settle = (ended) => {
        settle?.(ended);
        resolve(ended);
      };
    });
  }

  /** @internal Another took its place. */
  _replace(): void {
    this.replaced = true;
    this._end(false);
  }

  /** @internal Its figure is gone, and with it what was to follow. */
  _abandon(): void {
    this.replaced = true;
    this.settle = null;
  }

  /** @internal There is no such animation, or no figure: it is through at once. Its events come when `play` has returned. */
  _pass(): void {
    void Promise.resolve().then(() => this.payOwed());
    this._end(true);
  }

  /** @internal */
  _end(ended: boolean): void {
    if (this.result !== null) return;
    this.result = ended;
    this.settle?.(ended);
    this.settle = null;
  }

  /** @internal Plays on. Returns the time left over once it makes room for the next one, else -1. */
  _advance(dt: number, isLast: boolean, notices: Notices): number {
    if (!this.begun) {
      this.begun = true;
      notices.started(this);
    }
    if (this.through) return isLast ? -1 : dt;
    if (this.replaced) return -1;
    const { length } = this;
    const time = this.at + dt * this.timeScale;
    if (time < length - EPSILON) {
      this.reach(time, notices);
      return -1;
    }
    this.reach(length, notices);
    if (this.replaced) return -1;
    const over = time - length;
    this.payOwed();
    if (this.replaced) return -1;
    const again = this.loop && isLast && length > 0;
    if (!again) {
      this.through = true;
      this._end(true);
    }
    notices.completed(this);
    if (again && !this.replaced) {
      this.told = Number.NEGATIVE_INFINITY;
      this.reach(over % length, notices);
    }
    return isLast ? -1 : over / (this.timeScale || 1);
  }

  private reach(time: number, notices: Notices): void {
    this.at = time;
    const { moment } = this;
    const before = Math.max(this.told, this.from - EPSILON);
    this.told = moment + EPSILON;
    for (const [name, at] of this.animation?.events ?? [])
      if (at > before && at <= moment + EPSILON && !this.replaced) {
        this.owed.delete(name);
        notices.event(name, this);
      }
  }

  private payOwed(): void {
    for (const name of this.owed) {
      this.owed.delete(name);
      attempt(this, 'on', () => this.options.on![name]!());
    }
  }
}
