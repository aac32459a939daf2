import { breathe, figure, keys, loop, sway } from '#engine/figures/art';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { arm, eyes } from './parts/play.ts';

/** Shown after a level that did not succeed yet: a sigh, then new courage. */
export default figure({
  parts: mascotParts,
  animations: {
    fail_normal: loop(4.4, {
      body: [
        keys({
          stretch: [
            [0, 0],
            [0.5, 0.05],
            [1.2, -0.07],
            [2.2, -0.07],
            [2.5, -0.12],
            [2.75, 0.09, 'backOut'],
            [3.1, 0],
          ],
        }),
        breathe(0.012, { times: 3 }),
      ],
      face: keys({
        y: [
          [0.4, 0],
          [1.2, -10],
          [2.3, -10],
          [2.75, 6],
          [3.3, 0],
        ],
      }),
      stem: [
        keys({
          angle: [
            [0.4, 0],
            [1.3, 14],
            [2.4, 14],
            [2.8, -5, 'backOut'],
            [3.4, 0],
          ],
        }),
        sway(2, { times: 3 }),
      ],
      leafLeft: keys({
        angle: [
          [0.4, 0],
          [1.3, 34],
          [2.4, 34],
          [2.8, -10, 'backOut'],
          [3.4, 0],
        ],
      }),
      leafRight: keys({
        angle: [
          [0.4, 0],
          [1.3, -44],
          [2.4, -44],
          [2.8, 10, 'backOut'],
          [3.4, 0],
        ],
      }),
      armLeft: arm(-1, [0, 0], [1.2, -16], [2.4, -16], [2.8, 20], [3.6, 10], [4.4, 0]),
      armRight: arm(
        1,
        [0, 0],
        [1.2, -16],
        [2.4, -16],
        [2.8, 112, 'backOut'],
        [3.1, 96],
        [3.4, 110],
        [3.8, 60],
        [4.2, 0],
      ),
      ...eyes(wear('eye-closed', 1, 1.5), blink(2.5, 3.6)),
      mouth: [wear('mouth-sad', 0.6, 2.5), wear('mouth-open', 2.75, 3.7)],
    }),
  },
});
