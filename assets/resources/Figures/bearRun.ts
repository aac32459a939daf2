import { breathe, during, figure, type Key, keys, once, type Part, wobble } from '#engine/figures/art';
import {
  arm,
  type BearMoves,
  bearParts,
  blink,
  carried,
  headOnly,
  heel,
  jolt,
  shown,
  steps,
  turned,
  wear,
} from './parts/bear.ts';
import { bushAt, leafParts, leavesFly } from './parts/bearBush.ts';
import { burst } from './parts/burst.ts';
import { air, bushNear, forestBefore, forestBehind } from './parts/forest.ts';
import { merge } from './parts/moves.ts';

const dust = (name: string, from: number, to: number, x: number) =>
  burst(name, {
    pictures: ['Texture/effects/puff'],
    count: 4,
    reach: 90,
    from,
    to,
    turn: 160,
    round: -140,
    fall: -8,
    scale: 0.9,
    x,
    y: 8,
  });
/** Where it brakes, and where it sets off again. */
const halt = dust('halt', 1.02, 1.6, 76);
const start = dust('start', 3, 3.6, 20);
const landing = dust('landing', 0.72, 1.3, 26);

/** The bush out of which it jumps, as it stands in the story. */
const BUSH = { x: 200, y: 4 } as const;
const HOLE = { x: 62, y: 246, scale: 0.4 } as const;

const { mushroom, ...before } = forestBefore;

const parts: Record<string, Part<string>> = {
  stage: { opacity: 0 },
  ...carried({ ...forestBehind, mushroom, bushNear }, 'stage'),
  ...halt.parts,
  ...start.parts,
  ...landing.parts,
  spot: {},
  ...carried(bearParts, 'spot'),
  ...carried(before, 'stage'),
  bushOut: { ...bushAt(BUSH.x, BUSH.y), opacity: 0 },
  ...leafParts,
};

