import { during, type Key, keys, type Motion, type Part, wobble } from '#engine/figures/art';
import { bend, type mascotParts } from './mascot.ts';

export type Bean = keyof typeof mascotParts;
export type Moves = { [K in Bean]?: Motion | readonly Motion[] };

/** Where a hand is, seen from its shoulder; what it holds points away from the body. */
const HAND = { x: -25, y: -31, angle: 141 } as const;

/** Something that the bean holds in one hand, by its lower end. */
export function held(
  picture: NonNullable<Part['picture']>,
  hand: 'armLeft' | 'armRight',
  scale = 1,
): Part<Bean> {
  return { in: hand, picture, ...HAND, anchorY: 0.12, scale };
}

/** Both arms alike: 0 hangs down, 51 points aside, 110 up. */
export function arms(...list: Key[]): Moves {
  return { armLeft: arm(-1, ...list), armRight: arm(1, ...list) };
}

export function arm(side: 1 | -1, ...list: Key[]): Motion[] {
  const turned = list.map(
    ([at, angle, ease]) => [at, angle * side, ...(ease ? [ease] : [])] as unknown as Key,
  );
  return [keys({ angle: turned }), bend];
}

export function eyes(...motions: Motion[]): Moves {
  return { eyeLeft: motions, eyeRight: motions };
}

/** What its leaves do after a jolt. */
export function leaves(from: number, to: number, degrees: number): Moves {
  return {
    stem: during(from, to, wobble(degrees * 0.5, 3)),
    leafLeft: during(from, to, wobble(degrees, 3)),
    leafRight: during(from, to, wobble(-degrees, 3)),
  };
}
