import type { PicturePath } from '#engine/assets/pictures';
import {
  type Animation,
  drift,
  during,
  figure,
  keys,
  type Motion,
  once,
  type Part,
  shake,
  sway,
} from '#engine/figures/art';
import motherBird from './motherBird.ts';
import { looks } from './parts/puppet.ts';

const { wear } = looks('mother-bird');

const COLOURS = ['blue', 'pink', 'yellow', 'blue', 'pink'] as const;
/** Places of the five little ones in the nest, and the platforms on which they land. */
const SEATS = [
  [-104, 56],
  [104, 56],
  [-52, 40],
  [52, 40],
  [0, 30],
] as const;
const LANDINGS = [
  [-206, -640],
  [206, -876],
  [-206, -1112],
  [206, -1348],
  [-206, -1584],
] as const;
const GUST = 0.9;

/** The mother with her nest, carried along by the crown. */
const mother = Object.fromEntries(
  Object.entries(motherBird.parts as Record<string, Part<string>>)
    .filter(([name]) => !/^(fly|stand|heart)/.test(name))
    .map(([name, part]) => [name, part.in ? part : { ...part, in: 'nest' }]),
);
const [front, ...behind] = ['nest-front', ...Object.keys(mother).filter((name) => name !== 'nest-front')];

const trunk = (i: number): Part<string> => ({ in: 'tree', picture: 'Texture/tree/trunk', y: -400 - i * 519 });
const pad = ([x, y]: readonly [number, number]): Part<string> => ({
  in: 'tree',
  picture: 'Texture/tree/pad',
  x,
  y,
  anchorY: 170 / 260,
});

const parts: Record<string, Part<string>> = {
  sky: { picture: 'Texture/story/sky', scaleX: 13, scaleY: 10.4 },
  glow: { picture: 'Texture/tree/glow', x: 220, y: 560, scale: 3 },
  cloud1: { picture: 'Texture/scenery/cloud-1', x: -230, y: 420 },
  cloud2: { picture: 'Texture/scenery/cloud-2', x: 250, y: 240, scale: 1.2 },
  tree: { y: 0 },
  trunk0: trunk(0),
  trunk1: trunk(1),
  trunk2: trunk(2),
  trunk3: trunk(3),
  trunk4: trunk(4),
  ...Object.fromEntries(LANDINGS.map((place, i) => [`pad${i}`, pad(place)])),
  crown: { in: 'tree', picture: 'Texture/tree/crown', y: -150 },
  nest: { in: 'tree', y: 4, scale: 1.3 },
  ...Object.fromEntries(behind.map((name) => [name, mother[name!]!])),
  ...Object.fromEntries(
    SEATS.map(([x, y], i) => [
      `little${i}`,
      {
        in: 'tree',
        picture: `Texture/story/bird-${COLOURS[i]!}` as PicturePath,
        x,
        y,
        anchorY: 0.2,
        scale: 0.86,
      },
    ]),
  ),
  [front!]: mother[front!]!,
  call: { in: 'nest', picture: 'Texture/story/call', x: 118, y: 260, opacity: 0 },
  ...Object.fromEntries(
    [300, 60, -180, 170, -60].map((y, i) => [
      `gust${i}`,
      { picture: 'Texture/story/gust', x: -700, y: y + 60, scale: 1.1 - i * 0.08, opacity: 0 },
    ]),
  ),
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [
      `leaf${i}`,
      { picture: 'Texture/tree/leaf-a', x: -460, y: -200 + ((i * 173) % 560), scale: 1.2, opacity: 0 },
    ]),
  ),
};

/** Blown off to the right, one after the other, turning over and over. */
const away = (i: number): Motion => {
  const from = GUST + 0.3 + i * 0.2;
  return (pose, time) => {
    const part = (time - from) / 1;
    if (part <= 0) {
      pose.y += 7 * Math.abs(Math.sin(time * 7 + i));
      return;
    }
    pose.x += 900 * part * part + 60 * part;
    pose.y += 320 * part - 120 * part * part;
    pose.angle -= 420 * part;
    if (part > 1.4) pose.opacity = 0;
  };
};

