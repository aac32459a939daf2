import { Backend } from './Backend.ts';
import { type Conditions, readConditions } from './conditions.ts';
import { HostStore } from './HostStore.ts';

/** What the host knows and whom it asks, with or without a native game around it. */
export interface HostRecords {
  readonly store: HostStore;
  readonly conditions: Conditions;
  readonly backend: Backend;
}

const THIS_MACHINE = /^(localhost|127(\.\d+){3}|\[::1\])$/;

/** Families' pages never offer it: it is for who has started the game on this machine, or serves its sources. */
export const isDebugWished = () =>
  (import.meta.env?.DEV || THIS_MACHINE.test(location.hostname)) &&
  new URLSearchParams(location.search).has('hostdebug');

/** Without a backend's origin, the page's own is asked. */
export function openRecords(backend?: string, debug = isDebugWished()): HostRecords {
  const store = new HostStore();
  const conditions = readConditions(store, debug);
  return { store, conditions, backend: new Backend(backend || location.origin, conditions) };
}
