import { Hono } from 'hono';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import { aside } from '../workbook/aside.ts';
import { SAMPLE_FILE, sampleKinds } from '../workbook/samples/kinds.ts';
import { keepSheets } from '../workbook/sheets.ts';
import type { Http } from './api.ts';

const HOUR = 3600;

/** Printable workbooks, made when they are asked for. */
export function createWorkbooks(store: Store, settings: Settings) {
  const workbooks = new Hono<Http>();

  const print = async (file: string) => {
    const printed = await aside.print(file);
    if (printed) await keepSheets(store, printed.sheets);
    return printed?.pdf;
  };
  const send = (type: string, content: Uint8Array) =>
    new Response(content as Uint8Array<ArrayBuffer>, {
      headers: { 'content-type': type, 'cache-control': `public, max-age=${HOUR}` },
    });

  workbooks.get('/workbooks/:file', async (context) => {
    const pdf = await print(context.req.param('file'));
    return pdf ? send('application/pdf', pdf) : context.notFound();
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
