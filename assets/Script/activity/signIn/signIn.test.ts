/*
 * Plays sign-ins on a staged home page, from the tap in the popup to the coins in the user's
 * account. The backend is replaced at `SignService`: `known` is what it would tell, and the mocked
 * `readSignInfo` builds a fresh model from it at each call, so a test moves the days on by
 * assigning to `known`. `open` sets the manager, the coins and the popup to a known start. Tests
 * that mock the list of running activities also mock the login, and undo that at their end.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Grade } from '../../data/grades.ts';
import { PopupResPath, ResourcesPath } from '../../data/paths.ts';
import { registered } from '../../data/services.ts';
import { HomeStage } from '../../home/testing/HomeStage.ts';
import { loadPopups } from '../../user/settings/testing/parent.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { CompoundADManager } from '../CompoundADManager.ts';
import { SignInStatus, SignModel, type SignRecord } from './SignModel.ts';
import { SignService } from './SignService.ts';

const { SIGNED_IN, NOT_SIGN_IN, CANT_SIGN_IN } = SignInStatus;
const service = SignService.getInstance();
const manager = CompoundADManager.Instance;

/** So many days are signed, and today may be. */
const week = (signed: number, isToday = true): SignRecord => ({
  rewardCount: 7,
  userAccumulatedCount: signed,
  totalAwardAvailable: true,
  totalAwardDetail: [{ code: 'coin', count: 100 }],
  day: Array.from({ length: 7 }, (_, dayIndex) => ({
    dayIndex,
    signInStatus: dayIndex < signed ? SIGNED_IN : dayIndex === signed && isToday ? NOT_SIGN_IN : CANT_SIGN_IN,
    awardReceived: dayIndex < signed,
    awardDetail: [{ code: 'coin', count: 3 }],
  })),
});

let home: HomeStage;
let known: SignRecord;

beforeAll(() => loadPopups(ResourcesPath.PageHomeMenu, PopupResPath.SignPopup));
beforeEach(async () => {
  home = new HomeStage();
  await home.enter(Grade.Preschool, 0);
  vi.spyOn(service, 'readSignInfo').mockImplementation(async (id) => new SignModel(id, known));
});

async function open(record: SignRecord): Promise<void> {
  known = record;
  // The manager is shared by all tests, so its state is set anew and not taken over from the test
  // before.
  manager.signActivityIDs = ['week'];
  manager.signModel = new SignModel('week', record);
  // From 0, so that the final number is exactly what was paid.
  UserCenter.Instance.userModel.Gold = 0;
  PopupManager.Instance.Popup(PopupResPath.SignPopup, 'SignPopup');
  await home.stage.until(() => PopupManager.Instance.isPopupHas('SignPopup'));
  await home.stage.advance(0.6);
}

it.each([
  ['the backend answers', {}],
  ['its answer gets lost', undefined],
])('pays a day once, however often it is tapped, when %s', async (_, answer) => {
  await open(week(2));
  const sign = vi.spyOn(service, 'sign').mockImplementation(async () => {
    // The day is signed in both cases and only the answer differs. Where it gets lost, the popup
    // learns of the signing from the list that it reads next.
    known = week(3, false);
    return answer;
  });
  for (let taps = 0; taps < 3; taps++) await home.stage.tap('signBtn');
  await home.stage.advance(5);
  // One call for day index 2 and the 3 coins of a single day, despite three taps.
  expect([sign.mock.calls, UserCenter.Instance.userModel.Gold]).toEqual([[['week', 2]], 3]);
  // Day index 2 belongs to the third cell and reads as the third day.
  expect(home.text('SignItem3/content/day')).toBe('第三天');
  expect(home.stage.find('SignItem3/gotMask').active).toBe(true);
  expect(home.toasts.at(-1)).toBe('您已签到,明天再来');
});

it('tells of the badge that its coins have reached, once they have landed', async () => {
  const told = vi.fn();
  const { AchievementDataManager } = registered;
  registered.AchievementDataManager = { checkHaveAchievementReward: told } as never;
  await open(week(2));
  const answer = { data: { coins: 3, achievements: [{ achievementId: 1 }] } };
  vi.spyOn(service, 'sign').mockResolvedValue(answer);
  await home.stage.tap('signBtn');
  await home.stage.until(() => told.mock.calls.length, 8);
  // The coins are read as soon as the badge is told of, so they must have arrived before it.
  expect([told.mock.calls, UserCenter.Instance.userModel.Gold]).toEqual([[[answer]], 3]);
  // Put back for the tests that follow, which share this registry.
  registered.AchievementDataManager = AchievementDataManager!;
});

