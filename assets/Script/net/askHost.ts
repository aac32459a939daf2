import { EngineMediator } from './EngineMediator.ts';

/** How the host's handlers answer by convention; `code` 200 is success. */
export interface HostAnswer<T = unknown> {
  code?: number;
  message?: string;
  data?: T;
}

const HANDLERS = 'tumi://com.veltrano.bridge.';

/**
 * Asks a handler of the host, as in "base.GameBaseHandler/getDeviceInfo", and resolves with its first answer; an empty
 * or unreadable one gives undefined. Without a host the promise stays open.
 */
export function askHost<T = unknown>(
  method: string,
  argument: object | '' = {},
): Promise<HostAnswer<T> | undefined> {
  return new Promise((resolve) => {
    EngineMediator.getInstance().gameInvokeNativeApi(HANDLERS + method, textOf(argument), (text) =>
      resolve(readAnswer<T>(text)),
    );
  });
}

/** Tells a handler of the host something whose answer doesn't matter. */
export function tellHost(method: string, argument: object | '' = {}): void {
  EngineMediator.getInstance().gameInvokeNativeApi(HANDLERS + method, textOf(argument));
}

/** Some handlers take no argument at all, not even an empty record. */
const textOf = (argument: object | '') => argument && JSON.stringify(argument);

export function readAnswer<T>(text: string): HostAnswer<T> | undefined {
  try {
    const answer: unknown = JSON.parse(text);
    return typeof answer === 'object' && answer ? answer : undefined;
  } catch {
    return undefined;
  }
}
