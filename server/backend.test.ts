/*
 * Sends requests to the whole server, once on SQLite and once on PostgreSQL, and compares the
 * replies with what children, guests and strangers should get. The tests of one run share a
 * database and a Backend, so they stay apart by logging in a fresh mobile number or by using a
 * literal one that is their own. `get` hands back the data of a reply alone, while `ask` gives the
 * whole reply with its code and status. Where no request shows the outcome, a test reads or
 * changes the tables through `backend.store`. Tests that depend on the day replace only `Date` and
 * give the real clock back at their end.
 */
import { randomUUID } from 'node:crypto';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { sql } from 'kysely';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { HttpAPI } from '#script/net/transport/HttpAPI';
import { accountOfMobile } from './account/accounts.ts';
import { DAY } from './clock.ts';
import type { Endpoint } from './endpoint.ts';
import { endpoints } from './endpoints.ts';
import { clean } from './housekeeping.ts';
import { fileOfPhoto, keepPhoto } from './photos.ts';
import { Backend, type Child, freshDatabase } from './testing/backend.ts';
import { extremeBody } from './testing/extremes.ts';

const user = '/api/varko/user';
/**
 * Replies list levels of gradeType 2 under `primarySchool` and those of gradeType 1 under
 * `kindergarten`.
 */
const schoolLevels = travelRows().filter((row) => row.gradeType === 2);
/**
 * All the levels that share the knowledge point of the first one. Only when every one of them is
 * finished does the point pay its 300 gold, so tests can leave out one level and add it later.
 */
const firstPoint = schoolLevels.filter((row) => row.knowledgePointId === schoolLevels[0]!.knowledgePointId);
/**
 * A valid report that tests spread and change in one field. `order` tells the exercises of one
 * level apart.
 */
const practice = {
  gradeType: 2,
  grade: 1,
  practiceScore: 7,
  travelId: 1,
  order: 1,
  correctQuestionNumber: 7,
  incorrectQuestionNumber: 3,
  timeCost: 31.5,
};
/**
 * Has no `order`, since it counts for the level as a whole. The fraction in `timeCost` is there on
 * purpose: 40.9 comes back as 40.
 */
const challenge = {
  gradeType: 2,
  travelId: 1,
  star: 2,
  correctQuestionNumber: 9,
  incorrectQuestionNumber: 1,
  timeCost: 40.9,
};

const nothingYet = { gold: 0, pveDatas: [], kingLevelDatas: [], checkinDatas: [] };

// Needs no database and so stands outside the two runs. `arrayContaining` checks one direction
// only: the server may offer more endpoints than the game asks for, but not fewer.
it('has an endpoint for everything that the game asks', () => {
  const offered = endpoints.map(({ method, path }) => `${method} ${path}`);
  expect(offered).toEqual(
    expect.arrayContaining(Object.values(HttpAPI).map(({ method, api }) => `${method} ${api}`)),
  );
});

