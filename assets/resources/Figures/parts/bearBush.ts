import type { Motion, Part } from '#engine/figures/art';
import { carried } from './bear.ts';
import { burst } from './burst.ts';
import type { Moves } from './moves.ts';

const bush = { picture: 'Texture/bear/bush', anchorY: 1 / 7 } as const;

export const bushAt = (x: number, y: number, scale = 1) => ({ ...bush, x, y, scale }) as const;

/** What the found bear stands before. */
export const thicket = { bushLeft: bushAt(-170, 44, 0.92), bushRight: bushAt(176, 52) } as const;

/** Puts a part somewhere else than the figure has it. */
export const put =
  (x: number, y: number, scale = 1): Motion =>
  (pose) => {
    pose.x += x;
    pose.y += y;
    pose.scaleX *= scale;
    pose.scaleY *= scale;
  };

const { parts, moves } = burst('leaf', {
  pictures: ['Texture/effects/leaf', 'Texture/effects/leaf-light'],
  count: 8,
  reach: 230,
  from: 0.12,
  to: 1.08,
  turn: 12,
  round: 156,
  fall: 200,
});

/** For figures in which `leavesFly` is played. */
export const leafParts: Record<string, Part<string>> = { leaves: {}, ...carried(parts, 'leaves') };

/** Leaves fly up where something jumps out of a bush or into it. */
export const leavesFly = (at: number, x: number, y: number, scale = 1): Moves => ({
  leaves: put(x, y, scale),
  ...Object.fromEntries(
    Object.entries(moves).map(([name, fly]) => {
      const later: Motion = (pose, time, length) => fly(pose, time - at, length);
      return [name, later];
    }),
  ),
});
