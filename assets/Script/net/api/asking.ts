import { ToastManager } from '../../app/popups/ToastManager.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import type { AnswerOf, BodyFor, Endpoint } from '../transport/HttpAPI.ts';
import { type Envelope, SUCCESS } from '../transport/NetworkModuleBase.ts';
import { tumi } from '../tumi.ts';

/** Requests whose body the backend doesn't read need none. */
type Params<E> = object extends BodyFor<E> ? [params?: BodyFor<E>] : [params: BodyFor<E>];

/** Resolves with the answer's `data`; rejects with the transport's failure. */
export const ask = <E extends Endpoint>(endpoint: E, ...[params]: Params<E>): Promise<AnswerOf<E>> =>
  tumi.network.sendRequest(endpoint, params);

/** Resolves with the whole envelope, for callers that read more than `data`. */
export const askWhole = <E extends Endpoint>(
  endpoint: E,
  ...[params]: Params<E>
): Promise<Envelope<AnswerOf<E>>> => tumi.network.sendRequest(endpoint, params, false);

/** For what nobody waits for: one try, without a word to the child. Rejects when it gives nothing. */
export async function askQuietly<E extends Endpoint>(
  endpoint: E,
  params?: BodyFor<E>,
  headers?: Record<string, string>,
): Promise<AnswerOf<E>> {
  const answer = await tumi.network.tryRequest<AnswerOf<E>>(endpoint, params, headers);
  if (answer?.code !== SUCCESS) throw answer?.code ?? 'no network';
  return answer.data as AnswerOf<E>;
}

/** `isQuiet`: what is asked for is there already, and only may have changed. */
export const asker = (isQuiet: boolean) => (isQuiet ? askQuietly : ask);

/** The same for who reads the envelope. */
export const wholeAsker =
  (isQuiet: boolean) =>
  async <E extends Endpoint>(endpoint: E): Promise<{ data?: AnswerOf<E> }> =>
    isQuiet ? { data: await askQuietly(endpoint) } : askWhole(endpoint, undefined as never);

export const UNSAVED = '没有保存好，请稍后再试';

/** For what somebody waits for: a failure is told, so that it doesn't pass for "there is nothing". */
export const orWord = <T>(asked: Promise<T>, text?: string): Promise<T> =>
  asked.catch((error) => {
    void ToastManager.Instance.tellFailure(text);
    throw error;
  });

// What follows is for operations that must not fail: they say what went wrong and give `instead`.

export function orKeywordLog<T, U>(asked: Promise<T>, place: string, instead: U): Promise<T | U> {
  return asked.catch((error) => {
    services.UpLoadKeywordLog(error, place);
    return instead;
  });
}

export function orErrorLine<T, U>(asked: Promise<T>, label: string, instead: U): Promise<T | U> {
  return asked.catch((error) => {
    QZLog.error(LOG_TAG.ApiServiceManager, label, String(error), String(error?.reason));
    return instead;
  });
}

export function orConsole<T, U>(asked: Promise<T>, instead: U): Promise<T | U> {
  return asked.catch((error) => {
    console.error(error);
    return instead;
  });
}

/** For answers of which null says that none came: that rejects. */
export async function answered<T>(asked: Promise<T | null | undefined>): Promise<T> {
  const answer = await asked;
  if (answer === null || answer === undefined) throw new Error('no answer');
  return answer;
}

/** A list that the backend leaves out is empty. */
export const listOf = <T>(asked: Promise<T[] | undefined | null>): Promise<T[]> =>
  asked.then((list) => list ?? []);
