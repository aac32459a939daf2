import { isH5, isInTuMiApp } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import type { HostWebBridgeSdk, Reply } from './HostWebBridgeSdk.ts';

/** The app around the web build. Every call answers nothing where there is no such app; none rejects. */
export class HostWebBridge extends Singleton {
  isReady = false;
  innerBridge: HostWebBridgeSdk | undefined;
  /** The app answers calls; it may still take its time over one for which it asks the parents. */
  hasAnswered = false;

  static get Instance(): HostWebBridge {
    return HostWebBridge.GetInstance(HostWebBridge);
  }

  /** Loads the client and waits until the app answers, for 10 s. Rejects when the client can't be loaded. */
  static async DynamicImport(): Promise<HostWebBridgeSdk | undefined> {
    if (!isH5 || !isInTuMiApp) {
      console.warn('only the web build inside the host app has the web-view bridge');
      return undefined;
    }
    const module = await import('./HostWebBridgeSdk.ts').catch((error) => {
      console.warn("the web-view bridge can't be loaded", error);
      return Promise.reject();
    });
    const bridge = HostWebBridge.Instance;
    const client = new module.default({});
    bridge.innerBridge = client;
    try {
      await client.ready(() => console.log('bridge ready ok'));
      bridge.isReady = true;
      return client;
    } catch {
      console.warn('native not response');
      return undefined;
    }
  }

  async call<T = unknown>(method: string, data: Record<string, unknown>): Promise<Reply<T> | undefined> {
    console.log('HostWebBridge', method, JSON.stringify(data));
    if (!this.isReady) {
      console.warn('the web-view bridge is not ready');
      return undefined;
    }
    const reply = await this.innerBridge?.call<T>(method, data).catch(() => undefined);
    if (reply) this.hasAnswered = true;
    return reply;
  }

  /** The app's own store outlives the web view's. */
  operationNativeValue(operation: 'Save' | 'Get', key: string, value: string) {
    return this.call<{ value?: string }>('operationNativeValue', { operation, key, value });
  }

  /** Without a token the child plays as a guest. */
  nativeLogin() {
    return this.call<{ authToken?: string }>('nativeLogin', {});
  }

  getDeviceInfo() {
    return this.call<{ deviceModel?: string; platform?: string; osVersion?: string; UUID?: string }>(
      'getDeviceInfo',
      {},
    );
  }

  openBrowser(url: string) {
    return this.call('openBrowser', { url });
  }
}

services.operationNativeValue = (operation, key, value) =>
  HostWebBridge.Instance.operationNativeValue(operation, key, value);

Object.assign(globalThis, { hostWebBridge: HostWebBridge.Instance });
