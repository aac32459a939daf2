import { storage } from '#engine/storage';
import { QZLog } from '../log/QZLog.ts';
import { services } from '../services.ts';

export const GUEST_KEY = 'User_Guest';

/** Everything kept for one user on this device, by key. */
export type UserObject = Record<string, unknown>;

/** Where the account's object lies; undefined without an identifier, since all such users would share one. */
export function accountKey(): string | undefined {
  const ucId = services.userModel?.()?.ucId;
  if (!ucId) QZLog.error('LocalDataManager', 'a logged-in user without identifier has no local data');
  return ucId ? `User_${ucId}` : undefined;
}

/** The key of whoever plays now. */
export function currentKey(): string | undefined {
  return services.isUserLogin?.() ? accountKey() : GUEST_KEY;
}

export function readObject(userKey: string | undefined): UserObject {
  const text = userKey && storage.getItem(userKey);
  const value = text ? parse(text) : undefined;
  return typeof value === 'object' && value && !Array.isArray(value) ? (value as UserObject) : {};
}

/** Without a value nothing is left of that user. */
export function writeObject(userKey: string | undefined, value: UserObject | undefined): void {
  if (!userKey) return;
  if (value) storage.setItem(userKey, JSON.stringify(value));
  else storage.removeItem(userKey);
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
