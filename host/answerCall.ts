export type Params = Record<string, unknown>;

/** Answers one method. The result becomes `data`; `progress` sends an earlier reply to the same call. */
export type Handler = (params: Params, progress: (data: unknown) => void) => unknown;
export type Methods = Record<string, Handler>;

/** Thrown by a handler to answer with a code of its own. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** Thrown by a handler to send a reply without content: the game takes it for "no usable answer". */
export class NoAnswer extends Error {}

const HANDLERS = 'com.veltrano.bridge.';

/** Takes "tumi://package.Class/method?param=…&req_sn=…" apart; `param` stays escaped. */
function parseCall(url: string) {
  const [address = '', query = ''] = url.split('?', 2);
  const field = (name: string) => new RegExp(`(?:^|&)${name}=([^&]*)`).exec(query)?.[1];
  return {
    method: address.replace(/^[a-z]+:\/\//, '').replace(HANDLERS, ''),
    serial: field('req_sn'),
    param: field('param') ?? '',
  };
}

const success = (data: unknown) => ({ code: 200, message: 'SUCCESS', data: data === undefined ? {} : data });

function failure(error: unknown) {
  if (error instanceof NoAnswer) return undefined;
  if (error instanceof Refusal) return { code: error.code, message: error.message };
  console.error('host: a call failed', error);
  return { code: 500, message: String(error) };
}

/** Runs the call's method and sends its replies. Every call gets a last reply, also an unknown one. */
export async function answerCall(url: string, methods: Methods, send: (reply: string) => void) {
  const { method, serial, param } = parseCall(url);
  const reply = (value: object | undefined, recycle: boolean) =>
    send(
      JSON.stringify({ req_sn: serial, value: value && encodeURIComponent(JSON.stringify(value)), recycle }),
    );
  const run = async () => {
    const handler = Object.hasOwn(methods, method) && methods[method];
    if (!handler) throw new Refusal(404, `unknown method ${method}`);
    const params = param ? JSON.parse(decodeURIComponent(param)) : {};
    return success(await handler(params, (data) => reply(success(data), false)));
  };
  const value = await run().catch(failure);
  if (value?.code === 404) console.warn(`host: ${method} is unknown`);
  reply(value, true);
}
