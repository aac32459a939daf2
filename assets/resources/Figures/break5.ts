import {
  drift,
  during,
  figure,
  hop,
  hopShadow,
  keys,
  type Motion,
  once,
  squash,
  sway,
} from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, held, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

/** When the wand strikes, and the hat opens. */
const WAVE = 0.78;

const stars = burst('star', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/star-pink', 'Texture/effects/star-blue'],
  count: 12,
  reach: 260,
  from: WAVE,
  to: WAVE + 0.95,
  x: 150,
  y: 96,
  turn: 10,
  round: 160,
  fall: 130,
});

const rabbit: Motion = keys({
  y: [
    [WAVE + 0.04, -20],
    [WAVE + 0.4, 92, 'backOut'],
    [1.56, 74],
  ],
  opacity: [
    [WAVE + 0.04, 0],
    [WAVE + 0.08, 1],
  ],
  scale: [
    [WAVE + 0.04, 0.5],
    [WAVE + 0.36, 1],
  ],
});

/** Conjures a rabbit out of a hat. */
export default figure({
  parts: {
    ground: { picture: 'Texture/mascot/shadow', x: 150, y: -1 },
    inside: { in: 'hat', picture: 'Texture/party/hat-back', y: 98 },
    rabbit: { in: 'hat', picture: 'Texture/party/rabbit', y: 50 },
    hat: { x: 150, y: 0 },
    front: { in: 'hat', picture: 'Texture/party/hat-front', anchorY: 0.02 },
    ...mascotParts,
    wand: held('Texture/party/magic', 'armRight', 0.8),
    ...stars.parts,
  } as Parts<Bean | 'ground' | 'inside' | 'rabbit' | 'hat' | 'front' | 'wand'>,
  awaited: { play: [] },
  animations: {
    play: once(2, {
      ground: keys({
        scale: [
          [0, 0],
          [0.24, 1],
        ],
      }),
      hat: [
        keys({
          y: [
            [0, 520],
            [0.26, 0, 'quadIn'],
          ],
          stretch: [
            [0.24, 0.1],
            [0.32, -0.16, 'quadOut'],
            [0.48, 0.04],
            [0.58, 0],
            [WAVE - 0.02, 0],
            [WAVE + 0.06, -0.14],
            [WAVE + 0.2, 0.14],
            [WAVE + 0.4, 0],
          ],
        }),
      ],
      rabbit: [rabbit, during(1.2, 2, sway(6, { times: 2 })), during(1.2, 2, drift(0, 6, { times: 2 }))],
      shadow: [keys({ x: [[0, -60]] }), during(1.1, 1.8, hopShadow(0.3))],
      root: [
        keys({
          x: [[0, -60]],
          y: [
            [0, -420],
            [0.26, 18, 'quadOut'],
            [0.38, 0],
          ],
        }),
        during(1.1, 1.8, hop(60)),
      ],
      body: [
        keys({
          angle: [
            [0.3, 0],
            [0.52, 7],
            [WAVE, -7, 'backOut'],
            [1.1, 0],
          ],
        }),
        during(1.1, 1.8, squash(0.1)),
      ],
      face: keys({
        x: [
          [0.3, 0],
          [0.5, 9],
          [1.9, 9],
        ],
      }),
      ...leaves(WAVE, 2, 28),
      armLeft: arm(-1, [0, 0], [WAVE, 16], [WAVE + 0.2, 100, 'backOut'], [1.4, 70], [1.7, 104], [2, 86]),
      armRight: arm(1, [0, 20], [0.5, 112, 'backOut'], [0.62, 108], [WAVE, 52, 'quadIn'], [1, 60], [2, 56]),
      ...eyes(blink(0.44), wear('eye-happy', 1.06)),
      mouth: [wear('mouth-round', 0.4, WAVE + 0.2), wear('mouth-open', WAVE + 0.2)],
      ...stars.moves,
    }),
  },
});
