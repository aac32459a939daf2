import type { PicturePath } from '#engine/assets/pictures';
import {
  type Animation,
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
  type Part,
  shake,
  squash,
  swap,
  sway,
  wobble,
} from '#engine/figures/art';
import { ATTACK, BLOW, charge, hits, poof, recoil, tumble } from './parts/fight.ts';
import { looks, type Parts, puppet } from './parts/puppet.ts';

const FOLDER = 'boss';
const { wear, blink } = looks(FOLDER);

const own = puppet(
  FOLDER,
  { width: 600, height: 520, below: 60 },
  {
    aura: { in: 'root', pivot: [0, 20], opacity: 0 },
    root: { picture: '' },
    wingLeft: { in: 'body', picture: 'wing-usual', pivot: [-92, 116] },
    wingRight: { in: 'body', picture: 'wing-usual', pivot: [-92, 116], mirrored: true },
    tail: { in: 'body', picture: 'tail-usual', pivot: [84, 24] },
    footLeft: { in: 'root', picture: 'foot-usual', pivot: [-62, 12] },
    footRight: { in: 'root', picture: 'foot-usual', pivot: [-62, 12], mirrored: true },
    horns: { in: 'body', picture: 'horns-usual', pivot: [0, 230] },
    body: { in: 'root', picture: 'body-usual', pivot: [0, 10] },
    face: { in: 'body', picture: '', pivot: [0, 170] },
    cheekLeft: { in: 'face', picture: 'cheek' },
    cheekRight: { in: 'face', picture: 'cheek', mirrored: true },
    mouth: { in: 'face', pivot: [0, 134] },
    eyeLeft: { in: 'face', picture: 'eye', pivot: [-38, 178] },
    eyeRight: { in: 'face', picture: 'eye', pivot: [-38, 178], at: [38, 178] },
    browLeft: { in: 'face', picture: 'brow', pivot: [-46, 214] },
    browRight: { in: 'face', picture: 'brow', pivot: [-46, 214], mirrored: true },
    crown: { in: 'body', pivot: [0, 246] },
    armLeft: { in: 'body', picture: 'arm-usual', pivot: [-106, 102] },
    armRight: { in: 'body', picture: 'arm-usual', pivot: [-106, 102], mirrored: true },
  },
);
const stars = hits(160, 10, 190);
const cloud = poof(120, 0.95, 1.5);
const parts = {
  shadow: { picture: 'Texture/mascot/shadow', scale: 2 } as Part<string>,
  ...own,
  ...stars.parts,
  ...cloud.parts,
} as Parts<Name>;

type Name = keyof typeof own | 'shadow';
type Moves = { [K in Name]?: Motion | readonly Motion[] };

const both = (name: 'eye' | 'arm' | 'brow' | 'wing', motion: (side: 1 | -1) => Motion | Motion[]): Moves => ({
  [`${name}Left`]: motion(-1),
  [`${name}Right`]: motion(1),
});
const eyes = (...motions: Motion[]) => both('eye', () => motions);
const push = recoil(-1, 0.7);

const COAT = {
  body: 'body',
  horns: 'horns',
  tail: 'tail',
  wingLeft: 'wing',
  wingRight: 'wing',
  armLeft: 'arm',
  armRight: 'arm',
  footLeft: 'foot',
  footRight: 'foot',
} as const;

/** The same moves in the strong one's colours, and with its glow, from a moment on. */
function strong(moves: Moves, from = 0): Moves {
  const all: Moves = { ...moves };
  for (const [part, name] of Object.entries(COAT) as [Name, string][])
    all[part] = [
      swap([from, `Texture/${FOLDER}/${name}-max` as PicturePath]),
      ...[all[part] ?? []].flat(),
    ] as Motion[];
  if (from === 0) {
    all.aura = [
      (pose) => {
        pose.opacity = 0.85;
      },
      breathe(0.05, { times: 4 }),
    ];
    all.root = [keys({ scale: [[0, 1.12]] }), ...[all.root ?? []].flat()] as Motion[];
  }
  return all;
}

const idle: Moves = {
  body: [breathe(0.028, { times: 2 }), sway(1.6)],
  face: [keys({ x: [[0, -10]] }), drift(4, 0)],
  tail: sway(9, { late: 0.2 }),
  horns: sway(1, { times: 2, late: 0.1 }),
  crown: sway(1.6, { times: 2, late: 0.15 }),
  ...both('wing', (side) => sway(9 * side, { times: 2, late: 0.1 })),
  ...both('arm', (side) => sway(7 * side, { times: 2, late: 0.2 })),
  ...eyes(blink('eye-closed', 0.8, 2.2)),
};

