import { drift, during, figure, keys, type Motion, once, type Part, sway, wobble } from '#engine/figures/art';
import { carried, glance } from './parts/bear.ts';
import { bushAt } from './parts/bearBush.ts';
import { burst } from './parts/burst.ts';
import { merge } from './parts/moves.ts';

/** When the bear jumps out of the bush. */
const RUN = 3.2;
/** Long enough to live on while the child looks. */
const LENGTH = 30;

const leaves = (name: string, from: number) =>
  burst(name, {
    pictures: ['Texture/effects/leaf', 'Texture/effects/leaf-light'],
    count: 4,
    reach: 150,
    from,
    to: from + 0.9,
    x: 200,
    y: 170,
    turn: 30,
    round: 120,
    fall: 170,
    scale: 0.8,
  });
const first = leaves('first', 1.05);
const second = leaves('second', 2.65);
const cloud = (x: number, y: number, scale: number): Part<string> => ({
  picture: 'Texture/scenery/cloud-1',
  x,
  y,
  scale,
});

/** Once the bear is gone, flowers come up where it ran, each on a note of the story's tune. */
const GONE = 9;
const flowers = ([-310, -190, -75, 35, 350] as const).map((x, i) => ({
  name: `flower${i}`,
  part: {
    in: 'ground',
    picture: `Texture/nature/${i % 2 ? 'sunflower' : 'tulip'}`,
    x,
    y: -24 - (i % 2) * 14,
    anchorY: 0,
  } as Part<string>,
  from: GONE + 0.54 * i,
}));

const floatsIn = (from: number): Motion[] => [
  keys({
    x: [
      [0, from],
      [1, 0, 'sineOut'],
    ],
  }),
  drift(12, 3, { times: 6 }),
];

/** A hill on which something rustles in a bush; its origin is where the others stand. */
export default figure<string, 'play'>({
  parts: {
    cloudLeft: cloud(-320, 54, 1.5),
    cloudRight: cloud(346, 70, 1.35),
    ground: {},
    hill: { in: 'ground', picture: 'Texture/bear/hill', y: 24, anchorY: 1 },
    bush: { in: 'ground', ...bushAt(200, 4) },
    glance: { in: 'ground', ...glance, x: 200, y: 149, scale: 0.62 },
    ...Object.fromEntries(flowers.map(({ name, part }) => [name, part])),
    ...carried({ ...first.parts, ...second.parts }, 'ground'),
    butterfly: { picture: 'Texture/scenery/butterfly', x: -60, y: 300, opacity: 0 },
  },
  awaited: { play: ['run'] },
  animations: {
    play: once(
      LENGTH,
      merge(first.moves, second.moves, {
        ...Object.fromEntries(
          flowers.map(({ name, from }) => [
            name,
            [
              keys({
                scale: [
                  [from, 0],
                  [from + 0.5, 1.3, 'backOut'],
                ],
              }),
              during(from + 0.5, LENGTH, sway(5, { times: 10 })),
            ],
          ]),
        ),
        cloudLeft: floatsIn(-420),
        cloudRight: floatsIn(420),
        ground: keys({
          y: [
            [0, -700],
            [0.5, 16, 'sineOut'],
            [0.72, 0],
          ],
        }),
        bush: [
          keys({
            scale: [
              [0.35, 0],
              [0.75, 1, 'backOut'],
            ],
          }),
          during(1, 1.7, wobble(6, 5)),
          during(2.6, 3.2, wobble(8, 5)),
          during(RUN, RUN + 0.9, wobble(7, 4)),
          during(5, LENGTH, sway(1, { times: 8 })),
        ],
        glance: [
          (pose, time) => {
            pose.opacity = time > 1.75 && time < 2.62 ? 1 : 0;
            if (time > 2.14 && time < 2.26) pose.scaleY *= 0.3;
          },
        ],
        butterfly: (pose, time) => {
          const part = Math.max(0, Math.min(1, (time - 9.5) / 2.5));
          const rest = Math.max(0, Math.min(1, LENGTH - time));
          pose.opacity = part > 0 ? 1 : 0;
          pose.x += -420 * (1 - part) ** 2 + 60 * Math.sin(time * 0.9) * rest;
          pose.y += 80 * (1 - part) + 18 * Math.sin(time * 2.3) * rest;
          pose.scaleX *= 0.7 + 0.3 * Math.cos(time * 24);
        },
      }),
      { run: RUN },
    ),
  },
});
