import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { vi } from 'vitest';

/** One of the browser's stores of files, by address. */
class Store {
  private readonly files = new Map<string, Response>();

  constructor(private readonly addressOf: (file: string | Request) => string) {}

  async match(file: string | Request) {
    return this.files.get(this.addressOf(file))?.clone();
  }
  async put(file: string, response: Response) {
    this.files.set(this.addressOf(file), response);
  }
  all(): Response[] {
    return [...this.files.values()].map((file) => file.clone());
  }
  async keys() {
    return [...this.files.keys()].map((url) => ({ url }));
  }
  async delete(file: string | Request) {
    return this.files.delete(this.addressOf(file));
  }
}

/** From here on each wait is over as soon as nothing else goes on, and nobody waits in vain for a busy machine. */
export function leapOverWaits(): void {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'performance'] });
  vi.setTimerTickMode('nextTimerAsync');
  // Another thread would seem to take for ever.
  vi.spyOn(crypto.subtle, 'digest').mockImplementation(async (_, content) => {
    const bytes = createHash('sha256').update(new Uint8Array(content as ArrayBuffer));
    return new Uint8Array(bytes.digest()).buffer;
  });
}

/** A device on which the game has been before: the browser's stores, and the worker that opens the game from them. */
export class Device {
  private readonly stores = new Map<string, Store>();
  /** The page that was opened last, if any came. */
  page: Response | undefined;

  /** `scope` is where the game lies. */
  constructor(private readonly scope: string) {
    vi.stubGlobal('caches', this);
    vi.stubGlobal('navigator', { serviceWorker: { register: vi.fn(), ready: Promise.resolve() } });
  }

  async open(name: string) {
    const addressOf = (file: string | Request) =>
      new URL(typeof file === 'string' ? file : file.url, this.scope).href.split('?')[0]!;
    const store = this.stores.get(name) ?? new Store(addressOf);
    this.stores.set(name, store);
    return store;
  }
  async match(file: string | Request, { cacheName = '' } = {}) {
    return this.stores.get(cacheName)?.match(file);
  }
  async keys() {
    return [...this.stores.keys()];
  }
  async delete(name: string) {
    return this.stores.delete(name);
  }

  /** Bytes of all that it keeps. */
  async usage(): Promise<number> {
    const files = [...this.stores.values()].flatMap((store) => store.all());
    const sizes = await Promise.all(files.map(async (file) => (await file.text()).length));
    return sizes.reduce((sum, size) => sum + size, 0);
  }

  /** What the browser gets from the next start on. The worker lets what is none of its business pass: nothing then. */
  nextStart() {
    const listeners = new Map<string, (event: object) => void>();
    const self = {
      registration: { scope: this.scope },
      addEventListener: (type: string, listener: (event: object) => void) => listeners.set(type, listener),
    };
    const globals = { self, caches: this, fetch, URL, Response, setTimeout };
    runInNewContext(readFileSync('public/patchWorker.js', 'utf8'), globals);
    return async (path: string, mode = 'cors') => {
      const request = Object.defineProperty(new Request(this.scope + path), 'mode', { value: mode });
      const respondWith = vi.fn<(answer: Promise<Response>) => void>();
      listeners.get('fetch')!({ request, respondWith, waitUntil() {} });
      const answer = await respondWith.mock.calls[0]?.[0];
      if (mode === 'navigate') this.page = answer;
      return answer?.text();
    };
  }
}
