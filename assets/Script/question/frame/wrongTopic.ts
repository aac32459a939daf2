import { type LOG_TAG, QZLog } from '../../data/log/QZLog.ts';

/** Tells of a question that its view can't read. To be thrown: the question is then passed over. */
export function wrongTopic(view: LOG_TAG, ...topic: string[]): Error {
  const line = [`${view}->updateTopicUI()`, 'topic config is wrong!', ...topic] as const;
  QZLog.error(view, ...line);
  return new Error(line.join(' '));
}
