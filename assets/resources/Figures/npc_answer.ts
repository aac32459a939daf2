import { during, fade, figure, grow, keys, loop, once, squash, sway } from '#engine/figures/art';
import { cartMoves, cartParts } from './parts/cart.ts';
import { merge } from './parts/moves.ts';

/** The wagon that the child drags, on its white place. */
export default figure<string, 'in' | 'loop' | 'clicked' | 'drag'>({
  parts: {
    base: { picture: 'Texture/cart/base', scale: 0.5, anchorY: 80 / 480, y: 4 },
    body: { scale: 1.35 },
    ...cartParts([], { in: 'body' }),
  },
  mix: 0.08,
  awaited: { in: [], clicked: [] },
  animations: {
    in: once(0.7, merge(cartMoves.in, { base: during(0, 0.35, grow(0, 1)) })),
    /** Now and then it rolls a little, as if it wanted to set off. */
    loop: loop(
      3,
      merge(cartMoves.idle, {
        body: keys({
          x: [
            [0, 0],
            [1.2, 0],
            [1.5, 10],
            [1.9, -8, 'backOut'],
            [2.3, 0],
            [3, 0],
          ],
        }),
        wheelLeft: keys({
          angle: [
            [1.2, 0],
            [1.5, -38],
            [1.9, 30, 'backOut'],
            [2.3, 0],
          ],
        }),
        wheelRight: keys({
          angle: [
            [1.2, 0],
            [1.5, -38],
            [1.9, 30, 'backOut'],
            [2.3, 0],
          ],
        }),
      }),
    ),
    clicked: once(0.3, { body: [during(0, 0.3, squash(0.12))], base: fade(1, 0) }),
    drag: loop(
      0.9,
      merge(cartMoves.run(), { body: [keys({ y: [[0, 10]] }), sway(4)], base: keys({ opacity: [[0, 0]] }) }),
    ),
  },
});
