import { readWhole, unlessSilent } from '#engine/core/unlessSilent';
import { NoAnswer } from './answerCall.ts';
import type { Conditions } from './conditions.ts';
import type { HostStore } from './HostStore.ts';
import { newId } from './newId.ts';
import { upload } from './upload.ts';

/** The header that carries the login. */
export const TOKEN = 'CX-UserAgent-appUserAuthToken';
const REQUEST_ID = 'CX-Request-Id';

/** Names the account in use to the backend. */
export function loginHeader({ store }: { store: HostStore }): Record<string, string> | undefined {
  const token = store.get('account')?.token;
  return token ? { [TOKEN]: token } : undefined;
}

/** The response that the backend gives to every request. */
export interface Envelope {
  code: string;
  status?: number;
  message?: string;
  data?: unknown;
}

export interface BackendRequest {
  /** An address, or a path on the backend. */
  url: string;
  method?: 'GET' | 'POST';
  params?: object;
  headers?: Record<string, string>;
  /** A body that is no JSON, such as a picture. */
  body?: Blob;
}

function withQuery(url: URL, params: object) {
  for (const [key, value] of Object.entries(params)) {
    if (value !== undefined)
      url.searchParams.set(key, typeof value === 'object' ? JSON.stringify(value) : `${value}`);
  }
  return url;
}

/** Sends the game's requests. Without a readable envelope a request fails with `NoAnswer`. */
export class Backend {
  /** Ids of requests whose answer was lost: sent again, they keep their id and take effect once. Reports bring theirs. */
  private readonly unanswered = new Map<string, string>();

  constructor(
    private readonly base: string,
    private readonly conditions: Conditions,
  ) {}

  address(path: string) {
    return new URL(path, this.base);
  }

  /** The browser's `fetch` under the conditions of the debug page; `onSent` is for large bodies, piece by piece. */
  async fetch(address: URL | string, settings: RequestInit, onSent?: () => void) {
    const { delay, offline } = this.conditions;
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (offline) throw new NoAnswer('offline');
    return onSent ? upload(address, settings, onSent) : fetch(address, settings);
  }

  async send({ url, method = 'GET', params, headers, body }: BackendRequest): Promise<Envelope> {
    const json = method === 'GET' || body ? undefined : JSON.stringify(params ?? {});
    const address = json ? this.address(url) : withQuery(this.address(url), params ?? {});
    const request = JSON.stringify([method, address, json, headers]);
    const id = headers?.[REQUEST_ID] ?? this.unanswered.get(request) ?? newId();
    if (!headers?.[REQUEST_ID]) this.unanswered.set(request, id);
    try {
      const settings = {
        method,
        headers: { ...headers, [REQUEST_ID]: id, ...(json && { 'content-type': 'application/json' }) },
        body: body ?? json,
      };
      const answer = await unlessSilent(async ({ signal }, hear) =>
        readWhole(await this.fetch(address, { ...settings, signal }, body && hear), hear),
      );
      const envelope = JSON.parse(await answer.text());
      if (typeof envelope?.code !== 'string' && envelope?.status === undefined)
        throw new Error('no envelope');
      this.unanswered.delete(request);
      return envelope;
    } catch (error) {
      throw new NoAnswer(String(error));
    }
  }

  /** The `data` of a successful answer; any other answer fails with the backend's message. */
  async ask(request: BackendRequest): Promise<unknown> {
    const { code, message, data } = await this.send(request);
    if (code !== 'SUCCESS') throw new Error(message || '网络响应失败');
    return data;
  }
}
