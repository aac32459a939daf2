import {
  breathe,
  drift,
  during,
  figure,
  hop,
  keys,
  loop,
  type Motion,
  once,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { looks, puppet } from './parts/puppet.ts';

const FOLDER = 'mother-bird';
const { wear, blink } = looks(FOLDER);

const parts = puppet(
  FOLDER,
  { width: 420, height: 400, below: 60 },
  {
    root: { picture: '' },
    'nest-back': {},
    tuft: { in: 'body', pivot: [0, 202] },
    body: { in: 'root', pivot: [0, 30] },
    face: { in: 'body', picture: '', pivot: [0, 130] },
    cheekLeft: { in: 'face', picture: 'cheek' },
    cheekRight: { in: 'face', picture: 'cheek', mirrored: true },
    eyeLeft: { in: 'face', picture: 'eye', pivot: [-27, 140] },
    eyeRight: { in: 'face', picture: 'eye', pivot: [-27, 140], mirrored: true },
    beak: { in: 'face', pivot: [0, 122] },
    flower: { in: 'body', pivot: [46, 186] },
    wingLeft: { in: 'body', picture: 'wing', pivot: [-60, 116] },
    wingRight: { in: 'body', picture: 'wing', pivot: [-60, 116], mirrored: true },
    'nest-front': {},
    heart1: { picture: 'heart', pivot: [0, 32], at: [-70, 220], opacity: 0 },
    heart2: { picture: 'heart', pivot: [0, 32], at: [76, 236], opacity: 0 },
    heart3: { picture: 'heart', pivot: [0, 32], at: [4, 270], opacity: 0 },
    // Where her little ones come to: five fly around her, five stand on the rim.
    fly_1: { picture: '', pivot: [-190, 150], scale: 0.95 },
    fly_2: { picture: '', pivot: [190, 150], scale: 0.95 },
    fly_3: { picture: '', pivot: [-132, 258], scale: 0.95 },
    fly_4: { picture: '', pivot: [132, 258], scale: 0.95 },
    fly_5: { picture: '', pivot: [0, 316], scale: 0.95 },
    stand_1: { picture: '', pivot: [0, -22], scale: 0.66 },
    stand_2: { picture: '', pivot: [-60, -14], scale: 0.66 },
    stand_3: { picture: '', pivot: [60, -14], scale: 0.66 },
    stand_4: { picture: '', pivot: [-114, 14], scale: 0.66 },
    stand_5: { picture: '', pivot: [114, 14], scale: 0.66 },
  },
);

const flap = (side: 1 | -1, spread: number, reach: number, times: number): Motion[] => [
  keys({ angle: [[0, spread * side]] }),
  sway(reach * side, { times }),
];

/** A heart rises and is gone. */
const rise = (at: number): Motion =>
  during(
    at,
    at + 1.1,
    keys({
      relative: true,
      y: [
        [0, -30],
        [1, 60, 'sineOut'],
      ],
      scale: [
        [0, 0.3],
        [0.3, 1.15, 'backOut'],
        [1, 0.9],
      ],
    }),
    (pose, time, length) => {
      const part = time / length;
      pose.opacity = part <= 0 || part >= 1 ? 0 : Math.min(1, part * 6, (1 - part) * 3);
    },
    drift(8, 0, { times: 1 }),
  );

const spin = (radius: number, late: number) => [
  drift(radius, 0, { late }),
  drift(0, radius, { late: late + 0.25 }),
];

/** The mother at the top of the tree, in her nest. */
export default figure({
  parts,
  mix: 0.2,
  awaited: { play: [] },
  animations: {
    /** Looks out for her little ones. */
    loop: loop(3.2, {
      body: [breathe(0.02, { times: 2 }), sway(2)],
      face: drift(7, 0),
      tuft: sway(5, { times: 2, late: 0.2 }),
      wingLeft: sway(4, { times: 2, late: 0.15 }),
      wingRight: sway(-4, { times: 2, late: 0.15 }),
      eyeLeft: blink('eye-closed', 0.9, 2.5),
      eyeRight: blink('eye-closed', 0.9, 2.5),
    }),

    /** Sees them come: starts, then opens her wings wide. */
    play: once(1.6, {
      root: [during(0.25, 0.85, hop(40)), during(0.85, 1.35, hop(22))],
      body: [during(0.25, 0.85, squash(0.1)), during(0.85, 1.35, squash(0.07))],
      tuft: during(0.3, 1.6, wobble(14, 4)),
      wingLeft: keys({ angle: open(-1) }),
      wingRight: keys({ angle: open(1) }),
      eyeLeft: [
        keys({
          scale: [
            [0, 1],
            [0.15, 1.18, 'backOut'],
            [0.4, 1],
          ],
        }),
        wear('eye-happy', 0.5),
      ],
      eyeRight: [
        keys({
          scale: [
            [0, 1],
            [0.15, 1.18, 'backOut'],
            [0.4, 1],
          ],
        }),
        wear('eye-happy', 0.5),
      ],
      beak: wear('beak-open', 0.1, 1.5),
      heart1: rise(0.5),
    }),

    /** All are home. */
    win: loop(1.8, {
      root: [during(0, 0.9, hop(16)), during(0.9, 1.8, hop(16))],
      body: [during(0, 0.9, squash(0.06)), during(0.9, 1.8, squash(0.06)), sway(5)],
      face: drift(5, 0, { late: 0.1 }),
      tuft: sway(9, { times: 2, late: 0.2 }),
      wingLeft: flap(-1, 78, 16, 4),
      wingRight: flap(1, 78, 16, 4),
      eyeLeft: wear('eye-happy'),
      eyeRight: wear('eye-happy'),
      beak: [wear('beak-open', 0.1, 0.8), wear('beak-open', 1, 1.6)],
      heart1: rise(0),
      heart2: rise(0.6),
      heart3: rise(0.35),
      fly_1: spin(12, 0),
      fly_2: spin(12, 0.3),
      fly_3: spin(12, 0.55),
      fly_4: spin(12, 0.8),
      fly_5: spin(14, 0.15),
    }),
  },
});

function open(side: 1 | -1) {
  return [
    [0, 0],
    [0.2, -10 * side],
    [0.55, 96 * side, 'backOut'],
    [0.8, 70 * side],
    [1.05, 92 * side],
    [1.3, 72 * side],
    [1.6, 78 * side],
  ] as const;
}
