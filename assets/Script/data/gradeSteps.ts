import { Grade, GradeNameArray, GradeType, schoolMaxGrade } from './grades.ts';

// Grades are numbered in three ways: by grade type and id as the server does, from 0 for preschool, and as `Grade`.

export interface GradeKey {
  gradeType: GradeType;
  gradeId: number;
}

export const getGradeByGradeTypeAndId = (gradeType: GradeType, gradeId: number): Grade =>
  gradeType === GradeType.preSchool ? Grade.Preschool : Grade.Preschool + gradeId;

/** From 0 for preschool to 3. */
export const getGradeByGrade = (gradeType: GradeType, gradeId: number): number =>
  gradeType === GradeType.preSchool ? gradeId - 1 : gradeId;

export function getGradeByGradeChinese(gradeType: GradeType, gradeId: number): string {
  return (gradeId <= schoolMaxGrade && GradeNameArray[getGradeByGrade(gradeType, gradeId)]) || '';
}

export function getPreviousGrade(gradeType: GradeType, gradeId: number): GradeKey | undefined {
  if (gradeId > 1) return { gradeType, gradeId: gradeId - 1 };
  return gradeType === GradeType.preSchool ? undefined : { gradeType: GradeType.preSchool, gradeId: 1 };
}

export function getNextGrade(gradeType: GradeType, gradeId: number): GradeKey | undefined {
  if (gradeType === GradeType.preSchool) return { gradeType: GradeType.schoolAge, gradeId: 1 };
  return gradeId < schoolMaxGrade ? { gradeType, gradeId: gradeId + 1 } : undefined;
}
