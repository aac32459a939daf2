import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { LOCALDATAENUM } from '../../data/storageKeys.ts';

export type UserTag = Record<string, unknown>;

let current: UserTag | undefined;

/** Keeps what the backend knows of the user, for the configuration platform to pick its rules by. */
export function setConfigUserTag(tag: UserTag): void {
  LocalDataManager.Instance.setObjectValue(LOCALDATAENUM.CONFIG_USER_TAG, tag);
  current = tag;
}

export function getConfigUserTag(): UserTag {
  current ??= LocalDataManager.Instance.getObjectValue<UserTag>(LOCALDATAENUM.CONFIG_USER_TAG);
  return current ?? {};
}
