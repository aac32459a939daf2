/*
 * Runs the local data manager against the real storage module and checks both what its getters
 * give and what lies in the raw entries. The cases write through the shared `local` instance and
 * read the stored JSON back with `saved`. Whoever plays is decided by the registered services: a
 * case starts as the guest until `login` registers an account. Error lines reach `errors` through
 * the replaced host logger, so a case can also tell whether a fault was reported.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { ALLEVENTENUM } from '../events/AllEventEnum.ts';
import { eventCenter } from '../events/eventCenter.ts';
import { usePlatform } from '../platform.ts';
import { services } from '../services.ts';
import { travelTable } from '../TravelTable.ts';
import { EnumLocalDataScope, EnumLocalDataType, LocalDataManager } from './LocalDataManager.ts';
import type { PlayerSingleTravelData } from './PlayerSingleTravelData.ts';

const local = LocalDataManager.Instance;
const { Share } = EnumLocalDataScope;
const saved = (key: string) => JSON.parse(storage.getItem(key) ?? 'null');

function login(ucId: string): void {
  // The services proxy has no set trap, so these assignments land in `registered` and take
  // precedence over the fallbacks that describe a guest.
  services.isUserLogin = () => true;
  services.userModel = () => ({
    ucId,
    userToken: '',
    pvpModel: { CurSportsSeason: 0, CurSportsSeasonTime: 0 },
  });
}

let errors: string[];
beforeEach(() => {
  storage.clear();
  // Keys and deletions pass through the proxy to `registered`. With nothing registered,
  // `isUserLogin` answers false again, and no login leaks into the next case.
  for (const key of Object.keys(services)) delete services[key as keyof typeof services];
  errors = [];
  // Levels run from 0, fatal, so up to 1 keeps fatal and error lines and drops the debug line of
  // each `setSingleValue`.
  services.hostLog = (_tag, level, message) => void (level <= 1 && errors.push(message));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

describe('values', () => {
  it('read as the default of their key while empty, and are stored only on demand', () => {
    expect(local.getSingleValue('DanLevel')).toBe('3');
    expect(storage.getItem('User_Guest')).toBeNull();
    expect(local.getSingleValue('gold', true)).toBe('0');
    // Without a default there is nothing to store, even with the flag set: the next line finds
    // `gold` alone.
    expect(local.getSingleValue('unknown', true)).toBeUndefined();
    expect(saved('User_Guest')).toEqual({ gold: '0' });
    // An empty text is stored but counts as no value, so the read falls through to the default
    // '1'.
    local.setSingleValue('currentLevel', '');
    expect(local.getSingleValue('currentLevel')).toBe('1');
  });

  it('keep objects apart from texts', () => {
    const guide = { 51: 1 };
    local.setObjectValue('TopicGuide', guide);
    // The value lies in the user object as a nested object, not as JSON text inside JSON, because
    // `setField` parses the text again before writing.
    expect(saved('User_Guest')).toEqual({ TopicGuide: guide });
    const copy = local.getObjectValue<typeof guide>('TopicGuide');
    expect(copy).toEqual(guide);
    expect(copy).not.toBe(guide);
    local.setObjectValue('flag', false);
    // A stored false survives because its JSON text "false" isn't empty. "toString" gives
    // undefined because only the user object's own fields count, not inherited ones.
    expect([local.getObjectValue('flag'), local.getObjectValue('toString')]).toEqual([false, undefined]);
    // A shared entry is raw text under its own key: read as an object it is parsed to the number
    // 1, while the new-device check compares the text '1'.
    local.setSingleValue('AppStartCount', '1', Share);
    expect([local.getObjectValue('AppStartCount', Share), local.getIsNewDevice()]).toEqual([1, true]);
  });

  it('belong to whoever plays now', () => {
    local.setSingleValue('gold', '5');
    login('u1');
    local.setSingleValue('gold', '80');
    // The explicit type overrides the login: u1 is playing, yet the field goes to the guest. The
    // last argument has '[]' parsed into a list before it is stored.
    local.setLocalStorageData('FlameRecords', '[]', EnumLocalDataType.Guest, true);
    expect([saved('User_Guest'), saved('User_u1')]).toEqual([
      { gold: '5', FlameRecords: [] },
      { gold: '80' },
    ]);
  });

  it('are refused for a logged-in user without identifier, who would share them with others', () => {
    login('');
    local.setSingleValue('gold', '80');
    // Without an identifier there is no account key, so the write is dropped and the read gives an
    // empty object. An entry "User_" would be common to all such users.
    expect([local.getPlayerData(), storage.getItem('User_')]).toEqual([{}, null]);
    expect(errors.length).toBeGreaterThan(0);
  });
});

describe('played travels', () => {
  // There is no `practiceData`, so one practice must be built from the totals; the index 99 is
  // stale and must not be used.
  const stored = { travelId: 7, gradeType: 2, practiceCount: 1, practiceMaxScore: 9, star: 0, idx: 99 };

  it('take their index from the present table, and one practice from their totals', () => {
    // Travel 7 of grade type 2 gets index 2 * 10 = 20; any other travel is unknown to the table.
    vi.spyOn(travelTable, 'getTravelByTravelID').mockImplementation((gradeType, travelId) =>
      travelId === 7 ? ({ idx: gradeType * 10 } as never) : undefined,
    );
    const lost = { ...stored, travelId: 8, practiceData: [] };
    local.setSingleValue('travelDatas', JSON.stringify([stored, lost, { ...lost, travelId: 9 }]));
    const records = local.getPlayerPVEData();
    expect(records.get(20)).toMatchObject({
      travelId: 7,
      idx: 20,
      practiceData: [{ order: 1, practiceMaxScore: 9 }],
    });
    local.setPlayerPVEData(records);
    // The two unknown travels were kept under -1 and -2, so neither replaced the other, and
    // storing the map writes all three back in their old order.
    expect(JSON.parse(saved('User_Guest').travelDatas)).toMatchObject([
      { travelId: 7 },
      { travelId: 8, practiceData: [] },
      { travelId: 9 },
    ]);
  });

  it('read as none where the list is broken, with an error line', () => {
    local.setSingleValue('travelDatas', '[{');
    local.setSingleValue('PveBattle', '7');
    expect(local.getPlayerPVEData()).toEqual(new Map<number, PlayerSingleTravelData>());
    expect(local.getPlayerPVEBattleData()).toEqual([]);
    // Only '[{' fails to parse and is logged. '7' is valid JSON but no list, so it reads as empty
    // without an error line.
    expect(errors).toHaveLength(1);
  });
});

it('moves the entries of older versions once, without losing what is readable', () => {
  local.init();
  storage.setItem('RatingInfo', '{"grade":2}');
  eventCenter.emit(ALLEVENTENUM.LocalDataMigration);
  // Without a "gold" entry the move doesn't start, and `RatingInfo` stays where it is for the
  // second attempt.
  expect(storage.getItem('User_Guest')).toBeNull();
  // The text '0' isn't empty, so a balance of nothing still starts the move. The broken
  // `GuideStep` is left out of the result, but its old entry is removed as well.
  for (const [key, text] of Object.entries({ gold: '0', GuideStep: '{broken', travelDatas: '[]' })) {
    storage.setItem(key, text);
  }
  // Written before the move, to show that the moved values are merged into the user's object and
  // don't replace it.
  local.setSingleValue('FlameGuide', '1');
  eventCenter.emit(ALLEVENTENUM.LocalDataMigration);
  expect(saved('User_Guest')).toEqual({
    FlameGuide: '1',
    gold: '0',
    travelDatas: '[]',
    RatingInfo: { grade: 2 },
  });
  expect([storage.getItem('gold'), storage.getItem('GuideStep')]).toEqual([null, null]);
});

it("uses the host's store only in the web build inside the host app", async () => {
  const kept = new Map<string, string>();
  services.operationNativeValue = async (operation, key, value) => {
    if (operation === 'Save') kept.set(key, value);
    return { data: { value: kept.get(key) } };
  };
  await local.setNativeValue('ABTag', '"ABTag_3"');
  expect(kept.size).toBe(0);
  usePlatform({ kind: 'web', insideHostApp: true });
  await local.setNativeValue('ABTag', '"ABTag_3"');
  // The saved JSON text comes back parsed. The unknown key has no value, which is read as an empty
  // text, fails to parse and ends as undefined.
  expect([await local.getNativeValue('ABTag'), await local.getNativeValue('other')]).toEqual([
    'ABTag_3',
    undefined,
  ]);
  // A reply whose value is already an object must be passed on without parsing it again.
  services.operationNativeValue = async () => ({ data: { value: { LEVEL_HAND: true } } });
  expect(await local.getNativeValue('GuideStep')).toEqual({ LEVEL_HAND: true });
  // The platform outlives a case and `beforeEach` doesn't reset it.
  usePlatform({ kind: 'native', insideHostApp: false });
});
