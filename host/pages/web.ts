import type { Params } from '../answerCall.ts';
import type { HostRecords } from '../HostRecords.ts';
import { webAddress } from '../webAddress.ts';
import globe from './art/globe.svg';
import { h, openPage, PATIENCE, picture, waiting } from './page.ts';

/** Servers of single-page apps answer an unknown path with the app itself, here the game. */
const isGame = (html: string) => html.includes(`<title>${document.title}</title>`);

/** Whether something answers there; of another site, only that can be known. */
async function isReachable(url: string, host: HostRecords) {
  if (host.conditions.offline) return false;
  const elsewhere = new URL(url).origin !== location.origin;
  try {
    const response = await fetch(url, {
      mode: elsewhere ? 'no-cors' : 'same-origin',
      credentials: 'omit',
      signal: AbortSignal.timeout(PATIENCE),
    });
    return elsewhere || (response.ok && !isGame(await response.text()));
  } catch {
    return false;
  }
}

/** A page of the own site must not reach the game's records, so only foreign ones keep their origin. */
function frame(url: string, title: string) {
  const page = h('iframe', { title, referrerPolicy: 'no-referrer' });
  page.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups');
  if (new URL(url).origin !== location.origin) page.sandbox.add('allow-same-origin');
  page.src = url;
  return page;
}

function unreachable(title: string, retry?: () => void) {
  return h(
    'section',
    { className: 'host-panel host-centred' },
    picture(globe),
    h('h2', {}, title || '网页'),
    h(
      'p',
      { className: 'host-note' },
      retry ? '现在打不开这个网页，请检查网络后再试。' : '这个地址不是网页，不能打开。',
    ),
    ...(retry ? [h('button', { className: 'host-go', onclick: retry }, '再试一次')] : []),
  );
}

/** Shows an address in a sandboxed frame; resolves when the page is closed. */
export function showWebPage(host: HostRecords, { url, title, openExternally }: Params): Promise<void> {
  const name = typeof title === 'string' ? title.replace(/[《》]/g, '') : '';
  const address = webAddress(url);
  const link = h(
    'a',
    { className: 'host-button', target: '_blank', rel: 'noopener noreferrer' },
    '浏览器打开',
  );
  if (address) link.href = address;
  const actions = openExternally && address ? [link] : [];
  return openPage({ title: name, className: 'host-web', actions }, ({ dialog }) => {
    const load = async () => {
      const main = dialog.querySelector('main');
      main?.replaceChildren(waiting());
      const content = address && (await isReachable(address, host)) ? frame(address, name) : undefined;
      main?.replaceChildren(content ?? unreachable(name, address ? load : undefined));
    };
    queueMicrotask(load);
    return [];
  }).closed;
}
