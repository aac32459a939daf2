import * as v from 'valibot';
import { childOfToken } from './account/sessions.ts';
import { DAY } from './clock.ts';
import type { Caller, ChildCall, Endpoint } from './endpoint.ts';
import { type Envelope, loginExpired, malformed, Refusal, refuse, serverError, succeed } from './envelope.ts';
import { findReceipt, keepReceipt } from './receipts.ts';
import type { Settings } from './settings.ts';
import type { Database, Store } from './store/store.ts';

/** A phone may lie in a drawer over the holidays. */
const OLDEST_REPORT = 90 * DAY;

export type Answer = (endpoint: Endpoint, caller: Caller, body: unknown) => Promise<Envelope>;

/** The whole backend as one function; how requests travel is the caller's business. */
export function createAnswer(store: Store, settings: Settings): Answer {
  return async (endpoint, caller, body) => {
    try {
      const now = Date.now();
      const childId = endpoint.needsLogin ? await childOfToken(store.read, caller.token, now) : '';
      const parsed = v.safeParse(endpoint.body, body, { abortEarly: true });
      if (!parsed.success) throw malformed(describe(parsed.issues[0]));
      const call: ChildCall = {
        store,
        settings,
        caller,
        now,
        childId,
        doneAt: now - Math.min(caller.requestAge, OLDEST_REPORT),
        write: (work) => writeOwn(store, childId, work),
        writeOnce: (work) => writeOnce(store, childId, caller.requestId, now, work),
      };
      return succeed(await endpoint.run(call, parsed.output));
    } catch (failure) {
      if (failure instanceof Refusal) return refuse(failure);
      console.error(`${endpoint.method} ${endpoint.path} failed:`, failure);
      return refuse(serverError());
    }
  };
}

const describe = (issue: v.BaseIssue<unknown>) => `${v.getDotPath(issue) ?? ''} ${issue.message}`.trim();

function writeOwn<T>(store: Store, childId: string, work: (database: Database) => Promise<T>): Promise<T> {
  return store.write(async (database) => {
    // The account may have been removed since the login was looked at.
    if (!(await store.lockChild(database, childId))) throw loginExpired();
    return work(database);
  });
}

/** A request that is sent again after its answer was lost takes effect once and gets the first answer. */
async function writeOnce<T>(
  store: Store,
  childId: string,
  requestId: string,
  now: number,
  work: (database: Database) => Promise<T>,
): Promise<T> {
  if (requestId === '') return writeOwn(store, childId, work);
  try {
    return await writeOwn(store, childId, async (database) => {
      const answer = await work(database);
      // Fails when the request has taken effect before, which undoes this time.
      await keepReceipt(database, {
        accountId: childId,
        requestId,
        answerJson: JSON.stringify(answer ?? null),
        createdAt: now,
      });
      return answer;
    });
  } catch (failure) {
    const receipt = await findReceipt(store.read, childId, requestId);
    if (receipt) return JSON.parse(receipt.answerJson);
    throw failure;
  }
}
