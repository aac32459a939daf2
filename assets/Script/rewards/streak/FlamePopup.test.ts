/*
 * Runs the streak popup on a whole home page: it comes up by itself after practice, its flame
 * flies into the menu, and a tap on the menu's flame shows the week. Each test first enters the
 * page with chosen practice days and then moves the stage's time on, while the faked date stands
 * still unless a test sets it. The popup counts as open as long as its node is in the popup layer,
 * even when it is faded out.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { director, Label, Sprite } from '#engine';
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { Grade } from '../../data/grades.ts';
import { PopupResPath, ResourcesPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { PageHomeNewMenu } from '../../home/menu/PageHomeNewMenu.ts';
import { HomeStage } from '../../home/testing/HomeStage.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { ONE_DAY_MS } from '../../user/progress/FlameModel.ts';
import { loadPopups } from '../../user/settings/testing/parent.ts';
import { UserCenter } from '../../user/UserCenter.ts';

let home: HomeStage;

beforeAll(() => loadPopups(ResourcesPath.PageHomeMenu, PopupResPath.FlamePopup, PopupResPath.Dialog));
beforeEach(() => {
  // A Wednesday.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 4, 19, 12) });
  home = new HomeStage();
});
afterEach(() => {
  vi.useRealTimers();
});

const isOpen = () => !!home.stage.canvas.getChildByName('PopupLayer/FlamePopup');
const days = () => home.text('Right/Flame/Days');

/**
 * The numbers are days before now, 0 being today; without any the child has no records. They are
 * set in the callback given to enter.
 */
async function practised(...daysAgo: number[]) {
  await home.enter(Grade.Preschool, 0, () => {
    const records = daysAgo.map((ago) => ({ flag: true, time: Date.now() - ago * ONE_DAY_MS }));
    UserCenter.Instance.userModel.flameModel.setRecords(records);
  });
}

it('lights today’s flame once, which then burns in the menu, and no tap gets in the way', async () => {
  await practised(0, 1, 2);
  // The popup counts today already, while the menu keeps 2 until the flame has arrived.
  expect([isOpen(), days(), home.text('titleDay')]).toEqual([true, '2', '3天']);
  expect(home.stage.find('dayItemsNode').active).toBe(false);
  // A popup that opened by itself never becomes clickable, so this tap does nothing.
  await home.stage.tap('FlamePopup/Ground');
  await home.stage.advance(2);
  expect(isOpen()).toBe(true);
  // Below the popup its shade would lie over the flame.
  let isShaded = false;
  // The condition doubles as a probe: it looks again and again whether the flame already hangs in
  // the menu while the popup is still active. The popup has to be switched off before the flame
  // changes its parent.
  await home.stage.until(() => {
    const flies = home.stage.find('PageHomeNewMenu').getChildByName('flameSke');
    isShaded ||= !!flies && home.stage.find('FlamePopup').activeInHierarchy;
    return !isOpen();
  }, 5);
  expect(isShaded).toBe(false);
  expect(days()).toBe('3');
  expect(home.stage.find('PageHomeNewMenu').getChildByName('flameSke')).toBeNull();
  // Today's flame has been shown, so asking again opens nothing.
  services.MainScene!.Instance!.checkFlamePopup();
  await home.stage.advance(0.5);
  expect(isOpen()).toBe(false);
});

it('comes before what the activities have to say', async () => {
  // Stands in for an activity's message that goes into the queue, and so has to wait until the
  // flame popup is closed.
  vi.spyOn(ActivityManager.Instance, 'tryShowActivityProgressUpdatePopup').mockImplementation(() =>
    PopupManager.Instance.Popup(PopupResPath.Dialog, 'Dialog', null, UIIndex.QUEUE),
  );
  await practised(0);
  const shown = () =>
    ['FlamePopup', 'Dialog'].filter((name) => home.stage.canvas.getChildByName(`PopupLayer/${name}`));
  expect(shown()).toEqual(['FlamePopup']);
  await home.stage.until(() => !isOpen(), 8);
  await home.stage.advance(0.1);
  expect(shown()).toEqual(['Dialog']);
});

it('waits until the child is back at the map', async () => {
  // Comes up while the flame is on its way.
  const openDialog = () => PopupManager.Instance.Popup(PopupResPath.Dialog, 'Dialog');
  await practised();
  // There was nothing to show on entering; today's record comes only now, and the dialog gets in
  // before the popup does.
  UserCenter.Instance.userModel.flameModel.recordToday();
  services.MainScene!.Instance!.checkFlamePopup();
  openDialog();
  await home.stage.advance(2);
  // Held back but not used up: today's flame still counts as unhandled and can come once the
  // dialog is closed.
  expect([isOpen(), UserCenter.Instance.userModel.flameModel.hasUnhandledOfToday()]).toEqual([false, true]);
  PopupManager.Instance.closePopupByName('Dialog');
  await home.stage.until(isOpen);
  await home.stage.until(() => !isOpen(), 8);
  expect(days()).toBe('1');
});

it('yesterday’s flame is out when the child comes back after a night', async () => {
  await practised(0);
  await home.stage.until(() => !isOpen(), 8);
  // Gives the text's colour. The test only compares it with the later one and does not depend on a
  // certain colour.
  const isLit = () => home.stage.find('PageHomeNewMenu').getComponent(PageHomeNewMenu)!.flameTxt.color;
  const lit = isLit();
  vi.setSystemTime(Date.now() + ONE_DAY_MS);
  // No stage time passes before the check, so the menu has to change within this event.
  director.events.emit('show');
  expect(isLit()).not.toBe(lit);
});

it('leaves nothing behind when the map goes while the flame flies', async () => {
  await practised(0);
  // From here on the flame is a child of the menu and goes with it.
  await home.stage.until(() => home.stage.find('PageHomeNewMenu').getChildByName('flameSke'));
  home.stage.find('PageHomeNewMenu').destroy();
  // The popup closes by its own wait of 0.7 + 2 * 0.1 = 0.9 seconds, not by the flame's tween. The
  // fade has taken 0.2 of them, so one second is enough.
  await home.stage.until(() => !isOpen(), 1);
});

it('shows this week on a tap, explains itself the first time, and closes by a tap after that', async () => {
  await practised(1, 3);
  const open = async () => {
    await home.stage.advance(2.1);
    await home.stage.tap('Right/Flame');
    await home.stage.until(isOpen);
    await home.stage.advance(0.6);
  };
  await open();
  const week = Array.from({ length: 7 }, (_, day) => home.stage.find(`dayItemsNode/Panel/Day${day}`));
  expect(week.map((day) => day.getChildByName('dayLabel')!.getComponent(Label)!.text).join('')).toBe(
    '日一二三四五六',
  );
  const flames = week.map((day) => day.getChildByName('flame')!.getComponent(Sprite)!.picture);
  // On a Wednesday the last four records are Sunday to Wednesday. One and three days ago are
  // Tuesday and Sunday, which burn; Monday and today are out, and the days to come keep the
  // prefab's picture.
  expect(flames.map((picture) => picture.split('-')[1]).join(' ')).toBe(
    'burning out burning out none none none',
  );
  // The guide is still playing, and taps count only after it.
  await home.stage.tap('FlamePopup/Ground');
  expect(isOpen()).toBe(true);
  await home.stage.advance(6);
  await home.stage.tap('FlamePopup/Ground');
  expect(isOpen()).toBe(false);
  // The guide was marked as seen when it began, so this time the popup can be closed without
  // waiting for it.
  await open();
  await home.stage.tap('FlamePopup/Ground');
  expect(isOpen()).toBe(false);
});
