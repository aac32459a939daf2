import { ecb } from '@noble/ciphers/aes.js';
import { services } from '../../data/services.ts';
import { shouldOverride } from '../../data/tools/decorators.ts';
import { deviceInfo } from '../host/deviceInfo.ts';
import { GlobalEnvironmentManager } from './GlobalEnvironmentManager.ts';
import { type Endpoint, HttpAPI } from './HttpAPI.ts';
import { queryOf } from './queryOf.ts';

/** What the backend answers to every request. */
export interface Envelope<T = unknown> {
  /** "SUCCESS", or what went wrong. */
  code: string;
  status?: number;
  /** For the user. */
  message?: string;
  data?: T;
  /** Why a success brings no data. */
  subCode?: string;
}

export const SUCCESS = 'SUCCESS';

const LOGIN_EXPIRED = 1001;

/** The two statuses that end a login, with what the user is told. */
export const endedLogins: ReadonlyMap<unknown, string> = new Map([
  [LOGIN_EXPIRED, '登录已过期'],
  [1005, '您的账号已在其他设备登录'],
]);

/** Also where the failure is only told as a text. */
export const isEndOfLogin = (failure: unknown) =>
  [...endedLogins].some(([status, text]) => failure === status || String(failure).includes(text));

/** What the backend would answer a guest who asks for a child's own things; nothing for all that may be asked. */
export function refusalFor({ needsLogin }: Endpoint): { status: number; message: string } | undefined {
  if (!needsLogin || services.userModel()?.userToken) return undefined;
  return { status: LOGIN_EXPIRED, message: endedLogins.get(LOGIN_EXPIRED)! };
}

/** A rule of the configuration platform. */
export interface ConfigRule<T = Record<string, unknown>> {
  configValue?: T;
  adId?: string;
  name?: string;
  configKey?: string;
  channel?: string;
}

/** The user's properties by which the configuration platform picks its rules. */
export type Dimensions = Record<string, unknown>;

/** How requests travel: through the host in the native app, by HTTP elsewhere. `tumi.network` is the one in use. */
export class NetworkModuleBase {
  static formatUrl(url: string, params: object = {}): string {
    return `${url}?${queryOf(params)}`;
  }

  /** The cipher of the request signatures: AES-128 with the application's secret key, in Base64. */
  static AES_ECB_ENCRYPT(text: string): string {
    const encode = (value: string) => new TextEncoder().encode(value);
    const bytes = ecb(encode(deviceInfo.productSecretKey)).encrypt(encode(text));
    return btoa(String.fromCharCode(...bytes));
  }

  /** Token of the login-information answer where there is no host. */
  getUserToken(): string {
    return '';
  }

  getUrlHost(): string {
    return GlobalEnvironmentManager.Instance.getCurrentUrlHost();
  }

  /**
   * Sends a request and resolves with the envelope's `data`, or with the whole envelope when `returnInnerData` is
   * false. Whatever isn't a success rejects, and so does at once, without a word, what needs a login that isn't there.
   */
  @shouldOverride
  sendRequest<T = unknown>(_httpAPI: Endpoint, _params?: object, _returnInnerData = true): Promise<T> {
    return nothing();
  }

  /**
   * One try of a request that nobody waits for. Where a module can, it shows nothing, and gives whatever answer comes,
   * be it a refusal; none when there is none.
   */
  async tryRequest<T = unknown>(
    httpAPI: Endpoint,
    params?: object,
    _headers?: Record<string, string>,
  ): Promise<Envelope<T> | undefined> {
    return { code: SUCCESS, data: await this.sendRequest<T>(httpAPI, params) };
  }

  @shouldOverride
  test(_httpAPI: Endpoint = HttpAPI.testAPI): void {
    console.log('test');
  }

  /** The rule of a configuration key that fits the user best. */
  @shouldOverride
  getSingleAdContent(_configKey: string, _dimensionDict: Dimensions): Promise<ConfigRule | null> {
    return nothing();
  }

  @shouldOverride
  getMultipleAdContent(
    _configKey: string,
    _dimensionDict: Dimensions,
    _ruleCount = 10,
  ): Promise<ConfigRule[] | null> {
    return nothing();
  }

  @shouldOverride
  getAllConfigByAdLocation(_configKey: string, _dimensionDict: Dimensions): Promise<ConfigRule[] | null> {
    return nothing();
  }

  /** The best rule of each of several keys, by key. */
  @shouldOverride
  getPositionsAdContent(
    _configKey: string[],
    _dimensionDict: Dimensions,
  ): Promise<Record<string, ConfigRule | null> | null> {
    return nothing();
  }
}

function nothing<T>(): Promise<T> {
  return Promise.resolve(undefined as T);
}
