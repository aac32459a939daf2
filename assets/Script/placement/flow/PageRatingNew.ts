import type { RatingConfigRow } from '#curriculum/rows';
import {
  Align,
  type Button,
  director,
  type Label,
  type Node,
  type Prefab,
  type RichText,
  type Sprite,
  stopTweens,
  type Toggle,
  type ToggleGroup,
  tween,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { EnumEventType, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { SceneName } from '../../data/paths.ts';
import { isH5, platform } from '../../data/platform.ts';
import { TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import { registered, services } from '../../data/services.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { startLevel } from '../../level/scene/startLevel.ts';
import { wantsToTryAgain } from '../../net/transport/networkCapture.ts';
import { Run } from '../../question/frame/Run.ts';
import { isSessionComplete } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { RatingManagerV2 } from '../RatingManagerV2.ts';
import { RatingTestModel } from '../test/RatingTestModel.ts';
import type { Asker } from './Asker.ts';
import type { PlacementBar } from './PlacementBar.ts';
import { type PageName, placementReports } from './placementReports.ts';
import type { RatingGradeItemNew } from './RatingGradeItemNew.ts';

/** Children who learn with the game, by their grade. */
const GradeAmount: Record<string, number> = {
  幼儿园: 470000,
  一年级: 430000,
  二年级: 380000,
  三年级: 290000,
};

/** Seconds for which the bean greets at least, and then asks the child to introduce itself. */
const GREETING = 3.6;
const INTRODUCTION = 3.527;
const ENCOURAGEMENT = 2;
/** Seconds in which a tray leaves. */
const LEAVING = 0.2;
const OVERLAY = 'LoadingViewRatingTest';
const LOADING = { text: '题目设置中', minTime: 3 };

// A child whose test doesn't come begins with the first lesson of the grade that it has chosen.
eventCenter.on(EnumEventType.SCENE_FAILED, (scene) => {
  if (scene !== SceneName.RatingTestScene) return;
  const { gradeType, gradeID, term } = RatingTestModel.Instance;
  const [first] = RatingManagerV2.Instance.getRatingKnowledgeInfoList(gradeType, gradeID, term);
  void RatingManagerV2.Instance.saveDefaultStart(first);
});

/** Where the child begins on the map: its grade and term, and there either the first lesson or what a test finds. */
export class PageRatingNew extends PopupBaseView {
  /** The bean greets before it asks. Openers set it. */
  static isFirstRating = false;

  topContainer!: Node;
  asker!: Asker;
  pages: Node[] = [];
  gradeContainer!: Node;
  exitPopup!: Node;
  pbGrade!: Prefab;
  progressBar!: PlacementBar;
  gradeAndTermToggleContainer!: ToggleGroup;
  startPointToggleContainer!: ToggleGroup;
  gradeAndTermConfirmButton!: Button;
  startPointButton!: Button;
  btnReturn!: Node;
  btnLogin!: Node;
  lblEncourageAmount!: Label;
  lblEncourageGrade!: RichText;
  /** Children of the chosen grade. */
  crowd: Sprite[] = [];
  heads: readonly PicturePath[] = [];

  currentSelectGradeAndTermCfg: RatingConfigRow | undefined;
  currentSelectStartPointType: 'test' | 'skip' = 'skip';
  currentPage: PageName | undefined;
  private isLeaving = false;
  /** What the bean says, and what waits for its end; the next line ends both. */
  private speech!: Run;
  private said = Promise.resolve();
  /** Of a tray at rest. */
  private trayBottom: number | undefined;

  private get hasStart(): boolean {
    return UserCenter.Instance.userModel.hasRatingDataV2;
  }

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    this.speech = new Run(this.node);
    this.exitPopup.active = false;
    this.gradeAndTermConfirmButton.interactable = false;
    this.startPointButton.interactable = false;
    services.NewbieGuideViewManager.saveNewbieGuide('POLT_GAME_START');
  }

  /** Everything has its place and size by now, on tablets too. */
  protected override start(): void {
    this.initGradeAndTermList();
    this.switchPage(PageRatingNew.isFirstRating ? 'WelcomePopup' : 'ChooseGrade');
    void this.loadGrades();
  }

  /** They may not have been had when the game began. Without them the child can only leave. */
  private async loadGrades(): Promise<void> {
    const manager = RatingManagerV2.Instance;
    if (manager.levelRating?.length) return;
    do await manager.init();
    while (this.isValid && !manager.levelRating?.length && (await wantsToTryAgain()));
    if (!this.isValid) return;
    if (manager.levelRating?.length) this.initGradeAndTermList();
    else this.exitPopup.active = true;
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  initGradeAndTermList(): void {
    const manager = RatingManagerV2.Instance;
    this.gradeContainer.destroyAllChildren();
    const rows = manager.getUniqueGradeTypeAndGradeAndTermList(manager.levelRating);
    this.currentSelectGradeAndTermCfg = rows[0];
    for (const row of rows) {
      const item = this.gradeContainer.addChild(this.pbGrade.instantiate());
      item.getComponent<RatingGradeItemNew>('RatingGradeItemNew')!.updateData(row);
    }
  }

  @hookCheckPoint
  switchPage(page: PageName): void {
    for (const node of this.pages) node.active = node.name === page;
    this.topContainer.active = page !== 'WelcomePopup';
    this.btnReturn.active = page === 'Encourage' || page === 'ChooseStartPoint';
    this.currentPage = page;
    this.isLeaving = false;
    this.playBottomShowAnim();
    placementReports.seen(page);
    if (page !== 'WelcomePopup') this.asker.standAside();
    this.asker.say(page);
    if (page === 'WelcomePopup') this.onEnterWelcomePage();
    else if (page === 'ChooseGrade') this.onEnterGradeAndTermPage();
    else if (page === 'Encourage') this.onEnterEncouragePage();
    else this.onEnterChooseStartPointPage();
  }

  // ---- the bean greets

  onEnterWelcomePage(): void {
    this.btnLogin.active = platform.os !== 'ios' && !isH5 && !UserCenter.Instance.isUserLogin();
    this.progressBar.progress = 0.5;
    this.asker.act('sayhi', 'pick');
    void this.greet();
  }

  private async greet(): Promise<void> {
    this.say('rating_13');
    await this.finishLine(GREETING);
    this.asker.say(null);
    this.say('rating_introduce');
    await this.finishLine(INTRODUCTION);
    await this.moveCharacter();
  }

  async moveCharacter(): Promise<void> {
    if (await this.asker.stepAside()) this.switchPage('ChooseGrade');
  }

  onTapQuickStart(): void {
    placementReports.tapped('WelcomePopup', '下一步');
    this.switchPage('ChooseGrade');
  }

  /** Who comes back with a start point goes on to the map; and who may have one that couldn't be read. */
  @ignoreMultiClick()
  onTapLogin(): void {
    placementReports.tapped('WelcomePopup', '登录');
    this.speech.end();
    eventCenter.off(TumiCustomEvent.OnLoginProcessComplete, this.onLoginProcessComplete, this);
    eventCenter.once(TumiCustomEvent.OnLoginProcessComplete, this.onLoginProcessComplete, this);
    eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
  }

  private onLoginProcessComplete(): void {
    const mayHaveStart = this.hasStart || UserCenter.Instance.failedLoads.has('placement');
    if (mayHaveStart) void SceneManager.Instance.gotoSceneByName(SceneName.MainScene, null, false);
    else if (this.currentPage === 'WelcomePopup') this.switchPage('ChooseGrade');
  }

  // ---- grade and term

  onEnterGradeAndTermPage(): void {
    this.progressBar.growTo(0.5);
    this.asker.act();
    this.say('rating_9');
  }

  onGradeAndTermItemChecked(toggle: Toggle): void {
    this.gradeAndTermConfirmButton.interactable = true;
    const item = toggle.node.getComponent<RatingGradeItemNew>('RatingGradeItemNew');
    if (item?.cfg) this.currentSelectGradeAndTermCfg = item.cfg;
  }

  onTapGradeConfirmButton(): void {
    if (this.isLeaving) return;
    placementReports.tapped('ChooseGrade', 'OK');
    this.leaveFor('Encourage');
    this.asker.act('mark');
    this.say('rating_8');
  }

  // ---- how many learn here

  onEnterEncouragePage(): void {
    const { gradeName = '', gradeType = 1, gradeId = 1 } = this.currentSelectGradeAndTermCfg ?? {};
    this.lblEncourageGrade.text = `的<color=#ff8a1e>${gradeName}</color>小朋友在这里学习口算！`;
    const head = this.heads[travelTable.getGradeByGrade(gradeType, gradeId)];
    for (const child of this.crowd) child.picture = head ?? '';
    this.numberTransitionAnimation(0, GradeAmount[gradeName] ?? 0, 1);
    void this.finishLine(ENCOURAGEMENT).then(() => this.autoSwitchToChooseStartPoint());
  }

  numberTransitionAnimation(start: number, end: number, duration: number): void {
    stopTweens(this.lblEncourageAmount);
    tween(this.lblEncourageAmount)
      .run(duration, (part) => this.onNumberUpdate(end, start + (end - start) * part, part))
      .start();
  }

  onNumberUpdate(_end: number, value: number, ratio: number): void {
    this.lblEncourageAmount.text = Math.floor(value).toLocaleString('en') + (ratio === 1 ? '+' : '');
  }

  autoSwitchToChooseStartPoint(): void {
    this.leaveFor('ChooseStartPoint');
  }

  // ---- where to begin

  onEnterChooseStartPointPage(): void {
    this.progressBar.growTo(1);
    this.asker.act();
    void SceneManager.Instance.getLoadingViewPrefab(OVERLAY);
    this.say('rating_10');
  }

  onStartPointItemChecked({ node }: Toggle): void {
    this.startPointButton.interactable = true;
    const start = node.name === 'ButtonRatingTest' ? 'test' : 'skip';
    this.currentSelectStartPointType = start;
    placementReports.chose(start);
    this.say(start === 'test' ? 'rating_11' : 'rating_12');
  }

  async onTapStartPointConfirmButton(): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    try {
      await this._onTapStartPointConfirmButton();
    } catch (error) {
      const place = 'onTapStartPointConfirmButton()->_onTapStartPointConfirmButton()';
      QZLog.error(
        LOG_TAG.PageRatingNew,
        place,
        String(error),
        String((error as { reason?: unknown })?.reason),
      );
    }
    this.isLeaving = false;
  }

  private async _onTapStartPointConfirmButton(): Promise<void> {
    const start = this.currentSelectStartPointType;
    placementReports.confirmed(start);
    if (!(await this.hasChoice())) return;
    const overlay = await SceneManager.Instance.getOverlayInTime(OVERLAY);
    const row = this.currentSelectGradeAndTermCfg;
    if (!row || !this.isValid) return;
    if (!overlay)
      void ToastManager.Instance.showWhile('请稍等', () => SceneManager.Instance.isLoadingScene());
    if (start === 'test') await this.takeTest(row, overlay);
    else await this.startAtFirst(row, overlay);
  }

  /** An account may have a start point of its own, to which its login leads: only then is that known. */
  private async hasChoice(): Promise<boolean> {
    while (!isSessionComplete()) await this.wait(0.1);
    return this.isValid && !SceneManager.Instance.isLoadingScene();
  }

  private async takeTest(
    { gradeType, gradeId, term }: RatingConfigRow,
    overlay: Prefab | null,
  ): Promise<void> {
    const ready = Promise.all([
      RatingTestModel.Instance.init(gradeType, gradeId, term).then(() => this.preloadFirstView()),
      this.preloadTopicDataAndPrefabTest(),
    ]);
    const { text, minTime } = LOADING;
    await SceneManager.Instance.gotoSceneByNameInCustomLoading(
      SceneName.RatingTestScene,
      overlay,
      ready,
      text,
      minTime,
    );
    placementReports.sawLoading();
    AudioController.Instance.stopEffect();
  }

  /** No child looks at an empty land. */
  private preloadFirstView(): Promise<unknown> {
    const views = RatingTestModel.Instance.typesAhead.map((type) => TopicWithPrefabMap.get(type));
    return Promise.all(
      views.map((name) => SceneManager.Instance.resLoader.load(`Prefabs/TopicViews/${name}`)),
    );
  }

  preloadTopicDataAndPrefabTest(): Promise<unknown> {
    return UserCenter.Instance.requestAndLoadTopicNecessary();
  }

  /** A new child goes straight into its first level. */
  private async startAtFirst(
    { gradeType, gradeId, term }: RatingConfigRow,
    overlay: Prefab | null,
  ): Promise<void> {
    const [first] = RatingManagerV2.Instance.getRatingKnowledgeInfoList(gradeType, gradeId, term);
    if (!first) return;
    await RatingManagerV2.Instance.saveRatingInfo(gradeType, gradeId, first.knowledgePointId);
    const travel = PVETopicDataManager.Instance.getCurTravel();
    if (director.sceneName === SceneName.LoginScene && travel) {
      this.close();
      await startLevel(travel, 1, { overlay, ...LOADING });
      placementReports.sawLoading();
      return;
    }
    this.close();
    const popups = PopupManager.Instance;
    if (popups.isPopupHas('PageReRating')) popups.closePopupByName('PageReRating');
    if (popups.isPopupHas('PageParentsCenter')) popups.closePopupByName('PageParentsCenter');
    else registered.MainScene?.Instance?.tabView.switchToIndex(COREPAGE.HomePage);
  }

  // ---- the way back and out

  onTapReturn(): void {
    if (this.isLeaving || !this.currentPage) return;
    placementReports.tapped(this.currentPage, '上一步');
    this.unscheduleAllCallbacks();
    this.switchPage('ChooseGrade');
  }

  override onTapClose(): void {
    if (this.isLeaving) return;
    placementReports.sawRetention();
    if (this.currentPage) placementReports.tapped(this.currentPage, '退出');
    if (this.hasStart && director.sceneName === SceneName.MainScene) this.close();
    else this.exitPopup.active = true;
  }

  /** A child without a start point begins where the map does. */
  @ignoreMultiClick(1000)
  async onTapLeave(): Promise<void> {
    placementReports.tappedInRetention('残忍离开');
    if (!(await this.hasChoice())) return;
    await RatingManagerV2.Instance.saveDefaultStart();
    if (!this.isValid) return;
    this.close();
    if (director.sceneName === SceneName.LoginScene) void director.loadScene(SceneName.MainScene);
  }

  onTapContinue(): void {
    placementReports.tappedInRetention('继续填写');
    this.exitPopup.active = false;
    void this.loadGrades();
  }

  // ---- trays

  private get tray(): Align | null {
    const page = this.pages.find(({ name }) => name === this.currentPage);
    return page?.getChildByName('bg-bottom')?.getComponent(Align) ?? null;
  }

  playBottomShowAnim(): void {
    const { tray } = this;
    if (!tray) return;
    this.trayBottom ??= tray.bottom;
    // What was left of its leaving would go on now.
    stopTweens(tray);
    stopTweens(tray.node);
    tray.node.opacity = 255;
    tray.bottom = -tray.node.height;
    tray.updateAlignment();
    tween(tray).to(0.5, { bottom: this.trayBottom }, 'backOut').start();
  }

  playBottomHideAnim(): void {
    const { tray } = this;
    if (!tray) return;
    tween(tray).by(0.3, { bottom: -80 }).start();
    tween(tray.node).to(0.3, { opacity: 0 }).start();
  }

  private leaveFor(page: PageName): void {
    this.isLeaving = true;
    this.playBottomHideAnim();
    this.scheduleOnce(() => this.switchPage(page), LEAVING);
  }

  private say(clip: keyof AudioClips & `rating_${string}`): void {
    this.speech.end();
    this.speech = new Run(this.node);
    this.said = this.speech.sound(AudioClips.Instance[clip]);
  }

  /** A line may begin late, and is heard to its end; that takes so many seconds at least. */
  private async finishLine(seconds: number): Promise<void> {
    await Promise.all([this.said, this.speech.wait(seconds)]);
  }
}

services.PageRatingNew = PageRatingNew;
