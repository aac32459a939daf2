import type { Numbers } from '../question.ts';
import type { TaughtType } from '../types/entry.ts';

/**
 * One level of the map: its id, question type, what the child learns there, the numbers in use. One that `repeats` another
 * knowledge point, for a change or so that it isn't forgotten, shows what the child knows of that one.
 *
 * Children's progress and their mistakes are saved by the id, so it stays with the level for ever. The map takes its
 * order from the plan alone. A new level gets the next free id of its knowledge point (whose own id gives the first
 * digits), and the id of one that goes is not used again.
 *
 * What was won stays won: a knowledge point's cup and treasure box ask for the same levels for ever. One that joins them
 * is marked `isAdded` and stands somewhere between the first and the last; none goes to another knowledge point.
 */
export type TravelPlan = readonly [
  id: number,
  type: TaughtType,
  name: string,
  numbers?: Numbers,
  marks?: { isAdded?: true; repeats?: number },
];

export interface PointPlan {
  id: number;
  name: string;
  travels: readonly TravelPlan[];
}

export interface UnitPlan {
  name: string;
  detail: string;
  /** 1: autumn term, 2: spring term. */
  term: 1 | 2;
  points: readonly PointPlan[];
}

export interface GradePlan {
  /** 1 preschool, 2 primary school. */
  gradeType: 1 | 2;
  gradeId: number;
  name: string;
  units: readonly UnitPlan[];
}

export const unit = (term: 1 | 2, name: string, detail: string, ...points: PointPlan[]): UnitPlan => ({
  name,
  detail,
  term,
  points,
});

export const point = (id: number, name: string, ...travels: TravelPlan[]): PointPlan => ({
  id,
  name,
  travels,
});
