import * as v from 'valibot';
import { notOffered } from './envelope.ts';
import type { Settings } from './settings.ts';
import type { Database, Store } from './store/store.ts';

/** What the request says about its sender; only the token proves anything. */
export interface Caller {
  token: string;
  /** The same for every resend of one request; empty when the sender gives none. */
  requestId: string;
  /** Milliseconds since the child did what is reported, for a report that had to wait. */
  requestAge: number;
  address: string;
  /** Where the sender reaches this server: "http://localhost:8787". */
  origin: string;
}

export interface Call {
  readonly store: Store;
  readonly settings: Settings;
  readonly caller: Caller;
  readonly now: number;
}

type Write = <T>(work: (database: Database) => Promise<T>) => Promise<T>;

export interface ChildCall extends Call {
  readonly childId: string;
  /** When the child did what is reported. */
  readonly doneAt: number;
  /** One transaction that no other write of this child overlaps. */
  write: Write;
  /** For what must not happen twice: when the request is sent again, it only gets the first answer again. */
  writeOnce: Write;
}

type Schema = v.GenericSchema;
export type Method = 'GET' | 'POST';

/** The game takes the types of what it sends and gets from these. */
export interface Endpoint<
  P extends string = string,
  S extends Schema = Schema,
  A = unknown,
  L extends boolean = boolean,
> {
  method: Method;
  path: P;
  body: S;
  /** Whether only a logged-in child is answered. */
  needsLogin: L;
  /** Whether everybody gets one and the same record. */
  isCommon?: boolean;
  run(call: ChildCall, body: unknown): A;
}

type Run<C extends Call, S extends Schema, A> = (call: C, body: v.InferOutput<S>) => A;

/** Answered for everybody. */
export const open = <P extends string, S extends Schema, A>(
  method: Method,
  path: P,
  body: S,
  run: Run<Call, S, A>,
): Endpoint<P, S, A, false> => ({ method, path, body, needsLogin: false, run });

/** Answered for everybody with a record that never changes, so that it is written and packed only once. */
export const common = <P extends string, S extends Schema, A extends object>(
  method: Method,
  path: P,
  body: S,
  run: (body: v.InferOutput<S>) => A,
): Endpoint<P, S, A, false> => ({ ...open(method, path, body, (_, given) => run(given)), isCommon: true });

/** Answered for a logged-in child, about that child. */
export const own = <P extends string, S extends Schema, A>(
  method: Method,
  path: P,
  body: S,
  run: Run<ChildCall, S, A>,
): Endpoint<P, S, A, true> => ({ method, path, body, needsLogin: true, run });

/** For the tools of developers: production does not offer it. */
export const debug = <P extends string, S extends Schema, A>(
  method: Method,
  path: P,
  body: S,
  run: Run<ChildCall, S, A>,
): Endpoint<P, S, A, true> =>
  own(method, path, body, (call, given) => {
    if (call.settings.production) throw notOffered();
    return run(call, given);
  });

/** For requests whose parameters are not read. */
export const nothing = v.unknown();
