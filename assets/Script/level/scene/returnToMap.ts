import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { SceneName } from '../../data/paths.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** Leaves the levels. One that was started beside a teaching video gives the child's own place back. */
export function returnToMap(): void {
  restorePlace();
  void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.map_bgm);
  void SceneManager.Instance.gotoSceneByName(SceneName.MainScene);
}

function restorePlace(): void {
  const { isTeachingVideoIng, isTeachVideoLevel, pveModel } = UserCenter.Instance.userModel;
  if (!isTeachingVideoIng || !isTeachVideoLevel || !pveModel) return;
  pveModel.standAt(isTeachVideoLevel.CurrentLevel);
  pveModel.order = isTeachVideoLevel.order;
}
