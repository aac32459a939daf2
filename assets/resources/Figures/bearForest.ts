import {
  type Animation,
  breathe,
  drift,
  during,
  figure,
  type Key,
  keys,
  loop,
  type Motion,
  once,
  type Part,
  sway,
  wobble,
} from '#engine/figures/art';
import {
  type BearMoves,
  bearParts,
  blink,
  carried,
  GROUND,
  glance,
  headOnly,
  hidden,
  jolt,
  shown,
  wear,
} from './parts/bear.ts';
import { leafParts, leavesFly, put } from './parts/bearBush.ts';
import { air, bushNear, forestBefore, forestBehind } from './parts/forest.ts';
import { merge } from './parts/moves.ts';

/** Where it hides: its feet, and its size. */
const SPOTS = {
  /** In the hollow tree. */
  1: { x: -276, y: 200, scale: 0.42 },
  /** Behind the bush in front. */
  2: { x: -96, y: 34, scale: 0.96 },
  /** Far away on the path. */
  3: { x: 62, y: 240, scale: 0.4 },
  /** Behind the tree. */
  4: { x: 214, y: 112, scale: 0.66 },
} as const;

type Place = keyof typeof SPOTS;

const { shadow: _, ...bear } = bearParts;

const parts: Record<string, Part<string>> = {
  ...forestBehind,
  glance: { ...glance, x: -276, y: 310, scale: 0.4 },
  spot: {},
  ...carried(bear, 'spot'),
  ...forestBefore,
  bushNear,
  pawLeft: { picture: 'Texture/bear/paw', anchorY: GROUND, opacity: 0 },
  pawRight: { picture: 'Texture/bear/paw', anchorY: GROUND, opacity: 0 },
  ...leafParts,
};

const at = (place: Place): Motion => {
  const { x, y, scale } = SPOTS[place];
  return put(x, y, scale);
};
const paw = (x: number, y: number, scale: number, ...more: Motion[]): Motion[] => [
  shown(),
  put(x, y, scale),
  ...more,
];

const look = (...list: Key[]): Motion => keys({ x: list });
const rustle = (from: number, to: number, degrees = 4): Motion =>
  during(from, to, wobble(degrees, 4), (pose, time, length) => {
    const part = time / length;
    pose.scaleY *= 1 - 0.07 * Math.sin(part * Math.PI * 4) * (1 - part);
  });
const laughing = (from: number, to: number): BearMoves => ({
  eyes: wear('eyes-happy', from, to),
  mouth: wear('mouth-open', from, to),
});

/** A paw slips off, and takes hold again. */
const letsGo = (from: number, to: number): Motion =>
  keys({
    scale: [
      [from, 1],
      [from + 0.12, 0.3, 'quadIn'],
      [to, 0.3],
      [to + 0.2, 1, 'backOut'],
    ],
    opacity: [
      [from + 0.06, 1],
      [from + 0.12, 0],
      [to, 0],
      [to + 0.05, 1],
    ],
  });

