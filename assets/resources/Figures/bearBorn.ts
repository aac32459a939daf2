import {
  breathe,
  during,
  figure,
  keys,
  type Motion,
  once,
  type Part,
  sway,
  wobble,
} from '#engine/figures/art';
import {
  arms,
  type BearMoves,
  bearParts,
  blink,
  carried,
  glance,
  headOnly,
  jolt,
  wear,
} from './parts/bear.ts';
import { bushAt, thicket } from './parts/bearBush.ts';
import { burst } from './parts/burst.ts';
import { merge } from './parts/moves.ts';

/** When the light comes, and when it jumps out. */
const LIGHT = 2.7;
const JUMP = 3.9;
const LAND = JUMP + 0.72;

const leaves = burst('bit', {
  pictures: ['Texture/effects/leaf', 'Texture/effects/leaf-light'],
  count: 12,
  reach: 330,
  from: JUMP + 0.06,
  to: JUMP + 1.3,
  y: 170,
  turn: 8,
  round: 164,
  fall: 260,
});
const stars = burst('star', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/star-pink', 'Texture/effects/star-blue'],
  count: 10,
  reach: 330,
  from: LAND,
  to: LAND + 1,
  y: 210,
  scale: 0.8,
});
const { bushLeft, bushRight } = thicket;
const cover = bushAt(0, -14, 1.15);
const dark = { picture: 'Texture/bear/bush-dark' } as const;

/** Each dark bush lies right on its bright one, so that the light comes without a shimmer of what is behind. */
const parts: Record<string, Part<string>> = {
  /** Larger than any screen. */
  night: { picture: 'Texture/activity/night', y: 200, scaleX: 200, scaleY: 300 },
  bushLeft,
  darkLeft: { ...bushLeft, ...dark },
  bushRight,
  darkRight: { ...bushRight, ...dark },
  glance: { ...glance, y: 248 },
  ...carried(stars.parts, 'air'),
  ...bearParts,
  cover,
  darkCover: { ...cover, ...dark },
  ...carried(leaves.parts, 'air'),
  air: {},
};

const night: Motion = (pose, time) => {
  pose.opacity = Math.min(1, time * 3) * Math.max(0, Math.min(1, 1 - (time - LIGHT) / 0.55));
};
const day: Motion = (pose, time) => {
  pose.opacity = time < LIGHT ? 0 : 1;
};
/** It is gone behind the bear as soon as that is in the air above it. */
const covers: Motion = (pose, time) => {
  const sinks = Math.max(0, (time - JUMP - 0.34) / 0.5);
  pose.opacity = time < LIGHT ? 0 : Math.max(0, 1 - sinks);
  pose.y -= 90 * sinks * sinks;
  pose.scaleY *= Math.max(0.2, 1 - sinks * 0.5);
};
const rustle = (from: number, to: number, degrees: number) => during(from, to, wobble(degrees, 5));
const shaken = [rustle(0.3, 0.9, 3), rustle(1.95, 2.6, 4), rustle(3, 3.5, 5), rustle(JUMP, JUMP + 0.8, 7)];

/** Comes to rest as the found bear begins. */
const settle = (degrees: number) =>
  keys({
    angle: [
      [5.6, 0],
      [6.2, degrees],
    ],
  });

const awake: BearMoves = {
  eyes: [
    blink('eyes-closed', 3.36),
    wear('eyes-happy', JUMP + 0.1, LAND + 0.6),
    blink('eyes-closed', LAND + 1.1),
  ],
  mouth: wear('mouth-open', JUMP, LAND + 1.1),
};

/** Two eyes in the dark; then it grows light, and the bear jumps out of its bush. It ends as the found bear begins. */
export default figure<string, 'play'>({
  parts,
  awaited: { play: [] },
  animations: {
    play: once(
      6.2,
      merge(
        awake,
        headOnly(0, JUMP + 0.05),
        jolt(3.1, 3.7, 14),
        jolt(LAND, LAND + 1.2, 24),
        { end: settle(-4), tuft: settle(-2.9), armLeft: settle(2.4), armRight: settle(-2.4) },
        leaves.moves,
        stars.moves,
        arms(
          [JUMP, 0],
          [JUMP + 0.3, 130],
          [LAND, 100],
          [LAND + 0.24, 118],
          [LAND + 0.8, 104],
          [LAND + 1.15, -8],
          [LAND + 1.35, 0],
        ),
        {
          night: (pose, time) => {
            pose.opacity = 0.88 * Math.min(1, time * 3) * Math.max(0, Math.min(1, 1 - (time - LIGHT) / 1.7));
          },
          glance: [
            (pose, time) => {
              const open = time > 0.75 && time < 2.05;
              const blinks = [1.2, 1.75].some((at) => time >= at && time < at + 0.13);
              pose.opacity = open ? 1 : 0;
              pose.scaleY *= blinks ? 0.4 : 1;
            },
            keys({
              x: [
                [1.34, 0],
                [1.46, -22, 'backOut'],
                [1.62, -22],
                [1.74, 18, 'backOut'],
                [2, 18],
              ],
              y: [
                [0.75, -60],
                [0.95, 0, 'backOut'],
                [1.9, 0],
                [2.05, -90, 'quadIn'],
              ],
            }),
          ],
          bushLeft: [day, ...shaken],
          bushRight: [day, ...shaken],
          cover: [covers, ...shaken],
          darkLeft: [night, ...shaken],
          darkRight: [night, ...shaken],
          darkCover: [night, ...shaken],
          shadow: keys({
            opacity: [
              [LAND - 0.3, 0],
              [LAND, 1],
            ],
            scale: [
              [LAND - 0.3, 0.5],
              [LAND, 1],
            ],
          }),
          root: keys({
            y: [
              [3.12, -120],
              [3.4, 12, 'backOut'],
              [3.6, 12],
              [JUMP, -120, 'sineInOut'],
              [JUMP + 0.34, 250, 'quadOut'],
              [JUMP + 0.4, 254],
              [LAND, 0, 'quadIn'],
              [LAND + 0.12, 0],
              [LAND + 0.3, 34, 'quadOut'],
              [LAND + 0.46, 0, 'quadIn'],
            ],
            scale: [
              [3.12, 0.78],
              [3.4, 1, 'backOut'],
              [3.6, 1],
              [JUMP, 0.78, 'sineInOut'],
              [JUMP + 0.16, 1],
            ],
            opacity: [
              [3, 0],
              [3.04, 1],
            ],
          }),
          body: [
            keys({
              stretch: [
                [JUMP - 0.2, 0],
                [JUMP, -0.1],
                [JUMP + 0.18, 0.13],
                [LAND - 0.04, 0.07],
                [LAND + 0.08, -0.17, 'quadOut'],
                [LAND + 0.28, 0.06],
                [LAND + 0.5, -0.07],
                [LAND + 0.7, 0],
              ],
            }),
            during(LAND + 0.6, 6.2, breathe(0.014)),
          ],
          /** Shakes the leaves off. */
          head: [during(3.3, 3.7, sway(5)), during(LAND + 0.62, LAND + 1.1, sway(9, { times: 3 }))],
          legLeft: during(JUMP + 0.1, LAND, sway(-18)),
          legRight: during(JUMP + 0.1, LAND, sway(18)),
        },
      ),
    ),
  },
});
