import {
  breathe,
  during,
  figure,
  hop,
  hopShadow,
  type Key,
  keys,
  loop,
  type Motion,
  once,
  type Part,
  squash,
  sway,
  wobble,
} from '#engine/figures/art';
import { character } from './parts/character.ts';
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';
import { type Moves, merge } from './parts/moves.ts';

/** So that it stands behind a ball on the line's first number, all in sight. */
const SIZE = 0.52;

const kit = character<string>('kicker', {
  knot: { in: 'brow', at: [-62, -168] },
  band: { in: 'brow', at: [0, -168] },
  brow: { draw: '', at: [0, -128] },
  footLeft: { draw: 'boot', at: [-30, -24] },
  footRight: { draw: 'boot', at: [-30, -24], mirror: true },
});
const {
  shadow,
  root: _root,
  footLeft: _left,
  footRight: _right,
  stem,
  leafLeft,
  leafRight,
  body,
  ...rest
} = mascotParts;

const parts: Record<string, Part<string>> = {
  shadow: { ...shadow, scale: SIZE },
  root: { x: 8, scale: SIZE },
  knot: kit.knot!,
  footLeft: { ...kit.footLeft!, in: 'root' },
  stem,
  leafLeft,
  leafRight,
  body,
  brow: { in: 'body', y: 114 },
  band: kit.band!,
  ...rest,
  /** In front, so that the kick is seen. */
  footRight: { ...kit.footRight!, in: 'root' },
};

/** Turned a little towards the goal, which stands to the right. */
const ahead: Moves = { face: keys({ x: [[0, 7]] }), band: keys({ x: [[0, 3]] }) };

const leaves = (from: number, to: number, degrees: number): Moves => ({
  stem: during(from, to, wobble(degrees, 3)),
  leafLeft: during(from + 0.05, to, wobble(degrees * 1.4, 3)),
  leafRight: during(from + 0.05, to, wobble(degrees * 1.4, 3)),
  knot: during(from, to, wobble(degrees * 2, 3)),
});

const arms = (left: readonly Key[], right: readonly Key[]): Moves => ({
  armLeft: [keys({ angle: left }), bend],
  armRight: [keys({ angle: right }), bend],
});

/** Swings its foot back, kicks at the given moment and comes to rest. `force` is 1 for a hard kick. */
function kick(seconds: number, at: number, force: number) {
  const back = at - 0.14;
  return once(
    seconds,
    merge(
      ahead,
      leaves(at - 0.1, seconds, 16 * force),
      {
        body: keys({
          angle: [
            [0, 0],
            [back, 12 * force, 'sineOut'],
            [at + 0.04, -15 * force, 'quadIn'],
            [at + 0.25, -10 * force],
            [seconds, 0],
          ],
          x: [
            [0, 0],
            [back, -14 * force],
            [at + 0.04, 16 * force, 'quadIn'],
            [seconds, 0],
          ],
          stretch: [
            [0, 0],
            [back, -0.08 * force],
            [at, 0.07 * force],
            [seconds, 0],
          ],
        }),
        footRight: keys({
          x: [
            [0, 0],
            [back, -30 * force, 'sineOut'],
            [at, 52 * force, 'quadIn'],
            [at + 0.14, 74 * force, 'quadOut'],
            [seconds - 0.1, 0],
          ],
          y: [
            [0, 0],
            [back, 7 * force],
            [at, 10],
            [at + 0.14, 56 * force, 'quadOut'],
            [seconds - 0.1, 0],
          ],
          angle: [
            [0, 0],
            [back, -24 * force],
            [at, 18],
            [at + 0.14, 52 * force],
            [seconds - 0.1, 0],
          ],
        }),
        footLeft: keys({
          angle: [
            [0, 0],
            [at, -10 * force],
            [seconds, 0],
          ],
        }),
        root: keys({
          y: [
            [at, 0],
            [at + 0.14, 16 * force, 'quadOut'],
            [at + 0.34, 0, 'quadIn'],
          ],
        }),
        mouth: [wear('mouth-round', 0.1, at), wear('mouth-open', at)],
      },
      arms(
        [
          [0, 0],
          [back, 40 * force],
          [at + 0.06, -96 * force],
          [seconds, 0],
        ],
        [
          [0, 0],
          [back, 80 * force],
          [at + 0.06, -34 * force],
          [seconds, 0],
        ],
      ),
    ),
    { kick: at },
  );
}

