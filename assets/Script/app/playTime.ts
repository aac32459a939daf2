import { director } from '#engine/core/director';
import { storage } from '#engine/storage';
import { EnumLocalStorageType } from '../data/storageKeys.ts';

/** Milliseconds out of sight after which a child has rested: a break between two lessons. */
const BREAK = 10 * 60_000;

let [seconds = 0, leftAt = 0] = (storage.getItem(EnumLocalStorageType.PLAY_TIME) ?? '')
  .split(' ')
  .map(Number);

/**
 * Seconds played since the child last had a rest, or a parent's leave to go on; the rest reminder watches over them. To
 * start the game anew is no rest.
 */
export const playTime = { seconds };

function comeBack(): void {
  // The clock may have been set.
  if (Math.abs(Date.now() - leftAt) > BREAK) playTime.seconds = 0;
}

comeBack();
director.events.on('hide', () => {
  leftAt = Date.now();
  storage.setItem(EnumLocalStorageType.PLAY_TIME, `${Math.round(playTime.seconds)} ${leftAt}`);
});
director.events.on('show', comeBack);
