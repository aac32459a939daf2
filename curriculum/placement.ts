import { questionBank } from './bank.ts';
import { plan } from './plan/index.ts';
import type { GradePlan, PointPlan } from './plan/shape.ts';
import type { RatingConfigRow, RatingTopicRow } from './rows.ts';
import { travelOfChapter, travels } from './travels.ts';
import { entryOf, isScene } from './types/index.ts';

/** A test has ten questions, and all of them may fall on one knowledge point. */
const QUESTIONS_PER_POINT = 10;
/** Two wrong answers go back five knowledge points, one goes back three, right but slow goes on one, right and quick two. */
const MEAN_INTERVAL = '0.45,0.55,0.95';

const starts = travels.filter((travel, i) => travels[i - 1]?.point !== travel.point);

const rows: readonly RatingConfigRow[] = starts.map(({ row, unit }) => ({
  gradeType: row.gradeType,
  gradeId: row.gradeId,
  term: unit.term,
  knowledgePointId: row.knowledgePointId,
  knowledgePointName: row.knowledgePointName,
  travelId: row.travelId,
  gradeName: row.gradeName,
}));

export function ratingRows(): readonly RatingConfigRow[] {
  return rows;
}

const banks = new Map<GradePlan, readonly RatingTopicRow[]>();

/** The placement questions of a grade, knowledge points in teaching order; empty for an unknown grade. */
export function ratingTopics(gradeType: number, gradeId: number): readonly RatingTopicRow[] {
  const grade = plan.find((grade) => grade.gradeType === gradeType && grade.gradeId === gradeId);
  if (!grade) return [];
  let bank = banks.get(grade);
  if (!bank) {
    bank = grade.units.flatMap((unit) => unit.points).flatMap(questionsOf);
    banks.set(grade, bank);
  }
  return bank;
}

/** Asks from every level of the knowledge point that is played on the ordinary screen. */
function questionsOf(point: PointPlan): RatingTopicRow[] {
  return questionBank([point.id], QUESTIONS_PER_POINT, 'placement', ({ type }) => !isScene(type)).map(
    (topic) => ({
      ...topic,
      titleId: travelOfChapter(topic.chapterId)!.row.titleId,
      knowledgePointId: point.id,
      knowledgePointName: point.name,
      gradeType: travelOfChapter(topic.chapterId)!.row.gradeType,
      standardTime: entryOf(topic.typeId).seconds,
      meanInterval: MEAN_INTERVAL,
    }),
  );
}
