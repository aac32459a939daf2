import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { delayFiles } from '#engine/testing/delayFiles';
import { playTime } from '../../app/playTime.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { HomeEvent, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Grade } from '../../data/grades.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { PopupResPath as paths, ResourcesPath } from '../../data/paths.ts';
import { usePlatform } from '../../data/platform.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { loadPopups } from '../../user/settings/testing/parent.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { HomeStage } from '../testing/HomeStage.ts';
import { MainScene } from './MainScene.ts';

const open = () =>
  ['UpdateAnnouncementPopup', 'Dialog', 'SettingPopup'].filter((name) =>
    PopupManager.Instance.isPopupHas(name),
  );

let home: HomeStage;

beforeAll(
  () =>
    loadPopups(
      ResourcesPath.PageHomeMenu,
      paths.UpdateAnnouncementPopup,
      paths.Dialog,
      paths.SettingPopup,
      paths.FlamePopup,
    ),
  60_000,
);
beforeEach(() => {
  home = new HomeStage();
  playTime.seconds = 0;
});

describe('what greets a child', () => {
  it('comes one after another, and each only when it is due', async () => {
    UserCenter.Instance.announcement = ['新地图', '新朋友'];
    storage.setItem('SHOW_ANNOUNCEMENT_CONTENT', '1');
    playTime.seconds = 901;
    await home.enter(Grade.Preschool, 0);
    const isShown = (name: string) => home.stage.canvas.getChildByName(`PopupLayer/${name}`) !== null;
    expect([isShown('UpdateAnnouncementPopup'), isShown('Dialog')]).toEqual([true, false]);
    await home.stage.tap('GoBtn');
    await home.stage.advance(0.7);
    expect([isShown('UpdateAnnouncementPopup'), isShown('Dialog')]).toEqual([false, true]);
    expect(storage.getItem('SHOW_ANNOUNCEMENT_CONTENT')).toBeNull();

    await home.stage.tap('btn_negative');
    await home.answerGate();
    await home.stage.advance(0.6);
    expect([open(), playTime.seconds < 5]).toEqual([[], true]);

    eventCenter.emit(TumiCustomEvent.OnUserNecessaryDataPrepared);
    await home.stage.advance(0.6);
    expect(open()).toEqual([]);
  });

  it('is today’s flame alone in the web build', async () => {
    usePlatform({ kind: 'web' });
    await home.enter(Grade.Preschool, 0, () => UserCenter.Instance.userModel.flameModel.recordToday());
    usePlatform({ kind: 'native' });
    expect(PopupManager.Instance.isPopupHas('FlamePopup')).toBe(true);
  });

  it.each([
    ['on the map', COREPAGE.HomePage],
    ['on another page, at the latest on the map', COREPAGE.PVPPage],
  ])('is also what was earned behind a popup, once that closes %s', async (_, tab) => {
    await home.enter(Grade.Preschool, 0);
    eventCenter.emit(HomeEvent.switchTab, tab);
    PopupManager.Instance.Popup(paths.SettingPopup, 'SettingPopup');
    await home.stage.advance(0.1);
    const news = [
      vi.spyOn(PopupManager.Instance, 'showAchivementPopop'),
      vi.spyOn(ActivityManager.Instance, 'tryShowActivityProgressUpdatePopup'),
    ];
    const told = () => news.map(({ mock }) => mock.calls.length);
    PopupManager.Instance.closePopupByName('SettingPopup');
    await home.stage.advance(0.1);
    if (tab === COREPAGE.PVPPage) {
      expect(told()).toEqual([0, 0]);
      await home.stage.tap('Functions/HomePage');
    }
    expect(told()).toEqual([1, 1]);
  });

  it('is nothing in the web build, which can be left instead, but the word that nothing is kept', async () => {
    usePlatform({ kind: 'web' });
    playTime.seconds = 901;
    await home.enter(Grade.Preschool, 0);
    expect(open()).toEqual([]);
    // As a web view has it whose app forbids it.
    vi.stubGlobal('localStorage', null);
    vi.spyOn(console, 'error').mockImplementation(() => {});
    storage.setItem('gold', '7');
    await home.enter(Grade.Preschool, 0);
    usePlatform({ kind: 'native' });
    vi.unstubAllGlobals();
    expect(open()).toEqual(['Dialog']);
    expect(home.stage.find('Btn_ExitH5').active).toBe(true);
    expect(home.stage.find('Functions').active).toBe(false);
  });
});

it('a tab whose page is late calls off what was tapped on the map; one whose page fails leads back there', async () => {
  await home.enter(Grade.Preschool, 0);
  const { resLoader } = SceneManager.Instance;
  const { load } = resLoader;
  const coming = new Map<string, (asset: null) => void>();
  const waits = vi.spyOn(ToastManager.Instance, 'showWhile');
  vi.spyOn(resLoader, 'load').mockImplementation(((path: string) =>
    path.includes('/Page/') || path === paths.SettingPopup
      ? new Promise((resolve) => coming.set(path, resolve))
      : load.call(resLoader, path)) as typeof load);
  const { tabView, loadedPages } = MainScene.Instance!;
  loadedPages.delete(COREPAGE.PVPPage);
  PopupManager.Instance.Popup(paths.SettingPopup, 'SettingPopup');
  const [[, isAwaited]] = waits.mock.calls as [[string, () => boolean]];
  expect(isAwaited()).toBe(true);
  await home.stage.tap('Functions/PVPPage');
  expect(isAwaited()).toBe(false);

  coming.get('Prefabs/Page/PagePVP')!(null);
  await home.stage.advance(0.1);
  expect([tabView.currentIndex, home.toasts]).toEqual([COREPAGE.HomePage, ['现在打不开，请过一会儿再试']]);
  coming.delete('Prefabs/Page/PagePVP');
  await home.stage.tap('Functions/PVPPage');
  expect([tabView.currentIndex, coming.has('Prefabs/Page/PagePVP')]).toEqual([COREPAGE.PVPPage, true]);
});

it.each([
  ['comes back', false],
  ['is called off by a tap', true],
])('a practice beside a film is over on the map, where the list of films %s', async (_, isCalledOff) => {
  const arrive = delayFiles((path) => path === paths.TeachingVideoList);
  await home.enter(Grade.Preschool, 0, () =>
    Object.assign(UserCenter.Instance.userModel, { isTeachingVideoIng: true, isTeachingVideoId: 3 }),
  );
  const { userModel } = UserCenter.Instance;
  // What is tapped now counts for the child.
  expect([userModel.isTeachingVideoIng, userModel.isTeachingVideoId]).toEqual([false, 3]);
  if (isCalledOff) await home.stage.tap('Functions/ParentsCenterPage');
  arrive();
  const isShown = () => PopupManager.Instance.isPopupHas('TeachingVideoList');
  await home.stage.until(() => isShown() || userModel.isTeachingVideoId === -1);
  expect(isShown()).toBe(!isCalledOff);
});

it('a tab opens its page, once', async () => {
  await home.enter(Grade.Preschool, 0);
  await home.stage.tap('Functions/PVPPage');
  expect(MainScene.Instance!.tabView.currentIndex).toBe(COREPAGE.PVPPage);
  await home.stage.tap('Functions/ParentsCenterPage');
  expect(MainScene.initialPage).toBe(COREPAGE.ParentsCenterPage);
  eventCenter.emit(HomeEvent.switchTab, COREPAGE.HomePage);
  await home.stage.advance(1);
  expect(
    home.stage.find('pages_node/HomePage').children.filter(({ name }) => name === 'PageHomeNew'),
  ).toHaveLength(1);
});
