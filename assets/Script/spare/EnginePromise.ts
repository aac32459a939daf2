/** A promise that writes its own rejection to the console, so that nobody has to catch it. */
export class EnginePromise<T> extends Promise<T> {
  static override get [Symbol.species]() {
    return Promise;
  }

  constructor(
    executor: (resolve: (value: T | PromiseLike<T>) => void, reject: (reason?: unknown) => void) => void,
  ) {
    super(executor);
    this.catch((reason) => console.error(reason));
  }

  override get [Symbol.toStringTag]() {
    return 'EnginePromise';
  }
}
