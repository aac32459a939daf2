import { makeRun } from './level.ts';
import { plan } from './plan/index.ts';
import type { GradePlan } from './plan/shape.ts';
import type { RatingConfigRow, RatingTopicRow } from './rows.ts';

import { topicRow } from './topics.ts';
import { type Travel, travels } from './travels.ts';
import { types } from './types.ts';

/** A test has ten questions, and all of them may fall on one knowledge point. */
const QUESTIONS_PER_POINT = 10;
/** Two wrong answers go back five knowledge points, one goes back three, right but slow goes on one, right and quick two. */
const MEAN_INTERVAL = '0.4,0.5,0.9';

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
    bank = grade.units.flatMap((unit) => unit.points).flatMap((point) => questionsOf(testedLevel(point.id)));
    banks.set(grade, bank);
  }
  return bank;
}

/** The level that stands for a knowledge point in the test: its last one that is answered on the ordinary screen. */
function testedLevel(pointId: number): Travel {
  const levels = travels.filter((travel) => travel.point.id === pointId);
  return levels.findLast((travel) => travel.type < 97) ?? levels.at(-1)!;
}

function questionsOf(travel: Travel): RatingTopicRow[] {
  return makeRun(travel, QUESTIONS_PER_POINT, `placement ${travel.row.chapterId}`).map((question) => ({
    ...topicRow(travel, question),
    titleId: travel.row.titleId,
    knowledgePointId: travel.row.knowledgePointId,
    knowledgePointName: travel.row.knowledgePointName,
    gradeType: travel.row.gradeType,
    standardTime: types[travel.type]![1],
    meanInterval: MEAN_INTERVAL,
  }));
}
