import type { Host } from '../Host.ts';
import { agreementLinks } from './agreements.ts';
import mascot from './art/mascot.svg';
import sad from './art/mascot-sad.svg';
import { h, openPage, picture } from './page.ts';

/** The app has been left; a tap starts it again. */
export function showExit() {
  const page = openPage({ className: 'host-welcome' }, (page) => [
    picture(mascot, 'host-mascot'),
    h(
      'section',
      { className: 'host-panel' },
      h('h2', {}, '再见，下次再来玩！'),
      h('p', { className: 'host-note' }, '看看远处，让眼睛休息一下。'),
      // Who was sent to rest isn't called back.
      h('button', { className: 'host-plain', onclick: () => page.close() }, '重新开始'),
    ),
  ]);
  page.closed.then(() => location.reload());
}

/** Without the parents' consent the game doesn't run; resolves when they agree again. */
export async function showConsent(host: Host): Promise<void> {
  const agreed = await openPage<boolean>({ className: 'host-welcome' }, (page) => [
    picture(sad, 'host-mascot'),
    h(
      'section',
      { className: 'host-panel' },
      h('h2', {}, '已撤回隐私授权'),
      h('p', {}, '这台设备上的登录和练习记录已经清除，账号里的进度还在。重新同意后，就能继续使用。'),
      h('p', { className: 'host-note' }, '请先阅读', ...agreementLinks(host)),
      h('button', { className: 'host-go', onclick: () => page.close(true) }, '同意并继续'),
    ),
  ]).closed;
  if (!agreed) return showConsent(host);
  host.store.set('consentWithdrawn', undefined);
}
