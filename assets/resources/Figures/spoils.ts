import type { PicturePath } from '#engine/assets/pictures';
import { drift, figure, keys, loop, once, swap } from '#engine/figures/art';
import { burst } from './parts/burst.ts';

const STARS: PicturePath[] = [
  'Texture/effects/star-gold',
  'Texture/effects/star-pink',
  'Texture/effects/star-blue',
];

/** The first card waits for the box to fall from above. */
const FALL = 0.7;
const RISE = 0.5;
const READY = 0.75;

/** The lid springs open at a moment, and half a second later a card flies out of it. */
function opening(at: number) {
  const stars = burst('star', {
    pictures: STARS,
    count: 14,
    reach: 330,
    from: at + RISE,
    to: at + 1.5,
    y: 120,
  });
  const flies = at + RISE;
  return {
    box: [
      swap(
        [0, 'Texture/PageHomeNewDecoration/img_box_ready'],
        [at, 'Texture/PageHomeNewDecoration/img_box_open'],
      ),
      keys({
        stretch: [
          [at - 0.1, 0],
          [at, -0.2, 'sineOut'],
          [at + 0.14, 0.16, 'quadOut'],
          [at + 0.36, 0],
        ],
      }),
    ],
    card: keys({
      y: [
        [flies, -260],
        [flies + 0.35, 30, 'quadOut'],
        [flies + READY, 0],
      ],
      scale: [
        [flies, 0.2],
        [flies + 0.4, 1.06, 'quadOut'],
        [flies + READY, 1],
      ],
      scaleX: [
        [flies, 1],
        [flies + 0.14, 0.05],
        [flies + 0.28, 1],
        [flies + 0.42, 0.05],
        [flies + 0.56, 1],
      ],
      opacity: [
        [flies, 0],
        [flies + 0.06, 1],
      ],
    }),
    light: keys({
      opacity: [
        [flies + 0.3, 0],
        [flies + 0.7, 1],
      ],
      scale: [
        [flies + 0.3, 0.4],
        [flies + 0.8, 1, 'backOut'],
      ],
    }),
    stars: stars.moves,
  };
}

/** The card goes back into the box, which shuts. */
const closing = {
  card: keys({
    y: [
      [0, 0],
      [0.2, -260, 'quadIn'],
    ],
    scale: [
      [0, 1],
      [0.2, 0.2, 'quadIn'],
    ],
    opacity: [
      [0.14, 1],
      [0.2, 0],
    ],
  }),
  light: keys({
    opacity: [
      [0, 1],
      [0.15, 0],
    ],
  }),
  box: swap(
    [0, 'Texture/PageHomeNewDecoration/img_box_open'],
    [0.2, 'Texture/PageHomeNewDecoration/img_box_ready'],
  ),
};

const { parts } = burst('star', { pictures: STARS, count: 14, reach: 0, from: 0, to: 1, y: 120 });
const [first, next] = [opening(FALL), opening(0.1)];

/** The treasure box of a knowledge point, and above it what it gives: one card after another. */
export default figure({
  parts: {
    light: { picture: 'Texture/ui/burst', y: 170, scale: 1.5 },
    box: { picture: 'Texture/PageHomeNewDecoration/img_box_open', anchorY: 0.2, y: -190, scale: 1.35 },
    ...(parts as Record<string, never>),
    card: { picture: 'Texture/spoils/coin', y: 170 },
  },
  skins: {
    coin: { card: { picture: 'Texture/spoils/coin' } },
    award: { card: { picture: 'Texture/spoils/award' } },
    report: { card: { picture: 'Texture/spoils/report' } },
  },
  awaited: { in: [], open: [] },
  animations: {
    in: once(2, {
      light: first.light,
      card: first.card,
      box: [
        ...first.box,
        keys({
          y: [
            [0, 900],
            [0.34, 0, 'quadIn'],
            [0.44, 36, 'quadOut'],
            [0.54, 0, 'quadIn'],
          ],
        }),
      ],
      ...first.stars,
    }),
    open: once(1.4, { light: next.light, card: next.card, box: next.box, ...next.stars }),
    away: once(0.25, closing),
    loop: loop(3, {
      light: keys({
        angle: [
          [0, 0],
          [3, 30, 'linear'],
        ],
      }),
      card: drift(0, 8),
    }),
  },
});