describe.each(['SQLite', 'PostgreSQL'] as const)('the backend on %s', (kind) => {
  let database: Awaited<ReturnType<typeof freshDatabase>>;
  let backend: Backend;
  // Counts up from 13900000000, while the numbers written out in the tests begin with 138, so a
  // new child never meets an account that another test has opened.
  let mobile = 13_900_000_000;
  const newChild = () => backend.logIn(String(mobile++));

  // `freshDatabase` may give nothing for a kind. Then `backend` stays undefined too, and the tests
  // of that run are skipped.
  beforeAll(async () => {
    database = await freshDatabase(kind);
    if (database) backend = await Backend.open(database.url);
  });
  // A test that fails halfway may leave `Date` replaced, hence the real clock first. The store
  // closes its connections before the database under it stops, and both may be undefined in a
  // skipped run.
  afterAll(async () => {
    vi.useRealTimers();
    await backend?.store.close();
    await database?.stop();
  });
  // Whether there is a database is known only after `beforeAll`, which runs later than this
  // registration. The decision to skip therefore has to fall inside the running test.
  const test = (name: string, run: () => Promise<void>) =>
    it(name, async (context) => {
      if (!database) return context.skip();
      await run();
    });

  test('a login opens one account, and another device ends the first session', async () => {
    const first = await backend.logIn('13800000001');
    const joined = await first.get(`POST ${user}/v1/join`);
    expect(joined).toMatchObject({ newUser: true, ucId: expect.stringMatching(/./) });
    // The answer may have been lost on its way.
    expect(await first.get(`POST ${user}/v1/join`)).toEqual(joined);

    // The second device still reads `newUser: true`, because so far the account has asked for
    // nothing but `join`.
    const second = await backend.logIn('13800000001');
    expect(await second.get(`POST ${user}/v1/join`)).toEqual(joined);
    // This is the first request other than `join`. It shows that an answer has arrived, and from
    // here on `newUser` is false.
    await second.get(`GET ${user}/v1/getUserTag`);
    expect(await second.get(`POST ${user}/v1/join`)).toEqual({ ...joined, newUser: false });
    // A session that another login has displaced gets 1005, whereas unknown and expired ones below
    // get 1001, so the two cases stay distinguishable.
    expect(await first.ask(`GET ${user}/v1/get/gold`)).toMatchObject({ status: 1005, data: null });
    // Whoever plays now and then stays logged in.
    for (let month = 0; month < 5; month++) {
      // From the second round on, `Date.now()` reads the replaced clock, so the steps add up to
      // 150 days. Only `Date` is replaced; timers stay real, or the waiting inside requests could
      // hang.
      vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 30 * DAY });
      expect((await second.ask(`POST ${user}/v1/join`)).code).toBe('SUCCESS');
    }
    vi.useRealTimers();
    // No token, an unknown one, and a real one with a character too many: a token has to match as
    // a whole.
    for (const token of ['', 'forged', `${second.token}x`])
      expect(await backend.ask(`GET ${user}/v1/get/gold`, {}, { token })).toMatchObject({ status: 1001 });
    await second.get('POST /api/user-center/debug/endSession', { reason: 'expired' });
    expect(await second.ask(`GET ${user}/v1/get/gold`)).toMatchObject({ status: 1001 });

    // Looks at the raw rows, since no reply could show whether a token is stored in readable form.
    const stored = JSON.stringify(await backend.store.read.selectFrom('session').selectAll().execute());
    expect(stored).not.toContain(second.token);
  });

  test('a verification code works once, for its number, and not for a guesser', async () => {
    // On this backend the reply itself carries the code, so the test needs no text message.
    const send = async () =>
      (await backend.ask('POST /api/user-center/mobile/sendVerifyCode', { mobile: '13800000002' })).data
        .verifyCode;
    const login = async (verifyCode: string, number = '13800000002') =>
      (await backend.ask('POST /api/user-center/mobile/verifyCodeLogin', { mobile: number, verifyCode }))
        .code;
    const code = await send();
    // The try with another number fails and does not use the code up, as the next line shows.
    expect(await login(code, '13800000003')).toBe('WRONG_CODE');
    expect(await login(code)).toBe('SUCCESS');
    expect(await login(code)).toBe('WRONG_CODE');
    const next = await send();
    // Picks a code that surely differs from the real one, even if that happens to be 000000.
    const wrong = next === '000000' ? '000001' : '000000';
    for (let guess = 0; guess < 5; guess++) expect(await login(wrong)).toBe('WRONG_CODE');
    // After five wrong guesses the right code is refused too, with the same answer as a wrong one,
    // so a guesser does not learn that it was right.
    expect(await login(next)).toBe('WRONG_CODE');
  });

  test('a stranger who guesses does not keep the owner of a number out, and many get nowhere', async () => {
    // Sends all guesses of one address at the same time, so the counting has to hold for requests
    // that overlap. `Promise.all` keeps the replies in the order of the guesses.
    const guesses = async (address: string, count: number, code: string) => {
      const login = { mobile: '13800000004', verifyCode: code };
      const replies = Array.from({ length: count }, () =>
        backend.ask('POST /api/user-center/mobile/verifyCodeLogin', login, { address }),
      );
      return (await Promise.all(replies)).map((reply) => reply.code);
    };
    const send = async () =>
      (await backend.ask('POST /api/user-center/mobile/sendVerifyCode', { mobile: '13800000004' })).data
        .verifyCode;
    const code = await send();
    const wrong = code === '000000' ? '000001' : '000000';
    // Fifty guesses from one address do not use the code up, and the owner still gets in with it
    // from elsewhere.
    await guesses('stranger', 50, wrong);
    expect(await guesses('owner', 1, code)).toEqual(['SUCCESS']);
    const next = await send();
    // Again fifty wrong guesses, but as five from each of ten addresses. Spread like this they do
    // exhaust the code, and even the owner has to ask for a new one.
    for (let sender = 0; sender < 10; sender++) await guesses(`stranger ${sender}`, 5, wrong);
    expect(await guesses('owner', 1, next)).toEqual(['WRONG_CODE']);
  });

  test('strangers who ask for codes leave some for the owner of the number', async () => {
    // With a text message gateway set, sending a code calls `fetch`. The stub answers each call
    // with an empty response of status 200, so nothing leaves the machine.
    vi.stubGlobal('fetch', async () => new Response());
    // A second Backend on the same database, with settings of its own. The shared one keeps its
    // own settings, on which the other tests rely.
    const production = await Backend.open(database!.url, {
      ...{ production: true, textMessageGateway: 'https://messages.test/', verifyCodesPerAddress: 30 },
    });
    // Asks fifteen times for the same number and counts how many codes were granted.
    const codes = async (address: string) => {
      const request = 'POST /api/user-center/mobile/sendVerifyCode';
      const replies = [];
      for (let i = 0; i < 15; i++)
        replies.push(await production.ask(request, { mobile: '13800000005' }, { address }));
      return replies.filter(({ code }) => code === 'SUCCESS').length;
    };
    // The three awaits run one after another, so the owner comes last, after twenty codes have
    // gone to two other addresses, and still gets as many as they did. A single limit for the
    // whole number would have left less.
    expect([await codes('a stranger'), await codes('another'), await codes('the owner')]).toEqual([
      10, 10, 10,
    ]);
    // The stub is global and would otherwise stay in place for the tests that follow.
    vi.unstubAllGlobals();
    await production.store.close();
  });

  test('forged pages, battles and rescues bring little a day, and what is too much may come the next', async () => {
    // A fixed moment keeps all 180 reports within one day; on the real clock a run around midnight
    // could spread over two.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-04T04:00:00Z') });
    const child = await newChild();
    const won = { grade: 1, victory: true, correctQuestionNumber: 10, wrongQuestionNumber: 0, totalTime: 1 };
    const rescue = { source: 'SAVE_BIRD', taskKey: '1', taskName: '拯救小鸟', finishTime: 1, score: 300 };
    const reports: [string, object][] = [
      ['POST /api/varko/reportBookStatistics', { correctRate: 100, pageKey: 'a_1' }],
      [`POST ${user}/v2/reportPvpData`, won],
      [`POST ${user}/v1/activity/reportTaskData`, rescue],
    ];
    // Each kind of report has an allowance of its own: the second and third start afresh although
    // the first has just been used up.
    for (const [path, report] of reports) {
      const codes = [];
      for (let i = 0; i < 60; i++) codes.push((await child.ask(path, report)).code);
      // Indexes start at 0, so 39 means that the fortieth report was the last one accepted and
      // that the twenty after it were refused.
      expect(codes.lastIndexOf('SUCCESS')).toBe(39);
      expect(codes.at(-1)).toBe('TOO_MANY_REQUESTS');
    }
    // Twenty-five hours later, and on another date, a refused report is accepted again.
    vi.setSystemTime(new Date('2027-01-05T05:00:00Z'));
    for (const [path, report] of reports) expect((await child.ask(path, report)).code).toBe('SUCCESS');
    vi.useRealTimers();
  });

  test('keeps levels by their best and their first play', async () => {
    const child = await newChild();
    await child.get(`POST ${user}/v3/reportPracticeData`, practice);
    await child.get(`POST ${user}/v3/reportPracticeData`, {
      ...practice,
      practiceScore: 9,
      correctQuestionNumber: 9,
    });
    await child.get(`POST ${user}/v3/reportPracticeData`, { ...practice, order: 2 });
    await child.get(`POST ${user}/v2/reportPveData`, challenge);
    await child.get(`POST ${user}/v2/reportPveData`, { ...challenge, star: 1, correctQuestionNumber: 4 });
    const { kindergarten, primarySchool } = await child.get(`GET ${user}/v3/getPveData`);
    expect(kindergarten).toEqual([]);
    // `star` keeps the better of 2 and 1, while `correctQuestionNumber` is 4, from the later and
    // weaker challenge. Exercise 1 counts both plays and keeps the best score of 9, yet its
    // `correctQuestionNumber` stays 7 from the first play. The second play of exercise 1 leaves
    // the `practiceCount` of the level at 1 and its `practiceMaxScore` at 7.
    expect(primarySchool).toMatchObject([
      {
        travelId: 1,
        star: 2,
        practiceCount: 1,
        practiceMaxScore: 7,
        correctQuestionNumber: 4,
        timeCost: 40,
        updateTime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
        practiceData: [
          { order: 1, practiceCount: 2, practiceMaxScore: 9, correctQuestionNumber: 7, timeCost: 31.5 },
          { order: 2, practiceCount: 1, practiceMaxScore: 7 },
        ],
      },
    ]);
    const other = await newChild();
    expect(await other.get(`GET ${user}/v3/getPveData`)).toEqual({ kindergarten: [], primarySchool: [] });
  });

  test('a malformed report is refused and changes nothing', async () => {
    const child = await newChild();
    // Bodies of a wrong shape come first. Then one field at a time is wrong: a number sent as
    // text, a fraction, a negative score, a null, and a gradeType beyond 1 and 2.
    const wrong = [
      {},
      [],
      'text',
      { ...practice, travelId: '1' },
      { ...practice, travelId: 1.5 },
      { ...practice, practiceScore: -1 },
      { ...practice, timeCost: null },
      { ...practice, gradeType: 3 },
    ];
    for (const body of wrong)
      expect(await child.ask(`POST ${user}/v3/reportPracticeData`, body)).toMatchObject({
        code: 'BAD_REQUEST',
        message: expect.stringMatching(/./),
      });
    // Nothing of the eight bodies was kept, not even the fields that were valid in themselves.
    expect(await child.get(`GET ${user}/v3/getPveData`)).toEqual({ kindergarten: [], primarySchool: [] });
  });

  test('no request that its form allows fails, however odd', async () => {
    const ask = async (endpoint: Endpoint) => {
      const child = await newChild();
      // PostgreSQL can't store a zero character in text, a lone surrogate has no valid UTF-8 form,
      // and the last text joins a quote with a character outside the basic plane.
      for (const odd of ['\0', '\ud800', "'🦔"]) {
        const reply = await child.ask(`${endpoint.method} ${endpoint.path}`, extremeBody(endpoint, odd));
        // A refusal is fine here, only SERVER_ERROR is not. The path stands in the array so that a
        // failure names its endpoint.
        expect([endpoint.path, reply.code]).not.toContain('SERVER_ERROR');
      }
    };
    // Each endpoint gets a child of its own, because some of them end the session or remove the
    // account and would log the others out.
    await Promise.all(endpoints.map(ask));
  });

  test('production offers no tool of developers', async () => {
    const child = await newChild();
    // It runs on the same database, so the token that the child got from the shared backend is
    // valid here too. NOT_FOUND then comes from the missing endpoint and not from a missing login.
    const production = await Backend.open(database!.url, { production: true });
    const ask = (path: string, body: object) => production.ask(path, body, { token: child.token });
    expect(await ask(`POST ${user}/v1/report/gold`, { gold: 5 })).toMatchObject({ code: 'NOT_FOUND' });
    const end = await ask('POST /api/user-center/debug/endSession', { reason: 'expired' });
    expect(end).toMatchObject({ code: 'NOT_FOUND' });
    await production.store.close();
  });

  test('reports that arrive together are all counted', async () => {
    const child = await newChild();
    await child.get(`POST ${user}/v1/report/gold`, { gold: 1000 });
    const spend = { gold: 100, scenes: 'SAVE_BIRD' };
    // Fourteen payments of 100 meet 1000 gold at once: ten fit and four must fail. If two of them
    // read the same balance before either wrote, more than ten would succeed or some gold would be
    // left.
    const replies = await Promise.all(
      Array.from({ length: 14 }, () => child.ask(`POST ${user}/v1/spendGold`, spend)),
    );
    expect(replies.filter(({ code }) => code === 'SUCCESS')).toHaveLength(10);
    expect(replies.filter(({ code }) => code === 'NOT_ENOUGH_GOLD')).toHaveLength(4);
    expect(await child.get(`GET ${user}/v1/get/gold`)).toBe(0);
    // Two exercises of one level arrive together. If one report wrote back the level as it was
    // before the other, only one entry would remain.
    await Promise.all(
      [1, 2].map((order) => child.get(`POST ${user}/v3/reportPracticeData`, { ...practice, order })),
    );
    const { primarySchool } = await child.get(`GET ${user}/v3/getPveData`);
    expect(primarySchool[0].practiceData).toHaveLength(2);
  });

  test('a lost database connection fails its own requests and nothing else', async () => {
    // Connections that can be cut from outside exist only on PostgreSQL.
    if (kind === 'SQLite') return;
    const child = await newChild();
    const play = () => child.ask(`POST ${user}/v3/reportPracticeData`, practice);
    const playing = await backend.store.write(async (database) => {
      // Each report waits for the child's account, so that some are certainly on their way when they are cut off.
      await sql`lock table account in exclusive mode`.execute(database);
      const reports = Array.from({ length: 100 }, play);
      // Locks that are not granted belong to connections that wait, so this ends just those and
      // spares the one that holds the lock.
      const cut = sql`select pg_terminate_backend(pid) from pg_locks where not granted`;
      // The reports need a moment to reach the lock. The query is repeated until it has cut off at
      // least one connection, and then stops so that others can get through.
      await expect.poll(async () => (await cut.execute(database)).rows.length).toBeGreaterThan(0);
      // Hands the promises back in an array without awaiting them. Awaiting them here would never
      // end, because the reports wait for the lock that goes only when this callback returns.
      return reports;
    });
    const codes = new Set((await Promise.all(playing)).map((reply) => reply.code));
    // Both codes have to occur: some reports were cut off, and the others still went through.
    expect([...codes].sort()).toEqual(['SERVER_ERROR', 'SUCCESS']);
    expect(await play()).toMatchObject({ code: 'SUCCESS' });
  });

  test('a resent payment is charged once', async () => {
    const child = await newChild();
    await child.get(`POST ${user}/v1/report/gold`, { gold: 250 });
    // The id names the request. Sending the same id again means the same payment resent, and
    // another id means a new payment.
    const pay = (id: string) =>
      child.ask(`POST ${user}/v1/spendGold`, { gold: 100, scenes: 'SAVE_BIRD' }, id);
    const replies = await Promise.all([pay('a'), pay('a')]);
    // 250 less 100 leaves 150, and all three replies say so, the two that overlap as well as the
    // later one.
    expect([...replies, await pay('a')].map(({ data }) => data)).toEqual([150, 150, 150]);
    // A new id pays again, 150 to 50.
    expect((await pay('b')).data).toBe(50);
    // There would not be enough left to pay again.
    expect((await pay('a')).data).toBe(150);
  });

  test('a day of practice counts though the answer of the day before got lost', async () => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-04T04:00:00Z') });
    const child = await newChild();
    // Both days use the same request id, as a game does that never got its answer and tries again.
    const report = () => child.ask(`POST ${user}/v1/reportCheckinData`, { size: 7 }, 'unanswered');
    await report();
    vi.setSystemTime(new Date('2027-01-05T04:00:00Z'));
    // Repeating the remembered answer of the day before would lose the second day. The id
    // therefore must not hide a report that arrives on a new day.
    expect((await report()).data).toMatchObject({ consecutiveDays: 2 });
    vi.useRealTimers();
  });

  test('no child can fill the disk', async () => {
    const child = await newChild();
    const figures = { correctQuestionNumber: 8, incorrectQuestionNumber: 2, timeCost: 20.5 };
    const many = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
    // One sync brings 1000 levels and 1000 king levels, which fills both records to the brim.
    await child.get(`POST ${user}/v3/sync/data`, {
      gold: 0,
      pveDatas: many(1000).map((travelId) => ({
        ...{ travelId, gradeType: 2, star: 0, practiceCount: 1, practiceMaxScore: 8 },
        ...figures,
      })),
      kingLevelDatas: many(1000).map((knowledgePointId) => ({ knowledgePointId, star: 2, ...figures })),
      ratingData: { gradeId: 1, gradeType: 2, travelId: 1 },
      checkinDatas: [],
    });
    const fight = { ...figures, wrongQuestionNumber: 2, star: 3 };
    // Number 1 is in the record already and is only updated, which stays allowed. Number 1001
    // would add an entry and is refused.
    const reports: [path: string, code: string, report: object][] = [
      ['v3/reportPracticeData', 'SUCCESS', practice],
      ['v3/reportPracticeData', 'TOO_MANY_RECORDS', { ...practice, travelId: 1001 }],
      ['v1/reportKingLevelData', 'SUCCESS', { ...fight, knowledgePointId: 1 }],
      ['v1/reportKingLevelData', 'TOO_MANY_RECORDS', { ...fight, knowledgePointId: 1001 }],
    ];
    for (const [path, code, report] of reports)
      expect(await child.ask(`POST ${user}/${path}`, report)).toMatchObject({ code });

    // Each call adds 100 questions, and `part` keeps their topics different from those of other
    // calls, as a repeated topic would not add a question.
    const solveWrongly = (part: number) =>
      child.get(`POST ${user}/wrongQuestionSet/report`, {
        wrongBookReqs: many(100).map((i) => ({
          ...{ answer: '1', chapter: 'pvp', topicId: '0', type: '1' },
          topic: `${part}+${i}=?`,
        })),
      });
    for (const part of many(11)) await solveWrongly(part);
    const { undone } = await child.get(`GET ${user}/wrongQuestionSet/v2/getAll`);
    // Eleven calls have sent 1100 questions, but the book lists 1000 of them, newest first: the
    // top one is the last of the eleventh call.
    expect(undone).toHaveLength(1000);
    expect(undone[0]).toMatchObject({ topic: '11+100=?' });

    const { ucId } = await child.get(`POST ${user}/v1/join`);
    const { read, write } = backend.store;
    // Moves the last of the 1100 questions far ahead, as if thousands more had been reported in
    // between. That makes the older rows old enough to go without having to send all those
    // reports.
    await write((database) =>
      database
        .updateTable('wrongQuestion')
        .set({ id: 6000 })
        .where('accountId', '=', ucId)
        .where('id', '=', 1100)
        .execute(),
    );
    await solveWrongly(12);
    const play = (i: number) => child.ask(`POST ${user}/v3/reportPracticeData`, practice, `${i}`);
    // Each report carries an id of its own, so 700 receipts would pile up if none were dropped.
    await Promise.all(many(700).map(play));
    // Counts the rows of this child only, since other tests fill the same tables.
    const kept = async (table: 'wrongQuestion' | 'receipt') =>
      (await read.selectFrom(table).select('accountId').where('accountId', '=', ucId).execute()).length;
    // Twelve calls sent 1200 questions. The one after the jump cleared the table down to 200 rows,
    // which a request would not show.
    expect(await kept('wrongQuestion')).toBe(200);
    expect(await kept('receipt')).toBeLessThan(700);
  });

  test('a stranger leaves little: of each log its end, and few logs a day', async () => {
    // Each line is 900 characters long, dots followed by its number, so one log has about 900,000
    // characters and the sixty together would have 54 million.
    const lines = Array.from({ length: 1000 }, (_, i) => `${i}`.padStart(900, '.'));
    const send = () => backend.ask('POST /api/user-center/log', { lines }, { address: 'stranger' });
    const codes: string[] = [];
    for (let i = 0; i < 60; i++) codes.push((await send()).code);
    expect([codes[0], codes.at(-1)]).toEqual(['SUCCESS', 'TOO_MANY_REQUESTS']);
    // The logs of other tests lie in the same table. Two dots in a row pick out those of this one.
    const logs = backend.store.read
      .selectFrom('message')
      .select('bodyJson')
      .where('bodyJson', 'like', '%..%');
    const bodies = (await logs.execute()).map(({ bodyJson }) => bodyJson);
    // The last line is still there, so a log that is too long loses its beginning and keeps its
    // end.
    expect(JSON.parse(bodies[0]!).at(-1)).toBe(lines.at(-1));
    expect(bodies.join('').length).toBeLessThan(4_000_000);
  });

  test('a guest joins whole, and only once', async () => {
    const child = await newChild();
    const figures = {
      practiceCount: 1,
      practiceMaxScore: 8,
      correctQuestionNumber: 8,
      incorrectQuestionNumber: 2,
      timeCost: 20.5,
    };
    // A finished record for each level of the first knowledge point, so that the guest has earned
    // the gold of that point.
    const point = firstPoint.map(({ travelId }) => ({
      travelId,
      idx: 30,
      gradeType: 2,
      grade: 1,
      star: 3,
      ...figures,
      practiceData: [{ order: 1, ...figures }],
      updateTime: '2026-12-01 10:00:00',
    }));
    // Holds one record of every kind, among them a level of gradeType 1 whose `timeCost` is null,
    // which a sync has to accept.
    const guest = {
      gold: 300,
      pveDatas: [
        ...point,
        { travelId: 2, gradeType: 1, star: 0, ...figures, timeCost: null, practiceData: [] },
      ],
      kingLevelDatas: [
        {
          knowledgePointId: 11,
          knowledgePointName: '',
          star: 2,
          correctQuestionNumber: 8,
          incorrectQuestionNumber: 1,
          timeCost: 60,
          createTime: '',
          updateTime: 0,
        },
      ],
      ratingData: { gradeId: 1, gradeType: 2, travelId: 1 },
      // By a clock that is a little fast.
      checkinDatas: [Date.now() - 86_400_000, Date.now() + 1000],
    };
    // Reads back all that a sync can touch, so that two moments can be compared as a whole.
    const state = async () => ({
      gold: await child.get(`GET ${user}/v1/get/gold`),
      pve: await child.get(`GET ${user}/v3/getPveData`),
      king: await child.get(`GET ${user}/v1/getKingLevelData`),
      rating: await child.get(`GET ${user}/v4/getRatingData`),
      streak: await child.get(`POST ${user}/v1/getCheckinData`, { size: 7 }),
    });
    await child.get(`POST ${user}/v3/sync/data`, guest);
    const joined = await state();
    expect(joined).toMatchObject({
      gold: 300,
      pve: {
        kindergarten: [{ travelId: 2 }],
        primarySchool: firstPoint.map(({ travelId }) => ({
          travelId,
          star: 3,
          updateTime: '2026-12-01 10:00:00',
        })),
      },
      king: [{ knowledgePointId: 11, star: 2 }],
      rating: guest.ratingData,
      streak: { consecutiveDays: 2 },
    });
    // The list covers seven days and ends with today. The second check-in lies one second in the
    // future and still counts as today, and so the streak is 2.
    expect(joined.streak.checkinDates.map((day: { flag: boolean }) => day.flag)).toEqual([
      ...Array(5).fill(false),
      true,
      true,
    ]);

    // The account plays on before the same data arrive again.
    await child.get(`POST ${user}/v1/spendGold`, { gold: 20, scenes: 'SAVE_BIRD' });
    // The same guest arrives again, for instance because the first answer got lost. It must
    // neither bring back the 20 gold just spent nor add another 300.
    await child.get(`POST ${user}/v3/sync/data`, guest);
    // The same levels once more, but with another time and no `updateTime`. What the account holds
    // already must win over them.
    const timeless = guest.pveDatas.map((travel) => ({ ...travel, timeCost: 99, updateTime: undefined }));
    await child.get(`POST ${user}/v3/sync/data`, { ...guest, pveDatas: timeless });
    // All is as it was after the first sync, except the gold: 300 less 20 is 280.
    expect(await state()).toEqual({ ...joined, gold: 280 });

    const forger = await newChild();
    for (let time = 0; time < 2; time++)
      await forger.get(`POST ${user}/v3/sync/data`, { ...guest, gold: 1_000_000 });
    // The data claim a million, twice, but the account gets 300, just what the finished knowledge
    // point in them pays. The claimed sum alone gives nothing.
    expect(await forger.get(`GET ${user}/v1/get/gold`)).toBe(300);
  });

  test('the box of a knowledge point and achievements pay once', async () => {
    const child = await newChild();
    const pass = (travelId: number) => child.get(`POST ${user}/v2/reportPveData`, { ...challenge, travelId });
    const gold = () => child.get(`GET ${user}/v1/get/gold`);
    const [first, ...others] = firstPoint;
    // The report of the first level was late.
    for (const { travelId } of others) await pass(travelId);
    // All levels but the first are finished, including the last one of the point, and still
    // nothing is paid.
    expect(await gold()).toBe(0);
    await pass(first!.travelId);
    // The missing level completes the point. What counts is that all are finished, not which one
    // comes last.
    expect(await gold()).toBe(300);
    // Playing a finished level of the point again must not pay a second time.
    await pass(others.at(-1)!.travelId);
    expect(await gold()).toBe(300);
    const cups = await child.get(`GET ${user}/v1/getFinishKnowledgePoint`);
    expect(cups.filter((cup: { finishStatus: number }) => cup.finishStatus)).toMatchObject([
      { gradeType: 2, gradeId: 1, knowledgePointName: first!.knowledgePointName },
    ]);

    const watch = (guideId: number) =>
      child.get(`POST ${user}/v1/reportGuideStage`, { checkpoint: 0, guideId, guideName: '加法' });
    // There is no such film.
    expect((await watch(5)).achievements).toEqual([]);
    expect((await watch(6)).achievements).toMatchObject([
      {
        unlockType: 'GuideMission',
        groupOrder: '1',
        finishStatus: 1,
        receiveStatus: 0,
        awardVOList: [{ value: '100' }],
      },
    ]);
    expect((await watch(6)).achievements).toEqual([]);
    // 300 for the knowledge point and 100 for the film. The 100 are there before
    // `oneClickReceiveAward` is asked.
    expect(await child.get(`GET ${user}/v1/get/gold`)).toBe(400);
    expect(await child.get('POST /api/belmira/rest/user/achievement/v1/completedInfo')).toHaveLength(2);
    expect(await child.get(`POST ${user}/v1/oneClickReceiveAward`)).toHaveLength(2);
    // The first call has marked both as received, so the second finds nothing and answers with an
    // empty list instead of an error.
    expect(await child.get(`POST ${user}/v1/oneClickReceiveAward`)).toEqual([]);
  });

  test('a treasure box waits on all devices, until one of them opens it', async () => {
    const child = await newChild();
    // A place is written as gradeType and travelId with an underscore between them, the key under
    // which boxes are stored.
    const places = firstPoint.map(({ gradeType, travelId }) => `${gradeType}_${travelId}`);
    const last = places.at(-1)!;
    const boxes = () => child.get(`GET ${user}/v1/getTreasureBoxes`);
    const tell = (place: string, isOpened: boolean) =>
      child.get(`POST ${user}/v1/reportTreasureBox`, { place, isOpened });
    const [first, ...others] = firstPoint;
    for (const { travelId } of others)
      await child.get(`POST ${user}/v2/reportPveData`, { ...challenge, travelId, earnsBox: true });
    // It has paid nothing yet.
    expect(await boxes()).toEqual({ due: [], opened: [] });
    await child.get(`POST ${user}/v2/reportPveData`, { ...challenge, travelId: first!.travelId });
    // The report of the first level does not mention a box, yet completing the point makes the box
    // at its last level due.
    expect((await boxes()).due).toContain(last);
    expect((await tell(last, true)).opened).toEqual([last]);
    // Another device has finished the same levels, without a network.
    expect(await tell(last, false)).toMatchObject({ opened: [last] });
    expect((await boxes()).due).not.toContain(last);
    // A place that is not on the map is left out, so made-up places don't gather in the record.
    await tell('1_9999999', false);
    expect(JSON.stringify(await boxes())).not.toContain('9999999');
    // A level that was on the map once.
    await backend.store.write((database) =>
      database
        .updateTable('document')
        .set({ bodyJson: '{"1_9999999":false}' })
        .where('name', '=', 'boxes')
        .execute(),
    );
    // The stored value says that the box is still closed. It is answered as opened, because a box
    // at a place that is gone could never be opened and would stay due forever.
    expect(await boxes()).toEqual({ due: [], opened: ['1_9999999'] });
  });

  test('of the places that several devices tell, the one counts that was reached last', async () => {
    const child = await newChild();
    const HOUR = 3_600_000;
    /** As a game does it: with all that it has read before. */
    const tell = async (CurrentLevel: string | undefined, requestAge: number) => {
      const known = await child.get(`GET ${user}/v1/getPlayerGuideData`);
      const report = { ...known, playerGuideData: { Plot: true, ...(CurrentLevel && { CurrentLevel }) } };
      const caller = { token: child.token, requestAge };
      const { data } = await backend.ask(`POST ${user}/v1/reportPlayerGuideData`, report, caller);
      return [data.playerGuideData.CurrentLevel, Math.round(data.placeAge / HOUR)];
    };
    // Both devices lay in a drawer for long.
    expect(await tell('1_4', 3000 * HOUR)).toEqual(['1_4', 3000]);
    // It was told later but reached a thousand hours earlier, so the first place stays.
    expect(await tell('1_1', 4000 * HOUR)).toEqual(['1_4', 3000]);
    expect(await tell('1_2', 9 * HOUR)).toEqual(['1_2', 9]);
    expect(await tell('1_8', 3 * HOUR)).toEqual(['1_8', 3]);
    // A phone wakes where it was put away; then it tells what was played on it without a network.
    expect(await tell('1_2', 9 * HOUR)).toEqual(['1_8', 3]);
    expect(await tell('1_3', 1 * HOUR)).toEqual(['1_3', 1]);
    // A look at another place, where the clock has been set since.
    expect(await tell('1_4', 1 * HOUR + 45_000)).toEqual(['1_4', 1]);
    expect(await tell('1_3', 1 * HOUR + 45_000)).toEqual(['1_3', 1]);
    // One that knows of no place takes none away, and older games say nothing of the time.
    expect(await tell(undefined, 0)).toEqual(['1_3', 1]);
    expect(await tell('1_5', 0)).toEqual(['1_5', 0]);
  });

  test('a placement that is told late takes the place of none that followed it', async () => {
    const child = await newChild();
    const tell = (travelId: number, requestAge: number) =>
      backend.ask(
        `POST ${user}/v4/saveOrUpdateRatingData`,
        { travelId, gradeType: 2, gradeId: 1 },
        { token: child.token, requestAge },
      );
    // In the order of arrival, the placements were made a minute ago, just now and half a minute
    // ago. The third arrives last but was made before the second, so 2 stays.
    for (const [travelId, age] of [
      [1, 60_000],
      [2, 0],
      [3, 30_000],
    ] as const)
      await tell(travelId, age);
    expect(await child.get(`GET ${user}/v4/getRatingData`)).toEqual({
      travelId: 2,
      gradeType: 2,
      gradeId: 1,
    });
  });

  test('the wrong-question book moves questions between undone and done', async () => {
    const [child, other] = [await newChild(), await newChild()];
    const { chapterId, chapterName } = schoolLevels[0]!;
    // `chapter` is the id of a chapter as text. The server adds the `chapterName` that belongs to
    // it, which is checked below.
    const question = {
      answer: '12',
      chapter: String(chapterId),
      grade: '1',
      topic: '5+7=?',
      topicId: '9',
      type: '1',
      unit: '1',
    };
    const report = (...wrongBookReqs: object[]) =>
      child.get(`POST ${user}/wrongQuestionSet/report`, { wrongBookReqs });
    const book = () => child.get(`GET ${user}/wrongQuestionSet/v2/getAll`);
    await report(question, { ...question, topic: '6+7=?' });
    // The same question wrongly solved again stays one entry, so two remain undone.
    await report(question);
    const { undone, done } = await book();
    expect(done).toEqual([]);
    expect(undone).toHaveLength(2);
    const known = undone.find(({ topic }: { topic: string }) => topic === question.topic);
    expect(known).toMatchObject({ ...question, chapterName, id: expect.any(Number) });

    const solved = { questionId: known.id, doneAnswer: '12' };
    const eliminate = `POST ${user}/wrongQuestionSet/v2/eliminate`;
    // The id of a question works only for the child whose book holds it. Another child gets the
    // same answer as for a question that does not exist.
    expect(await other.ask(eliminate, solved)).toMatchObject({ code: 'NOT_FOUND' });
    await child.get(eliminate, solved);
    // The report is a minute old, so the mistake happened before the question was solved. It must
    // not move the question back to undone.
    const late = { token: child.token, requestId: 'late', requestAge: 60_000 };
    await backend.ask(`POST ${user}/wrongQuestionSet/report`, { wrongBookReqs: [question] }, late);
    expect(await book()).toMatchObject({
      done: [{ topic: '5+7=?', doneAnswer: '12' }],
      undone: [{ topic: '6+7=?' }],
    });
  });

  test('king battles move the rank by a star each, and a new season shows the last one', async () => {
    // Fixed inside a season that ends with February 2027, so that the end can be reached by
    // setting the clock.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-02-10T04:00:00Z') });
    const child = await newChild();
    const answers = { correctQuestionNumber: 10, wrongQuestionNumber: 2, totalTime: 60.5 };
    // The place that the game reports counts for nothing.
    const won = { grade: 1, rank: '算力王者', level: 0, star: 99, victory: true, ...answers };
    const battle = (victory: boolean) => child.get(`POST ${user}/v2/reportPvpData`, { ...won, victory });
    const record = () => child.get(`GET ${user}/v2/getPvpData`);
    expect(await record()).toMatchObject({ rank: '新秀青铜', level: 3, star: 3, firstPlay: true });
    // Levels count down as the rank rises, with three stars each. From 新秀青铜 3 with three stars,
    // six wins lead to level 1 with three stars, and the seventh reaches 奋斗白银 3.
    for (let wins = 0; wins < 6; wins++) await battle(true);
    const { achievements } = await battle(true);
    expect(achievements.map((entry: { description: string }) => entry.description)).toContain(
      '王者对战段位达到奋斗白银 3',
    );
    await child.get(`POST ${user}/v1/reportPvpDailyData`, won);
    expect(await child.get(`GET ${user}/v1/getPvpDailyData`)).toEqual({ totalTimes: 1 });
    for (let losses = 0; losses < 2; losses++) await battle(false);
    // Two losses lead back over the border of the rank: 奋斗白银 3 with one star, then 新秀青铜 1 with
    // three, then with two. The best rank of the season stays, and nine battles with 10 right
    // answers each make 90.
    expect(await record()).toMatchObject({
      ...{ currentSeason: 2, rank: '新秀青铜', level: 1, star: 2, seasonBestRank: '奋斗白银' },
      ...{ losingStreak: 2, winningStreak: 0, correctQuestionNumber: 90, firstPlay: false },
    });
    expect(await child.get(`GET ${user}/v1/getHistoryPvpData`)).toEqual([]);

    // One win fills 新秀青铜 1, nine go through the three levels of 奋斗白银, and the eleventh reaches
    // 聪慧黄金 4 with one star.
    for (let wins = 0; wins < 11; wins++) await battle(true);
    expect(await record()).toMatchObject({ rank: '聪慧黄金', level: 4, star: 1 });
    // The season ends during a battle, after which the game asks twice.
    vi.setSystemTime(new Date('2027-03-01T04:00:00Z'));
    // The first request of the new season is a battle and not a look at the record, so the change
    // of season has to happen here as well. The win counts as the first battle of season 3.
    await battle(true);
    const begun = {
      ...{ currentSeason: 3, rank: '奋斗白银', level: 3, star: 1, seasonBattles: 1 },
      lastSeasonPvpData: { currentSeason: 2, grade: 1, rank: '聪慧黄金' },
    };
    // Asking for the record does not use up the news of the last season. Otherwise the second
    // question would lose it.
    expect([await record(), await record()]).toMatchObject([begun, begun]);
    // A minute later the news is over, and the season is found only in the history.
    vi.setSystemTime(new Date('2027-03-01T04:01:00Z'));
    expect(await record()).not.toHaveProperty('lastSeasonPvpData');
    expect(await child.get(`GET ${user}/v1/getHistoryPvpData`)).toMatchObject([
      {
        currentSeason: 2,
        startTime: '2026-12-01 00:00:00',
        endTime: '2027-02-28 23:59:59',
        seasonBestLevel: 4,
      },
    ]);
    // A grade that was not played yet begins at the lowest rank and takes nothing over from grade
    // 1.
    expect(await child.get(`POST ${user}/v2/switchPvpGrade`, { grade: 3 })).toMatchObject({
      grade: 3,
      rank: '新秀青铜',
    });
    vi.useRealTimers();
  });

  test('a child has a number that can be read out, and nobody else has it', async () => {
    const { ucId } = await (await newChild()).get('POST /api/varko/user/v1/join');
    // Eight digits without a leading zero, so the number keeps its length even when it is read as
    // a number.
    expect(ucId).toMatch(/^[1-9]\d{7}$/);
    // Hands over a number that is taken already. The new account has to end up with another one
    // instead of failing or sharing it.
    const other = await backend.store.write((database) =>
      accountOfMobile(database, String(mobile++), Date.now(), ucId),
    );
    expect(other).toEqual({ id: expect.stringMatching(/^\d{8}$/), newUser: true });
    expect(other.id).not.toBe(ucId);
  });

  test('the king asks for the grade in which the child plays, until it battles or chooses one', async () => {
    const child = await newChild();
    const gradeOf = async () => (await child.get(`GET ${user}/v2/getPvpData`)).grade;
    const place = (gradeType: number, gradeId: number) =>
      child.get(`POST ${user}/v4/saveOrUpdateRatingData`, { travelId: 1, gradeType, gradeId });
    await place(1, 3);
    // A gradeId of 3 under gradeType 1 is no school grade, so the king stays with grade 1.
    expect(await gradeOf()).toBe(1);
    await place(2, 3);
    expect(await gradeOf()).toBe(3);
    const level = schoolLevels.find(({ gradeId }) => gradeId === 2)!;
    // Playing a level of grade 2 counts more than the placement in grade 3 made before.
    await child.get(`POST ${user}/v2/reportPveData`, { ...challenge, travelId: level.travelId });
    expect(await gradeOf()).toBe(2);
    await child.get(`POST ${user}/v2/switchPvpGrade`, { grade: 1 });
    expect(await gradeOf()).toBe(1);
  });

  test('seven sign-ins pay each day and all of them once, whenever they began and whatever day was left out', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const clockIn = '/sterop/norvale/api/clock-in/v1';
    // Months count from 0, so `on(5)` is the fifth of January 2027, 04:00 UTC.
    const on = (day: number) => vi.setSystemTime(new Date(Date.UTC(2027, 0, day, 4)));
    on(5);
    const child = await newChild();
    const [activityId] = await child.get(`GET ${clockIn}/activity`);
    const record = async () => (await child.get(`GET ${clockIn}/user-detail`))[activityId];
    const states = async () => (await record()).day.map((day: { signInStatus: string }) => day.signInStatus);
    const sign = (dayIndex: number) => child.ask(`POST ${clockIn}/check-in`, { activityId, dayIndex });
    expect((await states()).slice(0, 2)).toEqual(['NOT_SIGN_IN', 'CANT_SIGN_IN']);
    // The position in the list is the index of the sign-in and the value the day of the month. The
    // eighth and ninth are left out, and the sign-ins simply go on after them.
    for (const [dayIndex, day] of [5, 6, 7, 10, 11, 12, 13].entries()) {
      on(day);
      // The next sign-in can't be taken in advance, nor today's twice, as two lines below shows.
      expect((await sign(dayIndex + 1)).code).not.toBe('SUCCESS');
      expect((await sign(dayIndex)).code).toBe('SUCCESS');
      expect((await sign(dayIndex)).code).toBe('NOT_AVAILABLE');
    }
    // The gap breaks the consecutive count, which is 4 for the tenth to the thirteenth, but not
    // the accumulated one of 7, on which the award depends.
    expect(await record()).toMatchObject({
      userAccumulatedCount: 7,
      userConsecutiveCount: 4,
      totalAwardReceived: false,
      startDate: '2027-01-05',
      endDate: '2027-01-13',
    });
    // The award wasn't fetched, and the next round begins.
    on(14);
    expect((await states())[0]).toBe('NOT_SIGN_IN');
    await sign(0);
    // The date names the round by its first day. This way the award of the finished round can
    // still be fetched after the new one has begun.
    const award = { activityId, type: 'accumulated', date: '2027-01-05' };
    await child.get(`POST ${clockIn}/receive-award`, award);
    expect((await child.ask(`POST ${clockIn}/receive-award`, award)).code).toBe('NOT_AVAILABLE');
    // Fetching the old award leaves the new round alone: it has its one sign-in and its own award
    // still ahead.
    expect(await record()).toMatchObject({ userAccumulatedCount: 1, totalAwardReceived: false });
    // What eight sign-ins and one award bring together. A second payment of the award would show
    // here.
    expect(await child.get(`GET ${user}/v1/get/gold`)).toBe(280);
    // The operator ends it.
    on(15);
    // The setting is read on each request, so it takes effect at once on the running backend. It
    // has to be switched on again, as the tests share these settings.
    backend.settings.coinSignIn = false;
    expect((await sign(1)).code).toBe('NOT_AVAILABLE');
    backend.settings.coinSignIn = true;
    expect((await sign(1)).code).toBe('SUCCESS');
    vi.useRealTimers();
  });

  test('a photo that can not be judged is answered as the photo pages read it', async () => {
    const child = await newChild();
    // The path has the right form, but the random name makes sure that no photo lies there.
    const photo = `/uploads/${'a'.repeat(43)}/${randomUUID()}.jpg`;
    // The code is SUCCESS even so. That nothing was judged shows only in `subCode` and in `data`,
    // which is null.
    expect(
      await child.ask('POST /api/varko/picJudgement', { ossUrl: `http://test${photo}`, provider: '' }),
    ).toEqual({
      code: 'SUCCESS',
      status: 200,
      data: null,
      subCode: 'INVOKE_RPC_FAIL',
      message: expect.stringMatching(/./),
    });
  });

  test('records that belong to the game come back as they were sent', async () => {
    const child: Child = await newChild();
    const guide = { playerGuideData: { Plot: true, SP51GuideData: { BigMap: 1 } } };
    await child.get(`POST ${user}/v1/reportPlayerGuideData`, { ...guide, other: 1 });
    // This second report leaves out `other`, which the first one sent. The field must still be
    // there afterwards, as reports are merged and do not replace each other.
    await child.get(`POST ${user}/v1/reportPlayerGuideData`, guide);
    expect(await child.get(`GET ${user}/v1/getPlayerGuideData`)).toEqual({ ...guide, other: 1 });

    const activities = { SAVE_BIRD: { beginTime: 5, isAllComplete: false } };
    await child.get(`POST ${user}/v1/reportActivityData`, activities);
    expect(await child.get(`GET ${user}/v1/getActivityData`)).toEqual(activities);
    const task = {
      adId: 'a',
      configKey: 'Activity',
      score: 9,
      source: 'SAVE_BIRD',
      taskKey: '1',
      taskName: '拯救小鸟',
      finishTime: 7,
    };
    await child.get(`POST ${user}/v1/activity/reportTaskData`, task);
    // A lower score for the same task neither replaces the 9 nor adds a second entry.
    await child.get(`POST ${user}/v1/activity/reportTaskData`, { ...task, score: 3 });
    expect(await child.get(`GET ${user}/v1/activity/getTaskData`)).toEqual({ SAVE_BIRD: [task] });
    const { ucId } = await child.get(`POST ${user}/v1/join`);
    // Each entry changes the valid task in one point: another key, or a score that is too high.
    // Scores of 9 and 300 are accepted in these tests, 661 is not.
    const forged = [{ taskKey: '2' }, { score: 661 }, { score: 1_000_000 }];
    for (const lie of forged)
      expect((await child.ask(`POST ${user}/v1/activity/reportTaskData`, { ...task, ...lie })).code).toBe(
        'BAD_REQUEST',
      );
    // Children of other tests may stand in the ranking as well, so only the places of this one are
    // compared. It has a single place, with its best score.
    const places = (await child.get(`GET ${user}/v1/getRankList`)).filter(
      (place: { ucId: string }) => place.ucId === ucId,
    );
    expect(places).toEqual([{ ucId, score: 9 }]);
    await child.get(`POST ${user}/v1/setting/setUserSettings`, { allowUsePhotoJudgmentData: false });
    expect(await child.get(`GET ${user}/v1/setting/getUserSettings`)).toEqual({
      allowUsePhotoJudgmentData: false,
    });
  });

  test('a level keeps its questions until it has been played', async () => {
    const child = await newChild();
    const { chapterId, travelId } = schoolLevels[0]!;
    const level = { chapterId, travelId, position: 1, size: 10, strategy: 'random' };
    const questions = () => child.get('POST /api/varko/config/getTopicData', level);
    const first = await questions();
    expect(first).toHaveLength(10);
    // Asking again, for example after a restart of the game, gives the same ten questions in the
    // same order.
    expect(await questions()).toEqual(first);
    // The report has to name the same travelId, because only playing this level lets go of its
    // questions.
    await child.get(`POST ${user}/v3/reportPracticeData`, { ...practice, travelId });
    expect(await questions()).not.toEqual(first);
  });

  test('a removed account takes everything along', async () => {
    // Hides the counter of the same name, so that the search for left traces can look for a number
    // that no other test uses.
    const mobile = '13800000009';
    const child = await backend.logIn(mobile);
    await child.get(`POST ${user}/v3/reportPracticeData`, practice);
    await child.get(`POST ${user}/v3/sync/data`, nothingYet);
    const { ucId } = await child.get(`POST ${user}/v1/join`);
    const log = (...lines: string[]) => ['POST /api/user-center/log', { lines }] as const;
    // Contains the digits of the ucId twice, but once as a time and once as the start of a longer
    // number. Neither names the account, so this log has to stay.
    await backend.ask(...log('a guest', `"time":${ucId}`, `"ucId":"${ucId}0"`));
    // Here the ucId stands in JSON inside a line, where its quotes are escaped once more when the
    // log is stored. It has to be found and removed even so.
    await backend.ask(...log(`from an older app: ${JSON.stringify({ isUserId: ucId })}`));
    await child.get('POST /api/user-center/debug/endSession', { reason: 'displaced' });
    // Does not mention the ucId at all. The link to the account is the token it came with, though
    // that session has just been ended.
    await child.get(...log('nameless'));
    const { token } = await backend.logIn(mobile);
    const { data } = await backend.ask('POST /api/user-center/mobile/sendVerifyCode', { mobile });
    // Both calls send the same code and token. The repeated one succeeds although the account is
    // gone by then, or else a lost answer would look like a failed removal.
    const remove = () =>
      backend.ask('POST /api/user-center/removeAccount', { verifyCode: data.verifyCode }, { token });
    expect(await remove()).toMatchObject({ code: 'SUCCESS' });
    // The answer may have got lost.
    expect(await remove()).toMatchObject({ code: 'SUCCESS' });
    expect(await backend.ask(`GET ${user}/v1/get/gold`, {}, { token })).toMatchObject({ status: 1001 });
    const logs = await backend.store.read.selectFrom('message').select('bodyJson').execute();
    const left = logs.filter(({ bodyJson }) => /a guest|older app|nameless/.test(bodyJson));
    // Of the three logs only the one that merely resembles the account is left.
    expect(left).toEqual([{ bodyJson: expect.stringContaining('a guest') }]);
    const attempts = backend.store.read.selectFrom('attempt').select('name');
    // The names of counted attempts can end with the ucId, so they would give the account away
    // too.
    expect(await attempts.where('name', 'like', `% of ${ucId}`).execute()).toEqual([]);
    for (const table of ['account', 'verifyCode'] as const) {
      const kept = backend.store.read.selectFrom(table).select('mobile').where('mobile', '=', mobile);
      expect(await kept.execute()).toEqual([]);
    }
    // A deleted row can leave its bytes in the file of SQLite or in its write-ahead log. Reading
    // both files shows that the number is really gone, which a query can't.
    if (kind === 'SQLite')
      for (const file of [database!.url, `${database!.url}-wal`])
        expect(readFileSync(file).includes(mobile)).toBe(false);
  });

  test('codes, photos and logs go at their time', async () => {
    const mobile = '13800000010';
    // A copy of the settings with a temporary folder, so that only the photo of this test can be
    // deleted from disk.
    const settings = { ...backend.settings, uploadFolder: mkdtempSync(join(tmpdir(), 'photos-')) };
    // The bytes ff d8 ff begin every JPEG file, which is enough for the photo to be kept.
    const photo = await keepPhoto(settings, 'a child', Readable.from([Buffer.from('ffd8ff', 'hex')]));
    await backend.ask('POST /api/user-center/mobile/sendVerifyCode', { mobile });
    await backend.ask('POST /api/user-center/log', { lines: ['slow'] });
    // Passes a later time to `clean` instead of replacing the clock, then counts what is left. It
    // works on the shared store, so a test added behind this one can't count on older codes or
    // logs.
    const kept = async (days: number) => {
      await clean(backend.store, settings, Date.now() + days * DAY);
      const codes = backend.store.read.selectFrom('verifyCode').where('mobile', '=', mobile);
      const logs = backend.store.read.selectFrom('message').where('bodyJson', '=', '["slow"]');
      return {
        codes: (await codes.selectAll().execute()).length,
        photos: existsSync(fileOfPhoto(settings, photo!)) ? 1 : 0,
        logs: (await logs.selectAll().execute()).length,
      };
    };
    expect(await kept(0)).toEqual({ codes: 1, photos: 1, logs: 1 });
    // The calls build on each other, so the days have to rise. Codes and photos are gone after one
    // day, while the log stays until some day between this and the thirty-first.
    expect(await kept(1)).toEqual({ codes: 0, photos: 0, logs: 1 });
    expect(await kept(31)).toEqual({ codes: 0, photos: 0, logs: 0 });
    rmSync(settings.uploadFolder, { recursive: true });
  });
});
