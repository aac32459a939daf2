import { figure, once } from '#engine/figures/art';
import { scatter, spread, swarm } from './parts/swarm.ts';

/** A small burst around a number that was just found. */
export default figure({
  parts: { ...swarm('ring', 1), ...swarm('star', 7) },
  awaited: { play: [] },
  animations: {
    play: once(0.7, {
      ...spread('ring', 0, 0.45, 1.5),
      ...scatter('star', 7, { from: 0, to: 0.7, reach: 120, size: 0.55 }),
    }),
  },
});
