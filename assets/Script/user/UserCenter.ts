import { director } from '#engine/core/director';
import { ResourceManager } from '../app/assets/ResourceManager.ts';
import type { CfgTeachingLevel } from '../data/config/configs.ts';
import { TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import type { GradeType } from '../data/grades.ts';
import type { LevelResult } from '../data/LevelResult.ts';
import { LevelType } from '../data/levels.ts';
import { hookCheckPoint } from '../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import { COREPAGE } from '../data/mainScene.ts';
import type { HomePageAd } from '../data/managers.ts';
import { SceneName } from '../data/paths.ts';
import { Singleton } from '../data/Singleton.ts';
import { registered, services } from '../data/services.ts';
import type { PlayerSingleTravelData, PracticeRecord } from '../data/storage/PlayerSingleTravelData.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import type { TravelRecord } from '../net/api/learning.ts';
import { CalculateBridge } from '../net/host/CalculateBridge.ts';
import { readAnnouncement, shownAnnouncement } from './home/announcement.ts';
import { rememberGuest, setGuestLoggingIn } from './home/guestSync.ts';
import { loadHomeData, loadWhatFailed, refreshHome, updateUserData } from './home/homeData.ts';
import { type LoadName, load } from './home/homeLoads.ts';
import { loadTitles } from './home/questionTitles.ts';
import { playTeachVideo, tryPlayVideo } from './home/teachingVideo.ts';
import { GUEST_TAG } from './home/userTag.ts';
import {
  addList,
  analysisPVEData,
  judgeCurrentLevel,
  judgeCurrentLevelRating,
  type KnownLevels,
  playDataOf,
} from './progress/levelProgress.ts';
import { isPracticePassed, nextPractice } from './progress/practiceRules.ts';
import { saveResult } from './progress/saveResult.ts';
import { finishBattle } from './progress/starLadder.ts';
import { loadStreak, recordPractice } from './progress/streak.ts';
import './session/failedScenes.ts';
import { goToLoginScene } from './session/goToLoginScene.ts';
import { UpLoadKeywordLog } from './session/keywordLog.ts';
import { beginSession, isSessionComplete } from './session/session.ts';
import { UserModel } from './UserModel.ts';

/** The session: who plays, what was loaded for them, and how it ends. The work is done in the modules beside it. */
export class UserCenter extends Singleton {
  static get Instance(): UserCenter {
    return UserCenter.GetInstance(UserCenter);
  }

  userModel!: UserModel;
  /** The game has just started: the login scene logs in by itself, and only later ones show the login page. */
  isFirstLogin = true;
  /** For the next main scene, which shows it once. */
  announcement: string[] = [];
  homePageAdModelList: HomePageAd[] = [];
  /** The backend's latest account of a logged-in child's levels. */
  userPveData: KnownLevels | undefined;

  /** Whose data the model holds: a user centre's identifier, or nothing for a guest. */
  dataOwner = '';
  /** What couldn't be read, with the reason. */
  readonly failedLoads = new Map<LoadName, unknown>();

  constructor() {
    super();
    director.events.on('scene-launched', (name: string) => {
      if (name === SceneName.MainScene) void loadWhatFailed(this, true);
    });
    eventCenter.on('BackHome', (isNewDay) => refreshHome(this, isNewDay));
  }

  /** A new guest takes the place of whoever played. */
  @hookCheckPoint
  init(): void {
    beginSession();
    this.userModel = new UserModel();
    this.dataOwner = '';
    this.failedLoads.clear();
    Object.defineProperty(globalThis, 'userModel', { value: this.userModel, configurable: true });
  }

  /** Nobody knows how far the child has come: its own levels would be locked. */
  get lacksProgress(): boolean {
    return (['levelMap', 'placement', 'levels'] as const).some((name) => this.failedLoads.has(name));
  }

  /** Tries again whatever couldn't be read, since the child wants it. */
  loadMissing(): Promise<void> {
    return loadWhatFailed(this, false);
  }

  isUserLogin(): boolean {
    return this.userModel?._isUserJoined ?? false;
  }

  /** For analytics: 1 with an account, 3 as a guest. */
  getUserType(): number {
    return this.isUserLogin() ? 1 : 3;
  }

  getCustomState(): string {
    return '1';
  }

  /** Whoever plays without an account begins to log in. */
  noticeGuest(): void {
    if (isSessionComplete() && !this.isUserLogin()) setGuestLoggingIn(true);
  }

  /** Ends the session; then comes the host's login page, above the present scene, or the login scene. */
  @hookCheckPoint
  static Logout(isShowNativeLoginPage = true): void {
    UserCenter.Instance.noticeGuest();
    if (registered.MainScene) registered.MainScene.initialPage = COREPAGE.HomePage;
    UserCenter.ClearUserCache();
    ApiServiceManager.logout();
    if (isShowNativeLoginPage) eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
    else void goToLoginScene();
  }

  static ClearUserCache(): void {
    UserCenter.Instance.init();
    services.AchievementDataManager.clearUserCache();
    services.WrongQuestionSetDataManager.clearUserCache();
    CalculateBridge.Instance.TrackSetUserTag(GUEST_TAG);
    CalculateBridge.Instance.setConfigUserTag({});
    services.PageActivitySevenMissionIncentives.snapshoot = undefined;
  }

  /** Reports an error with the child's situation; `positioning` tells where it went wrong. */
  static UpLoadKeywordLog(error: unknown, positioning: string): void {
    UpLoadKeywordLog(UserCenter.Instance.userModel, error, positioning);
  }

  // After a login

  @hookCheckPoint
  updateUserData(): Promise<void> {
    return updateUserData(this);
  }

  @hookCheckPoint
  setUserTag(): void {
    void load(this, 'userTag');
  }

  @hookCheckPoint
  updateTheDataNecessaryToEnterTheHomePage(): Promise<void> {
    return loadHomeData(this);
  }

  @hookCheckPoint
  async requestUserLevelInfo(): Promise<void> {
    await load(this, 'placement');
  }

  @hookCheckPoint
  async updateLevelUnlockInfo(): Promise<void> {
    await load(this, 'placement');
  }

  @hookCheckPoint
  async requestPVEData(): Promise<void> {
    await load(this, 'levels');
  }

  @hookCheckPoint
  async requestPVEBattleData(): Promise<void> {
    await load(this, 'battles');
  }

  /** True when the titles were there already. */
  requestTitleDataParse(isQuiet = false): Promise<boolean> {
    return loadTitles(isQuiet);
  }

  /** What questions are drawn with; only needed once after a login. */
  async requestAndLoadTopicNecessary(isQuiet = false): Promise<void> {
    if (!this.userModel.isFirstLogin) return;
    await Promise.all([
      this.requestTitleDataParse(isQuiet),
      ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement'),
      load(this, 'tables'),
    ]);
  }

  /** Moves a guest's progress into the account that has just been made. Never rejects. */
  async bindNewUserData(): Promise<void> {
    rememberGuest(this.userModel);
    await load(this, 'guest');
  }

  // Level progress

  @hookCheckPoint
  analysisPVEData(): void {
    analysisPVEData(this.userModel, this.userPveData);
  }

  /** Files records of one kind of grade. */
  @hookCheckPoint
  analysisPveDataByGradeType(records: readonly TravelRecord[] | undefined, gradeType: GradeType): void {
    const { pveModel } = this.userModel;
    if (!records) return;
    if (pveModel) addList(pveModel, records, gradeType);
    else QZLog.error(LOG_TAG.UserCenter, 'analysisPveDataByGradeType()->pveModel is null!');
  }

  /** Travel index of the child's place. */
  @hookCheckPoint
  judgeCurrentLevel(): number {
    return judgeCurrentLevel(this.userModel);
  }

  judgeCurrentLevelRating(): number {
    return judgeCurrentLevelRating(this.userModel);
  }

  getPlayDataByIdx(idx: number): PlayerSingleTravelData | undefined {
    return playDataOf(this.userModel, idx);
  }

  getPlayDataByOrder(idx: number, order: number): PracticeRecord | undefined {
    return this.getPlayDataByIdx(idx)?.practiceData?.find((practice) => practice.order === order);
  }

  judgePlayerPracticePass(idx: number, order: number): boolean {
    return isPracticePassed(this.getPlayDataByIdx(idx), order);
  }

  judgePracticeLevelAllPass(idx: number): boolean {
    return !this.judgePracticeLevelNotPassOrder(idx);
  }

  /** The first practice to be passed before the travel's challenge, else 0. */
  judgePracticeLevelNotPassOrder(idx: number): number {
    return nextPractice(this.getPlayDataByIdx(idx));
  }

  /** The child has ever played a practice level, or passed a challenge. */
  judgePlayerTravelDatas(levelType: LevelType): boolean {
    const records = [...(this.userModel.pveModel?.playerTravelDatas.values() ?? [])];
    if (levelType === LevelType.Practice) return records.some(({ practiceData }) => practiceData?.length);
    return levelType === LevelType.Challenge && records.some(({ star }) => star > 0);
  }

  /**
   * Resolves once the backend, or for a guest the device, has been told; the model knows at once. A level hands in the
   * progress that it was begun with.
   */
  @hookCheckPoint
  saveLevelResult(idx: number, result: LevelResult, progress = this.userModel.pveModel): Promise<void> {
    return saveResult(this.userModel, idx, result, progress);
  }

  /** `saveLevelResult` of a practice. */
  @hookCheckPoint
  savePlayerPVEPracticeData(
    correctNum: number,
    idx: number,
    order: number,
    incorrectNum: number,
    timeCost: number,
  ): Promise<void> {
    return saveResult(this.userModel, idx, { order, correctNum, incorrectNum, timeCost });
  }

  /** `saveLevelResult` of a challenge. */
  @hookCheckPoint
  savePlayerPVEChallengeData(
    starNum: number,
    idx: number,
    correctNum: number,
    incorrectNum: number,
    timeCost: number,
  ): Promise<void> {
    return saveResult(this.userModel, idx, { starNum, correctNum, incorrectNum, timeCost });
  }

  // King battle

  /** Brings a logged-in child's standing. Never rejects: without an answer, false, the model stays as it is. */
  @hookCheckPoint
  async initPVPData(isQuiet = false): Promise<boolean> {
    const { pvpModel } = this.userModel;
    try {
      pvpModel.syncPVPData(await ApiServiceManager.requestPvpData(isQuiet));
      return true;
    } catch (error) {
      console.error(error);
      return false;
    }
  }

  /** Gives the big rank that the child has risen to or fallen from, by its place in `BigDanIndex`; else null. */
  finishBattle(isWon: boolean, result: LevelResult): number | null {
    return finishBattle(this.userModel, isWon, result);
  }

  /** `finishBattle` of a won one. */
  addStar(correctNum: number, errorNum: number, totalTime: number): number | null {
    return this.finishBattle(true, { correctNum, incorrectNum: errorNum, timeCost: totalTime });
  }

  /** `finishBattle` of a lost one. */
  loseStar(correctNum: number, errorNum: number, totalTime: number): number | null {
    return this.finishBattle(false, { correctNum, incorrectNum: errorNum, timeCost: totalTime });
  }

  // Services for the rest of the game

  /** Counts today as practised. */
  reportFlameRecord(progress = this.userModel.pveModel): Promise<void> {
    return recordPractice(this.userModel, progress?.owner);
  }

  getFlameRecords(days: number): Promise<void> {
    return loadStreak(this.userModel, days);
  }

  async getUserTaskData() {
    await load(this, 'tasks');
    return this.userModel.userTaskData;
  }

  async getUserActivityData() {
    await load(this, 'activities');
    return this.userModel.userActivityData;
  }

  async requestActivityConfig(): Promise<void> {
    await load(this, 'runningActivities');
  }

  /** Explains the chapter of a level. */
  playTeachVideo(idx: number): void {
    playTeachVideo(idx);
  }

  tryPlayVideo(item: CfgTeachingLevel): void {
    tryPlayVideo(item);
  }

  /** Empty when there is no announcement to show. */
  @hookCheckPoint
  checkHaveUpdateAnnountement(): string {
    return shownAnnouncement();
  }

  @hookCheckPoint
  async getUpdateTheAnnouncementConfigInfo(): Promise<boolean> {
    if (!this.checkHaveUpdateAnnountement()) return true;
    const announcement = await readAnnouncement();
    if (announcement.length) this.announcement = announcement;
    return announcement.length > 0;
  }

  @hookCheckPoint
  async getHomePageAd(): Promise<void> {
    await load(this, 'homePageAd');
  }

  getCurrentHomePageAd(): HomePageAd | undefined {
    return this.homePageAdModelList.find((ad) => ad.enable());
  }
}

services.UserCenter = UserCenter.Instance;
services.userModel = () => UserCenter.Instance.userModel;
services.isUserLogin = () => UserCenter.Instance.isUserLogin();
services.Logout = (showLoginPage) => UserCenter.Logout(showLoginPage);
services.UpLoadKeywordLog = (error, place) => UserCenter.UpLoadKeywordLog(error, place);

Object.assign(globalThis, { UserCenter });
