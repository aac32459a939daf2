import type { PicturePath } from '#engine/assets/pictures';
import { figure, loop, type Motion, once, type Part } from '#engine/figures/art';
import { burst } from './parts/burst.ts';
import { flare } from './parts/moves.ts';

const PAPERS: PicturePath[] = [
  'Texture/art/confetti-a',
  'Texture/art/confetti-b',
  'Texture/art/confetti-c',
  'Texture/art/confetti-d',
  'Texture/effects/star-gold',
];
const RAIN = 22;
const HEIGHT = 920;
/** Of one paper's way down. */
const FALL = 4.5;
const LIGHTS = [
  [-262, 150],
  [238, 212],
  [-210, -168],
  [286, -60],
  [-300, 6],
  [196, -206],
  [20, 272],
] as const;

/** Anywhere from 0 to 1, always the same for the same number. */
const chance = (i: number) => Math.abs(Math.sin(i * 12.9898 + 4.1) * 43758.5453) % 1;

const rain = Object.fromEntries(
  Array.from({ length: RAIN }, (_, i): [string, Part] => [
    `paper${i}`,
    {
      picture: PAPERS[i % PAPERS.length]!,
      x: 740 * ((i + 0.5) / RAIN - 0.5),
      scale: [1.2, 0.9, 1.05][i % 3]!,
      opacity: 0,
    },
  ]),
);

/** Flutters down and comes again from above. */
const flutter =
  (i: number): Motion =>
  (pose, time, length) => {
    const part = (time / length + chance(i)) % 1;
    pose.y = HEIGHT * (0.5 - part);
    pose.x += 34 * Math.sin(part * 4 * Math.PI + i);
    pose.angle += 360 * part * (i % 2 ? 1 : -1) + 40 * i;
    // Papers turn over as they fall.
    pose.scaleY *= i % PAPERS.length === 4 ? 1 : 0.35 + 0.65 * Math.abs(Math.cos(part * 6 * Math.PI + i));
    pose.opacity = Math.min(1, part * 8, (1 - part) * 5);
  };

const twinkle =
  (i: number): Motion =>
  (pose, time, length) => {
    const part = ((time / length) * 2 + i / LIGHTS.length) % 1;
    const size = Math.sin(Math.min(1, part * 2) * Math.PI);
    pose.scaleX *= size;
    pose.scaleY *= size;
    pose.angle += 60 * part;
  };
const moves = {
  ...Object.fromEntries(Object.keys(rain).map((name, i) => [name, flutter(i)])),
  ...Object.fromEntries(LIGHTS.map((_, i) => [`light${i}`, twinkle(i)])),
};

const first = burst('first', {
  pictures: [
    'Texture/effects/spark-gold',
    'Texture/effects/star-gold',
    'Texture/effects/spark-green',
    'Texture/effects/star-pink',
  ],
  count: 20,
  reach: 400,
  from: 0.1,
  to: 1,
  pointed: true,
  scale: 1.2,
});

/** Around something won, behind it: `open` as it appears, then `play`. */
export default figure({
  parts: {
    ring: { picture: 'Texture/effects/ring', opacity: 0 },
    ...first.parts,
    ...rain,
    ...Object.fromEntries(
      LIGHTS.map(([x, y], i): [string, Part] => [
        `light${i}`,
        { picture: 'Texture/ui/sparkle', x, y, scale: [1.3, 0.9, 1.1][i % 3]! },
      ]),
    ),
  } as Record<string, Part<never>>,
  awaited: { open: [] },
  animations: {
    open: once(1.1, {
      ...first.moves,
      ring: flare(0.08, 0.6, [0.8, 3.2]),
      ...Object.fromEntries(
        LIGHTS.map((_, i) => [
          `light${i}`,
          (pose: { scaleX: number; scaleY: number }, time: number) => {
            const size =
              Math.max(0, Math.min(1, (time - 0.4 - i * 0.05) * 4)) * (time > 0.9 ? (1.1 - time) * 5 : 1);
            pose.scaleX *= Math.max(0, size);
            pose.scaleY *= Math.max(0, size);
          },
        ]),
      ),
    }),
    play: loop(FALL, moves),
  },
});
