/** Runs a piece of somebody's code so that its failure stops nothing else. */
export function attempt(owner: object, what: string, run: () => unknown): void {
  try {
    const result = run();
    if (result instanceof Promise) result.catch((error) => report(owner, what, error));
  } catch (error) {
    report(owner, what, error);
  }
}

export function report(owner: object, what: string, error: unknown): void {
  console.error(`${owner.constructor?.name}: ${what} failed`, error);
}

const told = new WeakMap<object, Set<string>>();

/** For what runs every frame: the same failure again would flood the console. */
export function reportOnce(owner: object, what: string, error: unknown): void {
  const known = told.get(owner) ?? new Set();
  told.set(owner, known);
  const failure = `${what} ${error}`;
  if (known.has(failure)) return;
  known.add(failure);
  report(owner, what, error);
}
