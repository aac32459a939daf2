import type { GradeType } from '../../data/grades.ts';
import { type LevelResult, ofRecord, recorded } from '../../data/LevelResult.ts';
import { services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { travelTable } from '../../data/TravelTable.ts';
import type { Body } from '../transport/HttpAPI.ts';
import { Reports } from './Reports.ts';

export interface UnsentResult extends LevelResult {
  id: string;
  gradeType: GradeType;
  travelId: number;
}

type Place = Pick<Travel, 'gradeType' | 'gradeId' | 'travelId'>;

const practiceReports = new Reports('reportPvePracticeData');
const challengeReports = new Reports('reportPveData');

/**
 * Resolves once the backend has it, with what it answers to a practice. New achievements of a challenge are looked up
 * meanwhile and shown later. `earnsBox`: the child gets the coins that it may bring in a treasure box.
 */
export async function reportLevelResult(
  { gradeType, gradeId, travelId }: Place,
  result: LevelResult,
  userKey?: string,
  earnsBox = false,
): Promise<unknown> {
  const { order, starNum = 0, correctNum } = result;
  const report = { gradeType, travelId, ...recorded(result) };
  if (order !== undefined) {
    const practice = { ...report, grade: gradeId, order, practiceScore: correctNum };
    return (await practiceReports.send(practice, userKey)).data;
  }
  const answer = await challengeReports.send({ ...report, star: starNum, earnsBox }, userKey);
  services.AchievementDataManager.checkHaveAchievementReward(answer, true);
  return undefined;
}

/** What the backend hasn't yet of an account's results. */
export function unsentResults(userKey?: string): UnsentResult[] {
  const resultOf = ({ id, body }: { id: string; body: Body<'reportPvePracticeData' | 'reportPveData'> }) => ({
    ...ofRecord(body),
    id,
    gradeType: body.gradeType as GradeType,
    travelId: body.travelId,
  });
  return [
    ...practiceReports.waiting(userKey).map((report) => ({ ...resultOf(report), order: report.body.order })),
    ...challengeReports
      .waiting(userKey)
      .map((report) => ({ ...resultOf(report), starNum: report.body.star })),
  ];
}

/** `reportLevelResult` of a practice: `practiceScore` is the number of right answers, `idx` the travel's index. */
export const requestReportPvePracticeData = async (
  grade: number,
  practiceScore: number,
  idx: number,
  order: number,
  incorrectNum: number,
  timeCost: number,
  gradeType: number,
) =>
  reportLevelResult(
    { ...travelAt(idx), gradeId: grade, gradeType },
    { order, correctNum: practiceScore, incorrectNum, timeCost },
  );

/** `reportLevelResult` of a challenge. */
export async function requestReportPveChallengeData(
  star: number,
  idx: number,
  correctNum: number,
  incorrectNum: number,
  timeCost: number,
): Promise<void> {
  await reportLevelResult(travelAt(idx), { starNum: star, correctNum, incorrectNum, timeCost });
}

function travelAt(idx: number): Travel {
  const travel = travelTable.getTravelByIdx(idx);
  if (!travel) throw new Error(`There is no travel ${idx}`);
  return travel;
}
