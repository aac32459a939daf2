import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Answer, createAnswer } from '../answer.ts';
import type { Caller } from '../endpoint.ts';
import { endpoints } from '../endpoints.ts';
import { readSettings, type Settings } from '../settings.ts';
import { openStore, type Store } from '../store/store.ts';
import { startPostgres } from './postgres.ts';

interface Reply {
  code: string;
  status: number;
  message: string;
  // biome-ignore lint/suspicious/noExplicitAny: a test knows what its request answers
  data: any;
}

/** Where there is such a folder: no test needs its data after a power cut, and flushing them takes most of its time. */
const MEMORY = '/dev/shm';

/** Opens a fresh database of the kind, and whatever it needs; nothing where the kind is not to be had. */
export async function freshDatabase(kind: 'SQLite' | 'PostgreSQL') {
  if (kind === 'PostgreSQL') return startPostgres();
  const folder = mkdtempSync(join(existsSync(MEMORY) ? MEMORY : tmpdir(), 'game-sqlite-'));
  return { url: join(folder, 'game.db'), stop: async () => rmSync(folder, { recursive: true, force: true }) };
}

/** The backend without HTTP: asks by method and path, as a child or as nobody. */
export class Backend {
  private readonly answer: Answer;

  private constructor(
    readonly store: Store,
    readonly settings: Settings,
  ) {
    this.answer = createAnswer(store, settings);
  }

  static async open(database: string, changes: Partial<Settings> = {}) {
    const uploadFolder = join(tmpdir(), 'game-without-photos');
    const settings = { ...readSettings({}), database, uploadFolder, verifyCodeInterval: 0, ...changes };
    return new Backend(await openStore(database), settings);
  }

  /** "GET /path", as it would arrive over HTTP. */
  async ask(request: string, body: unknown = {}, caller: Partial<Caller> = {}) {
    const endpoint = endpoints.find(({ method, path }) => `${method} ${path}` === request);
    if (!endpoint) throw new Error(`There is no ${request}`);
    const sent = JSON.parse(JSON.stringify(body));
    const nobody = { token: '', requestId: '', requestAge: 0, address: 'test', origin: 'http://test' };
    return (await this.answer(endpoint, { ...nobody, ...caller }, sent)) as Reply;
  }

  async logIn(mobile: string) {
    const sent = await this.ask('POST /api/user-center/mobile/sendVerifyCode', { mobile });
    const { verifyCode } = sent.data;
    const reply = await this.ask('POST /api/user-center/mobile/verifyCodeLogin', { mobile, verifyCode });
    return new Child(this, reply.data.userLoginSummaryInfo.authInfo.authToken);
  }
}

/** A logged-in child. */
export class Child {
  constructor(
    private readonly backend: Backend,
    readonly token: string,
  ) {}

  ask(request: string, body?: unknown, requestId = '') {
    return this.backend.ask(request, body, { token: this.token, requestId });
  }

  /** The data of a request that must succeed. */
  async get(request: string, body?: unknown) {
    const reply = await this.ask(request, body);
    if (reply.code !== 'SUCCESS') throw new Error(`${request}: ${reply.code} ${reply.message}`);
    return reply.data;
  }
}
