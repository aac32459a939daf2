/** The figures of a child's record. */
export enum AchievementRecordType {
  pveTime = 'pveTime',
  checkpointQuantity = 'checkpointQuantity',
  threeStarCheckpoint = 'threeStarCheckpoint',
  gold = 'gold',
  points = 'points',
  historyBestRank = 'historyBestRank',
  bestWinningStreak = 'bestWinningStreak',
  wrongQuestionEliminateQuantity = 'wrongQuestionEliminateQuantity',
  highScoreTimes = 'highScoreTimes',
  badgeQuantity = 'badgeQuantity',
  pricticeTimes = 'pricticeTimes',
}

export const AchievementRecordDescriptionMap: Readonly<Record<AchievementRecordType, string>> = {
  pveTime: '海岛冒险时间',
  checkpointQuantity: '关卡完成数量',
  threeStarCheckpoint: '三星关卡数量',
  gold: '金币数量',
  points: '钻石数量',
  historyBestRank: '王者对战历史最高段位',
  bestWinningStreak: '王者对战最长连胜',
  wrongQuestionEliminateQuantity: '错题消灭个数',
  highScoreTimes: '高分次数',
  badgeQuantity: '徽章获得次数',
  pricticeTimes: '练习次数',
};

export enum AchievementRecordGroup {
  PVE = 'PVE',
  BOOK = 'BOOK',
}

const all = Object.values(AchievementRecordType);
const FIRST_OF_BOOK = all.indexOf(AchievementRecordType.highScoreTimes);
export const AchievementRecordPVEArray = all.slice(0, FIRST_OF_BOOK);
export const AchievementRecordBookArray = all.slice(FIRST_OF_BOOK);

export class RecordDataItem {
  value: string;

  constructor(readonly name: AchievementRecordType) {
    this.value = name === AchievementRecordType.historyBestRank ? '新秀青铜 3' : '0';
  }
}
