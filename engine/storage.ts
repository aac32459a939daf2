/**
 * The device's persistent store of texts. Where the browser's store is full or forbidden, values last for this run
 * only: one error line says so, and the next write tries again to keep them.
 */
export class KeyValueStore {
  /** What the browser's store did not take; null stands for an entry that should be gone. */
  private readonly unsaved = new Map<string, string | null>();
  private hasFailed = false;

  /** Something that should last ends with this run. */
  get isFull(): boolean {
    return this.hasFailed && this.unsaved.size > 0;
  }

  /**
   * `open` may throw, as reading `localStorage` does where it is forbidden. The prefix keeps the entries apart from
   * others under the same address; a store that is `told` leaves the error line to another.
   */
  constructor(
    private readonly open: () => Storage | null | undefined,
    private readonly prefix = 'game:',
    private told = false,
  ) {}

  getItem(key: string): string | null {
    const unsaved = this.unsaved.get(key);
    if (unsaved !== undefined) return unsaved;
    try {
      return this.open()?.getItem(this.prefix + key) ?? null;
    } catch (error) {
      this.tell(error);
      return null;
    }
  }

  setItem(key: string, value: string): void {
    this.unsaved.set(key, value);
    this.save();
  }

  removeItem(key: string): void {
    this.unsaved.set(key, null);
    this.save();
  }

  /** Removes every entry of this store, and nothing else. */
  clear(): void {
    for (const key of this.keys()) this.unsaved.set(key, null);
    this.save();
  }

  private keys(): string[] {
    const keys = [...this.unsaved.keys()];
    try {
      const store = this.open();
      for (let i = 0; i < (store?.length ?? 0); i++) {
        const name = store!.key(i)!;
        if (name.startsWith(this.prefix)) keys.push(name.slice(this.prefix.length));
      }
    } catch (error) {
      this.tell(error);
    }
    return keys;
  }

  /** Each entry by itself, so that one that is too large doesn't keep the others from the store. */
  private save(): void {
    // Removals first: they make room.
    const entries = [...this.unsaved].sort(([, a], [, b]) => Number(a !== null) - Number(b !== null));
    for (const [key, value] of entries) {
      try {
        const store = this.open();
        if (store === undefined) return;
        // Some web views have null in its place: that fails, as a full one does.
        if (value === null) store!.removeItem(this.prefix + key);
        else store!.setItem(this.prefix + key, value);
        this.unsaved.delete(key);
      } catch (error) {
        this.tell(error);
      }
    }
  }

  private tell(error: unknown): void {
    this.hasFailed = true;
    if (this.told) return;
    this.told = true;
    console.error(`Progress can't be kept on this device, it lasts until the game closes: ${error}`);
  }
}

export const storage = new KeyValueStore(() => globalThis.localStorage);
