import { director } from '#engine';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { SceneName } from '../../data/paths.ts';
import { LevelTopicDev } from '../data/LevelTopicDev.ts';
import { topicOf } from '../data/levelTopics.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { startLevel } from './startLevel.ts';

/**
 * For development: "?level=2.2113.3" starts the challenge of travel 2113 of the school grades, and "?level=dev" the
 * questions of `LevelTopicDev`.
 */
export function startLevelFromAddress(): void {
  const wish = new URLSearchParams(location.search).get('level');
  if (!wish) return;
  const start = (scene: string) => {
    if (scene !== SceneName.MainScene) return;
    director.events.off('scene-launched', start);
    if (wish === 'dev') loadPVEScene();
    else startTravel(wish);
  };
  director.events.on('scene-launched', start);
}

function startTravel(wish: string): void {
  const [gradeType = 1, travelId = 1, order = 1] = wish.split('.').map(Number);
  const travel = PVETopicDataManager.Instance.getTravelByTravelID(gradeType, travelId);
  if (travel) void startLevel(travel, order);
  else console.error(`no travel ${wish}`);
}

function loadPVEScene(): void {
  const place = { unitId: 1, chapterId: 1 };
  PVETopicDataManager.Instance.cachedTopicData = LevelTopicDev.map((row) => topicOf(row, place));
  void SceneManager.Instance.gotoSceneByName(SceneName.PVEScene);
}
