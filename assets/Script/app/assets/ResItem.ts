import type { Asset } from '#engine';
import { attempt } from '#engine/core/attempt';
import { frame } from '#engine/core/frame';
import type { ResCallback } from './ResHelper.ts';
import { ResType } from './ResType.ts';

/** While false, nothing that was loaded is ever given back. */
const RECORD_RES_COUNT = true;

/** One path and kind in a loader's cache. It holds one reference on its asset, however many ask for it. */
export class ResItem {
  readonly askedAt = frame.time;
  private loadCount = 0;
  private loadFinish = false;
  private callbackList: ResCallback[] = [];
  private res: Asset | null = null;

  constructor(
    private readonly url: string,
    private readonly type = ResType.None,
  ) {}

  /** Attempts so far, successful or not. */
  getLoadCount(): number {
    return this.loadCount;
  }

  updateLoadCount(): void {
    this.loadCount += 1;
  }

  addCallback(func: ResCallback): void {
    this.callbackList.push(func);
  }

  isDone(): boolean {
    return this.loadFinish;
  }

  getUrl(): string {
    return this.url;
  }

  getType(): ResType {
    return this.type;
  }

  getRes(): Asset | null {
    return this.res;
  }

  /** True answers everyone who waits. */
  setLoadingFlag(flag: boolean): void {
    this.loadFinish = flag;
    if (flag) this.answer(null);
  }

  /** Answers everyone who waits, in the order in which they came. */
  answer(error: Error | null): void {
    for (let callback = this.callbackList.shift(); callback; callback = this.callbackList.shift()) {
      const next = callback;
      attempt(this, 'callback', () => next(error, error ? null : this.res));
    }
  }

  cacheRes(res: Asset): void {
    this.res = res.addRef();
  }

  /** Gives the asset back. True: the entry may go. */
  release(): boolean {
    if (this.res && RECORD_RES_COUNT) {
      this.res.decRef();
      this.res = null;
    }
    return true;
  }
}
