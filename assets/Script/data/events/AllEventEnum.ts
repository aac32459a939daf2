// Names on the event hub; `GameEvents` says what each carries. The host raises events by value, so the values never
// change.

export const NativeEventName = {
  LoginWechatSuccess: 'LoginWechatSuccess',
  LoginGuest: 'LoginGuest',
  LoginBack: 'LoginBack',
  OnNativeInitialized: 'OnNativeInitialized',
} as const;

export const TumiCustomEvent = {
  SwitchDebug: 'SwitchDebug',
  OpenNativeLoginPage: 'OpenNativeLoginPage',
  OnLoginProcessComplete: 'OnLoginProcessComplete',
  OnUserNecessaryDataPrepared: 'OnUserDataPrepared',
  UpdateLevelUnlockInfo: 'UpdateLevelUnlockInfo',
  OnGetNativeLoginResult: 'OnGetNativeLoginResult',
  SyncDataPvp: 'SyncDataPvp',
  PVEGameAgainStart: 'PVEGameAgainStart',
  PVEGameNextLevel: 'PVEGameNextLevel',
  PVEGameEnd: 'PVEGameEnd',
  ShowResultView: 'ShowResultView',
  PauseTime: 'PauseTime',
  ResumeTime: 'ResumeTime',
  BeginPopups: 'BeginPopups',
  RatingQuestionnaireClose: 'RatingQuestionnaireClose',
  HaveNewAchivement: 'HaveNewAchivement',
  PageHomeShowGuide: 'PageHomeShowGuide',
} as const;

/** Of the home page; other screens move the map with them. */
export const HomeEvent = {
  /** The middle of the view shows another layer of the map. */
  UpdateFocusLevel: 'UpdateFocusLevel',
  JumpToLevel: 'JumpToLevel',
  switchTab: 'switchTab',
  /** The guide finger would point through what covers the map. */
  HideHandGuide: 'HideHandGuide',
  ShowHandGuide: 'ShowHandGuide',
} as const;

export const FireworkEvent = {
  FireCraftTopicCorrect: 'FireCraftTopicCorrect',
} as const;

export const EventQuestion = {
  /** A question stands, wherever it is asked. */
  OnAsked: 'OnAsked',
  OnJudgeAnswer: 'OnJudgeAnswer',
  OnGetTotalResult: 'OnInputAllComplete',
  /** The answer is right; its result follows when the scene has played out. */
  OnSolved: 'OnSolved',
  AnswerInputFull: 'AnswerInputFull',
  MultiAnswerInput: 'MultiAnswerInput',
  KeyboardClick: 'keyBoardClickEvent',
} as const;

export const EventPopup = {
  MoveNext: 'MoveNext',
} as const;

export const ALLEVENTENUM = {
  UserDataPrepared: 'UserDataPrepared',
  WebViewDismiss: 'WebViewDismiss',
  VideoPlayFinished: 'VideoPlayFinished',
  LocalDataMigration: 'LocalDataMigration',
  UpdateCurrentGradeData: 'UpdateCurrentGradeData',
  ClickPageHomeNewLevelButton: 'ClickPageHomeNewLevelButton',
  StartTreasureBoxAnimation: 'StartTreasureBoxAnimation',
  PlayTreasureBoxOpenAnimation: 'PlayTreasureBoxOpenAnimation',
  FocusLevelButton: 'FocusLevelButton',
  UnfocusLevelButton: 'UnfocusLevelButton',
  ShowGuideHand: 'ShowGuideHand',
  UpdateBtnGrade: 'UpdateBtnGrade',
  UpdateBtnActivity: 'UpdateBtnMission',
  UpdatePveLevelRank: 'UpdatePveLevelRank',
  EnterNewGrade: 'EnterNewGrade',
  SoundEffectStart: 'SoundEffectStart',
  SoundEffectEnd: 'SoundEffectEnd',
  WrongQuestionSetChange: 'WrongQuestionSetChange',
  ParentVerifyFailed: 'ParentVerifyFailed',
  PVP_towerGame_answerTopic: 'PVP_towerGame_answerTopic',
  PVPGameEnd: 'PVPGameEnd',
  PVP_towerGame_attack_start: 'PVP_towerGame_attack_start',
  PVP_towerGame_attack_end: 'PVP_towerGame_attack_end',
  PVP_towerGame_getAttackTarget: 'PVP_towerGame_getAttackTarget',
  PVP_towerGame_objDie: 'PVP_towerGame_objDie',
  PVP_towerGame_useSkill: 'PVP_towerGame_useSkill',
  onWeChatLoginSuccess: 'onWeChatLoginSuccess',
  UpdateHomePageRateView: 'UpdateHomePageRateView',
  StartNextTravelAnimation: 'StartNextTravelAnimation',
} as const;

export const PVPGame = {
  KingBattle: {
    ConfirmAnswer: 'ConfirmAnswer',
    AttackedMonster: 'AttackedMonster',
    StartNextRound: 'StartNextRound',
    MonsterIsComing: 'MonsterIsComing',
    MonsterIsDead: 'MonsterIsDead',
  },
} as const;

export enum EnumEventType {
  /** Progress of a load, as every loading overlay on screen shows it: one `LoadingProgress`. */
  LOADING_EVENT = 'LOADING_EVENT',
  /** The next scene can't be had, and the present one stays. */
  SCENE_FAILED = 'SCENE_FAILED',
}

export interface LoadingProgress {
  /** Completed fraction, 0 to 1. */
  percent?: number;
  text?: string;
}
