import { keys, type Motion } from '#engine/figures/art';
import { burst } from './burst.ts';

/** When a blow arrives, and how long the whole attack takes. */
export const BLOW = 0.62;
export const ATTACK = 1.3;

/** Takes a run-up, leaps upon the other, bounces off and comes back. The other stands on the right, or left with -1. */
export function charge(side: 1 | -1, distance: number, height: number): Motion {
  return keys({
    x: [
      [0, 0],
      [0.3, -34 * side, 'sineOut'],
      [BLOW, distance * side, 'quadIn'],
      [BLOW + 0.34, distance * 0.42 * side, 'quadOut'],
      [ATTACK - 0.1, 0, 'sineInOut'],
    ],
    y: [
      [0.3, 0],
      [0.48, height, 'quadOut'],
      [BLOW, height * 0.35, 'quadIn'],
      [BLOW + 0.16, height * 0.9, 'quadOut'],
      [BLOW + 0.34, 0, 'quadIn'],
      [BLOW + 0.42, 14, 'quadOut'],
      [BLOW + 0.5, 0, 'quadIn'],
    ],
  });
}

/** What the body does in a `charge`. */
export function tumble(side: 1 | -1): Motion {
  return keys({
    angle: [
      [0, 0],
      [0.28, 12 * side],
      [0.46, -10 * side],
      [BLOW, -26 * side],
      [BLOW + 0.18, 16 * side],
      [BLOW + 0.36, 0],
    ],
    stretch: [
      [0, 0],
      [0.28, -0.17, 'sineOut'],
      [0.4, 0.15],
      [BLOW - 0.04, 0.08],
      [BLOW + 0.03, -0.22, 'quadOut'],
      [BLOW + 0.16, 0.1],
      [BLOW + 0.36, -0.12],
      [BLOW + 0.5, 0.03],
      [ATTACK - 0.1, 0],
    ],
  });
}

/** Is pushed back and shakes itself: on the whole figure, and on its body. */
export function recoil(side: 1 | -1, strength = 1): { root: Motion; body: Motion } {
  return {
    root: keys({
      x: [
        [0, 0],
        [0.14, -58 * side * strength, 'quadOut'],
        [0.5, -44 * side * strength],
        [0.95, 0],
      ],
      y: [
        [0, 0],
        [0.13, 30 * strength, 'quadOut'],
        [0.3, 0, 'quadIn'],
        [0.38, 9],
        [0.46, 0],
      ],
    }),
    body: keys({
      angle: [
        [0, 0],
        [0.12, 20 * side * strength, 'quadOut'],
        [0.34, -9 * side],
        [0.52, 7 * side],
        [0.7, -4 * side],
        [0.9, 0],
      ],
      stretch: [
        [0, 0],
        [0.06, -0.18, 'quadOut'],
        [0.2, 0.1],
        [0.34, -0.1],
        [0.5, 0.03],
        [0.8, 0],
      ],
    }),
  };
}

/** Stars that fly where somebody is hit. */
export const hits = (y: number, count = 8, reach = 150) =>
  burst('hit', {
    pictures: ['Texture/effects/star-gold', 'Texture/effects/star-pink', 'Texture/effects/star-blue'],
    count,
    reach,
    from: 0.01,
    to: 0.72,
    y,
    turn: 10,
  });

/** Little clouds left by one who vanishes. */
export const poof = (y: number, from: number, size = 1) =>
  burst('poof', {
    pictures: ['Texture/effects/puff', 'Texture/effects/puff', 'Texture/effects/star-gold'],
    count: 12,
    reach: 150 * size,
    from,
    to: from + 0.62,
    y,
    fall: -30,
    scale: 1.1 * size,
  });
