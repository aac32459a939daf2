import { during, fade, figure, grow, keys, type Motion, once } from '#engine/figures/art';
import { animalMoves, animalParts } from './parts/herdAnimal.ts';
import { type Moves, merge, within } from './parts/moves.ts';
import { scatter, swarm } from './parts/swarm.ts';

const HERDS = ['chick', 'pig', 'cow'] as const;
const SECONDS = 2.4;

/** One animal of the herd that was found, large and glad. */
function cheer(name: (typeof HERDS)[number]) {
  const { right } = animalMoves(name);
  const others = HERDS.filter((other) => other !== name).map((other): [string, Motion] => [
    `${other}-all`,
    keys({ scale: [[0, 0]] }),
  ]);
  const moves: Moves = merge(within(right.moves, 0.3, 2.15, { length: right.seconds, prefix: `${name}-` }), {
    ...Object.fromEntries(others),
    rays: [
      during(0, 0.4, grow(0, 1.6)),
      keys({
        angle: [
          [0, 0],
          [SECONDS, 40, 'linear'],
        ],
      }),
      during(2.1, SECONDS, fade(1, 0)),
    ],
    [`${name}-all`]: [during(0, 0.45, grow(0, 1)), during(2.15, SECONDS, grow(1, 0, 'backIn'))],
    ...scatter('star', 12, { from: 0.35, to: 1.9, reach: 330, fall: 160, size: 1.3 }),
  });
  return once(SECONDS, moves);
}

export default figure<string, (typeof HERDS)[number]>({
  parts: {
    rays: { picture: 'Texture/herd/rays' },
    ...Object.assign(
      {},
      ...HERDS.map((name) => ({
        [`${name}-all`]: { y: -150, scale: 4.2 },
        ...animalParts(name, `${name}-`, `${name}-all`),
      })),
    ),
    ...swarm('star', 12),
  },
  awaited: { chick: [], pig: [], cow: [] },
  animations: { chick: cheer('chick'), pig: cheer('pig'), cow: cheer('cow') },
});
