import type { ColorMatrixFilter } from 'pixi.js';
import { display } from '../display.ts';

let shared: ColorMatrixFilter | null = null;

/** One filter for all that is shown without its colours. */
export function greyFilter(): ColorMatrixFilter {
  if (!shared) {
    shared = new display.pixi!.ColorMatrixFilter();
    shared.desaturate();
    shared.resolution = 'inherit';
  }
  return shared;
}
