import type { PicturePath } from '#engine/assets/pictures';
import { breathe, figure, keys, loop, type Motion, type Part, sway } from '#engine/figures/art';

const suit = (name: string) => ({ car: { picture: `Texture/course/${name}` as PicturePath } });
const PUFFS = [0, 1, 2, 3];

/** Dust that stays behind, one puff after the other. */
const trail =
  (i: number): Motion =>
  (pose, time, length) => {
    const part = (time / length + i / PUFFS.length) % 1;
    pose.x += 150 * part;
    pose.y += 34 * part;
    pose.scaleX *= 0.35 + 0.5 * part;
    pose.scaleY *= 0.35 + 0.5 * part;
    pose.opacity *= 0.9 * (1 - part);
  };

/** A toy vehicle that drives to the left; its node carries it along. */
export default figure<string, 'play' | 'stop' | 'null'>({
  parts: {
    ...Object.fromEntries(
      PUFFS.map((i): [string, Part<string>] => [
        `puff${i}`,
        { picture: 'Texture/herd/puff', x: 130, y: 26, opacity: 0 },
      ]),
    ),
    car: { picture: 'Texture/course/jeep', anchorY: 0.14 },
  },
  awaited: {},
  skins: {
    suit_1: suit('jeep'),
    suit_2: suit('tractor'),
    suit_3: suit('coach'),
    suit_4: suit('taxi'),
    suit_5: suit('ambulance'),
  },
  animations: {
    play: loop(0.6, {
      car: [breathe(0.025, { times: 2 }), sway(1.6, { times: 2 })],
      ...Object.fromEntries(
        PUFFS.map((i) => [`puff${i}`, [keys({ opacity: [[0, 1]] }), trail(i)] as Motion[]]),
      ),
    }),
    /** Its engine runs. */
    stop: loop(1.2, { car: breathe(0.01, { times: 4 }) }),
    null: loop(1, { car: keys({ opacity: [[0, 0]] }) }),
  },
});
