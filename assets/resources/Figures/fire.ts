import { figure, keys, loop, type Motion, once, type Part } from '#engine/figures/art';
import { character } from './parts/character.ts';
import type { Moves } from './parts/moves.ts';

const FLAMES = [
  [-54, 0.3],
  [52, 0.34],
  [-28, 0.42],
  [26, 0.38],
  [0, 0.32],
] as const;

const parts: Record<string, Part<string>> = Object.assign(
  {},
  ...FLAMES.map(([x, scale], i) =>
    character<string>('kicker', { [`flame${i}`]: { draw: 'flame', x, y: -4, scale } }),
  ),
);

const flicker =
  (i: number): Motion =>
  (pose, time) => {
    const beat = Math.sin(time * 4 * Math.PI + i * 1.7) * 0.13 + Math.sin(time * 8 * Math.PI + i) * 0.05;
    pose.scaleY *= 1 + beat;
    pose.angle += beat * 30;
  };
const all = (...motions: Motion[]): Moves =>
  Object.fromEntries(FLAMES.map((_, i) => [`flame${i}`, [flicker(i), ...motions]]));

/** Power at the kicker's feet. */
export default figure<string, 'right_in' | 'right_loop' | 'right_kick'>({
  parts,
  awaited: { right_in: [], right_kick: [] },
  animations: {
    right_in: once(
      0.5,
      all(
        keys({
          scale: [
            [0, 0],
            [0.3, 1.25, 'backOut'],
            [0.5, 1],
          ],
        }),
      ),
    ),
    right_loop: loop(1, all()),
    right_kick: once(
      0.6,
      all(
        keys({
          scale: [
            [0, 1],
            [0.12, 1.5, 'quadOut'],
            [0.6, 0, 'quadIn'],
          ],
          x: [
            [0, 0],
            [0.6, 90, 'quadOut'],
          ],
          opacity: [
            [0.3, 1],
            [0.6, 0],
          ],
        }),
      ),
    ),
  },
});
