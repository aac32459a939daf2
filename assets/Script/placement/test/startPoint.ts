import type { RatingTopicRow } from '#curriculum/rows';
import { averageScore, type RatingAnswerRecord, RatingTestModel, ScoreLevel } from './RatingTestModel.ts';

/** How a child did on a knowledge point. */
export interface TestedPoint {
  content: string;
  score: number;
  topic: RatingTopicRow;
}

/**
 * The tested knowledge points, the best first. The child begins at the last one: of several that went equally badly the
 * earliest, of several that went equally well the furthest.
 */
export function rankPoints(records: ReadonlyMap<number, readonly RatingAnswerRecord[]>): TestedPoint[] {
  return [...records.values()]
    .filter((answers) => answers.length > 0)
    .map((answers) => {
      const { topic } = answers[0]!;
      return { content: topic.knowledgePointName, score: averageScore(answers), topic };
    })
    .sort((a, b) => {
      const later = a.topic.knowledgePointId - b.topic.knowledgePointId;
      const isExcellent = RatingTestModel.Instance.score2level(a.score) === ScoreLevel.Excellent;
      return b.score - a.score || (isExcellent ? later : -later);
    });
}
