import { TreasureChestState } from '../../data/levels.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { placeOf, type Travel } from '../../data/Travel.ts';
import { travelTable } from '../../data/TravelTable.ts';
import type { UserModel } from '../UserModel.ts';
import { unsentResults } from './resultReports.ts';
import { unclaimedCoins } from './unclaimedAwards.ts';

/** Of whoever plays: treasure boxes earned and not opened, by the place of the travel before them. */
export const DUE_BOXES = 'dueTreasureBoxes';

export function dueBoxes(): string[] {
  const places = LocalDataManager.Instance.getObjectValue(DUE_BOXES);
  return Array.isArray(places) ? places : [];
}

/** From now on the box waits for the child, also after the next start of the game. */
export function earnBox(travel: Travel): void {
  LocalDataManager.Instance.setObjectValue(DUE_BOXES, [...new Set([...dueBoxes(), placeOf(travel)])]);
}

/** The child gets what is in the box. The backend has paid an account when it heard of the passed level. */
export function openBox(child: UserModel, travel: Travel): void {
  child.Gold += knowledgeCoin();
  const left = dueBoxes().filter((place) => place !== placeOf(travel));
  LocalDataManager.Instance.setObjectValue(DUE_BOXES, left);
}

/** For the box behind a knowledge point's last travel. */
export function boxState(travel: Travel): TreasureChestState {
  if (!services.PVETopicDataManager?.isAllDoneKnowledgePoint(travel.knowledgePointId))
    return TreasureChestState.Unavailable;
  return dueBoxes().includes(placeOf(travel)) ? TreasureChestState.Available : TreasureChestState.Received;
}

/**
 * What an account has to spend: the backend has paid for badges that the child hasn't claimed yet too, and for boxes that
 * it hasn't opened, unless it still has to hear of a level of their knowledge points.
 */
export function goldInPurse(gold: number): number {
  const challenges = unsentResults().filter(({ order }) => order === undefined);
  const unpaid = new Set(challenges.map(({ gradeType, travelId }) => pointOf(gradeType, travelId)));
  const paid = dueBoxes().filter((place) => {
    const [gradeType, travelId] = place.split('_').map(Number);
    return !unpaid.has(pointOf(gradeType!, travelId!));
  });
  return Math.max(0, gold - coinsIn(paid) - unclaimedCoins());
}

const pointOf = (gradeType: number, travelId: number) =>
  travelTable.getTravelByTravelID(gradeType, travelId)?.knowledgePointId;

export const coinsIn = (boxes: unknown) => (Array.isArray(boxes) ? boxes.length * knowledgeCoin() : 0);

const knowledgeCoin = () => travelTable.knowledgeCoin;
