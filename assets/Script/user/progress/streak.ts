import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { readFlameRecords, reportFlameRecord, type Streak } from '../../net/api/rewards.ts';
import { inSession } from '../session/session.ts';
import type { UserModel } from '../UserModel.ts';
import type { FlameRecord } from './FlameModel.ts';

/** Days that count, on the device and in the backend's answers. */
const KEPT = 7;

/** A level or battle has ended: today counts as practised. A report that failed is sent again the next time. */
export async function recordPractice(child: UserModel): Promise<void> {
  const { flameModel } = child;
  if (!flameModel.isEnable()) return;
  if (!flameModel.hasTodayRecord()) flameModel.recordToday();
  else if (!flameModel.isReportDue) return;
  if (!child._isUserJoined) {
    LocalDataManager.Instance.setObjectValue(
      PLAYERPVEDATA.FlameRecords,
      flameModel.getRecords().slice(-KEPT),
    );
    return;
  }
  flameModel.isReportDue = false;
  await inSession(reportFlameRecord(KEPT), (streak) => {
    if (streak) takeStreak(child, streak);
    else flameModel.isReportDue = true;
  });
}

/** Rejects when the backend can't tell; the streak then stays as it was. */
export async function loadStreak(child: UserModel, days: number): Promise<void> {
  const { flameModel } = child;
  if (!flameModel.isEnable()) return;
  if (child._isUserJoined) {
    await inSession(readFlameRecords(days), (streak) => streak && takeStreak(child, streak));
  } else {
    const stored = LocalDataManager.Instance.getObjectValue<FlameRecord[]>(PLAYERPVEDATA.FlameRecords);
    flameModel.setRecords(Array.isArray(stored) ? stored : []);
  }
}

function takeStreak({ flameModel }: UserModel, { consecutiveDays, checkinDates = [] }: Streak): void {
  flameModel.consecutiveDays = consecutiveDays;
  flameModel.setRecords(checkinDates.filter(({ flag }) => flag));
}
