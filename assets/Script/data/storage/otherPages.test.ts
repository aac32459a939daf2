/*
 * Acts out two pages with one guest in a single process: a direct write to storage stands for the
 * other page, since it leaves `guestRecord.known` at this page's last text.
 */
import { expect, it, vi } from 'vitest';
import { director } from '#engine/core/director';
import { storage } from '#engine/storage';
import { followOtherPages } from './otherPages.ts';
import { forgetEverything, GUEST_KEY, guestRecord, readObject, writeField } from './userObjects.ts';

it('of two pages with the same guest, the one that is shown again starts anew where the other has played', () => {
  storage.clear();
  const restart = vi.fn();
  followOtherPages(restart);
  writeField(GUEST_KEY, 'gold', '300');
  director.events.emit('show');
  writeField(GUEST_KEY, 'gold', '310');
  forgetEverything();
  director.events.emit('show');
  expect(restart).not.toHaveBeenCalled();

  storage.setItem(GUEST_KEY, '{"gold":"900"}');
  writeField(GUEST_KEY, 'gold', '320');
  director.events.emit('show');
  // Two restarts: one replaces the refused write of 320, the other comes from "show".
  expect([restart.mock.calls.length, readObject(GUEST_KEY)]).toEqual([2, { gold: '900' }]);
  guestRecord.onConflict = undefined;
});
