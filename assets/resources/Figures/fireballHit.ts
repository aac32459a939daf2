import { during, figure, keys, once } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import type { Parts } from './parts/puppet.ts';

const embers = burst('ember', {
  pictures: ['Texture/weather/ember', 'Texture/effects/star-gold', 'Texture/effects/spark-gold'],
  count: 15,
  reach: 210,
  from: 0.02,
  to: 0.7,
  fall: 70,
});
const smoke = burst('smoke', {
  pictures: ['Texture/effects/puff'],
  count: 6,
  reach: 90,
  from: 0.1,
  to: 0.85,
  fall: -50,
  scale: 0.9,
});

/** A fireball bursts into sparks. */
export default figure({
  parts: {
    ...smoke.parts,
    flash: { picture: 'Texture/effects/flash' },
    ring: { picture: 'Texture/effects/ring' },
    ...embers.parts,
  } as Parts<'flash' | 'ring'>,
  awaited: { '1111': [] },
  animations: {
    '1111': once(0.9, {
      flash: during(
        0,
        0.4,
        keys({
          relative: true,
          scale: [
            [0, 0.4],
            [0.3, 1.7],
            [1, 2],
          ],
          opacity: [
            [0, 1],
            [0.4, 0.9],
            [1, 0],
          ],
        }),
      ),
      ring: during(
        0,
        0.5,
        keys({
          relative: true,
          scale: [
            [0, 0.2],
            [1, 1.7, 'quadOut'],
          ],
          opacity: [
            [0, 1],
            [1, 0],
          ],
        }),
      ),
      ...smoke.moves,
      ...embers.moves,
    }),
  },
});
