import { attempt } from '../core/attempt.ts';
import type { Component } from '../core/Component.ts';
import type { ComponentType } from '../core/Node.ts';
import { Ref } from '../jsx/Element.ts';

/** A method of a component that a widget calls by name, with a text of its own as the last argument. */
export class Handler {
  constructor(
    readonly target: Component,
    readonly method: string,
    readonly data = '',
  ) {}

  run(...args: unknown[]): void {
    const { target, method, data } = this;
    if (!target.isValid) return;
    const fn = (target as unknown as Record<string, unknown>)[method];
    if (typeof fn !== 'function')
      console.error(`${target.constructor.name} has no "${method}" for its widget to call`);
    else attempt(target, method, () => fn.call(target, ...args, data));
  }
}

export function runAll(handlers: readonly Handler[], ...args: unknown[]): void {
  for (const handler of [...handlers]) handler.run(...args);
}

type Methods<T> = {
  [K in keyof T]: T[K] extends (...args: never[]) => unknown ? K : never;
}[keyof T] &
  string;

/** A handler in a prefab: the path, as for `ref`, leads to the component whose method is called. */
export function handler<T extends Component>(
  path: string,
  type: ComponentType<T>,
  method: Methods<T>,
  data = '',
): Handler {
  return new Ref(path, type, (target: T) => new Handler(target, method, data)) as unknown as Handler;
}
