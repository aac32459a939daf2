import {
  breathe,
  drift,
  during,
  figure,
  keys,
  loop,
  type Motion,
  once,
  shake,
  swap,
  wobble,
} from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { type Parts, puppet } from './parts/puppet.ts';

const FOLDER = 'card';
const SHARDS = [0, 1, 2, 3, 4, 5, 6] as const;
const MIDDLES = [
  [-46, 64],
  [22, 70],
  [-60, -6],
  [-20, -8],
  [36, 4],
  [-44, -72],
  [36, -70],
] as const;

const card = puppet(
  FOLDER,
  { width: 200, height: 250, below: 125 },
  {
    glow: { pivot: [0, 0], opacity: 0 },
    front: { pivot: [0, 0] },
    gleam: { in: 'front', pivot: [0, 0], opacity: 0 },
    crack: { in: 'front', pivot: [0, 0], opacity: 0 },
    tick: { in: 'front', pivot: [0, 0], opacity: 0 },
  },
);
const shards = puppet(
  FOLDER,
  { width: 200, height: 250, below: 125 },
  Object.fromEntries(SHARDS.map((i) => [`shard${i}`, { pivot: MIDDLES[i]!, opacity: 0 }])),
);
const stars = burst('star', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/star-pink', 'Texture/effects/star-blue'],
  count: 9,
  reach: 170,
  from: 0.16,
  to: 0.95,
});
const parts = { ...card, ...shards, ...stars.parts } as Parts<keyof typeof card>;

const show =
  (from: number, rise = 0.08): Motion =>
  (pose, time) => {
    pose.opacity = Math.max(0, Math.min(1, (time - from) / rise));
  };

/** Breaks apart and falls below the table. */
const fallApart = (i: number): Motion => {
  const [x, y] = MIDDLES[i]!;
  return (pose, time) => {
    pose.opacity = time < 0.12 ? 0 : Math.max(0, Math.min(1, (1 - time) * 4));
    const way = Math.max(0, time - 0.12);
    pose.x += x * 2.6 * way;
    pose.y += (150 + y * 1.6) * way - 720 * way * way;
    pose.angle += (i % 2 ? 190 : -160) * way;
  };
};

/** One card with an answer. Its number lies on it as a label. */
export default figure({
  parts,
  awaited: { in: [], correct: [], normal_split: [], split_smash: [] },
  animations: {
    /** Face down, so long as it is being dealt. */
    in: once(0.7, {
      front: [
        swap([0, `Texture/${FOLDER}/back`]),
        keys({
          scale: [
            [0, 0.7],
            [0.28, 1.06, 'backOut'],
            [0.5, 1],
          ],
          angle: [
            [0, -9],
            [0.28, 4],
            [0.5, 0],
          ],
        }),
      ],
    }),
    /** Lies ready; now and then light runs over it. */
    normal: loop(3.2, {
      front: [drift(0, 3, { times: 2 })],
      gleam: (pose, time) => {
        const part = (time - 1.4) / 0.7;
        if (part <= 0 || part >= 1) return;
        pose.opacity = Math.sin(part * Math.PI) * 0.8;
        pose.x += 190 * part - 60;
      },
    }),
    /** Right: turns green, jumps and throws stars. */
    correct: once(1.1, {
      front: [
        swap([0.1, `Texture/${FOLDER}/right`]),
        keys({
          scale: [
            [0, 1],
            [0.09, 0.88, 'sineOut'],
            [0.3, 1.16, 'backOut'],
            [0.6, 1.02],
            [1.1, 1.04],
          ],
          y: [
            [0.08, 0],
            [0.32, 30, 'quadOut'],
            [0.56, 0, 'quadIn'],
          ],
          angle: [
            [0.1, 0],
            [0.26, -6],
            [0.46, 5],
            [0.64, 0],
          ],
        }),
      ],
      tick: [
        show(0.14),
        keys({
          scale: [
            [0.14, 0.2],
            [0.42, 1.15, 'backOut'],
            [0.6, 1],
          ],
        }),
      ],
      glow: [
        (pose, time) => {
          pose.opacity = time < 0.1 ? 0 : Math.max(0, 1 - (time - 0.1) / 0.9);
        },
        keys({
          scale: [
            [0.1, 0.9],
            [0.6, 1.5, 'quadOut'],
          ],
        }),
      ],
      ...stars.moves,
    }),
    /** Wrong: it cracks. */
    normal_split: once(0.6, {
      front: [during(0, 0.5, shake(-9, 4)), during(0, 0.6, wobble(-4, 3))],
      crack: [
        show(0.05, 0.03),
        keys({
          scale: [
            [0.05, 1.06],
            [0.2, 1],
          ],
        }),
      ],
    }),
    normal_split_normal: loop(2.4, {
      front: [breathe(0.006, { times: 2 }), drift(0, 2, { times: 2 })],
      crack: show(-1),
    }),
    /** Wrong again: it falls to pieces. */
    split_smash: once(1, {
      front: [
        keys({
          scale: [
            [0, 1],
            [0.12, 1.05],
          ],
        }),
        (pose, time) => {
          if (time >= 0.12) pose.opacity = 0;
        },
      ],
      crack: show(-1),
      ...Object.fromEntries(SHARDS.map((i) => [`shard${i}`, fallApart(i)])),
    }),
  },
});
