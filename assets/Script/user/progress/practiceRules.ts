import { ConstLevelPerLayer } from '../../data/levels.ts';
import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';

/** By its own result, or because the travel's challenge is passed. */
export function isPracticePassed(record: PlayerSingleTravelData | undefined, order: number): boolean {
  if (!record) return false;
  const practice = record.practiceData?.find((practice) => practice.order === order);
  return record.star > 0 || record.isPassedPractice(practice);
}

/** The first practice that is still to be passed before the challenge, else 0. */
export function nextPractice(record: PlayerSingleTravelData | undefined): number {
  for (let order = 1; order < ConstLevelPerLayer; order++) if (!isPracticePassed(record, order)) return order;
  return 0;
}
