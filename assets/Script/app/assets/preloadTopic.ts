import { themeBackgrounds } from '../../data/questions/themes.ts';
import { questionType, TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import { ResourceManager } from './ResourceManager.ts';

export async function preloadTopicPrefab(type: number): Promise<void> {
  const prefab = TopicWithPrefabMap.get(type);
  if (prefab) await ResourceManager.Instance.PreloadLoadCache(`Prefabs/TopicViews/${prefab}`);
  else console.warn('题目对应Prefab不存在:', type);
}

/** The level's background, for the types that have their own. */
export async function preloadTopicTheme(type: number): Promise<void> {
  const theme = questionType(type)?.theme;
  if (theme) await ResourceManager.Instance.PreloadLoadCache(themeBackgrounds[theme]);
}
