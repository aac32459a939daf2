import { Hono } from 'hono';
import { workbookNamed } from '#curriculum/packaged/workbooks';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import { aside } from '../workbook/aside.ts';
import { SAMPLE_FILE, sampleKinds } from '../workbook/samples/kinds.ts';
import { keepSheets } from '../workbook/sheets.ts';
import type { Http } from './api.ts';

const HOUR = 3600;

/** Printable workbooks, made when they are first asked for. */
export function createWorkbooks(store: Store, settings: Settings) {
  const workbooks = new Hono<Http>();

  /** Finished ones and those in the making: whoever asks for the same one gets the same. */
  const printed = new Map<string, Promise<Uint8Array>>();
  const print = (file: string) => {
    const known = printed.get(file);
    if (known) return known;
    const made = aside.print(file).then(async ({ pdf, sheets }) => {
      await keepSheets(store, sheets);
      return pdf;
    });
    printed.set(file, made);
    made.catch(() => printed.delete(file));
    return made;
  };
  const send = (type: string, content: Uint8Array) =>
    new Response(content as Uint8Array<ArrayBuffer>, {
      headers: { 'content-type': type, 'cache-control': `public, max-age=${HOUR}` },
    });

  workbooks.get('/workbooks/:file', async (context) => {
    const file = context.req.param('file');
    return workbookNamed(file) ? send('application/pdf', await print(file)) : context.notFound();
  });

  // Photographs of filled sheets, for the stand-in camera of a browser.
  if (!settings.production) {
    workbooks.get('/workbooks/samples/:kind', async (context) => {
      const kind = sampleKinds.find((one) => `${one}.jpg` === context.req.param('kind'));
      if (!kind) return context.notFound();
      await print(SAMPLE_FILE);
      return send('image/jpeg', await aside.photograph(kind));
    });
  }
  return workbooks;
}
