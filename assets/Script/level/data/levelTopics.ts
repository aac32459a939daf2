/*
 * Asks the backend for the questions of one level and makes topics of them. The travel decides how
 * many are asked for and lends each topic its unit and chapter. Unusable rows are dropped without
 * asking for others, so a level may come out shorter than its size.
 */
import { GradeType } from '../../data/grades.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { Topic } from '../../data/questions/Topic.ts';
import type { Travel } from '../../data/Travel.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { QuestionRecord } from '../../net/api/learning.ts';

/**
 * An undefined grade type counts as school age and gets 10.
 */
export const topicsPerLevel = (gradeType: GradeType | undefined) =>
  gradeType === GradeType.preSchool ? 5 : 10;

export const splitTopics = (text: string) => text.split(',');

/** The questions of one level of a travel; none when the backend can't tell. */
export async function fetchTopics(travel: Travel, order: number, isAhead: boolean): Promise<Topic[]> {
  const { travelId, chapterId, gradeType } = travel;
  const size = topicsPerLevel(gradeType);
  const wish = { travelId, chapterId, position: order, size };
  const rows = await ApiServiceManager.requestTopicCfg(wish, isAhead);
  return (rows ?? []).filter(isWhole).map((row) => topicOf(row, travel));
}

export function topicOf(
  { topicId, topic: text, typeId, chapterName, answer }: QuestionRecord,
  travel: Pick<Travel, 'unitId' | 'chapterId'>,
): Topic {
  // '1+2=?,b,c' gives the topic '1+2=?' and the performTopic 'b'; the 'c' survives only in
  // nativeTopic.
  const [topic = '', performTopic] = splitTopics(text);
  return new Topic().initData({
    topicId,
    topic,
    performTopic,
    nativeTopic: text,
    type: typeId,
    unit: travel.unitId,
    chapter: travel.chapterId,
    chapterName,
    answer,
  });
}

/** Nobody could answer a question without text or answer: the level goes on without it. */
function isWhole(row: QuestionRecord): boolean {
  // An answer of 0 or '' passes. The text must be a string because topicOf splits it.
  const whole = typeof row.topic === 'string' && row.answer !== undefined && row.answer !== null;
  if (!whole) QZLog.error(LOG_TAG.PVEModel, 'a question without text or answer', row);
  return whole;
}
