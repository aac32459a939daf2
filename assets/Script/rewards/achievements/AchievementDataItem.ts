import type { UnlockType } from '#curriculum/packaged/achievements';

export enum AchievementType {
  Badge = '1',
  Achievement = '2',
}

/** The goals that this version shows; of others that the backend may know nothing is said. */
export const AchievementUnlockType = {
  HighScoreTime: 'HighScoreTime',
  Grade1: 'Grade1',
  Grade2: 'Grade2',
  Grade3: 'Grade3',
  Grade4: 'Grade4',
  Grade5: 'Grade5',
  Grade6: 'Grade6',
  Division: 'Division',
  GuideMission: 'GuideMission',
  Coin: 'Coin',
  WinTime: 'WinTime',
  Winning: 'Winning',
  Cup: 'Cup',
  SaveBird: 'SaveBird',
  SaveBirdRankNo1: 'SaveBirdRankNo1',
  SaveBirdRankNo2: 'SaveBirdRankNo2',
  SaveBirdRankNo3: 'SaveBirdRankNo3',
} satisfies { [Type in Exclude<UnlockType, 'MissionV2'>]: Type };

export enum AchievementEvent {
  RefreshAchievementList = 'RefreshAchievementList',
}

export enum FinishStatus {
  NotBegun = 0,
  Reached = 1,
  UnderWay = 2,
}

/** One order of an achievement: a row of the packaged table, or what the backend knows of it. */
export class AchievementDataItem {
  description = '';
  achievementId = 0;
  name = '';
  /** The first one's `value` is a number of coins. */
  awardVOList: { value: number | string }[] = [];
  finishStatus: FinishStatus = FinishStatus.NotBegun;
  groupName = '';
  groupOrder = '';
  groupMaxOrder = '';
  /** Towards `unlockValue`. */
  progress = 0;
  receiveStatus = 0;
  type = AchievementType.Achievement;
  unlockType = '';
  unlockValue = 0;
  /** A date, a blank and a time of day. */
  achievementTime = '';
  /** Tab of the book: "1" adventure, "2" king battle, "3" workbook, "4" the rest. */
  taskTab = '';
  nameIcon = '';
  /** Of the packaged rows: above "0" the book shows how far the child has come. */
  declare progressShow?: string;

  static from(source: object): AchievementDataItem {
    return Object.assign(new AchievementDataItem(), source);
  }
}

type Key = Pick<AchievementDataItem, 'groupName' | 'groupOrder'>;

export const keyOf = ({ groupName, groupOrder }: Key) => `${groupName}-${groupOrder}`;

export const isReached = ({ finishStatus }: AchievementDataItem) => finishStatus === FinishStatus.Reached;
