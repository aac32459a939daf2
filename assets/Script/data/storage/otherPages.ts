import { director } from '#engine/core/director';
import { guestRecord } from './userObjects.ts';

/**
 * Two open pages may play the same guest, each with what it remembers: whoever comes back to this one starts anew from
 * what the other has kept.
 */
export function followOtherPages(restart: () => void): void {
  const follow = () => {
    if (guestRecord.isForeign()) restart();
  };
  guestRecord.onConflict = restart;
  director.events.on('show', follow);
  // Both may be in sight.
  globalThis.addEventListener?.('pointerdown', follow, true);
}
