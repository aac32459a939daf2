import { during, figure, keys, type Motion, once } from '#engine/figures/art';
import { burst } from './parts/burst.ts';

const COLOURS = ['gold', 'pink', 'blue', 'green'] as const;
const SPARKS = COLOURS.map((colour) => `Texture/effects/spark-${colour}` as const);
const STARS = (['gold', 'pink', 'blue'] as const).map((colour) => `Texture/effects/star-${colour}` as const);

/** Three bursts, one after the other, the largest in the middle. */
const rounds = [
  { x: -150, y: 60, at: 0, size: 0.8 },
  { x: 160, y: 120, at: 0.35, size: 0.9 },
  { x: 0, y: 190, at: 0.75, size: 1.3 },
].map(({ x, y, at, size }, i) => {
  const flash: Motion = during(
    at,
    at + 0.4,
    keys({
      relative: true,
      scale: [
        [0, 0.2 * size],
        [0.3, 1.5 * size],
        [1, 1.9 * size],
      ],
    }),
    (pose, time, length) => {
      pose.opacity = time <= 0 || time >= length ? 0 : 1 - time / length;
    },
  );
  const sparks = burst(`spark${i}_`, {
    pictures: SPARKS.slice(i).concat(SPARKS.slice(0, i)),
    count: 16,
    reach: 230 * size,
    from: at,
    to: at + 1.25,
    pointed: true,
    scale: size,
    x,
    y,
  });
  const stars = burst(`star${i}_`, {
    pictures: STARS,
    count: 7,
    reach: 190 * size,
    from: at + 0.05,
    to: at + 1.45,
    fall: 130,
    scale: 0.9 * size,
    turn: 70,
    x,
    y,
  });
  return {
    parts: {
      [`flash${i}`]: { picture: 'Texture/effects/flash' as const, x, y, opacity: 0 },
      ...sparks.parts,
      ...stars.parts,
    },
    moves: { [`flash${i}`]: flash, ...sparks.moves, ...stars.moves },
  };
});

export default figure({
  parts: Object.assign({}, ...rounds.map(({ parts }) => parts)) as Record<string, { opacity: number }>,
  awaited: { play: [] },
  animations: { play: once(2.3, Object.assign({}, ...rounds.map(({ moves }) => moves))) },
});
