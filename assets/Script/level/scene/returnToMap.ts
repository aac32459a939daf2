import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { SceneName } from '../../data/paths.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';

/**
 * Leaves the levels. One that was started beside a teaching video gives the child's own place back, and so does one at
 * which the child has only had a look.
 */
export function returnToMap(hasPlayed = true): void {
  // Its map is fetched; a level that was gone on with in between takes the child to itself again.
  const arrive = () => restorePlace(hasPlayed);
  arrive();
  void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.map_bgm);
  void SceneManager.Instance.gotoSceneByName(SceneName.MainScene, null, true, undefined, undefined, arrive);
}

function restorePlace(hasPlayed: boolean): void {
  const { isTeachingVideoIng, isTeachVideoLevel } = UserCenter.Instance.userModel;
  const { progress } = PVETopicDataManager.Instance;
  if (!progress) return;
  if (isTeachingVideoIng && isTeachVideoLevel) {
    progress.standAt(isTeachVideoLevel.CurrentLevel);
    progress.order = isTeachVideoLevel.order;
  } else if (!hasPlayed && progress.snapshoot) progress.CurrentLevel = progress.snapshoot.from;
}
