import type { Node, Prefab } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { EnumEventType } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import type { Travel } from '../../data/Travel.ts';
import { isSessionComplete, watchSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { answerSounds } from '../play/answerSounds.ts';

/** What the child looks at until the level is there, if it isn't the usual overlay. */
interface Behind {
  overlay: Prefab | Node | null;
  /** Said on it. */
  text: string;
  /** Seconds that it stays at least. */
  minTime: number;
}

// A practice that never began is no visit: the next one on the map counts.
eventCenter.on(EnumEventType.SCENE_FAILED, (scene) => {
  if (scene !== SceneName.PVEScene) return;
  Object.assign(UserCenter.Instance.userModel, { isTeachingVideoIng: false, isTeachingVideoId: -1 });
});

/**
 * The child enters a level: orders 1 and 2 of a travel are practice, 3 is the challenge. It stays where it is while
 * another scene or a login is on its way, or when no questions come.
 */
export async function startLevel(travel: Travel, order: number, behind?: Behind): Promise<void> {
  const scenes = SceneManager.Instance;
  if (scenes.isLoadingScene() || !isSessionComplete()) return;
  const ready = prepare(travel, order);
  const arrive = () => enter(travel, order, !behind);
  const scene = SceneName.PVEScene;
  if (!behind) return scenes.gotoSceneByName(scene, ready, true, undefined, undefined, arrive);
  const { overlay, text, minTime } = behind;
  await scenes.gotoSceneByNameInCustomLoading(scene, overlay, ready, text, minTime, arrive);
}

async function prepare(travel: Travel, order: number): Promise<void> {
  const map = PVETopicDataManager.Instance;
  const lasts = watchSession();
  const [[first]] = await Promise.all([
    map.preloadCurrentTravelTopic(travel, order),
    // Who comes here straight from the login has not been in the main scene, where the tables load.
    UserCenter.Instance.requestAndLoadTopicNecessary().then(() =>
      UserCenter.Instance.requestTitleDataParse(),
    ),
  ]);
  if (!first) throw new Error(`no questions for travel ${travel.travelId}`);
  const title = map.getTitleData(travel.titleId);
  const { resLoader } = SceneManager.Instance;
  if (title?.target && title.targetAudio) void ResourceManager.Instance.loadRemote(title.targetAudio);
  // Held until the level's scene has begun: what nobody holds goes with the present scene.
  const load = (name: string | undefined) => resLoader.load(`Prefabs/TopicViews/${name}`);
  const [view] = await Promise.all([
    load(TopicWithPrefabMap.get(first.type)),
    title?.target && load('TopicTargetPopup'),
    map.preloadTopicTheme(first.type),
    ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement'),
  ]);
  if (!view) throw new Error(`no view for questions of type ${first.type}`);
  void load('TopicGuide');
  // Last, since a tune takes a moment to make, and nobody waits for it.
  void resLoader.load(answerSounds(first.type).bgm);
  if (!lasts() || !UserCenter.Instance.userModel.pveModel) throw new Error('someone else plays');
}

/** From the map the child may have had but a glance: then it goes back to its own place. */
function enter(travel: Travel, order: number, isFromMap: boolean): void {
  const { userModel } = UserCenter.Instance;
  const progress = userModel.pveModel!;
  const { CurrentLevel } = progress;
  if (userModel.isTeachingVideoIng) {
    // Beside a teaching video the child only visits: it keeps its own place, and comes back there.
    const { order } = progress;
    userModel.isTeachVideoLevel = { CurrentLevel, order };
    progress.standAt(travel.idx);
  } else progress.CurrentLevel = travel.idx;
  progress.order = order;
  progress.initSnapshoot(isFromMap ? CurrentLevel : travel.idx);
}
