import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { currentKey, readObject, writeObject } from '../../data/storage/userObjects.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { LevelResult } from './levelResult.ts';

/** Under the account: results that the backend hasn't taken yet, oldest first. */
const UNSENT = 'unsentLevelResults';
/** The backend will never take such a report. */
const MALFORMED = 'BAD_REQUEST';

/** One run of reports for each account. */
const sending = new Map<string, Promise<void>>();

export function unsentResults(userKey = currentKey()): LevelResult[] {
  const results = readObject(userKey)[UNSENT];
  return Array.isArray(results) ? results : [];
}

/** Keeps an account's result on the device until the backend has it. Resolves after its report; never rejects. */
export async function reportResult(result: LevelResult): Promise<void> {
  const userKey = currentKey();
  if (!userKey) {
    await tryReport(result);
    return;
  }
  keep(userKey, [...unsentResults(userKey), result]);
  await sendResults();
}

/** Reports all that the backend hasn't of whoever plays. Never rejects. */
export async function sendResults(): Promise<void> {
  const userKey = currentKey();
  if (!userKey || !unsentResults(userKey).length) return;
  const run = sending.get(userKey) ?? sendAll(userKey);
  sending.set(userKey, run);
  await run;
}

async function sendAll(userKey: string): Promise<void> {
  let refused = 0;
  const next = () => (userKey === currentKey() ? unsentResults(userKey)[refused] : undefined);
  for (let result = next(); result; result = next()) {
    const outcome = await tryReport(result);
    if (outcome === 'unreachable') break;
    if (outcome === 'refused') refused++;
    else keep(userKey, unsentResults(userKey).toSpliced(refused, 1));
  }
  sending.delete(userKey);
}

async function tryReport(result: LevelResult): Promise<'done' | 'refused' | 'unreachable'> {
  try {
    await report(result);
    return 'done';
  } catch (error) {
    tellFailure(result, error);
    if (error === MALFORMED) return 'done';
    // A text is the backend's own answer, or this game's: other results may fare better.
    return typeof error === 'string' ? 'refused' : 'unreachable';
  }
}

async function report(result: LevelResult): Promise<void> {
  const { gradeType, travelId, order, stars = 0, rightAnswers, wrongAnswers, seconds } = result;
  const travel = travelTable.getTravelByTravelID(gradeType, travelId);
  if (!travel) throw 'the level map has no such travel';
  const { idx, gradeId } = travel;
  if (order === undefined)
    await ApiServiceManager.requestReportPveChallengeData(stars, idx, rightAnswers, wrongAnswers, seconds);
  else
    await ApiServiceManager.requestReportPvePracticeData(
      gradeId,
      rightAnswers,
      idx,
      order,
      wrongAnswers,
      seconds,
      gradeType,
    );
}

function keep(userKey: string, results: LevelResult[]): void {
  writeObject(userKey, { ...readObject(userKey), [UNSENT]: results.length ? results : undefined });
}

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
