import { after, frame } from '#engine';
import { attempt } from '#engine/core/attempt';

type Decorator = <This, Args extends unknown[], Return>(
  method: (this: This, ...args: Args) => Return,
  context: ClassMethodDecoratorContext<This, (this: This, ...args: Args) => Return>,
) => (this: This, ...args: Args) => Return;

/** Milliseconds of `debounce`, `throttle` and `ignoreMultiClick` where the class gives none. */
export const delayDefault = 500;

// The state of a decorated method belongs to the method of that class: all instances share it. Delays pass in the
// game's time.

/**
 * For handlers that must not fire twice: the first call runs at once, later ones are dropped until `delay` has
 * passed since. The method's result is dropped too, its later failure told; one that throws can be called again at once.
 * With `kindOf`, calls of different kinds don't drop each other.
 */
export function ignoreMultiClick(
  delay = delayDefault,
  kindOf: (...args: unknown[]) => unknown = () => undefined,
): Decorator {
  return (method, { name }) => {
    const openAt = new Map<unknown, number>();
    return function (...args) {
      const kind = kindOf(...args);
      if (frame.time + 1e-9 >= (openAt.get(kind) ?? 0)) {
        const result = method.apply(this, args);
        openAt.set(kind, frame.time + delay / 1000);
        attempt(this as object, String(name), () => result);
      }
      return undefined as never;
    };
  };
}

/** Runs the method once, `delay` after the last call of a burst, as that call was made. */
export function debounce(delay = delayDefault): Decorator {
  return (method) => {
    let cancel = () => {};
    return function (...args) {
      cancel();
      cancel = after(delay / 1000, () => method.apply(this, args));
      return undefined as never;
    };
  };
}

/** Runs the method `delay` after the first call, as that call was made; the calls in between are lost. */
export function throttle(delay = delayDefault): Decorator {
  return (method) => {
    let pending = false;
    return function (...args) {
      if (!pending) {
        pending = true;
        after(delay / 1000, () => {
          pending = false;
          return method.apply(this, args);
        });
      }
      return undefined as never;
    };
  };
}

/** Writes to the console how long each call took. */
export const measure: Decorator = (method, context) =>
  function (...args) {
    const start = performance.now();
    const result = method.apply(this, args);
    console.log(`${String(context.name)} Execution time: ${performance.now() - start} milliseconds`);
    return result;
  };

/** Marks a method of a base class that subclasses replace; running it writes a console error. */
export function shouldOverride<AnyMethod extends (...args: never[]) => unknown>(
  method: AnyMethod,
  context: ClassMethodDecoratorContext,
): AnyMethod {
  return function (this: unknown, ...args: never[]) {
    const result = method.apply(this, args);
    console.error(`Should be override: ${String(context.name)}`);
    return result;
  } as AnyMethod;
}

/** Writes the method's rejections to the console; who waits for the promise still receives them. */
export const catchPromiseError: Decorator = (method) =>
  function (...args) {
    const result = method.apply(this, args);
    if (result instanceof Promise) result.catch((reason) => console.error(reason));
    return result;
  };
