import { wait } from '#engine/core/wait';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { SceneName } from '../../data/paths.ts';

let isLeaving = false;

/** Comes after a switch that is under way: that one would swallow this, and leave a guest in an account's scene. */
export async function goToLoginScene(): Promise<void> {
  if (isLeaving) return;
  isLeaving = true;
  const scenes = SceneManager.Instance;
  if (scenes.isLoadingScene()) await untilIdle(scenes);
  await scenes.gotoSceneByName(SceneName.LoginScene, null, false);
  await untilIdle(scenes);
  isLeaving = false;
}

async function untilIdle(scenes: SceneManager): Promise<void> {
  while (scenes.isLoadingScene()) await wait(0.1);
}
