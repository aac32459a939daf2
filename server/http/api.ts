import { getConnInfo } from '@hono/node-server/conninfo';
import { type Context, Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import type { Answer } from '../answer.ts';
import type { Caller } from '../endpoint.ts';
import { endpoints } from '../endpoints.ts';
import { type Envelope, malformed, Refusal, refuse } from '../envelope.ts';
import type { Settings } from '../settings.ts';

const LARGEST_BODY = 1024 * 1024;
const LONGEST_REQUEST_ID = 100;

/** The backend's endpoints over HTTP. The envelope says what happened; the HTTP status only repeats it. */
export function createApi(answer: Answer, settings: Settings) {
  const api = new Hono();
  const limit = limitBody(LARGEST_BODY);
  for (const endpoint of endpoints) {
    api.on(endpoint.method, endpoint.path, limit, async (context) => {
      const body = await readBody(context).catch(() => undefined);
      if (body === undefined) return send(context, refuse(malformed('不是 JSON')));
      return send(context, await answer(endpoint, callerOf(context, settings), body));
    });
  }
  return api;
}

export const limitBody = (maxSize: number) =>
  bodyLimit({
    maxSize,
    onError: (context) => {
      // The rest of the body is not read, so this connection can't carry another request.
      context.header('connection', 'close');
      return send(context, refuse(new Refusal('TOO_LARGE', 413, '发送的内容过大')));
    },
  });

export function send(context: Context, envelope: Envelope) {
  context.header('cache-control', 'no-store');
  return context.json(envelope, httpStatus(envelope));
}

/** The parameters of a POST are its JSON body, those of a GET its query. */
async function readBody(context: Context): Promise<unknown> {
  if (context.req.method === 'GET') return context.req.query();
  const text = await context.req.text();
  return text === '' ? {} : JSON.parse(text);
}

export function callerOf(context: Context, settings: Settings): Caller {
  const { req } = context;
  const forwarded = settings.trustProxy ? req.header('x-forwarded-for')?.split(',').at(-1)?.trim() : '';
  return {
    token: req.header('CX-UserAgent-appUserAuthToken') ?? '',
    requestId: (req.header('CX-Request-Id') ?? '').slice(0, LONGEST_REQUEST_ID),
    address: forwarded || getConnInfo(context).remote.address || '',
    origin: new URL(req.url).origin,
  };
}

function httpStatus({ code, status }: Envelope) {
  if (code === 'SUCCESS') return 200;
  return (status >= 1000 ? 401 : status) as 400;
}
