/*
 * Clears old photos, messages, codes and attempts at once and then hourly. The timer and the stop
 * function share `running`, the promise of the latest round.
 */
import { removeOldCodes } from './account/verifyCodes.ts';
import { DAY, HOUR } from './clock.ts';
import { removeOldMessages } from './messages.ts';
import { removeOldPhotos } from './photos.ts';
import type { Settings } from './settings.ts';
import type { Store } from './store/store.ts';

/** Removes what has had its day, now and every hour; call what it gives to stop. */
export function keepHouse(store: Store, settings: Settings): () => Promise<void> {
  // Caught here, so a failed round is logged, the timer goes on and waiting for `running` doesn't
  // reject.
  const run = () =>
    clean(store, settings, Date.now()).catch((failure) => console.error('Housekeeping failed:', failure));
  let running = run();
  const timer = setInterval(() => {
    running = run();
  }, HOUR);
  return () => {
    // Cleared first, so that no new round starts while the caller waits for the last.
    clearInterval(timer);
    return running;
  };
}

export async function clean(store: Store, settings: Settings, now: number) {
  await removeOldPhotos(settings, now);
  await store.writeLong(async (database) => {
    await removeOldMessages(database, now);
    await removeOldCodes(database, settings, now);
    await database
      .deleteFrom('attempt')
      .where('startedAt', '<', now - DAY)
      .execute();
  });
  await store.wipe();
}
