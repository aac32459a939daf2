/** Runs a hook of one component so that its failure stops nothing else. */
export function attempt(owner: object, hook: string, run: () => unknown): void {
  try {
    const result = run();
    if (result instanceof Promise) result.catch((error) => report(owner, hook, error));
  } catch (error) {
    report(owner, hook, error);
  }
}

export function report(owner: object, hook: string, error: unknown): void {
  console.error(`${owner.constructor.name}.${hook} failed`, error);
}
