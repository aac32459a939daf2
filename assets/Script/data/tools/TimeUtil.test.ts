/*
 * Tests the clock and date functions, and the loading of the season, against a clock fixed at 5
 * March 2024, 09:07:04.056 local time. Expected moments are built from local date parts, so the
 * results don't depend on the machine's time zone.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CommonRes } from '../CommonRes.ts';
import { services } from '../services.ts';
import TimeUtil from './TimeUtil.ts';

const HOUR = 3600;
/**
 * Months count from 0 here, so 2 is March.
 */
const seconds = (...parts: [number, number, number, number?, number?, number?]) =>
  new Date(...parts).getTime() / 1000;

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 2, 5, 9, 7, 4, 56) }));
afterEach(() => void vi.useRealTimers());

describe('times', () => {
  it('are written by pattern', () => {
    const texts: [string, string][] = [
      ['yyyy-MM-dd hh:mm:ss', '2024-03-05 09:07:04'],
      ['yyyy/MM', '2024/03'],
      ['yy q S', '24 1 56'],
      ['', ''],
    ];
    for (const [pattern, text] of texts) expect(TimeUtil.formatDate(pattern)).toBe(text);
    expect(TimeUtil.getFormateDate2Mil()).toBe('2024-3-5  9:7:4:56');
    // 360,061 seconds are 100 hours, 1 minute and 1 second; hours start again after 24, which
    // leaves 4. Length 2 drops the hour of 1:02:03 altogether.
    expect([TimeUtil.num2HMS(59_999), TimeUtil.num2HMS(360_061_000), TimeUtil.num2HMS(3_723_000, 2)]).toEqual(
      ['00:00:59', '04:01:01', '02:03'],
    );
  });

  it('belong to days and months that may start later than midnight', () => {
    const [late, midnight] = [seconds(2024, 2, 4, 23, 59, 59), seconds(2024, 2, 5)];
    // With days starting at one o'clock, midnight still belongs to 4 March, so no new day has
    // begun.
    expect([TimeUtil.passedDays(late, midnight), TimeUtil.passedDays(late, midnight, HOUR)]).toEqual([1, 0]);
    expect([4, 5].map((hour) => TimeUtil.sameDayByNow(seconds(2024, 2, 5, hour), 5 * HOUR))).toEqual([
      false,
      true,
    ]);
    // 31 February rolls over to 2 March and so lies in the current month.
    expect([29, 31].map((day) => TimeUtil.sameMonth(seconds(2024, 1, day), 0))).toEqual([false, true]);
    expect([Date.now() - 1000, new Date().toDateString(), '2024-03-04', 'x'].map(TimeUtil.isToday)).toEqual([
      true,
      true,
      false,
      false,
    ]);
  });
});

it('takes the season from the server, and makes none up where there is no answer', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const pvpModel = { CurSportsSeason: 9, CurSportsSeasonTime: 9 };
  services.userModel = () => ({ ucId: '', userToken: '', pvpModel });
  const after = async (answer: Promise<{ data?: { currentSeason?: number; seasonCountdown?: number } }>) => {
    services.seasonInfo = () => answer;
    await CommonRes.Instance.loadPVPSeasonInfo();
    return [pvpModel.CurSportsSeason, pvpModel.CurSportsSeasonTime];
  };
  // The three answers share one model, so their order matters. A season of 0 is kept as a real
  // value, a failed request leaves the values before it, and an answer without data sets 1 and 20.
  expect(await after(Promise.resolve({ data: { currentSeason: 0, seasonCountdown: 7 } }))).toEqual([0, 7]);
  expect(await after(Promise.reject(new Error('offline')))).toEqual([0, 7]);
  expect(await after(Promise.resolve({}))).toEqual([1, 20]);
});
