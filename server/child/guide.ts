import { MINUTE } from '../clock.ts';
import type { Documents } from './documents.ts';

type Guide = Documents['guide'];

/** No report takes longer to arrive, and no level is played faster. */
const TRAVEL = MINUTE / 2;

/** Where the child stands on the map, as the game writes it. */
const placeIn = (guide: Guide | undefined) => guide?.playerGuideData?.CurrentLevel;

/**
 * The record after a report. A game that could not read it first sends only a part: what it leaves out stays. Of the
 * places that a child's devices tell, the one counts that the child has reached last.
 */
export function withReport(
  known: Guide | undefined,
  { placeAge: _, ...report }: Record<string, unknown>,
  reachedAt: number,
): Guide {
  const latest = known?.placeReachedAt ?? Number.NEGATIVE_INFINITY;
  const guide: Guide = { ...known, ...report, placeReachedAt: known?.placeReachedAt };
  const [before, after] = [placeIn(known), placeIn(guide)];
  if (!before && !after) return guide;
  // A device that took the latest place over believes it to be earlier by one `TRAVEL`; its clock may have been set since.
  const isNewer = after && (!before || reachedAt + 2 * TRAVEL >= latest);
  if (isNewer) return { ...guide, placeReachedAt: Math.max(latest, reachedAt) };
  return { ...guide, playerGuideData: { ...guide.playerGuideData, CurrentLevel: before } };
}

/**
 * As the game reads it. A device on which the child has reached a place less long ago than `placeAge` has the newer one:
 * no clock but this has to be right.
 */
export const guideView = ({ placeReachedAt, ...guide }: Guide, now: number): Guide =>
  placeReachedAt === undefined ? guide : { ...guide, placeAge: now - placeReachedAt + TRAVEL };
