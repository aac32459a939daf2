import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { SceneName } from '../../data/paths.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** Leaves the levels. One that was started beside a teaching video gives the child's own place back. */
export function returnToMap(): void {
  restorePlace();
  void SceneManager.Instance.gotoSceneByName(SceneName.MainScene);
}

function restorePlace(): void {
  const { isTeachingVideoIng, isTeachVideoLevel, pveModel } = UserCenter.Instance.userModel;
  if (isTeachingVideoIng && isTeachVideoLevel && pveModel) Object.assign(pveModel, isTeachVideoLevel);
}
