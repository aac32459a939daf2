import type { PicturePath } from '#engine/assets/pictures';
import { GradeType, getGradeKey } from '../../data/grades.ts';
import type { Cup } from '../../net/api/learning.ts';

export const isWon = ({ finishStatus }: Cup) => Number(finishStatus) > 0;

/** A cup for each grade; beyond them the nearest one. */
export function cupPicture({ gradeType, gradeId }: Cup, pictures: readonly PicturePath[]): PicturePath {
  const grade = gradeType - GradeType.preSchool + gradeId - 1;
  return pictures[Math.max(0, Math.min(pictures.length - 1, grade))]!;
}

/** The grade of the cup that was won last; none before the first. */
export function latestGrade(cups: readonly Cup[]): string | undefined {
  const won = cups.filter((cup) => isWon(cup) && cup.finishTime);
  const latest = won.reduce<Cup | undefined>(
    (last, cup) => (last && last.finishTime! >= cup.finishTime! ? last : cup),
    undefined,
  );
  return latest && getGradeKey(latest.gradeType, latest.gradeId);
}

/** By grade, in the order in which the grades come; the cups that are won first. */
export function cupsByGrade(cups: readonly Cup[]): Map<string, Cup[]> {
  const grades = new Map<string, Cup[]>();
  for (const cup of cups) {
    const key = getGradeKey(cup.gradeType, cup.gradeId);
    grades.set(key, [...(grades.get(key) ?? []), cup]);
  }
  for (const group of grades.values()) group.sort((a, b) => Number(b.finishStatus) - Number(a.finishStatus));
  return grades;
}
