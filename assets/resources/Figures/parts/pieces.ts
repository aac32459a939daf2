import type { PicturePath } from '#engine/assets/pictures';
import type { Part } from '#engine/figures/art';

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
  pivot?: number[];
}

/** Makes the parts of a figure from the pieces of one drawing; each stands where the drawing has it. */
export function pieces<Name extends string>(folder: string, places: Record<Name, Place>) {
  const pivotOf = (name: Name): readonly [number, number] => {
    const { x, y, pivot: [px = x, py = y] = [] } = places[name];
    return [px, py];
  };
  /** Carried by another piece, or by a place without picture, which then stands where `carrier` says. */
  return (name: Name, carrier?: Name | readonly [x: number, y: number]): Part<never> => {
    const { x, y, width, height } = places[name];
    const [px, py] = pivotOf(name);
    const [cx, cy] = typeof carrier === 'string' ? pivotOf(carrier) : (carrier ?? [0, 0]);
    return {
      picture: `Texture/${folder}/${name}` as PicturePath,
      x: px - cx,
      y: py - cy,
      anchorX: (px - x) / width + 0.5,
      anchorY: (py - y) / height + 0.5,
    };
  };
}

/** A part that gets its picture from a skin. */
export function bare({ picture: _, ...part }: Part<never>): Part<never> {
  return part;
}
