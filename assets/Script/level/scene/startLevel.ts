import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { ConstLevelPerLayer, LevelType } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';

/** The child enters a level: orders 1 and 2 of a travel are practice, 3 is the challenge. */
export async function startLevel(travel: Travel, order: number): Promise<void> {
  const progress = UserCenter.Instance.userModel.pveModel;
  if (!progress) return;
  progress.CurrentLevel = travel.idx;
  progress.order = order;
  progress.curLevelType = order === ConstLevelPerLayer ? LevelType.Challenge : LevelType.Practice;
  progress.initSnapshoot();
  await SceneManager.Instance.gotoSceneByName(SceneName.PVEScene, prepare(travel, order));
}

/** Nobody enters a level without questions. */
async function prepare(travel: Travel, order: number): Promise<void> {
  const map = PVETopicDataManager.Instance;
  const [[first]] = await Promise.all([
    map.preloadCurrentTravelTopic(travel, order),
    UserCenter.Instance.requestTitleDataParse(),
  ]);
  if (!first) throw new Error(`no questions for travel ${travel.travelId}`);
  await Promise.all([map.preloadTopicTheme(first.type), map.preloadTopicPrefab(first.type)]);
}
