import type { PicturePath } from '#engine/assets/pictures';
import { during, figure, keys, once, shake, wobble } from '#engine/figures/art';
import ranks from '../Texture/DanSpriteFrame/ranks.svg.ts';
import { burst } from './parts/burst.ts';
import { flare } from './parts/moves.ts';
import type { Parts } from './parts/puppet.ts';

/** When the medal has arrived. */
const ARRIVES = 0.55;

const stars = burst('star', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/spark-gold', 'Texture/effects/star-blue'],
  count: 14,
  reach: 300,
  from: ARRIVES,
  to: ARRIVES + 1,
  pointed: true,
  scale: 1.1,
});

const picture = (rank: string) => `Texture/DanSpriteFrame/${rank}` as PicturePath;

/** The medal of a big rank of the king battle: won or lost. */
export default figure({
  parts: {
    rays: { picture: 'Texture/ui/burst', scale: 0.9, opacity: 0 },
    ...stars.parts,
    flash: { picture: 'Texture/effects/flash', opacity: 0 },
    badge: { picture: picture('Bronze') },
  } as Parts<'rays' | 'flash' | 'badge'>,
  skins: Object.fromEntries(Object.keys(ranks).map((rank) => [rank, { badge: { picture: picture(rank) } }])),
  awaited: { sheng: [], jiang: [] },
  animations: {
    /** Comes up from far below, turns once and shines. */
    sheng: once(2, {
      badge: [
        keys({
          y: [
            [0, -620],
            [ARRIVES, 30, 'quadOut'],
            [ARRIVES + 0.25, 0],
          ],
          scale: [
            [0, 0.5],
            [ARRIVES, 1.3, 'quadOut'],
            [ARRIVES + 0.2, 0.94],
            [ARRIVES + 0.4, 1],
          ],
          angle: [
            [0, -200],
            [ARRIVES, 0, 'quadOut'],
          ],
        }),
      ],
      flash: [
        flare(ARRIVES, 0.5),
        keys({
          scale: [
            [ARRIVES, 0.8],
            [ARRIVES + 0.5, 3, 'quadOut'],
          ],
        }),
      ],
      rays: (pose, time) => {
        pose.opacity = Math.max(0, Math.min(0.9, (time - ARRIVES) * 3));
        pose.angle += 24 * time;
      },
      ...stars.moves,
    }),
    /** Comes loose, swings and drops out of sight. */
    jiang: once(1.5, {
      badge: [
        during(0, 0.5, shake(8, 4)),
        during(0.3, 0.9, wobble(-18, 2)),
        keys({
          y: [
            [0.8, 0],
            [0.9, 16, 'quadOut'],
            [1.4, -520, 'quadIn'],
          ],
          opacity: [
            [1.1, 1],
            [1.4, 0],
          ],
        }),
      ],
    }),
  },
});
