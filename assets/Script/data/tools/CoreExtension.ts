import { random } from './random.ts';

export * from './decorators.ts';

declare global {
  interface Array<T> {
    /** Removes the first element equal to the value, if there is one. */
    remove(value: T): void;
  }
  interface Number {
    /** The characters of the decimal text. */
    toCharArr(): string[];
  }
  interface Math {
    clamp(value: number, min: number, max: number): number;
    /** A whole number from `min` up to, not including, `max`. */
    randomIntInRange(min: number, max: number): number;
  }
}

/** Adds an operation unless the platform has it; hidden from loops over keys. */
function install(target: object, name: string, operation: (...args: never[]) => unknown): void {
  if (name in target) return;
  Object.defineProperty(target, name, { value: operation, writable: true, configurable: true });
  if (Array.isArray(target)) console.log(`lists have "${name}" from now on`);
}

install(Array.prototype, 'includes', function (this: unknown[], value: unknown) {
  return this.indexOf(value) >= 0;
});

install(Array.prototype, 'remove', function (this: unknown[], value: unknown) {
  const index = this.indexOf(value);
  if (index >= 0) this.splice(index, 1);
});

install(Number.prototype, 'toCharArr', function (this: number) {
  return [...String(this)];
});

install(Math, 'clamp', (value: number, min: number, max: number) => {
  if (min <= max) return Math.min(max, Math.max(min, value));
  console.warn('min>max,check again');
  return value;
});

install(Math, 'randomIntInRange', (min: number, max: number) => Math.floor(random() * (max - min) + min));

export function isEmptyObject(object: object): boolean {
  return Object.keys(object).length === 0;
}
