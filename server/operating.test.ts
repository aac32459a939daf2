import { type ChildProcess, spawn } from 'node:child_process';
import {
  copyFileSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { Agent, createServer, type IncomingMessage, request } from 'node:http';
import { type AddressInfo, connect, createServer as createWire, type Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import { sql } from 'kysely';
import Database from 'libsql';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { DAY } from './clock.ts';
import { startServer } from './main.ts';
import { CannotStart, readSettings, whatIsMissing } from './settings.ts';
import { openStore } from './store/store.ts';
import { copyToPostgres } from './store/toPostgres.ts';
import { Backend, freshDatabase } from './testing/backend.ts';
import { ended, startPostgres } from './testing/postgres.ts';

// What whoever keeps the game online relies on.

const folder = mkdtempSync(join(tmpdir(), 'game-operating-'));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

const production = { NODE_ENV: 'production', SERVER_SECRET: 'x' };
/** The server in a process of its own. */
async function startProcess(database: string) {
  const environment = { ...production, PORT: '0', HOST: '127.0.0.1', DATABASE_URL: database };
  const main = fileURLToPath(new URL('main.ts', import.meta.url));
  const server: ChildProcess = spawn('node', ['--import', 'tsx', main], {
    env: { ...process.env, ...environment, UPLOAD_FOLDER: join(folder, 'uploads') },
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const url = await new Promise<string>((resolve) =>
    server.stdout!.on('data', (line) => resolve(/http:\S+/.exec(String(line))![0])),
  );
  return { server, url };
}

const sendCode = 'POST /api/user-center/mobile/sendVerifyCode';
const mobile = '13800000000';

describe('settings', () => {
  it.each([
    { DATABASE_URL: 'mysql://localhost/game' },
    { FIRST_SEASON: 'September' },
    { PUBLIC_ADDRESS: 'play.example.com' },
    { PUBLIC_ADDRESS: 'https://example.com/game' },
    { TEXT_MESSAGE_GATEWAY: 'sms.example.com' },
    { TRUST_PROXY: 'nginx' },
    { PORT: '80 80' },
    { TIME_ZONE_OFFSET: '480' },
    { NODE_ENV: 'prod' },
    { SERVER_SECRET: '' },
  ])('%o ends the start with its name', (wrong) => {
    expect(() => readSettings({ ...production, ...wrong })).toThrow(Object.keys(wrong)[0]);
  });

  it.each([
    ['HOST=192.0.2.1', { host: '192.0.2.1' }],
    ['UPLOAD_FOLDER=', { uploadFolder: join(fileURLToPath(import.meta.url), 'photos') }],
  ])('that the machine can’t keep end the start with their name: %s', async (name, wrong) => {
    const own = { port: 0, database: join(folder, 'wrong.db'), patchFolder: folder, uploadFolder: folder };
    const failure = await startServer({ ...own, ...wrong }).catch((failure) => failure);
    expect(failure).toBeInstanceOf(CannotStart);
    expect(failure.message).toContain(name);
  });

  it('without a game are complained of', () => {
    const lacks = (PUBLIC_FOLDER: string) => whatIsMissing(readSettings({ ...production, PUBLIC_FOLDER }));
    expect(lacks(join(folder, 'nowhere')).join()).toContain('PUBLIC_FOLDER');
    expect(lacks(folder).join()).not.toContain('PUBLIC_FOLDER');
  });

  it('mean the same wherever the server is started', () => {
    const project = fileURLToPath(new URL('..', import.meta.url));
    const { database, publicFolder } = readSettings({ DATABASE_URL: 'children/game.db' });
    expect([database, publicFolder]).toEqual([join(project, 'children/game.db'), join(project, 'dist')]);
  });

  it('stand all in the README', () => {
    const asked = new Set<string>();
    const listener = (given: object, name: string) => {
      asked.add(name);
      return Reflect.get(given, name);
    };
    readSettings(new Proxy(production, { get: listener as ProxyHandler<typeof production>['get'] }));
    const readme = readFileSync(new URL('README.md', import.meta.url), 'utf8');
    expect([...asked].filter((name) => !readme.includes(`| \`${name}\``))).toEqual([]);
  });
});

it('after a clean stop the file of the database is whole by itself, and nobody else may read it', async () => {
  const file = join(folder, 'whole.db');
  const backend = await Backend.open(file);
  await backend.logIn(mobile);
  await backend.store.close();
  expect(statSync(file).mode & 0o077).toBe(0);
  copyFileSync(file, join(folder, 'copy.db'));
  const copy = await openStore(join(folder, 'copy.db'));
  expect(await copy.read.selectFrom('account').select('mobile').execute()).toEqual([{ mobile }]);
  await copy.close();
});

it('an account removed during a backup stops nobody, and leaves the disk when the backup is done', async () => {
  const file = join(folder, 'read.db');
  const backend = await Backend.open(file);
  const child = await backend.logIn(mobile);
  const { verifyCode } = (await backend.ask(sendCode, { mobile })).data;
  const backup = new Database(file);
  backup.exec('begin; select * from account;');
  const start = performance.now();
  await child.get('POST /api/user-center/removeAccount', { verifyCode });
  expect(performance.now() - start).toBeLessThan(4000);
  const isKept = () => [file, `${file}-wal`].some((one) => readFileSync(one).includes(mobile));
  expect(isKept()).toBe(true);
  backup.exec('commit');
  await expect.poll(isKept).toBe(false);
  backup.close();
  await backend.store.close();
});

describe('with PostgreSQL', async () => {
  const cluster = await freshDatabase('PostgreSQL');
  afterAll(() => cluster?.stop());

  it.runIf(cluster)(
    'everything moves over from SQLite, and what watches the server hears when it is gone',
    async () => {
      const file = join(folder, 'small.db');
      const before = await Backend.open(file);
      const child = await before.logIn(mobile);
      await child.get('POST /api/varko/user/v1/join');
      await before.store.close();
      await copyToPostgres(file, cluster!.url);
      await expect(copyToPostgres(file, cluster!.url)).rejects.toThrow('accounts already');

      const server = await startServer({
        port: 0,
        database: cluster!.url,
        uploadFolder: join(folder, 'uploads'),
      });
      const headers = { 'CX-UserAgent-appUserAuthToken': child.token };
      const account = await fetch(`${server.url}/api/user-center/account`, { headers });
      expect((await account.json()).data.mobile).toBe('138****0000');
      const health = async () => (await fetch(`${server.url}/health`)).status;
      expect(await health()).toBe(200);
      await cluster!.stop();
      expect(await health()).toBe(503);
      await server.close();
    },
  );
});

it('of a removed child no number stays in the files of PostgreSQL', async ({ skip, onTestFinished }) => {
  const cluster = await startPostgres();
  if (!cluster) return skip();
  onTestFinished(() => cluster.stop());
  const backend = await Backend.open(cluster.url);
  const child = await backend.logIn(mobile);
  await backend.logIn('13900000000');
  const files = async () => {
    await sql`checkpoint`.execute(backend.store.read);
    const data = join(cluster.folder, 'data/base');
    const names = readdirSync(data, { recursive: true, encoding: 'utf8' }).map((name) => join(data, name));
    return names.filter((name) => statSync(name).isFile() && readFileSync(name).includes(mobile));
  };
  expect(await files()).not.toEqual([]);
  const { verifyCode } = (await backend.ask(sendCode, { mobile })).data;
  await child.get('POST /api/user-center/removeAccount', { verifyCode });
  // A table's last rows are only overwritten by the next ones.
  for (let i = 0; i < 9; i++) await backend.logIn(`1370000000${i}`);
  expect(await files()).toEqual([]);
  await backend.store.close();
});

it('a database that fell silent is given up after ten seconds, and used as soon as it speaks again', async ({
  skip,
  onTestFinished,
}) => {
  const cluster = await startPostgres();
  if (!cluster) return skip();
  onTestFinished(() => cluster.stop());
  let isSilent = false;
  const wire = createWire((device) => {
    const postgres = connect(join(cluster.folder, '.s.PGSQL.5432'));
    const pass = (from: Socket, to: Socket) =>
      from.on('data', (piece) => isSilent || to.write(piece)).on('error', () => to.destroy());
    pass(device, postgres);
    pass(postgres, device);
  });
  await new Promise<void>((ready) => wire.listen(0, '127.0.0.1', ready));
  const { port } = wire.address() as AddressInfo;
  const database = `postgres://game@127.0.0.1:${port}/postgres`;
  const backend = await Backend.open(database);
  const { server, url } = await startProcess(database);
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const logIn = () =>
    backend.logIn(mobile).then(
      () => 'in',
      () => 'failed',
    );
  expect(await logIn()).toBe('in');
  isSilent = true;
  const asked = Promise.all(Array.from({ length: 20 }, logIn));
  // A server that is told to stop doesn't wait for so long.
  fetch(`${url}/health`).catch(() => {});
  const stopped = ended(server, 'SIGTERM').then(() => 'stopped');
  expect(await Promise.race([stopped, asked])).toBe('stopped');
  expect(new Set(await asked)).toEqual(new Set(['failed']));
  isSilent = false;
  expect(await logIn()).toBe('in');
  log.mockRestore();
  await backend.store.close();
  wire.close();
});

describe('a browser', () => {
  const publicFolder = join(folder, 'dist');
  const film = 'abcdefghij';
  let server: Awaited<ReturnType<typeof startServer>>;
  beforeAll(async () => {
    mkdirSync(publicFolder);
    writeFileSync(join(publicFolder, 'main-Ab3dE6_8.js'), 'play()');
    writeFileSync(join(publicFolder, 'main-Ab3dE6_8.js.br'), 'small');
    writeFileSync(join(publicFolder, 'film.mp4'), film);
    const database = join(folder, 'browser.db');
    server = await startServer({ port: 0, database, publicFolder, uploadFolder: join(folder, 'uploads') });
  });
  afterAll(() => server?.close());

  it('keeps scripts for good, also the compressed ones', async () => {
    const script = await fetch(`${server.url}/main-Ab3dE6_8.js`, { headers: { 'accept-encoding': 'br' } });
    expect(script.headers.get('content-encoding')).toBe('br');
    expect(script.headers.get('cache-control')).toMatch('immutable');
    await script.body?.cancel();
  });

  it('asks for a film it knows, or for the rest of one, and gets no more', async () => {
    const ask = async (headers: Record<string, string> = {}) => {
      const reply = await fetch(`${server.url}/film.mp4`, { headers });
      return [reply.status, await reply.text(), reply.headers.get('etag')!] as const;
    };
    const [, , version] = await ask();
    expect(await ask({ 'if-none-match': version })).toEqual([304, '', version]);
    expect(await ask({ range: 'bytes=7-', 'if-range': version })).toEqual([206, 'hij', version]);
    expect(await ask({ range: 'bytes=-2' })).toEqual([206, 'ij', version]);
    expect(await ask({ range: 'bytes=7-', 'if-range': '"older"' })).toEqual([200, film, version]);
  });

  it('gets long answers compressed', async () => {
    const path = '/api/pellora/content/getPositionsAdContent?configKey=';
    const long = await fetch(`${server.url}${path}${Array.from({ length: 150 }, (_, i) => `key-${i}-long`)}`);
    expect(long.headers.get('content-encoding')).toBe('gzip');
    expect(Object.keys((await long.json()).data)).toHaveLength(150);
  });
});

describe('verification codes', () => {
  /** A gateway that sends messages only while it is told to. */
  async function openWithGateway() {
    const sent: string[] = [];
    const gateway = { isOpen: true };
    const service = createServer(async (message, response) => {
      if (gateway.isOpen) sent.push(JSON.parse(await text(message)).verifyCode);
      response.writeHead(gateway.isOpen ? 200 : 402).end();
    });
    await new Promise<void>((ready) => service.listen(0, '127.0.0.1', ready));
    const backend = await Backend.open(join(folder, `codes-${Math.random()}.db`), {
      production: true,
      testVerifyCode: '',
      verifyCodeInterval: 60,
      textMessageGateway: `http://127.0.0.1:${(service.address() as AddressInfo).port}`,
    });
    const stop = async () => {
      service.close();
      await backend.store.close();
    };
    return { backend, gateway, sent, stop };
  }

  it('that could not be sent are logged and may be asked for again at once', async () => {
    const { backend, gateway, sent, stop } = await openWithGateway();
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    gateway.isOpen = false;
    for (let i = 0; i < 12; i++)
      expect((await backend.ask(sendCode, { mobile })).code).toBe('NO_TEXT_MESSAGES');
    expect(log.mock.calls.join()).toContain('TEXT_MESSAGE_GATEWAY refused with 402');
    log.mockRestore();
    gateway.isOpen = true;
    expect((await backend.ask(sendCode, { mobile })).code).toBe('SUCCESS');
    expect((await backend.ask(sendCode, { mobile })).code).toBe('TOO_MANY_REQUESTS');
    const login = { mobile, verifyCode: sent[0] };
    expect((await backend.ask('POST /api/user-center/mobile/verifyCodeLogin', login)).code).toBe('SUCCESS');
    await stop();
  });

  it('reach a whole school behind one address, and whoever asked while the clock was wrong', async () => {
    const { backend, stop } = await openWithGateway();
    const ask = async (number: number) =>
      (await backend.ask(sendCode, { mobile: String(13_000_000_000 + number) })).code;
    const school = await Promise.all(Array.from({ length: 200 }, (_, i) => ask(i)));
    expect(new Set(school)).toEqual(new Set(['SUCCESS']));

    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 30 * DAY });
    for (let i = 0; i < 12; i++) {
      await ask(500);
      vi.setSystemTime(Date.now() + 60_000);
    }
    expect(await ask(500)).toBe('TOO_MANY_REQUESTS');
    vi.useRealTimers();
    expect(await ask(500)).toBe('SUCCESS');
    await stop();
  });
});

it('a connection that is kept while the server stops is answered and told to close', async () => {
  const { server, url } = await startProcess(join(folder, 'stopped.db'));
  const agent = new Agent({ keepAlive: true, maxSockets: 1 });
  const ask = async () => {
    const reply = await new Promise<IncomingMessage>((resolve, reject) =>
      request(`${url}/health`, { agent }, resolve).once('error', reject).end(),
    );
    return { text: await text(reply), connection: reply.headers.connection };
  };
  expect(await ask()).toEqual({ text: 'good', connection: 'keep-alive' });
  const end = ended(server, 'SIGTERM');
  // Until the signal has arrived.
  await vi.waitFor(async () => expect(await ask()).toEqual({ text: 'good', connection: 'close' }), {
    interval: 20,
  });
  // Whoever opens another one meanwhile is served as well.
  expect(await ask()).toEqual({ text: 'good', connection: 'close' });
  await end;
  agent.destroy();
});
