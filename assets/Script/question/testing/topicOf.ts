import { Topic } from '../../data/questions/Topic.ts';

/** A question from the server's text and answer. */
export function topicOf(type: number, text: string, answer: string, titleId = -1): Topic {
  const [topic = '', performTopic] = text.split(',');
  const place = { topicId: 1, unit: 1, chapter: 1, chapterName: '' };
  return new Topic().initData({ ...place, type, topic, performTopic, nativeTopic: text, answer, titleId });
}
