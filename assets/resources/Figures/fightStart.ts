import { during, figure, keys, type Motion, once, shake } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { flare } from './parts/moves.ts';
import type { Parts } from './parts/puppet.ts';

const CLASH = 0.42;
const END = 1.7;
const stars = burst('star', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/spark-gold', 'Texture/effects/spark-blue'],
  count: 16,
  reach: 340,
  from: CLASH,
  to: CLASH + 0.9,
  pointed: true,
  scale: 1.2,
});
const leave: Motion = keys({
  y: [
    [END - 0.32, 0],
    [END, 420, 'quadIn'],
  ],
  opacity: [
    [END - 0.16, 1],
    [END, 0],
  ],
});

/** A shield drops in, two swords clash on it, and the battle begins. */
export default figure({
  parts: {
    ...stars.parts,
    flash: { picture: 'Texture/effects/flash', opacity: 0 },
    shield: { picture: 'Texture/battle/shield', scale: 1.15 },
    swords: { in: 'shield', picture: 'Texture/battle/swords', y: 6 },
  } as Parts<'flash' | 'shield' | 'swords'>,
  awaited: { animation: [] },
  animations: {
    animation: once(END, {
      shield: [
        keys({
          scale: [
            [0, 0],
            [0.24, 1.12, 'backOut'],
            [0.36, 1],
            [CLASH + 0.06, 0.9, 'quadOut'],
            [CLASH + 0.24, 1.08, 'backOut'],
            [CLASH + 0.5, 1],
          ],
        }),
        during(CLASH, CLASH + 0.5, shake(12, 4)),
        leave,
      ],
      swords: [
        (pose, time) => {
          pose.opacity = Math.max(0, Math.min(1, (time - 0.24) * 12));
        },
        keys({
          scale: [
            [0.24, 2.6],
            [CLASH, 0.92, 'quadIn'],
            [CLASH + 0.16, 1.06],
            [CLASH + 0.3, 1],
          ],
          angle: [
            [0.24, -40],
            [CLASH, 0, 'quadIn'],
          ],
        }),
      ],
      flash: [
        flare(CLASH, 0.45),
        keys({
          scale: [
            [CLASH, 0.8],
            [CLASH + 0.45, 3.4, 'quadOut'],
          ],
        }),
      ],
      ...stars.moves,
    }),
  },
});
