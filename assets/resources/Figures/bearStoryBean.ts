import { breathe, during, figure, hop, hopShadow, keys, once, squash, sway } from '#engine/figures/art';
import { blink, mascotParts, wear } from './parts/mascot.ts';
import { type Moves, merge } from './parts/moves.ts';
import { arm, eyes, leaves } from './parts/play.ts';

/** It toddles, so many steps with each foot. */
function toddle(from: number, to: number, times: number): Moves {
  return {
    root: (pose, time) => {
      if (time < from || time > to) return;
      pose.y += 14 * Math.abs(Math.sin((2 * Math.PI * times * (time - from)) / (to - from)));
    },
    body: during(from, to, sway(7, { times })),
    footLeft: during(from, to, (pose, time, length) => {
      pose.y += 20 * Math.max(0, Math.sin((2 * Math.PI * times * time) / length));
    }),
    footRight: during(from, to, (pose, time, length) => {
      pose.y += 20 * Math.max(0, -Math.sin((2 * Math.PI * times * time) / length));
    }),
    stem: during(from, to, sway(-7, { times, late: 0.1 })),
    leafLeft: during(from, to, sway(12, { times: times * 2, late: 0.3 })),
    leafRight: during(from, to, sway(-12, { times: times * 2, late: 0.3 })),
  };
}

/** Steps back, and forward again once it has seen that the bear is nice. */
const startled = keys({
  x: [
    [0.1, 0],
    [0.34, -26, 'backOut'],
    [2.2, -26],
    [2.6, 0],
  ],
});

const SIZE = 1.12;
const { shadow, root, ...others } = mascotParts;

/** The green bean meets the bear, which stands on its right. The three belong one behind the other. */
export default figure<string, 'play' | 'loop' | 'out'>({
  parts: { shadow: { ...shadow, scale: SIZE }, root: { ...root, scale: SIZE }, ...others },
  mix: 0.15,
  awaited: { play: [], loop: [], out: [] },
  animations: {
    /** Jumps up, greets the child, hears something and points at it. */
    play: once(
      3.4,
      merge(leaves(0.3, 1.2, 20), leaves(2, 2.8, 14), eyes(blink(0.9, 3), wear('eye-happy', 1, 1.7)), {
        shadow: keys({
          opacity: [
            [0.3, 0],
            [0.62, 1],
          ],
        }),
        root: keys({
          y: [
            [0, -560],
            [0.1, -560],
            [0.5, 90, 'quadOut'],
            [0.68, 0, 'quadIn'],
          ],
        }),
        body: [
          breathe(0.014, { times: 2 }),
          keys({
            stretch: [
              [0.18, 0.14],
              [0.6, 0.08],
              [0.72, -0.16, 'quadOut'],
              [0.9, 0.05],
              [1.04, 0],
              [1.9, 0],
              [2.02, -0.08],
              [2.2, 0.05],
              [2.4, 0],
            ],
            angle: [
              [0.9, 0],
              [1.1, 4, 'backOut'],
              [1.7, 3],
              [1.96, 4],
              [2.2, -7, 'backOut'],
              [3.4, -6],
            ],
          }),
        ],
        face: keys({
          x: [
            [1.86, 0],
            [2.08, 11, 'backOut'],
          ],
        }),
        armLeft: arm(-1, [0.3, 30], [0.9, 0], [2, 0], [2.2, 26], [3.4, 22]),
        armRight: arm(
          1,
          [0.3, 30],
          [0.85, 0],
          [1.05, 110, 'backOut'],
          [1.24, 78],
          [1.43, 110],
          [1.62, 80],
          [1.9, 0],
          [2.05, -8],
          [2.26, 74, 'backOut'],
          [2.5, 64],
          [2.74, 76],
          [3, 66],
          [3.4, 72],
        ),
        mouth: [
          wear('mouth-open', 0.95, 1.75),
          wear('mouth-round', 2, 2.2),
          wear('mouth-open', 2.3, 2.48),
          wear('mouth-round', 2.62, 2.78),
          wear('mouth-open', 2.9, 3.2),
        ],
      }),
    ),

    /** A bear! It starts back, and then both laugh and wave. */
    loop: once(
      3.7,
      merge(leaves(0.2, 1.1, 26), leaves(1.5, 2.4, 22), eyes(blink(1.2), wear('eye-happy', 2.2, 3.6)), {
        shadow: [startled, during(1.5, 2.2, hopShadow(0.3))],
        root: [startled, during(1.5, 2.2, hop(64))],
        body: [
          breathe(0.014, { times: 2 }),
          during(1.5, 2.2, squash(0.12)),
          keys({
            angle: [
              [0, -6],
              [0.34, 7, 'backOut'],
              [1.4, 5],
              [2.2, 0],
              [2.5, -5],
              [3.7, -4],
            ],
          }),
        ],
        face: keys({
          x: [[0, 11]],
          y: [
            [0, 0],
            [0.3, 5],
            [1.4, 5],
            [2.2, 0],
          ],
        }),
        armLeft: arm(
          -1,
          [0, 22],
          [0.3, 92, 'backOut'],
          [1.2, 60],
          [1.5, 40],
          [1.78, 100, 'backOut'],
          [2.2, 16],
          [3.7, 8],
        ),
        armRight: arm(
          1,
          [0, 72],
          [0.3, 96, 'backOut'],
          [1.2, 60],
          [1.5, 40],
          [1.78, 100, 'backOut'],
          [2.2, 30],
          [2.45, 112, 'backOut'],
          [2.64, 80],
          [2.83, 112],
          [3.02, 80],
          [3.21, 112],
          [3.45, 40],
          [3.7, 10],
        ),
        mouth: [wear('mouth-round', 0.1, 2.2), wear('mouth-open', 2.2)],
      }),
    ),

    /** After it! */
    out: once(
      1.7,
      merge(toddle(0.3, 1.7, 5), leaves(0.1, 0.6, 14), eyes(), {
        root: keys({
          x: [
            [0, 0],
            [0.3, -22, 'sineOut'],
            [1.7, 900, 'quadIn'],
          ],
        }),
        shadow: keys({
          x: [
            [0, 0],
            [0.3, -22, 'sineOut'],
            [1.7, 900, 'quadIn'],
          ],
        }),
        body: keys({
          angle: [
            [0, -4],
            [0.3, 9],
            [0.55, -12],
            [1.7, -14],
          ],
          stretch: [
            [0, 0],
            [0.28, -0.12],
            [0.46, 0.04],
          ],
        }),
        face: keys({ x: [[0, 12]] }),
        armLeft: arm(-1, [0, 8], [0.3, 30], [0.5, 46], [1.7, 46]),
        armRight: arm(1, [0, 10], [0.3, 20], [0.5, 80], [1.7, 84]),
        mouth: wear('mouth-open'),
      }),
    ),
  },
});
