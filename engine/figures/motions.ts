import type { PicturePath } from '../assets/pictures.ts';
import { type EaseName, easing } from '../core/easing.ts';

/** How a part stands relative to the part that carries it: y up, angles counter-clockwise, opacity 0 to 1. */
export interface Pose {
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
  picture: PicturePath | '';
}

/**
 * Moves a part for one moment: `time` and `length` of the animation in seconds. The pose comes fresh from rest, or
 * from the motion before it in the list, so motions add up.
 */
export interface Motion {
  (pose: Pose, time: number, length: number): void;
  /** Pictures that it may show. */
  readonly pictures?: readonly PicturePath[];
}

const TURN = 2 * Math.PI;

/** Taller and thinner, or with a negative amount flatter and wider, as soft things keep their volume. */
function stretch(pose: Pose, amount: number): void {
  pose.scaleY *= 1 + amount;
  pose.scaleX /= 1 + amount;
}

// ---- repeating: they begin and end at rest, so they fit loops

interface Rhythm {
  /** Rounds in the animation; 1 by default. */
  times?: number;
  /** Part of a round by which it comes later than the others, 0 to 1: what hangs on something follows it. */
  late?: number;
}

function wave(time: number, length: number, { times = 1, late = 0 }: Rhythm): number {
  return Math.sin(TURN * ((time / length) * times - late));
}

/** Turns to and fro, so many degrees to each side. */
export function sway(degrees: number, rhythm: Rhythm = {}): Motion {
  return (pose, time, length) => {
    pose.angle += degrees * wave(time, length, rhythm);
  };
}

/** Floats to and fro, so far to each side. */
export function drift(x: number, y: number, rhythm: Rhythm = {}): Motion {
  return (pose, time, length) => {
    const part = wave(time, length, rhythm);
    pose.x += x * part;
    pose.y += y * part;
  };
}

/** Grows taller and flatter again by the amount (0.02 is a quiet breath). */
export function breathe(amount: number, rhythm: Rhythm = {}): Motion {
  return (pose, time, length) => stretch(pose, amount * wave(time, length, rhythm));
}

// ---- single: from rest and back to rest

/** How high a hop is at a moment, 0 to 1. It crouches first and settles after it. */
function height(time: number, length: number): number {
  const flight = (time / length - 0.2) / 0.52;
  return flight > 0 && flight < 1 ? 4 * flight * (1 - flight) : 0;
}

/** A jump, with `squash` of the same length on what is soft and `hopShadow` on the ground. */
export function hop(distance: number): Motion {
  return (pose, time, length) => {
    pose.y += distance * height(time, length);
  };
}

/** Makes the shadow below a `hop` smaller and fainter by a part of it. */
export function hopShadow(part: number): Motion {
  return (pose, time, length) => {
    const left = 1 - part * height(time, length);
    pose.scaleX *= left;
    pose.scaleY *= left;
    pose.opacity *= left;
  };
}

const SQUASH = [
  [0, 0],
  [0.14, -1, 'sineOut'],
  [0.27, 0.8],
  [0.46, 0],
  [0.68, 0.7],
  [0.78, -1, 'quadOut'],
  [0.9, 0.3],
  [1, 0],
] as const;

/** What a soft body does in a `hop`: down, long, round, long, down, settled. */
export function squash(amount: number): Motion {
  return (pose, time, length) => stretch(pose, amount * valueAt(SQUASH, time / length));
}

/** Turns by so many degrees, with a little run-up, and comes back past its place. */
export function swing(degrees: number): Motion {
  return keys({
    angle: [
      [0, 0],
      [0.15, -0.15 * degrees],
      [0.45, degrees, 'backOut'],
      [0.6, 0.9 * degrees],
      [0.85, -0.08 * degrees],
      [1, 0],
    ],
    relative: true,
  });
}

/** Trembles sideways ever less. */
export function shake(distance: number, times = 4): Motion {
  return (pose, time, length) => {
    const part = time / length;
    pose.x += distance * (1 - part) ** 2 * Math.sin(TURN * times * part);
  };
}

/** Turns to and fro ever less, as a leaf after a jolt. */
export function wobble(degrees: number, times = 3): Motion {
  return (pose, time, length) => {
    const part = time / length;
    pose.angle += degrees * (1 - part) ** 2 * Math.sin(TURN * times * part);
  };
}

// ---- from one state to another

/** Changes the opacity from one value to the other. */
export function fade(from: number, to: number, ease: EaseName = 'linear'): Motion {
  return (pose, time, length) => {
    pose.opacity *= from + (to - from) * easing[ease](time / length);
  };
}

/** Changes the size from one scale to the other; past it and back by default. */
export function grow(from: number, to: number, ease: EaseName = 'backOut'): Motion {
  return (pose, time, length) => {
    const scale = from + (to - from) * easing[ease](time / length);
    pose.scaleX *= scale;
    pose.scaleY *= scale;
  };
}

/** Shows other pictures from the given seconds on; an empty one hides the part. */
export function swap(...pictures: (readonly [at: number, picture: PicturePath | ''])[]): Motion {
  const motion: Motion = (pose, time) => {
    for (const [at, picture] of pictures) if (time >= at) pose.picture = picture;
  };
  return Object.assign(motion, {
    pictures: pictures.flatMap(([, picture]) => (picture ? [picture] : [])),
  });
}

/** When, which value, and by which curve it gets there from the key before ("sineInOut" by default). */
export type Key = readonly [at: number, value: number, ease?: EaseName];

export interface Channels {
  /** Added to the pose at rest. */
  x?: readonly Key[];
  y?: readonly Key[];
  angle?: readonly Key[];
  /** Taller and thinner; 0 at rest. */
  stretch?: readonly Key[];
  /** Multiplied with the pose at rest. */
  scale?: readonly Key[];
  scaleX?: readonly Key[];
  scaleY?: readonly Key[];
  opacity?: readonly Key[];
  /** Times are parts of the animation (0 to 1) instead of seconds. */
  relative?: boolean;
}

/** Moves by key values; outside its keys a channel keeps the nearest one. */
export function keys({
  x,
  y,
  angle,
  stretch: long,
  scale,
  scaleX,
  scaleY,
  opacity,
  relative,
}: Channels): Motion {
  return (pose, time, length) => {
    const at = relative ? time / length : time;
    if (x) pose.x += valueAt(x, at);
    if (y) pose.y += valueAt(y, at);
    if (angle) pose.angle += valueAt(angle, at);
    if (long) stretch(pose, valueAt(long, at));
    if (scale) {
      const size = valueAt(scale, at);
      pose.scaleX *= size;
      pose.scaleY *= size;
    }
    if (scaleX) pose.scaleX *= valueAt(scaleX, at);
    if (scaleY) pose.scaleY *= valueAt(scaleY, at);
    if (opacity) pose.opacity *= valueAt(opacity, at);
  };
}

function valueAt(list: readonly Key[], time: number): number {
  let [from, value] = list[0]!;
  for (const [at, next, ease = 'sineInOut'] of list) {
    if (at > time)
      return time <= from ? value : value + (next - value) * easing[ease]((time - from) / (at - from));
    from = at;
    value = next;
  }
  return value;
}

/** Runs motions in a part of the animation (seconds) as if it were all; before and after they stand still. */
export function during(from: number, to: number, ...motions: Motion[]): Motion {
  const length = to - from;
  const motion: Motion = (pose, time) => {
    const within = Math.max(0, Math.min(length, time - from));
    for (const inner of motions) inner(pose, within, length);
  };
  return Object.assign(motion, { pictures: motions.flatMap((inner) => inner.pictures ?? []) });
}
