/** Tells a chain of waits that it is stale: keep `asyncId` at its start and ask `isValidAsync` after each wait. */
export class AsyncHelper {
  constructor(public asyncId = 0) {}

  /** Ends all chains that run so far. */
  increaseAsync(): void {
    this.asyncId++;
  }

  isValidAsync(id: number): boolean {
    return id === this.asyncId;
  }
}
