import { figure, keys, type Motion, once, squash, wobble } from '#engine/figures/art';

const hidden = keys({ opacity: [[0, 0]] });
const shown = (from: number, to: number, seconds: number): Motion =>
  keys({
    opacity: [
      [0, from],
      [seconds, to],
    ],
  });
const still = { right: hidden, glow: hidden };

/** Asks how many there are. What it says stands on `content`. */
export default figure({
  parts: {
    root: {},
    glow: { in: 'root', picture: 'Texture/pen/board-glow', y: 3 },
    right: { in: 'root', picture: 'Texture/pen/board-right', y: 3 },
    board: { in: 'root', picture: 'Texture/pen/board' },
    content: { in: 'root' },
  },
  animations: {
    /** Drops in and swings. */
    in: once(0.75, {
      ...still,
      root: [
        keys({
          y: [
            [0, 130],
            [0.24, 0, 'quadIn'],
          ],
          scale: [
            [0, 0],
            [0.2, 1, 'sineOut'],
          ],
          stretch: [
            [0.22, 0.08],
            [0.3, -0.14, 'quadOut'],
            [0.44, 0.06],
            [0.58, -0.02],
            [0.72, 0],
          ],
        }),
      ],
      content: wobble(3, 2),
    }),

    /** Waits. */
    loop: once(0.1, still),

    /** Shines, as a card comes. */
    loop_select: once(0.35, {
      right: hidden,
      glow: shown(0, 1, 0.2),
      root: keys({
        scale: [
          [0, 1],
          [0.14, 1.07],
          [0.35, 1.03],
        ],
      }),
    }),

    /** Shines at once. */
    select: once(0.1, { right: hidden, root: keys({ scale: [[0, 1.03]] }) }),

    /** No longer shines. */
    select_loop: once(0.25, {
      right: hidden,
      glow: shown(1, 0, 0.2),
      root: keys({
        scale: [
          [0, 1.03],
          [0.25, 1],
        ],
      }),
    }),

    /** That's the number: it hops. */
    right: once(1, {
      glow: shown(1, 0, 0.12),
      right: shown(0, 1, 0.16),
      root: [
        squash(0.1),
        keys({
          y: [
            [0.2, 0],
            [0.44, 34, 'quadOut'],
            [0.7, 0, 'quadIn'],
          ],
        }),
      ],
    }),

    /** Leaves. */
    out: once(0.45, {
      glow: hidden,
      root: keys({
        y: [
          [0, 0],
          [0.14, -14],
          [0.45, 120, 'quadIn'],
        ],
        scale: [
          [0.14, 1],
          [0.45, 0, 'quadIn'],
        ],
      }),
    }),
  },
});
