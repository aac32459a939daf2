import { daysInARow } from '../child/streak.ts';
import { dayOf, startOfDay, timeText } from '../clock.ts';
import type { ChildCall } from '../endpoint.ts';

/** Coins for the days of a round, and for having come on all of them. */
const dayCoins = [10, 10, 20, 20, 30, 30, 50];
const roundCoins = 100;

export const ACTIVITY = 'sign-in-round';

/** A child's own round: it begins with the first sign-in and goes on with the next one, whenever that is. */
export interface Round {
  /** Days since 1970 on which the child signed in. */
  days: number[];
  /** Full rounds whose award hasn't been fetched. */
  awardsDue: number;
}

export const nobodyYet: Round = { days: [], awardsDue: 0 };

const todayOf = ({ now, settings }: ChildCall) => dayOf(now, settings.timeZoneOffset);

const isFull = ({ days }: Round) => days.length >= dayCoins.length;
const isSigned = ({ days }: Round, today: number) => days.some((day) => day >= today);
/** The day after a full round begins the next. */
const roundOn = (round: Round, today: number) =>
  isFull(round) && !isSigned(round, today) ? { ...round, days: [] } : round;

export type SignInRecord = ReturnType<typeof signInRecord>;

export function signInRecord(call: ChildCall, kept: Round) {
  const { timeZoneOffset } = call.settings;
  const today = todayOf(call);
  const round = roundOn(kept, today);
  const { days, awardsDue } = round;
  const isDone = isSigned(round, today);
  const dateOf = (index: number) => {
    const day = days[index] ?? today + Number(isDone) + index - days.length;
    return timeText(startOfDay(day, timeZoneOffset), timeZoneOffset).slice(0, 10);
  };
  const stateOf = (index: number) => {
    if (index < days.length) return 'SIGNED_IN';
    return index === days.length && !isDone ? 'NOT_SIGN_IN' : 'CANT_SIGN_IN';
  };
  return {
    totalCount: dayCoins.length,
    rewardCount: dayCoins.length,
    // An award that waits stays in sight, also beside the next round.
    userAccumulatedCount: awardsDue > 0 ? dayCoins.length : days.length,
    userConsecutiveCount: daysInARow(today, (day) => kept.days.includes(day)),
    startDate: dateOf(0),
    endDate: dateOf(dayCoins.length - 1),
    totalAwardAvailable: true,
    totalAwardReceived: isFull(round) && awardsDue === 0,
    totalAwardDetail: [{ code: 'coin', count: roundCoins }],
    day: dayCoins.map((count, dayIndex) => ({
      dayIndex,
      date: dateOf(dayIndex),
      signInStatus: stateOf(dayIndex),
      awardReceived: dayIndex < days.length,
      awardDetail: [{ code: 'coin', count }],
    })),
  };
}

/** The round with today signed, and the coins that it pays; none when that isn't the day that is due. */
export function signDay(call: ChildCall, kept: Round, dayIndex: number) {
  const today = todayOf(call);
  const round = roundOn(kept, today);
  if (isSigned(round, today) || dayIndex !== round.days.length) return { round, coins: 0 };
  const signed = { ...round, days: [...round.days, today] };
  const awardsDue = round.awardsDue + Number(isFull(signed));
  return { round: { ...signed, awardsDue }, coins: dayCoins[dayIndex]! };
}

/** The award for a full round, which is paid once. */
export const receiveAward = (round: Round) =>
  round.awardsDue > 0
    ? { round: { ...round, awardsDue: round.awardsDue - 1 }, coins: roundCoins }
    : { round, coins: 0 };
