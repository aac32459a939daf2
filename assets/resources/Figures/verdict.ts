import { during, figure, keys, type Motion, once, shake, swap, wobble } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { flare } from './parts/moves.ts';
import type { Parts } from './parts/puppet.ts';

const stars = burst('star', {
  pictures: [
    'Texture/effects/star-gold',
    'Texture/effects/spark-gold',
    'Texture/effects/star-pink',
    'Texture/effects/spark-green',
  ],
  count: 12,
  reach: 210,
  from: 0.14,
  to: 0.9,
  fall: 60,
  pointed: true,
});

const seen =
  (from: number, to = Number.POSITIVE_INFINITY): Motion =>
  (pose, time) => {
    pose.opacity = Math.max(0, Math.min(1, (time - from) * 14, (to - time) * 7));
  };
const hidden = { opacity: 0 } as const;
const END = 1.3;

type Name = 'ring' | 'badge' | 'leafLeft' | 'leafRight' | 'sign';

/** The mark over a judged question: gone again when it ends. */
export default figure({
  parts: {
    ...stars.parts,
    ring: { picture: 'Texture/effects/ring', ...hidden },
    leafLeft: {
      in: 'badge',
      picture: 'Texture/mascot/leaf-left',
      x: -2,
      y: 92,
      anchorX: 0.92,
      anchorY: 0.3,
      scale: 1.1,
      ...hidden,
    },
    leafRight: {
      in: 'badge',
      picture: 'Texture/mascot/leaf-right',
      x: 2,
      y: 92,
      anchorX: 0.06,
      anchorY: 0.2,
      scale: 1.1,
      ...hidden,
    },
    badge: { picture: 'Texture/party/right', anchorY: 0.51, ...hidden },
    sign: { in: 'badge', picture: 'Texture/party/tick', ...hidden },
  } as Parts<Name>,
  awaited: { right: [], wrong: [] },
  animations: {
    /** Pops up, its leaves spring open, stars fly. */
    right: once(END, {
      ring: [
        flare(0.12, 0.5),
        keys({
          scale: [
            [0.12, 0.7],
            [0.62, 1.6, 'quadOut'],
          ],
        }),
      ],
      badge: [
        seen(0, END),
        keys({
          scale: [
            [0, 0.2],
            [0.22, 1.16, 'backOut'],
            [0.4, 0.97],
            [0.54, 1],
            [END - 0.2, 1],
            [END, 0.7, 'sineIn'],
          ],
          angle: [
            [0, -24],
            [0.24, 7],
            [0.42, -3],
            [0.56, 0],
          ],
        }),
      ],
      sign: [
        seen(0.1),
        keys({
          scale: [
            [0.1, 0.3],
            [0.34, 1.2, 'backOut'],
            [0.5, 1],
          ],
        }),
      ],
      leafLeft: [
        seen(0.16),
        keys({
          angle: [
            [0.16, -70],
            [0.42, 8, 'backOut'],
            [0.7, 0],
          ],
        }),
      ],
      leafRight: [
        seen(0.16),
        keys({
          angle: [
            [0.16, 70],
            [0.42, -8, 'backOut'],
            [0.7, 0],
          ],
        }),
      ],
      ...stars.moves,
    }),
    /** Comes more quietly, shakes its head and tips over. */
    wrong: once(END, {
      badge: [
        swap([0, 'Texture/party/wrong']),
        seen(0, END),
        keys({
          scale: [
            [0, 0.4],
            [0.2, 0.9, 'backOut'],
            [END - 0.25, 0.88],
            [END, 0.6, 'sineIn'],
          ],
          y: [
            [END - 0.3, 0],
            [END, -46, 'sineIn'],
          ],
          angle: [
            [0.86, 0],
            [END, -26, 'sineIn'],
          ],
        }),
        during(0.2, 0.85, shake(-20, 3), wobble(9, 3)),
      ],
      sign: [swap([0, 'Texture/party/cross']), seen(0.04)],
      leafLeft: [seen(0.1), keys({ angle: [[0, 40]] })],
      leafRight: [seen(0.1), keys({ angle: [[0, -56]] })],
    }),
  },
});
