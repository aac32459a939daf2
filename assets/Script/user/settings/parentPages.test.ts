import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { build, Label } from '#engine';
import { storage } from '#engine/storage';
import privacyPop from '../../../resources/Prefabs/Popup/PrivacyPop.tsx';
import { playTime } from '../../app/playTime.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { PopupResPath as paths } from '../../data/paths.ts';
import { UserCenter } from '../UserCenter.ts';
import type { AboutCalculation } from './AboutCalculation.ts';
import { PrivacyPop } from './PrivacyPop.ts';
import type { RemoveAccount } from './RemoveAccount.ts';
import { loadPopups, Parent } from './testing/parent.ts';

const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);

let parent: Parent;

beforeAll(
  () =>
    loadPopups(
      paths.AboutCalculation,
      paths.AccountManager,
      paths.RemoveAccount,
      paths.UploadLogPopup,
      paths.PrivicyManagerPopup,
      paths.AntiAddictionPopup,
    ),
  60_000,
);
beforeEach(() => {
  parent = new Parent();
});

it('about: each line opens its own document', async () => {
  const page = await parent.open<AboutCalculation>(paths.AboutCalculation, 'AboutCalculation');
  expect(page.Version_label.text).toMatch(/^版本\d/);
  const record = parent.stage.find('RecordNumBtn');
  // Nobody has set its number.
  expect(record.active).toBe(false);
  record.active = true;
  const documents = {
    UserServiceBtn: 'agreementKey=userServiceAgreement',
    UserPrivacyBtn: 'agreementKey=privacyPolicy&',
    ChildrenPrivacyBtn: 'agreementKey=childrenPolicy',
    PermissionDescBtn: 'agreementKey=permissionDescription',
    OtherSdkBtn: 'agreementKey=thirdPartySDK',
    InformationCollectionBtn: '/informationCollection/',
    PrivacyPolicyabstractBtn: 'agreementKey=privacyPolicyabstract',
    RecordNumBtn: 'https://',
  };
  for (const name of Object.keys(documents)) await parent.stage.tap(name);
  await parent.asked();
  const opened = parent.calls.filter(({ method }) => method.endsWith('showWebView'));
  expect(opened.map(({ argument }) => JSON.parse(argument).url)).toEqual(
    Object.values(documents).map((part) => expect.stringContaining(part)),
  );
  await parent.stage.tap('Btn_Close');
  expect(isOpen('AboutCalculation')).toBe(false);
});

it('account: logs out after a question, and removes the account only for who knows the risks', async () => {
  const logout = vi.spyOn(UserCenter, 'Logout').mockImplementation(() => {});
  await parent.open(paths.AccountManager, 'AccountManager');
  await parent.stage.tap('LogoutBtn');
  await parent.stage.tap('CancelBtn');
  expect([parent.stage.find('LogoutPopup').active, logout.mock.calls]).toEqual([false, []]);
  await parent.stage.tap('LogoutBtn');
  await parent.stage.tap('ConfirmBtn');
  expect([await parent.asked(), logout.mock.calls]).toEqual([['clearWebCache'], [[false]]]);
  await parent.stage.tap('CancelBtn');

  parent.calls.length = 0;
  await parent.stage.tap('RemoveAccountBtn');
  await parent.stage.advance(0.6);
  const page = parent.stage.find('RemoveAccount').getComponent<RemoveAccount>('RemoveAccount')!;
  for (const ticked of [false, true, false]) {
    await parent.stage.tap('ContactServerBtn');
    expect([page.isRaChecked, await parent.asked()]).toEqual([ticked, ticked ? ['openCustomerService'] : []]);
    parent.calls.length = 0;
    await parent.stage.tap('Agreement/Label');
  }
  logout.mockRestore();
});