it('asks which sign-in runs when it is opened', async () => {
  // `open` sets the id `week`; signing `next` below proves that the popup asked again when it
  // started.
  vi.spyOn(service, 'readActivityIDS').mockResolvedValue(['next']);
  vi.spyOn(UserCenter.Instance, 'isUserLogin').mockReturnValue(true);
  const sign = vi.spyOn(service, 'sign').mockResolvedValue({});
  await open(week(2));
  await home.stage.tap('signBtn');
  expect(sign).toHaveBeenCalledWith('next', 2);
  vi.mocked(UserCenter.Instance.isUserLogin).mockRestore();
});

it('can be signed in the morning where it was left open over night', async () => {
  vi.spyOn(UserCenter.Instance, 'isUserLogin').mockReturnValue(true);
  vi.spyOn(service, 'readActivityIDS').mockResolvedValue(['week']);
  const sign = vi.spyOn(service, 'sign').mockResolvedValue({});
  // Three days are signed and none is due, as on the evening before.
  await open(week(3, false));
  // Now day index 3 is due, but the popup learns of it only through the event.
  known = week(3);
  eventCenter.emit('NewDay');
  await home.stage.advance(0.1);
  await home.stage.tap('signBtn');
  expect(sign).toHaveBeenCalledWith('week', 3);
  vi.mocked(UserCenter.Instance.isUserLogin).mockRestore();
});

it('pays a day also when the popup is closed before the answer comes', async () => {
  await open(week(2));
  vi.spyOn(service, 'sign').mockImplementation(async () => {
    // Closed while the request is under way. The stage then moves on, so that the popup is gone
    // before the answer comes.
    PopupManager.Instance.closePopupByName('SignPopup');
    await home.stage.advance(0.5);
    return {};
  });
  await home.stage.tap('signBtn');
  await home.stage.advance(1);
  expect([PopupManager.Instance.isPopupHas('SignPopup'), UserCenter.Instance.userModel.Gold]).toEqual([
    false,
    3,
  ]);
});

it('tells a guest who logs in on the map that today can be signed', async () => {
  known = week(2);
  // There is no model at first, so a day to sign can only come from what the login event sets off.
  Object.assign(manager, { signActivityIDs: ['week'], signModel: undefined });
  vi.spyOn(service, 'readActivityIDS').mockResolvedValue(['week']);
  vi.spyOn(UserCenter.Instance, 'isUserLogin').mockReturnValue(true);
  eventCenter.emit(TumiCustomEvent.OnUserNecessaryDataPrepared);
  await expect.poll(() => manager.hasUnCheckSign()).toBe(true);
  vi.mocked(UserCenter.Instance.isUserLogin).mockRestore();
});

it('ends where the operators end it, but not where nobody answers', async () => {
  vi.spyOn(UserCenter.Instance, 'isUserLogin').mockReturnValue(true);
  Object.assign(manager, { signActivityIDs: ['week'], signModel: new SignModel('week', week(2)) });
  // Only the first question fails. The sign-in stays open, and the failure is noted under
  // `signIn`.
  const ask = vi.spyOn(service, 'readActivityIDS').mockRejectedValueOnce('no network');
  await manager.findSignIn();
  expect([manager.hasGettingSign(), UserCenter.Instance.failedLoads.has('signIn')]).toEqual([true, true]);
  // An empty list is an answer: the sign-in ends and the noted failure goes.
  ask.mockResolvedValue([]);
  await manager.findSignIn();
  expect([manager.hasGettingSign(), UserCenter.Instance.failedLoads.has('signIn')]).toEqual([false, false]);
  vi.mocked(UserCenter.Instance.isUserLogin).mockRestore();
});

it('pays nothing when the day could not be signed', async () => {
  await open(week(2));
  // `known` still shows day index 2 as due, so the list read afterwards doesn't lead to a payment
  // either.
  vi.spyOn(service, 'sign').mockResolvedValue(undefined);
  await home.stage.tap('signBtn');
  await home.stage.advance(5);
  expect([UserCenter.Instance.userModel.Gold, home.toasts]).toEqual([0, ['签到失败，请稍后再试']]);
});

it('is only for coins, and gives the whole award on the day that it names', () => {
  const model = (record: SignRecord) => new SignModel('week', record);
  expect(model(week(1)).enable()).toBe(true);
  // One award that isn't a coin is enough to refuse the sign-in.
  expect(model({ ...week(1), totalAwardDetail: [{ code: 'toy', count: 1 }] }).enable()).toBe(false);
  // With 7 days needed, 6 are too few and 8 are past the day; only the exact number gives the
  // award.
  expect([6, 7, 8].map((days) => model(week(days)).totalSignInfo.isAwardGetting())).toEqual([
    false,
    true,
    false,
  ]);
});
