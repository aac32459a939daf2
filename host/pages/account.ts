import { NoAnswer } from '../answerCall.ts';
import { loginHeader } from '../Backend.ts';
import type { Host } from '../Host.ts';
import phone from './art/phone.svg';
import { codeButton, codeInput, complain, failureText, showLogin } from './login.ts';
import { h, openPage, picture } from './page.ts';
import { masked } from './phoneNumber.ts';

/** The account in use, signing out and removing the account for good. */
export async function showAccount(host: Host): Promise<void> {
  const account = host.store.get('account');
  if (!account) {
    if ((await showLogin(host)) === 'account') host.game.call('LoginModule', 'MarketLoginSuccess');
    return;
  }
  const page = openPage<'leave' | 'removed'>({ title: '账号管理' }, (page) => [
    h(
      'section',
      { className: 'host-panel' },
      h(
        'div',
        { className: 'host-row' },
        picture(phone),
        h('div', {}, masked(account.mobile), h('p', { className: 'host-note' }, account.loginType)),
      ),
      h('button', { className: 'host-go', onclick: () => page.close('leave') }, '退出登录，换个账号'),
    ),
    h(
      'button',
      { className: 'host-plain', onclick: async () => (await confirmRemoval(host)) && page.close('removed') },
      '注销账号',
    ),
  ]);
  const outcome = await page.closed;
  if (outcome) host.game.call('CalculateGameHandler', 'logout', { isRemoved: outcome === 'removed' });
}

/** Resolves with true once the backend has removed the account. */
function confirmRemoval(host: Host): Promise<boolean | undefined> {
  const { mobile = '' } = host.store.get('account') ?? {};
  return openPage<boolean>({ title: '注销账号' }, (page) => {
    const code = codeInput();
    const note = h('p', { className: 'host-note', ariaLive: 'polite' });
    const confirm = h('button', {}, '确认注销');
    const remove = async (event: Event) => {
      event.preventDefault();
      confirm.disabled = true;
      try {
        const ask = () =>
          host.backend.ask({
            url: '/api/user-center/removeAccount',
            method: 'POST',
            params: { verifyCode: code.value },
            headers: loginHeader(host),
          });
        // The account may have gone with only the answer lost; who asks once more is told.
        await ask().catch((error) => (error instanceof NoAnswer ? ask() : Promise.reject(error)));
        // The login page offers the latest number again.
        host.store.set(
          'mobiles',
          host.store.get('mobiles')?.filter((known) => known !== mobile),
        );
        page.close(true);
      } catch (error) {
        const text =
          error instanceof NoAnswer
            ? '网络断开了，还不知道有没有注销成功。连上网后，请再点一次“确认注销”。'
            : failureText(error);
        complain(note, text);
        confirm.disabled = false;
      }
    };
    return [
      h(
        'form',
        { className: 'host-panel', onsubmit: remove },
        h('h2', {}, '注销后不能恢复'),
        h('p', {}, `${masked(mobile)} 的学习进度、金币和成就都会被清除。`),
        h(
          'div',
          { className: 'host-row host-code' },
          code,
          codeButton(host, () => mobile, code, note),
        ),
        note,
        confirm,
        h('button', { type: 'button', className: 'host-go', onclick: () => page.close() }, '再想想'),
      ),
    ];
  }).closed;
}
