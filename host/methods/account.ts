/*
 * Answers the game's questions about the login from the stored account, and opens the host's pages
 * that change it. The store is read at each call, so replies follow a login or logout at once.
 */
import type { Methods } from '../answerCall.ts';
import { loginHeader } from '../Backend.ts';
import type { Host } from '../Host.ts';
import { showAccount } from '../pages/account.ts';
import { showConsent } from '../pages/farewell.ts';
import { showLogin } from '../pages/login.ts';
import { pageOver } from './pageOver.ts';

/** Who is signed in, and the host's own login page. */
export function accountMethods(host: Host): Methods {
  const { store, backend, game } = host;
  let loginIsOpen = false;
  const userInfo = () => {
    const account = store.get('account');
    if (!account) return {};
    const { token, loginType, newUser } = account;
    return { authInfo: { authToken: token, loginType }, userExtInfo: { newUser } };
  };
  const signOut = () => {
    // Must come before `store.signOut()`, which removes the token that the header needs. A failed
    // request is ignored: the device is signed out either way.
    const headers = loginHeader(host);
    store.signOut();
    if (headers) backend.send({ url: '/api/user-center/logout', method: 'POST', headers }).catch(() => {});
  };
  return {
    'login.GameAccountHandler/getUserInfo': userInfo,
    'login.GameAccountHandler/isLogged': () => ({ isLogged: store.get('account') !== undefined }),
    /** A login is reported by this reply, any other outcome by its event: never by both. */
    'login.GameAccountHandler/showLoginUI': async () => {
      // A second call while the page is open ends at once with empty data and opens nothing.
      if (loginIsOpen) return;
      loginIsOpen = true;
      try {
        const outcome = await host.cover(showLogin(host));
        if (outcome === 'account') return { ucToken: store.get('account')?.token };
        game.raise(outcome === 'guest' ? 'LoginGuest' : 'LoginBack');
      } finally {
        loginIsOpen = false;
      }
    },
    'login.GameAccountHandler/showAccountManager': pageOver(host, () => showAccount(host)),
    'login.GameAccountHandler/logout': signOut,
    'calculate.CalculateGameHandler/loginLaunchType': () => {},
    'calculate.CalculateGameHandler/revokePrivacyPolicyAuthorization': () => {
      signOut();
      store.set('mobiles', undefined);
      store.set('deviceId', undefined);
      // Outlasts a reload, so `gameEngineInitialized` asks again if the page is left before
      // consent is given.
      store.set('consentWithdrawn', true);
      // No matching `true` follows, because the reload ends this run of the game.
      host.onVisible(false);
      showConsent(host).then(() => location.reload());
    },
  };
}
