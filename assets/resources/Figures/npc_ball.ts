import { type Animation, figure, keys, loop, once, squash } from '#engine/figures/art';
import { character } from './parts/character.ts';

/** One step of the number line. */
const STEP = 66.2;
const RADIUS = 23;

type Flight = `play_${number}` | `play_${1 | 2 | 3}_tan`;

/** Flies so many steps to the right, higher the farther it goes; bounced, it flies as high as if it went farther. */
function flight(steps: number, bounced = 0): Animation<string> {
  const seconds = 0.4 + 0.06 * (steps + bounced);
  const [far, high] = [steps * STEP, 26 + 19 * (steps + bounced)];
  return once(seconds, {
    shadow: keys({
      x: [
        [0, 0],
        [seconds, far, 'linear'],
      ],
      scale: [
        [0, 1],
        [seconds / 2, 0.55],
        [seconds, 1],
      ],
      opacity: [
        [0, 1],
        [seconds / 2, 0.5],
        [seconds, 1],
      ],
    }),
    place: [
      keys({
        x: [
          [0, 0],
          [seconds, far, 'linear'],
        ],
        y: [
          [0, 0],
          [seconds / 2, high, 'quadOut'],
          [seconds, 8, 'quadIn'],
        ],
      }),
    ],
    ball: keys({
      angle: [
        [0, 0],
        [seconds, -150 * steps - 120, 'linear'],
      ],
    }),
    soft: keys({
      stretch: [
        [0, -0.16],
        [0.1, 0.06],
        [0.25, 0],
      ],
    }),
  });
}

const flights = Object.fromEntries([
  ...Array.from({ length: 10 }, (_, i) => [`play_${i + 1}`, flight(i + 1)]),
  ...[1, 2, 3].map((steps) => [`play_${steps}_tan`, flight(steps, 4)]),
]) as Record<Flight, Animation<string>>;

/** The football; every flight carries it to the goal. */
export default figure<string, 'in' | 'loop' | Flight>({
  parts: {
    ...character<string>('football', {
      shadow: {},
      place: { draw: '', y: RADIUS },
      soft: { in: 'place', draw: '' },
      ball: { in: 'soft', scale: RADIUS / 46 },
      light: { in: 'soft', draw: 'ball-light', scale: RADIUS / 46 },
    }),
  },
  awaited: { in: [], ...Object.fromEntries(Object.keys(flights).map((name) => [name, []])) },
  animations: {
    /** Bounces in. */
    in: once(0.8, {
      place: keys({
        y: [
          [0, 240],
          [0.26, 0, 'quadIn'],
          [0.42, 62, 'quadOut'],
          [0.58, 0, 'quadIn'],
          [0.67, 16, 'quadOut'],
          [0.76, 0, 'quadIn'],
        ],
      }),
      shadow: keys({
        scale: [
          [0, 0.2],
          [0.26, 1],
        ],
      }),
      ball: keys({
        angle: [
          [0, 130],
          [0.8, 0],
        ],
      }),
      soft: keys({
        stretch: [
          [0.2, 0.06],
          [0.28, -0.2],
          [0.36, 0.05],
          [0.56, 0],
          [0.6, -0.1],
          [0.7, 0],
        ],
      }),
    }),
    loop: loop(3, {
      soft: (pose, time) => {
        if (time > 2.2) squash(0.1)(pose, time - 2.2, 0.8);
      },
    }),
    ...flights,
  },
});
