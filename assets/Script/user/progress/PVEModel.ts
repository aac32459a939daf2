import type { LevelType } from '../../data/levels.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';

/** A child's progress on the level map. */
export class PVEModel {
  /** The played travels by travel index; those that the table doesn't know have numbers below 0. */
  playerTravelDatas = new Map<number, PlayerSingleTravelData>();
  /** Kind and order of the level being played. */
  curLevelType: LevelType | undefined;
  order = 1;

  /** The child stands at `currentLevel`, without saving it. */
  constructor(private currentLevel = 1) {}

  /** Travel index of the child's place. Setting it saves it, on the device and in the guide data of an account. */
  get CurrentLevel(): number {
    return this.currentLevel;
  }

  set CurrentLevel(idx: number) {
    this.currentLevel = idx;
    const travel = services.PVETopicDataManager?.getTravelByIdx(idx);
    if (!travel) return;
    const place = `${travel.gradeType}_${travel.travelId}`;
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.CurrentLevel, place);
    services.PlayerGuideDataManager?.ReportPlayerGuideData();
  }
}
