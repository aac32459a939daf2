/*
 * Carries the game's backend calls and configuration lookups through the host. Backend calls are
 * first checked with `refusalFor`, so a call that needs a missing login ends before anything is
 * sent. One path then goes through the imported `sendRequest`, which may ask the user and try
 * again, the other through a single `exchange`. Configuration lookups bypass both and share
 * `askPlatform`.
 */
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { askHostToFetch, readAnswer } from '../host/askHost.ts';
import type { Endpoint } from './HttpAPI.ts';
import {
  type ConfigRule,
  type Dimensions,
  type Envelope,
  NetworkModuleBase,
  refusalFor,
} from './NetworkModuleBase.ts';
import { exchange, type RequestFailure, sendRequest } from './nativeTransport.ts';

/** Requests of the native app, which travel through the host. */
export class NetworkModuleNative extends NetworkModuleBase {
  /** Rejects with the envelope's code, the status of an ended login, or -200 when the user gave up. */
  override async sendRequest<T>(httpAPI: Endpoint, params?: object, returnInnerData = true): Promise<T> {
    const refusal = refusalFor(httpAPI);
    if (refusal) return Promise.reject(refusal.status);
    try {
      // This is the imported function, not the method around it. It resolves only with a
      // successful envelope, so `data` needs no further check here.
      const envelope = await sendRequest(this.getUrlHost() + httpAPI.api, httpAPI.method, params);
      return (returnInnerData ? envelope.data : envelope) as T;
    } catch (error) {
      // The cast is unchecked: an error without a `code` makes the caller's promise reject with
      // undefined.
      const { code, message } = error as RequestFailure;
      QZLog.warn(LOG_TAG.ApiServiceManager, `${code}-${message}`);
      return Promise.reject(code);
    }
  }

  override async tryRequest<T>(httpAPI: Endpoint, params?: object, headers?: Record<string, string>) {
    if (refusalFor(httpAPI)) return undefined;
    const { api, method } = httpAPI;
    // The `failure` beside the envelope is dropped, so a refusal comes back as its envelope, while
    // undefined means not sent or no usable reply. A refused token still ends the login inside
    // `exchange`.
    const { envelope } = await exchange(this.getUrlHost() + api, method, params, headers);
    return envelope as Envelope<T> | undefined;
  }

  override getSingleAdContent(configKey: string, dimensionDict: Dimensions) {
    return askPlatform<ConfigRule>('getConfigInfoWithKeyNew', { dimensionDict, configKey });
  }

  override getMultipleAdContent(configKey: string, dimensionDict: Dimensions, ruleCount = 10) {
    return askPlatform<ConfigRule[]>('getRuleListWithKeyNew', { dimensionDict, configKey, ruleCount });
  }

  override getAllConfigByAdLocation(configKey: string, dimensionDict: Dimensions) {
    return askPlatform<ConfigRule[]>('getAllConfigByAdLocation', { dimensionDict, configKey });
  }

  override getPositionsAdContent(configKey: string[], dimensionDict: Dimensions) {
    return askPlatform<Record<string, ConfigRule | null>>('getConfigListWithKeysNew', {
      dimensionDict,
      configKey: configKey.join(','),
    });
  }
}

/** Rejects without an answer; null is one. */
async function askPlatform<T>(method: string, argument: object): Promise<T | null> {
  const answer = await askHostToFetch(`configcenter.GameServerConfigHandler/${method}`, argument);
  // A missing answer and an answer without `data` both become undefined here and throw below,
  // while an explicit null passes as the result.
  const data = readAnswer<T | null>(answer)?.data;
  if (data === undefined) throw new Error(`no answer to ${method}`);
  return data;
}
