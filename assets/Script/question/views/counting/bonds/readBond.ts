import type { Node, Prefab } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { inOrder, standPictures } from '../../../frame/pictures/groups.ts';

const MARGIN = 14;

export interface Bond {
  /** Two parts and their whole: numbers, and "?" for what is asked. */
  numbers: string[];
  /** The parts come first and merge into the whole below them. */
  merges: boolean;
}

/** "7=3+?" or "3+?=7". */
export function readBond(text: string): Bond {
  const [a, b, c, d, e, more] = tokenize(text);
  if (e !== undefined && more === undefined) {
    if (b === '=') return { numbers: [c!, e, a!], merges: false };
    if (d === '=') return { numbers: [a!, c!, e], merges: true };
  }
  throw new Error(`not a number bond: "${text}"`);
}

/** Turns a figure with the whole on top upside down, but not what stands in its places. */
export function turnOver(figure: Node, places: readonly Node[], merges: boolean): void {
  figure.scaleY = Math.abs(figure.scaleY) * (merges ? -1 : 1);
  for (const place of places) place.scaleY = merges ? -1 : 1;
}

/** Where things stand in a place, apart from its edge. */
export function inner({ width, height }: Node, margin = MARGIN): { width: number; height: number } {
  return { width: width - 2 * margin, height: height - 2 * margin };
}

/** Puts things of one size into the places of a figure, and a copy of `ask` where the number is asked for; gives those. */
export function layPictures(
  figure: Node,
  places: readonly Node[],
  { numbers, merges }: Bond,
  picture: PicturePath,
  ask: Prefab,
  margin = MARGIN,
): Node[] {
  turnOver(figure, places, merges);
  const groups = places.map((place, i) =>
    numbers[i] === '?' ? null : inOrder(Number(numbers[i]), inner(place, margin)),
  );
  const size = Math.min(...groups.flatMap((group) => group?.size ?? []));
  return groups.flatMap((group, i) => {
    standPictures(places[i]!, picture, group ? { ...group, size } : inOrder(0, places[i]!));
    return group ? [] : places[i]!.addChild(ask.instantiate());
  });
}
