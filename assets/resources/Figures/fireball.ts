import { breathe, drift, figure, loop, type Motion, swap, sway } from '#engine/figures/art';

/** Left behind on the way. */
const ember =
  (late: number, aside: number): Motion =>
  (pose, time, length) => {
    const part = (time / length + late) % 1;
    pose.y -= 40 + 130 * part;
    pose.x += aside * part;
    pose.opacity = Math.min(1, part * 6) * (1 - part);
    pose.scaleX *= 1 - 0.6 * part;
    pose.scaleY *= 1 - 0.6 * part;
  };
const spark = { picture: 'Texture/weather/ember', opacity: 0 } as const;

/** Flies upwards; turn the node to where it goes. */
export default figure({
  parts: {
    glow: { picture: 'Texture/effects/flash', scale: 0.9, opacity: 0.6 },
    ember1: spark,
    ember2: spark,
    ember3: spark,
    ember4: spark,
    flame: { picture: 'Texture/weather/fireball', anchorY: 0.65 },
  },
  animations: {
    fly: loop(0.48, {
      glow: breathe(0.08, { times: 2 }),
      flame: [
        swap(
          [0.12, 'Texture/weather/fireball-2'],
          [0.24, 'Texture/weather/fireball'],
          [0.36, 'Texture/weather/fireball-2'],
        ),
        breathe(0.07, { times: 2 }),
        sway(4, { times: 2 }),
        drift(2, 0, { times: 3 }),
      ],
      ember1: ember(0, 26),
      ember2: ember(0.27, -34),
      ember3: ember(0.52, 12),
      ember4: ember(0.78, -14),
    }),
  },
});
