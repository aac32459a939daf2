import type { Numbers } from '../question.ts';

/** One level of the map: question type, what the child learns there, the numbers in use. */
export type TravelPlan = readonly [type: number, name: string, numbers?: Numbers];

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
