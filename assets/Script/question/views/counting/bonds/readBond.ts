import type { Node } from '#engine';
import { tokenize } from '../../../../data/questions/formulaText.ts';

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
export function inner({ width, height }: Node): { width: number; height: number } {
  return { width: width - 2 * MARGIN, height: height - 2 * MARGIN };
}
