import { director } from '#engine/core/director';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { EnumEventType } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { wantsToTryAgain } from '../../net/transport/networkCapture.ts';

/** Where the child can't do without them, it may have nothing else to tap. */
const WAYS_BACK: readonly string[] = [SceneName.MainScene, SceneName.LoginScene];

eventCenter.on(EnumEventType.SCENE_FAILED, async (scene) => {
  if (!WAYS_BACK.includes(scene)) void ToastManager.Instance.tellUnopened();
  else if ((await wantsToTryAgain(false)) && director.sceneName !== scene)
    void SceneManager.Instance.gotoSceneByName(scene);
});
