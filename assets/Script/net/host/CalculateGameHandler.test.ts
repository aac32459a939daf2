import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director, Node } from '#engine';
import { storage } from '#engine/storage';
import { beginGame, endGame } from '../../app/playing.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { usePlatform } from '../../data/platform.ts';
import { type SessionUser, services } from '../../data/services.ts';
import { CalculateGameHandler } from './CalculateGameHandler.ts';
import { EngineBridge } from './EngineBridge.ts';
import { EngineMediator } from './EngineMediator.ts';
import '../webview/WebViewModule.ts';

const bridge = EngineBridge.getInstance();
const answers: unknown[] = [];

/** Calls as the host does, and gives what it is told. */
function hostCalls(operation: string, argument?: object): unknown {
  const query = argument ? `?param=${encodeURIComponent(JSON.stringify(argument))}` : '';
  bridge.nativeCallGame(`tumi://com.veltrano.game.${operation}${query}`);
  return JSON.parse((answers.pop() as { value: string }).value);
}

beforeEach(() => {
  vi.useFakeTimers();
  for (const kind of ['log', 'debug'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const hostCallback = (json: string) => answers.push(JSON.parse(json));
  bridge.host = { hostCall: () => {}, hostCallback, restarting: false };
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  usePlatform({ os: 'android' });
});

it('takes over the user, the review mode and the end of the login', () => {
  const user = { userToken: 'old', ucId: 'u1' } as SessionUser;
  const acknowledged = { code: 200, message: 'SUCCESS' };
  services.userModel = () => user;
  services.Logout = vi.fn();
  expect(hostCalls('CalculateGameHandler/sendUserInfo', {})).toEqual(acknowledged);
  expect(user.userToken).toBe('old');
  hostCalls('CalculateGameHandler/sendUserInfo', { authInfo: { authToken: 'new' } });
  expect(user.userToken).toBe('new');
  expect(hostCalls('CalculateGameHandler/sendCheckMode', { isCheckMode: true })).toEqual(acknowledged);
  expect(CalculateGameHandler.isCheckMode).toBe(true);
  expect(hostCalls('CalculateGameHandler/logout')).toEqual({});
  expect(services.Logout).toHaveBeenCalledExactlyOnceWith(false);
  storage.setItem('User_u1', '{}');
  hostCalls('CalculateGameHandler/logout', { isRemoved: false });
  expect(storage.getItem('User_u1')).toBe('{}');
  const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
  hostCalls('CalculateGameHandler/logout', { isRemoved: true });
  expect([storage.getItem('User_u1'), toast.mock.calls]).toEqual([null, [['账号已注销']]]);
});

it('raises events before the host has its answer', () => {
  const heard = vi.fn(() => expect(answers).toEqual([]));
  eventCenter.once('LoginGuest', heard);
  director.events.once('WebViewDismiss', heard);
  expect(hostCalls('CalculateGameHandler/invokeEvent', { eventName: 'LoginGuest', arg: 1 })).toEqual({});
  expect(heard).toHaveBeenCalledExactlyOnceWith(1);
  hostCalls('WebViewModule/WebViewControllerDidDismiss');
  expect(heard).toHaveBeenCalledTimes(2);
});

it('has web pages opened, but no other addresses, none while the child plays, and on iOS past the parents', () => {
  const opened = vi.spyOn(EngineMediator.getInstance(), 'gameInvokeNativeApi').mockImplementation(() => {});
  const gate = vi.spyOn(PopupManager.Instance, 'openParentVerify').mockImplementation(() => {});
  const page = { url: 'https://pages.example/news', title: '新闻' };
  const open = (argument: object) => {
    hostCalls('CalculateGameHandler/showWebView', argument);
    vi.advanceTimersByTime(1000);
    return opened.mock.calls.splice(0).map(([api, argument]) => [api, JSON.parse(argument ?? '')]);
  };
  expect(open(page)).toEqual([['tumi://com.veltrano.bridge.webview.GameWebViewHandler/showWebView', page]]);
  for (const url of ['', 'javascript:alert(1)', 'file:///etc/passwd', 'tel:110'])
    expect(open({ url })).toEqual([]);
  const game = new Node('Game').addComponent(PopupBaseView);
  setTimeout(() => beginGame(game), 500);
  expect([open(page), open(page)]).toEqual([[], []]);
  endGame(game);
  usePlatform({ os: 'ios' });
  expect(open(page)).toEqual([]);
  gate.mock.calls[0]![0]();
  expect(opened).toHaveBeenCalledOnce();
});
