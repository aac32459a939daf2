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

/** How many marked days in a row lead up to today, or to yesterday while today can still be marked. */
export function daysInARow(today: number, isMarked: (day: number) => boolean) {
  let days = 0;
  for (let day = isMarked(today) ? today : today - 1; isMarked(day); day--) days++;
  return days;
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
  const consecutiveDays = daysInARow(today, (day) => times.has(day));
  const checkinDates = Array.from({ length: size }, (_, i) => {
    const day = today - size + 1 + i;
    const time = times.get(day);
    return { flag: time !== undefined, time: time ?? startOfDay(day, timeZoneOffset) + DAY / 2 };
  });
  return { consecutiveDays, checkinDates };
}
