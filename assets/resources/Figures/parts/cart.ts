import { during, keys, type Motion, type Part, squash, sway, wobble } from '#engine/figures/art';
import { character } from './character.ts';
import { type AnimalName, animalMoves, animalParts } from './herdAnimal.ts';
import { type Moves, merge, within } from './moves.ts';

const SIZE = 0.44;

/** A little wagon that drives to the left, with room for one animal. */
export function cartParts(
  riders: readonly AnimalName[] = [],
  ground: Part<string> = {},
): Record<string, Part<string>> {
  const parts = character<string>('cart', {
    back: { in: 'cart' },
    front: { in: 'cart' },
    wheelLeft: { in: 'wheels', draw: 'wheel', x: -58, y: 31 },
    wheelRight: { in: 'wheels', draw: 'wheel', x: 58, y: 31 },
  });
  return {
    cart: { ...ground, scale: SIZE },
    wheels: { ...ground, scale: SIZE },
    back: parts.back!,
    ...Object.assign(
      {},
      ...riders.map((name) => ({
        [`${name}-all`]: { in: 'cart', y: 50, scale: 1 / SIZE },
        ...animalParts(name, `${name}-`, `${name}-all`),
      })),
    ),
    front: parts.front!,
    wheelLeft: parts.wheelLeft!,
    wheelRight: parts.wheelRight!,
  };
}

const roll =
  (turns: number): Motion =>
  (pose, time, length) => {
    pose.angle += (360 * turns * time) / length;
  };

export const cartMoves = {
  /** Rolls along; the node carries it. */
  run: (turns = 1): Moves => ({
    wheelLeft: roll(turns),
    wheelRight: roll(turns),
    cart: [keys({ angle: [[0, 1.5]] }), sway(1.5, { times: 2 * turns })],
  }),
  idle: { cart: sway(0.8), wheelLeft: sway(3), wheelRight: sway(3) } satisfies Moves,
  /** Drops into its place. */
  in: {
    cart: [
      keys({
        y: [
          [0, 110],
          [0.26, 0, 'quadIn'],
          [0.38, 16, 'quadOut'],
          [0.5, 0, 'quadIn'],
        ],
      }),
      during(0.24, 0.7, wobble(5, 2)),
      keys({
        stretch: [
          [0, 0.06],
          [0.25, 0.08],
          [0.32, -0.12, 'quadOut'],
          [0.44, 0.04],
          [0.6, 0],
        ],
      }),
    ],
    wheels: keys({
      y: [
        [0, 110],
        [0.24, 0, 'quadIn'],
        [0.36, 8, 'quadOut'],
        [0.46, 0, 'quadIn'],
      ],
    }),
  } satisfies Moves,
  wrong: {
    cart: [during(0, 0.8, wobble(9, 4)), during(0.05, 0.6, squash(0.06))],
    wheelLeft: during(0, 0.8, wobble(50, 4)),
    wheelRight: during(0, 0.8, wobble(50, 4)),
  } satisfies Moves,
};

/** An animal has jumped in: the wagon bounces, then drives away with it. */
export function ride(name: AnimalName, riders: readonly AnimalName[], start: number, seconds: number): Moves {
  const { loop, right } = animalMoves(name);
  const turns = Math.round((seconds - start) * 2.2);
  const rolling = within(cartMoves.run(turns), start, seconds);
  return merge(
    rolling,
    Object.fromEntries(
      riders.filter((other) => other !== name).map((other) => [`${other}-all`, keys({ scale: [[0, 0]] })]),
    ),
    within(loop.moves, 0, seconds, { length: loop.seconds, prefix: `${name}-` }),
    {
      cart: during(0, start, squash(0.1)),
      [`${name}-all`]: [
        keys({
          y: [
            [0, 60],
            [0.16, -6, 'quadIn'],
            [0.3, 4],
            [start, 0],
          ],
        }),
      ],
      [`${name}-eyes`]: right.moves.eyes!,
      [`${name}-muzzle`]: right.moves.muzzle!,
    },
  );
}
