import { TreasureChestState } from '../../data/levels.ts';
import { services } from '../../data/services.ts';
import { currentKey, readObject, writeField, writeObject } from '../../data/storage/userObjects.ts';
import { placeOf, type Travel } from '../../data/Travel.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { unsentResults } from '../../net/api/levelResults.ts';
import { Reports } from '../../net/api/Reports.ts';
import type { Answer } from '../../net/transport/HttpAPI.ts';
import type { UserModel } from '../UserModel.ts';
import { flyingCoins, unclaimedCoins } from './unclaimedAwards.ts';

/** Of whoever plays: treasure boxes earned and not opened, by the place of the travel before them. */
export const DUE_BOXES = 'dueTreasureBoxes';

/** Opened on whatever device: an answer that was on its way meanwhile closes none of them again. */
const OPENED_BOXES = 'openedTreasureBoxes';
/** Under an account whose boxes the backend knows. Those of a guest lie on the device alone, as once all did. */
const TOLD = 'areTreasureBoxesTold';

const boxReports = new Reports('reportTreasureBox', takeBoxes);
const report = (place: string, isOpened: boolean) => {
  boxReports.send({ place, isOpened }).catch(() => {});
};

export const dueBoxes = (userKey = currentKey()) => placesAt(userKey, DUE_BOXES);

function placesAt(userKey: string | undefined, key: string): string[] {
  const places = readObject(userKey)[key];
  return Array.isArray(places) ? places : [];
}

/** From now on the box waits for the child, also after the next start of the game. */
export function earnBox(travel: Travel, userKey = currentKey()): void {
  writeField(userKey, DUE_BOXES, [...new Set([...dueBoxes(userKey), placeOf(travel)])]);
}

/** The child gets what is in the box. The backend has paid an account when it heard of the passed level. */
export function openBox(child: UserModel, travel: Travel): void {
  const place = placeOf(travel);
  if (!dueBoxes().includes(place)) return;
  child.Gold += knowledgeCoin();
  takeBoxes({ due: [], opened: [place] });
  if (services.isUserLogin()) report(place, true);
}

/** What a guest has to open goes on in the account. */
export const keepBoxesToTell = () => writeField(currentKey(), TOLD, undefined);

/** Before the backend is asked for an account's boxes, it has to know those that this device alone has kept. */
export function tellBoxes(): void {
  const userKey = currentKey();
  if (readObject(userKey)[TOLD]) return;
  for (const place of dueBoxes()) report(place, false);
  writeField(userKey, TOLD, true);
}

/** What waits for the child waits on all its devices, until one of them has opened it. */
export function takeBoxes(boxes: Answer<'getTreasureBoxes'> | undefined): void {
  if (!boxes) return;
  const userKey = currentKey();
  const opened = new Set([...placesAt(userKey, OPENED_BOXES), ...boxes.opened]);
  const due = new Set([...dueBoxes(), ...boxes.due].filter((place) => !opened.has(place)));
  writeObject(userKey, { ...readObject(userKey), [OPENED_BOXES]: [...opened], [DUE_BOXES]: [...due] });
}

/** For the box behind a knowledge point's last travel. */
export function boxState(travel: Travel): TreasureChestState {
  if (!services.PVETopicDataManager.isAllDoneKnowledgePoint(travel.knowledgePointId))
    return TreasureChestState.Unavailable;
  return dueBoxes().includes(placeOf(travel)) ? TreasureChestState.Available : TreasureChestState.Received;
}

/**
 * What an account has to spend: the backend has paid for badges that the child hasn't claimed yet too, and for boxes that
 * it hasn't opened, unless it still has to hear of a level of their knowledge points.
 */
export function goldInPurse(gold: number): number {
  const challenges = unsentResults().filter(({ order }) => order === undefined);
  const unpaid = new Set(challenges.map((result) => pointOf(placeOf(result))));
  const paid = dueBoxes().filter((place) => !unpaid.has(pointOf(place)));
  return Math.max(0, gold - coinsIn(paid) - unclaimedCoins() - flyingCoins(services.userModel()));
}

const pointOf = (place: string) => travelTable.getTravelByPlace(place)?.knowledgePointId;

export const coinsIn = (boxes: unknown) => (Array.isArray(boxes) ? boxes.length * knowledgeCoin() : 0);

const knowledgeCoin = () => travelTable.knowledgeCoin;
