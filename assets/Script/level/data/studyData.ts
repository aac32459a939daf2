import type { GradeType } from '../../data/grades.ts';
import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import type { Travel } from '../../data/Travel.ts';

/** What a child did on one travel: the challenge and all its practice together. */
export interface StudyItem {
  travelId: number;
  gradeType: GradeType;
  gradeId: number;
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  /** Seconds. */
  timeCost: number;
}

/** One item for each travel whose challenge is passed; what only repeats another knowledge point says nothing of this one. */
export function studyData(
  travels: readonly Travel[],
  recordOf: (idx: number) => PlayerSingleTravelData | undefined,
): StudyItem[] {
  return travels.flatMap(({ idx, gradeId, repeats }) => {
    const record = recordOf(idx);
    if (repeats || !record || !(record.star > 0)) return [];
    const { travelId, gradeType } = record;
    const plays = [record, ...(record.practiceData ?? [])];
    const sum = (field: 'correctQuestionNumber' | 'incorrectQuestionNumber' | 'timeCost') =>
      plays.reduce((total, play) => total + play[field], 0);
    return {
      travelId,
      gradeType,
      gradeId,
      correctQuestionNumber: sum('correctQuestionNumber'),
      incorrectQuestionNumber: sum('incorrectQuestionNumber'),
      timeCost: sum('timeCost'),
    };
  });
}
