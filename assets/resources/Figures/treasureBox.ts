import { figure, keys, loop, once, swap } from '#engine/figures/art';
import { burst } from './parts/burst.ts';

const OPENS = 0.4;
const END = 1.1;

const coins = burst('coin', {
  pictures: ['Texture/ui/coin', 'Texture/effects/star-gold', 'Texture/effects/spark-gold'],
  count: 12,
  reach: 170,
  from: OPENS,
  to: END,
  scale: 0.45,
  turn: 20,
  round: 140,
  y: 20,
});

/** An earned treasure box on the map: it can't wait to be opened. */
export default figure({
  parts: {
    box: { picture: 'Texture/PageHomeNewDecoration/img_box_ready', anchorY: 0.2, y: -56 },
    ...(coins.parts as Record<string, never>),
  },
  awaited: { click: [] },
  animations: {
    unlock: loop(1.8, {
      box: keys({
        y: [
          [0, 0],
          [0.16, 26, 'quadOut'],
          [0.32, 0, 'quadIn'],
        ],
        angle: [
          [0.1, 0],
          [0.2, 6],
          [0.32, -5],
          [0.44, 4],
          [0.56, 0],
        ],
        stretch: [
          [0, 0],
          [0.08, 0.06],
          [0.32, 0],
          [0.4, -0.12, 'quadOut'],
          [0.56, 0],
          [1.2, 0.02],
          [1.8, 0],
        ],
      }),
    }),
    click: once(END, {
      box: [
        swap([OPENS, 'Texture/PageHomeNewDecoration/img_box_open']),
        keys({
          stretch: [
            [0, 0],
            [OPENS - 0.08, -0.22, 'sineOut'],
            [OPENS + 0.1, 0.18, 'quadOut'],
            [OPENS + 0.3, 0],
          ],
        }),
      ],
      ...coins.moves,
    }),
  },
});
