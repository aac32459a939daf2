import { director } from '#engine/core/director';
import { networkState } from '../../app/networkState.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { SceneName } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { askHostToFetch } from '../host/askHost.ts';
import { deviceInfo } from '../host/deviceInfo.ts';
import { type Endpoint, HttpAPI } from './HttpAPI.ts';
import { type Envelope, endedLogins, SUCCESS } from './NetworkModuleBase.ts';
import { networkAnswers, networkCapture, UNREACHABLE } from './networkCapture.ts';

const TOKEN = 'CX-UserAgent-appUserAuthToken';
/** The code of a request that the user didn't want to be sent again. */
export const GAVE_UP = -200;

/** Why a request gave nothing: the envelope's code, the status of an ended login, or -200 when the user gave up. */
export class RequestFailure extends Error {
  constructor(
    readonly code: string | number | undefined,
    message: string,
  ) {
    super(message);
  }
}

/** Says to the backend which application asks for whom. */
export function obtainHeader(): Record<string, string> {
  const token = services.userModel()?.userToken;
  return { ...(token && { [TOKEN]: token }), 'CX-UserAgent-productKey': deviceInfo.productKey };
}

/**
 * One request through the host's networking. Without a usable reply the user is asked whether to try again, which
 * sends the request anew with the present login, but never for another child. Fails with a `RequestFailure`.
 */
export async function sendRequest(
  apiUrl: string,
  method: Endpoint['method'] = 'GET',
  params?: object,
): Promise<Envelope> {
  const child = services.userModel()?.ucId;
  for (;;) {
    const { envelope, failure } = await exchange(apiUrl, method, params);
    if (failure) throw failure;
    if (envelope) return envelope;
    await handleFailResponse(apiUrl);
    if (child && child !== services.userModel()?.ucId) throw new RequestFailure(GAVE_UP, '取消重试');
  }
}

/** One try. Gives the backend's answer, if there is one, and what it means when it isn't a success. */
export async function exchange(
  apiUrl: string,
  method: Endpoint['method'],
  params?: object,
  headers?: Record<string, string>,
): Promise<{ envelope?: Envelope; failure?: RequestFailure }> {
  const header = { ...obtainHeader(), ...headers };
  const request = { url: apiUrl, requestMethod: method, params };
  const reply = askHostToFetch('net.GameNetworkingHandler/request', { header, request });
  QZLog.debug(LOG_TAG.ApiServiceManager, 'GameNetworkingHandler/request', request);
  const envelope = readEnvelope(await reply);
  if (envelope) networkAnswers();
  else networkState.unanswered();
  if (!envelope || envelope.code === SUCCESS) return { envelope };
  return { envelope, failure: handleErrorResponse(envelope, header[TOKEN]) };
}

/** Reads the envelope out of the host's reply; undefined where there is none. */
function readEnvelope(reply: string): Envelope | undefined {
  if (!reply) return undefined;
  try {
    const { data } = JSON.parse(reply);
    return data.code || data.status ? data : undefined;
  } catch (error) {
    services.UpLoadKeywordLog(error, 'ApiServiceManager->sendRequest()');
    return undefined;
  }
}

/** The backend refused. `token` is the one that the request was sent with: only the present login can end, and a guest has none. */
export function handleErrorResponse({ code, status, message }: Envelope, token?: string): RequestFailure {
  const ended = endedLogins.get(status);
  if (!ended) return new RequestFailure(code, message || '网络响应失败');
  if (token && token === services.userModel()?.userToken) {
    if (director.sceneName !== SceneName.LoginScene) {
      void ToastManager.Instance.showToast(`${ended},请重新登录`);
    }
    networkState.told();
    services.Logout(false);
  }
  return new RequestFailure(status, ended);
}

/** No usable reply: resolves when the user wants to try again, fails when not. */
export function handleFailResponse(apiUrl: string): Promise<void> {
  return new Promise((retry, fail) => {
    // Nobody waits for this report.
    if (apiUrl.includes(HttpAPI.trackRecords.api)) return;
    const giveUp = () => fail(new RequestFailure(GAVE_UP, '取消重试'));
    networkCapture(UNREACHABLE, retry, getFailCallback(apiUrl, giveUp), giveUp);
  });
}

/** There is no game without the level map's table, so that request can't be cancelled. */
export function getFailCallback(apiUrl: string, giveUp: () => void): (() => void) | undefined {
  return apiUrl.includes(HttpAPI.getTravelData.api) ? undefined : giveUp;
}
