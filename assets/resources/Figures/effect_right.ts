import { figure, loop, once } from '#engine/figures/art';
import { scatter, spread, swarm } from './parts/swarm.ts';

/** Stars and juicy bubbles where something right happened. */
export default figure({
  parts: { ...swarm('ring', 1), ...swarm('bubble', 6), ...swarm('star', 9) },
  awaited: { play: [] },
  animations: {
    play: once(1, {
      ...spread('ring', 0, 0.5, 2.6),
      ...scatter('bubble', 6, { from: 0.05, to: 0.95, reach: 130, size: 0.9 }),
      ...scatter('star', 9, { from: 0, to: 0.9, reach: 210, fall: 60 }),
    }),
    null: loop(1, {}),
  },
});