const face = (...x: Key[]): BearMoves => ({ face: keys({ x }) });
/** The blue bear on its way. */
export default figure<string, 'play_1' | 'play_2'>({
  parts,
  awaited: { play_1: [], play_2: [] },
  animations: {
    /** Jumps out of a bush on the right, is surprised, waves and runs off to the right. */
    play_1: once(
      4.6,
      merge(
        headOnly(0, 0.21),
        steps(3.2, 4.4, 4),
        jolt(0.72, 1.4, 22),
        jolt(1.5, 2.2, 14),
        leavesFly(0.05, BUSH.x, 190, 1.1),
        face([0.7, -8], [0.95, -8], [1.1, -13], [1.7, -13], [1.95, 0], [2.9, 0], [3.1, 12]),
        landing.moves,
        start.moves,
        {
          bushOut: [shown(0, 0.44), during(0, 0.4, wobble(5, 2))],
          shadow: keys({
            opacity: [
              [0.5, 0],
              [0.74, 1],
            ],
            scale: [
              [0.5, 0.5],
              [0.74, 1],
            ],
          }),
          spot: keys({
            x: [
              [0, BUSH.x],
              [0.14, BUSH.x],
              [0.74, 20, 'linear'],
              [1.42, 20],
              [1.66, 44, 'quadOut'],
              [3, 44],
              [3.16, 24],
              [4.4, 700, 'quadIn'],
            ],
          }),
          root: keys({
            y: [
              [0, -96],
              [0.14, -98],
              [0.42, 214, 'quadOut'],
              [0.74, 0, 'quadIn'],
              [1.42, 0],
              [1.54, 46, 'quadOut'],
              [1.66, 0, 'quadIn'],
            ],
            scale: [
              [0.14, 0.78],
              [0.32, 1],
            ],
            angle: [
              [0.14, 0],
              [0.4, 12],
              [0.7, -4],
              [0.9, 0],
            ],
          }),
          body: [
            breathe(0.012, { times: 3 }),
            keys({
              stretch: [
                [0, -0.1],
                [0.14, -0.16],
                [0.3, 0.13],
                [0.7, 0.08],
                [0.8, -0.16, 'quadOut'],
                [1, 0.05],
                [1.14, 0],
                [1.4, -0.09],
                [1.52, 0.09],
                [1.7, -0.08],
                [1.86, 0],
              ],
              angle: [
                [1.1, 0],
                [1.3, 6],
                [1.5, -7],
                [1.9, 0],
                [3, 0],
                [3.14, 9],
                [3.4, -13],
              ],
            }),
          ],
          eyes: [blink('eyes-closed', 1.02), wear('eyes-happy', 0.2, 0.8), wear('eyes-happy', 2.05, 2.95)],
          mouth: [wear('mouth-open', 0.1, 0.8), wear('mouth-round', 1.36, 1.95), wear('mouth-open', 2, 4.6)],
          armLeft: arm(
            -1,
            [0.14, 0],
            [0.4, 128],
            [0.74, 96],
            [1, 0],
            [1.4, 0],
            [1.54, 96],
            [1.8, 14],
            [2, 0],
          ),
          armRight: [
            arm(
              1,
              [0.14, 0],
              [0.4, 128],
              [0.74, 96],
              [1, 0],
              [1.4, 0],
              [1.54, 96],
              [1.8, 14],
              [1.95, 0],
              [2.2, 124],
              [2.38, 90],
              [2.56, 124],
              [2.74, 90],
              [2.98, 0],
            ),
            wear('palm', 2.05, 2.9),
          ],
        },
      ),
    ),

    /** Through the forest: it runs in, looks at the child, and away along the path into the bush. */
    play_2: once(
      5,
      merge(
        air,
        steps(0.2, 1.14, 3.5),
        steps(2.62, 3.76, 5),
        jolt(1.1, 1.9, 22),
        turned(2.5),
        headOnly(4.06),
        leavesFly(3.86, HOLE.x, 300, 0.55),
        face([0.2, 13], [1, 13], [1.3, 0]),
        halt.moves,
        {
          stage: (pose, time) => {
            pose.opacity = Math.min(1, (5 - time) / 0.35);
          },
          spot: keys({
            x: [
              [0.2, -640],
              [1.05, -36, 'linear'],
              [1.28, 8, 'quadOut'],
              [2.6, 8],
              [3.1, 4],
              [3.7, 40],
              [4.04, HOLE.x],
            ],
            y: [
              [2.6, 20],
              [3.74, 196, 'sineOut'],
              [4.04, HOLE.y - 20],
            ],
            scale: [
              [2.6, 0.9],
              [3.74, HOLE.scale, 'sineOut'],
            ],
            opacity: [
              [4.2, 1],
              [4.24, 0],
            ],
          }),
          root: [
            keys({
              y: [
                [3.74, 0],
                [3.9, 190, 'quadOut'],
                [4.14, -120, 'quadIn'],
              ],
            }),
            heel(2.5),
          ],
          shadow: keys({
            opacity: [
              [3.74, 1],
              [3.84, 0],
            ],
          }),
          bushFar: [shown(3.9, 5), during(3.98, 4.9, wobble(8, 4))],
          body: [
            breathe(0.012, { times: 3 }),
            keys({
              angle: [
                [0.2, -11],
                [1.02, -11],
                [1.2, 13, 'quadOut'],
                [1.5, -3],
                [1.66, 0],
              ],
              stretch: [
                [1.05, 0],
                [1.22, -0.14],
                [1.42, 0.05],
                [1.58, 0],
                [2.24, 0],
                [2.42, -0.12],
                [2.6, 0.04],
                [2.7, 0],
              ],
            }),
          ],
          head: keys({
            angle: [
              [1.5, 0],
              [1.72, 8],
              [2.2, 8],
              [2.4, 0],
            ],
          }),
          eyes: [blink('eyes-closed', 1.56), wear('eyes-happy', 1.86, 2.5)],
          mouth: [wear('mouth-open', 0, 1.1), wear('mouth-round', 1.1, 1.8), wear('mouth-open', 1.8, 2.5)],
          armRight: [
            arm(1, [1.5, 0], [1.78, 122], [1.95, 90], [2.12, 122], [2.3, 50], [2.45, 0]),
            wear('palm', 1.66, 2.36),
          ],
        },
      ),
    ),
  },
});
