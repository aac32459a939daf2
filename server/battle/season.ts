import { DAY, startOfDay, timeText } from '../clock.ts';
import type { Settings } from '../settings.ts';

const MONTHS = 3;

/** Seasons last three months and follow each other without a gap. */
export function seasonAt(time: number, settings: Settings) {
  const month = monthOf(timeText(time, settings.timeZoneOffset));
  return Math.max(1, Math.floor((month - monthOf(settings.firstSeason)) / MONTHS) + 1);
}

export function seasonTimes(season: number, settings: Settings) {
  const first = monthOf(settings.firstSeason) + (season - 1) * MONTHS;
  const start = (month: number) =>
    startOfDay(Date.UTC(Math.floor(month / 12), month % 12) / DAY, settings.timeZoneOffset);
  return { start: start(first), end: start(first + MONTHS) - 1000 };
}

/** Months since the year 0, from a text that begins "2026-09". */
const monthOf = (text: string) => Number(text.slice(0, 4)) * 12 + Number(text.slice(5, 7)) - 1;
