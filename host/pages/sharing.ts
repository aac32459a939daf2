import type { Params } from '../answerCall.ts';
import type { Host } from '../Host.ts';
import phone from './art/phone.svg';
import { h, openPage, PATIENCE, picture, waiting } from './page.ts';

/** The game's picture, taken right after it was drawn, while the drawing is still there. */
const screenshot = () =>
  new Promise<Blob | null>((resolve) => {
    requestAnimationFrame(() => {
      const canvas = document.querySelector('canvas');
      if (canvas) canvas.toBlob(resolve);
      else resolve(null);
    });
  });

/** Offers the present picture of the game to other apps, or to be saved; resolves when the page is closed. */
export async function showShareSheet(host: Host): Promise<void> {
  const shot = await screenshot();
  if (!shot) return;
  const file = new File([shot], '学习报告.png', { type: shot.type });
  const url = URL.createObjectURL(shot);
  const share = () => navigator.share({ files: [file] }).catch(() => {});
  const page = openPage({ title: '分享' }, () => [
    h('img', { src: url, className: 'host-photo', alt: '学习报告' }),
    h(
      'div',
      { className: 'host-buttons' },
      ...(navigator.canShare?.({ files: [file] })
        ? [h('button', { className: 'host-go', onclick: share }, '发给朋友')]
        : []),
      h('a', { className: 'host-button', href: url, download: file.name }, '保存图片'),
    ),
  ]);
  await host.cover(page.closed);
  URL.revokeObjectURL(url);
}

/** Stands for a page of another app, which this device doesn't have. */
export function showMiniProgram({ path }: Params): Promise<void> {
  return openPage({ title: '小程序' }, (page) => [
    h(
      'section',
      { className: 'host-panel host-centred' },
      picture(phone),
      h('h2', {}, '请在手机微信里打开'),
      h('p', { className: 'host-note' }, `${path ?? ''}`),
      h('button', { className: 'host-go', onclick: () => page.close() }, '返回'),
    ),
  ]).closed;
}

/** Shows an address as a code to scan with another device. */
export function showQrCode({ url }: Params): Promise<void> {
  const code = h('div', { className: 'host-qr' }, waiting());
  const sorry = () => code.replaceChildren('请检查网络后再试');
  const limit = setTimeout(sorry, PATIENCE);
  import('qr')
    .then(({ default: encodeQR }) => {
      code.innerHTML = encodeQR(`${url}`, 'svg');
    }, sorry)
    .finally(() => clearTimeout(limit));
  return openPage({ title: '扫一扫' }, () => [
    h('section', { className: 'host-panel host-centred' }, code, h('p', {}, '请家长用微信扫一扫')),
  ]).closed;
}
