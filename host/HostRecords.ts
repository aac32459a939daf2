import { Backend } from './Backend.ts';
import { type Conditions, readConditions } from './conditions.ts';
import { HostStore } from './HostStore.ts';

/** What the host knows and whom it asks, with or without a native game around it. */
export interface HostRecords {
  readonly store: HostStore;
  readonly conditions: Conditions;
  readonly backend: Backend;
}

export const isDebugWished = () => new URLSearchParams(location.search).has('hostdebug');

/** Without a backend's origin, the page's own is asked. */
export function openRecords(backend?: string, debug = isDebugWished()): HostRecords {
  const store = new HostStore();
  const conditions = readConditions(store, debug);
  return { store, conditions, backend: new Backend(backend || location.origin, conditions) };
}
