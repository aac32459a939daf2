import { frame } from '#engine/core/frame';
import { Singleton } from '../../data/Singleton.ts';
import { EngineBridge, type GameEnd } from './EngineBridge.ts';
import { type HostCallable, hostCallableClasses } from './hostCallableClasses.ts';

export type HostCallback = (value: string) => void;

interface HostRequest {
  api: string;
  args: string;
  callback: HostCallback | undefined;
}

interface HostReply {
  req_sn?: string;
  /** Percent-escaped. */
  value?: string;
  /** True on the last reply to this call. */
  recycle?: boolean;
}

type Operation = (argument?: unknown) => unknown;

/**
 * Calls between the game and the host application. The game's calls wait in a queue that sends one a frame, so never
 * call per frame, and never log through `QZLog` here: each of its lines is a call of its own.
 */
export class EngineMediator implements GameEnd {
  private requestCounter = 0;
  private readonly resultCallbacks = new Map<string, HostCallback>();
  private readonly _cacheRequests: HostRequest[] = [];
  /** They leave when nobody else is waiting. */
  private readonly patientRequests: HostRequest[] = [];
  /** Seconds of run time. */
  private lastCallTime = 0;
  private readonly intervalCallTime = 0.01;

  static getInstance(): EngineMediator {
    return Singleton.GetInstance(EngineMediator);
  }

  /**
   * Queues a call: `api` is "tumi://package.Class/method", `args` its argument as JSON text. The callback gets the text
   * of every reply; outside the native app none comes.
   */
  gameInvokeNativeApi(api: string, args = '', callback?: HostCallback): void {
    this._cacheRequests.push({ api, args, callback });
  }

  /** For calls that nobody waits for, such as log lines: the others overtake them. */
  gameTellNativeApi(api: string, args = ''): void {
    this.patientRequests.push({ api, args, callback: undefined });
  }

  /** From here on nobody overtakes the calls that were left waiting. */
  sendPatientRequests(): void {
    this._cacheRequests.push(...this.patientRequests.splice(0));
  }

  /** Sends the oldest waiting call; run once a frame, and out of sight, where there are none, as often. */
  check(): void {
    if (!frame.isHeld && frame.time - this.lastCallTime < this.intervalCallTime) return;
    const request = this._cacheRequests.shift() ?? this.patientRequests.shift();
    if (!request) return;
    this.lastCallTime = frame.time;
    this._gameInvokeNativeApi(request.api, request.args, request.callback);
  }

  _gameInvokeNativeApi(api: string, args: string, callback?: HostCallback): void {
    const serial = `sm_${this.requestCounter++}`;
    if (callback) this.resultCallbacks.set(serial, callback);
    EngineBridge.getInstance().gameCallNative(`${api}?param=${encodeURIComponent(args)}&req_sn=${serial}`);
  }

  gameInvokeNativeCallback(params: string): void {
    const { req_sn: serial, value, recycle } = readReply(params);
    if (!serial) return;
    this.resultCallbacks.get(serial)?.(decodeURIComponent(value || ''));
    if (recycle) this.resultCallbacks.delete(serial);
  }

  getClass(name: string): HostCallable {
    const found = hostCallableClasses.get(name);
    if (!found) throw new Error('Who let the dogs out?');
    return found;
  }

  /** Runs "package.Class/operation" or "package.Class/accessor/operation" for the host and answers with its result. */
  nativeInvokeGameApi(apiURL: string): void {
    const { className, path, serial, argument } = readCall(apiURL);
    const result = runOperation(this.getClass(className), path, argument);
    const reply = { value: JSON.stringify(result || {}), req_sn: serial };
    EngineBridge.getInstance().gameCallbackNative(JSON.stringify(reply));
    console.debug(`${className}/${path.join('/')} answered the host's call ${serial ?? ''}`);
  }
}

EngineBridge.game = () => EngineMediator.getInstance();

function readReply(text: string): HostReply {
  try {
    return (JSON.parse(text) as HostReply | null) ?? {};
  } catch {
    return {};
  }
}

function readCall(apiURL: string) {
  const [address = '', ...rest] = apiURL.split('?');
  const query = new Map<string, string | undefined>();
  for (const piece of rest.join('?').split('&')) {
    const [key = '', value] = piece.split('=');
    query.set(key, value);
  }
  const [className = '', ...path] = address.slice(address.lastIndexOf('.') + 1).split('/');
  const argument: unknown = JSON.parse(decodeURIComponent(query.get('param') || '{}'));
  return { className, path, serial: query.get('req_sn'), argument };
}

/** An operation that isn't offered to the host gives nothing, as one that doesn't exist. */
function runOperation(
  { type, operations }: HostCallable,
  path: readonly string[],
  argument: unknown,
): unknown {
  if (!operations.includes(path.join('/'))) return undefined;
  const [first = '', second] = path;
  if (second === undefined) return operationOf(type, first)?.(argument);
  return operationOf(operationOf(type, first)?.(), second)?.(argument);
}

function operationOf(owner: unknown, name: string): Operation | undefined {
  const operation = (owner as Record<string, Operation | undefined> | undefined)?.[name];
  return operation?.bind(owner);
}
