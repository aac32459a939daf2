import type { Documents } from '../child/documents.ts';
import { daysInARow } from '../child/streak.ts';
import { dayOf, startOfDay, timeText } from '../clock.ts';
import type { ChildCall } from '../endpoint.ts';

/** Coins for the days of a week, and for having come on all of them. */
const dayCoins = [10, 10, 20, 20, 30, 30, 50];
const weekCoins = 100;
/** 1 January 1970 was a Thursday. */
const MONDAY = 3;

type State = NonNullable<Documents['signIn'][string]>;

export const nobodyYet: State = { days: {}, received: [] };

/** Every week from Monday on is a sign-in activity of its own. */
export function runningWeek({ now, settings }: Pick<ChildCall, 'now' | 'settings'>) {
  const today = dayOf(now, settings.timeZoneOffset);
  const dayIndex = (today + MONDAY) % 7;
  const monday = today - dayIndex;
  return { activityId: `sign-in-${monday}`, monday, dayIndex };
}

export function signInRecord(call: ChildCall, state: State) {
  const { timeZoneOffset } = call.settings;
  const { monday, dayIndex: today } = runningWeek(call);
  const dateOf = (index: number) =>
    timeText(startOfDay(monday + index, timeZoneOffset), timeZoneOffset).slice(0, 10);
  const signed = (index: number) => String(index) in state.days;
  return {
    totalCount: dayCoins.length,
    rewardCount: dayCoins.length,
    userAccumulatedCount: Object.keys(state.days).length,
    userConsecutiveCount: daysInARow(today, signed),
    startDate: dateOf(0),
    endDate: dateOf(dayCoins.length - 1),
    totalAwardAvailable: true,
    totalAwardReceived: state.received.includes('accumulated'),
    totalAwardDetail: [{ code: 'coin', count: weekCoins }],
    day: dayCoins.map((count, dayIndex) => ({
      dayIndex,
      date: dateOf(dayIndex),
      signInStatus: signed(dayIndex) ? 'SIGNED_IN' : dayIndex === today ? 'NOT_SIGN_IN' : 'CANT_SIGN_IN',
      awardReceived: signed(dayIndex),
      awardDetail: [{ code: 'coin', count }],
    })),
  };
}

/** The week with today signed, and the coins that it pays; none when today was signed before. */
export function signToday(state: State, today: number, now: number) {
  if (String(today) in state.days) return { state, coins: 0 };
  return { state: { ...state, days: { ...state.days, [today]: now } }, coins: dayCoins[today]! };
}

/** The award for a full week, which is paid once. */
export function receiveWeek(state: State) {
  const due = Object.keys(state.days).length >= dayCoins.length && !state.received.includes('accumulated');
  return due
    ? { state: { ...state, received: [...state.received, 'accumulated'] }, coins: weekCoins }
    : { state, coins: 0 };
}
