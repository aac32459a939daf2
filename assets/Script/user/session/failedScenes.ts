import { director } from '#engine/core/director';
import { canPlayOn } from '../../app/playing.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { EnumEventType } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { wantsToTryAgain } from '../../net/transport/networkCapture.ts';

/** Unless a game can be gone on with, the child has nothing else to tap. */
const WAYS_BACK: readonly string[] = [SceneName.MainScene, SceneName.LoginScene];

eventCenter.on(EnumEventType.SCENE_FAILED, async (scene, tryAgain) => {
  if (!WAYS_BACK.includes(scene)) void ToastManager.Instance.tellFailure();
  else if ((await wantsToTryAgain(canPlayOn())) && director.sceneName !== scene) tryAgain();
});
