import { figure, keys, once } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { flare } from './parts/moves.ts';
import type { Parts } from './parts/puppet.ts';

const sparks = burst('spark', {
  pictures: ['Texture/effects/spark-gold', 'Texture/effects/star-gold'],
  count: 9,
  reach: 150,
  from: 0.28,
  to: 0.9,
  turn: 0,
  round: 180,
  fall: 40,
  pointed: true,
  scale: 0.8,
});

/** Where a bolt meets the ground. */
export default figure({
  parts: {
    ring: { picture: 'Texture/effects/ring', scaleX: 0.9, scaleY: 0.28, opacity: 0 },
    flash: { picture: 'Texture/effects/flash', scaleY: 0.5, opacity: 0 },
    ...sparks.parts,
  } as Parts<'ring' | 'flash'>,
  awaited: { luolei: [] },
  animations: {
    luolei: once(0.95, {
      ring: [
        flare(0.28, 0.5),
        keys({
          scale: [
            [0.28, 0.3],
            [0.78, 1.6, 'quadOut'],
          ],
        }),
      ],
      flash: flare(0.28, 0.4),
      ...sparks.moves,
    }),
  },
});
