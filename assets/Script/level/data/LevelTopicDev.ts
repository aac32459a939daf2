/*
 * Turns a fixed list of sums with their answers into question records that share one topic id, one
 * type and one chapter.
 */
import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import type { QuestionRecord } from '../../net/api/learning.ts';

/**
 * Some pairs occur twice, and all records get the same topicId, so neither tells one record from
 * another.
 */
const QUESTIONS = [
  ['18-5-1=?', '12'],
  ['19-2-5=?', '12'],
  ['11+6=?', '17'],
  ['14+2=?', '16'],
  ['11+6=?', '17'],
  ['11+1+5=?', '17'],
  ['17-2-?=12', '3'],
  ['11+?=12', '1'],
  ['11+1=?', '12'],
  ['12+?+2=17', '3'],
  ['?+2+4=18', '12'],
  ['11+?=12', '1'],
  ['?+2+4=18', '12'],
  ['17-2-?=12', '3'],
] as const;

/** Questions for trying the football scene without a backend. */
export const LevelTopicDev: readonly QuestionRecord[] = QUESTIONS.map(([topic, answer]) => ({
  topicId: 25351,
  topic,
  answer,
  typeId: TOPICTYPE.Topic121,
  typeName: '',
  chapterId: 921,
  chapterName: '',
}));
