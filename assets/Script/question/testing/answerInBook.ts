import { assets, director } from '#engine';
import { littlePictures } from '../../../resources/Prefabs/pieces/question/littlePictures.tsx';
import type { Topic } from '../../data/questions/Topic.ts';
import { TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import { askTopic, openView } from '../frame/askTopic.ts';
import { givenAnswer, restoreAnswer } from '../frame/givenAnswer.ts';

/** What a question says of its answer when the wrong-question book shows it again. */
export async function answerInBook(topic: Topic, answers: readonly string[]): Promise<string[]> {
  const prefab = await assets.load(`Prefabs/TopicViews/${TopicWithPrefabMap.get(topic.type)}`, 'prefab');
  const view = openView(prefab!.instantiate(), director.canvas!, 'preview');
  askTopic(view, topic, { pictures: littlePictures });
  // The backend keeps one text.
  restoreAnswer(view, answers.join(',').split(','));
  return givenAnswer(view);
}
