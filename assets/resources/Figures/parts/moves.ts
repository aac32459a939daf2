import type { Motion } from '#engine/figures/art';

/** What the parts of a figure do, by their names. */
export type Moves = Record<string, Motion | readonly Motion[]>;

/** Several sets of moves at once. */
export function merge(...sets: Moves[]): Record<string, Motion[]> {
  const sum: Record<string, Motion[]> = {};
  for (const set of sets)
    for (const [part, motions] of Object.entries(set))
      sum[part] = [...(sum[part] ?? []), ...([motions].flat() as Motion[])];
  return sum;
}

/** Flashes up and fades within so many seconds, quickly growing from one size to the other; else it isn't there. */
export const flare =
  (from: number, seconds: number, [small, large] = [1, 1]): Motion =>
  (pose, time) => {
    const part = (time - from) / seconds;
    pose.opacity = part <= 0 || part >= 1 ? 0 : 1 - part;
    const size = small + (large - small) * Math.max(0, Math.min(1, part)) ** 0.6;
    pose.scaleX *= size;
    pose.scaleY *= size;
  };

/**
 * Moves that count only from one moment to another (seconds), repeated after `length`; `prefix` is put before the
 * names of their parts, where a whole animal is a part of another figure.
 */
export function within(
  moves: Moves,
  from: number,
  to: number,
  { length = to - from, prefix = '' }: { length?: number; prefix?: string } = {},
): Moves {
  const timed = (inner: Motion): Motion => {
    const motion: Motion = (pose, time) => {
      if (time >= from && time < to) inner(pose, (time - from) % length, length);
    };
    return Object.assign(motion, { pictures: inner.pictures });
  };
  return Object.fromEntries(
    Object.entries(moves).map(([part, motions]) => [
      prefix + part,
      ([motions].flat() as Motion[]).map(timed),
    ]),
  );
}
