import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { ConstLevelPerLayer, LevelType, TravelState } from '../../data/levels.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import { currentKey, writeField } from '../../data/storage/userObjects.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { placeOf, type Travel } from '../../data/Travel.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { PveSnapshoot } from './PveSnapshoot.ts';

/** A child's progress on the level map. */
export class PVEModel {
  /** Under which key the device keeps what this child reaches, whoever logs in meanwhile. */
  owner = currentKey();
  /** The played travels by travel index; those that the table doesn't know have numbers below 0. */
  playerTravelDatas = new Map<number, PlayerSingleTravelData>();
  /** Of the level being played: 1 and 2 are practice, 3 is the challenge. */
  order = 1;
  /** The travel entered last. */
  snapshoot: PveSnapshoot | undefined;

  private currentLevel = 1;

  get curLevelType(): LevelType {
    return this.order < ConstLevelPerLayer ? LevelType.Practice : LevelType.Challenge;
  }

  /** Travel index of the child's place. Setting it saves it, on the device and in the guide data of an account. */
  get CurrentLevel(): number {
    return this.currentLevel;
  }

  set CurrentLevel(idx: number) {
    this.currentLevel = idx;
    this.savePlace(idx);
  }

  /** The child will stand there at the next start, wherever the map still shows them. */
  savePlace(idx: number): void {
    const travel = travelAt(idx);
    if (!travel) return;
    writeField(this.owner, PLAYERPVEDATA.CurrentLevel, placeOf(travel));
    if (this.owner === currentKey()) services.PlayerGuideDataManager.ReportPlayerGuideData();
  }

  /** The child stands there, without saving it. */
  standAt(idx: number): void {
    this.currentLevel = idx;
  }

  getPlayData(idx: number): PlayerSingleTravelData | undefined {
    return this.playerTravelDatas.get(idx);
  }

  /** Whether the challenge is passed, or that practice has been played. */
  isPlayedLevel(idx: number, order?: number): boolean {
    const record = this.getPlayData(idx);
    if (order === undefined) return !!record && record.star > 0;
    return record?.practiceData?.some((practice) => practice.order === order) ?? false;
  }

  getTravelState(travelOrIdx: Travel | number | undefined): TravelState {
    const travel = typeof travelOrIdx === 'number' ? travelAt(travelOrIdx) : travelOrIdx;
    if (!travel) {
      QZLog.error(LOG_TAG.PVEModel, 'getTravelState()->travel is null!');
      return TravelState.None;
    }
    const record = this.getPlayData(travel.idx);
    if (record) return record.getTravelState();
    if (services.PVETopicDataManager.getIsUnlockedByTravelId(travel.idx)) return TravelState.Unlocked;
    const canJump = travelTable.isFirstTravelOfKnowledgePoint(travel) || this.isPlayedLevel(travel.idx - 1);
    return canJump ? TravelState.LockedClickable : TravelState.Locked;
  }

  /** The child enters the current travel, and comes from another one. */
  initSnapshoot(from = this.CurrentLevel): void {
    this.snapshoot = new PveSnapshoot(this.CurrentLevel, from);
    this.snapshoot.beforeState = this.getTravelState(this.CurrentLevel);
  }

  /** A level of it has ended, and its result is recorded. */
  updateSnapshoot(): void {
    this.snapshoot?.finish(this.getTravelState(this.snapshoot.travelIdx));
  }

  /** Moves the child on the map; the map hears of it. */
  updateCurrentLevel(idx: number): void {
    const [from, to] = [travelAt(this.CurrentLevel), travelAt(idx)];
    if (!to) return;
    eventCenter.emit(ALLEVENTENUM.UnfocusLevelButton, this.CurrentLevel);
    this.CurrentLevel = idx;
    eventCenter.emit(ALLEVENTENUM.FocusLevelButton, idx);
    const isNewGrade = from && (from.gradeType !== to.gradeType || from.gradeId !== to.gradeId);
    if (isNewGrade) eventCenter.emit(ALLEVENTENUM.EnterNewGrade);
  }

  /** On to the next travel, once the challenge of this one is passed. */
  addCurrentLevel(): void {
    if (this.isPlayedLevel(this.CurrentLevel)) this.updateCurrentLevel(this.CurrentLevel + 1);
  }

  getLatestPlayedTravel(): PlayerSingleTravelData | undefined {
    let latest: PlayerSingleTravelData | undefined;
    let latestTime = -1;
    for (const record of this.playerTravelDatas.values()) {
      const time = Date.parse(String(record.updateTime).replace(' ', 'T'));
      if (time > latestTime) latestTime = time;
      else if (latest) continue;
      latest = record;
    }
    return latest;
  }

  getPlayTotalLevelCount(): number {
    return [...this.playerTravelDatas.values()].reduce(
      (sum, { star, practiceData }) => sum + (star > 0 ? ConstLevelPerLayer : (practiceData?.length ?? 0)),
      0,
    );
  }
}

const travelAt = (idx: number) => travelTable.getTravelByIdx(idx);
