import type { PicturePath } from '#engine/assets/pictures';
import { figure, keys, once, swap } from '#engine/figures/art';
import { burst } from './parts/burst.ts';

/** When the star has landed and the plate shows it. */
const LANDS = 0.42;
const END = 0.75;

const sparks = burst('spark', {
  pictures: ['Texture/effects/star-gold', 'Texture/effects/spark-gold'],
  count: 8,
  reach: 120,
  from: LANDS,
  to: END,
  scale: 0.7,
  pointed: true,
});

const plate = (name: string) => `Texture/PageHomeNewDecoration/img_travel_${name}` as PicturePath;

/** The plate gives way a little when something lands on it. */
const jolt = keys({
  stretch: [
    [LANDS - 0.06, 0],
    [LANDS + 0.03, -0.16, 'quadOut'],
    [LANDS + 0.15, 0.08],
    [END, 0],
  ],
});

/** A star falls from above to its place on the rim. */
const earn = (x: number, y: number, before: string, after: string) =>
  once(END, {
    plate: [swap([0, plate(before)], [LANDS, plate(after)]), jolt],
    star: [
      swap([0, 'Texture/ui/star'], [LANDS, '']),
      keys({
        x: [
          [0, x * 0.2],
          [LANDS, x, 'sineOut'],
        ],
        y: [
          [0, 330],
          [LANDS, y, 'quadIn'],
        ],
        angle: [
          [0, 200],
          [LANDS, 0, 'sineOut'],
        ],
        scale: [
          [0, 2.2],
          [LANDS, 0.9, 'quadIn'],
        ],
        opacity: [
          [0, 0],
          [0.1, 1],
        ],
      }),
    ],
    ...sparks.moves,
  });

/** A travel's plate on the map, from each of its looks to the next. */
export default figure({
  parts: {
    plate: { picture: plate('unlocked') },
    ...(sparks.parts as Record<string, never>),
    star: { scale: 0.5 },
  },
  awaited: { unlock: [], unlock_0_1: [], unlock_1_2: [], unlock_2_3: [] },
  animations: {
    unlock: once(END, {
      plate: [swap([0, plate('locked')], [LANDS, plate('unlocked')]), jolt],
      ...sparks.moves,
    }),
    unlock_0_1: earn(-48, 54, 'unlocked', '13'),
    unlock_1_2: earn(0, 71, '13', '23'),
    unlock_2_3: earn(48, 54, '23', 'complete'),
  },
});
