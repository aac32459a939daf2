/*
 * Adds up study items for the report: 17 right and 3 wrong in 125 seconds give a rate of 85, 2
 * minutes and 5 seconds.
 */
import type { StudyItem } from '../../level/data/studyData.ts';

export function studyTotals(items: readonly StudyItem[]) {
  // A missing field counts as 0, which keeps the sums from becoming NaN.
  const sum = (field: 'correctQuestionNumber' | 'incorrectQuestionNumber' | 'timeCost') =>
    items.reduce((all, item) => all + (item[field] || 0), 0);
  const [correct, incorrect, time] = [
    sum('correctQuestionNumber'),
    sum('incorrectQuestionNumber'),
    sum('timeCost'),
  ];
  return {
    correct,
    /** In percent, rounded down. */
    rate: correct === 0 ? 0 : Math.floor((correct * 100) / (correct + incorrect)),
    minutes: Math.floor(time / 60),
    seconds: Math.floor(time % 60),
  };
}
