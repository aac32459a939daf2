/*
 * Passes the game's requests on to the backend and turns the outcome into the reply that the game
 * expects. Plain requests return the backend's envelope untouched, while configuration and uploads
 * are unwrapped to their data. Where a `NoAnswer` is thrown, the game gets an empty reply instead
 * of an error code.
 */
import { type Methods, NoAnswer, type Params, Refusal } from '../answerCall.ts';
import { type BackendRequest, type Envelope, loginHeader, TOKEN } from '../Backend.ts';
import { setConditions } from '../conditions.ts';
import type { Host } from '../Host.ts';
import { download } from './download.ts';

const CONTENT = '/api/pellora/content/';

interface GameRequest {
  header?: Record<string, string>;
  request: { url: string; requestMethod?: 'GET' | 'POST'; params?: object };
}

/** The backend, the configuration platform, downloads and uploads. */
export function networkMethods(host: Host): Methods {
  const { backend, store, conditions, files } = host;
  const refuseOnce = (): Envelope => {
    const status = conditions.refuseLogin;
    // Reset before answering, so only one request is refused and a new login can succeed.
    setConditions(store, conditions, { refuseLogin: 0 });
    return { code: 'UNAUTHORIZED', status, message: '' };
  };
  /** Null says that the platform has no such rule; without its answer the game gets none either. */
  const content = async (path: string, { dimensionDict, ...query }: Params) => {
    // The dimensions become fields of their own: `{configKey: 'a', dimensionDict: {isLogin: '否'}}`
    // is sent as `configKey` and `isLogin`. On equal names the dimension wins, being spread last.
    const params = { ...query, ...(dimensionDict as object) };
    const { code, data } = await backend.send({ url: CONTENT + path, params, headers: loginHeader(host) });
    if (code !== 'SUCCESS') throw new NoAnswer(code);
    return data ?? null;
  };
  const upload = async (request: BackendRequest) => {
    const { code, status, data } = await backend.send({
      method: 'POST',
      headers: loginHeader(host),
      ...request,
    });
    // Both kinds of lost login reach the game as data with code 1001, inside a successful reply.
    // This must precede the check of `code`, which would make a refusal of them.
    if (status === 1001 || status === 1005) return { code: 1001 };
    if (code !== 'SUCCESS') throw new Refusal(500, code);
    return data;
  };
  // Shared by all running downloads, so one cancellation ends them all.
  let downloads = new AbortController();

  return {
    'net.GameNetworkingHandler/request': (params) => {
      const { header = {}, request } = params as unknown as GameRequest;
      // A request without a token passes and leaves the condition set for the next signed-in one.
      if (conditions.refuseLogin && header[TOKEN]) return refuseOnce();
      const { url, requestMethod: method, params: body } = request;
      return backend.send({ url, method, params: body, headers: header });
    },
    'net.GameNetworkingHandler/getNetworkType': () => ({
      netWorkType: navigator.onLine && !conditions.offline ? 'WIFI' : 'NO_NETWORK',
    }),
    'net.CalculateGameHandler/switcherGlobalEnvironment': () => {},
    'net.GameLoggerHandler/setNetworkType': () => {},
    'calculate.CalculateGameHandler/setIgnoreSysProxyEnable': () => {},

    'configcenter.GameServerConfigHandler/getConfigInfoWithKeyNew': (params) =>
      content('getSingleAdContent', params),
    'configcenter.GameServerConfigHandler/getRuleListWithKeyNew': ({ ruleCount, ...params }) =>
      content('getMultipleAdContent', { ...params, ruleAmount: ruleCount }),
    'configcenter.GameServerConfigHandler/getAllConfigByAdLocation': (params) =>
      content('v2/getContent', params),
    'configcenter.GameServerConfigHandler/getConfigListWithKeysNew': (params) =>
      content('getPositionsAdContent', params),

    'downloader.GameResDownloadHandler/beginDownloadIdentifier': ({ downloadList }, progress) =>
      download(downloadList as { url: string; filePath: string }[], host, downloads.signal, progress),
    'downloader.GameResDownloadHandler/cancelAllDownload': () => {
      downloads.abort();
      // An aborted controller stays aborted, so later downloads need a new one or they would end
      // at once.
      downloads = new AbortController();
    },
    'net.CalculateGameHandler/uploadFile': async ({ path }) => {
      const picture = files.read(`${path}`);
      // Files are looked up among those that the host has written; an unknown path ends in an
      // empty reply, and nothing is sent to the backend.
      if (!picture) throw new NoAnswer('no such file');
      return upload({ url: '/api/user-center/upload', body: picture });
    },
  };
}
