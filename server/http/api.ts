import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { gzip, gzipSync } from 'node:zlib';
import type { HttpBindings } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import type { Answer } from '../answer.ts';
import type { Caller, Endpoint } from '../endpoint.ts';
import { endpoints } from '../endpoints.ts';
import { type Envelope, malformed, Refusal, refuse } from '../envelope.ts';
import type { Settings } from '../settings.ts';

export type Http = { Bindings: HttpBindings };

const LARGEST_BODY = 1024 * 1024;
const LONGEST_REQUEST_ID = 100;
const TOO_LARGE = 413;
/** Bytes from which packing an answer saves more time than it takes. */
const WORTH_PACKING = 2000;

/** The backend's endpoints over HTTP. The envelope says what happened; the HTTP status only repeats it. */
export function createApi(answer: Answer, settings: Settings) {
  const api = new Hono<Http>();
  for (const endpoint of endpoints) {
    api.on(endpoint.method, endpoint.path, async (context) => {
      const envelope = await readParameters(context, endpoint).then(
        (body) => answer(endpoint, callerOf(context, settings), body),
        (failure) => refuse(failure instanceof Refusal ? failure : malformed('不是 JSON')),
      );
      return endpoint.isCommon ? sendCommon(context, envelope) : send(context, envelope);
    });
  }
  return api;
}

export async function send(context: Context<Http>, envelope: Envelope) {
  context.header('cache-control', 'no-store');
  // The rest of the body was not read, so this connection can't carry another request.
  if (envelope.status === TOO_LARGE) context.header('connection', 'close');
  const text = JSON.stringify(envelope);
  context.header('content-type', 'application/json');
  if (text.length < WORTH_PACKING || !readsGzip(context)) return context.body(text, httpStatus(envelope));
  return sendPacked(context, await promisify(gzip)(text), httpStatus(envelope));
}

const readsGzip = (context: Context<Http>) =>
  /\bgzip\b/.test(context.env.incoming.headers['accept-encoding']?.toString() ?? '');

function sendPacked(context: Context<Http>, pack: Uint8Array, status: 200 | 400 = 200) {
  context.header('content-encoding', 'gzip');
  return context.body(pack as Uint8Array<ArrayBuffer>, status);
}

const packed = new WeakMap<object, { plain: Uint8Array<ArrayBuffer>; gzip: Uint8Array<ArrayBuffer> }>();

/** However many ask, the record is written and packed once. */
function sendCommon(context: Context<Http>, envelope: Envelope) {
  const { data } = envelope;
  if (typeof data !== 'object' || data === null) return send(context, envelope);
  let pack = packed.get(data);
  if (!pack) {
    const plain = new TextEncoder().encode(JSON.stringify(envelope));
    pack = { plain, gzip: new Uint8Array(gzipSync(plain)) };
    packed.set(data, pack);
  }
  context.header('content-type', 'application/json');
  context.header('cache-control', 'no-store');
  context.header('vary', 'accept-encoding', { append: true });
  return readsGzip(context) ? sendPacked(context, pack.gzip) : context.body(pack.plain);
}

/** The parameters of a POST are its JSON body, those of a GET its query. */
async function readParameters(context: Context<Http>, { method }: Endpoint): Promise<unknown> {
  if (method === 'GET') return context.req.query();
  const body = await readBody(context.env.incoming, LARGEST_BODY);
  return body.length === 0 ? {} : JSON.parse(body.toString('utf8'));
}

/** Straight from the connection: a web `Request` with its streams costs more than most answers. */
export function readBody(incoming: IncomingMessage, largest: number): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const chunks: Buffer[] = [];
    let size = 0;
    incoming.on('data', (chunk: Buffer) => {
      size += chunk.length;
      if (size <= largest) return chunks.push(chunk);
      incoming.pause();
      reject(tooLarge());
    });
    incoming.once('end', () => resolve(chunks.length === 1 ? chunks[0]! : Buffer.concat(chunks)));
    incoming.once('error', reject);
  });
}

/** For bodies that are better not held in memory. */
export async function* readPieces(incoming: IncomingMessage, largest: number): AsyncGenerator<Buffer> {
  let size = 0;
  // The connection still has to carry the answer.
  for await (const piece of incoming.iterator({ destroyOnReturn: false })) {
    size += piece.length;
    if (size > largest) throw tooLarge();
    yield piece;
  }
}

const tooLarge = () => new Refusal('TOO_LARGE', TOO_LARGE, '发送的内容过大');

let isTold = false;

function tellOfProxy() {
  if (!isTold)
    console.warn(
      'Somebody came through a proxy. If it is yours, set TRUST_PROXY=1: all families count as one',
    );
  isTold = true;
}

export function callerOf({ env }: Context<Http>, settings: Settings): Caller {
  const { headers, socket } = env.incoming;
  const header = (name: string) => String(headers[name] ?? '');
  if (settings.production && !settings.trustProxy && headers['x-forwarded-for']) tellOfProxy();
  const forwarded = settings.trustProxy ? header('x-forwarded-for').split(',').at(-1)!.trim() : '';
  const scheme = settings.trustProxy && header('x-forwarded-proto') === 'https' ? 'https' : 'http';
  return {
    token: header('cx-useragent-appuserauthtoken'),
    requestId: header('cx-request-id').slice(0, LONGEST_REQUEST_ID),
    requestAge: Math.max(0, Number.parseInt(header('cx-request-age'), 10) || 0),
    address: senderOf(forwarded || socket.remoteAddress || ''),
    origin: settings.publicAddress || `${scheme}://${header('host')}`,
  };
}

/** One line has millions of addresses of the long kind, which begin alike: "2001:db8:0:7:". */
export function senderOf(address: string) {
  if (!address.includes(':') || address.includes('.')) return address;
  const [start = '', end] = address.split('::');
  const groups = start.split(':');
  return [...groups, ...(end === undefined ? [] : ['0', '0', '0', '0'])].slice(0, 4).join(':');
}

function httpStatus({ code, status }: Envelope) {
  if (code === 'SUCCESS') return 200;
  return (status >= 1000 ? 401 : status) as 400;
}
