import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets, Label } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Grade } from '../../data/grades.ts';
import { PopupResPath as paths, ResourcesPath } from '../../data/paths.ts';
import { usePlatform } from '../../data/platform.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { ActivityBase, activityClasses } from '../../user/activities/ActivityBase.ts';
import { loadPopups } from '../../user/settings/testing/parent.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { homePage } from '../map/homePage.ts';
import { travelsOf } from '../testing/climber.ts';
import { HomeStage } from '../testing/HomeStage.ts';
import type { PageHomeNewMenu } from './PageHomeNewMenu.ts';

let home: HomeStage;

beforeAll(() => loadPopups(ResourcesPath.PageHomeMenu, paths.UnitChiocePopup));
beforeEach(() => {
  home = new HomeStage();
});

const menu = () => home.stage.find('PageHomeNewMenu').getComponent<PageHomeNewMenu>('PageHomeNewMenu')!;

it.each([
  ['today, and its popup is still to come', { isPending: true, isToday: true, days: 5 }, '4', '#000000'],
  ['today, for the first time', { isPending: true, isToday: true, days: 0 }, '0', '#000000'],
  ['today', { isPending: false, isToday: true, days: 5 }, '5', '#ffb733'],
  ['yesterday', { isPending: false, isToday: false, days: 2 }, '2', '#acb2bb'],
])('the flame of who has practised %s', async (_, { isPending, isToday, days }, shown, colour) => {
  await home.enter(Grade.Preschool, 0);
  const { flameModel } = UserCenter.Instance.userModel;
  vi.spyOn(flameModel, 'hasUnhandledOfToday').mockReturnValue(isPending);
  vi.spyOn(flameModel, 'hasTodayRecord').mockReturnValue(isToday);
  vi.spyOn(flameModel, 'getValidDays').mockReturnValue(days);
  const { flameTxt, flameImg } = menu();
  flameTxt.color = '#000000';
  const picture = flameImg.picture;
  menu().updateFlame();
  expect([flameTxt.text, flameTxt.color]).toEqual([shown, colour]);
  if (isPending) expect(flameImg.picture).toBe(picture);
});

it('the birds call again when another quarter begins', async () => {
  const quarter = (startTime: string, endTime: string) => ({
    configValue: { activityKey: 'SAVE_BIRD', startTime, endTime, duration: 90 },
  });
  activityClasses.set('SAVE_BIRD', ActivityBase);
  let rules = [quarter('2027-01-01', '2027-04-01')];
  vi.spyOn(CalculateBridge.Instance, 'getMultipleAdContent').mockImplementation((_key, take) => take(rules));
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 2, 30, 21) });
  await UserCenter.Instance.requestActivityConfig();
  await home.enter(Grade.Preschool, 0);
  const { node } = menu().btnActivitySaveBird;
  expect(node.active).toBe(true);
  vi.setSystemTime(new Date(2027, 3, 2, 8));
  rules = [quarter('2027-04-01', '2027-07-01')];
  eventCenter.emit('NewDay');
  expect(node.active).toBe(false);
  eventCenter.emit('BackHome', true);
  await home.stage.until(() => node.active);
  vi.useRealTimers();
});

it('the navigation leads to a knowledge point, which the menu then names', async () => {
  await home.enter(Grade.PrimarySchool1, 0);
  const travels = travelsOf(Grade.PrimarySchool1);
  const name = () => home.text('TopBg/KnowledgeContent');
  expect([name(), home.text('grade_name')]).toEqual([travels[0]!.knowledgePointName, '一年级']);

  await home.stage.tap('KnowledgeBtn');
  await home.stage.advance(0.7);
  await home.stage.tap('RightBtn');
  await home.stage.advance(0.4);
  const rows = home.stage.find('KnowledgeScrollView/view/content').children.filter(({ isValid }) => isValid);
  const next = travels.find(({ unitId }) => unitId !== travels[0]!.unitId)!;
  expect(rows[0]!.getChildByName('Content')!.getComponent(Label)!.text).toBe(next.knowledgePointName);
  await home.stage.tap(rows[0]!);
  await home.stage.advance(0.7);
  expect([PopupManager.Instance.isPopupHas('UnitChiocePopup'), name()]).toEqual([
    false,
    next.knowledgePointName,
  ]);
  expect(homePage()!.getCurrentTravel()!.idx).toBe(next.idx);
});

it('a door without a page says so', async () => {
  await home.enter(Grade.Preschool, 0);
  const asked = vi.fn();
  eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, asked, asked);
  vi.spyOn(assets, 'has').mockReturnValue(false);
  await home.stage.tap('BookPrint');
  expect([home.toasts.length, asked.mock.calls.length]).toEqual([1, 0]);
  eventCenter.targetOff(asked);
});

it.each([
  ['opens the workbooks, which wait for that', ['WrongQuestionSet', 'BookPrint'], [paths.PageBookPrint]],
  ['leaves them closed when another door has asked since', ['BookPrint', 'WrongQuestionSet'], []],
])('a guest logs in first, and that %s', async (_, doors, pages) => {
  await home.enter(Grade.Preschool, 0);
  const asked = vi.fn();
  eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, asked, asked);
  vi.spyOn(assets, 'has').mockReturnValue(true);
  const opened = vi.spyOn(PopupManager.Instance, 'Popup').mockImplementation(() => {});
  for (const door of doors) {
    await home.stage.advance(1.6);
    await home.stage.tap(door);
  }
  expect([asked.mock.calls.length, opened.mock.calls.length]).toEqual([2, 0]);
  home.logIn();
  eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, 'GuestLoginSuccess');
  eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, 'GuestLoginSuccess');
  await home.stage.advance(0.1);
  expect(opened.mock.calls.map(([path]) => path)).toEqual(pages);
  eventCenter.targetOff(asked);
});

it.each([
  ['the app all tools', 'native', true, ['KonwledgeVideo', 'WrongQuestionSet', 'BookPrint', 'Photograph']],
  ['the web build what it can show', 'web', true, ['WrongQuestionSet']],
  ['a guest there nothing that a login opens', 'web', false, []],
] as const)('offers in %s', async (_, kind, isLoggedIn, offered) => {
  usePlatform({ kind });
  vi.spyOn(UserCenter.Instance, 'isUserLogin').mockReturnValue(isLoggedIn);
  await home.enter(Grade.Preschool, 0);
  const { tools } = menu();
  expect(tools.children.filter(({ activeInHierarchy }) => activeInHierarchy).map(({ name }) => name)).toEqual(
    offered,
  );
  usePlatform({ kind: 'native' });
});
