/*
 * Builds tweens out of pieces that spend time. Each frame `advance` is handed some seconds; a step
 * uses what it needs and passes back the rest, so the next one starts within the same frame and no
 * time is lost at the joints. `begin` must come before the first `advance`, and calling it again
 * winds a step back, which is how a repetition reuses the same objects.
 */
import { attempt } from './attempt.ts';
import { type Ease, easing } from './easing.ts';
import type { Point } from './geometry.ts';

/** A tween on its way. Whatever it calls may stop it. */
export interface Run {
  ended: boolean;
}

/** One piece of a tween. */
export interface Step {
  begin(target: object): void;
  /** Takes `dt` seconds further; returns the time it left unused once done, -1 while it still runs or was stopped. */
  advance(dt: number, run: Run): number;
}

/** Calls `show` each frame with how far it is, 0 to 1. */
export class Timed implements Step {
  private time = 0;

  constructor(
    private readonly duration: number,
    private readonly ease: Ease = easing.linear,
    private readonly show: ((part: number) => void) | null = null,
  ) {}

  begin(_target: object): void {
    this.time = 0;
  }

  advance(dt: number): number {
    this.time += dt;
    // Summed frame times carry rounding errors, so an end missed by a billionth counts as reached.
    // With a duration of 0.5 and 0.4 behind it, a `dt` of 0.2 shows exactly 1 and returns 0.1. A
    // duration of 0 ends here without dividing by it.
    const done = this.time >= this.duration - 1e-9;
    this.show?.(done ? 1 : this.ease(this.time / this.duration));
    return done ? Math.max(0, this.time - this.duration) : -1;
  }
}

type Value = number | string | Partial<Point>;

/** Moves fields of the target to other values, or by so much. */
export class Change extends Timed {
  private target: Record<string, Value> = {};
  private pairs: [key: string, from: Value, to: Value][] = [];

  constructor(
    duration: number,
    private readonly changes: object,
    ease: Ease,
    private readonly relative: boolean,
  ) {
    super(duration, ease, (part) => {
      for (const [key, from, to] of this.pairs) this.target[key] = blend(from, to, part, this.target[key]!);
    });
  }

  override begin(target: object): void {
    super.begin(target);
    this.target = target as Record<string, Value>;
    // Start values are read now, not when the chain is built: a change sets out from where the
    // step before left the field, and `by` 10, repeated three times, moves 30 in all.
    this.pairs = Object.entries(this.changes).map(([key, value]) => {
      const from = this.target[key]!;
      return [key, from, this.relative ? add(from, value) : value];
    });
  }
}

export class Call implements Step {
  constructor(private readonly fn: () => unknown) {}

  begin(): void {}

  advance(dt: number): number {
    attempt(this, 'call', this.fn);
    return dt;
  }
}

export class Sequence implements Step {
  private index = 0;
  private target: object = {};

  constructor(private readonly steps: readonly Step[]) {}

  begin(target: object): void {
    this.target = target;
    this.index = 0;
    this.steps[0]?.begin(target);
  }

  advance(dt: number, run: Run): number {
    let left = dt;
    while (this.index < this.steps.length) {
      left = this.steps[this.index]!.advance(left, run);
      // `Call` returns its time even when its function stopped the tween, so the flag is asked
      // too; otherwise the next step would still run.
      if (left < 0 || run.ended) return -1;
      this.steps[++this.index]?.begin(this.target);
    }
    return left;
  }
}

export class Parallel implements Step {
  private open: Step[] = [];

  constructor(private readonly steps: readonly Step[]) {}

  begin(target: object): void {
    this.open = [...this.steps];
    for (const step of this.open) step.begin(target);
  }

  advance(dt: number, run: Run): number {
    // What the last to end leave unused; others may have ended frames ago.
    let unused = dt;
    this.open = this.open.filter((step) => {
      // After a stop the remaining branches are left alone and stay open, which makes the result
      // -1.
      if (run.ended) return true;
      const left = step.advance(dt, run);
      if (left >= 0) unused = Math.min(unused, left);
      return left < 0;
    });
    return this.open.length ? -1 : unused;
  }
}

export class Repeat implements Step {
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

  advance(dt: number, run: Run): number {
    let left = dt;
    // Given 0.25, a step of 0.1 ends two rounds and goes 0.05 into the third. With `times` at 0
    // the loop is skipped and all of `dt` is handed on.
    while (this.count < this.times) {
      const before = left;
      left = this.step.advance(left, run);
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
 * Colours have no sum, so for them a relative change simply sets the new value.
 */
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

/**
 * An ease that overshoots carries numbers and points past `to`, while colours hold at `to` from 1
 * on.
 */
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

/**
 * Mixes red, green and blue apart, so none spills into its neighbour: half way from "#000000" to
 * "#ff8000" is "#804000". The padding keeps leading zeros, without which a pure blue would shrink
 * to "#ff".
 */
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
