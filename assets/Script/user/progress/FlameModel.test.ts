/*
 * Checks how days of practice are counted, shown, stored and reported, with the clock held at one
 * noon. The first tests feed records straight to the model; the later ones go through
 * recordPractice and loadStreak, with storage for a guest and a mocked request for a joined child.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { registered } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { UserModel } from '../UserModel.ts';
import { FlameModel, ONE_DAY_MS } from './FlameModel.ts';
import { loadStreak, recordPractice } from './streak.ts';

/**
 * Months count from zero, so this is 16 June. From noon, a clock change of an hour can't push a
 * shifted time onto another date.
 */
const NOON = new Date(2027, 5, 16, 12).getTime();
/**
 * Negative numbers give days to come: -3 is 19 June.
 */
const daysAgo = (...days: number[]) => days.map((day) => ({ flag: true, time: NOON - day * ONE_DAY_MS }));

beforeEach(() => {
  vi.useFakeTimers({ now: NOON, toFake: ['Date'] });
  storage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  registered.isUserLogin = undefined;
});

// For [0, -3] the search from the end skips 19 June and finds today at index 0, so the count is 1.
// For [0, 0] the second record isn't a day after the first, so the loop stops at 1.
it.each([
  ['nothing', [], 0],
  ['three days up to yesterday', [3, 2, 1], 3],
  ['three days and today', [3, 2, 1, 0], 4],
  ['two days ago', [2], 0],
  ['a day left out', [2, 0], 1],
  ['twice today', [0, 0], 1],
  ['today, and a day to come', [0, -3], 1],
  ['only days to come', [-3], 0],
])('counts a guest’s days in a row: %s', (_, days, count) => {
  const streak = new FlameModel();
  streak.setRecords(daysAgo(...days));
  expect(streak.getValidDays()).toBe(count);
});

it('shows the last seven days, oldest first', () => {
  const streak = new FlameModel();
  // The window holds 10 to 16 June: the records of 8 June and of tomorrow fall outside, and the
  // two of 14 June fill one place.
  streak.setRecords(daysAgo(8, 6, 2, 2, 0, -1));
  expect(streak.getRecent7DayRecords().map(({ flag }) => flag)).toEqual([
    true,
    false,
    false,
    false,
    true,
    false,
    true,
  ]);
});

describe('a day of practice', () => {
  const send = vi.fn<NetworkModuleBase['sendRequest']>();
  const reports = () => send.mock.calls.filter(([endpoint]) => endpoint === HttpAPI.reportFlameRecord).length;
  let child: UserModel;
  beforeEach(() => {
    vi.spyOn(console, 'debug').mockImplementation(() => {});
    tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: send });
    // Drops the calls and the answer left by the test before, as all share one mock.
    send.mockReset();
    child = new UserModel();
  });

  it('stays on the device for a guest, the newest seven', async () => {
    child.flameModel.setRecords(daysAgo(9, 8, 7, 6, 5, 4, 3, 2, 1));
    await recordPractice(child);
    await recordPractice(child);
    const again = new UserModel();
    await loadStreak(again, 7);
    expect(again.flameModel.getRecords()).toEqual(daysAgo(6, 5, 4, 3, 2, 1, 0));
  });

  it('adds to those of a guest whose home wasn’t loaded', async () => {
    LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.FlameRecords, daysAgo(2, 1));
    // The child's model is still empty here; saving it without the stored days would leave today
    // alone.
    await recordPractice(child);
    await loadStreak(child, 7);
    expect(child.flameModel.getRecords()).toEqual(daysAgo(2, 1, 0));
  });

  it('is reported once', async () => {
    child._isUserJoined = true;
    // The last entry has its flag unset, and only the two flagged days are expected in the model.
    const checkinDates = [...daysAgo(1, 0), { flag: false, time: 1 }];
    send.mockResolvedValue({ code: 'SUCCESS', data: { consecutiveDays: 2, checkinDates } });
    await recordPractice(child);
    await recordPractice(child);
    expect([child.flameModel.consecutiveDays, child.flameModel.getRecords(), reports()]).toEqual([
      2,
      daysAgo(1, 0),
      1,
    ]);
  });

  it('is not forgotten when the backend can’t tell', async () => {
    child._isUserJoined = true;
    child.flameModel.setRecords(daysAgo(0));
    send.mockRejectedValue('SERVER_ERROR');
    await expect(loadStreak(child, 7)).rejects.toBe('SERVER_ERROR');
    expect(child.flameModel.getRecords()).toEqual(daysAgo(0));
  });
});
