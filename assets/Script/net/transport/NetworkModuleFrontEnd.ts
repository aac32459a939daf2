import { readWhole, unlessSilent } from '#engine/core/unlessSilent';
import { networkState } from '../../app/networkState.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { appbundleidentifier } from '../../data/AllConstEnum.ts';
import { platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { deviceInfo } from '../host/deviceInfo.ts';
import { tumi } from '../tumi.ts';
import { GlobalEnvironment } from './environments.ts';
import { GlobalEnvironmentManager } from './GlobalEnvironmentManager.ts';
import { type Answer, type Endpoint, HttpAPI } from './HttpAPI.ts';
import {
  type ConfigRule,
  type Dimensions,
  type Envelope,
  endedLogins,
  NetworkModuleBase,
  refusalFor,
  SUCCESS,
} from './NetworkModuleBase.ts';
import { networkAnswers } from './networkCapture.ts';
import { newRequestId, REQUEST_ID } from './requestHeaders.ts';

const CONTENT = '/api/pellora/content/';
/** Logs in any number, in the test environment only. */
const testVerifyCode = import.meta.env?.DEV ? (import.meta.env.VITE_TEST_VERIFY_CODE ?? '135790') : '';

/** Phones may have Chinese names, with which a browser sends nothing at all. */
const inHeader = (text: string) => text.replace(/[^ -~]/gu, (char) => encodeURIComponent(char));

type Ask = Parameters<typeof unlessSilent<string>>[0];

/** Ends, well or not, and keeps in mind whether there is a network. */
async function toEnd(ask: Ask): Promise<string> {
  try {
    const text = await unlessSilent(ask);
    networkAnswers();
    return text;
  } catch (error) {
    networkState.unanswered();
    throw error;
  }
}

const fetchText = async (url: string, settings: RequestInit, hear: () => void) =>
  (await readWhole(await fetch(url, settings), hear)).text();

const bodyOf = ({ method }: Endpoint, params: object = {}) =>
  method === 'POST' ? JSON.stringify(params) : undefined;

/** Requests of every build without a host app: signed ones over HTTP. */
export class NetworkModuleFrontEnd extends NetworkModuleBase {
  private readonly maxRetryCount = 3;
  /** Milliseconds. */
  private readonly retryInterval = 1000;
  /** Its token. */
  private endedLogin: string | undefined;

  /** Rejects with what went wrong: a text that the user has seen, or the network's error. A GET sends no parameters. */
  override async sendRequest<T>(httpAPI: Endpoint, params?: object, returnInnerData = true): Promise<T> {
    const refusal = refusalFor(httpAPI);
    if (refusal) return Promise.reject(refusal.message);
    const url = this.getUrlHost() + httpAPI.api;
    const text = await this.exchange(url, httpAPI.method, bodyOf(httpAPI, params));
    return this.parseXhrLoad(text, url, httpAPI, returnInnerData);
  }

  override async tryRequest<T>(httpAPI: Endpoint, params?: object, headers?: Record<string, string>) {
    if (refusalFor(httpAPI)) return undefined;
    const { api, method } = httpAPI;
    try {
      const settings = { method, headers: this.attachHeader(headers), body: bodyOf(httpAPI, params) };
      const text = await toEnd(({ signal }, hear) =>
        fetchText(this.getUrlHost() + api, { ...settings, signal }, hear),
      );
      const envelope = JSON.parse(text) as Envelope<T>;
      const ended = endedLogins.get(envelope.status);
      if (ended) this.tellOfEnd(ended);
      return envelope.code ? envelope : undefined;
    } catch {
      return undefined;
    }
  }

  /** Whoever waits for nothing is told once: nobody can log in from here, and such requests go out again and again. */
  private tellOfEnd(reason: string): void {
    const token = services.userModel()?.userToken;
    if (token !== this.endedLogin) void ToastManager.Instance.showToast(reason);
    this.endedLogin = token;
  }

  /** The outcome of a request by its answer, whatever the HTTP status was. */
  parseXhrLoad<T>(text: string, url: string, httpAPI: Endpoint, returnInnerData = true): Promise<T> {
    const envelope = JSON.parse(text) as Envelope;
    const { code, status, message = '' } = envelope;
    console.log(url, httpAPI.method, code, message);
    if (code === SUCCESS) return Promise.resolve((returnInnerData ? envelope.data : envelope) as T);
    const failure = endedLogins.get(status) ?? message;
    void ToastManager.Instance.showToast(failure);
    networkState.told();
    return Promise.reject(failure);
  }

  /** Who asks, with which build and device, and two signatures of this moment; `extra` may replace them. */
  attachHeader(extra: Record<string, string> = {}): Record<string, string> {
    const { productKey, applicationVersion } = deviceInfo;
    const sign = (text: string) => NetworkModuleBase.AES_ECB_ENCRYPT(`${text},${Date.now()}`);
    return {
      'content-type': 'application/json',
      'CX-Application-identifying': sign(productKey),
      'CX-UserAgent-appChannel': 'h5',
      'CX-UserAgent-appUserAuthToken': services.userModel()?.userToken ?? '',
      'CX-UserAgent-appbundleidentifier': appbundleidentifier,
      'CX-UserAgent-appIdentityVersion': applicationVersion,
      'CX-UserAgent-productKey': productKey,
      'CX-UserAgent-productversion': applicationVersion,
      'CX-UserAgent-deviceModel': inHeader(deviceInfo.deviceModel),
      'CX-UserAgent-deviceOS': inHeader(deviceInfo.deviceOS),
      'CX-UserAgent-deviceOSVersion': inHeader(deviceInfo.deviceOSVersion),
      'CX-UserAgent-deviceUniqueIdentifier': inHeader(deviceInfo.deviceUniqueIdentifier),
      'CX-UserAgent-authorization': sign(`AES,${productKey}`),
      ...extra,
    };
  }

  override test(httpAPI: Endpoint = HttpAPI.testAPI): void {
    this.sendRequest(httpAPI).catch(() => {});
  }

  /** Logs each address and whether it answers. */
  testUrls(urls: readonly string[]): void {
    for (const url of urls) {
      fetch(url).then(
        ({ status }) => {
          if (status === 200) console.log(`${url}请求成功`);
          if (status === 404) console.log(`${url}请求失败`);
        },
        () => console.warn(`请求${url}遇到网络错误`),
      );
    }
  }

  /** Logs in by phone number alone: for development builds in the test environment. */
  async setFATAccessToken(phoneNumber: string): Promise<void> {
    const environment = GlobalEnvironmentManager.Instance.getCurrentEnvironment();
    if (!platform.debugBuild || environment !== GlobalEnvironment.FAT) {
      throw new Error('a phone number alone logs in only in the test environment');
    }
    const login = { mobile: phoneNumber, nationalCode: '86', verifyCode: testVerifyCode };
    const { data } = await this.sendRequest<Envelope<Answer<'verifyCodeLogin'>>>(
      HttpAPI.verifyCodeLogin,
      login,
      false,
    );
    console.log('setFATAccessToken: answered');
    const user = services.userModel();
    if (user) user.userToken = data?.userLoginSummaryInfo?.authInfo?.authToken ?? '';
  }

  override getSingleAdContent(configKey: string, dimensionDict: Dimensions) {
    return this.askPlatform<ConfigRule>('getSingleAdContent', { configKey }, dimensionDict);
  }

  override getMultipleAdContent(configKey: string, dimensionDict: Dimensions, ruleCount = 10) {
    const fields = { configKey, ruleAmount: ruleCount };
    return this.askPlatform<ConfigRule[]>('getMultipleAdContent', fields, dimensionDict);
  }

  override getAllConfigByAdLocation(configKey: string, dimensionDict: Dimensions) {
    return this.askPlatform<ConfigRule[]>('v2/getContent', { configKey }, dimensionDict);
  }

  override getPositionsAdContent(configKey: string[], dimensionDict: Dimensions) {
    const fields = { configKey: configKey.join(',') };
    return this.askPlatform<Record<string, ConfigRule | null>>(
      'getPositionsAdContent',
      fields,
      dimensionDict,
    );
  }

  /** Rejects without an answer. Null, and a report, where there should be something. */
  private async askPlatform<T>(
    operation: string,
    fields: { configKey: string },
    dimensionDict: Dimensions,
  ): Promise<T | null> {
    const address = this.getUrlHost() + CONTENT + operation;
    const url = NetworkModuleBase.formatUrl(address, { ...fields, ...dimensionDict });
    const { code, data } = JSON.parse(await this.exchange(url, 'GET')) as Envelope<T>;
    if (data) return data;
    if (code !== SUCCESS) throw new Error(`${address}: ${code}`);
    const message = `请求配置平台成功但是返回数据为空,configKey:${fields.configKey}`;
    console.warn(message);
    tumi.crashReporter?.captureMessage(message);
    return null;
  }

  /**
   * Sends until something answers, but never for another child; a POST that arrives twice takes effect once, by its id.
   * All tries together wait no longer than one.
   */
  private exchange(url: string, method: Endpoint['method'], body?: string): Promise<string> {
    const extra: Record<string, string> = body ? { [REQUEST_ID]: newRequestId() } : {};
    const child = services.userModel()?.ucId;
    const address = url.split('?', 1)[0];
    return toEnd(async ({ signal }, hear) => {
      for (let count = 1; ; count++) {
        try {
          console.log(method, address);
          return await fetchText(url, { method, headers: this.attachHeader(extra), body, signal }, hear);
        } catch (error) {
          if (signal.aborted) throw error;
          if (count > this.maxRetryCount) {
            console.warn(`${address}重试${this.maxRetryCount}次后仍然失败，放弃`);
            throw error;
          }
          console.warn(`请求${address}遇到网络错误，${this.retryInterval}毫秒后重试第${count}次`);
          await new Promise((resolve) => setTimeout(resolve, this.retryInterval));
          if (signal.aborted || (child && child !== services.userModel()?.ucId)) throw error;
        }
      }
    });
  }
}
