import { contains, type Node, type Point } from '#engine';

/** Whether a held thing falls on a target when the finger is lifted here. */
export type DropRule = (thing: Node, target: Node, finger: Point) => boolean;

export const underFinger: DropRule = (_thing, target, { x, y }) => target.containsWorldPoint(x, y);

/** The target's own point lies below the thing, whatever the finger points at. */
export const coversPoint: DropRule = (thing, target) => {
  const { x, y } = target.worldPosition;
  return contains(thing.boxInWorldWithChildren, x, y);
};

/** Small fingers are not exact: either will do. */
export const generous: DropRule = (...drop) => underFinger(...drop) || coversPoint(...drop);
