import { figure, once } from '#engine/figures/art';
import { scatter, spread, swarm } from './parts/swarm.ts';

/** Stars over the whole screen for a solved question. */
export default figure({
  parts: { ...swarm('ring', 1), ...swarm('bubble', 8), ...swarm('star', 16) },
  awaited: { play: [] },
  animations: {
    play: once(1.6, {
      ...spread('ring', 0, 0.7, 6),
      ...scatter('bubble', 8, { from: 0.1, to: 1.4, reach: 300, size: 1.3 }),
      ...scatter('star', 16, { from: 0, to: 1.6, reach: 420, fall: 260, size: 1.5 }),
    }),
  },
});
