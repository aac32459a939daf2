import { questionsFrom } from './bank.ts';
import { placementTasks } from './placementTasks.ts';
import { plan } from './plan/index.ts';
import type { GradePlan, PointPlan } from './plan/shape.ts';
import type { RatingConfigRow, RatingTopicRow } from './rows.ts';
import { titleIdOf } from './titles.ts';
import { secondsFor, type Travel, travels } from './travels.ts';
import { isScene } from './types/index.ts';

/** Types whose screens always say whether an answer was right, which a test doesn't. */
const TELLING = [75, 76, 78];
/** A test has ten questions, and all of them may fall on one knowledge point. */
const QUESTIONS_PER_POINT = 10;
/** Children who think or misread are not behind: in time is who needs no more than half as long again as a level gives. */
const LENIENCE = 1.5;
/**
 * Two wrong answers go back, five knowledge points if they were slow. Right but slow goes on by one. One wrong answer
 * may have been a slip: it goes on by two like none.
 */
const MEAN_INTERVAL = '0.25,0.55,0.65';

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

function questionsOf(point: PointPlan): RatingTopicRow[] {
  const levels = levelsOf(point);
  return questionsFrom(levels, QUESTIONS_PER_POINT, `placement ${point.id}`).map((topic) => {
    const { row, type, numbers } = levels.find(({ row }) => row.chapterId === topic.chapterId)!;
    return {
      ...topic,
      titleId: titleIdOf(type, numbers),
      knowledgePointId: point.id,
      knowledgePointName: point.name,
      gradeType: row.gradeType,
      standardTime: Math.round(LENIENCE * secondsFor(type, numbers)),
      meanInterval: MEAN_INTERVAL,
    };
  });
}

/** All of its own that are played on the ordinary screen; for who can't read one with the point's own task. */
function levelsOf({ id }: PointPlan): Travel[] {
  const levels = travels.filter(({ point }) => point.id === id);
  const [type, numbers] = placementTasks[id] ?? [];
  if (type && numbers) return [{ ...levels[0]!, type, numbers }];
  return levels.filter(({ type, row }) => !row.repeats && !isScene(type) && !TELLING.includes(type));
}
