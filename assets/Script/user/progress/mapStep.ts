import { TravelState } from '../../data/levels.ts';
import type { Managers } from '../../data/managers.ts';
import type { PVEModel } from './PVEModel.ts';

/** What a level has changed on the map, in the order in which the map shows it. */
export interface MapStep {
  /** The played travel, with its state before and after. */
  idx: number;
  from: TravelState;
  to: TravelState;
  /** Coins in the treasure box behind it, which opens now; 0 when none does. */
  coins: number;
  /** Where the child stands afterwards. */
  next: number;
}

type LevelMap = Pick<
  Managers['PVETopicDataManager'],
  'getTravelByIdx' | 'isLastTravelOfKnowledgePoint' | 'isAllDoneKnowledgePoint' | 'knowledgeCoin'
>;

/** The one place that decides it; nothing is shown here, nor saved. */
export function mapStep(map: LevelMap, idx: number, from: TravelState, to: TravelState): MapStep {
  const travel = map.getTravelByIdx(idx);
  const isPassed = to === TravelState.Stage3;
  const isPointFinished =
    isPassed &&
    from !== to &&
    !!travel &&
    map.isLastTravelOfKnowledgePoint(travel) &&
    map.isAllDoneKnowledgePoint(travel.knowledgePointId);
  const next = isPassed && map.getTravelByIdx(idx + 1) ? idx + 1 : idx;
  return { idx, from, to, coins: isPointFinished ? map.knowledgeCoin : 0, next };
}

/** For the child who comes back to the map: nothing after a level that was left, or once the map has shown it. */
export function returnStep(map: LevelMap, { snapshoot }: PVEModel): MapStep | undefined {
  if (!snapshoot?.done || snapshoot.handleTravel) return undefined;
  return mapStep(map, snapshoot.travelIdx, snapshoot.beforeState, snapshoot.afterState);
}
