import { DAY, HOUR } from './clock.ts';
import { removeOldPhotos } from './photos.ts';
import type { Settings } from './settings.ts';
import type { Store } from './store/store.ts';

/** Removes what has had its day, now and every hour; call what it gives to stop. */
export function keepHouse(store: Store, { uploadFolder }: Settings): () => Promise<void> {
  const clean = async () => {
    await removeOldPhotos(uploadFolder);
    await store.write((database) =>
      database
        .deleteFrom('attempt')
        .where('startedAt', '<', Date.now() - DAY)
        .execute(),
    );
  };
  const run = () => clean().catch((failure) => console.error('Housekeeping failed:', failure));
  let running = run();
  const timer = setInterval(() => {
    running = run();
  }, HOUR);
  return () => {
    clearInterval(timer);
    return running;
  };
}
