import { figure, keys, loop, once } from '#engine/figures/art';
import { cartMoves, cartParts, ride } from './parts/cart.ts';
import { type Moves, merge } from './parts/moves.ts';

const RIDERS = ['dog', 'duck', 'sheep'] as const;
const empty: Moves = Object.fromEntries(RIDERS.map((name) => [`${name}-all`, keys({ scale: [[0, 0]] })]));

/** It drives off once, long before it would start again. */
const AWAY = 6;
const START = 0.5;
const away = (name: (typeof RIDERS)[number]) => loop(AWAY, ride(name, RIDERS, START, AWAY), { move: START });

/** A wagon for one animal. */
export default figure<string, 'run' | 'loop' | 'in' | 'wrong' | 'right_dog' | 'right_duck' | 'right_sheep'>({
  parts: cartParts(RIDERS),
  mix: 0.08,
  awaited: { in: [], wrong: [] },
  animations: {
    run: loop(0.5, merge(empty, cartMoves.run())),
    loop: loop(3, merge(empty, cartMoves.idle)),
    in: once(0.7, merge(empty, cartMoves.in)),
    wrong: once(0.9, merge(empty, cartMoves.wrong)),
    right_dog: away('dog'),
    right_duck: away('duck'),
    right_sheep: away('sheep'),
  },
});
