import { platform } from './platform.ts';

export enum GradeType {
  preSchool = 1,
  schoolAge = 2,
}

/** Grades of the level map. */
export enum Grade {
  None = 0,
  Preschool = 1,
  PrimarySchool1 = 2,
  PrimarySchool2 = 3,
  PrimarySchool3 = 4,
}

/** A grade of the map as the server names it. */
export const C2S_GRADES: Readonly<Record<number, { gradeType: GradeType; gradeId: number }>> = {
  [Grade.Preschool]: { gradeType: GradeType.preSchool, gradeId: 1 },
  [Grade.PrimarySchool1]: { gradeType: GradeType.schoolAge, gradeId: 1 },
  [Grade.PrimarySchool2]: { gradeType: GradeType.schoolAge, gradeId: 2 },
  [Grade.PrimarySchool3]: { gradeType: GradeType.schoolAge, gradeId: 3 },
};

/** The highest grade id of school age. */
export const schoolMaxGrade = 3;

/** By grade index, kindergarten being 0. */
export const GradeNameArray: readonly string[] = [
  '幼儿园',
  '一年级',
  '二年级',
  '三年级',
  ...(platform.os === 'ios' ? [] : ['四年级', '五年级', '六年级']),
];

/** By king-battle grade minus 1. */
export const SchoolAgeGradeNameArray: readonly string[] = ['一年级', '二年级', '三年级'];

/** Indexes of `GradeNameArray` whose printable workbooks are open. */
export const BookPrintIsOpenGradeArray: readonly number[] = [0, 1, 2, 3];

/** Names a grade in one text: "2_1" for the first school year. */
export const getGradeKey = (gradeType: number, grade: number) => `${gradeType}_${grade}`;

/** What `getGradeKey` has put together; nothing for anything but a text. */
export function getGrade(key: unknown): { gradeType: number; grade: number } | undefined {
  if (typeof key !== 'string') return undefined;
  const [gradeType, grade] = key.split('_').map(Number);
  return { gradeType: gradeType!, grade: grade! };
}
