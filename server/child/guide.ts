import { MINUTE } from '../clock.ts';
import type { Documents } from './documents.ts';

type Guide = Documents['guide'];

/** No report takes longer to arrive: places reached so much nearer to each other count in the order of their arrival. */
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
  const isNewer = after && (!before || reachedAt + TRAVEL >= latest);
  if (isNewer) return { ...guide, placeReachedAt: Math.max(latest, reachedAt) };
  return { ...guide, playerGuideData: { ...guide.playerGuideData, CurrentLevel: before } };
}

/** As the game reads it: `placeAge` tells when the place was reached, so that no clock but this has to be right. */
export const guideView = ({ placeReachedAt, ...guide }: Guide, now: number): Guide =>
  placeReachedAt === undefined ? guide : { ...guide, placeAge: now - placeReachedAt };
