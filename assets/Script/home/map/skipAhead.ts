import { TravelState } from '../../data/levels.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** A later knowledge point is open, but the child is asked before it goes there. */
export function isAhead(travel: Travel): boolean {
  const progress = UserCenter.Instance.userModel.pveModel;
  return (
    !!progress &&
    travel.idx !== progress.CurrentLevel &&
    PVETopicDataManager.Instance.isFirstTravelOfKnowledgePoint(travel) &&
    progress.getTravelState(travel) === TravelState.Unlocked
  );
}
