import { breathe, fade, figure, keys, loop, once } from '#engine/figures/art';

/** Ties two animals into a pair, so that the one left over is seen. */
export default figure({
  parts: { line: { picture: 'Texture/herd/tie' } },
  awaited: { in: [], out: [] },
  animations: {
    in: once(0.4, {
      line: keys({
        scaleX: [
          [0, 0],
          [0.4, 1, 'backOut'],
        ],
        scaleY: [
          [0, 0.6],
          [0.3, 1],
        ],
      }),
    }),
    loop: loop(2, { line: breathe(0.03) }),
    out: once(0.3, {
      line: [
        fade(1, 0),
        keys({
          scaleX: [
            [0, 1],
            [0.3, 0.4, 'quadIn'],
          ],
        }),
      ],
    }),
  },
});
