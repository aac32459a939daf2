import type { Params } from '../answerCall.ts';
import { setConditions } from '../conditions.ts';
import type { Host } from '../Host.ts';
import mascot from './art/mascot.svg';
import { h, openPage, picture } from './page.ts';

/** The game's page in the app store. An update that is due ends with a fresh start of the game. */
export function showStore(host: Host, { url }: Params): Promise<void> {
  const update = () => {
    setConditions(host.store, host.conditions, { updateType: 0 });
    location.reload();
  };
  return openPage({ title: '应用商店' }, (page) => [
    h(
      'section',
      { className: 'host-panel host-centred' },
      picture(mascot),
      h('h2', {}, '图米口算'),
      h('p', { className: 'host-note' }, `当前版本 ${host.appVersion}`),
      host.conditions.updateType
        ? h('button', { className: 'host-go', onclick: update }, '更新并重新打开')
        : h('button', { className: 'host-go', onclick: () => page.close() }, '已是最新版本'),
      h('p', { className: 'host-note' }, `${url ?? ''}`),
    ),
  ]).closed;
}
