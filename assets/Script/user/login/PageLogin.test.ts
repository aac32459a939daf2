/*
 * Drives the preview's phone number page through a stage: opening it, typing into its edit box and
 * tapping its button, with the network's login and the server login replaced by spies. The steps
 * build on each other, since the spies count calls across the whole test.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EditBox } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import { usePlatform } from '../../data/platform.ts';
import { NetworkModuleFrontEnd } from '../../net/transport/NetworkModuleFrontEnd.ts';
import { tumi } from '../../net/tumi.ts';
import { loadPopups, Parent } from '../settings/testing/parent.ts';
import { LoginManager } from './LoginManager.ts';

let parent: Parent;
beforeAll(() => loadPopups(PopupResPath.PageLogin));
beforeEach(() => {
  parent = new Parent();
  usePlatform({ kind: 'preview' });
});

const isOpen = () => PopupManager.Instance.isPopupHas('PageLogin');

it('logs in to the test environment, in a preview alone, and stays open until that worked', async () => {
  usePlatform({ kind: 'native' });
  LoginManager.Instance.openPreviewLoginPage();
  await parent.stage.advance(0.6);
  expect(isOpen()).toBe(false);

  usePlatform({ kind: 'preview' });
  // The page ignores a number of the right length unless the network is an instance of this class,
  // so a plain object would not do.
  const network = new NetworkModuleFrontEnd();
  const logIn = vi.spyOn(network, 'setFATAccessToken').mockRejectedValueOnce(new Error('refused'));
  logIn.mockResolvedValue();
  tumi.network = network;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
  const success = vi.spyOn(LoginManager.Instance, 'requestServerLogin').mockResolvedValue();
  LoginManager.Instance.openPreviewLoginPage();
  await parent.stage.until(isOpen);
  await parent.stage.advance(0.6);
  const number = parent.stage.find('PhoneNumber').getComponent(EditBox)!;
  // Ten digits stop at the length check with a toast; eleven pass it, and the rejected call leaves
  // the page open without a second toast. So the toast count is 1 both times.
  for (const text of ['1380000000', '13800000000']) {
    number.text = text;
    await parent.stage.tap('btn-login');
    expect([toast.mock.calls.length, isOpen()]).toEqual([1, true]);
  }
  await parent.stage.tap('btn-login');
  await parent.stage.advance(0.1);
  expect([logIn.mock.calls, success.mock.calls.length, isOpen()]).toEqual([
    [['13800000000'], ['13800000000']],
    1,
    false,
  ]);
});
