import { report } from './attempt.ts';
import { Component } from './Component.ts';
import { type Ease, type EaseName, easing } from './easing.ts';
import { frame } from './frame.ts';
import type { Point } from './geometry.ts';
import { Node } from './Node.ts';
import { paceOf } from './pace.ts';
import { Call, Change, Parallel, Repeat, type Run, Sequence, type Step, Timed } from './steps.ts';

/** What a tween can change: numbers, "#rrggbb" colours and points (whole or in part). */
export type Changes<T> = {
  [K in keyof T as T[K] extends number | string | Point ? K : never]?: T[K] extends Point
    ? Partial<Point>
    : T[K];
};

/**
 * A chain of changes to one target. It stands still while its node is inactive and dies with it.
 * `to`, `by`, `delay` … add a step; `repeat` repeats all steps so far; nothing moves before `start`.
 */
export class Tween<T extends object> {
  /** Stands still while this is set. */
  paused = false;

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
    return this.add(new Timed(seconds));
  }

  /** Calls `show` each frame with how far this step is, 0 to 1: for curves, counters and whatever else moves. */
  run(duration: number, show: (part: number) => void, ease: EaseName | Ease = 'linear'): this {
    return this.add(new Timed(duration, curve(ease), show));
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

  /** From the beginning, also when it runs. */
  start(): this {
    if (this.running) this.stop();
    this.running = true;
    tweens.add(this, new Sequence(this.steps));
    return this;
  }

  stop(): void {
    tweens.end((tween) => tween === (this as unknown));
  }

  /**
   * Starts it and settles with true at its end, with false when it was stopped; never, like `wait`, when its node was
   * destroyed: what was to follow went with it.
   */
  play(): Promise<boolean> {
    this.finished ??= new Promise((resolve) => {
      this.settle = resolve;
    });
    const { finished } = this;
    if (!this.running) this.start();
    return finished;
  }

  /** @internal */
  _end(reached: boolean | null): void {
    this.running = false;
    if (reached !== null) this.settle?.(reached);
    this.settle = null;
    this.finished = null;
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }
}

interface Running extends Run {
  tween: Tween<object>;
  step: Step;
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
      const { owner, target } = running.tween;
      if (running.ended) continue;
      if ((owner && !owner.isValid) || (target instanceof Component && !target.isValid)) {
        this.finish(running, null);
        continue;
      }
      if (running.tween.paused || (owner && !owner.activeInHierarchy)) continue;
      const pace = paceOf(owner);
      if (!pace) continue;
      try {
        if (running.step.advance(dt * pace, running) >= 0) this.finish(running, true);
      } catch (error) {
        report(target, 'tween', error);
        this.finish(running, false);
      }
    }
    if (this.list.some((running) => running.ended)) this.list = this.list.filter((running) => !running.ended);
  }

  end(match: (tween: Tween<object>) => boolean): void {
    for (const running of this.list) if (!running.ended && match(running.tween)) this.finish(running, false);
  }

  private finish(running: Running, reached: boolean | null): void {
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

/** Ends what moves on a node and all below it. */
export function stopTweensBelow(node: Node): void {
  tweens.end(({ owner }) => owner === node || !!owner?.isBelow(node));
}

export function stopAllTweens(): void {
  tweens.end(() => true);
}

function curve(ease: EaseName | Ease): Ease {
  return typeof ease === 'string' ? easing[ease] : ease;
}
