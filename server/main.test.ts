/*
 * Exercises the backend mostly from outside, through HTTP against servers that really listen. The
 * first group shares one server, database and folder of built files, set up once, so its tests see
 * what earlier ones left behind and use different mobile numbers to stay apart. The later tests
 * start servers of their own, in this process or as child processes where signals matter, while
 * two check plain functions without a server. Helpers post and log in; the token that comes back
 * is what further requests carry.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import Database from 'libsql';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { serveSources } from '../tools/sources.ts';
import { senderOf } from './http/api.ts';
import { type RunningServer, startServer } from './main.ts';
import { makePatch } from './patches/makePatch.ts';
import { readSettings } from './settings.ts';
import { ended } from './testing/postgres.ts';
import { aside } from './workbook/aside.ts';
import { SAMPLE_FILE } from './workbook/samples/kinds.ts';

/**
 * Databases, patches, uploads and the built game all lie in here under different names, so one
 * removal at the end clears them.
 */
const folder = mkdtempSync(join(tmpdir(), 'game-server-'));
const login = '/api/user-center/mobile/verifyCodeLogin';
const testVerifyCode = '246802';

/**
 * Puts the HTTP status beside the envelope's own fields as http, so that one toMatchObject can
 * check both. A reply that isn't JSON makes it throw.
 */
async function post(url: string, body: BodyInit, token = '') {
  const headers = { 'CX-UserAgent-appUserAuthToken': token };
  const response = await fetch(url, { method: 'POST', body, headers });
  return { http: response.status, ...(await response.json()) };
}

/**
 * Uses the fixed code that the servers here get as a setting, so no code has to be requested
 * first.
 */
async function logIn(server: string, mobile: string): Promise<string> {
  const reply = await post(server + login, JSON.stringify({ mobile, verifyCode: testVerifyCode }));
  return reply.data.userLoginSummaryInfo.authInfo.authToken;
}

afterAll(() => rmSync(folder, { recursive: true, force: true }));

