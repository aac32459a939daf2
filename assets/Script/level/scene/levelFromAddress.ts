import { director } from '#engine';
import { SceneName } from '../../data/paths.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { startLevel } from './startLevel.ts';

/** For development: "?level=2.1001.3" starts the challenge of travel 1001 of the school grades. */
export function startLevelFromAddress(): void {
  const wish = new URLSearchParams(location.search).get('level');
  if (!wish) return;
  const [gradeType = 1, travelId = 1, order = 1] = wish.split('.').map(Number);
  const start = (scene: string) => {
    if (scene !== SceneName.MainScene) return;
    director.events.off('scene-launched', start);
    const travel = PVETopicDataManager.Instance.getTravelByTravelID(gradeType, travelId);
    if (travel) void startLevel(travel, order);
    else console.error(`no travel ${wish}`);
  };
  director.events.on('scene-launched', start);
}
