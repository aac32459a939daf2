import {
  breathe,
  drift,
  during,
  figure,
  hop,
  hopShadow,
  keys,
  loop,
  type Motion,
  once,
  squash,
  sway,
} from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { mascotParts, wear } from './parts/mascot.ts';
import { arms, type Bean, eyes, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

/** When the star lands in its hands. */
const CATCH = 0.62;
const confetti = burst('confetti', {
  pictures: [
    'Texture/art/confetti-a',
    'Texture/art/confetti-b',
    'Texture/art/confetti-c',
    'Texture/effects/star-gold',
  ],
  count: 18,
  reach: 360,
  from: CATCH + 0.04,
  to: CATCH + 1.1,
  y: 250,
  turn: 6,
  round: 168,
  fall: 260,
});
const turn: Motion = (pose, time, length) => {
  pose.angle += (30 * time) / length;
};
const UP = 112;

/** The bean catches the level's star and holds it up. */
export default figure({
  parts: {
    light: { picture: 'Texture/ui/burst', y: 190, scale: 1.7 },
    ...mascotParts,
    star: { in: 'root', picture: 'Texture/ui/star', y: 282, scale: 1.7 },
    ...confetti.parts,
  } as Parts<Bean | 'light' | 'star'>,
  awaited: { animation: [] },
  animations: {
    animation: once(1.8, {
      light: keys({
        scale: [
          [CATCH, 0],
          [CATCH + 0.35, 1.1, 'backOut'],
          [1.8, 1],
        ],
      }),
      shadow: during(CATCH + 0.2, 1.3, hopShadow(0.35)),
      root: [
        keys({
          scale: [
            [0, 0.2],
            [0.28, 1.08, 'backOut'],
            [0.42, 1],
          ],
        }),
        during(CATCH + 0.2, 1.3, hop(70)),
      ],
      body: [
        keys({
          stretch: [
            [CATCH - 0.04, 0.05],
            [CATCH + 0.08, -0.16, 'quadOut'],
            [CATCH + 0.24, 0],
          ],
        }),
        during(CATCH + 0.2, 1.3, squash(0.1)),
      ],
      star: keys({
        y: [
          [0.2, 620],
          [CATCH, 0, 'quadIn'],
          [CATCH + 0.08, -26, 'quadOut'],
          [CATCH + 0.24, 0],
        ],
        opacity: [
          [0.2, 0],
          [0.24, 1],
        ],
        angle: [
          [0.2, 200],
          [CATCH, 0, 'linear'],
        ],
      }),
      ...leaves(CATCH, 1.7, 28),
      ...arms([0, 20], [0.36, 96, 'backOut'], [CATCH, UP], [CATCH + 0.1, 98], [CATCH + 0.24, UP], [1.8, UP]),
      ...eyes(wear('eye-happy', CATCH)),
      mouth: [wear('mouth-round', 0.3, CATCH), wear('mouth-open', CATCH)],
      ...confetti.moves,
    }),
    animation2: loop(3, {
      light: turn,
      body: [breathe(0.025, { times: 3 }), sway(3)],
      star: [drift(0, 7, { times: 3, late: 0.1 }), sway(6, { late: 0.1 })],
      stem: sway(5, { times: 3, late: 0.15 }),
      leafLeft: sway(9, { times: 3, late: 0.25 }),
      leafRight: sway(-9, { times: 3, late: 0.3 }),
      ...arms([0, UP], [0.75, UP - 7], [1.5, UP], [2.25, UP - 7], [3, UP]),
      ...eyes(wear('eye-happy', 0.6, 2.4)),
      mouth: wear('mouth-open'),
    }),
  },
});
