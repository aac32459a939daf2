import type { HostStore } from './HostStore.ts';

/** Circumstances that the debug page sets, to play what the game does in them. */
export interface Conditions {
  offline: boolean;
  /** Milliseconds that each request waits. */
  delay: number;
  /** 1: a forced update is due; 2: an optional one. */
  updateType: 0 | 1 | 2;
  /** The backend refuses the next signed-in request: 1001 expired, 1005 signed in elsewhere. */
  refuseLogin: 0 | 1001 | 1005;
  bareDeviceInfo: boolean;
  withoutWechat: boolean;
  /** The game shows its own developer panel. */
  debugSwitch: boolean;
}

const USUAL: Conditions = {
  offline: false,
  delay: 0,
  updateType: 0,
  refuseLogin: 0,
  bareDeviceInfo: false,
  withoutWechat: false,
  debugSwitch: false,
};

/** The stored conditions while the debug page is offered, else the usual ones. */
export function readConditions(store: HostStore, debug: boolean): Conditions {
  return { ...USUAL, ...(debug ? store.get('conditions') : {}) };
}

export function setConditions(store: HostStore, conditions: Conditions, change: Partial<Conditions> = USUAL) {
  Object.assign(conditions, change);
  store.set('conditions', conditions);
}
