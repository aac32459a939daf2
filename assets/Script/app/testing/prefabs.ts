import { definePrefabs, type Element } from '#engine';

/** Prefabs for a test, each loaded when the test says so. */
export class SlowPrefabs {
  /** Every load in the order of its beginning. */
  readonly asked: string[] = [];
  private readonly waiting: { path: string; settle: (arrives: boolean) => void }[] = [];

  constructor(elements: Record<string, Element>) {
    const modules = Object.entries(elements).map(([path, element]) => {
      const load = () =>
        new Promise<{ default: Element }>((resolve, reject) => {
          this.asked.push(path);
          const settle = (arrives: boolean) =>
            arrives ? resolve({ default: element }) : reject(new Error('offline'));
          this.waiting.push({ path, settle });
        });
      return [`./${path}.tsx`, load];
    });
    definePrefabs(Object.fromEntries(modules), './');
  }

  /** Lets the oldest load under way arrive, or fail. */
  settle(arrives = true): void {
    const load = this.waiting.shift();
    if (!load) throw new Error('nothing is being loaded');
    load.settle(arrives);
  }
}
