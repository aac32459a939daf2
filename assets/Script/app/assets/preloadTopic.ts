import { themeBackgrounds } from '../../data/questions/themes.ts';
import { questionType, TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import { SceneManager } from '../scenes/SceneManager.ts';

/** Kept until the scene that shows it has begun: what nobody keeps goes with the present one. */
const keep = (path: string) => SceneManager.Instance.resLoader.load(path);

export async function preloadTopicPrefab(type: number): Promise<void> {
  const prefab = TopicWithPrefabMap.get(type);
  if (prefab) await keep(`Prefabs/TopicViews/${prefab}`);
  else console.warn('题目对应Prefab不存在:', type);
}

/** The level's background, for the types that have their own. */
export async function preloadTopicTheme(type: number): Promise<void> {
  const theme = questionType(type)?.theme;
  if (theme) await keep(themeBackgrounds[theme]);
}
