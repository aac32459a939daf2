import { Component, director } from '#engine';
import { persistently } from '#engine/assets/persistently';
import { Const } from '../app/Const.ts';
import { inTime } from '../app/inTime.ts';
import { launchedPart } from '../app/launchedPart.ts';
import { keepFailureNews } from '../app/popups/failureNews.ts';
import type { LoadingView } from '../app/popups/LoadingView.ts';
import { SceneManager } from '../app/scenes/SceneManager.ts';
import { AudioClips } from '../app/sound/AudioClips.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { EnumEventType, NativeEventName } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { hookCheckPoint } from '../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import { SceneName } from '../data/paths.ts';
import { isH5, platform } from '../data/platform.ts';
import { services } from '../data/services.ts';
import { EnumLocalDataScope, LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { EnumLocalStorageType } from '../data/storageKeys.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { orKeywordLog } from '../net/api/asking.ts';
import { BusinessFunctionSwitchManager } from '../net/config/BusinessFunctionSwitchManager.ts';
import { ClientConfigUtils } from '../net/config/ClientConfigUtils.ts';
import { CalculateBridge } from '../net/host/CalculateBridge.ts';
import { EngineBridge } from '../net/host/EngineBridge.ts';
import { GlobalEnvironmentManager } from '../net/transport/GlobalEnvironmentManager.ts';
import { tumi } from '../net/tumi.ts';
import { HostWebBridge } from '../net/webview/HostWebBridge.ts';
import { DebugScript } from '../user/debug/DebugScript.ts';
import { noticeAnnouncement } from '../user/home/announcement.ts';
import { App } from './App.ts';
import { offerUpdate } from './offerUpdate.ts';
import type { HotUpdate } from './patch/HotUpdate.ts';

const { Share } = EnumLocalDataScope;
const START_COUNT = 'AppStartCount';

/** Managers whose classes the host and the console reach by name. */
export const GLOBAL_MANAGERS = [
  'PVETopicDataManager',
  'WrongQuestionSetDataManager',
  'AchievementDataManager',
  'PVPTopicCreateManager',
  'PVPGameManager',
  'ActivityManager',
  'CompoundADManager',
] as const;

/** Leads from the launch scene to the login scene, once a run. */
export class AppStart extends Component {
  hotUpdateComps: HotUpdate = null!;
  loadingView: LoadingView = null!;

  protected override onLoad(): void {
    director.events.on('before-scene-launch', (name: string) =>
      SceneManager.Instance.onSceneChange({ name }),
    );
    this.loadingView.setTips('资源加载中');
    // The bar goes on where it was on the launch picture.
    if (this.loadingView.progress) this.loadingView.progress.progress = launchedPart();
    this.showProgress();
    globalThis.document?.getElementById('loading')?.remove();
  }

  @hookCheckPoint
  protected override async start(): Promise<void> {
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.map_bgm, true, 0.8);
    this.schedule(this.showProgress, 0.2);
    // On their way while the host is asked.
    const screens = Promise.all([
      persistently(keepFailureNews),
      persistently(() => director.preloadScene(SceneName.LoginScene)),
    ]);
    this.initGlobalManager();
    this.increaseAppStartCount();
    services.UserCenter.isFirstLogin = true;

    if (isH5) await HostWebBridge.DynamicImport().catch(() => {});
    else await this.waitForNativeInitialized();
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '启动loading页' });
    await (tumi as App).initDeviceInfo();
    // There is no game without the level map, and its first answer may get lost.
    void services.PVETopicDataManager.init();
    if (platform.kind === 'native') {
      await orKeywordLog(this.checkVersionUpdate(), 'checkVersionUpdate', undefined);
      if (await this.checkHotUpdate()) return;
    }
    LocalDataManager.Instance.setSingleValue(
      EnumLocalStorageType.BUILD_VERSION,
      String(Const.BUILD_VERSION),
      Share,
    );
    await this.getConfigAllData();
    // Known by the time the child is home; the web build shows none.
    if (!isH5) void noticeAnnouncement();
    await screens;
    SceneManager.Instance.loadingViewAniTime = this.loadingView.getSpineTime();
    await director.loadScene(SceneName.LoginScene);
  }

  @hookCheckPoint
  initGlobalManager(): void {
    GlobalEnvironmentManager.Instance.init();
    EngineBridge.getInstance();
    LocalDataManager.Instance.init();
    services.LoginManager.init();
    DebugScript.Instance.init();
    services.UserCenter.init();
    Object.assign(globalThis, { LocalDataManager });
    for (const name of GLOBAL_MANAGERS) Object.assign(globalThis, { [name]: services[name].constructor });
  }

  increaseAppStartCount(): void {
    const count = Number.parseInt(
      LocalDataManager.Instance.getSingleValue(START_COUNT, false, Share) ?? '',
      10,
    );
    LocalDataManager.Instance.setSingleValue(START_COUNT, String((count || 0) + 1), Share);
  }

  /** However long it takes: the host may be asking the parents for their consent. */
  @hookCheckPoint
  async waitForNativeInitialized(): Promise<void> {
    if (platform.kind !== 'native') return;
    if (App.isHotRestart()) {
      EngineBridge.getInstance().host!.restarting = false;
      return;
    }
    await new Promise<void>((resolve) => {
      eventCenter.once(NativeEventName.OnNativeInitialized, () => resolve());
      ApiServiceManager.notifyInitComplete();
    });
  }

  /** Sends the user to the store when there is a new version. */
  @hookCheckPoint
  async checkVersionUpdate(): Promise<void> {
    eventCenter.emit(EnumEventType.LOADING_EVENT, { text: '资源加载中' });
    const asked = inTime(ApiServiceManager.getCheckUpdateInfo(false));
    const info = await orKeywordLog(asked, 'getCheckUpdateInfo', undefined);
    if (!info) return;
    App.MarketUrl = info.url ?? App.MarketUrl;
    if (await offerUpdate(info)) void ApiServiceManager.toAppMarket();
  }

  /** True when a patch was installed: the game restarts by itself. */
  @hookCheckPoint
  async checkHotUpdate(): Promise<boolean> {
    const asked = inTime(ClientConfigUtils.getHotUpdateInfo());
    const patch = await orKeywordLog(asked, 'getHotUpdateInfo', null);
    eventCenter.emit(EnumEventType.LOADING_EVENT, { text: '资源加载中' });
    if (!patch || !(Number.parseInt(String(patch.version), 10) > Const.PATCHING_VERSION)) return false;
    // The patch has the bar to itself.
    this.unschedule(this.showProgress);
    return this.hotUpdateComps.setVersionAndCdn(patch.cdn, patch.version);
  }

  private showProgress(): void {
    eventCenter.emit(EnumEventType.LOADING_EVENT, { percent: launchedPart() });
  }

  /** Never fails: the first failure ends the wait, and the others go on in the background. */
  @hookCheckPoint
  async getConfigAllData(): Promise<void> {
    try {
      await Promise.all([
        services.RatingManagerV2.init(),
        BusinessFunctionSwitchManager.Instance.init(),
        services.PVETopicDataManager.init(),
        inTime(CalculateBridge.Instance.cacheSingleAd()),
      ]);
    } catch (error) {
      QZLog.error(LOG_TAG.AppStart, 'getConfigAllData()', String(error));
    }
  }
}
