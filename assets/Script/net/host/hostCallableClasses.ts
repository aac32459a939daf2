export interface HostCallable {
  readonly type: object;
  /** Class-level operations, or "accessor/operation" for one of the object that the accessor gives. */
  readonly operations: readonly string[];
}

/** All that the host may call, by class name; each class puts itself here when its module loads. */
export const hostCallableClasses = new Map<string, HostCallable>();

/** Lets the host call the listed operations of a class and no other. */
export function offerToHost(type: { readonly name: string }, operations: readonly string[]): void {
  hostCallableClasses.set(type.name, { type, operations });
}
