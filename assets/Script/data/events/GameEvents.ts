import type { Node, Point } from '#engine';
import type { AudioSource } from '#engine/audio/AudioSource';
import type { GradeType } from '../grades.ts';
import type { LevelEndRecord } from '../levels.ts';
import type { COREPAGE } from '../mainScene.ts';
import type { KEYBOARD_CLICK_EVENT, KeyKind } from '../questions/keys.ts';
import type { Travel } from '../Travel.ts';
import type {
  ALLEVENTENUM,
  EnumEventType,
  EventQuestion,
  FireworkEvent,
  HomeEvent,
  LoadingProgress,
  NativeEventName,
  PVPGame,
  TumiCustomEvent,
} from './AllEventEnum.ts';

/**
 * Every event of `eventCenter`, with what it carries. A new event is one line here, as in
 * `BirdSaved: [bird: Node, left: number];`, and `eventCenter.emit('BirdSaved', bird, 3)` is checked against it.
 */
export interface GameEvents {
  // An answer's way, from the key to the saved result
  [EventQuestion.KeyboardClick]: [key: KeyKind, value?: string];
  /** The same key, passed on to a question that takes input. */
  [KEYBOARD_CLICK_EVENT]: [key: KeyKind, value?: string];
  [EventQuestion.AnswerInputFull]: [answer: string, box: number, isCorrect: boolean];
  [EventQuestion.MultiAnswerInput]: [group: number, box: unknown];
  [EventQuestion.OnJudgeAnswer]: [answer: string, box: number, isCorrect: boolean];
  [EventQuestion.OnAsked]: [];
  [EventQuestion.OnGetTotalResult]: [isRight: boolean];
  [EventQuestion.OnSolved]: [];
  [TumiCustomEvent.PVEGameEnd]: [record: LevelEndRecord];

  // Levels
  [TumiCustomEvent.PVEGameAgainStart]: [];
  [TumiCustomEvent.PVEGameNextLevel]: [];
  [TumiCustomEvent.PauseTime]: [];
  [TumiCustomEvent.ResumeTime]: [];
  [TumiCustomEvent.ShowResultView]: [isPassed: boolean];
  [FireworkEvent.FireCraftTopicCorrect]: [from: Point];
  /** The result covers the question. */
  onShowResult: [];
  topic118_GopherHoled: [];

  // Battles
  /** `who` is "Player" or the robot's name. */
  [PVPGame.KingBattle.ConfirmAnswer]: [who: string, isCorrect: boolean];
  [PVPGame.KingBattle.AttackedMonster]: [attack: 'ld' | 'ld_max' | 'boss_max_monster', strength: number];
  [PVPGame.KingBattle.StartNextRound]: [];
  [PVPGame.KingBattle.MonsterIsComing]: [];
  [PVPGame.KingBattle.MonsterIsDead]: [];
  [TumiCustomEvent.SyncDataPvp]: [];
  [ALLEVENTENUM.UpdatePveLevelRank]: [];

  // The map
  /** The middle of the view shows another layer. */
  [HomeEvent.UpdateFocusLevel]: [layer: number];
  [HomeEvent.JumpToLevel]: [travelIdx: number];
  [HomeEvent.switchTab]: [page: COREPAGE];
  [HomeEvent.HideHandGuide]: [];
  [HomeEvent.ShowHandGuide]: [];
  [ALLEVENTENUM.ClickPageHomeNewLevelButton]: [travel: Travel];
  [ALLEVENTENUM.FocusLevelButton]: [travelIdx: number];
  [ALLEVENTENUM.UnfocusLevelButton]: [travelIdx: number];
  [ALLEVENTENUM.EnterNewGrade]: [];
  [ALLEVENTENUM.UpdateCurrentGradeData]: [gradeType: GradeType, gradeId: number];
  [ALLEVENTENUM.StartTreasureBoxAnimation]: [travelIdx: number];
  [ALLEVENTENUM.PlayTreasureBoxOpenAnimation]: [box: Node];
  [ALLEVENTENUM.UpdateBtnGrade]: [];
  [ALLEVENTENUM.UpdateBtnActivity]: [];
  [TumiCustomEvent.UpdateLevelUnlockInfo]: [];
  UnitChoiceRefresh: [index: number];
  KnowlegeChoiceRefresh: [index: number];

  // Book, parents' centre, rewards
  [ALLEVENTENUM.WrongQuestionSetChange]: [];
  onChooseGrade: [gradeType: GradeType, grade: number];
  BookPrintRefreshChapter: [chapterId: number];
  BookPrintListItemGradeIconOnTap: [grade: number];
  BookPrintListItemTermOnTap: [term: number];
  compoundADDataRefresh: [];
  compound_ad_state_changed: [];
  UpdateAchievementProgress: [];

  // Whoever plays
  [NativeEventName.OnNativeInitialized]: [];
  [NativeEventName.LoginWechatSuccess]: [];
  [NativeEventName.LoginGuest]: [];
  [NativeEventName.LoginBack]: [];
  [TumiCustomEvent.OpenNativeLoginPage]: [offersGuest?: boolean];
  [TumiCustomEvent.OnGetNativeLoginResult]: [result: 'WeChatLoginSuccess' | 'GuestLoginSuccess' | 'Cancel'];
  [TumiCustomEvent.OnLoginProcessComplete]: [];
  [TumiCustomEvent.OnUserNecessaryDataPrepared]: [];
  [ALLEVENTENUM.UserDataPrepared]: [];
  [ALLEVENTENUM.LocalDataMigration]: [];
  [ALLEVENTENUM.ParentVerifyFailed]: [];
  UpdateGold: [];
  /** The days of practice in a row. */
  StreakChanged: [];
  UpdateDiamond: [];

  // The program
  /** The calendar shows another date, be it at midnight or because the game was out of sight. */
  NewDay: [];
  /**
   * The child is back from wherever the game was out of sight, and on one of the main scene's pages: what others, or
   * another day, may have changed can be read anew, without a word. `isNewDay`: for the first time on that date.
   */
  BackHome: [isNewDay: boolean];
  /** Whether to try a lost request again: it lies over everything, and all play stands still behind it. */
  NetworkQuestion: [isOpen: boolean];
  [EnumEventType.LOADING_EVENT]: [progress?: LoadingProgress];
  [EnumEventType.SCENE_FAILED]: [scene: string, tryAgain: () => unknown];
  [ALLEVENTENUM.SoundEffectStart]: [source: AudioSource];
  [ALLEVENTENUM.SoundEffectEnd]: [source: AudioSource];
  [ALLEVENTENUM.VideoPlayFinished]: [];
  [TumiCustomEvent.SwitchDebug]: [isDebug: boolean];
  /** A popup's layer has closed it. */
  OnViewClose: [];
  switchEnvironment: [environment: string, writeToLocal?: boolean];
}
