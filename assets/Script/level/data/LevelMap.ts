import { GradeType } from '../../data/grades.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import type { Travel } from '../../data/Travel.ts';
import { TravelTable } from '../../data/TravelTable.ts';
import type { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { topicsPerLevel } from './levelTopics.ts';
import { type StudyItem, studyData } from './studyData.ts';

/** The level map as the child meets it: where they stand, what is open, what they have learnt. */
export class LevelMap extends TravelTable {
  /** What the next study report tells about. It takes everything out: one filling is for one report. */
  readonly studyReport: StudyItem[] = [];
  /** While a level runs: it keeps the progress that it was begun with, whoever logs in meanwhile. */
  played: PVEModel | undefined;

  get progress(): PVEModel | undefined {
    return this.played ?? UserCenter.Instance.userModel?.pveModel;
  }

  getCurTravel(): Travel | undefined {
    return this.getTravelByIdx(this.played?.snapshoot?.travelIdx ?? this.progress?.CurrentLevel ?? 0);
  }

  isInPreschool(travel = this.getCurTravel()): boolean {
    return travel?.gradeType === GradeType.preSchool;
  }

  getTopicNumPerLevel(travel = this.getCurTravel()): number {
    return topicsPerLevel(travel?.gradeType);
  }

  /** A knowledge point's first travel is open to all, every other one after a star on the travel before it. */
  getIsPrevTravelCompleteOrFirstDay(travel: Travel | undefined): boolean {
    return (
      !!travel &&
      (travel.knowledgePointOrder === 1 || this.isPlayed(travel.idx - 1) || this.wasHereBefore(travel))
    );
  }

  getIsUnlockedByTravelId(idx: number): boolean {
    return this.getIsPrevTravelCompleteOrFirstDay(this.getTravelByIdx(idx));
  }

  isAllDoneTravels(travels: readonly Travel[] | undefined): boolean {
    return !!travels && !!this.progress && travels.every(({ idx, isAdded }) => isAdded || this.isPlayed(idx));
  }

  isAllDoneKnowledgePoint(knowledgePointId: number): boolean {
    return this.isAllDoneTravels(this.getTravelByKnowledgePoint(knowledgePointId));
  }

  getHaveCompletedKnowledgePointCount(): number {
    return this.getHaveCompletedKnowledgePointCountById([...this.travelCfgsByKnowledgePoint.keys()]);
  }

  getHaveCompletedKnowledgePointCountById(knowledgePointIds: readonly number[]): number {
    const last = (id: number) => this.getTravelByKnowledgePoint(id)?.at(-1)?.idx ?? 0;
    return new Set(knowledgePointIds.filter((id) => this.isPlayed(last(id)))).size;
  }

  isCheckFinishPevBattleKnowladge(knowledgePointId: number, gradeType: GradeType): boolean {
    return (
      gradeType !== GradeType.schoolAge || UserCenter.Instance.userModel.kingLevelData.has(knowledgePointId)
    );
  }

  // Study report

  getStudyDataByKnowledgePointId(knowledgePointId: number): StudyItem[] {
    return this.studyDataOf(this.getTravelByKnowledgePoint(knowledgePointId) ?? []);
  }

  /** Fills the study report with a knowledge point whose last travel this is; with nothing for another travel. */
  @hookCheckPoint
  checkStudyReport(travel: Travel): void {
    this.parseStudyReportData(this.parseTravelData(travel));
  }

  parseTravelData(travel: Travel): Travel[] {
    const isLast = this.isLastTravelOfKnowledgePoint(travel);
    return (isLast && this.getTravelByKnowledgePoint(travel.knowledgePointId)) || [];
  }

  parseStudyReportData(travels: readonly Travel[]): void {
    this.studyReport.splice(0, Infinity, ...this.studyDataOf(travels));
  }

  private isPlayed(idx: number): boolean {
    return this.progress?.isPlayedLevel(idx) ?? false;
  }

  /** A travel that was added in front of a child locks nobody out. */
  private wasHereBefore({ idx }: Travel): boolean {
    const { progress } = this;
    const isBehindAdded = this.getTravelByIdx(idx - 1)?.isAdded;
    return !!isBehindAdded && (progress?.CurrentLevel === idx || !!progress?.getPlayData(idx));
  }

  private studyDataOf(travels: readonly Travel[]): StudyItem[] {
    return studyData(travels, (idx) => this.progress?.getPlayData(idx));
  }
}
