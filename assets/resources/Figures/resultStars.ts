import { figure, keys, type Motion, once, type Part, swap } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import type { Parts } from './parts/puppet.ts';

const PLACES = [
  [-180, -18, 10, 1.83],
  [0, 0, 0, 2.23],
  [180, -18, -10, 1.83],
] as const;
const FIRST = 0.3;
const NEXT = 0.42;

type Place = 'star1' | 'star2' | 'star3';
const bursts = PLACES.map(([x, y], i) =>
  burst(`spark${i + 1}_`, {
    pictures: ['Texture/effects/star-gold', 'Texture/effects/spark-gold'],
    count: 9,
    reach: 150,
    from: FIRST + i * NEXT + 0.14,
    to: FIRST + i * NEXT + 0.85,
    x,
    y,
    pointed: true,
  }),
);

/** An empty place until its star comes flying and fits in. */
const arrive = (i: number): Motion[] => {
  const at = FIRST + i * NEXT;
  const side = PLACES[i]![0] / 180 || 0.4;
  return [
    swap([at, 'Texture/ui/star']),
    keys({
      scale: [
        [at - 0.001, 1],
        [at, 2.4, 'linear'],
        [at + 0.18, 0.86, 'quadIn'],
        [at + 0.34, 1.14, 'backOut'],
        [at + 0.52, 1],
      ],
      angle: [
        [at - 0.001, 0],
        [at, 90 * side, 'linear'],
        [at + 0.2, 0, 'quadIn'],
      ],
      y: [
        [at - 0.001, 0],
        [at, 120, 'linear'],
        [at + 0.18, 0, 'quadIn'],
      ],
    }),
  ];
};

const won = (count: number) =>
  once<Place>(FIRST + count * NEXT + 0.7, {
    ...Object.fromEntries(PLACES.slice(0, count).map((_, i) => [`star${i + 1}`, arrive(i)])),
    ...Object.assign({}, ...bursts.slice(0, count).map(({ moves }) => moves)),
  });

/** The stars of a won battle, one after the other. */
export default figure({
  parts: {
    ...Object.fromEntries(
      PLACES.map(([x, y, angle, scale], i): [string, Part] => [
        `star${i + 1}`,
        { picture: 'Texture/ui/star-off', x, y, angle, scale },
      ]),
    ),
    ...Object.assign({}, ...bursts.map(({ parts }) => parts)),
  } as Parts<Place>,
  awaited: { star1: [], star2: [], star3: [] },
  animations: { star1: won(1), star2: won(2), star3: won(3) },
});
