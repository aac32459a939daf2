import { wait } from '#engine';

const DAY = 86400;
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Clock and dates, in the device's time zone. Seconds and milliseconds count from 1970, universal time. */
export default class TimeUtil {
  /** Seconds that the server's clock is ahead of the device's. */
  static serverTimeDiff = 0;

  static GetNow(): number {
    return Math.floor(Date.now() / 1000) + TimeUtil.serverTimeDiff;
  }

  /** Milliseconds since 1 February 1970; stored values depend on that start. */
  static get timeSince1970(): number {
    return Date.now() - new Date(1970, 1, 1).getTime();
  }

  /** Milliseconds since 1 February 2009. */
  static get timeSince2009(): number {
    return Date.now() - new Date(2009, 1, 1).getTime();
  }

  /** Whether a time lies in the current month or later, months starting `nSecond` seconds after midnight. */
  static sameMonth(nTime: number, nSecond: number): boolean {
    const today = new Date((TimeUtil.GetNow() - nSecond) * 1000);
    const start = new Date(today.getFullYear(), today.getMonth(), 1).getTime() / 1000;
    return nTime >= Math.floor(start) + nSecond;
  }

  /** Whether a time lies on the current day, days starting `nSecond` seconds after midnight. */
  static sameDayByNow(nTime: number, nSecond: number): boolean {
    return TimeUtil.passedDays(nTime, TimeUtil.GetNow(), nSecond) === 0;
  }

  /** How many days began between two times, days starting `nSecondOffset` seconds after midnight. */
  static passedDays(nTime1: number, nTime2: number, nSecondOffset = 0): number {
    const zone = new Date().getTimezoneOffset() * 60;
    const day = (time: number) => Math.floor((time - zone - nSecondOffset) / DAY);
    return day(nTime2) - day(nTime1);
  }

  /** Now, as in "2024-3-5  9:7:4". */
  static getFormateDate(): string {
    const now = new Date();
    const date = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-');
    return `${date}  ${[now.getHours(), now.getMinutes(), now.getSeconds()].join(':')}`;
  }

  static getFormateDate2Mil(): string {
    return `${TimeUtil.getFormateDate()}:${new Date().getMilliseconds()}`;
  }

  /** Milliseconds as "hh:mm:ss", or "mm:ss" for length 2. Hours start again after 24. */
  static num2HMS(ts: number, length = 3): string {
    const { hour, min, sec } = TimeUtil.num2HMSObj(ts);
    return (length === 2 ? [min, sec] : [hour, min, sec]).map(twoDigits).join(':');
  }

  static num2HMSObj(ts: number): { hour: number; min: number; sec: number } {
    const seconds = ts / 1000;
    return {
      hour: Math.floor((seconds / 3600) % 24),
      min: Math.floor((seconds / 60) % 60),
      sec: Math.floor(seconds % 60),
    };
  }

  /** For a date text or milliseconds; a text that is no date is never today. */
  static isToday(str: string | number): boolean {
    return new Date(str).toDateString() === new Date().toDateString();
  }

  /** In the game's time, which stands still while the page is hidden. */
  static timeout(ms: number): Promise<void> {
    return wait(ms / 1000);
  }

  /** Fills the first run of each letter: year, Month, day, hour, minute, second, quarter and Split second. */
  static formatDate(fmt?: string | null, date?: Date | null): string {
    const at = date ?? new Date();
    const values: [RegExp, number][] = [
      [/y+/, at.getFullYear()],
      [/M+/, at.getMonth() + 1],
      [/d+/, at.getDate()],
      [/h+/, at.getHours()],
      [/m+/, at.getMinutes()],
      [/s+/, at.getSeconds()],
      [/q+/, Math.floor((at.getMonth() + 3) / 3)],
      [/S/, at.getMilliseconds()],
    ];
    const fill = (run: string, value: number) =>
      run.length === 1 ? `${value}` : `00${value}`.slice(-run.length);
    return values.reduce((text, [run, value]) => text.replace(run, (found) => fill(found, value)), fmt ?? '');
  }
}
