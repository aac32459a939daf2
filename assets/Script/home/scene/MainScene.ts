import { assets, Component, type Node, type Prefab } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { wishAnew } from '../../app/popups/wish.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import type { TabView } from '../../app/widgets/TabView.ts';
import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import { HomeEvent, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { COREPAGE, MainSceneReffer } from '../../data/mainScene.ts';
import { isH5, isKingBattleAlone } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { closeWebPage } from '../../net/webview/closeWebPage.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PageInfoMap } from './corePages.ts';
import { sceneReports } from './sceneReports.ts';
import {
  checkFlamePopup,
  startPopups,
  tellOfFullStorage,
  tryShowActivityTriggeredPopup,
  tryShowIndexAd,
} from './startPopups.ts';

/** Seconds in which the home page has the machine to itself. */
const OTHER_PAGES_LATER = 0.5;

/** Where every way through the game begins and ends: the tabs with their pages, and what greets the child. */
export class MainScene extends Component {
  static Instance: MainScene | null = null;
  /** The tab that was open last opens again. */
  static initialPage = isKingBattleAlone() ? COREPAGE.PVPPage : COREPAGE.HomePage;
  static reffer = MainSceneReffer.UNKNOWN;

  tabView!: TabView;
  /** Comes with the scene, so that the child sees the map at once. */
  homePage!: Prefab;
  bottomBar!: Node;
  /** Leaves the web build. */
  buttonExitH5!: Node;

  readonly loadingPages = new Set<COREPAGE>();
  readonly loadedPages = new Set<COREPAGE>();
  /** What greets a child has been asked for. */
  private isGreeted = false;

  static getPagePath(page: COREPAGE): string | undefined {
    const info = PageInfoMap[page];
    return info && `Prefabs/Page/${info.prefabName}`;
  }

  protected override start(): void {
    void this.init();
  }

  async init(): Promise<void> {
    MainScene.Instance = this;
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.onUserDataPrepared, this);
    eventCenter.on(HomeEvent.switchTab, this.switchTab, this);
    eventCenter.on('OnViewClose', this.onPopupClosed, this);
    this.tabView.node.on('switch', this.onSwitchTab, this);
    if (UserCenter.Instance.userModel.isFirstLogin) this.firstLoginDelayLoadData();
    this.initUI();
    await this.loadPages();
    if (!this.isValid) return;
    this.tabView.switchToIndex(MainScene.initialPage);
    if (isKingBattleAlone()) return;
    this.beginPopups();
    this.isGreeted = true;
    this.tellNews();
    ApiServiceManager.handlePushMessageWhenAppRestart();
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
    if (MainScene.Instance === this) MainScene.Instance = null;
    MainScene.reffer = MainSceneReffer.UNKNOWN;
  }

  // ---- pages

  /** Waits for the home page alone. */
  async loadPages(): Promise<void> {
    if (isKingBattleAlone()) return void this.instantiatePage(COREPAGE.PVPPage);
    await this.instantiatePage(COREPAGE.HomePage);
    this.scheduleOnce(() => {
      for (const page of [COREPAGE.PVPPage, COREPAGE.ParentsCenterPage]) void this.instantiatePage(page);
    }, OTHER_PAGES_LATER);
  }

  /**
   * Once in the life of the scene. A page that couldn't be loaded is tried again when its tab is tapped; whoever has waited
   * for it is back on the map.
   */
  async instantiatePage(page: COREPAGE): Promise<void> {
    const path = MainScene.getPagePath(page);
    if (!path || !assets.has(path) || this.loadingPages.has(page) || this.loadedPages.has(page)) return;
    this.loadingPages.add(page);
    const isHome = page === COREPAGE.HomePage;
    const prefab = isHome ? this.homePage : await SceneManager.Instance.resLoader.load<Prefab>(path);
    this.loadingPages.delete(page);
    if (!this.isValid) return;
    if (!prefab) {
      if (this.tabView.currentIndex !== page) return;
      void ToastManager.Instance.tellFailure();
      if (!isKingBattleAlone()) this.switchTab(COREPAGE.HomePage);
      return;
    }
    this.loadedPages.add(page);
    const content = this.tabView.tabContents[page]!;
    content.destroyAllChildren();
    content.addChild(prefab.instantiate());
  }

  switchTab(page: COREPAGE): void {
    this.tabView.switchToIndex(page);
  }

  onSwitchTab(page: COREPAGE): void {
    if (isKingBattleAlone()) return;
    wishAnew();
    void this.instantiatePage(page);
    MainScene.initialPage = page;
    if (this.isGreeted) this.tellNews();
  }

  /**
   * Back at the map the child gets what it has earned meanwhile. The activity's page comes last: from there the child may go
   * anywhere.
   */
  private tellNews(): void {
    if (this.tabView.currentIndex !== COREPAGE.HomePage) return;
    checkFlamePopup();
    if (!isH5) PopupManager.Instance.showAchivementPopop();
    ActivityManager.Instance.tryShowActivityProgressUpdatePopup();
  }

  /** Whoever closes a popup may first open another. */
  private onPopupClosed(): void {
    this.scheduleOnce(() => {
      if (!PopupManager.Instance.hasPopup()) this.tellNews();
    });
  }

  private readonly tellTap = (page: COREPAGE): boolean => {
    sceneReports.tappedTab(page);
    services.ADService.releaseAD();
    return true;
  };

  // ---- what comes with a login

  /** Nothing waits for it, so that nobody is asked about a missing network: a level asks for what it needs. */
  firstLoginDelayLoadData(): void {
    if (isKingBattleAlone()) return void ConfigManagr.loadAllBin();
    UserCenter.Instance.requestAndLoadTopicNecessary(true).catch(() => {});
    services.AchievementDataManager.loadLocalAchievementConfig();
    PVETopicDataManager.Instance.requestAntiAddictionTime();
    PVETopicDataManager.Instance.requestKnowledgeCoin();
    services.CompoundADManager.init();
  }

  private onUserDataPrepared(): void {
    this.refreshButtonH5();
    this.beginPopups();
  }

  @hookCheckPoint
  beginPopups(): void {
    if (MainScene.initialPage === COREPAGE.PVPPage) return;
    // The web build greets nobody, but today's flame is lit there too, and nothing is lost without a word.
    if (isH5) {
      checkFlamePopup();
      tellOfFullStorage();
      return;
    }
    MainScene.reffer = MainSceneReffer.UNKNOWN;
    for (const show of startPopups) show(this.tabView.currentIndex);
    UserCenter.Instance.userModel.isFirstLogin = false;
  }

  checkFlamePopup(): void {
    checkFlamePopup();
  }

  tryShowIndexAd(): void {
    tryShowIndexAd();
  }

  @hookCheckPoint
  tryShowActivityTriggeredPopup(): void {
    tryShowActivityTriggeredPopup(this.tabView.currentIndex);
  }

  // ---- the web build

  initUI(): void {
    this.bottomBar.getChildByName('Functions')!.active = !isH5;
    this.refreshButtonH5();
    this.tabView.excuteBeforeSwitch = this.tellTap;
  }

  refreshButtonH5(): void {
    this.buttonExitH5.active = isH5;
  }

  async onTapExitH5(): Promise<void> {
    if (isKingBattleAlone()) sceneReports.leftBattle();
    await closeWebPage();
  }
}

services.MainScene = MainScene;