describe('the server', () => {
  let server: RunningServer;
  beforeAll(async () => {
    const publicFolder = join(folder, 'dist');
    mkdirSync(join(publicFolder, 'assets'), { recursive: true });
    writeFileSync(join(publicFolder, 'index.html'), '<title>game</title>');
    // The name fits the pattern for hashed names, a dash, eight characters and an ending, and is
    // therefore served as immutable. Its six bytes turn up again as the size in the patch
    // manifest.
    writeFileSync(join(publicFolder, 'assets/main-Ab3dE6_8.js'), 'play()');
    // Lies beside dist, not in it: the target of the paths that try to lead out.
    writeFileSync(join(folder, 'secret.txt'), 'secret');
    server = await startServer({
      port: 0,
      database: join(folder, 'game.db'),
      publicFolder,
      patchFolder: join(folder, 'patches'),
      uploadFolder: join(folder, 'uploads'),
      testVerifyCode,
    });
  });
  // The server is undefined if the setup failed; the question mark keeps that failure from being
  // followed by a second one.
  afterAll(() => server?.close());

  it('serves the game and nothing beside it', async () => {
    const page = await fetch(`${server.url}/`);
    expect(await page.text()).toContain('game');
    expect(page.headers.get('content-type')).toMatch('text/html');
    expect(page.headers.get('cache-control')).toBe('no-cache');
    const script = await fetch(`${server.url}/assets/main-Ab3dE6_8.js`);
    expect(script.headers.get('content-type')).toMatch('javascript');
    expect(script.headers.get('cache-control')).toMatch('immutable');
    // Fetch itself resolves a plain '..', so the slash is encoded to reach the server.
    // '/..%2fsecret.txt' decodes to a path beside dist, which fileAt turns down.
    for (const path of ['/..%2fsecret.txt', '/patches/..%2fsecret.txt', '/%2e%2e/secret.txt'])
      expect((await fetch(server.url + path)).status).toBe(404);
  });

  it('answers what it cannot use with an envelope', async () => {
    expect(await post(server.url + login, '{"mobile":')).toMatchObject({ http: 400, code: 'BAD_REQUEST' });
    expect(await post(server.url + login, ' '.repeat(2 ** 21))).toMatchObject({
      http: 413,
      code: 'TOO_LARGE',
    });
    expect(await post(`${server.url}/api/unknown`, '{}')).toMatchObject({ http: 404, code: 'NOT_FOUND' });
    // Well-formed JSON, unlike the cut-off body above, but a hundred thousand objects deep: it too
    // must get an envelope rather than break the server.
    const deep = `${'{"a":'.repeat(100_000)}1${'}'.repeat(100_000)}`;
    const token = await logIn(server.url, '13800000001');
    expect(await post(`${server.url}/api/varko/user/v1/setting/setUserSettings`, deep, token)).toMatchObject({
      code: 'BAD_REQUEST',
    });
    // The page has 19 bytes. 'bytes=5-1' gives start 5 and end 1, 'bytes=9999-' gives start 9999
    // and end 18; both start after their end, hence 416.
    for (const range of ['bytes=5-1', 'bytes=9999-'])
      expect((await fetch(server.url, { headers: { range } })).status).toBe(416);
    const preflight = await fetch(server.url + login, {
      method: 'OPTIONS',
      headers: {
        origin: 'http://localhost:5173',
        'access-control-request-method': 'POST',
        'access-control-request-headers': 'cx-useragent-productkey',
      },
    });
    expect(preflight.headers.get('access-control-allow-origin')).toBe('*');
    // No allowed headers are configured, so the cors step repeats the ones that the preflight asks
    // for.
    expect(preflight.headers.get('access-control-allow-headers')).toMatch(/productkey/i);
  });

  it('announces the newest patch as soon as it is whole, until the game under it is replaced', async () => {
    const folders = { patchFolder: join(folder, 'patches'), publicFolder: join(folder, 'dist') };
    const ask = async (key: string) => {
      const url = `${server.url}/api/pellora/content/getPositionsAdContent?configKey=${key}&isLogin=否`;
      return (await (await fetch(url)).json()).data;
    };
    // Every plain object inherits something called constructor; a lookup must not mistake that for
    // configured content.
    expect(await ask('HotUpdate,KnowledgeCoin,constructor')).toMatchObject({
      HotUpdate: null,
      KnowledgeCoin: { configValue: { value: '300' } },
      constructor: null,
    });
    // The order matters: 1599 comes last, so the newest isn't simply the one made last, and 999
    // would beat 1600 if versions were compared as text.
    for (const version of [999, 1600, 1599]) await makePatch(folders, version, folders.publicFolder);
    const { file_cdn, hot_updata_version } = (await ask('HotUpdate')).HotUpdate.configValue;
    expect(Number(hot_updata_version)).toBe(1600);
    const patch = `${file_cdn}${hot_updata_version}/android/`;
    const { assets } = await (await fetch(`${patch}project.manifest`)).json();
    expect(assets['assets/main-Ab3dE6_8.js']).toEqual({ size: 6, md5: '74955fcb84087055387fd5a5bdb74937' });
    expect(await (await fetch(`${patch}assets/main-Ab3dE6_8.js`)).text()).toBe('play()');

    // Patch 1600 was made from the old page. With the built game changed it is no longer
    // announced, until 1601 is made from the new files.
    writeFileSync(join(folders.publicFolder, 'index.html'), '<title>next game</title>');
    expect(await ask('HotUpdate')).toEqual({ HotUpdate: null });
    await makePatch(folders, 1601, folders.publicFolder);
    expect((await ask('HotUpdate')).HotUpdate.configValue.hot_updata_version).toBe('1601');
  });

  it('shows parents their pages, and gives the login to no other site', async () => {
    const open = async (path: string) => (await fetch(server.url + path)).text();
    expect(await open('/market/agreement?agreementKey=childrenPolicy&appKey=x')).toContain('儿童隐私政策');
    expect(await open('/market/dozidivPolicy/')).toContain('id="/childrenPolicy"');
    const token = await logIn(server.url, '13812345678');
    const information = '/innovation-h5/informationCollection/?ak=x&token=';
    // The page knows the child by the token and shows the number with its middle four digits
    // hidden.
    expect(await open(information + token)).toContain('138****5678');
    expect(await open(information)).toContain('您还没有登录');

    const signIn = (target: string) => {
      const query = new URLSearchParams({ authToken: token, targetUrl: target });
      // Without 'manual' fetch would follow the redirect, and its Location could not be read.
      return fetch(`${server.url}/page/appWeb/portal/appWebLogin?${query}`, { redirect: 'manual' });
    };
    const signedIn = await signIn(`${server.url}/ticket/apply?id=23`);
    expect(signedIn.headers.get('location')).toBe(`${server.url}/ticket/apply?id=23`);
    // Has the server's own host but another scheme, so comparing hosts alone would let it through.
    // The two slashes begin a comment in JavaScript, and %0a ends it.
    const script = `javascript://${new URL(server.url).host}/%0aalert(1)`;
    // A reply without a Location passes as well: what counts is that nobody is sent to another
    // site.
    for (const target of ['https://example.com/', '//example.com/', script, ''])
      expect((await signIn(target)).headers.get('location') ?? server.url).toMatch(
        new RegExp(`^${server.url}`),
      );
    // Keeps the name and value and drops the attributes, which a browser wouldn't send back
    // either.
    const cookie = signedIn.headers.get('set-cookie')!.split(';')[0]!;
    const form = await (await fetch(`${server.url}/ticket/apply`, { headers: { cookie } })).text();
    // Cookie and form stand for the login without containing it, so neither gives the token away.
    expect(cookie + form).not.toContain(token);
    // A form in a sandboxed frame comes without cookies.
    const pass = /name="pass" value="([^"]+)"/.exec(form)![1]!;
    expect(await open(/<script src="([^"]+)"/.exec(form)![1]!)).toContain("querySelector('form')");
    const write = async (given: string) => {
      const body = new URLSearchParams({ text: '很好', pass: given });
      const reply = await fetch(`${server.url}/ticket/apply`, { method: 'POST', body });
      // The frame's script reads it.
      expect(reply.headers.get('access-control-allow-origin')).toBe('*');
      expect(await reply.text()).toContain('提交成功');
    };
    await write(pass);
    // With its first character changed the pass no longer matches an account. The feedback is
    // still accepted, but stored without a sender, which is the null expected below.
    await write(pass.replace(/^./, 'x'));
    const database = new Database(join(folder, 'game.db'));
    const senders = database.prepare("select accountId from message where kind = 'feedback'").all([]);
    database.close();
    // The part of the pass before the dot is the account's id.
    expect(senders).toEqual(expect.arrayContaining([{ accountId: pass.split('.')[0] }, { accountId: null }]));
    const removal = JSON.stringify({ verifyCode: testVerifyCode });
    await post(`${server.url}/api/user-center/removeAccount`, removal, token);
    // The pass outlives its account here; writing with it must still succeed.
    await write(pass);
  });

  it('keeps the latest photos of a logged-in child, until the account goes', async () => {
    // The first three bytes are those of a JPEG and the rest is arbitrary. That is enough to be
    // kept and served as image/jpeg, though it can't be opened as a picture.
    const photo = Uint8Array.from([0xff, 0xd8, 0xff, 1, 2, 3]);
    const upload = `${server.url}/api/user-center/upload`;
    expect(await post(upload, photo)).toMatchObject({ status: 1001 });
    const token = await logIn(server.url, '13800000000');
    // Near misses: each holds a piece of a picture format's signature. The last has WEBP at byte
    // 8, where it belongs, but no RIFF at the start.
    for (const other of ['<script>', '<PNG><svg/>', 'II*_____WEBP'])
      expect(await post(upload, other, token)).toMatchObject({ code: 'BAD_REQUEST' });
    // 16 MiB, above the 10 MiB that an upload may have.
    expect(await post(upload, new Uint8Array(2 ** 24), token)).toMatchObject({ code: 'TOO_LARGE' });
    const urls: string[] = [];
    // One after another, so that the order of arrival is certain. Of 21 photos the first is gone
    // and the second still there: the latest twenty are kept.
    for (let i = 0; i < 21; i++) urls.push((await post(upload, photo, token)).data.url);
    const kept = await fetch(urls.at(-1)!);
    expect(kept.headers.get('content-type')).toBe('image/jpeg');
    expect(new Uint8Array(await kept.arrayBuffer())).toEqual(photo);
    const isThere = async (url: string) => (await fetch(url)).status === 200;
    expect(await Promise.all([urls[0]!, urls[1]!].map(isThere))).toEqual([false, true]);
    const removal = JSON.stringify({ verifyCode: testVerifyCode });
    await post(`${server.url}/api/user-center/removeAccount`, removal, token);
    expect(await isThere(urls.at(-1)!)).toBe(false);
  });

  it('loses no photo that comes with others, and says it when the disk takes none', async () => {
    const upload = `${server.url}/api/user-center/upload`;
    const token = await logIn(server.url, '13800000004');
    const photo = new Uint8Array(2 ** 20).fill(1);
    photo.set([0xff, 0xd8, 0xff]);
    // Forty photos of 1 MiB at once are more than are kept for a child, yet fewer than the hundred
    // allowed in an hour. So clearing away old ones runs while others are being written, and still
    // no upload may fail.
    const replies = await Promise.all(Array.from({ length: 40 }, () => post(upload, photo, token)));
    expect(new Set(replies.map(({ code }) => code))).toEqual(new Set(['SUCCESS']));

    const uploads = join(folder, 'uploads');
    renameSync(uploads, `${uploads} away`);
    // A plain file where the folder was makes writing fail whatever rights the test runs with. The
    // folder must come back afterwards, since later tests upload into it.
    writeFileSync(uploads, '');
    expect(await post(upload, photo, token)).toMatchObject({ http: 500, code: 'SERVER_ERROR' });
    rmSync(uploads);
    renameSync(`${uploads} away`, uploads);
  });

  it('prints workbooks, and marks their photographs', async () => {
    // The spy still calls the real print and merely counts.
    const print = vi.spyOn(aside, 'print');
    const open = () => fetch(`${server.url}/workbooks/${SAMPLE_FILE}`);
    const pdfs = [...(await Promise.all([open(), open()])), await open()];
    for (const pdf of pdfs) {
      expect(pdf.headers.get('content-type')).toBe('application/pdf');
      expect((await pdf.text()).slice(0, 5)).toBe('%PDF-');
    }
    // Three requests, one printing: the two simultaneous ones share a promise, and the third finds
    // it finished.
    expect(print).toHaveBeenCalledTimes(1);
    expect((await fetch(`${server.url}/workbooks/G9-9-9-9.pdf`)).status).toBe(404);

    const token = await logIn(server.url, '13800000003');
    const sampled = async (kind: string) =>
      (await fetch(`${server.url}/workbooks/samples/${kind}.jpg`)).bytes();
    const judge = async (photo: Uint8Array<ArrayBuffer>) => {
      const { data } = await post(`${server.url}/api/user-center/upload`, photo, token);
      const asked = JSON.stringify({ ossUrl: data.url, provider: 'DEEP_BLUE' });
      return post(`${server.url}/api/varko/picJudgement`, asked, token);
    };
    // Judging goes the way of the game: upload the photo, then send its address. A covered sheet
    // fails with a message about the four corners, a broken file with one about not opening.
    const covered = await judge(await sampled('covered'));
    expect(covered).toMatchObject({ subCode: 'INVOKE_RPC_FAIL', data: null });
    expect(covered.message).toContain('四个角');
    const broken = await judge(Uint8Array.from([0xff, 0xd8, 0xff, 1, 2, 3]));
    expect(broken).toMatchObject({ subCode: 'INVOKE_RPC_FAIL', data: null });
    expect(broken.message).toContain('打不开');
    const verdicts = (await judge(await sampled('wrong'))).data.map(({ item }: { item: string }) => item);
    // Both verdicts on one sheet show that right answers are told from wrong ones.
    expect(new Set(verdicts)).toEqual(new Set(['YES', 'NO']));
  });

  it('has only its own photos judged', async () => {
    const asked: string[] = [];
    // A small gateway that notes the address of every picture it is asked to judge and answers
    // with an empty list.
    const gateway = createServer(async (request, response) => {
      asked.push(JSON.parse(await text(request)).ossUrl);
      response.end('[]');
    });
    // The port is known only once it listens, and the server below needs it in its settings.
    await new Promise<void>((ready) => gateway.listen(0, '127.0.0.1', ready));
    const { port } = gateway.address() as AddressInfo;
    const judging = await startServer({
      port: 0,
      database: join(folder, 'judging.db'),
      uploadFolder: join(folder, 'uploads'),
      testVerifyCode,
      publicAddress: 'https://play.test',
      pictureJudgeGateway: `http://127.0.0.1:${port}/`,
    });
    const token = await logIn(judging.url, '13800000000');
    const judge = async (ossUrl: string) =>
      (await post(`${judging.url}/api/varko/picJudgement`, JSON.stringify({ ossUrl, provider: 'x' }), token))
        .code;
    const photo = await post(
      `${judging.url}/api/user-center/upload`,
      Uint8Array.from([0xff, 0xd8, 0xff]),
      token,
    );
    const path = new URL(photo.data.url).pathname;
    expect(await judge(photo.data.url)).toBe('SUCCESS');
    // Only the path of the address counts: the host is replaced by the public address before the
    // gateway is asked.
    expect(await judge(`http://10.0.0.1${path}`)).toBe('SUCCESS');
    expect(await judge('http://10.0.0.1/admin')).toBe('BAD_REQUEST');
    // Exactly two entries: the refused address never reached the gateway.
    expect(asked).toEqual([`https://play.test${path}`, `https://play.test${path}`]);
    await judging.close();
    gateway.close();
  });
});

