import type { Component } from '#engine';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { UserCenter } from '../UserCenter.ts';

let giveUp = () => {};
// Whichever door asks for the login page: the one that asked before it hears no.
eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, () => giveUp());

/** Shows the login page, and tells whether somebody has logged in. */
export function logIn(): Promise<boolean> {
  return new Promise((resolve) => {
    const hear = () => {
      const isLoggedIn = UserCenter.Instance.isUserLogin();
      QZLog.info(LOG_TAG.BookPrint, `登录结果回来了 : ${isLoggedIn}---`);
      resolve(isLoggedIn);
    };
    eventCenter.once(TumiCustomEvent.OnGetNativeLoginResult, hear);
    eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
    giveUp = () => {
      eventCenter.off(TumiCustomEvent.OnGetNativeLoginResult, hear);
      resolve(false);
    };
  });
}

/** Opens what needs an account: for a guest once it has logged in, if the door is still there. */
export async function openAfterLogin(door: Component, open: () => void): Promise<void> {
  if (UserCenter.Instance.isUserLogin() || ((await logIn()) && door.isValid)) open();
}