/** In which it waits: 3 far away, 4 nearer, 2 close by; 1 is seen before anything was done. */
const waiting: Record<Place, Animation> = {
  1: loop(
    6,
    merge(air, {
      owl: hidden(),
      spot: [at(1), wear('')],
      root: hidden(),
      glance: [
        (pose, time) => {
          const blinks = [1.1, 3.6, 3.9].some((start) => time >= start && time < start + 0.14);
          pose.opacity = 1;
          if (blinks) pose.scaleY *= 0.12;
        },
        keys({
          x: [
            [1.6, 0],
            [1.8, 7],
            [2.8, 7],
            [3, -6],
            [4.4, -6],
            [4.6, 0],
          ],
        }),
      ],
    }),
  ),
  2: loop(
    6,
    merge(air, {
      spot: at(2),
      body: [breathe(0.016, { times: 3 })],
      head: sway(3, { times: 2 }),
      face: look([0.6, 0], [0.85, -9], [2, -9], [2.3, 9], [3.6, 9], [3.9, 0]),
      eyes: blink('eyes-closed', 0.72, 2.12, 3.74, 5),
      tuft: sway(5, { times: 2, late: 0.2 }),
      earLeft: during(4.3, 5.2, wobble(14, 3)),
      earRight: during(4.4, 5.3, wobble(-14, 3)),
      bushNear: sway(0.8, { times: 2 }),
      pawLeft: paw(
        -166,
        196,
        0.96,
        drift(0, 2, { times: 2 }),
        during(4.4, 5.2, (pose, time) => {
          pose.y += 9 * Math.max(0, Math.sin(time * 22));
        }),
      ),
      pawRight: paw(-30, 198, 0.96, drift(0, 2, { times: 2 })),
    }),
  ),
  3: loop(
    6,
    merge(air, headOnly(), {
      spot: at(3),
      root: keys({
        y: [
          [0, -78],
          [1, -78],
          [1.15, -92],
          [1.45, 0, 'backOut'],
          [4, 0],
          [4.15, 10],
          [4.4, -78, 'quadIn'],
          [6, -78],
        ],
      }),
      face: look([1.9, 0], [2.1, -9], [2.7, -9], [2.95, 9], [3.5, 9], [3.7, 0]),
      eyes: blink('eyes-closed', 2, 2.85, 3.7),
      tuft: sway(7, { times: 3 }),
      earLeft: [during(0.2, 0.9, wobble(12, 3)), during(4.9, 5.7, wobble(12, 3))],
      earRight: [during(0.3, 1, wobble(-12, 3)), during(5, 5.8, wobble(-12, 3))],
      bushFar: [shown(), rustle(1, 1.8), rustle(4.1, 4.9)],
    }),
  ),
  4: loop(
    6,
    merge(air, {
      spot: at(4),
      root: keys({
        angle: [
          [0, 7],
          [0.9, 7],
          [1.3, 14, 'backOut'],
          [3.4, 14],
          [3.8, 7],
        ],
        x: [
          [0.9, 0],
          [1.3, -16, 'backOut'],
          [3.4, -16],
          [3.8, 0],
        ],
      }),
      body: breathe(0.016, { times: 3 }),
      head: sway(2.5, { times: 2 }),
      face: look([0, -6], [2, -6], [2.2, 2], [3, 2], [3.2, -6]),
      eyes: blink('eyes-closed', 1, 2.06, 3.06, 4.9),
      tuft: sway(5, { times: 3 }),
      armLeft: [
        keys({
          angle: [
            [1.2, 0],
            [1.5, -118],
            [1.75, -88],
            [2, -120],
            [2.25, -88],
            [2.5, -118],
            [2.9, 0],
          ],
        }),
        wear('palm', 1.35, 2.75),
      ],
      end: sway(5, { times: 2 }),
      pawRight: paw(226, 210, 0.6),
    }),
  ),
};

