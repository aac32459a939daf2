import {
  breathe,
  drift,
  during,
  figure,
  hop,
  hopShadow,
  type Key,
  keys,
  type Look,
  loop,
  type Motion,
  once,
  shake,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import places from '../Texture/restaurant/parts.json' with { type: 'json' };
import { faceParts } from './parts/face.ts';
import { blink, wear } from './parts/mascot.ts';
import { bare, pieces } from './parts/pieces.ts';

const piece = pieces('restaurant', places);
const foot = bare(piece('foot-red'));
const hand = bare(piece('hand-red', 'ball-red'));

const look = (coat: 'red' | 'blue' | 'yellow'): Record<string, Look> => ({
  ball: { picture: `Texture/restaurant/ball-${coat}` },
  top: { picture: `Texture/restaurant/top-${coat}` },
  footLeft: { picture: `Texture/restaurant/foot-${coat}` },
  footRight: { picture: `Texture/restaurant/foot-${coat}` },
  handLeft: { picture: `Texture/restaurant/hand-${coat}` },
  handRight: { picture: `Texture/restaurant/hand-${coat}` },
});

const LIMBS = ['top', 'footLeft', 'footRight', 'handLeft', 'handRight'] as const;
const size = (...scale: Key[]): Motion => keys({ scale });
const limbs = (motion: Motion) => Object.fromEntries(LIMBS.map((name) => [name, motion]));

/** Rolled up: only a ball with a face. */
const curled = limbs(size([0, 0]));
const empty = { dish: size([0, 0]) };

/** How far it comes in and goes out. */
const FAR = 640;

/** Flat on landing, long in flight; one bounce after the other. */
function bounces(...landings: number[]): Motion {
  return keys({
    stretch: [
      [0, 0.08],
      ...landings.flatMap((at, i): Key[] => [
        [at - 0.05, 0.1],
        [at + 0.04, -0.22 + 0.05 * i, 'quadOut'],
        [at + 0.18, 0.1],
      ]),
      [landings.at(-1)! + 0.32, 0],
    ],
  });
}

const GRASP = 0.42;

/** A ball of fur that is hungry; 230 high. The food that it gets stands on `ld_panzi`. */
export default figure({
  parts: {
    shadow: { picture: 'Texture/mascot/shadow', y: -1 },
    root: {},
    top: { in: 'ball', ...bare(piece('top-red', 'ball-red')) },
    ball: { in: 'root', ...bare(piece('ball-red')) },
    face: { in: 'ball', y: 10, scale: 1.06 },
    ...faceParts,
    footLeft: { in: 'root', ...foot },
    footRight: { in: 'root', ...foot, x: -foot.x!, scaleX: -1 },
    dish: { in: 'root', picture: 'Texture/restaurant/platter', y: 226 },
    ld_panzi: { in: 'dish', y: 22, scale: 0.56 },
    handLeft: { in: 'ball', ...hand },
    handRight: { in: 'ball', ...hand, x: -hand.x!, scaleX: -1 },
  },
  skins: { red: look('red'), blue: look('blue'), yellow: look('yellow') },
  awaited: { in: [], transformation: [], right: [], wrong: [], skip: [], out1: [], out2: [] },
  animations: {
    /** Bounces in from the right, rolled up; it touches down 0.8 s after it came. */
    in: once(1.9, {
      ...curled,
      ...empty,
      shadow: keys({
        x: [
          [0, FAR],
          [0.8, 270, 'linear'],
          [1.45, 0, 'linear'],
        ],
        scale: [
          [0.4, 0.6],
          [0.8, 1, 'quadIn'],
          [1.1, 0.7, 'quadOut'],
          [1.45, 1, 'quadIn'],
        ],
      }),
      root: [
        keys({
          x: [
            [0, FAR],
            [0.8, 270, 'linear'],
            [1.45, 0, 'linear'],
          ],
          y: [
            [0, 90],
            [0.36, 190, 'quadOut'],
            [0.8, 0, 'quadIn'],
            [1.12, 96, 'quadOut'],
            [1.45, 0, 'quadIn'],
          ],
        }),
        bounces(0.8, 1.45),
      ],
      ball: keys({
        angle: [
          [0, -720],
          [1.45, 0, 'linear'],
          [1.6, 10],
          [1.78, -4],
          [1.9, 0],
        ],
      }),
      eyeLeft: wear('eye-happy', 0, 1.5),
      eyeRight: wear('eye-happy', 0, 1.5),
      mouth: wear('mouth-open', 0, 1.6),
    }),

    /** Arms, feet and all come out. */
    transformation: once(0.95, {
      ...empty,
      shadow: hopShadow(0.35),
      root: [hop(84), squash(0.16)],
      ball: keys({
        angle: [
          [0.2, 0],
          [0.62, 360, 'sineInOut'],
        ],
      }),
      top: size([0.4, 0], [0.7, 1, 'backOut']),
      footLeft: size([0.3, 0], [0.55, 1, 'backOut']),
      footRight: size([0.34, 0], [0.59, 1, 'backOut']),
      handLeft: [size([0.36, 0], [0.62, 1, 'backOut']), during(0.5, 0.95, wobble(24, 2))],
      handRight: [size([0.4, 0], [0.66, 1, 'backOut']), during(0.52, 0.95, wobble(-24, 2))],
      eyeLeft: wear('eye-happy', 0.12, 0.74),
      eyeRight: wear('eye-happy', 0.12, 0.74),
      mouth: wear('mouth-open', 0.12, 0.8),
    }),

    /** At the front: rubs its belly and looks up to the cook. */
    idle: loop(3.2, {
      ...empty,
      root: breathe(0.022, { times: 2 }),
      ball: sway(1.6),
      top: [sway(4, { times: 2, late: 0.15 }), breathe(0.04, { times: 2, late: 0.2 })],
      face: [keys({ x: [[0, -5]], y: [[0, 4]] }), drift(3, 1)],
      handLeft: [keys({ angle: [[0, 26]] }), sway(9, { times: 4 })],
      handRight: sway(5, { times: 2, late: 0.2 }),
      footRight: keys({
        angle: [
          [1.6, 0],
          [1.75, 16],
          [1.9, 0],
          [2.05, 16],
          [2.2, 0],
        ],
      }),
      eyeLeft: blink(0.7, 2.5),
      eyeRight: blink(0.7, 2.5),
    }),

    /** In the queue: rolled up, rocks and looks whether it is its turn. */
    idle2: loop(3, {
      ...curled,
      ...empty,
      root: breathe(0.03, { times: 2 }),
      ball: sway(6),
      face: [
        keys({
          x: [
            [0, 0],
            [0.5, -9],
            [1.4, -9],
            [1.8, 6],
            [2.5, 6],
            [3, 0],
          ],
        }),
        drift(0, 1.5, { times: 2 }),
      ],
      eyeLeft: blink(0.35, 1.65),
      eyeRight: blink(0.35, 1.65),
    }),

    /** Catches the plate, and dances below it. */
    right: once(2, {
      shadow: [during(0.7, 1.3, hopShadow(0.35)), during(1.25, 1.85, hopShadow(0.3))],
      root: [
        keys({
          stretch: [
            [0, 0],
            [GRASP - 0.12, 0.1],
            [GRASP + 0.06, -0.17, 'quadOut'],
            [GRASP + 0.26, 0],
          ],
        }),
        during(0.7, 1.3, hop(58), squash(0.1)),
        during(1.25, 1.85, hop(46), squash(0.09)),
      ],
      ball: [during(0.7, 1.3, sway(5)), during(1.25, 1.85, sway(-5))],
      top: during(GRASP, 1.95, wobble(14, 4)),
      dish: [
        size([0, 0], [0.04, 1]),
        keys({
          x: [
            [0, 75],
            [GRASP, 0, 'sineOut'],
          ],
          y: [
            [0, 286],
            [GRASP, 0, 'quadIn'],
            [GRASP + 0.07, -20, 'quadOut'],
            [GRASP + 0.26, 4],
            [GRASP + 0.4, 0],
          ],
          angle: [
            [0, -16],
            [GRASP, 5],
            [GRASP + 0.2, -3],
            [GRASP + 0.4, 0],
          ],
        }),
        during(0.7, 1.85, sway(3, { times: 2 })),
      ],
      handLeft: keys({
        angle: [
          [0, 0],
          [0.26, -118, 'backOut'],
        ],
        y: [
          [0, 0],
          [0.26, 82, 'backOut'],
        ],
        x: [
          [0, 0],
          [0.26, 20],
        ],
      }),
      handRight: keys({
        angle: [
          [0, 0],
          [0.26, 118, 'backOut'],
        ],
        y: [
          [0, 0],
          [0.26, 82, 'backOut'],
        ],
        x: [
          [0, 0],
          [0.26, -20],
        ],
      }),
      footLeft: [during(0.7, 1.3, sway(-16)), during(1.25, 1.85, sway(-16))],
      footRight: [during(0.7, 1.3, sway(16)), during(1.25, 1.85, sway(16))],
      face: keys({
        y: [
          [0, 8],
          [GRASP, 12],
          [GRASP + 0.2, 0],
        ],
      }),
      eyeLeft: wear('eye-happy', GRASP),
      eyeRight: wear('eye-happy', GRASP),
      mouth: wear('mouth-open', 0.1),
    }),

    /** Not that one! It shakes all over, and smiles again. */
    wrong: once(1.4, {
      ...empty,
      root: [
        during(0.1, 0.9, shake(15, 4)),
        keys({
          stretch: [
            [0, 0],
            [0.14, -0.1],
            [0.9, -0.06],
            [1.08, 0.08],
            [1.3, 0],
          ],
        }),
      ],
      ball: during(0.1, 1, wobble(11, 4)),
      top: during(0.12, 1.4, wobble(24, 5)),
      handLeft: keys({
        angle: [
          [0, 0],
          [0.2, 46, 'backOut'],
          [0.95, 46],
          [1.25, 0],
        ],
      }),
      handRight: keys({
        angle: [
          [0, 0],
          [0.2, -46, 'backOut'],
          [0.95, -46],
          [1.25, 0],
        ],
      }),
      eyeLeft: wear('eye-closed', 0.08, 0.95),
      eyeRight: wear('eye-closed', 0.08, 0.95),
      mouth: wear('mouth-round', 0.08, 1),
    }),

    /** Another time, then: it waves good-bye. */
    skip: once(1.4, {
      ...empty,
      root: keys({
        stretch: [
          [0, 0],
          [0.3, -0.09],
          [0.55, 0.03],
          [0.8, 0],
        ],
      }),
      ball: keys({
        angle: [
          [0.3, 0],
          [0.55, 7],
          [1.2, 7],
          [1.4, 0],
        ],
      }),
      handRight: keys({
        angle: [
          [0.35, 0],
          [0.58, 96, 'backOut'],
          [0.74, 58],
          [0.9, 98],
          [1.06, 58],
          [1.2, 90],
          [1.4, 0],
        ],
      }),
      top: during(0.3, 1.4, wobble(9, 3)),
      mouth: wear('mouth-round', 0.1, 0.45),
      eyeLeft: wear('eye-happy', 0.5, 1.3),
      eyeRight: wear('eye-happy', 0.5, 1.3),
    }),

    /** Served: hops away to the left with its plate. */
    out1: once(1.5, {
      shadow: keys({
        x: [
          [0.1, 0],
          [1.5, -FAR, 'linear'],
        ],
      }),
      root: [
        keys({
          x: [
            [0.1, 0],
            [1.5, -FAR, 'linear'],
          ],
          y: [
            [0.1, 0],
            [0.33, 56, 'quadOut'],
            [0.56, 0, 'quadIn'],
            [0.79, 56, 'quadOut'],
            [1.02, 0, 'quadIn'],
            [1.25, 56, 'quadOut'],
            [1.48, 0, 'quadIn'],
          ],
        }),
        bounces(0.56, 1.02),
      ],
      ball: keys({
        angle: [
          [0, 0],
          [0.2, 7],
        ],
      }),
      dish: during(0.1, 1.5, sway(5, { times: 3 })),
      top: during(0.1, 1.5, sway(12, { times: 3 })),
      handLeft: keys({ angle: [[0, -118]], x: [[0, 20]], y: [[0, 82]] }),
      handRight: keys({ angle: [[0, 118]], x: [[0, -20]], y: [[0, 82]] }),
      footLeft: during(0.1, 1.5, sway(20, { times: 3 })),
      footRight: during(0.1, 1.5, sway(20, { times: 3, late: 0.5 })),
      eyeLeft: wear('eye-happy'),
      eyeRight: wear('eye-happy'),
      mouth: wear('mouth-open'),
    }),

    /** Rolls up and away to the left. */
    out2: once(1.5, {
      ...empty,
      ...limbs(size([0, 1], [0.26, 0, 'sineIn'])),
      shadow: keys({
        x: [
          [0.4, 0],
          [1.5, -FAR, 'quadIn'],
        ],
      }),
      root: [
        keys({
          x: [
            [0.2, 0],
            [0.4, 22],
            [1.5, -FAR, 'quadIn'],
          ],
          stretch: [
            [0, 0],
            [0.2, -0.14],
            [0.4, 0.04],
            [0.6, 0],
          ],
        }),
      ],
      ball: keys({
        angle: [
          [0.2, 0],
          [0.4, -16],
          [1.5, 420, 'quadIn'],
        ],
      }),
      eyeLeft: wear('eye-closed', 0.3),
      eyeRight: wear('eye-closed', 0.3),
    }),
  },
});
