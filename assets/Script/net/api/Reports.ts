import { director } from '#engine/core/director';
import { after } from '#engine/core/wait';
import { LOG_TAG } from '../../data/log/LOG_TAG.ts';
import { QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { accountKey, currentKey, readObject, writeField } from '../../data/storage/userObjects.ts';
import { type Answer, type Body, type EndpointName, HttpAPI } from '../transport/HttpAPI.ts';
import { type Envelope, endedLogins, SUCCESS } from '../transport/NetworkModuleBase.ts';
import { GAVE_UP } from '../transport/nativeTransport.ts';
import { newRequestId, REQUEST_AGE, REQUEST_ID } from '../transport/requestHeaders.ts';
import { tumi } from '../tumi.ts';

/** What a child has done and the backend has to count. */
export interface WaitingReport<N extends EndpointName = EndpointName> {
  id: string;
  endpoint: N;
  body: Body<N>;
  /** By the device's clock. */
  madeAt: number;
}

interface Caller {
  resolve(answer: Envelope): void;
  reject(reason: unknown): void;
}

/** Under the account: oldest first. */
const KEY = 'waitingReports';
/** Seconds until the next try: every one that fails doubles the pause. */
const SHORTEST_PAUSE = 2;
const LONGEST_PAUSE = 60;
/** So many tries without an answer: there is no network. One may be the fault of that report. */
const NO_NETWORK = 2;

const kinds = new Map<EndpointName, Reports<EndpointName>>();
/** Who still waits for the first tries of a report, by its id. */
const callers = new Map<string, Caller>();
/** One run of tries for each account. */
const running = new Map<string, Promise<void>>();
let pause = SHORTEST_PAUSE;
let stopPause = () => {};

/**
 * Reports of one kind. Each waits under the account until the backend has it, through lost answers, restarts and
 * logouts, without a word to the child; it counts once, on the day it was made. A new kind joins by its line:
 * `const battleReports = new Reports('reportPvpData')`.
 */
export class Reports<N extends EndpointName> {
  constructor(
    private readonly endpoint: N,
    /** Hears each answer about whoever plays, however late it comes: what is shown follows it. */
    public onTaken: (data: Answer<N> | undefined) => unknown = () => {},
  ) {
    kinds.set(endpoint, this as unknown as Reports<EndpointName>);
  }

  /**
   * Resolves with the backend's answer. Rejects when there is none yet: the report waits for the next tries, that of an
   * account which has been left meanwhile for its next login.
   */
  send(
    body: Body<N>,
    userKey = services.isUserLogin() ? accountKey() : undefined,
  ): Promise<Envelope<Answer<N>>> {
    if (!userKey) return this.sendForNobody(body);
    const report = { id: newRequestId(), endpoint: this.endpoint, body, madeAt: Date.now() };
    keep(userKey, [...waitingOf(userKey), report]);
    if (userKey !== currentKey()) return Promise.reject(GAVE_UP);
    return new Promise((resolve, reject) => {
      callers.set(report.id, { resolve: resolve as Caller['resolve'], reject });
      void sendReports();
    });
  }

  /** What the backend hasn't yet of whoever plays. */
  waiting(userKey = currentKey()): WaitingReport<N>[] {
    const isOurs = (report: WaitingReport): report is WaitingReport<N> => report.endpoint === this.endpoint;
    return waitingOf(userKey).filter(isOurs);
  }

  private async sendForNobody(body: Body<N>): Promise<Envelope<Answer<N>>> {
    const answer: Envelope<Answer<N>> = await tumi.network.sendRequest(HttpAPI[this.endpoint], body, false);
    this.onTaken(answer.data);
    return answer;
  }
}

export const hasWaitingReports = () => waitingOf(currentKey()).length > 0;

/** Tries all that waits of whoever plays. Never rejects. */
export async function sendReports(): Promise<void> {
  const userKey = currentKey();
  if (!userKey || !waitingOf(userKey).length) return;
  const run = running.get(userKey) ?? sendAll(userKey);
  running.set(userKey, run);
  await run;
}

async function sendAll(userKey: string): Promise<void> {
  stopPause();
  const tried = new Set<string>();
  let unanswered = 0;
  let hasEnded = false;
  const next = () => {
    if (userKey !== currentKey() || unanswered === NO_NETWORK || hasEnded) return undefined;
    return waitingOf(userKey).find(({ id }) => !tried.has(id));
  };
  for (let report = next(); report; report = next()) {
    tried.add(report.id);
    const token = tokenInUse();
    const answer = await tryReport(report);
    if (!answer) unanswered++;
    // The account may have logged in anew meanwhile.
    else hasEnded = endedLogins.has(answer.status) && token === tokenInUse();
    if (answer) take(userKey, report, answer);
  }
  running.delete(userKey);
  for (const { id } of waitingOf(userKey)) settle(id, (caller) => caller.reject(GAVE_UP));
  // Another login comes with a new run.
  if (userKey === currentKey() && !hasEnded) goOnLater();
}

const tokenInUse = () => services.userModel()?.userToken;

function tryReport({ id, endpoint, body, madeAt }: WaitingReport): Promise<Envelope | undefined> {
  const age = Math.max(0, Date.now() - madeAt);
  const headers = { [REQUEST_ID]: id, [REQUEST_AGE]: String(age) };
  return tumi.network.tryRequest(HttpAPI[endpoint], body, headers).catch(() => undefined);
}

/** The report has its answer, though perhaps only that it has to come again. */
function take(userKey: string, { id, endpoint }: WaitingReport, answer: Envelope): void {
  const isTaken = answer.code === SUCCESS;
  if (isTaken) pause = SHORTEST_PAUSE;
  else QZLog.warn(LOG_TAG.ApiServiceManager, `${endpoint}: ${answer.code}`);
  if (isTaken || isHopeless(answer))
    keep(
      userKey,
      waitingOf(userKey).filter((report) => report.id !== id),
    );
  const isHere = userKey === currentKey();
  if (isTaken && isHere) kinds.get(endpoint)?.onTaken(answer.data as never);
  if (isTaken && isHere && !callers.has(id)) showRewards(answer);
  settle(id, ({ resolve, reject }) => (isTaken && isHere ? resolve(answer) : reject(answer.code)));
}

/** The backend will never take such a report. */
const isHopeless = ({ status = 0 }: Envelope) => status >= 400 && status < 500 && status !== 429;

/** Whoever made the report is gone, but not what it has earned. */
function showRewards(answer: Envelope): void {
  const { achievements } = (answer.data ?? {}) as { achievements?: unknown[] };
  if (achievements?.length) services.AchievementDataManager.checkHaveAchievementReward(answer, true);
}

function settle(id: string, tell: (caller: Caller) => void): void {
  const caller = callers.get(id);
  callers.delete(id);
  if (caller) tell(caller);
}

function goOnLater(): void {
  if (!hasWaitingReports()) return;
  stopPause = after(pause, sendReports);
  pause = Math.min(pause * 2, LONGEST_PAUSE);
}

function waitingOf(userKey: string | undefined): WaitingReport[] {
  const reports = readObject(userKey)[KEY];
  return Array.isArray(reports) ? reports : [];
}

function keep(userKey: string, reports: WaitingReport[]): void {
  writeField(userKey, KEY, reports.length ? reports : undefined);
}

for (const notice of ['online', 'show']) director.events.on(notice, sendReports);
