import { breathe, drift, figure, keys, loop, once, shake, swap, sway } from '#engine/figures/art';
import { looks, puppet } from './parts/puppet.ts';

const FOLDER = 'saucer';
const { wear, blink } = looks(FOLDER);

const flicker = (step: number) =>
  swap(
    [0, 'Texture/saucer/lamps'],
    [step, 'Texture/saucer/lamps-2'],
    [2 * step, 'Texture/saucer/lamps'],
    [3 * step, 'Texture/saucer/lamps-2'],
  );
const happy = [wear('eyes-happy')];
const laughing = [wear('mouth-open')];

/** A friendly visitor who collects beans. Its origin is the middle of the hull. */
export default figure({
  parts: puppet(
    FOLDER,
    { width: 520, height: 600, below: 380 },
    {
      ship: { picture: '' },
      beam: { in: 'ship', picture: '', pivot: [0, -70] },
      pilot: { in: 'ship', pivot: [0, -14], at: [0, 20] },
      mouth: { in: 'pilot', pivot: [0, 44] },
      eyes: { in: 'pilot', pivot: [0, 70] },
      dome: { in: 'ship' },
      hull: { in: 'ship' },
      lamps: { in: 'ship' },
    },
  ),
  mix: 0.15,
  awaited: { in: [], out: [] },
  animations: {
    /** Comes in a curve from the upper left, and brakes. */
    in: once(1.3, {
      ship: keys({
        x: [
          [0, -620],
          [0.9, 26, 'sineOut'],
          [1.3, 0],
        ],
        y: [
          [0, 460],
          [0.9, -16, 'sineIn'],
          [1.3, 0],
        ],
        angle: [
          [0, -16],
          [0.7, -10],
          [1, 7],
          [1.3, 0],
        ],
        scale: [
          [0, 0.35],
          [0.9, 1],
        ],
      }),
      lamps: flicker(0.33),
      eyes: happy,
    }),
    normal: loop(2.4, {
      ship: [drift(0, 7), sway(1.5, { late: 0.2 })],
      pilot: breathe(0.03, { times: 2 }),
      eyes: blink('eyes-shut', 0.9, 2),
      lamps: flicker(0.6),
    }),
    /** The beam pulls up what lies below. */
    right: loop(0.8, {
      ship: drift(0, 4, { times: 2 }),
      beam: [wear('beam'), breathe(0.05, { times: 2 })],
      pilot: breathe(0.07, { times: 2 }),
      eyes: happy,
      mouth: laughing,
      lamps: flicker(0.2),
    }),
    /** Not the right number: the ship rocks, its pilot scratches his head. */
    wrong: loop(1.5, {
      ship: [sway(6, { times: 2 }), drift(8, 0, { times: 2, late: 0.25 })],
      pilot: shake(6, 5),
      eyes: blink('eyes-shut', 0.2, 0.6),
      mouth: [wear('mouth-wry')],
    }),
    out: once(1.1, {
      ship: keys({
        y: [
          [0, 0],
          [0.25, -26],
          [1.1, 900, 'cubicIn'],
        ],
        x: [
          [0.25, 0],
          [1.1, 420, 'quadIn'],
        ],
        angle: [
          [0.2, 0],
          [0.6, 12],
        ],
        scale: [
          [0.25, 1],
          [1.1, 0.4],
        ],
      }),
      eyes: happy,
      mouth: laughing,
      lamps: flicker(0.28),
    }),
  },
});
