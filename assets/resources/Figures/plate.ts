import { breathe, figure, keys, loop, once, shake, sway, wobble } from '#engine/figures/art';

/** A plate to choose; its food stands on `example`. */
export default figure({
  parts: {
    root: {},
    plate: { in: 'root', picture: 'Texture/restaurant/plate' },
    example: { in: 'root', y: 32, scale: 0.82 },
  },
  awaited: { in: [], right: [], wrong: [], out: [] },
  animations: {
    /** Waits for the finger. */
    idle: loop(3, { example: breathe(0.012) }),

    /** Slides onto the table. */
    in: once(0.55, {
      root: keys({
        y: [
          [0, 70],
          [0.26, 0, 'quadIn'],
        ],
        scale: [
          [0, 0],
          [0.24, 1, 'sineOut'],
        ],
        stretch: [
          [0.24, 0],
          [0.31, -0.12, 'quadOut'],
          [0.42, 0.05],
          [0.55, 0],
        ],
      }),
      example: keys({
        stretch: [
          [0.26, 0],
          [0.36, 0.14],
          [0.46, -0.05],
          [0.55, 0],
        ],
      }),
    }),

    /** Off to the cook! */
    right: once(0.6, {
      root: keys({
        y: [
          [0, 0],
          [0.14, -12, 'sineOut'],
          [0.34, 60, 'quadOut'],
          [0.6, 190, 'quadIn'],
        ],
        stretch: [
          [0, 0],
          [0.14, -0.14],
          [0.3, 0.1],
          [0.5, 0],
        ],
        scale: [
          [0.3, 1],
          [0.6, 0, 'quadIn'],
        ],
      }),
      example: keys({
        y: [
          [0.12, 0],
          [0.28, 16, 'quadOut'],
          [0.42, 0],
        ],
      }),
    }),

    /** Another one: it shakes its food. */
    wrong: once(0.8, {
      root: [shake(16, 4)],
      plate: wobble(4, 3),
      example: [wobble(8, 4), sway(1)],
    }),

    /** Leaves the table. */
    out: once(0.3, {
      root: keys({
        scale: [
          [0, 1],
          [0.08, 1.05],
          [0.3, 0, 'sineIn'],
        ],
      }),
    }),
  },
});
