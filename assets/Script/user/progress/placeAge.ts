import { currentKey, readObject, writeField } from '../../data/storage/userObjects.ts';

/**
 * Of whoever plays: when the child came to its place by playing, on whatever device. Having but a look at a level is no
 * reason to stand there on another device, where the child has gone on.
 */
export const PLACE_REACHED_AT = 'placeReachedAt';
/** Milliseconds by which a clock may be set right. */
export const TRIFLE = 60_000;

export const reachPlace = (userKey = currentKey(), age = 0) =>
  writeField(userKey, PLACE_REACHED_AT, Date.now() - age);

/** Milliseconds since then. */
export function placeAge(): number {
  const age = Date.now() - (Number(readObject(currentKey())[PLACE_REACHED_AT]) || 0);
  // A clock that was set back tells nothing.
  return age < -TRIFLE ? Date.now() : Math.max(0, age);
}
