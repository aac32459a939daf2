import { figure, keys, once, wobble } from '#engine/figures/art';

/** The tick on a board: it pops up and stays; players stop it after three quarters, before it fades. */
export default figure({
  parts: { tick: { picture: 'Texture/art/tick' } },
  animations: {
    right: once(1.4, {
      tick: [
        keys({
          scale: [
            [0.1, 0],
            [0.36, 1.24, 'sineOut'],
            [0.5, 0.94],
            [0.64, 1],
          ],
          opacity: [
            [1.15, 1],
            [1.4, 0],
          ],
        }),
        wobble(16, 3),
      ],
    }),
  },
});