describe('log upload', () => {
  const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();

  it.each([
    ['{"message":"SUCCESS","data":{},"code":200}', '日志上传成功'],
    ['{"message":"FAIL"}', '日志上传失败,请稍后重试'],
    ['', '日志上传失败,请稍后重试'],
  ])('tells what became of it: %s', async (reply, text) => {
    toast.mockClear();
    parent = new Parent({ 'logger.GameLoggerHandler/uploadToRemote': () => reply });
    await parent.open(paths.UploadLogPopup, 'UploadLogPopup');
    await parent.stage.tap('UploadBtn');
    await parent.stage.tap('UploadBtn');
    expect(await parent.asked()).toEqual(['uploadToRemote']);
    expect(toast.mock.calls).toEqual([[text]]);
    await parent.stage.advance(2);
    await parent.stage.tap('UploadBtn');
    await parent.stage.tap('Btn_Close');
    expect([(await parent.asked()).length, isOpen('UploadLogPopup')]).toEqual([2, false]);
  });
});

it('consent: withdrawing it empties the game’s store, and only that, before the host hears of it', async () => {
  const browser = new Map([['host.account', 'kept']]);
  vi.stubGlobal('localStorage', {
    get length() {
      return browser.size;
    },
    key: (i: number) => [...browser.keys()][i] ?? null,
    getItem: (key: string) => browser.get(key) ?? null,
    setItem: (key: string, value: string) => browser.set(key, value),
    removeItem: (key: string) => browser.delete(key),
  });
  let kept: string[] = [];
  parent = new Parent({
    'calculate.CalculateGameHandler/revokePrivacyPolicyAuthorization': () => {
      kept = [...browser.keys()];
    },
  });
  for (const key of ['User_Guest', 'User_child', 'BGM_CLOSE']) storage.setItem(key, '1');
  await parent.open(paths.PrivicyManagerPopup, 'PrivicyManagerPupup');
  await parent.stage.tap('ButtonCancel');
  expect([browser.size, isOpen('PrivicyManagerPopup')]).toEqual([4, false]);
  await parent.open(paths.PrivicyManagerPopup, 'PrivicyManagerPupup');
  await parent.stage.tap('ButtonRecall');
  expect([await parent.asked(), kept]).toEqual([['revokePrivacyPolicyAuthorization'], ['host.account']]);
  expect(isOpen('PrivicyManagerPopup')).toBe(true);
  vi.unstubAllGlobals();
});

it('rest: only a parent lets the child play on, and resting ends the app', async () => {
  PopupManager.Instance.openParentVerify(
    () => {},
    () => {},
  );
  await parent.open(paths.AntiAddictionPopup, 'AntiAddictionPopup');
  playTime.seconds = 900;
  await parent.stage.tap('ButtonContinue');
  await parent.stage.advance(0.6);
  await parent.stage.tap('ParentVerification/fit/Body/Panel/Btn_Close');
  expect([playTime.seconds, isOpen('AntiAddictionPopup')]).toEqual([900, true]);
  await parent.stage.tap('ButtonRest');
  expect([await parent.asked(), isOpen('AntiAddictionPopup')]).toEqual([['exitApp'], true]);
  await parent.stage.tap('ButtonContinue');
  await parent.answerGate();
  await parent.stage.advance(0.6);
  expect([playTime.seconds, isOpen('AntiAddictionPopup')]).toEqual([0, false]);
});

it('policies: one page at a time, and a page that was closed never counts as failed', async () => {
  const pop = parent.stage.show(build(privacyPop)).getChildByName('Content')!.getComponent(PrivacyPop)!;
  const text = () => pop.privacyWeb_node?.getChildByName('Label');
  pop.btn_web_0();
  const first = pop.privacyWeb_node;
  pop.btn_web_1();
  expect(pop.privacyWeb_node).toBe(first);
  await parent.stage.advance(5);
  await parent.stage.tap('PrivacyWeb/Button');
  expect(pop.privacyWeb_node).toBeNull();

  pop.btn_web_1();
  await parent.stage.advance(6);
  expect(text()!.getComponent(Label)!.text).not.toContain('失败');
  await parent.stage.advance(5);
  expect(text()!.getComponent(Label)!.text).toBe('加载失败请检查网络！');
  const page = pop.privacyWeb_node!.getChildByName('Node')!;
  expect(page.shown).toBe(false);
  page.emit('loaded');
  expect([page.shown, text()!.active]).toEqual([true, false]);
});
