import { plan } from './plan/index.ts';
import type { GradePlan, PointPlan, TravelPlan, UnitPlan } from './plan/shape.ts';
import type { TravelRow } from './rows.ts';
import { titleIdOf } from './titles.ts';
import { types } from './types.ts';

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

function levelsOfGrade(grade: GradePlan): Travel[] {
  return grade.units.flatMap((unit, u) =>
    unit.points.flatMap((point) =>
      point.travels.map(([id, type, name, numbers = {}]) => ({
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
            : { recommendTime: 10 * types[type]![1], star1: 0, star2: 9, star3: 10 }),
        },
      })),
    ),
  );
}
