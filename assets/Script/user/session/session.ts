import { AsyncHelper } from '../../data/tools/AsyncHelper.ts';

const session = new AsyncHelper();
let loaded = -1;

/** A login or logout: whatever was asked before it comes too late from now on. */
export function beginSession(): () => boolean {
  session.increaseAsync();
  return watchSession();
}

/** Tells, after each wait, whether the session of this moment still lasts. */
export function watchSession(): () => boolean {
  const id = session.asyncId;
  return () => session.isValidAsync(id);
}

/** Hands the answer on, unless someone else plays by then. Rejects as the request does. */
export async function inSession<T>(asked: Promise<T>, use: (answer: T) => unknown): Promise<void> {
  const lasts = watchSession();
  const answer = await asked;
  if (lasts()) await use(answer);
}

let asked = 0;
/** The latest request that was answered, by what it was for. */
const latest = new Map<string, number>();

/** The same for `what` may be asked for anew: an answer that comes after that to a newer request is dropped. */
export async function inTurn<T>(
  what: string,
  answer: Promise<T>,
  use: (answer: T) => unknown,
): Promise<void> {
  const number = ++asked;
  await inSession(answer, (result) => {
    if (number < (latest.get(what) ?? 0)) return undefined;
    latest.set(what, number);
    return use(result);
  });
}

/** The home data of this session are there. */
export function completeSession(): void {
  loaded = session.asyncId;
}

export const isSessionComplete = () => session.isValidAsync(loaded);
