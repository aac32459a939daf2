import type { PicturePath } from '#engine/assets/pictures';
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
  shake,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { looks, puppet } from './parts/puppet.ts';

const FOLDER = 'bird';
const { wear, blink } = looks(FOLDER);

const parts = puppet(
  FOLDER,
  { width: 200, height: 200, below: 40 },
  {
    root: { picture: '' },
    tail: { in: 'body', picture: 'tail-blue', pivot: [28, 18] },
    footLeft: { in: 'root', picture: 'foot', pivot: [-14, 4] },
    footRight: { in: 'root', picture: 'foot', pivot: [-14, 4], mirrored: true },
    tuft: { in: 'body', picture: 'tuft-blue', pivot: [1, 87] },
    body: { in: 'root', picture: 'body-blue', pivot: [0, 4] },
    wingLeft: { in: 'body', picture: 'wing-blue', pivot: [-40, 50] },
    wingRight: { in: 'body', picture: 'wing-blue', pivot: [-40, 50], mirrored: true },
    face: { in: 'body', picture: '', pivot: [0, 50] },
    cheekLeft: { in: 'face', picture: 'cheek' },
    cheekRight: { in: 'face', picture: 'cheek', mirrored: true },
    eyeLeft: { in: 'face', picture: 'eye', pivot: [-18, 56] },
    eyeRight: { in: 'face', picture: 'eye', pivot: [-18, 56], at: [18, 56] },
    beak: { in: 'face', pivot: [0, 46] },
  },
);

const coat = (colour: string) => {
  const look = (part: string) => ({ picture: `Texture/${FOLDER}/${part}-${colour}` as PicturePath });
  return {
    tail: look('tail'),
    tuft: look('tuft'),
    body: look('body'),
    wingLeft: look('wing'),
    wingRight: look('wing'),
  };
};

/** Both wings beat, spread so far; a wing at rest hangs down. */
const flap = (side: 1 | -1, spread: number, reach: number, times: number): Motion[] => [
  keys({ angle: [[0, spread * side]] }),
  sway(reach * side, { times }),
];
const happy = { eyeLeft: wear('eye-happy'), eyeRight: wear('eye-happy') };

/** A little bird that lost its nest. */
export default figure({
  parts,
  mix: 0.15,
  skins: { blue: coat('blue'), pink: coat('pink'), yellow: coat('yellow') },
  awaited: { wrong: [] },
  animations: {
    /** Waits on its platform, looks about and calls. */
    loop_1: loop(2.6, {
      body: [breathe(0.03, { times: 2 }), sway(3)],
      tuft: sway(8, { times: 2, late: 0.2 }),
      tail: sway(6, { times: 2, late: 0.3 }),
      face: drift(3, 0, { late: 0.05 }),
      wingLeft: during(1.3, 2.1, keys({ relative: true, angle: wave(-1) })),
      wingRight: during(1.3, 2.1, keys({ relative: true, angle: wave(1) })),
      eyeLeft: blink('eye-closed', 0.5, 2.3),
      eyeRight: blink('eye-closed', 0.5, 2.3),
      beak: wear('beak-open', 1.35, 2),
    }),

    /** Saved: jumps for joy, and flutters up to the one that came for it. */
    right: loop(
      1.2,
      {
        root: [during(0, 0.5, hop(34)), during(0.45, 0.95, hop(26))],
        body: [during(0, 0.5, squash(0.14)), during(0.45, 0.95, squash(0.1)), during(0.9, 1.2, sway(5))],
        tuft: during(0.1, 1.1, wobble(16, 4)),
        tail: during(0.1, 1.1, wobble(14, 4)),
        wingLeft: during(0.05, 1.15, ...flap(-1, 48, 40, 5)),
        wingRight: during(0.05, 1.15, ...flap(1, 48, 40, 5)),
        ...happy,
        beak: wear('beak-open'),
      },
      { change_pos: 0.84 },
    ),

    /** Rides along. */
    loop_2: loop(1.8, {
      body: [breathe(0.035, { times: 2 }), sway(4)],
      tuft: sway(9, { times: 2, late: 0.2 }),
      tail: sway(6, { late: 0.25 }),
      wingLeft: sway(6, { times: 2, late: 0.15 }),
      wingRight: sway(-6, { times: 2, late: 0.15 }),
      eyeLeft: [blink('eye-closed', 0.3), wear('eye-happy', 1, 1.6)],
      eyeRight: [blink('eye-closed', 0.3), wear('eye-happy', 1, 1.6)],
    }),

    /** Startled for a moment: feathers up, then all is well. */
    wrong: once(1.1, {
      root: [during(0, 0.4, hop(22)), during(0.3, 1, shake(5, 4))],
      body: [during(0, 0.4, squash(0.1))],
      tuft: keys({
        scaleY: [
          [0, 1],
          [0.15, 1.5, 'backOut'],
          [0.75, 1.3],
          [1.1, 1],
        ],
      }),
      wingLeft: keys({ angle: startle(-1) }),
      wingRight: keys({ angle: startle(1) }),
      eyeLeft: [
        keys({
          scale: [
            [0, 1],
            [0.14, 1.22, 'backOut'],
            [0.7, 1.15],
            [1, 1],
          ],
        }),
        blink('eye-closed', 0.74),
      ],
      eyeRight: [
        keys({
          scale: [
            [0, 1],
            [0.14, 1.22, 'backOut'],
            [0.7, 1.15],
            [1, 1],
          ],
        }),
        blink('eye-closed', 0.74),
      ],
      beak: wear('beak-open', 0.06, 0.6),
    }),

    /** Flies around its mother. */
    fly: loop(1.2, {
      root: [keys({ y: [[0, 10]] }), drift(0, 8), drift(6, 0, { late: 0.25 })],
      body: sway(6, { late: 0.1 }),
      footLeft: keys({ y: [[0, 7]], angle: [[0, -18]] }),
      footRight: keys({ y: [[0, 7]], angle: [[0, 18]] }),
      tuft: sway(10, { times: 2 }),
      tail: sway(10, { times: 2, late: 0.3 }),
      wingLeft: flap(-1, 58, 46, 4),
      wingRight: flap(1, 58, 46, 4),
      ...happy,
      beak: wear('beak-open', 0.3, 0.9),
    }),

    /** Home again: dances beside its mother. */
    end_win: loop(1, {
      root: [during(0, 0.5, hop(18)), during(0.5, 1, hop(18))],
      body: [during(0, 0.5, squash(0.1)), during(0.5, 1, squash(0.1)), sway(9)],
      tuft: sway(14, { late: 0.2 }),
      tail: sway(10, { late: 0.3 }),
      wingLeft: flap(-1, 50, 24, 2),
      wingRight: flap(1, 50, 24, 2),
      ...happy,
      beak: wear('beak-open', 0, 0.5),
    }),
  },
});

function wave(side: 1 | -1) {
  return [
    [0, 0],
    [0.2, 62 * side, 'backOut'],
    [0.4, 36 * side],
    [0.6, 62 * side],
    [0.8, 36 * side],
    [1, 0],
  ] as const;
}

function startle(side: 1 | -1) {
  return [
    [0, 0],
    [0.14, 96 * side, 'backOut'],
    [0.6, 74 * side],
    [0.95, -4 * side],
    [1.1, 0],
  ] as const;
}
