import { during, figure, grow, keys, type Motion, once } from '#engine/figures/art';
import { flare } from './parts/moves.ts';

const DOWN = 0.45;
const UP = 1.35;
const WAY = 330;

/** Three rings follow the fingertip and fade. */
const trail =
  (i: number): Motion =>
  (pose, time) => {
    const part = (time - DOWN - 0.12 * i) / (UP - DOWN);
    if (part <= 0 || part >= 1.12) return;
    const way = Math.min(1, part) ** 1.6;
    pose.x += WAY / 2 - WAY * way;
    pose.opacity = (0.62 - 0.18 * i) * Math.min(1, part * 5, Math.max(0, 1.12 - part) * 6);
  };
const dot = (scale: number) =>
  ({ picture: 'Texture/effects/dot', tint: '#ffb02e', scale, opacity: 0 }) as const;

/** A finger that turns a page: its tip wipes to the left over the figure's origin. */
export default figure({
  parts: {
    trail2: dot(1.1),
    trail1: dot(1.6),
    trail0: dot(2.1),
    ring: { picture: 'Texture/effects/ring', x: WAY / 2, opacity: 0, tint: '#ffb02e' },
    hand: {
      picture: 'Texture/home/finger',
      anchorX: 0.3,
      anchorY: 0.96,
      scale: 1.35,
      x: WAY / 2,
      opacity: 0,
    },
  },
  awaited: { LeftMove: [] },
  animations: {
    LeftMove: once(1.9, {
      trail0: trail(0),
      trail1: trail(1),
      trail2: trail(2),
      ring: [flare(DOWN, 0.5), during(DOWN, DOWN + 0.5, grow(0.15, 0.6, 'linear'))],
      hand: [
        (pose, time) => {
          pose.opacity = Math.max(0, Math.min(1, time * 7, (1.9 - time) * 4));
        },
        keys({
          x: [
            [0, 30],
            [DOWN - 0.05, 0, 'quadOut'],
            [DOWN + 0.1, 0],
            [UP, -WAY, 'quadInOut'],
            [1.9, -WAY - 26, 'quadOut'],
          ],
          y: [
            [0, -52],
            [DOWN, 0, 'quadIn'],
            [UP - 0.1, 0],
            [1.9, -46],
          ],
          scale: [
            [0, 1.1],
            [DOWN, 0.92, 'quadIn'],
            [UP - 0.1, 0.92],
            [1.7, 1.08],
          ],
          angle: [
            [0, -6],
            [DOWN, 4],
            [UP - 0.2, 14],
            [UP + 0.1, -4],
            [1.9, 0],
          ],
        }),
      ],
    }),
  },
});
