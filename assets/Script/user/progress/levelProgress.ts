import { GradeType } from '../../data/grades.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import { currentKey, readObject } from '../../data/storage/userObjects.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import type { LevelRecords, TravelRecord } from '../../net/api/learning.ts';
import type { UserModel } from '../UserModel.ts';
import { PVEModel } from './PVEModel.ts';

/** Builds the child's progress anew: an account's from the backend's records, a guest's from the device. */
export function analysisPVEData(child: UserModel, records: LevelRecords | undefined): void {
  const progress = new PVEModel(judgeCurrentLevel());
  child.pveModel = progress;
  if (child._isUserJoined) {
    // As long as nobody knows the account's levels, the place that it has saved must stay.
    if (!records) return;
    addRecords(progress, records);
  } else {
    const local = LocalDataManager.Instance;
    child.Gold = Number.parseInt(local.getSingleValue(PLAYERPVEDATA.Gold, true) ?? '', 10);
    child.Diamond = Number.parseInt(local.getSingleValue(PLAYERPVEDATA.Diamond, true) ?? '', 10);
    progress.playerTravelDatas = local.getPlayerPVEData();
  }
  progress.CurrentLevel = judgeCurrentLevel();
}

/** Files the backend's records, each in place of an earlier one of the same travel. */
export function addRecords(progress: PVEModel, records: LevelRecords | undefined): void {
  addList(progress, records?.kindergarten, GradeType.preSchool);
  addList(progress, records?.primarySchool, GradeType.schoolAge);
}

function addList(progress: PVEModel, list: readonly TravelRecord[] = [], gradeType: GradeType): void {
  for (const record of list) {
    const idx = services.PVETopicDataManager?.getTravelByTravelID(gradeType, record.travelId)?.idx;
    const travel = new PlayerSingleTravelData(
      record.travelId,
      idx,
      record.practiceCount,
      record.practiceMaxScore,
      record.star,
      record.correctQuestionNumber,
      record.incorrectQuestionNumber,
      record.timeCost,
      record.practiceData ?? [],
      gradeType,
      record.updateTime,
    );
    if (idx !== undefined) progress.playerTravelDatas.set(idx, travel);
  }
}

/** Index of the travel where the child stood last. */
function judgeCurrentLevel(): number {
  const place = String(readObject(currentKey())[PLAYERPVEDATA.CurrentLevel] ?? '');
  const [gradeType, travelId] = place.split('_').map(Number);
  if (!gradeType || !travelId) return 1;
  return services.PVETopicDataManager?.getTravelByTravelID(gradeType, travelId)?.idx ?? 1;
}
