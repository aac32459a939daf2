import { NoAnswer } from '../answerCall.ts';
import type { HostRecords } from '../HostRecords.ts';
import { agreementLinks } from './agreements.ts';
import mascot from './art/mascot.svg';
import { h, openPage, picture, toast } from './page.ts';
import { phoneNumberField } from './phoneNumber.ts';

interface Login {
  userLoginSummaryInfo: {
    authInfo: { authToken: string; loginType?: string };
    userExtInfo?: { newUser?: boolean };
  };
}

export const failureText = (error: unknown) =>
  error instanceof NoAnswer ? '网络好像断开了，请稍后再试' : (error as Error).message;

export const complain = (note: HTMLElement, text: string) =>
  note.replaceChildren(h('span', { className: 'host-wrong' }, text));

/** A button that asks for a verification code, counts down, and shows the code where none can be sent. */
export function codeButton(
  host: HostRecords,
  mobile: () => string,
  codeField: HTMLInputElement,
  note: HTMLElement,
) {
  const button = h('button', { type: 'button' }, '获取验证码');
  /** Another number needn't wait: the first one was wrong. */
  const countDown = (seconds: number, number: string) => {
    const mustWait = seconds > 0 && mobile() === number;
    button.disabled = mustWait;
    button.textContent = mustWait ? `${seconds} 秒` : '重新获取';
    if (mustWait) setTimeout(countDown, 1000, seconds - 1, number);
  };
  button.onclick = async () => {
    button.disabled = true;
    note.textContent = '';
    const number = mobile();
    try {
      const data = await host.backend.ask({
        url: '/api/user-center/mobile/sendVerifyCode',
        method: 'POST',
        params: { mobile: number },
      });
      const { verifyCode, retryAfter = 60 } = (data ?? {}) as { verifyCode?: string; retryAfter?: number };
      const fill = () => {
        codeField.value = verifyCode ?? '';
      };
      note.replaceChildren(
        ...(verifyCode
          ? [
              '开发环境不发短信，验证码是 ',
              h('button', { type: 'button', className: 'host-plain', onclick: fill }, verifyCode),
            ]
          : ['验证码已发送，请查看短信']),
      );
      codeField.focus();
      countDown(retryAfter, number);
    } catch (error) {
      complain(note, failureText(error));
      button.disabled = false;
    }
  };
  return button;
}

export const codeInput = () =>
  h('input', {
    inputMode: 'numeric',
    autocomplete: 'one-time-code',
    placeholder: '6位验证码',
    ariaLabel: '验证码',
    pattern: '\\d{6}',
    title: '6位数字',
    maxLength: 6,
    required: true,
  });

/** Resolves with "account" once the login is stored, "guest", or nothing when the page was left. */
export function showLogin(host: HostRecords): Promise<'account' | 'guest' | undefined> {
  const { store, backend } = host;
  const page = openPage<'account' | 'guest'>({ title: '', className: 'host-welcome' }, (page) => {
    const mobile = phoneNumberField(store.get('mobiles')?.[0]);
    const code = codeInput();
    const note = h('p', { className: 'host-note', ariaLive: 'polite' });
    const agreed = h('input', { type: 'checkbox', ariaLabel: '同意协议' });
    const enter = h('button', { className: 'host-go' }, '登录');
    const ask = codeButton(host, mobile.number, code, note);
    const askChecked = ask.onclick;
    ask.onclick = (event) => (mobile.isValid() ? askChecked?.call(ask, event as PointerEvent) : undefined);

    const signIn = async (event: Event) => {
      event.preventDefault();
      if (!agreed.checked) return toast('请先阅读并同意下面的协议', page.dialog);
      enter.disabled = true;
      try {
        const { userLoginSummaryInfo: summary } = (await backend.ask({
          url: '/api/user-center/mobile/verifyCodeLogin',
          method: 'POST',
          params: { mobile: mobile.number(), verifyCode: code.value },
        })) as Login;
        store.signIn({
          mobile: mobile.number(),
          token: summary.authInfo.authToken,
          loginType: summary.authInfo.loginType ?? '手机号登录',
          newUser: summary.userExtInfo?.newUser ?? false,
        });
        page.close('account');
      } catch (error) {
        complain(note, failureText(error));
        enter.disabled = false;
      }
    };
    return [
      picture(mascot, 'host-mascot'),
      h(
        'form',
        { className: 'host-panel', onsubmit: signIn },
        h('h2', {}, '请家长帮忙登录'),
        ...mobile.elements,
        h('div', { className: 'host-row host-code' }, code, ask),
        note,
        enter,
        h(
          'label',
          { className: 'host-row host-note' },
          agreed,
          h('span', {}, '我已阅读并同意', ...agreementLinks(host)),
        ),
        h(
          'button',
          { type: 'button', className: 'host-plain', onclick: () => page.close('guest') },
          '先不登录，直接玩',
        ),
      ),
    ];
  });
  return page.closed;
}
