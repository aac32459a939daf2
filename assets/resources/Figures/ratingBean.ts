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
  wobble,
} from '#engine/figures/art';
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, type Bean, eyes, held, leaves } from './parts/play.ts';
import type { Parts } from './parts/puppet.ts';

const { armLeft, armRight, ...body } = mascotParts;

/** The left hand holds the board, the right one the pencil: turned inwards, so they don't bend. */
const HOLD = 42;
const holding = keys({ angle: [[0, HOLD]] });
const pencilUp = 96;
/** Only when it is raised: turned inwards the arm stays straight. */
const bendUp: Motion = (pose, time, length) => {
  if (pose.angle > 0) bend(pose, time, length);
};
const empty: Motion = keys({ opacity: [[0, 0]] });
const nothing = { board: empty, pencil: empty, tick: empty };

/** Asks where the child is to begin, and writes it down. */
export default figure({
  parts: {
    ...body,
    board: { in: 'body', picture: 'Texture/rating/board', x: -46, y: 4, angle: 7, scale: 0.94 },
    tick: { in: 'board', picture: 'Texture/rating/tick', x: -21, y: 18 },
    armLeft,
    pencil: held('Texture/rating/pencil', 'armRight', 0.72),
    armRight,
  } as Parts<Bean | 'board' | 'pencil' | 'tick'>,
  mix: 0.16,
  awaited: { sayhi: [], pick: [], mark: [] },
  animations: {
    /** Hi! */
    sayhi: once(2.1, {
      ...nothing,
      shadow: during(0, 0.66, hopShadow(0.36)),
      root: during(0, 0.66, hop(64)),
      body: [
        during(0, 0.66, squash(0.12)),
        keys({
          angle: [
            [0.5, 0],
            [0.8, -5],
            [1.7, -4],
            [2.1, 0],
          ],
        }),
        during(0.7, 2.1, breathe(0.018, { times: 2 })),
      ],
      ...leaves(0.4, 1.9, 24),
      armLeft: arm(-1, [0, 0], [0.3, 70, 'backOut'], [0.6, 14], [1.2, 24], [2.1, 0]),
      armRight: arm(
        1,
        [0, 0],
        [0.34, 112, 'backOut'],
        [0.62, 78],
        [0.84, 112],
        [1.06, 78],
        [1.28, 112],
        [1.5, 82],
        [1.9, 6],
        [2.1, 0],
      ),
      ...eyes(wear('eye-happy', 0.3, 1.3), blink(1.72)),
      mouth: [
        wear('mouth-open', 0.12, 0.62),
        wear('mouth-round', 0.7, 0.82),
        wear('mouth-open', 0.9, 1.16),
        wear('mouth-round', 1.24, 1.36),
        wear('mouth-open', 1.42, 1.86),
      ],
    }),

    /** Fetches board and pencil from behind its back. */
    pick: once(1.5, {
      tick: empty,
      board: keys({
        x: [
          [0.42, -62],
          [0.78, 0, 'backOut'],
        ],
        y: [
          [0.42, 44],
          [0.78, 0, 'backOut'],
        ],
        scale: [
          [0.42, 0],
          [0.78, 1, 'backOut'],
        ],
        angle: [
          [0.42, 70],
          [0.8, 0, 'backOut'],
        ],
      }),
      pencil: keys({
        scale: [
          [0.7, 0],
          [0.96, 1, 'backOut'],
        ],
      }),
      shadow: during(0.86, 1.4, hopShadow(0.24)),
      root: during(0.86, 1.4, hop(34)),
      body: [
        keys({
          angle: [
            [0, 0],
            [0.3, 10],
            [0.62, -4],
            [0.84, 4],
            [1.1, 0],
          ],
        }),
        during(0.86, 1.4, squash(0.09)),
      ],
      face: keys({
        x: [
          [0, 0],
          [0.24, -13],
          [0.5, -10],
          [0.72, 6],
          [1, 0],
        ],
      }),
      ...leaves(0.3, 1.5, 26),
      armLeft: keys({
        angle: [
          [0, 0],
          [0.3, -34],
          [0.46, -30],
          [0.78, HOLD, 'backOut'],
        ],
      }),
      armRight: arm(1, [0, 0], [0.5, 6], [0.7, 20], [0.94, 110, 'backOut'], [1.2, 90], [1.5, pencilUp]),
      ...eyes(blink(0.5), wear('eye-happy', 0.9, 1.36)),
      mouth: [wear('mouth-round', 0.2, 0.7), wear('mouth-open', 0.84, 1.4)],
    }),

    /** All ears, pencil at hand. */
    listen: loop(3, {
      tick: empty,
      body: [keys({ angle: [[0, 4]] }), breathe(0.016, { times: 2 }), sway(1.6)],
      face: [keys({ x: [[0, -3]], y: [[0, 2]] }), drift(3, 0)],
      board: [drift(0, 1.5, { times: 2, late: 0.15 }), sway(1, { late: 0.1 })],
      armLeft: [holding, sway(2, { times: 2, late: 0.1 })],
      armRight: [
        keys({
          angle: [
            [0, pencilUp],
            [0.9, pencilUp],
            [1.1, pencilUp + 14],
            [1.3, pencilUp],
            [1.5, pencilUp + 12],
            [1.75, pencilUp],
          ],
        }),
        bend,
      ],
      stem: [keys({ angle: [[0, 5]] }), sway(2.5, { times: 2, late: 0.12 })],
      leafLeft: [keys({ angle: [[0, -22]] }), during(0.8, 1.4, wobble(10, 2))],
      leafRight: [keys({ angle: [[0, 14]] }), during(0.9, 1.5, wobble(-10, 2))],
      ...eyes(blink(0.5, 2.3)),
    }),

    /** Puts its tick, nods, and the board is free again. */
    mark: once(1.6, {
      body: [
        keys({
          angle: [
            [0, 2],
            [0.24, 6],
            [0.86, 5],
            [1.06, -3],
            [1.6, 3],
          ],
        }),
        during(0.86, 1.5, squash(0.06)),
      ],
      face: keys({
        x: [
          [0, 0],
          [0.2, -10],
          [0.84, -10],
          [1.02, 2],
        ],
        y: [
          [0, 0],
          [0.2, -7],
          [0.84, -7],
          [1.02, 3],
          [1.2, -3],
          [1.36, 2],
          [1.6, 0],
        ],
      }),
      armLeft: holding,
      armRight: [
        keys({
          angle: [
            [0, pencilUp],
            [0.26, -104],
            [0.4, -96],
            [0.5, -108],
            [0.62, -94],
            [0.78, -112],
            [1.06, pencilUp + 10, 'backOut'],
            [1.6, pencilUp],
          ],
        }),
        bendUp,
      ],
      tick: keys({
        opacity: [
          [0, 0],
          [0.42, 0],
          [0.5, 1],
          [1.45, 1],
          [1.6, 0],
        ],
        scale: [
          [0.42, 0.3],
          [0.72, 1.25, 'backOut'],
          [0.86, 1],
        ],
      }),
      ...leaves(0.86, 1.6, 20),
      ...eyes(wear('eye-closed', 0.5, 0.6), wear('eye-happy', 0.9, 1.45)),
      mouth: [wear('mouth-round', 0.28, 0.8), wear('mouth-open', 0.9, 1.4)],
    }),
  },
});
