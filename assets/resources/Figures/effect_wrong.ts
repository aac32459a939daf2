import { figure, keys, loop, once } from '#engine/figures/art';
import { wear } from './parts/character.ts';
import { scatter, swarm } from './parts/swarm.ts';

const gush = (height: number) => [
  wear('burst/splash', 0, 0.8),
  keys({
    scaleY: [
      [0, 0],
      [0.2, height, 'quadOut'],
      [0.8, 0, 'quadIn'],
    ],
    scaleX: [
      [0, 0.5],
      [0.3, 1.1],
      [0.8, 1.4],
    ],
  }),
];

/** Water that splashes up, once high and once wide. */
export default figure({
  parts: { ...swarm('splash', 1), ...swarm('drop', 8) },
  awaited: { play_1: [], play_2: [] },
  animations: {
    play_1: once(0.9, {
      splash0: gush(1.5),
      ...scatter('drop', 8, { from: 0.05, to: 0.9, reach: 230, fall: 260, fan: 90, size: 0.8 }),
    }),
    play_2: once(0.9, {
      splash0: gush(0.9),
      ...scatter('drop', 8, { from: 0.05, to: 0.9, reach: 220, fall: 200, fan: 150, size: 0.7 }),
    }),
    null: loop(1, {}),
  },
});
