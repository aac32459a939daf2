import { LOG_TAG } from '../../data/log/LOG_TAG.ts';
import { QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { currentKey } from '../../data/storage/userObjects.ts';
import type { Travel } from '../../data/Travel.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import {
  type ChallengeReport,
  challengeReports,
  type PracticeReport,
  practiceReports,
} from '../../net/api/learning.ts';
import type { LevelResult } from './levelResult.ts';

export interface UnsentResult extends LevelResult {
  id: string;
}

/** An account's results that the backend hasn't yet. */
export function unsentResults(userKey = currentKey()): UnsentResult[] {
  const practices = practiceReports
    .waiting(userKey)
    .map(({ id, body }) => ({ id, ...playOf(body), order: body.order }));
  const challenges = challengeReports
    .waiting(userKey)
    .map(({ id, body }) => ({ id, ...playOf(body), stars: body.star }));
  return [...practices, ...challenges];
}

/** Resolves once the backend has it, or after the first tries; it goes on trying by itself. Never rejects. */
export async function reportResult(
  { idx, gradeId, gradeType }: Travel,
  result: LevelResult,
  userKey: string | undefined,
): Promise<void> {
  const { order, stars = 0, rightAnswers, wrongAnswers, seconds } = result;
  const api = ApiServiceManager;
  try {
    if (order === undefined)
      await api.requestReportPveChallengeData(stars, idx, rightAnswers, wrongAnswers, seconds, userKey);
    else
      await api.requestReportPvePracticeData(
        gradeId,
        rightAnswers,
        idx,
        order,
        wrongAnswers,
        seconds,
        gradeType,
        userKey,
      );
  } catch (error) {
    tellFailure(result, error);
  }
}

const playOf = (body: ChallengeReport | PracticeReport) => ({
  gradeType: body.gradeType!,
  travelId: body.travelId!,
  rightAnswers: body.correctQuestionNumber,
  wrongAnswers: body.incorrectQuestionNumber,
  seconds: body.timeCost,
});

function tellFailure({ order }: LevelResult, error: unknown): void {
  if (order !== undefined) services.UpLoadKeywordLog?.(error, 'UserCenter->savePlayerPVEPracticeData()');
  else
    QZLog.error(
      LOG_TAG.UserCenter,
      'savePlayerPVEChallengeData()->',
      String(error),
      String((error as { reason?: unknown } | undefined)?.reason),
    );
}
