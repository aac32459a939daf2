/** Keys of a child's progress, guides and activity state, inside the per-user object. */
export const PLAYERPVEDATA = {
  /** Grade type, underscore, travel id; "0_0" until the level is derived from the placement result. */
  CurrentLevel: 'currentLevel',
  MaxLevel: 'maxLevel',
  Gold: 'gold',
  Diamond: 'diamond',
  TravelDatas: 'travelDatas',
  PveBattle: 'PveBattle',
  GuideStep: 'GuideStep',
  TopicGuide: 'TopicGuide',
  HeardStories: 'HeardStories',
  H5HasSelectGrade: 'H5HasSelectGrade',
  ScanViewEvaluateStar: 'ScanViewEvaluateStar',
  /** Device-wide, unlike the others. */
  SHOW_ANNOUNCEMENT_CONTENT: 'SHOW_ANNOUNCEMENT_CONTENT',
  FlameRecords: 'FlameRecords',
  FlameGuide: 'FlameGuide',
  FlameLastOpenTime: 'FlameLastOpenTime',
  JumpLevelAudio: 'JumpStatuAudio',
  GradeGateAudio: 'GradeGateAudio',
  UserActivityData: 'UserActivityData',
  UserTaskData: 'UserTaskData',
  /** The fee of a rescue is paid, and it hasn't begun yet. */
  SaveBirdEntry: 'saveBirdEntry',
  HasDoneSevenMissionIncentivesGuide: 'hasDoneSevenMissionIncentivesGuide',
} as const;

export const RATING = {
  /** A guest counts as placed while this exists. */
  RatingInfo: 'RatingInfo',
} as const;

/** Keys of a guest's king-battle state. */
export const PlayerPVPDataEnum = {
  Grade: 'Grade',
  currentSeason: 'currentSeason',
  BigDan: 'BigDan',
  BigDanMax: 'BigDanMax',
  DanLevel: 'DanLevel',
  DanLevelMax: 'DanLevelMax',
  DanStar: 'DanStar',
  DanStarMax: 'DanStarMax',
  WinCount: 'WinCount',
  WinCountMax: 'WinCountMax',
  WinCountSum: 'WinCountSum',
  FailCount: 'FailCount',
  FailCountMax: 'FailCountMax',
  FailCountSum: 'FailCountSum',
  FailContinueCount: 'FailContinueCount',
  WinContinueCount: 'WinContinueCount',
  WinContinueCountMax: 'WinContinueCountMax',
  CurSportsSeason: 'CurSportsSeason',
  CurSportsSeasonTime: 'CurSportsSeasonTime',
  CorrectTopicNum: 'CorrectTopicNum',
  ErrorTopicNum: 'ErrorTopicNum',
  PVPTotalTime: 'PVPTotalTime',
  PVPRecord: 'PVPRecord',
  PVPLastTickets: 'PVPLastTickets',
} as const;

export const LOCALDATAENUM = {
  PVE_TOPICS_URL: 'pveTopicsUrl',
  PVE_TOPICS_DATA: 'pveTopicsData',
  CONFIG_USER_TAG: 'configUserTag',
} as const;

/** Device-wide keys of start-up. */
export const EnumLocalStorageType = {
  BUILD_VERSION: 'BUILD_VERSION',
  LAST_RESTART_TIME: 'LAST_RESTART_TIME',
} as const;
