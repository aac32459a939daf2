import type { Asset } from '#engine';
import { frame } from '#engine/core/frame';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { type ResCallback, ResHelper } from './ResHelper.ts';
import { ResItem } from './ResItem.ts';
import { type AssetOf, ResType } from './ResType.ts';

export type { ResCallback } from './ResHelper.ts';
export { ResType } from './ResType.ts';

const MAX_RETRIES = 3;
/** Seconds after which nothing is tried again: where nobody answers, each try takes long. */
const RETRY_TIME = 5;

/**
 * Loads from the resources bundle for one owner, and holds what it loaded until the owner releases it. Requests for
 * the same path and kind share one load. The owner ends with `release` and `destructor`; nobody is called back after.
 */
export class ResLoader {
  private resHelper: ResHelper | null = new ResHelper();
  private readonly resCache = new Map<string, ResItem>();

  /** By kind. What is loaded already is handed over before this returns. */
  loadRes<T extends ResType>(url: string, type: T, callback: ResCallback<AssetOf<T>>): void {
    this.request(url, type, callback as ResCallback);
  }

  /** Whatever stands at the path. */
  loadRes2(url: string, callback: ResCallback): void {
    this.request(url, ResType.None, callback);
  }

  /** Null, never a rejection, where it can't be loaded or was released before it came. */
  load<T extends Asset = Asset>(url: string): Promise<T | null> {
    if (typeof url !== 'string') {
      QZLog.warn(LOG_TAG.ResLoader, 'ResLoader->load() url is invalid!', url);
      return Promise.resolve(null);
    }
    return new Promise((resolve) => {
      this.loadRes2(url, (error, asset) => {
        if (error) services.UpLoadKeywordLog(error, 'resloader->load');
        resolve(asset as T | null);
      });
    });
  }

  /** Calls back after each of the paths with the loaded fraction of the list. */
  loadArray(
    urls: readonly string[],
    type: ResType,
    callback: (error: Error | null, part: number) => void,
  ): void {
    let loaded = 0;
    for (const url of urls) {
      this.loadRes(url, type, (error) => {
        if (error) console.error(error);
        else loaded += 1;
        callback(error, loaded / urls.length);
      });
    }
  }

  getItem(url: string, type: ResType): ResItem | undefined {
    return this.resCache.get(this.getKey(url, type));
  }

  getKey(url: string, type: ResType): string {
    return `${url}${type}`;
  }

  /** Requests still waiting for it are answered with a failure. */
  releaseRes(url: string, type = ResType.None): void {
    const key = this.getKey(url, type);
    if (this.resCache.get(key)?.release()) this.resCache.delete(key);
  }

  release(): void {
    for (const [key, item] of this.resCache) if (item.release()) this.resCache.delete(key);
  }

  destructor(): void {
    this.resHelper = null;
  }

  private request(url: string, type: ResType, callback: ResCallback): void {
    const key = this.getKey(url, type);
    const known = this.resCache.get(key);
    if (known) {
      known.addCallback(callback);
      if (known.isDone()) known.answer(null);
      return;
    }
    const item = new ResItem(url, type);
    this.resCache.set(key, item);
    if (type !== ResType.None) console.log(`[ResLoader] loadRes url ${url} ts ${key}`);
    this.tryLoading(item, callback);
  }

  private tryLoading(item: ResItem, callback: ResCallback): void {
    const finish: ResCallback = (error, asset) => this.onAttempt(item, callback, error, asset);
    if (item.getType() === ResType.None) this.resHelper?.loadRes2(item.getUrl(), finish);
    else this.resHelper?.loadRes(item.getUrl(), item.getType(), finish);
  }

  /** Whoever asked first is answered last. */
  private onAttempt(item: ResItem, first: ResCallback, error: Error | null, asset: Asset | null): void {
    const url = item.getUrl();
    const typed = item.getType() !== ResType.None;
    const key = this.getKey(url, item.getType());
    item.updateLoadCount();
    if (asset) item.cacheRes(asset);
    if (!this.resHelper) {
      item.release();
      return;
    }
    const isSoon = frame.time - item.askedAt < RETRY_TIME;
    if (!asset && isSoon && item.getLoadCount() <= MAX_RETRIES) {
      console.warn(`${typed ? '' : '[ResLoader]'} item.getLoadCount()  =========== ${item.getLoadCount()}`);
      this.tryLoading(item, first);
      return;
    }
    item.addCallback(first);
    const isWanted = this.resCache.get(key) === item;
    if (!asset) {
      console.warn(typed ? ` res load fail url is ${url}` : `[ResLoader]  res load fail url is ${key}`);
      if (isWanted) this.resCache.delete(key);
      item.answer(error ?? new Error(`no asset at "${url}"`));
      return;
    }
    if (typed) console.log(` res load success url is ${url}`);
    if (isWanted) {
      item.setLoadingFlag(true);
    } else {
      item.release();
      item.answer(new Error(`"${url}" was released before it was loaded`));
    }
  }
}
