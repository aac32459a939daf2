import { eventCenter } from '../../data/events/eventCenter.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { currentKey, GUEST_KEY } from '../../data/storage/userObjects.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { dayReports, readFlameRecords, reportFlameRecord, type Streak } from '../../net/api/rewards.ts';
import { inSession } from '../session/session.ts';
import type { UserModel } from '../UserModel.ts';
import { type FlameRecord, ONE_DAY_MS } from './FlameModel.ts';

/** Days that count, on the device and in the backend's answers. */
const KEPT = 7;
/** Milliseconds until the backend hears of practice again: by its clock and time zone another day may have begun. */
const PAUSE = 3_600_000;

/** A level or battle has ended: today counts as practised, if not before; for an account also after it was left. */
export async function recordPractice(child: UserModel, owner = currentKey()): Promise<void> {
  const { flameModel } = child;
  if (!flameModel.isEnable()) return;
  if (owner !== currentKey() && owner !== GUEST_KEY) {
    await reportFlameRecord(KEPT, owner);
    return;
  }
  if (!child._isUserJoined) addStoredDays(child);
  const isTold = !child._isUserJoined || Math.abs(Date.now() - flameModel.reportedAt) < PAUSE;
  if (flameModel.hasTodayRecord() && isTold) return;
  flameModel.recordToday();
  eventCenter.emit('StreakChanged');
  if (child._isUserJoined) {
    flameModel.reportedAt = Date.now();
    follow(child);
    await reportFlameRecord(KEPT);
  } else
    LocalDataManager.Instance.setObjectValue(
      PLAYERPVEDATA.FlameRecords,
      flameModel.getRecords().slice(-KEPT),
    );
}

/** Rejects when the backend can't tell; the streak then stays as it was. */
export async function loadStreak(child: UserModel, days: number, isQuiet = false): Promise<void> {
  if (!child.flameModel.isEnable()) return;
  if (child._isUserJoined) {
    follow(child);
    await inSession(readFlameRecords(days, isQuiet), (streak) => streak && takeStreak(child, streak));
  } else child.flameModel.setRecords(guestDays());
}

function guestDays(): FlameRecord[] {
  const stored = LocalDataManager.Instance.getObjectValue<FlameRecord[]>(PLAYERPVEDATA.FlameRecords);
  return Array.isArray(stored) ? stored : [];
}

/** The king battle alone hasn't loaded the guest's days, which it would overwrite. */
function addStoredDays({ flameModel }: UserModel): void {
  const days = flameModel.getRecords();
  const known = new Set(days.map(({ time }) => time));
  flameModel.setRecords([...days, ...guestDays().filter(({ time }) => !known.has(time))]);
}

/** The backend's answers to reports of practice are about this child, however late they come. */
function follow(child: UserModel): void {
  dayReports.onTaken = (streak) => streak && takeStreak(child, streak);
}

/**
 * A whole week of the backend's ends with its today, which a device with a wrong clock calls by another date. Abroad it may
 * have another date too, but there the times are right.
 */
function byOwnCalendar(days: FlameRecord[]): FlameRecord[] {
  const today = days.at(-1);
  if (!today || days.length < KEPT) return days;
  const lead = Math.round(leadOver(today) / ONE_DAY_MS);
  return days.map(({ flag, time }) => ({ flag, time: time + lead * ONE_DAY_MS }));
}

/** Milliseconds, roughly, by which the device is ahead of the backend's today. */
function leadOver({ flag, time }: FlameRecord): number {
  const now = Date.now();
  // A day without practice has the time of its noon.
  if (!flag) return now - time;
  if (now >= time && now < time + ONE_DAY_MS) return 0;
  const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0);
  return midnight(now) - midnight(time);
}

/** Days that the backend hasn't heard of yet count beside those that it tells. */
function takeStreak({ flameModel }: UserModel, { consecutiveDays, checkinDates = [] }: Streak): void {
  flameModel.setRecords(byOwnCalendar(checkinDates).filter(({ flag }) => flag));
  flameModel.consecutiveDays = consecutiveDays;
  for (const { madeAt } of dayReports.waiting()) flameModel.addDay(madeAt);
  eventCenter.emit('StreakChanged');
}
