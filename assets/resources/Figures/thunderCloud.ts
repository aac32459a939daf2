import { breathe, drift, during, figure, keys, loop, once, shake, squash, sway } from '#engine/figures/art';
import { looks, puppet } from './parts/puppet.ts';

const FOLDER = 'weather';
const { wear, blink } = looks(FOLDER);

/** A sulky little cloud that gathers over whoever answers wrong. */
export default figure({
  parts: puppet(
    FOLDER,
    { width: 360, height: 260, below: 130 },
    {
      cloud: { pivot: [0, 0] },
      face: { in: 'cloud', picture: '', pivot: [0, 0] },
      mouth: { in: 'face', pivot: [0, -20] },
      eyes: { in: 'face', pivot: [0, 0] },
      brows: { in: 'face', pivot: [0, 18] },
    },
  ),
  mix: 0.1,
  awaited: { in: [], luolei: [] },
  animations: {
    in: once(0.9, {
      cloud: [
        keys({
          scale: [
            [0, 0],
            [0.45, 1.12, 'backOut'],
            [0.65, 0.96],
            [0.9, 1],
          ],
          opacity: [
            [0, 0],
            [0.2, 1],
          ],
        }),
      ],
      eyes: wear('eyes-shut', 0, 0.55),
      brows: keys({
        y: [
          [0.5, 10],
          [0.75, 0, 'backOut'],
        ],
      }),
    }),
    normal: loop(2.4, {
      cloud: [drift(6, 4), breathe(0.03, { times: 2 })],
      face: drift(5, 0, { late: 0.1 }),
      eyes: blink('eyes-shut', 1.5),
      brows: drift(0, 2, { times: 2 }),
    }),
    /** Swells, holds its breath and lets go. */
    luolei: once(1.1, {
      cloud: [
        keys({
          scale: [
            [0, 1],
            [0.22, 1.16, 'sineOut'],
            [0.32, 0.86, 'quadIn'],
            [0.5, 1.04],
            [0.8, 0.95],
            [1.1, 0.2, 'sineIn'],
          ],
          opacity: [
            [0.85, 1],
            [1.1, 0],
          ],
        }),
        during(0, 0.3, shake(-5, 5)),
        during(0.3, 0.7, squash(0.08)),
      ],
      eyes: wear('eyes-shut', 0.05, 0.6),
      face: sway(2, { times: 5 }),
    }),
  },
});
