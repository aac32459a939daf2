import { figure, keys, type Motion, once } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { mascotParts, wear } from './parts/mascot.ts';
import { arms, type Bean, eyes, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

/** Touches the mushroom lightly, then so hard that it flies up. */
const FIRST = 0.34;
const SECOND = 0.84;
const THIRD = 1.72;
const CAP = 118;

const stars = burst('star', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/star-pink', 'Texture/effects/star-blue'],
  count: 9,
  reach: 230,
  from: SECOND,
  to: SECOND + 0.85,
  y: 120,
  turn: 5,
  round: 170,
  fall: 120,
});

/** Turns once about its own middle, high up. */
const somersault: Motion = (pose, time) => {
  const part = Math.max(0, Math.min(1, (time - SECOND - 0.26) / 0.5));
  const turn = 2 * Math.PI * part * part * (3 - 2 * part);
  pose.angle -= (turn * 180) / Math.PI;
  pose.x -= 112 * Math.sin(turn);
  pose.y += 112 * (1 - Math.cos(turn));
};

/** Bounces on a mushroom and turns a somersault. */
export default figure({
  parts: {
    ...stars.parts,
    mushroom: { picture: 'Texture/party/mushroom', anchorY: 0.04, scale: 1.25 },
    ...mascotParts,
    shadow: { opacity: 0 },
  } as Parts<Bean | 'mushroom'>,
  awaited: { play: [] },
  animations: {
    play: once(2, {
      mushroom: [
        keys({
          stretch: [
            [FIRST, 0],
            [FIRST + 0.07, -0.16, 'quadOut'],
            [FIRST + 0.2, 0.08],
            [SECOND, 0],
            [SECOND + 0.09, -0.38, 'quadOut'],
            [SECOND + 0.22, 0.24],
            [SECOND + 0.4, -0.12],
            [SECOND + 0.6, 0.04],
            [THIRD, 0],
            [THIRD + 0.08, -0.2, 'quadOut'],
            [THIRD + 0.24, 0.04],
          ],
          scale: [
            [0, 0.4],
            [0.22, 1, 'backOut'],
          ],
        }),
      ],
      root: [
        somersault,
        keys({
          y: [
            [0, CAP + 620],
            [FIRST, CAP, 'quadIn'],
            [FIRST + 0.07, CAP - 22, 'quadOut'],
            [(FIRST + SECOND) / 2 + 0.04, CAP + 120, 'quadOut'],
            [SECOND, CAP, 'quadIn'],
            [SECOND + 0.09, CAP - 56, 'quadOut'],
            [SECOND + 0.5, CAP + 330, 'quadOut'],
            [THIRD, CAP, 'quadIn'],
            [THIRD + 0.08, CAP - 26, 'quadOut'],
            [THIRD + 0.24, CAP, 'sineOut'],
          ],
        }),
      ],
      body: [
        keys({
          stretch: [
            [0, 0.14],
            [FIRST + 0.06, -0.14],
            [FIRST + 0.2, 0.08],
            [SECOND - 0.05, 0.08],
            [SECOND + 0.08, -0.26, 'quadOut'],
            [SECOND + 0.2, 0.2],
            [SECOND + 0.5, 0],
            [THIRD - 0.05, 0.1],
            [THIRD + 0.08, -0.18, 'quadOut'],
            [THIRD + 0.26, 0],
          ],
        }),
      ],
      ...leaves(0.3, 2, 30),
      ...arms(
        [0, 110],
        [FIRST, 70],
        [0.6, 112],
        [SECOND, 60],
        [SECOND + 0.2, 114, 'backOut'],
        [1.3, 100],
        [THIRD, 80],
        [2, 110],
      ),
      ...eyes(wear('eye-happy', SECOND + 0.1)),
      mouth: [wear('mouth-round', 0, SECOND), wear('mouth-open', SECOND)],
      ...stars.moves,
    }),
  },
});