/** Full of power: it trembles and its leaves stand up. */
const charged: Moves = merge(
  ahead,
  {
    body: [keys({ stretch: [[0, -0.05]] }), breathe(0.03, { times: 3 })],
    root: [
      (pose, time) => {
        pose.x += 1.6 * Math.sin(time * 62);
      },
    ] as Motion[],
    leafLeft: [keys({ angle: [[0, -24]] }), sway(9, { times: 5 })],
    leafRight: [keys({ angle: [[0, 24]] }), sway(-9, { times: 5 })],
    knot: sway(16, { times: 4 }),
    footRight: keys({
      y: [
        [0, 0],
        [0.12, 12],
        [0.24, 0],
        [0.36, 12],
        [0.48, 0],
      ],
    }),
    mouth: wear('mouth-open'),
  },
  arms(
    [
      [0, -72],
      [0.5, -84],
      [1, -72],
    ],
    [
      [0, 72],
      [0.5, 84],
      [1, 72],
    ],
  ),
);

/** The mascot on the football pitch, with the goal on its left hand's side. */
export default figure<
  string,
  'loop' | 'run' | 'wrong' | 'right_in' | 'right_loop' | 'right_kick' | 'right_gently' | 'right_hard' | 'win'
>({
  parts,
  mix: 0.12,
  awaited: {
    wrong: [],
    right_in: [],
    right_kick: ['kick'],
    right_gently: ['kick'],
    right_hard: ['kick'],
    win: [],
  },
  animations: {
    loop: loop(
      3,
      merge(ahead, {
        body: [breathe(0.022, { times: 3 }), sway(1.4)],
        stem: sway(4, { times: 3, late: 0.15 }),
        leafLeft: sway(6, { times: 3, late: 0.25 }),
        leafRight: sway(-6, { times: 3, late: 0.3 }),
        knot: sway(8, { times: 3, late: 0.3 }),
        armLeft: sway(7, { times: 3, late: 0.2 }),
        armRight: sway(-7, { times: 3, late: 0.2 }),
        footRight: keys({
          angle: [
            [1.6, 0],
            [1.75, 20],
            [1.9, 0],
            [2.05, 20],
            [2.2, 0],
          ],
        }),
        eyeLeft: blink(0.9, 2.5),
        eyeRight: blink(0.9, 2.5),
      }),
    ),
    run: loop(
      0.5,
      merge(
        ahead,
        {
          root: (pose, time, length) => {
            pose.y += 9 * Math.abs(Math.sin((2 * Math.PI * time) / length));
          },
          body: [keys({ angle: [[0, -8]] }), sway(3), breathe(0.04, { times: 2 })],
          footLeft: keys({
            x: [
              [0, -20],
              [0.125, 0],
              [0.25, 24],
              [0.375, 0],
              [0.5, -20],
            ],
            y: [
              [0, 6],
              [0.125, 24],
              [0.25, 4],
              [0.375, 0],
              [0.5, 6],
            ],
            angle: [
              [0, -30],
              [0.25, 18],
              [0.5, -30],
            ],
          }),
          footRight: keys({
            x: [
              [0, 24],
              [0.125, 0],
              [0.25, -20],
              [0.375, 0],
              [0.5, 24],
            ],
            y: [
              [0, 4],
              [0.125, 0],
              [0.25, 6],
              [0.375, 24],
              [0.5, 4],
            ],
            angle: [
              [0, 18],
              [0.25, -30],
              [0.5, 18],
            ],
          }),
          stem: [keys({ angle: [[0, 12]] }), sway(8, { times: 2 })],
          leafLeft: sway(14, { times: 2, late: 0.2 }),
          leafRight: sway(14, { times: 2, late: 0.3 }),
          knot: [keys({ angle: [[0, -18]] }), sway(20, { times: 2 })],
          mouth: wear('mouth-open'),
        },
        arms(
          [
            [0, -40],
            [0.25, 30],
            [0.5, -40],
          ],
          [
            [0, -30],
            [0.25, 40],
            [0.5, -30],
          ],
        ),
      ),
    ),
    /** Kicks beside the ball, spins on its heel and scratches its head. */
    wrong: once(
      1.3,
      merge(
        leaves(0.3, 1.2, 20),
        {
          footRight: keys({
            x: [
              [0, 0],
              [0.16, -20],
              [0.32, 34, 'quadIn'],
              [0.5, 0],
            ],
            y: [
              [0, 0],
              [0.16, 12],
              [0.34, 30],
              [0.5, 0],
            ],
            angle: [
              [0, 0],
              [0.16, -24],
              [0.32, 40],
              [0.5, 0],
            ],
          }),
          body: keys({
            angle: [
              [0, 0],
              [0.16, 7],
              [0.36, -12],
              [0.52, 12],
              [0.7, -6],
              [0.9, 3],
              [1.3, 0],
            ],
            stretch: [
              [0.34, 0],
              [0.48, -0.1],
              [0.7, 0.03],
              [0.9, 0],
            ],
          }),
          eyeLeft: wear('eye-closed', 0.34, 0.8),
          eyeRight: wear('eye-closed', 0.34, 0.8),
          mouth: [wear('mouth-round', 0.3, 0.7), wear('mouth-sad', 0.7, 1.1)],
        },
        arms(
          [
            [0, 0],
            [0.34, -90],
            [0.6, -30],
            [0.9, 0],
          ],
          [
            [0, 0],
            [0.34, 90],
            [0.62, 110],
            [0.78, 96],
            [0.94, 110],
            [1.3, 0],
          ],
        ),
      ),
    ),
    right_in: once(
      0.7,
      merge(
        leaves(0.2, 0.7, 18),
        {
          root: during(0, 0.6, hop(46)),
          shadow: during(0, 0.6, hopShadow(0.35)),
          body: during(0, 0.6, squash(0.13)),
          mouth: wear('mouth-open', 0.1),
          eyeLeft: wear('eye-happy', 0.1, 0.6),
          eyeRight: wear('eye-happy', 0.1, 0.6),
        },
        arms(
          [
            [0, 0],
            [0.12, 20],
            [0.3, -108, 'backOut'],
            [0.7, -72],
          ],
          [
            [0, 0],
            [0.12, -20],
            [0.3, 108, 'backOut'],
            [0.7, 72],
          ],
        ),
      ),
    ),
    right_loop: loop(1, charged),
    right_kick: kick(1.3, 0.62, 1.25),
    right_gently: kick(0.9, 0.36, 0.55),
    right_hard: kick(1.1, 0.48, 1),
    /** Slides on its knees of joy, as it were: three jumps with both arms up. */
    win: once(
      2.1,
      merge(
        leaves(0.1, 2, 18),
        {
          root: [during(0, 0.72, hop(78)), during(0.66, 1.3, hop(58)), during(1.24, 1.9, hop(70))],
          shadow: [
            during(0, 0.72, hopShadow(0.4)),
            during(0.66, 1.3, hopShadow(0.3)),
            during(1.24, 1.9, hopShadow(0.4)),
          ],
          body: [
            during(0, 0.72, squash(0.14)),
            during(0.66, 1.3, squash(0.11)),
            during(1.24, 1.9, squash(0.13)),
            keys({
              angle: [
                [0, 0],
                [0.3, 6],
                [0.9, -6],
                [1.5, 6],
                [2, 0],
              ],
            }),
          ],
          footLeft: [during(0.1, 0.6, sway(-18)), during(0.76, 1.2, sway(-18)), during(1.34, 1.8, sway(-18))],
          footRight: [during(0.1, 0.6, sway(18)), during(0.76, 1.2, sway(18)), during(1.34, 1.8, sway(18))],
          eyeLeft: wear('eye-happy', 0.08, 2),
          eyeRight: wear('eye-happy', 0.08, 2),
          mouth: wear('mouth-open', 0.05, 2.05),
        },
        arms(
          [
            [0, 0],
            [0.12, 18],
            [0.3, -106, 'backOut'],
            [0.6, -82],
            [0.9, -108],
            [1.2, -82],
            [1.5, -108],
            [1.85, -60],
            [2.1, 0],
          ],
          [
            [0, 0],
            [0.12, -18],
            [0.3, 106, 'backOut'],
            [0.6, 82],
            [0.9, 108],
            [1.2, 82],
            [1.5, 108],
            [1.85, 60],
            [2.1, 0],
          ],
        ),
      ),
    ),
  },
});
