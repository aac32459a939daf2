import { figure, grow, type Key, keys, loop, once, sway } from '#engine/figures/art';
import { character } from './parts/character.ts';
import type { Moves } from './parts/moves.ts';

/** Presses the coil together, 1 at rest; the cushion stays on its top. */
function press(list: readonly Key[]): Moves {
  return {
    coil: keys({ scaleY: list }),
    cushion: keys({ y: list.map(([at, value, ease]) => [at, 44 * (value - 1), ease] as Key) }),
  };
}

/** The ball has come down, and leaves it in the moment when it is longest. */
const thrown = (depth: number, start: number) =>
  once(
    start + 0.6,
    press([
      [0, 1],
      [start - 0.08, 1 - depth, 'quadOut'],
      [start, 1 + depth * 0.7, 'quadIn'],
      [start + 0.14, 1 - depth * 0.4],
      [start + 0.3, 1 + depth * 0.2],
      [start + 0.45, 1],
    ]),
    { start },
  );

/** Stands on the number line where a jump ends and the next one begins. */
export default figure<string, 'in' | 'loop' | 'play_1' | 'play_2' | 'out'>({
  parts: character<string>('football', {
    shadow: {},
    all: { draw: '' },
    coil: { in: 'all', draw: 'spring-coil', at: [0, -8] },
    foot: { in: 'all', draw: 'spring-foot' },
    cushion: { in: 'all', draw: 'spring-cushion', at: [0, -50] },
  }),
  awaited: { in: [], play_1: ['start'], play_2: ['start'], out: [] },
  animations: {
    in: once(0.4, { all: grow(0, 1), shadow: grow(0, 1) }),
    loop: loop(3, { cushion: sway(2, { times: 2 }) }),
    play_1: thrown(0.4, 0.2),
    play_2: thrown(0.62, 0.26),
    out: once(0.3, { all: grow(1, 0, 'backIn'), shadow: grow(1, 0) }),
  },
});
