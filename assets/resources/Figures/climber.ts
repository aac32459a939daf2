import {
  type Animation,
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
import { bend, blink, mascotParts, wear } from './parts/mascot.ts';
import { type Parts, puppet } from './parts/puppet.ts';

/** Left and right as the child sees them. */
type Side = -1 | 1;

const BODY = [0, 14] as const;
const own = puppet(
  'climber',
  { width: 320, height: 320, below: 30 },
  {
    body: { picture: '', pivot: BODY },
    ribbon: { in: 'body', pivot: [66, 168] },
    'ribbon-low': { in: 'body', pivot: [66, 166] },
    band: { in: 'body', pivot: [0, 168] },
    knot: { in: 'body', pivot: [67, 169] },
    sweat: { in: 'body', pivot: [0, 0], at: [-84, 196], opacity: 0, angle: 24 },
    star1: { in: 'body', picture: 'star', at: [0, 226], opacity: 0 },
    star2: { in: 'body', picture: 'star', at: [0, 226], opacity: 0 },
    star3: { in: 'body', picture: 'star', at: [0, 226], opacity: 0 },
  },
);

/** Ten little birds sit on its head in four rows; each row sways after the one below. */
const ROWS = [
  [0, 200],
  [0, 50],
  [0, 50],
  [0, 50],
] as const;
const SEATS = [
  [1, 24, 2],
  [1, -24, 2],
  [1, 70, -28],
  [1, -70, -28],
  [2, 0, 0],
  [2, 47, -4],
  [2, -47, -4],
  [3, 24, 0],
  [3, -24, 0],
  [4, 0, 0],
] as const;

type Row = `row${1 | 2 | 3 | 4}`;
type Seat = `bird_${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`;
const load = {
  ...Object.fromEntries(
    ROWS.map(([x, y], i) => [`row${i + 1}`, { in: i ? `row${i}` : 'body', x, y: i ? y : y - BODY[1] }]),
  ),
  ...Object.fromEntries(
    SEATS.map(([row, x, y], i) => [`bird_${i + 1}`, { in: `row${row}`, x, y, scale: 0.7 }]),
  ),
} as Parts<Row | Seat>;

const { shadow, root, ...bean } = mascotParts;
const { ribbon, 'ribbon-low': ribbonLow, band, knot, sweat, star1, star2, star3 } = own;
const parts = {
  shadow,
  root,
  ribbon,
  ribbonLow,
  ...bean,
  band,
  knot,
  ...load,
  sweat,
  star1,
  star2,
  star3,
};

type Name = keyof typeof parts;
type Moves = { [K in Name]?: Motion | readonly Motion[] };

/** The tower of birds keeps its balance. */
const balance = (degrees: number, times = 1): Moves => ({
  row1: sway(degrees, { times, late: 0.08 }),
  row2: sway(degrees, { times, late: 0.16 }),
  row3: sway(degrees, { times, late: 0.24 }),
  row4: sway(degrees, { times, late: 0.32 }),
});
const jolt = (from: number, to: number, degrees: number): Moves => ({
  row1: during(from, to, wobble(degrees, 2)),
  row2: during(from + 0.04, to, wobble(degrees, 2)),
  row3: during(from + 0.08, to, wobble(degrees, 2)),
  row4: during(from + 0.12, to, wobble(degrees, 2)),
});
const flutter = (degrees: number, times: number): Moves => ({
  ribbon: sway(degrees, { times, late: 0.1 }),
  ribbonLow: sway(degrees, { times, late: 0.3 }),
});
const both = (left: string, right: string, motion: Motion | Motion[]): Moves =>
  ({ [left]: motion, [right]: motion }) as Moves;

const idle = (side: Side): Animation<Name> =>
  loop(2.4, {
    body: [breathe(0.028, { times: 2 }), sway(1.4), keys({ angle: [[0, -2 * side]] })],
    face: [keys({ x: [[0, 9 * side]], y: [[0, 5]] }), drift(0, 2, { times: 2 })],
    stem: sway(4, { times: 2, late: 0.15 }),
    leafLeft: sway(6, { times: 2, late: 0.25 }),
    leafRight: sway(-6, { times: 2, late: 0.28 }),
    armLeft: sway(7, { times: 2, late: 0.2 }),
    armRight: sway(-7, { times: 2, late: 0.2 }),
    ...flutter(7, 2),
    ...balance(1.6, 2),
    ...both('eyeLeft', 'eyeRight', blink(0.7, 1.9)),
  });

/** When it leaves the ground, and how long the node then flies. */
const LEAP = 0.26;
const LAND = LEAP + 0.5;

const arms = (name: 'armLeft' | 'armRight', list: readonly (readonly [number, number])[]): Motion[] => {
  const side = name === 'armRight' ? 1 : -1;
  return [keys({ angle: list.map(([at, angle]) => [at, angle * side]) }), bend];
};

const leap = (side: Side): Animation<Name> =>
  once(
    1.2,
    {
      shadow: keys({
        opacity: [
          [LEAP, 1],
          [LEAP + 0.08, 0],
          [LAND - 0.06, 0],
          [LAND, 1],
        ],
      }),
      body: keys({
        stretch: [
          [0, 0],
          [LEAP - 0.06, -0.2, 'sineOut'],
          [LEAP + 0.06, 0.22],
          [LEAP + 0.25, 0.02],
          [LAND - 0.06, 0.12],
          [LAND + 0.06, -0.2, 'quadOut'],
          [LAND + 0.22, 0.07],
          [1.2, 0],
        ],
        angle: [
          [0, 0],
          [LEAP - 0.06, 6 * side],
          [LEAP + 0.1, -13 * side],
          [LAND, 5 * side],
          [1, 0],
        ],
      }),
      face: keys({
        x: [
          [0, 9 * side],
          [LAND, 6 * side],
          [1.2, 0],
        ],
        y: [
          [0, 5],
          [LEAP, -5],
          [LEAP + 0.12, 8],
          [LAND, -3],
          [1.2, 2],
        ],
      }),
      footLeft: keys({
        angle: [
          [LEAP, 0],
          [LEAP + 0.1, -34],
          [LAND - 0.08, 14],
          [LAND, 0],
        ],
        y: [
          [LEAP, 0],
          [LEAP + 0.12, 10],
          [LAND, 0],
        ],
      }),
      footRight: keys({
        angle: [
          [LEAP, 0],
          [LEAP + 0.1, 34],
          [LAND - 0.08, -14],
          [LAND, 0],
        ],
        y: [
          [LEAP, 0],
          [LEAP + 0.12, 10],
          [LAND, 0],
        ],
      }),
      armLeft: arms('armLeft', [
        [0, 0],
        [LEAP - 0.04, -30],
        [LEAP + 0.1, 106],
        [LAND - 0.05, 74],
        [LAND + 0.1, 100],
        [1.08, 20],
        [1.2, 0],
      ]),
      armRight: arms('armRight', [
        [0, 0],
        [LEAP - 0.04, -30],
        [LEAP + 0.1, 106],
        [LAND - 0.05, 74],
        [LAND + 0.1, 100],
        [1.08, 20],
        [1.2, 0],
      ]),
      stem: during(LEAP, 1.2, wobble(-14, 3)),
      leafLeft: during(LEAP, 1.2, wobble(-24, 3)),
      leafRight: during(LEAP, 1.2, wobble(24, 3)),
      ribbon: during(LEAP, 1.2, wobble(-34, 4)),
      ribbonLow: during(LEAP, 1.2, wobble(-44, 4)),
      ...jolt(LEAP, 1.2, 7 * side),
      ...both('eyeLeft', 'eyeRight', wear('eye-happy', LEAP - 0.02, 1.1)),
      mouth: wear('mouth-open', LEAP - 0.04, 1.14),
    },
    { jump_start: LEAP, jump_end: LAND + 0.04 },
  );

/** Three stars turn around its head. */
const dizzy = (third: number, from: number, to: number): Motion =>
  during(from, to, (pose, time, length) => {
    if (time <= 0 || time >= length) return;
    const turn = 2 * Math.PI * (time * 0.95 + third / 3);
    pose.x += 62 * Math.cos(turn);
    pose.y += 15 * Math.sin(turn);
    const near = 1 - 0.28 * Math.sin(turn);
    pose.scaleX *= near;
    pose.scaleY *= near;
    pose.opacity = Math.min(1, time * 6, (length - time) * 5);
  });

/** Slips, sits down with a bump, sees stars, shakes itself and is ready again. */
const slip = (side: Side): Animation<Name> =>
  once(2.3, {
    root: keys({
      x: [
        [0, 0],
        [0.2, -10 * side],
        [0.42, 30 * side, 'quadOut'],
        [0.62, 10 * side],
        [1.7, 10 * side],
        [2.1, 0],
      ],
      y: [
        [0.18, 0],
        [0.38, 58, 'quadOut'],
        [0.6, -4, 'quadIn'],
        [0.72, 10],
        [0.82, 0],
      ],
    }),
    shadow: keys({
      opacity: [
        [0.2, 1],
        [0.38, 0.5],
        [0.6, 1],
      ],
    }),
    body: keys({
      angle: [
        [0, 0],
        [0.18, 6 * side],
        [0.38, -20 * side, 'backOut'],
        [0.62, 11 * side],
        [1.45, 8 * side],
        [1.56, -7],
        [1.68, 7],
        [1.8, -5],
        [1.94, 0],
      ],
      stretch: [
        [0, 0],
        [0.18, -0.16],
        [0.36, 0.12],
        [0.64, -0.24, 'quadOut'],
        [0.82, -0.04],
        [0.98, -0.12],
        [1.4, -0.1],
        [1.9, 0.04],
        [2.2, 0],
      ],
    }),
    footLeft: keys({
      angle: [
        [0.36, 0],
        [0.6, 44],
        [1.45, 40],
        [1.75, 0],
      ],
      x: [
        [0.4, 0],
        [0.6, -14],
        [1.45, -14],
        [1.75, 0],
      ],
    }),
    footRight: keys({
      angle: [
        [0.36, 0],
        [0.6, -44],
        [1.45, -40],
        [1.75, 0],
      ],
      x: [
        [0.4, 0],
        [0.6, 14],
        [1.45, 14],
        [1.75, 0],
      ],
    }),
    armLeft: arms('armLeft', flail),
    armRight: arms(
      'armRight',
      flail.map(([at, angle], i) => [at, i > 2 && i < 6 ? angle - 24 : angle] as const),
    ),
    stem: during(0.55, 2.2, wobble(22, 5)),
    leafLeft: during(0.55, 2.2, wobble(34, 5)),
    leafRight: during(0.55, 2.2, wobble(-34, 5)),
    ribbon: during(0.2, 2, wobble(30, 5)),
    ribbonLow: during(0.2, 2, wobble(40, 5)),
    ...jolt(0.5, 2, 11 * side),
    ...both('eyeLeft', 'eyeRight', [wear('eye-closed', 0.56, 1.02), blink(1.5, 1.7)]),
    mouth: [wear('mouth-round', 0.24, 1.36), wear('mouth', 1.36, 2.3)],
    star1: dizzy(0, 0.7, 1.6),
    star2: dizzy(1, 0.7, 1.6),
    star3: dizzy(2, 0.7, 1.6),
  });

const flail = [
  [0, 0],
  [0.16, -26],
  [0.34, 112],
  [0.44, 66],
  [0.54, 112],
  [0.68, 40],
  [1.4, 14],
  [1.9, 24],
  [2.2, 0],
] as const;

/** All birds are saved: dances, then leaps up to their mother. */
const triumph = (side: Side): Animation<Name> =>
  once(
    2.2,
    {
      shadow: keys({
        opacity: [
          [1.05, 1],
          [1.12, 0],
          [1.5, 0],
          [1.56, 1],
        ],
      }),
      root: [during(0, 0.55, hop(54)), during(0.5, 1, hop(40)), during(1.6, 2.1, hop(30))],
      body: [
        during(0, 0.55, squash(0.12)),
        during(0.5, 0.9, squash(0.1)),
        keys({
          stretch: [
            [0.88, 0],
            [1.02, -0.18, 'sineOut'],
            [1.16, 0.2],
            [1.4, 0.04],
            [1.6, -0.16, 'quadOut'],
            [1.8, 0.05],
            [2.1, 0],
          ],
          angle: [
            [0, 0],
            [0.25, 9],
            [0.7, -9],
            [1, 5 * side],
            [1.18, -12 * side],
            [1.6, 0],
          ],
        }),
      ],
      armLeft: arms('armLeft', cheer),
      armRight: arms('armRight', cheer),
      stem: during(0.1, 2.1, wobble(12, 6)),
      leafLeft: during(0.1, 2.1, wobble(22, 6)),
      leafRight: during(0.1, 2.1, wobble(-22, 6)),
      ...flutter(20, 6),
      ...balance(4, 3),
      ...both('eyeLeft', 'eyeRight', wear('eye-happy')),
      mouth: wear('mouth-open'),
    },
    { jump_start: 1.04 },
  );

const cheer = [
  [0, 10],
  [0.2, 106],
  [0.45, 74],
  [0.7, 108],
  [0.95, -24],
  [1.14, 110],
  [1.5, 84],
  [1.75, 108],
  [2.2, 90],
] as const;

/** Not all are saved: a sigh, then it looks up and nods. Next time! */
const comfort = (side: Side): Animation<Name> =>
  once(2.8, {
    body: keys({
      stretch: [
        [0, 0],
        [0.35, 0.05],
        [0.9, -0.1],
        [1.5, -0.08],
        [1.75, -0.14],
        [1.98, 0.09],
        [2.2, 0],
      ],
      angle: [
        [0, 0],
        [0.9, 4 * side],
        [1.6, 4 * side],
        [1.98, -4 * side],
        [2.5, 0],
      ],
    }),
    root: during(1.7, 2.3, hop(30)),
    face: keys({
      y: [
        [0.2, 0],
        [0.9, -11],
        [1.5, -11],
        [1.95, 7],
        [2.2, 0],
        [2.36, 6],
        [2.52, 0],
      ],
      x: [
        [1.5, 0],
        [1.95, 7 * side],
      ],
    }),
    stem: keys({
      angle: [
        [0.2, 0],
        [0.95, 16],
        [1.6, 16],
        [1.95, -6, 'backOut'],
        [2.3, 0],
      ],
    }),
    leafLeft: keys({
      angle: [
        [0.2, 0],
        [1, 36],
        [1.6, 36],
        [1.98, -12, 'backOut'],
        [2.4, 0],
      ],
    }),
    leafRight: keys({
      angle: [
        [0.2, 0],
        [1, -44],
        [1.6, -44],
        [1.98, 12, 'backOut'],
        [2.4, 0],
      ],
    }),
    armLeft: arms('armLeft', [
      [0, 0],
      [0.9, -18],
      [1.6, -18],
      [1.98, side < 0 ? 112 : 20],
      [2.5, side < 0 ? 98 : 10],
      [2.8, 0],
    ]),
    armRight: arms('armRight', [
      [0, 0],
      [0.9, -18],
      [1.6, -18],
      [1.98, side > 0 ? 112 : 20],
      [2.5, side > 0 ? 98 : 10],
      [2.8, 0],
    ]),
    ...balance(2, 2),
    ...flutter(8, 3),
    ...both('eyeLeft', 'eyeRight', [wear('eye-closed', 0.7, 1.2), blink(1.62)]),
    mouth: [wear('mouth-sad', 0.3, 1.75), wear('mouth-open', 1.9, 2.6)],
  });

const fists = [
  [0, 30],
  [1, 30],
  [1.3, 0],
  [2.2, 0],
  [2.46, 108],
  [2.8, 96],
  [3, 0],
] as const;

/** Runs up in a hurry, looks to and fro, sees the birds and is determined. */
const arrive: Animation<Name> = once(
  3,
  {
    root: keys({
      x: [
        [0, -560],
        [1.1, 40, 'sineOut'],
        [1.35, 0],
        [1.5, 0],
      ],
      y: Array.from({ length: 13 }, (_, i) => [i * 0.09, i % 2 && i < 12 ? 16 : 0] as const),
    }),
    shadow: keys({
      x: [
        [0, -560],
        [1.1, 40, 'sineOut'],
        [1.35, 0],
      ],
    }),
    body: [
      keys({
        angle: [
          [0, -11],
          [0.9, -11],
          [1.14, 12, 'backOut'],
          [1.45, 0],
          [2.2, 0],
          [2.5, -3],
          [3, 0],
        ],
        stretch: [
          [1.05, 0],
          [1.2, -0.1],
          [1.4, 0.04],
          [1.6, 0],
          [2.2, 0],
          [2.36, -0.1],
          [2.54, 0.08],
          [2.75, 0],
        ],
      }),
      during(0, 1, sway(5, { times: 5 })),
    ],
    footLeft: during(0, 1.08, sway(34, { times: 6 })),
    footRight: during(0, 1.08, sway(-34, { times: 6 })),
    face: keys({
      x: [
        [0, 8],
        [1.2, 8],
        [1.5, -12],
        [1.78, -12],
        [1.98, 12],
        [2.2, 12],
        [2.45, 0],
      ],
      y: [
        [1.4, 0],
        [1.6, 8],
        [2.2, 8],
        [2.6, 2],
      ],
    }),
    armLeft: [...arms('armLeft', fists), during(0, 1.05, sway(34, { times: 5 }))],
    armRight: [...arms('armRight', fists), during(0, 1.05, sway(34, { times: 5 }))],
    stem: [during(0, 1.1, sway(9, { times: 6 })), during(1.1, 2.4, wobble(-16, 3))],
    leafLeft: during(1.1, 2.4, wobble(-24, 3)),
    leafRight: during(1.1, 2.4, wobble(24, 3)),
    ...flutter(24, 9),
    ...both('eyeLeft', 'eyeRight', blink(1.84, 2.3)),
    mouth: [wear('mouth-round', 0, 2.3), wear('mouth-open', 2.46, 2.95)],
    sweat: (pose, time) => {
      const part = (time - 1.3) / 0.9;
      if (part <= 0 || part >= 1) return;
      pose.opacity = Math.min(1, part * 5, (1 - part) * 4);
      pose.y -= 34 * part;
    },
  },
  { arrived: 1.45 },
);

/** The green bean climbs the tree to save the little birds, and carries them along. */
export default figure({
  parts: parts as Parts<Name>,
  mix: 0.14,
  awaited: {
    load: ['arrived'],
    right_l: ['jump_start', 'jump_end'],
    right_r: ['jump_start', 'jump_end'],
    wrong_l: [],
    wrong_r: [],
    end_win_l: ['jump_start'],
    end_win_r: ['jump_start'],
    end_l: [],
    end_r: [],
  },
  animations: {
    load: arrive,
    loop_l: idle(-1),
    loop_r: idle(1),
    right_l: leap(-1),
    right_r: leap(1),
    wrong_l: slip(-1),
    wrong_r: slip(1),
    end_win_l: triumph(-1),
    end_win_r: triumph(1),
    end_l: comfort(-1),
    end_r: comfort(1),
  },
});
