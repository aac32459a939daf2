import { attempt } from './attempt.ts';
import { Component } from './Component.ts';
import { type Ease, type EaseName, easing } from './easing.ts';
import { frame } from './frame.ts';
import type { Point } from './geometry.ts';
import { Node } from './Node.ts';

/** What a tween can change: numbers, "#rrggbb" colours and points (whole or in part). */
export type Changes<T> = {
  [K in keyof T as T[K] extends number | string | Point ? K : never]?: T[K] extends Point
    ? Partial<Point>
    : T[K];
};

/** One piece of a tween. */
interface Step {
  begin(target: object): void;
  /** Takes `dt` seconds further; returns the time it left unused once done, -1 while it still runs. */
  advance(dt: number): number;
}

type Value = number | string | Partial<Point>;

class Change implements Step {
  private time = 0;
  private target: Record<string, Value> = {};
  private pairs: [key: string, from: Value, to: Value][] = [];

  constructor(
    private readonly duration: number,
    private readonly changes: object,
    private readonly ease: Ease,
    private readonly relative: boolean,
  ) {}

  begin(target: object): void {
    this.time = 0;
    this.target = target as Record<string, Value>;
    this.pairs = Object.entries(this.changes).map(([key, value]) => {
      const from = this.target[key]!;
      return [key, from, this.relative ? add(from, value) : value];
    });
  }

  advance(dt: number): number {
    this.time += dt;
    const done = this.time >= this.duration - 1e-9;
    const part = done ? 1 : this.ease(this.time / this.duration);
    for (const [key, from, to] of this.pairs) this.target[key] = blend(from, to, part, this.target[key]!);
    return done ? Math.max(0, this.time - this.duration) : -1;
  }
}

class Delay implements Step {
  private time = 0;

  constructor(private readonly duration: number) {}

  begin(): void {
    this.time = 0;
  }

  advance(dt: number): number {
    this.time += dt;
    return this.time >= this.duration - 1e-9 ? Math.max(0, this.time - this.duration) : -1;
  }
}

class Call implements Step {
  constructor(private readonly fn: () => unknown) {}

  begin(): void {}

  advance(dt: number): number {
    attempt(this, 'call', this.fn);
    return dt;
  }
}

class Sequence implements Step {
  private index = 0;
  private target: object = {};

  constructor(readonly steps: Step[]) {}

  begin(target: object): void {
    this.target = target;
    this.index = 0;
    this.steps[0]?.begin(target);
  }

  advance(dt: number): number {
    let left = dt;
    while (this.index < this.steps.length) {
      left = this.steps[this.index]!.advance(left);
      if (left < 0) return -1;
      this.steps[++this.index]?.begin(this.target);
    }
    return left;
  }
}

class Parallel implements Step {
  private open: Step[] = [];
  private left = 0;

  constructor(private readonly steps: Step[]) {}

  begin(target: object): void {
    this.open = [...this.steps];
    this.left = Number.POSITIVE_INFINITY;
    for (const step of this.open) step.begin(target);
  }

  advance(dt: number): number {
    this.open = this.open.filter((step) => {
      const left = step.advance(dt);
      if (left >= 0) this.left = Math.min(this.left, left);
      return left < 0;
    });
    return this.open.length ? -1 : Math.min(this.left, dt);
  }
}

class Repeat implements Step {
  private count = 0;
  private target: object = {};

  constructor(
    private readonly step: Step,
    private readonly times: number,
  ) {}

  begin(target: object): void {
    this.target = target;
    this.count = 0;
    this.step.begin(target);
  }

  advance(dt: number): number {
    let left = dt;
    while (this.count < this.times) {
      const before = left;
      left = this.step.advance(left);
      if (left < 0) return -1;
      if (++this.count >= this.times) break;
      this.step.begin(this.target);
      // A round that takes no time would never end the frame.
      if (left === before && this.times === Number.POSITIVE_INFINITY) return -1;
    }
    return left;
  }
}

/**
 * A chain of changes to one target. It stands still while its node is inactive and dies with it.
 * `to`, `by`, `delay` … add a step; `repeat` repeats all steps so far; nothing moves before `start`.
 */
export class Tween<T extends object> {
  private steps: Step[] = [];
  private settle: ((ended: boolean) => void) | null = null;
  private finished: Promise<boolean> | null = null;
  private running = false;

  constructor(
    readonly target: T,
    readonly owner: Node | null,
  ) {}

  to(duration: number, changes: Changes<T>, ease: EaseName | Ease = 'linear'): this {
    return this.add(new Change(duration, changes, curve(ease), false));
  }

  by(duration: number, changes: Changes<T>, ease: EaseName | Ease = 'linear'): this {
    return this.add(new Change(duration, changes, curve(ease), true));
  }

