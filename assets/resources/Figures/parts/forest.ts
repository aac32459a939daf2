import { breathe, drift, type Motion, type Part, sway } from '#engine/figures/art';
import { bushAt } from './bearBush.ts';
import type { Moves } from './moves.ts';

/** Places in the forest; its figure stands on its lower edge. */
const OAK = { x: -276, y: 116, scale: 0.72 } as const;
const TREE = { x: 262, y: 88, scale: 0.74 } as const;
const farBush = bushAt(62, 222, 0.46);

const stem = { anchorY: 0.03 } as const;
const crown = { picture: 'Texture/forest/crown', anchorY: 0.1 } as const;
const thing = { anchorY: 0.04 } as const;

/** Lights that dance in the sun between the trees. */
const LIGHTS = [
  [-150, 452],
  [-36, 336],
  [52, 470],
  [124, 318],
  [-104, 588],
  [150, 556],
] as const;
const lights: Record<string, Part<string>> = Object.fromEntries(
  LIGHTS.map(([x, y], i) => [
    `light${i}`,
    { picture: 'Texture/ui/sparkle', x, y, scale: 0.5 + (i % 3) * 0.16, opacity: 0 },
  ]),
);
const twinkle =
  (i: number): Motion =>
  (pose, time, length) => {
    const part = (time / length + i / LIGHTS.length) % 1;
    pose.x += 14 * Math.sin(part * 2 * Math.PI);
    pose.y += 60 * part;
    pose.opacity = 0.9 * Math.sin(part * Math.PI) ** 2;
  };

/** What stands behind the bear, wherever it is. */
export const forestBehind = {
  backdrop: { picture: 'Texture/forest/scene', anchorY: 0 },
  ...lights,
  oak: { picture: 'Texture/forest/trunk-hollow', ...stem, ...OAK },
  owl: { picture: 'Texture/forest/owl', x: OAK.x + 2, y: 276, anchorY: 0 },
  oakCrown: { ...crown, x: OAK.x, y: 560 },
  bushBehind: farBush,
} as const satisfies Record<string, Part<string>>;

/** What it can hide behind. */
export const forestBefore = {
  /** The same bush again, hidden until a bear is behind it. */
  bushFar: { ...farBush, opacity: 0 },
  tree: { picture: 'Texture/forest/trunk', ...stem, ...TREE },
  treeCrown: { ...crown, x: TREE.x + 10, y: 530, scaleX: -1.05, scaleY: 1.05 },
  butterfly: { picture: 'Texture/scenery/butterfly', x: 158, y: 436, scale: 0.8 },
  flowers: { picture: 'Texture/scenery/tulip', x: 330, y: 60, ...thing },
  mushroom: { picture: 'Texture/scenery/mushroom', x: -338, y: 60, ...thing },
} as const satisfies Record<string, Part<string>>;

export const bushNear = bushAt(-96, 18, 0.96);

/** The forest breathes, whatever happens in it. */
export const air: Moves = {
  ...Object.fromEntries(LIGHTS.map((_, i) => [`light${i}`, twinkle(i)])),
  owl: [breathe(0.03, { times: 2 }), sway(3)],
  oakCrown: sway(1.2),
  treeCrown: sway(-1.2, { late: 0.1 }),
  flowers: sway(4),
  butterfly: [
    drift(22, 12),
    drift(0, 9, { times: 3 }),
    (pose, time, length) => {
      pose.scaleX *= 0.72 + 0.28 * Math.cos(2 * Math.PI * Math.round(length * 4.2) * (time / length));
    },
  ],
};
