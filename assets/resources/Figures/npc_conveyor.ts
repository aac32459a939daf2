import { figure, keys, loop, type Motion, once, type Part, shake } from '#engine/figures/art';
import type { Moves } from './parts/moves.ts';

/** From one box to the next. */
const STEP = 900;
const WHEELS = [-400, -300, -200, -100, 0, 100, 200, 300, 400];

const wheels = (motion: Motion): Moves => Object.fromEntries(WHEELS.map((x) => [`wheel${x}`, motion]));
const RUN = 0.9;
/** Sets the boxes down with a little swing. */
const along = keys({
  x: [
    [0, 0],
    [RUN - 0.2, -STEP - 14, 'sineInOut'],
    [RUN, -STEP],
  ],
});

/** Carries two boxes: the one in front of the child, and the next one from the right. */
export default figure<string, 'right' | 'loop' | 'wrong'>({
  parts: {
    legLeft: { picture: 'Texture/conveyor/leg', x: -300, y: -116 },
    legRight: { picture: 'Texture/conveyor/leg', x: 300, y: -116 },
    belt: { picture: 'Texture/conveyor/belt', y: -37 },
    ...Object.fromEntries(
      WHEELS.map((x): [string, Part<string>] => [
        `wheel${x}`,
        { picture: 'Texture/conveyor/wheel', x, y: -37 },
      ]),
    ),
    box_1: {},
    box_2: { x: STEP },
  },
  awaited: { right: [], wrong: [] },
  animations: {
    right: once(RUN, {
      box_1: along,
      box_2: along,
      ...wheels(
        keys({
          angle: [
            [0, 0],
            [RUN, 1400, 'sineInOut'],
          ],
        }),
      ),
    }),
    loop: loop(1, {}),
    /** Starts, and thinks better of it. */
    wrong: once(0.6, {
      box_1: shake(16, 3),
      ...wheels(
        keys({
          angle: [
            [0, 0],
            [0.2, 40],
            [0.6, 0],
          ],
        }),
      ),
    }),
  },
});
