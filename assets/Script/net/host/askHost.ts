import { PATIENCE, unlessSilent } from '#engine/core/unlessSilent';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { isOnDevice } from './EngineBridge.ts';
import { EngineMediator } from './EngineMediator.ts';

/** How the host's handlers answer by convention; `code` 200 is success. */
export interface HostAnswer<T = unknown> {
  code?: number;
  message?: string;
  data?: T;
}

export const HANDLERS = 'tumi://com.veltrano.bridge.';

/** Some handlers take no argument at all, not even an empty record. */
type Argument = object | '';

/**
 * Asks a handler of the host, as in "base.GameBaseHandler/getDeviceInfo", and resolves with its first answer; an empty
 * or unreadable one gives undefined. Without a host the promise stays open.
 */
export async function askHost<T = unknown>(
  method: string,
  argument?: Argument,
): Promise<HostAnswer<T> | undefined> {
  return readAnswer<T>(await askHostForText(method, argument));
}

export function readAnswer<T>(text: string): HostAnswer<T> | undefined {
  try {
    const answer: unknown = JSON.parse(text);
    return typeof answer === 'object' && answer ? answer : undefined;
  } catch {
    return undefined;
  }
}

/** The same with the answer as it came. */
export function askHostForText(method: string, argument?: Argument): Promise<string> {
  return new Promise((resolve) => queueCall(method, argument, resolve));
}

/**
 * The same for what the host has to fetch: empty when nothing comes. It gives up by itself, and the game only where it
 * doesn't.
 */
export const askHostToFetch = (method: string, argument: Argument) =>
  unlessSilent(() => askHostForText(method, argument), { patience: PATIENCE + 5 }).catch(() => '');

/** Tells a handler of the host something whose answer doesn't matter. */
export function tellHost(method: string, argument?: Argument): void {
  queueCall(method, argument);
}

/** For a tap on what only the app around the game can show: without one it hears so, and false comes back. */
export function canHostOpen(): boolean {
  if (!isOnDevice()) void ToastManager.Instance.showToast('这里打不开，请到口算APP里看吧');
  return isOnDevice();
}

/** For records of what happened, which may leave later than everything else. */
export function noteForHost(method: string, argument: object): void {
  EngineMediator.getInstance().gameTellNativeApi(HANDLERS + method, JSON.stringify(argument));
}

/** For a call that needs what was noted so far, or after which no other leaves. */
export const sendNotesFirst = () => EngineMediator.getInstance().sendPatientRequests();

function queueCall(method: string, argument: Argument = {}, onAnswer?: (text: string) => void): void {
  const text = argument && JSON.stringify(argument);
  EngineMediator.getInstance().gameInvokeNativeApi(HANDLERS + method, text, onAnswer);
}
