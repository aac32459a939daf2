import { Component, director, type Node } from '#engine';
import { persistently } from '#engine/assets/persistently';
import { preloadTopicPrefab, preloadTopicTheme } from '../../app/assets/preloadTopic.ts';
import { inTime } from '../../app/inTime.ts';
import { launchedPart } from '../../app/launchedPart.ts';
import type { LoadingView } from '../../app/popups/LoadingView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { EnumEventType, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { ExportH5Modle, H5Modle, isH5 } from '../../data/platform.ts';
import { registered, services } from '../../data/services.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { GAVE_UP } from '../../net/transport/nativeTransport.ts';
import { wantsToTryAgain } from '../../net/transport/networkCapture.ts';
import { tumi } from '../../net/tumi.ts';
import { closeWebPage } from '../../net/webview/closeWebPage.ts';
import { UserCenter } from '../UserCenter.ts';
import { LabelVerCompos } from '../widgets/LabelVerCompos.ts';
import { LoginManager } from './LoginManager.ts';
import { preloadHomePage, preloadScene } from './preload.ts';
import { type Route, routeAfterLogin } from './route.ts';

const BIRD_QUESTION = 1107;
/** The web build of one game leads straight there. */
const isOneGame = isH5 && ExportH5Modle !== H5Modle.PVE;

/** Logs the child in while the next scene loads, then leads on. */
export class LoginScene extends Component {
  lblVersionNode!: Node;
  /** Leaves the web build; hidden elsewhere. */
  buttonExitH5!: Node;
  loadingView!: LoadingView;

  /** The overlay goes on where that of the launch scene stood. */
  protected override onLoad(): void {
    this.loadingView.setTips('资源加载中');
    const scenes = SceneManager.Instance;
    if (scenes.loadingViewAniTime > 0) {
      this.loadingView.setSpineTime(scenes.loadingViewAniTime);
      this.loadingView.goOnFrom(launchedPart());
    }
    scenes.loadingViewAniTime = -1;
  }

  protected override async start(): Promise<void> {
    CommonTools.Instance.Log_playerLocation('Login场景onLoad');
    this.lblVersionNode.addComponent(LabelVerCompos);
    if (isH5 && UserCenter.Instance.isFirstLogin) this.greetInWeb();
    const guides = inTime(services.NewbieGuideViewManager.readHost()).catch(() => {});
    await Promise.all([this.startLoginProcess(), this.loadNextScene(), guides]);
    if (!isOneGame) await this.askForMissing();
    // A logout during the login has brought another login scene, which leads on by itself.
    if (this.isValid) this.leadOn();
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
    UserCenter.Instance.isFirstLogin = false;
    CommonTools.Instance.Log_playerLocation('Login场景onDestroy');
  }

  /** The first scene of a run logs in by itself, later ones show the host's login page. */
  @hookCheckPoint
  async startLoginProcess(): Promise<void> {
    const completed = new Promise<void>((resolve) => {
      eventCenter.once(TumiCustomEvent.OnLoginProcessComplete, () => resolve(), this);
    });
    if (UserCenter.Instance.isFirstLogin) {
      LoginManager.Instance.requestServerLogin(false, true).catch((error) => console.error(error));
    } else {
      // It tells why a login has ended, and the host's page would cover it.
      while (ToastManager.Instance.isShown()) await this.wait(0.1);
      eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage, false);
    }
    await completed;
    console.log('startLoginProcess ok');
  }

  loadLocalRes(): Promise<unknown> {
    return isH5 && ExportH5Modle === H5Modle.BIRD ? this.loadBirdScene() : this.loadHomePage();
  }

  async loadHomePage(): Promise<void> {
    await preloadHomePage();
    await this.preLoadMainScene(SceneName.MainScene);
  }

  @hookCheckPoint
  preLoadMainScene(sceneName: string): Promise<true> {
    return preloadScene(sceneName);
  }

  loadBirdScene(): Promise<unknown> {
    return Promise.all([
      UserCenter.Instance.requestTitleDataParse(),
      preloadTopicTheme(BIRD_QUESTION),
      preloadTopicPrefab(BIRD_QUESTION),
      this.preLoadMainScene(SceneName.PVESceneBird),
    ]);
  }

  @hookCheckPoint
  gotoMainScene(): void {
    console.log('开始进入主场景');
    void inTime(Promise.resolve(registered.loadMap?.()))
      .catch(() => {})
      .then(() => this.isValid && director.loadScene(SceneName.MainScene));
  }

  @hookCheckPoint
  gotoBirdScene(): void {
    console.log('开始进入bird场景');
    void director.loadScene(SceneName.PVESceneBird);
  }

  @hookCheckPoint
  gotoPVEScene(): void {
    console.log('开始进入PVE场景');
    void director.loadScene(SceneName.PVEScene);
  }

  /** The opening story, which leads to the placement test. */
  @hookCheckPoint
  enterPlotAction(): Promise<void> {
    return this.openPlacement(true);
  }

  @hookCheckPoint
  enterRating(): Promise<void> {
    return this.openPlacement(false);
  }

  @hookCheckPoint
  onTapExitH5(): Promise<void> {
    return closeWebPage();
  }

  private greetInWeb(): void {
    this.buttonExitH5.active = true;
    if (ExportH5Modle === H5Modle.BIRD)
      tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '拯救小鸟_loading页' });
  }

  private leadOn(): void {
    const { failedLoads, userModel } = UserCenter.Instance;
    const guides = services.NewbieGuideViewManager;
    // Where nobody knows, the child goes on as if it had been here before: a second test would overwrite the first.
    const hasSeenStory = guides.checkNewbieGuideIsFinish('POLT_GAME_START') || failedLoads.has('guides');
    const isPlaced = userModel.hasRatingDataV2 || failedLoads.has('placement');
    const ways: Record<Route, () => unknown> = {
      mainScene: () => this.gotoMainScene(),
      birdScene: () => this.gotoBirdScene(),
      story: () => this.enterPlotAction(),
      placement: () => this.enterRating(),
    };
    ways[routeAfterLogin(hasSeenStory, isPlaced)]();
  }

  /** There is no game without the map; where on it the child stands may stay unknown for now. */
  private async askForMissing(): Promise<void> {
    const center = UserCenter.Instance;
    const { failedLoads } = center;
    const lacksMap = () => failedLoads.has('levelMap');
    const lacksPlace = () => failedLoads.has('placement') && failedLoads.get('placement') !== GAVE_UP;
    while (this.isValid && (lacksMap() || lacksPlace())) {
      if (!(await wantsToTryAgain(!lacksMap()))) return;
      await center.loadMissing();
    }
  }

  /** Without the next scene there is no way on, so the child can only try again. */
  private async loadNextScene(): Promise<void> {
    await persistently(async () => {
      do {
        const isLoaded = this.loadLocalRes().then(
          () => true,
          () => false,
        );
        if ((await isLoaded) || !this.isValid) return true;
      } while (await wantsToTryAgain(false));
      return false;
    });
  }

  private async openPlacement(isFirstRating: boolean): Promise<void> {
    const page = await PopupManager.Instance.LoadCache(PopupResPath.PageRatingNew);
    if (!this.isValid) return;
    if (!page) return this.gotoMainScene();
    // There is nothing else to do here: a child whose first questions don't come begins on the map.
    eventCenter.on(EnumEventType.SCENE_FAILED, this.gotoMainScene, this);
    registered.PageRatingNew!.isFirstRating = isFirstRating;
    PopupManager.Instance.Popup(PopupResPath.PageRatingNew, 'PageRatingNew');
  }
}
