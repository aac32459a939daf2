import { director } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { EnumEventType, type LoadingProgress } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { ResourcesPath } from '../../data/paths.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';

/** The home page's prefabs, in the order of loading, with their share of the bar. */
const LOAD_ITEMS: readonly { path: string; loadTime: number }[] = [
  { path: ResourcesPath.PageHomeNewDecoration, loadTime: 20 },
  { path: ResourcesPath.UnitBoard, loadTime: 40 },
  { path: ResourcesPath.PageHomeNewLevelButton, loadTime: 44 },
  { path: ResourcesPath.PageHomeNewTreasureBox, loadTime: 40 },
  { path: ResourcesPath.PageHomeMenu, loadTime: 60 },
  { path: ResourcesPath.PageHomeNewPVEBattle, loadTime: 55 },
  { path: ResourcesPath.PageHome, loadTime: 250 },
];
const itemsTotalLoadTime = LOAD_ITEMS.reduce((sum, { loadTime }) => sum + loadTime, 0);
const MAIN_SCENE_LOAD_TIME = 60;
/** What the prefabs take of the whole bar; the scene has the rest. */
const ITEMS_RATIO = itemsTotalLoadTime / (itemsTotalLoadTime + MAIN_SCENE_LOAD_TIME);

/** A prefab that can't be loaded is reported and passed over. */
export async function preloadHomePage(): Promise<void> {
  let loaded = 0;
  for (const { path, loadTime } of LOAD_ITEMS) {
    await ResourceManager.Instance.PreloadLoadCache(path);
    loaded += loadTime;
    showProgress((loaded / itemsTotalLoadTime) * ITEMS_RATIO);
  }
}

/** Resolves true, or rejects with false. */
export async function preloadScene(sceneName: string): Promise<true> {
  const isLoaded = await director.preloadScene(sceneName, (done, total) =>
    showProgress(ITEMS_RATIO + (done / total) * (1 - ITEMS_RATIO)),
  );
  CommonTools.Instance.Log_playerLocation(`${sceneName}${isLoaded ? '场景预加载成功' : '场景预加载失败'}`);
  return isLoaded || Promise.reject(false);
}

function showProgress(percent: number): void {
  const progress: LoadingProgress = { percent };
  eventCenter.emit(EnumEventType.LOADING_EVENT, progress);
}