const attack: Moves = {
  shadow: keys({
    x: [
      [0.3, 34],
      [BLOW, -210, 'quadIn'],
      [BLOW + 0.34, -88],
      [ATTACK - 0.1, 0],
    ],
  }),
  root: charge(-1, 210, 120),
  body: tumble(-1),
  tail: during(0.2, ATTACK, wobble(26, 3)),
  crown: during(BLOW, ATTACK, wobble(-12, 3)),
  ...both('wing', (side) => during(0.2, 1.05, sway(34 * side, { times: 4 }))),
  ...both('arm', (side) =>
    keys({
      angle: [
        [0, 0],
        [0.28, -26 * side],
        [0.46, 104 * side, 'backOut'],
        [BLOW, 60 * side],
        [BLOW + 0.3, 90 * side],
        [ATTACK - 0.1, 0],
      ],
    }),
  ),
  ...eyes(wear('eye-happy', BLOW, BLOW + 0.45)),
  mouth: wear('mouth-open', 0.3, ATTACK - 0.15),
};

const hurt: Moves = {
  root: push.root,
  body: push.body,
  tail: during(0, 1.1, wobble(-24, 3)),
  crown: keys({
    y: [
      [0, 0],
      [0.22, 62, 'quadOut'],
      [0.44, 0, 'quadIn'],
      [0.52, 9],
      [0.6, 0],
    ],
    angle: [
      [0, 0],
      [0.22, -18],
      [0.46, 5],
      [0.7, 0],
    ],
  }),
  ...both('wing', (side) => during(0, 1, wobble(34 * side, 4))),
  ...both('arm', (side) =>
    keys({
      angle: [
        [0, 0],
        [0.12, 96 * side, 'backOut'],
        [0.4, 44 * side],
        [0.95, 0],
      ],
    }),
  ),
  eyeLeft: [wear('eye-ouch', 0, 0.66), blink('eye-closed', 0.9)],
  eyeRight: [wear('eye-closed', 0, 0.66), blink('eye-closed', 0.9)],
  mouth: wear('mouth-round', 0, 0.9),
  ...stars.moves,
};

const shrink = keys({
  scale: [
    [0.85, 1],
    [1.03, 0, 'quadIn'],
  ],
});
const dying: Moves = {
  ...hurt,
  shadow: keys({
    opacity: [
      [0.95, 1],
      [1.05, 0],
    ],
  }),
  root: [push.root, during(0.55, 0.95, shake(10, 5)), shrink],
  body: [
    push.body,
    keys({
      angle: [
        [0.4, 0],
        [1, -20],
      ],
    }),
  ],
  ...eyes(wear('eye-closed')),
  mouth: wear('mouth-sad'),
  ...cloud.moves,
};

const taunt: Moves = {
  shadow: during(0.1, 0.75, hopShadow(0.25)),
  root: during(0.1, 0.75, hop(50)),
  body: [during(0.1, 0.75, squash(0.1)), during(0.7, 1.5, sway(5, { times: 3 }))],
  face: during(0.7, 1.5, drift(0, 5, { times: 4 })),
  tail: during(0.1, 1.6, wobble(26, 4)),
  crown: during(0.6, 1.6, wobble(10, 4)),
  ...both('wing', (side) => during(0.1, 1.5, sway(26 * side, { times: 5 }))),
  ...both('arm', (side) =>
    keys({
      angle: [
        [0, 0],
        [0.4, 100 * side, 'backOut'],
        [0.8, 74 * side],
        [1.1, 96 * side],
        [1.6, 0],
      ],
    }),
  ),
  ...eyes(wear('eye-happy', 0.6, 1.45)),
  mouth: wear('mouth-open', 0.2, 1.5),
};

/** Gathers its strength. */
const gather: Moves = {
  root: shake(5, 12),
  body: keys({
    stretch: [
      [0, 0],
      [1, -0.14],
      [1.3, 0.12, 'backOut'],
      [1.6, 0],
    ],
  }),
  ...both('arm', (side) =>
    keys({
      angle: [
        [0, 0],
        [1, -30 * side],
        [1.25, 100 * side, 'backOut'],
        [1.6, 0],
      ],
    }),
  ),
  ...both('wing', (side) =>
    keys({
      angle: [
        [0, 0],
        [1, -24 * side],
        [1.25, 30 * side, 'backOut'],
        [1.6, 0],
      ],
    }),
  ),
  aura: (pose, time) => {
    pose.opacity = Math.max(pose.opacity, Math.sin((Math.min(1.6, time) / 1.6) * Math.PI));
  },
  ...eyes(wear('eye-closed', 0.1, 1)),
  mouth: [wear('mouth-round', 0.2, 1.05), wear('mouth-open', 1.1, 1.5)],
};

