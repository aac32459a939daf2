import type { PicturePath } from '#engine/assets/pictures';
import type { Motion, Part } from '#engine/figures/art';

interface Burst {
  pictures: readonly PicturePath[];
  count: number;
  /** How far they fly, and how much one differs from the next. */
  reach: number;
  /** Seconds. */
  from: number;
  to: number;
  scale?: number;
  /** How far they sink in the end. */
  fall?: number;
  /** Long ones point away from the middle, others tumble. */
  pointed?: boolean;
  /** Where they begin. */
  x?: number;
  y?: number;
  /** Of the first one, and all of them, in degrees; a full round by default. */
  turn?: number;
  round?: number;
}

const easeOut = (part: number) => 1 - (1 - part) ** 3;

/** Things that fly apart from one place: parts and their motions by name, for a figure that has them all. */
export function burst(
  name: string,
  options: Burst,
): { parts: Record<string, Part>; moves: Record<string, Motion> } {
  const { pictures, count, reach, from, to, scale = 1, fall = 60, pointed, x = 0, y = 0 } = options;
  const { turn = 90, round = 360 } = options;
  const parts: Record<string, Part> = {};
  const moves: Record<string, Motion> = {};
  for (let i = 0; i < count; i++) {
    const angle = turn + (round * i) / (round < 360 ? Math.max(1, count - 1) : count);
    const far = reach * [1, 0.72, 0.9, 0.62][i % 4]!;
    const [dx, dy] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
    parts[`${name}${i}`] = {
      picture: pictures[i % pictures.length]!,
      x,
      y,
      scale: scale * [1, 0.8, 0.9][i % 3]!,
      opacity: 0,
      ...(pointed && { angle: angle - 90 }),
    };
    moves[`${name}${i}`] = (pose, time) => {
      const part = (time - from) / (to - from);
      if (part <= 0 || part >= 1) return;
      const way = easeOut(part);
      pose.x += dx * far * way;
      pose.y += dy * far * way - fall * part * part;
      pose.opacity = Math.min(1, part * 12, (1 - part) * 2.6);
      const size = 0.4 + 0.6 * Math.min(1, part * 5);
      pose.scaleX *= size;
      pose.scaleY *= size * (pointed ? 1.15 - 0.6 * part : 1);
      if (!pointed) pose.angle += (i % 2 ? 260 : -220) * part;
    };
  }
  return { parts, moves };
}
