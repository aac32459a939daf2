import { plan } from './plan/index.ts';
import type { GradePlan, PointPlan, TravelPlan, UnitPlan } from './plan/shape.ts';
import type { Numbers } from './question.ts';
import type { TravelRow } from './rows.ts';
import { titleIdOf } from './titles.ts';
import { entryOf } from './types/index.ts';

/** A level of the plan with its row on the map and everything it lies in. */
export interface Travel {
  row: TravelRow;
  type: number;
  numbers: NonNullable<TravelPlan[3]>;
  grade: GradePlan;
  unit: UnitPlan;
  point: PointPlan;
}

/** Every level in teaching order, which is also the order in which the map unlocks them. */
export const travels: readonly Travel[] = plan.flatMap(levelsOfGrade);

const byChapter = new Map(travels.map((travel) => [travel.row.chapterId, travel]));
const rows = travels.map((travel) => travel.row);

export function travelRows(): readonly TravelRow[] {
  return rows;
}

export function travelOfChapter(chapterId: number): Travel | undefined {
  return byChapter.get(chapterId);
}

export function questionsPerLevel(grade: GradePlan): number {
  return grade.gradeType === 1 ? 5 : 10;
}

/** How long a child takes for a question who still counts on fingers: the stars hang on it. */
export function secondsFor(type: number, numbers: Numbers): number {
  const entry = entryOf(type);
  const { max = 10, unit = 1, places = 0, terms = 2, ops = '' } = { ...entry.numbers, ...numbers };
  const size = (max * 10 ** places) / unit;
  const counting = /[*/]/.test(ops) ? 15 : Math.max(size, max) <= 10 ? 3 : size <= 20 ? 6 : 10;
  return entry.seconds + counting * (entry.chained ? Math.max(2, terms) - 1 : 1);
}

function levelsOfGrade(grade: GradePlan): Travel[] {
  return grade.units.flatMap((unit, u) =>
    unit.points.flatMap((point) =>
      point.travels.map(([id, type, name, numbers = {}, marks]) => ({
        type,
        numbers,
        grade,
        unit,
        point,
        row: {
          // The game shows a level's place on the map as its number, never this id.
          travelId: id,
          chapterId: id,
          chapterName: name,
          gradeType: grade.gradeType,
          gradeId: grade.gradeId,
          gradeName: grade.name,
          unitId: u + 1,
          unitName: unit.name,
          unitDetail: unit.detail,
          knowledgePointId: point.id,
          knowledgePointName: point.name,
          titleId: titleIdOf(type, numbers),
          // Preschoolers are never timed: for them it only sets the pace of the monster battle.
          ...(grade.gradeType === 1
            ? { recommendTime: 40, star1: 3, star2: 4, star3: 5 }
            : { recommendTime: 10 * secondsFor(type, numbers), star1: 0, star2: 9, star3: 10 }),
          ...marks,
        },
      })),
    ),
  );
}