/** When the strong one stands there. */
const CHANGE = 1.35;
const transformation = strong(
  {
    root: [
      during(0, CHANGE, shake(-9, 14)),
      keys({
        y: [
          [0.2, 0],
          [CHANGE, 60, 'sineInOut'],
          [CHANGE + 0.2, 60],
          [CHANGE + 0.4, 0, 'quadIn'],
        ],
        scale: [
          [0, 1],
          [CHANGE - 0.1, 0.86],
          [CHANGE + 0.12, 1.3, 'backOut'],
          [CHANGE + 0.5, 1.12],
        ],
      }),
    ],
    body: keys({
      stretch: [
        [CHANGE + 0.36, 0.04],
        [CHANGE + 0.45, -0.16, 'quadOut'],
        [CHANGE + 0.65, 0.05],
        [CHANGE + 0.85, 0],
      ],
    }),
    aura: [
      (pose, time) => {
        pose.opacity = Math.min(0.85, time / CHANGE) + Math.max(0, 0.15 - Math.abs(time - CHANGE));
      },
      keys({
        scale: [
          [0, 0.4],
          [CHANGE, 1.1],
          [CHANGE + 0.14, 1.7, 'quadOut'],
          [CHANGE + 0.5, 1],
        ],
      }),
    ],
    ...both('wing', (side) => [
      keys({
        angle: [
          [0, 0],
          [CHANGE - 0.1, -40 * side],
          [CHANGE + 0.1, 30 * side, 'backOut'],
          [CHANGE + 0.8, 0],
        ],
      }),
    ]),
    ...both('arm', (side) => [
      keys({
        angle: [
          [0, 0],
          [CHANGE - 0.1, -34 * side],
          [CHANGE + 0.1, 116 * side, 'backOut'],
          [CHANGE + 0.5, 90 * side],
          [CHANGE + 0.85, 0],
        ],
      }),
    ]),
    crown: during(CHANGE, 2.2, wobble(18, 4)),
    tail: during(CHANGE, 2.2, wobble(34, 4)),
    ...eyes(wear('eye-closed', 0.1, CHANGE)),
    mouth: [wear('mouth-round', 0.2, CHANGE), wear('mouth-open', CHANGE, 2.1)],
  },
  CHANGE,
);

const come: Moves = {
  shadow: keys({
    scale: [
      [0, 0.3],
      [0.6, 1, 'quadIn'],
    ],
  }),
  root: keys({
    y: [
      [0, 860],
      [0.6, 0, 'quadIn'],
      [0.78, 36, 'quadOut'],
      [0.94, 0, 'quadIn'],
    ],
  }),
  body: keys({
    stretch: [
      [0.56, 0.1],
      [0.66, -0.26, 'quadOut'],
      [0.82, 0.08],
      [0.98, -0.12],
      [1.2, 0.04],
      [1.4, 0],
    ],
  }),
  crown: keys({
    y: [
      [0.6, 0],
      [0.85, 74, 'quadOut'],
      [1.12, 0, 'quadIn'],
    ],
  }),
  tail: during(0.6, 1.9, wobble(30, 4)),
  ...both('wing', (side) => during(0, 1.9, sway(30 * side, { times: 5 }))),
  ...both('arm', (side) =>
    keys({
      angle: [
        [0, 96 * side],
        [0.6, 96 * side],
        [0.8, 10 * side],
        [1.3, 100 * side, 'backOut'],
        [1.6, 84 * side],
        [1.9, 0],
      ],
    }),
  ),
  ...eyes(wear('eye-closed', 0.58, 0.9)),
  mouth: wear('mouth-open', 1.15, 1.8),
};

const acts = <Prefix extends string>(prefix: Prefix, change: (moves: Moves) => Moves) =>
  ({
    [`${prefix}_idle`]: loop(2.8, change(idle)),
    [`${prefix}_atk`]: once(ATTACK, change(attack), { bean_start: BLOW }),
    [`${prefix}_hurt`]: once(1.2, change(hurt)),
    [`${prefix}_die`]: once(1.7, change(dying)),
    [`${prefix}_taunt`]: once(1.6, change(taunt)),
    [`${prefix}_loop`]: once(1.6, change(gather)),
  }) as Record<`${Prefix}_${'idle' | 'atk' | 'hurt' | 'die' | 'taunt' | 'loop'}`, Animation<Name>>;

/** The dragon king, the last opponent. Beaten twice, he grows strong. He looks to the left. */
export default figure({
  parts,
  mix: 0.12,
  awaited: {
    boss_come: [],
    boss_strong: [],
    boss_atk: ['bean_start'],
    boss_hurt: [],
    boss_die: [],
    boss_taunt: [],
    boss_loop: [],
    boss_max_atk: ['bean_start'],
    boss_max_hurt: [],
    boss_max_die: [],
    boss_max_taunt: [],
    boss_max_loop: [],
  },
  animations: {
    boss_come: once(1.9, come),
    ...acts('boss', (moves) => moves),
    boss_strong: once(2.3, transformation),
    ...acts('boss_max', (moves) => strong(moves)),
  },
});
