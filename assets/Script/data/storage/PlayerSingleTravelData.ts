import { GradeType } from '../grades.ts';
import { TravelState } from '../levels.ts';

/** Results of one practice order of a travel. All but the count and the best score are those of its first play. */
export interface PracticeRecord {
  order: number;
  practiceCount: number;
  /** Right answers of the best play. */
  practiceMaxScore: number;
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  timeCost: number;
}

/** Right answers that pass a practice; a third play passes it anyway. */
const PASS_SCORE: Record<number, number> = { [GradeType.preSchool]: 3, [GradeType.schoolAge]: 8 };
const PASS_COUNT = 3;

type TravelFields = Omit<
  PlayerSingleTravelData,
  'isPassedPractice' | 'isPassedAllPractices' | 'getTravelState'
>;

/** A child's progress on one travel, stored and sent under these field names. */
export class PlayerSingleTravelData {
  constructor(
    public travelId: number,
    /** Index in the travel table; absent when the table has no such travel. */
    public idx: number | undefined,
    public practiceCount: number,
    public practiceMaxScore: number,
    /** Best stars of the challenge; 0 until it is passed. */
    public star: number,
    public correctQuestionNumber: number,
    public incorrectQuestionNumber: number,
    public timeCost: number,
    public practiceData: PracticeRecord[] | undefined,
    public gradeType: GradeType,
    public updateTime: string,
  ) {}

  /** By name: eleven values in a row are soon swapped. */
  static from(record: TravelFields): PlayerSingleTravelData {
    return new PlayerSingleTravelData(
      record.travelId,
      record.idx,
      record.practiceCount,
      record.practiceMaxScore,
      record.star,
      record.correctQuestionNumber,
      record.incorrectQuestionNumber,
      record.timeCost,
      record.practiceData,
      record.gradeType,
      record.updateTime,
    );
  }

  isPassedPractice(practice: PracticeRecord | undefined): boolean {
    if (!practice) return false;
    const score = PASS_SCORE[this.gradeType] ?? Number.POSITIVE_INFINITY;
    return practice.practiceCount >= PASS_COUNT || practice.practiceMaxScore >= score;
  }

  isPassedAllPractices(): boolean {
    return this.practiceData?.every((practice) => this.isPassedPractice(practice)) ?? false;
  }

  /** The place in the list decides, not the recorded order. */
  getTravelState(): TravelState {
    if (!this.practiceData) return TravelState.Unlocked;
    if (this.star > 0) return TravelState.Stage3;
    if (this.isPassedPractice(this.practiceData[1])) return TravelState.Stage2;
    if (this.isPassedPractice(this.practiceData[0])) return TravelState.Stage1;
    return TravelState.Unlocked;
  }
}
