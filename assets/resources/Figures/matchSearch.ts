import type { PicturePath } from '#engine/assets/pictures';
import { figure, loop, type Motion, swap } from '#engine/figures/art';

const HEADS = 19;
/** Seconds that each head is seen. */
const SEEN = 0.16;
const LENGTH = HEADS * SEEN;

/** A ring that grows and fades, again and again. */
const wave =
  (late: number): Motion =>
  (pose, time, length) => {
    const part = ((time / length) * 3 + late) % 1;
    pose.opacity = (1 - part) * 0.8;
    pose.scaleX *= 0.9 + 1.3 * part;
    pose.scaleY *= 0.9 + 1.3 * part;
  };

/** Who will it be? The players pass by in a round window. */
export default figure({
  parts: {
    wave1: { picture: 'Texture/effects/ring' },
    wave2: { picture: 'Texture/effects/ring' },
    head: { picture: 'AIHead/AI_1', scale: 1.5 },
  },
  animations: {
    ing: loop(LENGTH, {
      wave1: wave(0),
      wave2: wave(0.5),
      head: [
        swap(
          ...Array.from(
            { length: HEADS },
            (_, i) => [i * SEEN, `AIHead/AI_${((i * 7) % HEADS) + 1}` as PicturePath] as const,
          ),
        ),
        // Each one hops into the window.
        (pose, time) => {
          const part = (time % SEEN) / SEEN;
          pose.scaleX *= 0.92 + 0.08 * Math.min(1, part * 2);
          pose.scaleY *= 0.92 + 0.08 * Math.min(1, part * 2);
        },
      ],
    }),
  },
});
