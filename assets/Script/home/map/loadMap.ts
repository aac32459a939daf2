import { assets, director } from '#engine';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { ResourcesPath, SceneName } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { keepLand, landOf } from './road/lands.ts';

/**
 * The map with its menu, and the land where the child will stand, which needn't be that of the level it leaves: without
 * one of them it looks half built.
 */
services.loadMap = async () => {
  const map = PVETopicDataManager.Instance;
  const travel = map.getTravelByIdx(UserCenter.Instance.userModel.pveModel?.CurrentLevel ?? 0);
  if (!travel) return;
  const land = landOf(map.getGradeByGradeTypeAndId(travel.gradeType, travel.gradeId));
  keepLand(land);
  const parts = [land.ground, land.sky, 'Figures/travelCursor'].map((path) => assets.load(path));
  const menu = SceneManager.Instance.resLoader.load(ResourcesPath.PageHomeMenu);
  await Promise.all([director.preloadScene(SceneName.MainScene), menu, ...parts]);
};
