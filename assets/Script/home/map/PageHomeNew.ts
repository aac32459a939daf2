import { type Node, Prefab } from '#engine';
import { UIManager } from '../../app/layers/UIManager.ts';
import { isOffline } from '../../app/networkState.ts';
import { awaitHere } from '../../app/popups/awaitHere.ts';
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { ALLEVENTENUM, HomeEvent, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { GradeType } from '../../data/grades.ts';
import { ConstLevelPerLayer, LevelType } from '../../data/levels.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath, ResourcesPath } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { startLevel } from '../../level/scene/startLevel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { NewbieGuideViewManager } from '../guide/NewbieGuideManager.ts';
import { GradeMap } from './GradeMap.ts';
import { behindClouds, offerGrades } from './gradeSwitch.ts';
import './loadMap.ts';
import { orderToPlay, tryEnterLevel } from './levelEntry.ts';
import { mapReports } from './mapReports.ts';
import type { ReturnShow } from './ReturnShow.ts';
import type { UnitProgressBar } from './UnitProgressBar.ts';

/** The home page: the map that the child climbs, its menu, and the way into the levels and back. */
export class PageHomeNew extends GradeMap {
  unitProgressContainer!: UnitProgressBar;
  menuNode!: Node;
  returnShow!: ReturnShow;

  /** The gold counter, once the menu is there. */
  goldNode: Node | null = null;

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(ALLEVENTENUM.ClickPageHomeNewLevelButton, this.onClickLevel, this);
  }

  protected override start(): void {
    mapReports.seen();
    Object.defineProperty(globalThis, 'pageHomeNew', { value: this, configurable: true, writable: true });
    this.listen();
    offerGrades(this.listMap, () => ({ gradeType: this.currentGradeType, gradeId: this.currentGradeId }));
    this.showCurrentGrade();
    void this.returnShow.play(this);
    void this.loadMenu();
  }

  protected override onEnable(): void {
    const { map_bgm } = AudioClips.Instance;
    this.scheduleOnce(() => AudioController.Instance.playBackgroundMusic(map_bgm, true));
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
    if (Reflect.get(globalThis, 'pageHomeNew') === this) Reflect.deleteProperty(globalThis, 'pageHomeNew');
  }

  private listen(): void {
    eventCenter.on(HomeEvent.JumpToLevel, this.JumpToLevel, this);
    eventCenter.on(HomeEvent.UpdateFocusLevel, this.onFocusLayer, this);
    eventCenter.on(HomeEvent.HideHandGuide, () => this.companion.showFinger(false), this);
    eventCenter.on(HomeEvent.ShowHandGuide, () => this.companion.showFinger(true), this);
    eventCenter.on(TumiCustomEvent.UpdateLevelUnlockInfo, this.showCurrentGrade, this);
    eventCenter.on(ALLEVENTENUM.EnterNewGrade, this.enterNewGrade, this);
    eventCenter.on(ALLEVENTENUM.UpdateCurrentGradeData, this.showGrade, this);
    eventCenter.on(ALLEVENTENUM.FocusLevelButton, this.goToCurrentLevel, this);
  }

  /** The map doesn't wait for it. */
  private async loadMenu(): Promise<void> {
    const prefab = await SceneManager.Instance.resLoader.load(ResourcesPath.PageHomeMenu);
    if (!this.isValid || !(prefab instanceof Prefab)) return;
    const menu = this.menuNode.addChild(prefab.instantiate());
    this.goldNode = menu.getComponent<GradeMap & { goldNode: Node }>('PageHomeNewMenu')?.goldNode ?? null;
  }

  private showGrade(gradeType: GradeType, gradeId: number): void {
    this.updateCurrentGradeData(gradeType, gradeId);
    this.updateMap();
  }

  private showCurrentGrade(): void {
    const travel = PVETopicDataManager.Instance.getCurTravel();
    if (travel && this.progress) this.showGrade(travel.gradeType, travel.gradeId);
  }

  private enterNewGrade(): void {
    behindClouds(() => {
      if (!this.isValid) return;
      this.showCurrentGrade();
      this.greetUnit();
    });
  }

  private onFocusLayer(): void {
    this.updateButtonGo();
    this.updateUnitProgress();
  }

  /** Of the unit in the middle of the view. */
  updateUnitProgress(): void {
    const map = PVETopicDataManager.Instance;
    const { currentScreenNearestLayer: nearest, layerDataMap, unitProgressContainer: bar } = this;
    bar.node.active = !!this.userLayer;
    if (!this.userLayer) return;
    const travel = layerDataMap.get(nearest)?.data;
    if (!travel) {
      const isAbove = nearest > layerDataMap.size;
      if (!isAbove)
        QZLog.error(LOG_TAG.PageHomeNew, 'updateUnitProgress()->no layer', nearest, layerDataMap.size);
      return;
    }
    const points = map.getKnwoledgeList(this.currentGradeOrder - 1, travel.unitId);
    const ids = [...(points?.keys() ?? [])];
    const isOneUnderWay = ids.includes(this.returnShow.pointUnderWay);
    const done = map.getHaveCompletedKnowledgePointCountById(ids) - (isOneUnderWay ? 1 : 0);
    bar.show(travel.unitId, done, ids.length);
  }

  /** Shows the guide of the seven missions once more. */
  test(): void {
    PopupManager.Instance.Popup(
      PopupResPath.ActivitySevenMissionIncentivesGuidePopup,
      'ActivitySevenMissionIncentivesGuidePopup',
      null,
      UIIndex.QUEUE,
    );
  }

  JumpToLevel(travelIdx: number): void {
    if (!this.travelIdxToLayerMap.has(travelIdx) || !this.progress) {
      console.warn('JumpToLevel travelId not exist : ', travelIdx);
      return;
    }
    this.progress.CurrentLevel = travelIdx;
    this.updateMap();
  }

  @hookCheckPoint
  onClickLevel(travel: Travel | undefined): void {
    mapReports.enteredLevel();
    if (travel && UserCenter.Instance.lacksProgress) void this.enterOnceKnown(travel);
    else this.enter(travel);
  }

  /** The child's own progress couldn't be read: until then its levels are locked, and it stands where a new one does. */
  private async enterOnceKnown(travel: Travel): Promise<void> {
    const center = UserCenter.Instance;
    const isOpen = () => PVETopicDataManager.Instance.getIsUnlockedByTravelId(travel.idx);
    const isKnown =
      (isOpen() && isOffline()) ||
      (await awaitHere(this, async () => {
        await center.loadMissing();
        return !center.lacksProgress;
      }));
    if (isKnown || (isKnown === false && isOpen())) this.enter(travel);
    else if (isKnown === false) void ToastManager.Instance.tellFailure();
  }

  private enter(travel: Travel | undefined): void {
    const { progress } = this;
    if (!travel || !progress) {
      QZLog.error(LOG_TAG.PageHomeNew, `onClickLevel()->${travel ? 'pveModel' : 'travel'} is null!`);
      return;
    }
    const { isTeachingVideoIng: isTeaching, hasRatingDataV2: isPlaced } = UserCenter.Instance.userModel;
    const state = progress.getTravelState(travel);
    const order = orderToPlay(state, progress.getPlayData(travel.idx), { isPlaced, isTeaching });
    if (!order) {
      QZLog.error(LOG_TAG.PageHomeNew, 'onClickLevel()->order is invalid!', order, state);
      return;
    }
    NewbieGuideViewManager.Instance.closeNewbieGuide();
    if (tryEnterLevel(travel.idx)) {
      if (travel.idx === progress.CurrentLevel) this.companion.tapped();
      void startLevel(travel, order);
    } else this.companion.call();
    UIManager.Instance.removeView('NewbieGuide');
  }

  /** `order` counts for practice alone. */
  @hookCheckPoint
  startLevel(idx: number, levelType: LevelType, order: number): void {
    const travel = PVETopicDataManager.Instance.getTravelByIdx(idx);
    if (travel) void startLevel(travel, levelType === LevelType.Challenge ? ConstLevelPerLayer : order);
  }
}
