import { attempt } from './attempt.ts';

/** Any function can listen; the emitter hands over what `emit` was given. */
export type Listener = (...args: never[]) => unknown;

interface Entry {
  fn: Listener;
  owner: unknown;
  once: boolean;
  gone: boolean;
}

/**
 * Named notices, delivered at once and in the order of listening; a failing listener does not stop the others. Who
 * listens twice with the same function and owner is told once.
 */
export class Emitter {
  private readonly entries = new Map<string, Entry[]>();

  on(type: string, fn: Listener, owner?: unknown): void {
    this.add(type, fn, owner, false);
  }

  once(type: string, fn: Listener, owner?: unknown): void {
    this.add(type, fn, owner, true);
  }

  /** Without `fn` every listener of the type goes; without `owner` the first match by function alone. */
  off(type: string, fn?: Listener, owner?: unknown): void {
    this.drop(type, (entry) => !fn || (entry.fn === fn && (owner === undefined || entry.owner === owner)));
  }

  offOwner(owner: unknown): void {
    for (const type of [...this.entries.keys()]) this.drop(type, (entry) => entry.owner === owner);
  }

  has(type: string): boolean {
    return this.entries.has(type);
  }

  emit(type: string, ...args: unknown[]): void {
    const list = this.entries.get(type);
    if (!list) return;
    for (const entry of [...list]) {
      if (entry.gone || !this.reaches(entry.owner)) continue;
      if (entry.once) this.drop(type, (other) => other === entry);
      const { owner } = entry;
      const fn = entry.fn as (...given: unknown[]) => unknown;
      attempt(owner instanceof Object ? owner : this, `listener of "${type}"`, () => fn.apply(owner, args));
    }
  }

  /** Boards that outlive their listeners leave out the destroyed ones. */
  protected reaches(_owner: unknown): boolean {
    return true;
  }

  private add(type: string, fn: Listener, owner: unknown, once: boolean): void {
    const list = this.entries.get(type);
    if (list?.some((entry) => entry.fn === fn && entry.owner === owner)) return;
    const entry = { fn, owner, once, gone: false };
    if (list) list.push(entry);
    else this.entries.set(type, [entry]);
  }

  private drop(type: string, match: (entry: Entry) => boolean): void {
    const list = this.entries.get(type);
    if (!list) return;
    const rest = list.filter((entry) => {
      if (!match(entry)) return true;
      entry.gone = true;
      return false;
    });
    if (rest.length) this.entries.set(type, rest);
    else this.entries.delete(type);
  }
}
