import { easing } from '../core/easing.ts';

/** Part of its speed that a free glide loses in a second, as an exponent; beyond an end it stops much sooner. */
const FRICTION = 2.2;
const BRAKE = 25;
/** A glide carries no further than this beyond an end. */
const OVERSHOOT = 60;
const SLOW = 20;
/** Beyond an end the content follows the finger by half. */
const PULL = 0.5;
const RETURN_TIME = 0.35;
const PUSH_TIME = 0.18;

/** The end beyond which it was when it turned back: -1 at the start, 1 at the far end. */
export type Turned = -1 | 0 | 1;

/** One direction of a scroll: how far it has run, and how it goes on by itself. */
export class Reel {
  /** Distance from the start; below 0 or above `max` it is pulled beyond an end. */
  at = 0;
  max = 0;
  elastic = true;

  private speed = 0;
  private moved = 0;
  private isHeld = false;
  private way: { from: number; to: number; time: number; length: number } | null = null;

  get isMoving(): boolean {
    return this.isHeld || this.speed !== 0 || this.way !== null || this.isBeyond;
  }

  /** Too fast for a tap to be meant for what lies under the finger. */
  get isFast(): boolean {
    return Math.abs(this.speed) > 150 || (!!this.way && Math.abs(this.clamp(this.way.to) - this.at) > 30);
  }

  /** Distance a second, as the finger last moved it. */
  get velocity(): number {
    return this.speed;
  }

  hold(): void {
    this.stop();
    this.isHeld = true;
  }

  drag(distance: number): void {
    this.moved += distance;
    const outward = this.at < 0 ? distance < 0 : this.at > this.max && distance > 0;
    this.at += outward ? distance * PULL : distance;
    if (!this.elastic) this.at = this.clamp(this.at);
  }

  release(glides: boolean): Turned {
    // What the finger did since the last frame counts too: a flick may be shorter than a few frames.
    if (this.moved) this.measure(1 / 60);
    this.isHeld = false;
    if (!glides) this.speed = 0;
    return this.isBeyond ? this.turn() : 0;
  }

  stop(): void {
    this.isHeld = false;
    this.speed = 0;
    this.moved = 0;
    this.way = null;
  }

  /** With 0 seconds at once. It stops at an end, wherever that is by then. */
  moveTo(to: number, seconds: number): void {
    this.stop();
    if (seconds > 0) this.way = { from: this.at, to, time: 0, length: seconds };
    else this.at = this.clamp(to);
  }

  /** Goes so much further than it already meant to. */
  push(distance: number): void {
    this.moveTo(this.clamp((this.way?.to ?? this.at) + distance), PUSH_TIME);
  }

  /** The content has grown before what is in sight; whatever moves goes on. */
  shift(distance: number): void {
    this.at += distance;
    if (this.way) {
      this.way.from += distance;
      this.way.to += distance;
    }
    this.settle();
  }

  /** What does not move on purpose is put within the ends. */
  settle(): void {
    if (!this.way && !this.isHeld) this.moveTo(this.at, 0);
  }

  advance(dt: number): Turned {
    if (this.isHeld) {
      this.measure(dt);
      return 0;
    }
    if (this.way) this.follow(this.way, dt);
    else if (this.speed) return this.glide(dt);
    else if (this.isBeyond) this.moveTo(this.at, RETURN_TIME);
    return 0;
  }

  clamp(at: number): number {
    return Math.max(0, Math.min(this.max, at));
  }

  private get isBeyond(): boolean {
    return this.at !== this.clamp(this.at);
  }

  private measure(dt: number): void {
    this.speed = this.speed * 0.4 + (this.moved / dt) * 0.6;
    this.moved = 0;
  }

  private follow(way: NonNullable<Reel['way']>, dt: number): void {
    way.time += dt;
    const part = Math.min(1, way.time / way.length);
    this.at = way.from + (this.clamp(way.to) - way.from) * easing.cubicOut(part);
    if (part === 1) this.way = null;
  }

  private glide(dt: number): Turned {
    this.at += this.speed * dt;
    this.speed *= Math.exp(-(this.isBeyond ? BRAKE : FRICTION) * dt);
    if (!this.elastic) this.at = this.clamp(this.at);
    const over = Math.abs(this.at - this.clamp(this.at));
    if (over > OVERSHOOT || (over > 0 && Math.abs(this.speed) < 5 * SLOW)) return this.turn();
    if (Math.abs(this.speed) < SLOW) this.speed = 0;
    return 0;
  }

  private turn(): Turned {
    const turned = this.at < 0 ? -1 : 1;
    this.moveTo(this.at, RETURN_TIME);
    return turned;
  }
}
