import { copyNode, director, Node, type Prefab, wait } from '#engine';
import { EnumEventType, type LoadingProgress } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { SceneName } from '../../data/paths.ts';
import { Singleton } from '../../data/Singleton.ts';
import { registered } from '../../data/services.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { ResLoader } from '../assets/ResLoader.ts';
import { ResourceManager } from '../assets/ResourceManager.ts';
import { inTime } from '../inTime.ts';
import { placeBelowPopups } from '../layers/LayerManager.ts';
import { UIManager } from '../layers/UIManager.ts';
import type { LoadingView } from '../popups/LoadingView.ts';

/** Seconds after which a switch whose work never ends is given up, so that the child can go on where it is. */
const PATIENCE = 30;
/** Seconds that a switch waits for its overlay: it can do without. */
const OVERLAY_PATIENCE = 1;

/** Switches scenes behind a loading overlay, one switch at a time: a request during another one is dropped. */
export class SceneManager extends Singleton {
  static get Instance(): SceneManager {
    return SceneManager.GetInstance(SceneManager);
  }

  /** For assets that belong to no single view. The level scenes empty it when they start. */
  resLoader = new ResLoader();
  /** Seconds into its animation at which the launch overlay stood; the login scene's overlay goes on there. */
  loadingViewAniTime = -1;
  preScene?: string;
  curScene?: string;

  private _safeSwitchScene = false;
  private _loadingPrefab: Prefab | null = null;

  /**
   * Closes all popups, then loads the scene once it is in memory and the attached work, if any, is done. Resolves when
   * the switch is under way. If it fails, the present scene stays, and "SCENE_FAILED" tells which one didn't come,
   * with what tries it again.
   * `arrive` runs when nothing can go wrong any more, just before the scene begins.
   */
  @hookCheckPoint
  async gotoSceneByName(
    sceneName: string,
    attachedPromise?: Promise<unknown> | null,
    forceShowLoading = true,
    customizedLoadingView = 'LoadingView',
    text = '',
    arrive?: () => void,
  ): Promise<void> {
    if (this._safeSwitchScene) return;
    this._safeSwitchScene = true;
    // Its failure is dealt with later, together with the preload's.
    attachedPromise?.catch(() => {});
    UIManager.Instance.clearAllLayerView();
    let overlay: Node | null = null;
    if (forceShowLoading && customizedLoadingView) {
      const prefab = await this.getOverlayInTime(customizedLoadingView);
      if (prefab) overlay = showOverlay(prefab.instantiate(), text);
    }
    void this.switchTo(sceneName, [attachedPromise], overlay, arrive);
  }

  /** The same behind a copy of the caller's own overlay, for at least `minTime` seconds. */
  async gotoSceneByNameInCustomLoading(
    sceneName: string,
    customLoading: Prefab | Node | null,
    attachedPromise?: Promise<unknown> | null,
    text = '',
    minTime = 0,
    arrive?: () => void,
  ): Promise<void> {
    if (this._safeSwitchScene) return;
    this._safeSwitchScene = true;
    const copy = customLoading instanceof Node ? copyNode(customLoading) : customLoading?.instantiate();
    const overlay = copy ? showOverlay(copy, text, minTime) : null;
    UIManager.Instance.clearAllLayerView();
    void this.switchTo(sceneName, [attachedPromise, pause(minTime)], overlay, arrive);
  }

  /** Null where a switch does better without it. */
  getOverlayInTime(loadingView: string): Promise<Prefab | null> {
    return Promise.race([this.getLoadingViewPrefab(loadingView), pause(OVERLAY_PATIENCE)]);
  }

  /** The overlay "Prefabs/" + name; the latest one stays in memory. */
  async getLoadingViewPrefab(loadingView: string): Promise<Prefab | null> {
    const path = `Prefabs/${loadingView}`;
    if (this._loadingPrefab?.isValid && this._loadingPrefab.name === path) return this._loadingPrefab;
    const prefab = await ResourceManager.Instance.PreloadLoadCache<Prefab>(path);
    if (!prefab) return null;
    prefab.addRef();
    this._loadingPrefab?.decRef();
    this._loadingPrefab = prefab;
    return prefab;
  }

  isLoadingScene(): boolean {
    return this._safeSwitchScene;
  }

  /** To be called before every scene launch. */
  onSceneChange(scene: { readonly name: string }): void {
    this.preScene = this.curScene;
    this.curScene = scene.name;
  }

  isFromPveToMain(): boolean {
    return this.preScene === SceneName.PVEScene && this.curScene === SceneName.MainScene;
  }

  /** When the scene or the work fails, the reason goes to the log and the overlay leaves. */
  private async switchTo(
    sceneName: string,
    work: unknown[],
    overlay: Node | null,
    arrive = () => {},
  ): Promise<void> {
    const isOurs = (name: string) => name === sceneName && arrive();
    try {
      await patiently(prepare(sceneName, work));
      this._safeSwitchScene = false;
      director.events.on('before-scene-launch', isOurs);
      await director.loadScene(sceneName);
    } catch (error) {
      this._safeSwitchScene = false;
      QZLog.error(LOG_TAG.SceneManager, String(error), String((error as Error | undefined)?.message));
      eventCenter.emit(EnumEventType.SCENE_FAILED, sceneName, () =>
        this.gotoSceneByName(sceneName, null, true, undefined, undefined, arrive),
      );
    }
    director.events.off('before-scene-launch', isOurs);
    overlay?.destroy();
  }
}

function showOverlay(node: Node, text: string, minTime = 0): Node {
  director.canvas?.addChild(node);
  // Work that began before may be asking something already.
  if (UIManager.Instance.getOpenUICount()) placeBelowPopups(node);
  const view = node.getComponent<LoadingView>('LoadingView');
  view?.setTips(text);
  view?.takeTime(minTime);
  view?.startTimer();
  return node;
}

/** The work may have asked whether to try again, and by then the network may be back for the scene too. */
async function prepare(sceneName: string, work: unknown[]): Promise<void> {
  const isLoaded = preload(sceneName);
  await Promise.all(work);
  if (!(await isLoaded) && !(await preload(sceneName)))
    throw new Error(`scene "${sceneName}" can't be loaded`);
  // It can do without its pictures, but not look well.
  if (sceneName === SceneName.MainScene)
    await inTime(Promise.resolve(registered.loadMap?.())).catch(() => {});
}

async function preload(sceneName: string): Promise<boolean> {
  CommonTools.Instance.Log_playerLocation(`${sceneName}场景开始预加载`);
  const loaded = await director.preloadScene(sceneName, (done, total) => {
    const progress: LoadingProgress = { percent: done / total };
    eventCenter.emit(EnumEventType.LOADING_EVENT, progress);
  });
  CommonTools.Instance.Log_playerLocation(`${sceneName}${loaded ? '场景预加载成功' : '场景预加载失败'}`);
  return loaded;
}

/** Gives work up that never ends. Time in which a popup asks something, such as whether to try again, doesn't count. */
async function patiently(work: Promise<unknown>): Promise<void> {
  let done = false;
  const ended = work.finally(() => {
    done = true;
  });
  const wait = async () => {
    for (let left = PATIENCE; left > 0 && !done; ) {
      await pause(1);
      if (!UIManager.Instance.getOpenUICount()) left -= 1;
    }
    if (!done) throw new Error(`no end after ${PATIENCE} s`);
  };
  await Promise.race([ended, wait()]);
}

/** In the game's time, which stands still while the page is hidden. */
async function pause(seconds: number): Promise<null> {
  if (seconds > 0) await wait(seconds);
  return null;
}