it('tells families behind a proxy apart', async () => {
  const database = join(folder, 'proxy.db');
  // With one code per address, the third request is refused only if it counts for the same address
  // as the first.
  const server = await startServer({ port: 0, database, trustProxy: true, verifyCodesPerAddress: 1 });
  const askForCode = async (mobile: string, from: string) => {
    const reply = await fetch(`${server.url}/api/user-center/mobile/sendVerifyCode`, {
      method: 'POST',
      headers: { 'X-Forwarded-For': from },
      body: JSON.stringify({ mobile }),
    });
    return (await reply.json()).code;
  };
  expect(await askForCode('13800000011', '192.0.2.1')).toBe('SUCCESS');
  expect(await askForCode('13800000012', '192.0.2.2')).toBe('SUCCESS');
  // What a sender wrote itself stands before what the proxy adds.
  expect(await askForCode('13800000013', '192.0.2.3, 192.0.2.1')).toBe('TOO_MANY_REQUESTS');
  await server.close();
});

it('lets others in only in production, where no code opens every account', () => {
  expect(() => readSettings({ HOST: '0.0.0.0' })).toThrow('NODE_ENV=production');
  const open = { HOST: '0.0.0.0', NODE_ENV: 'production', SERVER_SECRET: 'x' };
  expect(readSettings(open)).toMatchObject({ host: '0.0.0.0', testVerifyCode: '' });
});

