import type { PicturePath } from '#engine/assets/pictures';
import { during, figure, keys, type Motion, once } from '#engine/figures/art';
import { burst } from './burst.ts';

interface Firework {
  sparks: readonly PicturePath[];
  stars: readonly PicturePath[];
  /** Appears in the middle. */
  heart?: PicturePath;
}

/** A flash, a crown of sparks, a second one within it, and stars that sink. */
export function firework({ sparks, stars, heart }: Firework) {
  const flash: Motion = during(
    0,
    0.4,
    keys({
      relative: true,
      scale: [
        [0, 0.3],
        [0.3, 2],
        [1, 2.5],
      ],
    }),
    (pose, time, length) => {
      pose.opacity = time <= 0 || time >= length ? 0 : 1 - time / length;
    },
  );
  const crown = burst('crown', {
    pictures: sparks,
    count: 20,
    reach: 330,
    from: 0,
    to: 1.4,
    pointed: true,
    scale: 1.3,
  });
  const inner = burst('inner', {
    pictures: sparks,
    count: 12,
    reach: 190,
    from: 0.12,
    to: 1.2,
    pointed: true,
  });
  const rain = burst('star', {
    pictures: stars,
    count: 10,
    reach: 270,
    from: 0.1,
    to: 1.7,
    fall: 180,
    turn: 70,
  });
  const shown: Motion[] = [
    keys({
      scale: [
        [0, 0.2],
        [0.25, 1.15, 'backOut'],
        [0.4, 1],
        [1.5, 1.06],
      ],
    }),
    (pose, time) => {
      pose.opacity = Math.min(1, time * 10, Math.max(0, (1.7 - time) * 3));
    },
  ];
  return figure({
    parts: {
      flash: { picture: 'Texture/effects/flash', opacity: 0 },
      ...crown.parts,
      ...inner.parts,
      heart: { picture: heart ?? '', opacity: 0 },
      ...rain.parts,
    } as Record<string, { opacity: number }>,
    awaited: { play: [] },
    animations: {
      play: once(1.8, {
        flash,
        ...crown.moves,
        ...inner.moves,
        ...rain.moves,
        ...(heart && { heart: shown }),
      }),
    },
  });
}
