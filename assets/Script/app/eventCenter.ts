type Callback = (...payload: unknown[]) => void;

interface Registration {
  callback: Callback;
  owner: object | undefined;
  once: boolean;
  removed: boolean;
}

/** Progress of a load, as every loading overlay on screen shows it. */
export enum EnumEventType {
  LOADING_EVENT = 'LOADING_EVENT',
}

export interface LoadingProgress {
  /** Completed fraction, 0 to 1. */
  percent?: number;
  text?: string;
}

/** Carries named notices between parts that hold no references to each other. Delivery is synchronous. */
export class EventHub {
  private readonly registrations = new Map<string, Registration[]>();

  on<Payload extends unknown[]>(name: string, callback: (...payload: Payload) => void, owner?: object): void {
    this.add(name, callback as unknown as Callback, owner, false);
  }

  /** The registration is gone before its first delivery begins. */
  once<Payload extends unknown[]>(
    name: string,
    callback: (...payload: Payload) => void,
    owner?: object,
  ): void {
    this.add(name, callback as unknown as Callback, owner, true);
  }

  /** With the name alone, removes every registration of that name; else callback and owner must both match. */
  off<Payload extends unknown[]>(
    name: string,
    callback?: (...payload: Payload) => void,
    owner?: object,
  ): void {
    this.remove(name, (entry) => !callback || (entry.callback === callback && entry.owner === owner));
  }

  targetOff(owner: object): void {
    for (const name of [...this.registrations.keys()]) this.remove(name, (entry) => entry.owner === owner);
  }

  /**
   * Runs the callbacks in the order of listening. Those added meanwhile wait for the next notice; a failing
   * one is reported as uncaught and does not keep the notice from the others.
   */
  emit(name: string, ...payload: unknown[]): void {
    for (const entry of [...(this.registrations.get(name) ?? [])]) {
      if (entry.removed || isDestroyed(entry.owner)) continue;
      if (entry.once) this.remove(name, (other) => other === entry);
      try {
        entry.callback.apply(entry.owner, payload);
      } catch (error) {
        queueMicrotask(() => {
          throw error;
        });
      }
    }
  }

  private add(name: string, callback: Callback, owner: object | undefined, once: boolean): void {
    const entry = { callback, owner, once, removed: false };
    const entries = this.registrations.get(name);
    if (entries) entries.push(entry);
    else this.registrations.set(name, [entry]);
  }

  private remove(name: string, matches: (entry: Registration) => boolean): void {
    const kept = (this.registrations.get(name) ?? []).filter((entry) => {
      if (matches(entry)) entry.removed = true;
      return !entry.removed;
    });
    if (kept.length) this.registrations.set(name, kept);
    else this.registrations.delete(name);
  }
}

/** Nodes and components tell by `isValid` whether they still live; other owners have no such field. */
function isDestroyed(owner: object | undefined): boolean {
  return (owner as { isValid?: boolean } | undefined)?.isValid === false;
}

export const eventCenter = new EventHub();
