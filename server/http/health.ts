import { setTimeout } from 'node:timers/promises';
import { Hono } from 'hono';
import { attemptsOf } from '../account/attempts.ts';
import { HOUR } from '../clock.ts';
import type { Store } from '../store/store.ts';

/** Milliseconds after which a database that says nothing counts as gone. */
const PATIENCE = 3000;

/** For whoever watches over the server. It writes, since on a full disk reading goes on. */
export function createHealth(store: Store) {
  const health = new Hono();
  health.get('/health', async (context) => {
    const written = store
      .write((database) => attemptsOf(database, 'health', HOUR, Date.now()))
      .catch((failure) => console.error('The database fails:', failure.message));
    const isWell = await Promise.race([written, setTimeout(PATIENCE, undefined, { ref: false })]);
    context.header('cache-control', 'no-store');
    return isWell ? context.text('good') : context.text('no database', 503);
  });
  return health;
}
