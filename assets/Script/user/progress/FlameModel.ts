import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import {
  BuinessFunctionEnum,
  BusinessFunctionSwitchManager,
} from '../../net/config/BusinessFunctionSwitchManager.ts';

/** A day of practice, by the moment of the practice. */
export interface FlameRecord {
  flag: boolean;
  time: number;
}

export enum Week {
  Sunday = 0,
  Monday = 1,
  Tuesday = 2,
  Wednesday = 3,
  Thursday = 4,
  Friday = 5,
  Saturday = 6,
}

export const ONE_DAY_MS = 86_400_000;
const WINDOW = 7;

/** On how many days in a row the child has practised. */
export class FlameModel {
  /** For a logged-in child: the backend's count, and the days of which it still has to hear. */
  consecutiveDays = 0;
  /** When the backend was told last, in this run of the game. */
  reportedAt = 0;
  /** Oldest first. */
  private records: FlameRecord[] = [];

  setRecords(records: readonly FlameRecord[]): void {
    this.records = [...records];
    this.sortRecords();
  }

  recordToday(): void {
    this.addDay(Date.now());
  }

  /** A day of practice that the backend hasn't counted yet. */
  addDay(time: number): void {
    if (this.records.some((day) => this.isSameDay(day.time, time))) return;
    const last = this.records.at(-1)?.time ?? 0;
    if (time > last)
      this.consecutiveDays = this.isSameDay(last + ONE_DAY_MS, time) ? this.consecutiveDays + 1 : 1;
    this.records.push({ flag: true, time });
    this.sortRecords();
  }

  sortRecords(): void {
    this.records.sort((a, b) => a.time - b.time);
  }

  getRecords(): FlameRecord[] {
    return [...this.records];
  }

  hasTodayRecord(): boolean {
    return this.records.some(({ time }) => this.isToday(time));
  }

  /** The popup has shown today's flame by itself. */
  isOpenedToday(): boolean {
    const text = LocalDataManager.Instance.getSingleValue(PLAYERPVEDATA.FlameLastOpenTime);
    const time = Number.parseInt(text ?? '', 10);
    return !!time && this.isToday(time);
  }

  hasUnhandledOfToday(): boolean {
    return this.hasTodayRecord() && !this.isOpenedToday();
  }

  isEnable(): boolean {
    return BusinessFunctionSwitchManager.Instance.isBusinessFunctionEnable(BuinessFunctionEnum.Flame);
  }

  /** One record for each of the last seven days, oldest first. */
  getRecent7DayRecords(): FlameRecord[] {
    const latest = this.records.slice(-WINDOW);
    const midnight = new Date().setHours(0, 0, 0, 0);
    return Array.from({ length: WINDOW }, (_, day) => {
      const start = midnight - (WINDOW - 1 - day) * ONE_DAY_MS;
      const practice = latest.findLast(({ time }) => time >= start && time < start + ONE_DAY_MS);
      return practice ? { flag: true, time: practice.time } : { flag: false, time: start };
    });
  }

  /** The days in a row that the child sees. */
  getValidDays(): number {
    return services.isUserLogin() ? this.consecutiveDays : this.countDays();
  }

  isSameDay(first: number, second: number): boolean {
    return new Date(first).toDateString() === new Date(second).toDateString();
  }

  isToday(time: number): boolean {
    return this.isSameDay(Date.now(), time);
  }

  /** The run that ends today or yesterday; records of later days come from a clock that was set back. */
  private countDays(): number {
    const now = Date.now();
    const end = this.records.findLastIndex(
      ({ time }) => this.isSameDay(time, now) || this.isSameDay(time, now - ONE_DAY_MS),
    );
    let days = end < 0 ? 0 : 1;
    for (let i = end; i > 0; i--, days++) {
      if (!this.isSameDay(this.records[i - 1]!.time + ONE_DAY_MS, this.records[i]!.time)) break;
    }
    return days;
  }
}
