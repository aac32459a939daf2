import { breathe, figure, hop, keys, loop, type Motion, once, squash } from '#engine/figures/art';
import { character } from './character.ts';

/** The net takes the ball: it bulges away from the mouth and swings out. */
const caught = (seconds: number, force: number): Motion =>
  keys({
    scaleX: [
      [0, 1],
      [0.1, 1 + 0.2 * force, 'quadOut'],
      [0.28, 1 - 0.08 * force],
      [0.46, 1 + 0.05 * force],
      [0.64, 1],
    ],
    angle: [
      [0, 0],
      [0.1, -5 * force, 'quadOut'],
      [0.28, 3 * force],
      [0.46, -1.5 * force],
      [0.64, 0],
      [seconds, 0],
    ],
  });

/** Half of the goal. The ball lands in its mouth, so that one on the number before lies free. Both halves play the same, and the ball flies between them. */
export const goal = (half: 'goal-back' | 'goal-front') =>
  figure({
    parts: character('football', { goal: { draw: half, x: -2, scale: 0.66 } }),
    awaited: { in: [], right_gently: [], right_gently2: [], right_hard: [], out: [] },
    animations: {
      in: once(0.7, {
        goal: keys({
          scaleY: [
            [0, 0],
            [0.28, 1.14, 'quadOut'],
            [0.44, 0.94],
            [0.58, 1.03],
            [0.7, 1],
          ],
          scaleX: [
            [0, 0.7],
            [0.28, 0.95],
            [0.44, 1.04],
            [0.7, 1],
          ],
        }),
      }),
      loop: loop(3, { goal: breathe(0.006) }),
      right_gently: once(0.8, { goal: caught(0.8, 0.45) }),
      right_gently2: once(0.8, { goal: caught(0.8, 0.6) }),
      /** Jumps with the shot. */
      right_hard: once(1.3, {
        goal: [
          caught(1.3, 1),
          (pose, time) => {
            if (time < 0.55) return;
            hop(26)(pose, time - 0.55, 0.7);
            squash(0.08)(pose, time - 0.55, 0.7);
          },
        ],
      }),
      out: once(0.4, {
        goal: keys({
          scaleY: [
            [0, 1],
            [0.12, 1.08],
            [0.4, 0, 'quadIn'],
          ],
          scaleX: [
            [0, 1],
            [0.4, 0.8],
          ],
        }),
      }),
    },
  });
