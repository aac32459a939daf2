import { storage } from '#engine/storage';
import { PLAYERPVEDATA } from '../storageKeys.ts';
import { currentKey, parse, readObject, type UserObject, writeObject } from './userObjects.ts';

const texts = ['gold', 'diamond', 'currentLevel', 'travelDatas'];
const objects = ['RatingInfo', 'GuideStep', 'TopicGuide', 'configUserTag'];

/**
 * Older versions kept a user's values as device-wide entries: moves them to whoever plays now. Stored before the old
 * entries go, so nothing is lost halfway; "gold" marks what is still to be moved.
 */
export function moveLegacyEntries(): void {
  const key = currentKey();
  if (!key || !storage.getItem(PLAYERPVEDATA.Gold)) return;
  const moved: UserObject = {};
  for (const name of [...texts, ...objects]) {
    const text = storage.getItem(name);
    if (!text) continue;
    const value = objects.includes(name) ? parse(text) : text;
    if (value !== undefined) moved[name] = value;
  }
  writeObject(key, { ...readObject(key), ...moved });
  for (const name of [...texts, ...objects]) storage.removeItem(name);
}
