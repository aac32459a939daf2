export const MINUTE = 60_000;
export const HOUR = 60 * 60 * 1000;
export const DAY = 24 * HOUR;

/** Days since 1970 by the children's calendar. */
export const dayOf = (time: number, timeZoneOffset: number) =>
  Math.floor((time + timeZoneOffset * HOUR) / DAY);

/** When that day begins. */
export const startOfDay = (day: number, timeZoneOffset: number) => day * DAY - timeZoneOffset * HOUR;

/** "2027-03-05 09:07:04" on the children's clocks. */
export const timeText = (time: number, timeZoneOffset: number) =>
  new Date(time + timeZoneOffset * HOUR).toISOString().slice(0, 19).replace('T', ' ');

/** What `timeText` wrote, as a time again; nothing for anything else. */
export function timeOfText(text: unknown, timeZoneOffset: number): number | undefined {
  if (typeof text !== 'string' || !/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(text)) return undefined;
  const time = Date.parse(`${text.replace(' ', 'T')}Z`) - timeZoneOffset * HOUR;
  return Number.isNaN(time) ? undefined : time;
}
