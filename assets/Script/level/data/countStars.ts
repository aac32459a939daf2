import { GradeType } from '../../data/grades.ts';
import type { Travel } from '../../data/Travel.ts';

/** What a level was played in: its right answers as a part of all, and the seconds. */
export interface Performance {
  correctRate: number;
  topicCount: number;
  seconds: number;
}

/** Seconds for a challenge whose travel names none. */
const USUAL_TIME = 60;

/** Every star asks for so many right answers; at school the second and third ask for speed too. */
export function countStars(travel: Travel, performance: Performance): number {
  return travel.gradeType === GradeType.preSchool
    ? inPreschoolCountStar(travel, performance)
    : schoolAgeCountStars(travel, performance);
}

export function inPreschoolCountStar(travel: Travel, { correctRate, topicCount }: Performance): number {
  return highest(travel, (needed) => !needed || correctRate >= needed / topicCount);
}

export function schoolAgeCountStars(travel: Travel, { correctRate, seconds }: Performance): number {
  const isInTime = seconds <= (travel.recommendTime ?? USUAL_TIME);
  return highest(travel, (needed, star) => {
    if (!needed) return star === 1 || isInTime;
    return isInTime && correctRate >= needed / 10;
  });
}

function highest(
  { star1, star2, star3 }: Travel,
  isEarned: (needed: number, star: number) => boolean,
): number {
  return [star1, star2, star3].findLastIndex((needed, i) => isEarned(needed, i + 1)) + 1;
}