it.each([
  ['192.0.2.7', '192.0.2.7'],
  ['::ffff:192.0.2.7', '::ffff:192.0.2.7'],
  ['2001:db8:1:2:3:4:5:6', '2001:db8:1:2'],
  ['2001:db8::5', '2001:db8:0:0'],
])('what comes from %s is counted for %s', (address, sender) => {
  // An IPv6 address is cut to its first four groups, the network part that a household usually
  // shares. '2001:db8::5' is written out first, which gives 2001:db8:0:0. IPv4 addresses stay
  // whole, also in their mapped form.
  expect(senderOf(address)).toBe(sender);
});

it("the sources' server keeps the children's data to itself", async () => {
  // Inside the project, unlike the other folders here, because the sources are served from there.
  mkdirSync('.data', { recursive: true });
  const file = join(mkdtempSync('.data/test-'), 'game.db');
  writeFileSync(file, '13800000000');
  const sources = await serveSources();
  // One file in several spellings: plain, as raw text, as an import, by its absolute path, and
  // with the first dot encoded. The content is checked, not the status, so a refusal may take
  // whatever form it likes.
  for (const path of [
    file,
    `${file}?raw`,
    `${file}?import&raw`,
    `@fs${resolve(file)}`,
    file.replace('.', '%2e'),
  ])
    expect(await (await fetch(sources.address + path)).text()).not.toContain('13800000000');
  await sources.close();
  rmSync(dirname(file), { recursive: true });
});

