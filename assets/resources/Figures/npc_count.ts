import { breathe, during, fade, figure, grow, keys, loop, once, shake, squash } from '#engine/figures/art';

/** A bead of the abacus that flies onto its rod. */
export default figure({
  parts: { bead: { picture: 'Texture/art/bead-blue' } },
  skins: {
    blue: { bead: { picture: 'Texture/art/bead-blue' } },
    red: { bead: { picture: 'Texture/art/bead-red' } },
    yellow: { bead: { picture: 'Texture/art/bead-yellow' } },
  },
  awaited: { in_left: [], in_right: [], right: [], out: [], wrong: [], end: [] },
  animations: {
    /** Turns over in the air and settles on the others. */
    in_left: once(1, {
      bead: [
        keys({
          angle: [
            [0, -360],
            [0.5, 0],
          ],
        }),
        during(0.5, 1, squash(0.16)),
      ],
    }),
    in_right: once(1, {
      bead: [
        keys({
          angle: [
            [0, 360],
            [0.5, 0],
          ],
        }),
        during(0.5, 1, squash(0.16)),
      ],
    }),
    loop: loop(3, { bead: breathe(0.012) }),
    right: once(0.35, { bead: grow(1, 1.14, 'backOut') }),
    out: once(0.25, { bead: [grow(1.14, 0, 'backIn'), fade(1, 0.4)] }),
    wrong: once(0.6, { bead: shake(12, 3) }),
    /** Taken away: only its trace is left. */
    end: once(0.6, {
      bead: [
        keys({
          x: [
            [0, 0],
            [0.2, -10],
            [0.6, 26, 'backOut'],
          ],
        }),
        fade(1, 0.3),
      ],
    }),
  },
});
