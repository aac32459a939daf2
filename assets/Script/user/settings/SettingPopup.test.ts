import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ScrollView, Toggle } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath } from '../../data/paths.ts';
import { usePlatform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { UserSetting } from '../../net/api/account.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../UserCenter.ts';
import type { SettingPopup } from './SettingPopup.ts';
import { loadPopups, Parent } from './testing/parent.ts';

const popups = [
  'SettingPopup',
  'Dialog',
  'PrivicyManagerPopup',
  'UploadLogPopup',
  'AboutCalculation',
] as const;
const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);

let parent: Parent;
let page: SettingPopup;
const clicks: unknown[] = [];
const loginAsked = vi.fn();
const readSetting = vi.spyOn(ApiServiceManager, 'getUserSetting');
const writeSetting = vi.spyOn(ApiServiceManager, 'setUserSetting');

beforeAll(() => loadPopups(...popups.map((name) => PopupResPath[name])));
beforeEach(() => {
  parent = new Parent();
  clicks.length = 0;
  loginAsked.mockClear();
  readSetting.mockReset().mockResolvedValue({});
  writeSetting.mockReset().mockResolvedValue();
  vi.spyOn(tumi.sensors, 'trackEvent').mockImplementation((event, properties) => {
    if (event === '$AppClick') clicks.push(properties?.$element_name);
  });
  eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, loginAsked, parent);
});
afterEach(() => {
  eventCenter.targetOff(parent);
  usePlatform({ os: 'android' });
});

async function open(isLoggedIn: boolean): Promise<void> {
  if (isLoggedIn) parent.logIn();
  page = await parent.open<SettingPopup>(PopupResPath.SettingPopup, 'SettingPopup');
}

/** Scrolled into view first: only what is seen can be tapped. */
async function tap(name: string): Promise<void> {
  const scroll = page.GetGameObject('ScrollView')!.getComponent(ScrollView)!;
  const isLow = !parent.stage.find('List1').getChildByName(name);
  if (isLow && name !== 'Btn_Close') scroll.scrollToBottom();
  else scroll.scrollToTop();
  await parent.stage.tap(name);
}

describe('an entry', () => {
  it.each([
    ['AccountBtn', '点击账号管理按钮', ['showAccountManager']],
    ['WeiChatBtn', '点击客服按钮', ['uploadToRemote', 'openCustomerService']],
    ['Feedback', '投诉建议', ['showWebView']],
  ])('%s asks for an account, then for a parent', async (name, element, calls) => {
    await open(false);
    await tap(name);
    expect([loginAsked.mock.calls.length, clicks, await parent.asked()]).toEqual([1, [element], []]);
    expect(isOpen('ParentVerification')).toBe(false);

    parent.logIn();
    await tap(name);
    expect(await parent.asked()).toEqual([]);
    await parent.answerGate();
    expect(await parent.asked()).toEqual(calls);
    expect(isOpen('SettingPopup')).toBe(true);
  });

  it.each([
    ['Grxxqxqd', '个人信息权限清单', 'agreementKey=permissionDescription'],
    ['Grxxsjqd', '个人信息收集清单', '/informationCollection/'],
    ['Dsfgxgrxxqd', '第三方共享个人信息清单', 'agreementKey=thirdPartySDK'],
    ['Yhyszczy', '用户隐私政策摘要', 'agreementKey=privacyPolicyabstract'],
    ['PermissionManager', '权限授权管理', ''],
  ])('%s is there for everybody', async (name, element, address) => {
    await open(false);
    await tap(name);
    const method = address ? 'showWebView' : 'permissionSettings';
    expect([clicks, await parent.asked()]).toEqual([[element], [method]]);
    const call = parent.calls.find((each) => each.method.endsWith(method));
    expect(JSON.parse(call!.argument || '{}').url ?? '').toContain(address);
  });

  it.each([
    ['UpLoadLogBtn', '点击上传日志按钮', 'UploadLogPopup'],
    ['PrivicyManager', '撤回隐私政策授权', 'PrivicyManagerPopup'],
    ['MenuAbout', '关于', 'AboutCalculation'],
    ['PhotographHelpTips', '拍照判题数据使用提示按钮', 'Dialog'],
  ])('%s opens above the settings', async (name, element, popup) => {
    await open(false);
    await tap(name);
    await parent.stage.advance(0.1);
    expect([clicks, isOpen(popup), isOpen('SettingPopup')]).toEqual([[element], true, true]);
  });

  it('of the official account leads to its ad, and is missing on iOS', async () => {
    const ad = {};
    const handleAdBussiness = vi.fn();
    services.CompoundADManager = { getGZHADModel: () => ad } as never;
    services.ADService = { getEffectADsConfigInfo: async () => [], handleAdBussiness } as never;
    await open(false);
    await tap('OfficialAccountsBtn');
    expect([clicks, handleAdBussiness.mock.calls]).toEqual([['点击公众号按钮'], []]);
    parent.logIn();
    await tap('OfficialAccountsBtn');
    expect(clicks.slice(1)).toEqual(['公众号', '点击公众号按钮']);
    expect(handleAdBussiness.mock.calls).toEqual([[page.node, ad]]);

    page.close();
    usePlatform({ os: 'ios' });
    await open(true);
    expect(page.OfficialAccountsNode.active).toBe(false);
  });
});

