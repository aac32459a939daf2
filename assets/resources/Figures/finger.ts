import { figure, keys, loop } from '#engine/figures/art';
import { flare } from './parts/moves.ts';

/** When the finger touches. */
const TOUCH = 0.5;

/** Around what is tapped, which stays to be seen. */
const ripple = (from: number) => flare(from, 0.7, [0.42, 0.85]);

/** Taps on the figure's origin, again and again. */
export default figure({
  parts: {
    ring1: { picture: 'Texture/effects/ring', opacity: 0, tint: '#ffb02e' },
    ring2: { picture: 'Texture/effects/ring', opacity: 0, tint: '#ffb02e' },
    hand: { picture: 'Texture/home/finger', anchorX: 0.3, anchorY: 0.96, scale: 1.25 },
  },
  animations: {
    click: loop(1.5, {
      hand: keys({
        x: [
          [0, 26],
          [TOUCH, 0, 'quadIn'],
          [TOUCH + 0.16, 0],
          [1.1, 26],
          [1.5, 26],
        ],
        y: [
          [0, -34],
          [TOUCH, -2, 'quadIn'],
          [TOUCH + 0.16, -2],
          [1.1, -34],
          [1.5, -34],
        ],
        scale: [
          [0, 1.06],
          [TOUCH, 0.92, 'quadIn'],
          [TOUCH + 0.16, 0.92],
          [TOUCH + 0.4, 1.1],
          [1.5, 1.06],
        ],
        angle: [
          [0, -4],
          [TOUCH, 5],
          [1.1, -4],
        ],
      }),
      ring1: ripple(TOUCH),
      ring2: ripple(TOUCH + 0.16),
    }),
  },
});
