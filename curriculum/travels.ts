import { plan } from './plan/index.ts';
import type { GradePlan, PointPlan, TravelPlan, UnitPlan } from './plan/shape.ts';
import type { TravelRow } from './rows.ts';
import { titleIdOf } from './titles.ts';
import { types } from './types.ts';

/** A level of the plan with its row on the map and everything it lies in. */
export interface Travel {
  row: TravelRow;
  type: number;
  numbers: NonNullable<TravelPlan[2]>;
  grade: GradePlan;
  unit: UnitPlan;
  point: PointPlan;
}

/** Every level in teaching order, which is also the order in which the map unlocks them. */
export const travels: readonly Travel[] = plan.flatMap(levelsOfGrade);

// Levels are numbered through preschool and through primary school, as the map shows them to parents. Saved progress goes
// by these numbers: once children play, replace a level rather than put one in between.
for (const gradeType of [1, 2]) {
  travels
    .filter((travel) => travel.grade.gradeType === gradeType)
    .forEach((travel, i) => {
      travel.row.travelId = i + 1;
    });
}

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
      point.travels.map(([type, name, numbers = {}], t) => ({
        type,
        numbers,
        grade,
        unit,
        point,
        row: {
          travelId: 0,
          // Four digits: the battles' question bank has chapters of its own below 1000.
          chapterId: point.id * 10 + t + 1,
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
