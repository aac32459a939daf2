import { drift, during, figure, keys, type Motion, once, sway } from '#engine/figures/art';
import { mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, held, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

/** When the bubble closes around the bean. */
const CAUGHT = 0.95;

const rise: Motion = keys({
  y: [
    [0, -420],
    [0.26, 16, 'quadOut'],
    [0.38, 0],
    [CAUGHT + 0.1, 0],
    [1.4, 90],
    [2, 1100, 'quadIn'],
  ],
});
const little =
  (from: number, aside: number): Motion =>
  (pose, time) => {
    const part = (time - from) / 0.8;
    if (part <= 0 || part >= 1) return;
    pose.opacity = Math.min(1, part * 5, (1 - part) * 5);
    pose.x += aside * part;
    pose.y += 190 * part;
  };
const bubble = { picture: 'Texture/party/bubble', x: 96, y: 150, scale: 0.16, opacity: 0 } as const;

/** Blows a soap bubble that grows and grows, and carries the bean away. */
export default figure({
  parts: {
    ...mascotParts,
    wand: held('Texture/party/wand', 'armRight', 0.74),
    bubble: { in: 'root', picture: 'Texture/party/bubble', x: 0, y: 126 },
    little1: bubble,
    little2: { ...bubble, scale: 0.11 },
    little3: { ...bubble, scale: 0.2 },
  } as Parts<Bean | 'bubble' | `little${1 | 2 | 3}`>,
  awaited: { play: [] },
  animations: {
    play: once(2, {
      shadow: keys({
        opacity: [
          [0.2, 0],
          [0.3, 1],
          [CAUGHT + 0.1, 1],
          [1.4, 0],
        ],
      }),
      root: [rise, during(CAUGHT, 2, drift(14, 0, { times: 1.5 }))],
      body: [
        keys({
          stretch: [
            [0.3, 0],
            [0.45, 0.07],
            [CAUGHT - 0.1, -0.07],
            [CAUGHT + 0.15, 0.05],
            [1.3, 0],
          ],
        }),
        during(CAUGHT, 2, sway(12, { times: 1.5 })),
      ],
      bubble: [
        keys({
          x: [
            [0.4, 92],
            [CAUGHT - 0.15, 150],
            [CAUGHT + 0.05, 0, 'sineInOut'],
          ],
          y: [
            [0.4, 0],
            [CAUGHT - 0.15, 20],
            [CAUGHT + 0.05, 0],
          ],
          scale: [
            [0.36, 0],
            [CAUGHT - 0.15, 0.62],
            [CAUGHT + 0.12, 1.12, 'backOut'],
            [1.3, 1.05],
          ],
        }),
      ],
      ...leaves(CAUGHT, 2, 26),
      armLeft: arm(-1, [0, 0], [CAUGHT, 10], [CAUGHT + 0.2, 104, 'backOut'], [1.5, 70], [1.8, 104], [2, 90]),
      armRight: arm(
        1,
        [0, 60],
        [0.4, 74],
        [CAUGHT, 74],
        [CAUGHT + 0.2, 106, 'backOut'],
        [1.5, 80],
        [1.8, 106],
        [2, 90],
      ),
      face: keys({
        x: [
          [0.2, 0],
          [0.4, 12],
          [CAUGHT, 12],
          [CAUGHT + 0.2, 0],
        ],
      }),
      ...eyes(wear('eye-closed', 0.4, CAUGHT - 0.1), wear('eye-happy', CAUGHT + 0.2)),
      mouth: [wear('mouth-round', 0.3, CAUGHT + 0.15), wear('mouth-open', CAUGHT + 0.15)],
      little1: little(0.5, 90),
      little2: little(0.7, 30),
      little3: little(0.85, 130),
    }),
  },
});