const touched: Record<Place, Animation> = {
  /** It looks out of the hole: here I am! */
  1: once(
    1.9,
    merge(air, headOnly(), jolt(0.25, 1.2, 16), laughing(0.4, 1.3), {
      owl: hidden(),
      spot: [
        at(1),
        keys({
          scale: [
            [0, 0.8],
            [0.12, 0.7],
            [0.4, 1.16, 'backOut'],
            [1.35, 1.1],
            [1.6, 0.7, 'quadIn'],
          ],
          opacity: [
            [0.12, 0],
            [0.18, 1],
            [1.5, 1],
            [1.6, 0],
          ],
        }),
      ],
      head: during(0.4, 1.4, sway(7, { times: 2 })),
      glance: (pose, time) => {
        pose.opacity = time < 0.16 || time > 1.6 ? 1 : 0;
      },
      oakCrown: rustle(0.3, 1.2, 2),
      ...leavesFly(0.2, -276, 540, 0.9),
    }),
  ),
  /** Ducks down, jumps out of the bush and sinks back. */
  2: once(
    2,
    merge(air, headOnly(0.1, 0.42), jolt(0.5, 1.6, 18), laughing(0.36, 1.6), leavesFly(0.2, -96, 190, 1.1), {
      spot: at(2),
      root: keys({
        y: [
          [0, 0],
          [0.22, -96, 'sineOut'],
          [0.34, -100],
          [0.62, 118, 'quadOut'],
          [0.78, 126],
          [1.1, 20, 'quadIn'],
          [1.3, 44, 'quadOut'],
          [1.6, -10, 'quadIn'],
          [1.85, 0],
        ],
      }),
      body: keys({
        stretch: [
          [0, 0],
          [0.25, -0.12],
          [0.5, 0.1],
          [0.75, 0],
          [1.1, 0.05],
          [1.6, -0.05],
          [1.9, 0],
        ],
      }),
      armLeft: keys({
        angle: [
          [0.3, 0],
          [0.6, -130],
          [0.85, -100],
          [1.1, -128],
          [1.35, -100],
          [1.65, 0],
        ],
      }),
      armRight: keys({
        angle: [
          [0.3, 0],
          [0.6, 130],
          [0.85, 100],
          [1.1, 128],
          [1.35, 100],
          [1.65, 0],
        ],
      }),
      bushNear: [rustle(0.1, 0.6, 3), rustle(0.6, 1.9, 4)],
      pawLeft: paw(-166, 196, 0.96, letsGo(0.06, 1.62)),
      pawRight: paw(-30, 198, 0.96, letsGo(0.06, 1.7)),
    }),
  ),
  /** Its head pops up on one side of the bush, then on the other. */
  3: once(
    2.4,
    merge(air, headOnly(), leavesFly(0.1, 62, 270, 0.5), {
      spot: at(3),
      root: keys({
        x: [
          [0.2, 0],
          [0.3, -74],
          [0.95, -74],
          [1.05, 80],
          [1.75, 80],
          [1.95, 0],
        ],
        y: [
          [0, -78],
          [0.2, -110],
          [0.3, -110],
          [0.55, 26, 'backOut'],
          [0.75, 26],
          [0.95, -110, 'quadIn'],
          [1.05, -110],
          [1.3, 26, 'backOut'],
          [1.6, 26],
          [1.8, -110, 'quadIn'],
          [2.1, -110],
          [2.4, -78],
        ],
        angle: [
          [0.2, 0],
          [0.3, 12],
          [0.95, 12],
          [1.05, -12],
          [1.75, -12],
          [1.95, 0],
        ],
      }),
      ...laughing(0.3, 2),
      tuft: during(0.5, 2, wobble(16, 5)),
      bushFar: [shown(), rustle(0, 0.6, 7), rustle(0.6, 1.3, 6), rustle(1.3, 2.4, 6)],
    }),
  ),
  /** Vanishes behind the tree and looks out on its other side. */
  4: once(
    2.4,
    merge(air, jolt(0.7, 1.5, 14), leavesFly(0.1, 262, 500, 1), {
      spot: at(4),
      root: keys({
        x: [
          [0, 0],
          [0.12, -12],
          [0.32, 64, 'quadIn'],
          [0.55, 64],
          [0.85, 118],
          [1.5, 118],
          [1.7, 64, 'quadIn'],
          [1.95, 64],
          [2.4, 0, 'backOut'],
        ],
        angle: [
          [0, 7],
          [0.12, 9],
          [0.32, 0, 'quadIn'],
          [0.55, 0],
          [0.85, -17, 'backOut'],
          [1.5, -17],
          [1.7, 0, 'quadIn'],
          [1.95, 0],
          [2.4, 7, 'backOut'],
        ],
      }),
      face: look([0, -6], [0.3, 0], [0.8, 6], [1.5, 6], [1.8, 0], [2.4, -6]),
      ...laughing(0.6, 1.9),
      tree: rustle(0.3, 0.9, 0.7),
      treeCrown: rustle(0.3, 1.3, 3),
      pawRight: paw(226, 210, 0.6, letsGo(0.02, 2.1)),
    }),
  ),
};

/** The forest in which the bear hides; it stands on its lower edge. Touched, the bear answers. */
export default figure<string, `${'loop' | 'click'}_${Place}`>({
  parts,
  mix: 0.1,
  awaited: { click_1: [], click_2: [], click_3: [], click_4: [] },
  animations: {
    loop_1: waiting[1],
    loop_2: waiting[2],
    loop_3: waiting[3],
    loop_4: waiting[4],
    click_1: touched[1],
    click_2: touched[2],
    click_3: touched[3],
    click_4: touched[4],
  },
});
