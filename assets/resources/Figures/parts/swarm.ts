import { type Key, keys, type Motion, type Part } from '#engine/figures/art';
import { character, wear } from './character.ts';

type Picture = 'star' | 'drop' | 'bubble' | 'splash' | 'ring';

/** Many of one thing that fly apart from the middle, `count` named `star0`, `star1` and so on. */
export function swarm(picture: Picture, count: number): Record<string, Part<never>> {
  return Object.fromEntries(
    Array.from({ length: count }, (_, i) => [
      `${picture}${i}`,
      character('burst', { one: { draw: picture, hidden: true } }).one as Part<never>,
    ]),
  );
}

interface Flight {
  from: number;
  to: number;
  /** How far they fly, and how deep they fall at the end. */
  reach: number;
  fall?: number;
  /** Degrees of the fan, about straight up; all around by default. */
  fan?: number;
  size?: number;
}

export function scatter(picture: Picture, count: number, flight: Flight): Record<string, Motion[]> {
  const { from, to, reach, fall = 0, fan = 360, size = 1 } = flight;
  const middle = from + (to - from) * 0.55;
  return Object.fromEntries(
    Array.from({ length: count }, (_, i) => {
      const part = fan === 360 ? i / count : (i + 0.5) / count;
      const angle = ((90 + fan * (part - 0.5)) * Math.PI) / 180;
      const far = reach * (i % 2 ? 0.72 : 1);
      const along = (by: number): Key[] => [
        [from, 0],
        [middle, far * by, 'quadOut'],
        [to, far * by * 1.12, 'linear'],
      ];
      const up = far * Math.sin(angle);
      return [
        `${picture}${i}`,
        [
          wear(`burst/${picture}`, from, to),
          keys({
            x: along(Math.cos(angle)),
            y: [
              [from, 0],
              [middle, up, 'quadOut'],
              [to, up - fall, 'quadIn'],
            ],
            angle: [
              [from, 0],
              [to, i % 2 ? 200 : -160, 'linear'],
            ],
            scale: [
              [from, 0.2 * size],
              [from + (to - from) * 0.25, size * (i % 2 ? 0.7 : 1), 'backOut'],
              [middle, size * (i % 2 ? 0.7 : 1)],
              [to, 0, 'quadIn'],
            ],
          }),
        ],
      ];
    }),
  );
}

/** One ring that widens and fades, or one splash that rises and falls. */
export function spread(picture: Picture, from: number, to: number, size: number): Record<string, Motion[]> {
  return {
    [`${picture}0`]: [
      wear(`burst/${picture}`, from, to),
      keys({
        scale: [
          [from, 0.2],
          [to, size, 'quadOut'],
        ],
        opacity: [
          [from + (to - from) * 0.35, 1],
          [to, 0],
        ],
      }),
    ],
  };
}
