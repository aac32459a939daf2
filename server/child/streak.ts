import { DAY, dayOf, startOfDay } from '../clock.ts';
import type { Database } from '../store/store.ts';

/** Marks the days of the given times as days of practice; a day that is marked already keeps its time. */
export async function checkIn(
  database: Database,
  accountId: string,
  times: number[],
  timeZoneOffset: number,
) {
  if (times.length === 0) return;
  const days = new Map(times.map((time) => [dayOf(time, timeZoneOffset), time]));
  await database
    .insertInto('checkin')
    .values([...days].map(([day, time]) => ({ accountId, day, time })))
    .onConflict((conflict) => conflict.columns(['accountId', 'day']).doNothing())
    .execute();
}

/** The latest days, oldest first, and how many days in a row lead up to today or yesterday. */
export async function streakOf(
  database: Database,
  accountId: string,
  size: number,
  now: number,
  timeZoneOffset: number,
) {
  const rows = await database
    .selectFrom('checkin')
    .select(['day', 'time'])
    .where('accountId', '=', accountId)
    .orderBy('day', 'desc')
    .execute();
  const times = new Map(rows.map((row) => [row.day, row.time]));
  const today = dayOf(now, timeZoneOffset);
  let consecutiveDays = 0;
  for (let day = times.has(today) ? today : today - 1; times.has(day); day--) consecutiveDays++;
  const checkinDates = Array.from({ length: size }, (_, i) => {
    const day = today - size + 1 + i;
    const time = times.get(day);
    return { flag: time !== undefined, time: time ?? startOfDay(day, timeZoneOffset) + DAY / 2 };
  });
  return { consecutiveDays, checkinDates };
}
