/*
 * Shows a PDF held in memory through one object URL, which the frame and the links for opening and
 * saving share. Where the browser can show PDFs inline, the page holds the frame and a save
 * action; elsewhere, a card with links. Without a file, a notice appears and no URL is made.
 */
import type { Params } from '../answerCall.ts';
import book from './art/book.svg';
import { h, openPage, picture } from './page.ts';

/** Shows a downloaded sheet, to be read, printed or saved. */
export async function showPdf({ pdfTitle, pdfGrade, pdfDescribe }: Params, file?: Blob): Promise<void> {
  const title = `${pdfTitle ?? '口算练习'}`;
  if (!file) {
    await openPage({ title }, () => [
      h(
        'section',
        { className: 'host-panel host-centred' },
        picture(book),
        h('h2', {}, '找不到这份练习'),
        h('p', { className: 'host-note' }, '请返回重新下载。'),
      ),
    ]).closed;
    return;
  }
  // Wrapped anew so that the URL carries the PDF type, whatever type the file came with.
  const url = URL.createObjectURL(new Blob([file], { type: 'application/pdf' }));
  const save = () => h('a', { className: 'host-button', href: url, download: `${title}.pdf` }, '保存');
  const viewer = h('iframe', { src: url, title });
  const card = h(
    'section',
    { className: 'host-panel host-centred' },
    picture(book),
    h('h2', {}, title),
    h('p', { className: 'host-note' }, `${pdfGrade ?? ''} ${pdfDescribe ?? ''}`),
    h('a', { className: 'host-button host-go', href: url, target: '_blank' }, '打开，可以打印'),
    save(),
  );
  // In a frame, iPhones and iPads show the first page only.
  const canShow = navigator.pdfViewerEnabled && !CSS.supports('-webkit-touch-callout', 'none');
  await openPage({ title, className: canShow ? 'host-web' : '', actions: canShow ? [save()] : [] }, () => [
    canShow ? viewer : card,
  ]).closed;
  // Only after closing, since the links need the URL until then.
  URL.revokeObjectURL(url);
}
