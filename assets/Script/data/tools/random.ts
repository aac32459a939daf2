let next: () => number = Math.random;

/** A uniform number from 0 up to, not including, 1. Everything that is left to chance draws from here. */
export function random(): number {
  return next();
}

/** Makes chance repeat: give the `next` of a seeded source, or nothing for the platform's own. */
export function setRandomSource(source: () => number = Math.random): void {
  next = source;
}
