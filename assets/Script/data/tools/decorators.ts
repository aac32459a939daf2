type Decorator = <This, Args extends unknown[], Return>(
  method: (this: This, ...args: Args) => Return,
  context: ClassMethodDecoratorContext<This, (this: This, ...args: Args) => Return>,
) => (this: This, ...args: Args) => Return;

/** Milliseconds of `debounce`, `throttle` and `ignoreMultiClick` where the class gives none. */
export const delayDefault = 500;

// The state of a decorated method belongs to the method of that class: all instances share it.

/**
 * For handlers that must not fire twice: the first call runs at once, later ones are dropped until `delay` has
 * passed since. The method's result is dropped too, and one that throws can be called again at once.
 */
export function ignoreMultiClick(delay = delayDefault): Decorator {
  return (method) => {
    let locked = false;
    return function (...args) {
      if (!locked) {
        method.apply(this, args);
        locked = true;
        setTimeout(() => {
          locked = false;
        }, delay);
      }
      return undefined as never;
    };
  };
}

/** Runs the method once, `delay` after the last call of a burst, as that call was made. */
export function debounce(delay = delayDefault): Decorator {
  return (method) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    return function (...args) {
      clearTimeout(timer);
      timer = setTimeout(() => method.apply(this, args), delay);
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
        setTimeout(() => {
          pending = false;
          method.apply(this, args);
        }, delay);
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
