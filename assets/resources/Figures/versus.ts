import { breathe, during, figure, keys, once, shake } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { flare } from './parts/moves.ts';
import type { Parts } from './parts/puppet.ts';

/** When the letters meet. */
const CLASH = 0.5;
const END = 1.1;
const sparks = burst('spark', {
  pictures: ['Texture/effects/spark-gold', 'Texture/effects/star-gold', 'Texture/effects/spark-blue'],
  count: 16,
  reach: 330,
  from: CLASH,
  to: END,
  pointed: true,
});

/** Two sides meet, and between them a V and an S. What stands on a side hangs on "blue" or "red". */
export default figure({
  parts: {
    red: { picture: 'Texture/battle/versus-red', anchorY: 0.06 },
    blue: { picture: 'Texture/battle/versus-blue', anchorY: 0.94 },
    ...sparks.parts,
    flash: { picture: 'Texture/effects/flash', opacity: 0 },
    v: { picture: 'Texture/battle/versus-v', x: -84, y: 20 },
    s: { picture: 'Texture/battle/versus-s', x: 84, y: -20 },
  } as Parts<'red' | 'blue' | 'flash' | 'v' | 's'>,
  awaited: { animation: [] },
  animations: {
    animation: once(END, {
      blue: keys({
        x: [
          [0, -800],
          [0.3, 0, 'quadOut'],
        ],
      }),
      red: keys({
        x: [
          [0, 800],
          [0.3, 0, 'quadOut'],
        ],
      }),
      v: [
        keys({
          x: [
            [0.2, -620],
            [CLASH, 16, 'quadIn'],
            [CLASH + 0.16, 0],
          ],
          scale: [
            [0.2, 1.8],
            [CLASH, 1],
          ],
        }),
        during(CLASH, CLASH + 0.4, shake(10, 4)),
        breathe(0.02),
      ],
      s: [
        keys({
          x: [
            [0.2, 620],
            [CLASH, -16, 'quadIn'],
            [CLASH + 0.16, 0],
          ],
          scale: [
            [0.2, 1.8],
            [CLASH, 1],
          ],
        }),
        during(CLASH, CLASH + 0.4, shake(-10, 4)),
        breathe(0.02),
      ],
      flash: [
        flare(CLASH, 0.4),
        keys({
          scale: [
            [CLASH, 0.8],
            [CLASH + 0.4, 3, 'quadOut'],
          ],
        }),
      ],
      ...sparks.moves,
    }),
  },
});
