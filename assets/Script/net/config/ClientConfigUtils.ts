import type { Asset } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { CalculateBridge } from '../host/CalculateBridge.ts';
import type { ConfigRule, Dimensions } from '../transport/NetworkModuleBase.ts';
import { networkCapture } from '../transport/networkCapture.ts';
import { userDimensions } from './userDimensions.ts';

export interface IHotUpdateInfo {
  /** Where the patches lie; the version follows it directly. */
  cdn: string;
  version: string | number;
}

/** Remote values, pictures, files and switches by their configuration key. Nothing here throws or rejects. */
export class ClientConfigUtils {
  static getClientConfigUtilsParams(): Dimensions {
    return userDimensions();
  }

  /** `force` asks the user to try again until there is a value. */
  @hookCheckPoint
  static getCommonSingleValueByConfigKey<T = string>(
    configKey: string,
    force: boolean,
    success: (value: T) => void,
    error?: () => void,
  ): void {
    CalculateBridge.Instance.getSingleAdContent(configKey, (rule) => {
      const value = rule?.configValue?.value;
      if (value) {
        success(value as T);
      } else if (force) {
        const retry = () =>
          ClientConfigUtils.getCommonSingleValueByConfigKey(configKey, force, success, error);
        networkCapture(`获取配置数据${configKey}失败，请检查网络之后重试.`, retry, () => error?.());
      } else {
        error?.();
      }
    });
  }

  /** Addresses of the pictures, in order. */
  @hookCheckPoint
  static getCommonImageListByConfigKey(
    configKey: string,
    success: (urls: string[]) => void,
    error?: () => void,
  ): void {
    CalculateBridge.Instance.getSingleAdContent(configKey, (rule) => {
      const pictures = rule?.configValue?.imageList;
      if (Array.isArray(pictures)) {
        success(pictures.map((picture) => picture?.url));
      } else {
        console.log('no pictures under', configKey);
        error?.();
      }
    });
  }

  /** Loads the remote file of the key: a JSON document, a text or another file, as its address says. */
  @hookCheckPoint
  static getSourceFileDataByConfigKey(
    configKey: string,
    success: (url: string, file: Asset) => void,
    error?: (reason?: unknown) => void,
  ): void {
    CalculateBridge.Instance.getSingleAdContent(configKey, async (rule) => {
      const place = 'ClientConfigUtils->getSourceFileDataByConfigKey()';
      const warn = (...details: unknown[]) => QZLog.warn(LOG_TAG.ClientConfigUtils, ...details);
      const url = firstUrl(rule?.configValue?.sourceFile);
      if (!url) {
        warn(`${place} get config url fail!`, configKey, rule);
        error?.();
        return;
      }
      const file = await ResourceManager.Instance.loadRemote(url);
      if (!file) {
        warn(`${place} load config file fail!`, configKey, url);
        error?.();
        return;
      }
      try {
        success(url, file);
      } catch (reason) {
        services.UpLoadKeywordLog(reason, place);
        error?.(reason);
      }
    });
  }

  /** The newest patch, or null. */
  @hookCheckPoint
  static getHotUpdateInfo(): Promise<IHotUpdateInfo | null> {
    return new Promise((resolve) => {
      CalculateBridge.Instance.getSingleAdContent('HotUpdate', (rule) => {
        const patch = rule?.configValue as { file_cdn?: string; hot_updata_version?: string } | undefined;
        resolve(patch ? { cdn: patch.file_cdn ?? '', version: patch.hot_updata_version ?? '' } : null);
      });
    });
  }

  /** Names of the business functions that are switched on; none without an answer. */
  @hookCheckPoint
  static async getBuinessFunctionSwitch(): Promise<string[]> {
    return (await ClientConfigUtils.readBusinessFunctions()) ?? [];
  }

  /** The same for who has to know that there was no answer: null. */
  static readBusinessFunctions(): Promise<string[] | null> {
    return new Promise((resolve) => {
      CalculateBridge.Instance.getMultipleAdContent('BusinessFunctionSwitch', (rules) => {
        if (!Array.isArray(rules)) return resolve(null);
        const names: string[] = [];
        for (const rule of rules) ClientConfigUtils.parseEnableBuiness(rule, names);
        resolve(names);
      });
    });
  }

  static parseEnableBuiness(rule: ConfigRule, names: string[]): void {
    const { isEnable, businessFunctionNames } = rule?.configValue ?? {};
    if (isEnable && Array.isArray(businessFunctionNames)) names.push(...businessFunctionNames);
  }
}

function firstUrl(files: unknown): string | undefined {
  return Array.isArray(files) ? files[0]?.url : undefined;
}

services.getSourceFileDataByConfigKey = (configKey, onSuccess, onError) =>
  ClientConfigUtils.getSourceFileDataByConfigKey(configKey, onSuccess, onError);