it('logs out after a question, and shows the button only to those who are logged in', async () => {
  const logout = vi.spyOn(UserCenter, 'Logout').mockImplementation(() => {});
  await open(false);
  const row = parent.stage.find('Logout');
  expect(row.active).toBe(false);
  parent.logIn();
  eventCenter.emit(TumiCustomEvent.OnUserNecessaryDataPrepared);
  await parent.stage.advance(0.1);
  expect([row.active, readSetting.mock.calls.length]).toEqual([true, 1]);

  await tap('LogoutBtn');
  await parent.stage.advance(0.6);
  await parent.stage.tap('btn_negative');
  expect([isOpen('Dialog'), logout.mock.calls]).toEqual([false, []]);
  await tap('LogoutBtn');
  await parent.stage.advance(0.6);
  await parent.stage.tap('btn_positive');
  expect([isOpen('Dialog'), logout.mock.calls]).toEqual([false, [[false]]]);
  expect(await parent.asked()).toEqual(['clearWebCache']);
  logout.mockRestore();
});

it('keeps the music as the parent switched it', async () => {
  const music = () => page.GetGameObject('PanelMusic')!.getComponentInChildren(Toggle)!.isChecked;
  await open(false);
  expect(music()).toBe(true);
  await parent.stage.tap('PanelMusic/Toggle');
  expect([music(), AudioController.Instance.bgmClose]).toEqual([false, '1']);
  page.close();
  await open(false);
  expect(music()).toBe(false);
  await parent.stage.tap('PanelMusic/Toggle');
  expect(AudioController.Instance.bgmClose).toBe('0');
});

describe('the switch of the photos', () => {
  const isOn = () => page.PhotographDataToggle.isChecked;
  const flip = () => parent.stage.tap('PhotographDataManager/Toggle');

  it.each([
    [{ allowUsePhotoJudgmentData: false }, false],
    [{ allowUsePhotoJudgmentData: true }, true],
    [{}, true],
    [undefined, true],
  ])('shows what the backend has: %j', async (setting, shown) => {
    readSetting.mockResolvedValue(setting);
    await open(true);
    expect([isOn(), writeSetting.mock.calls]).toEqual([shown, []]);
  });

  it('springs back for a guest, who is asked to log in', async () => {
    await open(false);
    await flip();
    expect([isOn(), loginAsked.mock.calls.length, writeSetting.mock.calls]).toEqual([true, 1, []]);
    expect(clicks).toContain('拍照判题数据使用false');
  });

  it('goes back to what the backend has when it can’t be saved', async () => {
    await open(true);
    await flip();
    expect([isOn(), writeSetting.mock.calls]).toEqual([false, [[{ allowUsePhotoJudgmentData: false }]]]);
    writeSetting.mockRejectedValue(500);
    await flip();
    await flip();
    await flip();
    await parent.stage.advance(0.1);
    expect(isOn()).toBe(false);
  });

  it('is not moved by an answer from before the parent’s tap, nor after the page has gone', async () => {
    let answer = () => {};
    const askSlowly = () =>
      new Promise<UserSetting>((resolve) => {
        answer = () => resolve({ allowUsePhotoJudgmentData: true });
      });
    readSetting.mockImplementation(askSlowly);
    await open(true);
    await flip();
    answer();
    await parent.stage.advance(0.1);
    expect(isOn()).toBe(false);

    void page.refreshUserSettingData();
    await tap('Btn_Close');
    answer();
    await parent.stage.advance(0.1);
    expect([isOn(), isOpen('SettingPopup'), clicks.at(-1)]).toEqual([false, false, '']);
  });
});
