const instances = new Map<new () => unknown, unknown>();

/**
 * Base of the managers: each adds `static get Instance() { return this.GetInstance(ItsClass); }`. Classes with another
 * base, or another name for it, call `Singleton.GetInstance(ItsClass)`.
 */
export class Singleton {
  /** The one instance of `cls`, made at the first call and kept for the rest of the run. */
  static GetInstance<T>(cls: new () => T): T {
    if (!instances.has(cls)) instances.set(cls, new cls());
    return instances.get(cls) as T;
  }
}