  set(changes: Changes<T>): this {
    return this.add(new Change(0, changes, easing.linear, false));
  }

  delay(seconds: number): this {
    return this.add(new Delay(seconds));
  }

  call(fn: () => unknown): this {
    return this.add(new Call(fn));
  }

  /** Runs the other chain, on this tween's target, as one step. */
  chain(other: Tween<T>): this {
    return this.add(new Sequence(other.steps));
  }

  /** Runs the chains side by side; done when the last one is. */
  parallel(...others: Tween<T>[]): this {
    return this.add(new Parallel(others.map((other) => new Sequence(other.steps))));
  }

  /** Runs all steps so far `times` times in all. */
  repeat(times: number): this {
    this.steps = [new Repeat(new Sequence(this.steps), times)];
    return this;
  }

  repeatForever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  start(): this {
    if (this.running) return this;
    this.running = true;
    tweens.add(this, new Sequence(this.steps));
    return this;
  }

  stop(): void {
    tweens.end((tween) => tween === (this as unknown));
  }

  /** Starts it and settles with true at its end, with false when it was stopped or its node destroyed. */
  play(): Promise<boolean> {
    this.finished ??= new Promise((resolve) => {
      this.settle = resolve;
    });
    this.start();
    return this.finished;
  }

  /** @internal */
  _end(reached: boolean): void {
    this.running = false;
    this.settle?.(reached);
    this.settle = null;
    this.finished = null;
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }
}

interface Running {
  tween: Tween<object>;
  step: Step;
  ended: boolean;
}

class Tweens {
  private list: Running[] = [];

  add(tween: Tween<never> | Tween<object>, step: Step): void {
    step.begin(tween.target);
    this.list.push({ tween: tween as Tween<object>, step, ended: false });
  }

  advance(dt: number): void {
    const count = this.list.length;
    for (let i = 0; i < count; i++) {
      const running = this.list[i]!;
      const { owner } = running.tween;
      if (running.ended) continue;
      if (owner && !owner.isValid) {
        this.finish(running, false);
        continue;
      }
      if (owner && !owner.activeInHierarchy) continue;
      if (running.step.advance(dt) >= 0) this.finish(running, true);
    }
    if (this.list.some((running) => running.ended)) this.list = this.list.filter((running) => !running.ended);
  }

  end(match: (tween: Tween<object>) => boolean): void {
    for (const running of this.list) if (!running.ended && match(running.tween)) this.finish(running, false);
  }

  private finish(running: Running, reached: boolean): void {
    if (running.ended) return;
    running.ended = true;
    running.tween._end(reached);
  }
}

const tweens = new Tweens();
frame.addStep((dt) => tweens.advance(dt));

/** Starts a chain for `target`. A plain object may name the node whose life the tween shares. */
export function tween<T extends object>(target: T, owner?: Node): Tween<T> {
  const node = owner ?? (target instanceof Node ? target : target instanceof Component ? target.node : null);
  return new Tween(target, node);
}

export function stopTweens(target: object): void {
  tweens.end((tween) => tween.target === target);
}

export function stopAllTweens(): void {
  tweens.end(() => true);
}

function curve(ease: EaseName | Ease): Ease {
  return typeof ease === 'string' ? easing[ease] : ease;
}

function add(from: Value, change: Value): Value {
  if (typeof from === 'number' && typeof change === 'number') return from + change;
  if (typeof from === 'object' && typeof change === 'object') {
    const sum: Partial<Point> = {};
    if (change.x !== undefined) sum.x = from.x! + change.x;
    if (change.y !== undefined) sum.y = from.y! + change.y;
    return sum;
  }
  return change;
}

function blend(from: Value, to: Value, part: number, now: Value): Value {
  if (typeof from === 'number' && typeof to === 'number') return part === 1 ? to : from + (to - from) * part;
  if (typeof from === 'object' && typeof to === 'object' && typeof now === 'object') {
    // A coordinate that the tween does not name is free for others to change.
    const x = to.x === undefined ? now.x! : from.x! + (to.x - from.x!) * part;
    const y = to.y === undefined ? now.y! : from.y! + (to.y - from.y!) * part;
    return { x, y };
  }
  if (typeof from === 'string' && typeof to === 'string' && part < 1) return blendColour(from, to, part);
  return to;
}

function blendColour(from: string, to: string, part: number): string {
  const a = Number.parseInt(from.slice(1), 16);
  const b = Number.parseInt(to.slice(1), 16);
  let mixed = 0;
  for (const shift of [16, 8, 0]) {
    const low = (a >> shift) & 255;
    const high = (b >> shift) & 255;
    mixed |= Math.round(low + (high - low) * part) << shift;
  }
  return `#${mixed.toString(16).padStart(6, '0')}`;
}
