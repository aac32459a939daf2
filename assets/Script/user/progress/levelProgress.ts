import { GradeType } from '../../data/grades.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import { currentKey, readObject } from '../../data/storage/userObjects.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { travelTable } from '../../data/TravelTable.ts';
import type { LevelRecords, TravelRecord } from '../../net/api/learning.ts';
import { type UnsentResult, unsentResults } from '../../net/api/levelResults.ts';
import type { UserModel } from '../UserModel.ts';
import { enterResult, keepBest, newRecord } from './levelRecords.ts';
import { PVEModel } from './PVEModel.ts';

/** The place of a child whose placement test has just ended. */
const PLACED = '0_0';

export interface KnownLevels extends LevelRecords {
  /** Results that the backend hadn't when it told the others; it may have them by now. */
  unsent?: UnsentResult[];
}

/**
 * Brings the child's progress: an account's from the backend's records, a guest's from the device. Another child's is
 * left as it is, since a level may still be played in it.
 */
export function analysisPVEData(child: UserModel, records: KnownLevels | undefined): void {
  const isOurs = child.pveModel?.owner === currentKey();
  const progress = (isOurs && child.pveModel) || new PVEModel();
  child.pveModel = progress;
  if (child._isUserJoined) {
    addRecords(progress, records);
  } else {
    const local = LocalDataManager.Instance;
    child.Gold = Number.parseInt(local.getSingleValue(PLAYERPVEDATA.Gold, true) ?? '', 10);
    child.Diamond = Number.parseInt(local.getSingleValue(PLAYERPVEDATA.Diamond, true) ?? '', 10);
    progress.playerTravelDatas = local.getPlayerPVEData();
  }
  const place = judgeCurrentLevel(child);
  const open = child._isUserJoined && !records ? place : openPlace(progress, place);
  const isKnown = records && (child.hasRatingDataV2 || progress.playerTravelDatas.size);
  // As long as nobody knows all of the account's levels and where it began, the place that it has saved must stay.
  if (child._isUserJoined && (!isKnown || open !== place)) progress.standAt(open);
  else progress.CurrentLevel = open;
}

/** Files what the backend has told, and what it didn't know then. What the child has reached meanwhile stays. */
export function addRecords(progress: PVEModel, records: KnownLevels | undefined): void {
  const told = new PVEModel();
  addList(told, records?.kindergarten, GradeType.preSchool);
  addList(told, records?.primarySchool, GradeType.schoolAge);
  const results = [...(records?.unsent ?? []), ...unsentResults()];
  for (const result of new Map(results.map((result) => [result.id, result])).values()) {
    const travel = travelTable.getTravelByTravelID(result.gradeType, result.travelId);
    if (travel) enterResult(told, travel, result);
  }
  for (const [idx, record] of told.playerTravelDatas) {
    keepBest(record, progress.getPlayData(idx));
    progress.playerTravelDatas.set(idx, record);
  }
}

export function addList(
  progress: PVEModel,
  list: readonly TravelRecord[] | undefined,
  gradeType: GradeType,
): void {
  for (const record of list ?? []) {
    const idx = travelTable.getTravelByTravelID(gradeType, record.travelId)?.idx;
    if (idx === undefined) continue;
    const practiceData = record.practiceData ?? [];
    const travel = PlayerSingleTravelData.from({ ...record, idx, gradeType, practiceData });
    progress.playerTravelDatas.set(idx, travel);
  }
}

/** Index of the travel where the child stands: as saved, else where they played last, else where they were placed. */
export function judgeCurrentLevel(child: UserModel): number {
  if (!child.pveModel) {
    QZLog.error(LOG_TAG.UserCenter, 'judgeCurrentLevel()-> pveModel is null!');
    return 1;
  }
  const place = String(readObject(currentKey())[PLAYERPVEDATA.CurrentLevel] ?? '');
  if (place === PLACED) return judgeCurrentLevelRating(child);
  const saved = travelTable.getTravelByPlace(place)?.idx;
  const latest = saved ?? child.pveModel.getLatestPlayedTravel()?.idx;
  return latest ?? (child.hasRatingDataV2 ? judgeCurrentLevelRating(child) : 1);
}

/** A locked level refuses every tap: nobody is left standing there. */
function openPlace(progress: PVEModel, place: number): number {
  progress.standAt(place);
  const places = [place, progress.getLatestPlayedTravel()?.idx];
  return places.find((idx) => idx && services.PVETopicDataManager.getIsUnlockedByTravelId(idx)) ?? 1;
}

/** The first travel that isn't passed of the knowledge point where the placement test ended. */
export function judgeCurrentLevelRating(child: UserModel): number {
  const start = travelTable.getTravelByTravelID(child.curRatingGradeType, child.curRatingStartLevel);
  if (!start) return 1;
  const travels = travelTable.getTravelByKnowledgePoint(start.knowledgePointId) ?? [];
  return (travels.find(({ idx }) => !child.pveModel?.isPlayedLevel(idx)) ?? start).idx;
}

/** The record of a travel; a new one, which nobody keeps, where the child hasn't played. */
export function playDataOf({ pveModel }: UserModel, idx: number): PlayerSingleTravelData | undefined {
  const travel = travelTable.getTravelByIdx(idx);
  return pveModel?.getPlayData(idx) ?? (travel && newRecord(travel));
}
