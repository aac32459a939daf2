import { expect, it, vi } from 'vitest';
import { travels } from '#curriculum/travels';
import { director } from '#engine';
import { SceneName } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { PlayedLevel } from '../testing/PlayedLevel.ts';
import { returnToMap } from './returnToMap.ts';
import { startLevel } from './startLevel.ts';

it('a level beside a teaching video is a visit: the child keeps its own place, also when the game is closed there', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { stage } = await PlayedLevel.start(1);
  const { userModel } = UserCenter.Instance;
  const progress = userModel.pveModel!;
  const reach = (scene: string) => stage.until(() => director.sceneName === scene, 20);
  const place = () => [
    progress.CurrentLevel,
    progress.order,
    LocalDataManager.Instance.getSingleValue(PLAYERPVEDATA.CurrentLevel),
  ];
  returnToMap();
  await reach(SceneName.MainScene);
  const [idx, order, saved] = place();
  userModel.isTeachingVideoIng = true;
  // Of the same questions, whose view is loaded.
  const { row } = travels.filter(({ type }) => type === 1).at(-1)!;
  const visited = PVETopicDataManager.Instance.getTravelByTravelID(row.gradeType, row.travelId)!;
  await startLevel(visited, 3);
  await reach(SceneName.PVEScene);
  expect(place()).toEqual([visited.idx, 3, saved]);
  returnToMap();
  expect(place()).toEqual([idx, order, saved]);
});