/** A server in a process of its own. */
async function start(database: string) {
  const main = fileURLToPath(new URL('main.ts', import.meta.url));
  const process = spawn('node', ['--import', 'tsx', main], {
    env: { ...globalThis.process.env, PORT: '0', DATABASE_URL: database, TEST_VERIFY_CODE: testVerifyCode },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // Port 0 leaves the choice to the system, so the address is read from what the process prints.
  // An exit after that changes nothing, since the promise is settled.
  const url = await new Promise<string>((resolve, reject) => {
    process.stdout.on('data', (text) => resolve(String(text).match(/http:\S+/)![0]));
    process.once('exit', () => reject(new Error('The server did not start')));
  });
  return { process, url };
}

it('several processes open one new file together, and end when they are told', async () => {
  // All four race to create the same database file; one that gives up while starting makes the
  // test fail.
  const servers = await Promise.all([1, 2, 3, 4].map(() => start(join(folder, 'shared.db'))));
  await Promise.all(servers.map((server) => ended(server.process, 'SIGTERM')));
});

it('loses nothing that it has answered when it is killed', async () => {
  const database = join(folder, 'killed.db');
  const first = await start(database);
  const token = await logIn(first.url, '13800000000');
  let answered = 0;
  const play = async () => {
    // Has no end of its own: it runs until a request fails because the server is gone.
    for (let travelId = 1; ; travelId++) {
      const challenge = {
        travelId,
        gradeType: 1,
        star: 3,
        correctQuestionNumber: 5,
        incorrectQuestionNumber: 0,
        timeCost: 9,
      };
      const reply = await post(
        `${first.url}/api/varko/user/v2/reportPveData`,
        JSON.stringify(challenge),
        token,
      );
      // Reports go out one at a time, so the number of the last confirmed one is also how many
      // were answered, as long as all succeed.
      if (reply.code === 'SUCCESS') answered = travelId;
    }
  };
  // The catch is attached at once, as the kill makes this promise reject before anything awaits
  // it.
  const playing = play().catch(() => {});
  while (answered < 50) await new Promise((resolve) => setTimeout(resolve, 5));
  // SIGKILL can't be handled, so the server gets no chance to finish or close its database.
  await ended(first.process, 'SIGKILL');
  await playing;

  const second = await start(database);
  // The token comes from the first process, so the login must have survived as well.
  const headers = { 'CX-UserAgent-appUserAuthToken': token };
  const reply = await (await fetch(`${second.url}/api/varko/user/v3/getPveData`, { headers })).json();
  await ended(second.process, 'SIGTERM');
  // At least, not exactly: the kill may strike after a report is stored but before its answer
  // arrives, leaving 51 stored for 50 answered.
  expect(reply.data.kindergarten.length).toBeGreaterThanOrEqual(answered);
});
