import { storage } from '#engine/storage';
import { QZLog } from '../log/QZLog.ts';
import { services } from '../services.ts';

export const GUEST_KEY = 'User_Guest';

/** The guest's record as this page knows it. */
export const guestRecord = {
  known: undefined as string | null | undefined,
  /** Takes the place of a write that would go over another page's. */
  onConflict: undefined as (() => void) | undefined,
  isForeign: () => guestRecord.known !== undefined && guestRecord.known !== storage.getItem(GUEST_KEY),
};

/** Everything kept for one user on this device, by key. */
export type UserObject = Record<string, unknown>;

/** Where the account's object lies; undefined without an identifier, since all such users would share one. */
export function accountKey(): string | undefined {
  const ucId = services.userModel()?.ucId;
  if (!ucId) QZLog.error('LocalDataManager', 'a logged-in user without identifier has no local data');
  return ucId ? `User_${ucId}` : undefined;
}

/** The key of whoever plays now. */
export function currentKey(): string | undefined {
  return services.isUserLogin() ? accountKey() : GUEST_KEY;
}

export function readObject(userKey: string | undefined): UserObject {
  const text = userKey && storage.getItem(userKey);
  if (userKey === GUEST_KEY && guestRecord.known === undefined) guestRecord.known = text as string | null;
  const value = text ? parse(text) : undefined;
  return typeof value === 'object' && value && !Array.isArray(value) ? (value as UserObject) : {};
}

/** Without a value nothing is left of that user. */
export function writeObject(userKey: string | undefined, value: UserObject | undefined): void {
  if (!userKey) return;
  const text = value ? JSON.stringify(value) : null;
  if (userKey === GUEST_KEY) {
    if (guestRecord.onConflict && guestRecord.isForeign()) {
      guestRecord.onConflict();
      return;
    }
    guestRecord.known = text;
  }
  if (text === null) storage.removeItem(userKey);
  else storage.setItem(userKey, text);
}

/** Nothing that the game knows stays on this device. */
export function forgetEverything(): void {
  storage.clear();
  // Else it would look like the work of another page, and the next tap would start this one anew.
  guestRecord.known = null;
}

export function writeField(userKey: string | undefined, key: string, value: unknown): void {
  writeObject(userKey, { ...readObject(userKey), [key]: value });
}

/** Undefined, with an error line, for a text that is no JSON. */
export function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    QZLog.error('LocalDataManager', error, text);
    return undefined;
  }
}