/** Comes sailing down and lands on its platform. */
const landing = (i: number): Motion => {
  const [x, y] = LANDINGS[i]!;
  const [from, to] = [0.1 + i * 0.3, 0.95 + i * 0.3];
  return (pose, time) => {
    const part = Math.max(0, Math.min(1, (time - from) / (to - from)));
    const swing = Math.sin(part * Math.PI * 3) * (1 - part);
    pose.x = x + 210 * swing;
    pose.y = y + 620 * (1 - part) ** 1.6 + (part < 1 ? 0 : 0);
    pose.angle = -34 * swing;
    pose.opacity = part > 0 ? 1 : 0;
    const soft = Math.max(0, 1 - Math.abs(time - to - 0.08) / 0.14) * 0.2;
    pose.scaleY *= 1 - soft;
    pose.scaleX *= 1 + soft;
  };
};

const littles = (motion: (i: number) => Motion | Motion[]) =>
  Object.fromEntries(SEATS.map((_, i) => [`little${i}`, motion(i)]));
const gone = littles(() => (pose) => {
  pose.opacity = 0;
});

const wind = (from: number): Record<string, Motion> => ({
  ...Object.fromEntries(
    Array.from({ length: 5 }, (_, i) => {
      const at = from + i * 0.14;
      const motion: Motion = (pose, time) => {
        const part = (time - at) / 0.95;
        if (part <= 0 || part >= 1) return;
        pose.x += 1400 * part;
        pose.opacity = Math.min(0.9, part * 5, (1 - part) * 5);
      };
      return [`gust${i}`, motion];
    }),
  ),
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => {
      const at = from + 0.1 + ((i * 7) % 10) * 0.09;
      const motion: Motion = (pose, time) => {
        const part = (time - at) / 0.9;
        if (part <= 0 || part >= 1) return;
        pose.x += 940 * part;
        pose.y += 60 * Math.sin(part * 9 + i);
        pose.angle -= 700 * part;
        pose.opacity = 1;
      };
      return [`leaf${i}`, motion];
    }),
  ),
});

const worried = {
  eyeLeft: keys({ scale: [[0, 1.12]] }),
  eyeRight: keys({ scale: [[0, 1.12]] }),
  beak: wear('beak-open'),
};
const stretched = (side: 1 | -1): Motion[] => [
  keys({ angle: [[0, 80 * side]] }),
  sway(16 * side, { times: 5 }),
];

const DOWN = 1420;
const descend = keys({
  y: [
    [0, 0],
    [1.9, DOWN, 'sineInOut'],
  ],
});
const below = keys({ y: [[0, DOWN]] });

const animations: Record<`play_${1 | 2 | 3 | 4}`, Animation> = {
  /** All sleep in the sun; then a gust takes the little ones along. */
  play_1: once(2.9, {
    tree: [during(GUST, 2.9, sway(-1.6, { times: 1.5 }))],
    crown: during(GUST, 2.9, shake(12, 6)),
    body: [sway(3, { times: 2 }), during(GUST, 2.9, sway(-6, { times: 2 }))],
    tuft: during(GUST, 2.9, sway(-26, { times: 3 })),
    eyeLeft: [wear('eye-happy', 0, GUST), wear('eye-closed', GUST + 0.1, 1.9)],
    eyeRight: [wear('eye-happy', 0, GUST), wear('eye-closed', GUST + 0.1, 1.9)],
    beak: wear('beak-open', 1.9),
    cloud1: keys({
      x: [
        [GUST, 0],
        [2.9, 90],
      ],
    }),
    ...littles(away),
    ...wind(GUST),
  }),
  /** She calls after them. */
  play_2: once(1.7, {
    ...gone,
    root: drift(12, 0, { times: 4 }),
    body: sway(5, { times: 4 }),
    wingLeft: stretched(-1),
    wingRight: stretched(1),
    ...worried,
    call: [
      (pose, time) => {
        pose.opacity = Math.min(1, time * 8);
      },
      keys({
        scale: [
          [0, 0.2],
          [0.35, 1.25, 'backOut'],
          [1.7, 1.15],
        ],
      }),
      sway(8, { times: 3 }),
    ],
  }),
  /** Down the tree, where they come to rest on the branches. */
  play_3: once(2.3, { tree: descend, ...worried, ...littles(landing) }),
  /** There they wait for help. */
  play_4: once(2, {
    tree: below,
    ...littles((i) => [
      (pose) => {
        [pose.x, pose.y] = LANDINGS[i]!;
      },
      drift(0, 5, { times: 4, late: i * 0.2 }),
      sway(6, { times: 2, late: i * 0.3 }),
    ]),
  }),
};

/** How the little birds lost their nest; it fills the screen. */
export default figure({ parts, animations, awaited: { play_1: [], play_2: [], play_3: [], play_4: [] } });
