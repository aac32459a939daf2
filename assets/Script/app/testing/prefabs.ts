import { assets, type Element, Prefab } from '#engine';

/** Prefabs for a test, each loaded when the test says so. */
export class SlowPrefabs {
  /** Every load in the order of its beginning. */
  readonly asked: string[] = [];
  private readonly waiting: { path: string; settle: (arrives: boolean) => void }[] = [];

  constructor(elements: Record<string, Element>) {
    assets.registerLoader('prefab', {
      has: (path) => path in elements,
      paths: () => Object.keys(elements),
      load: (path) =>
        new Promise((resolve, reject) => {
          this.asked.push(path);
          const settle = (arrives: boolean) =>
            arrives ? resolve(new Prefab(path, elements[path]!)) : reject(new Error('offline'));
          this.waiting.push({ path, settle });
        }),
    });
  }

  get isLoading(): boolean {
    return this.waiting.length > 0;
  }

  /** Lets the oldest load under way arrive, or fail. */
  settle(arrives = true): void {
    const load = this.waiting.shift();
    if (!load) throw new Error('nothing is being loaded');
    load.settle(arrives);
  }
}
