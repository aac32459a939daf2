import { randomUUID } from 'node:crypto';
import { countAttempt } from './account/attempts.ts';
import { DAY, HOUR } from './clock.ts';
import type { Call } from './endpoint.ts';
import type { MessageTable } from './store/tables.ts';

const AN_HOUR = 20;
const KEPT_DAYS = { log: 30, feedback: 365 };

/** Keeps what a family sends in, under its account if that is known. */
export async function keepMessage(
  { store, caller, now }: Omit<Call, 'settings'>,
  kind: MessageTable['kind'],
  accountId: string | null,
  body: unknown,
) {
  await store.write(async (database) => {
    await countAttempt(database, `${kind} from ${caller.address}`, AN_HOUR, HOUR, now);
    const oldest = now - KEPT_DAYS[kind] * DAY;
    await database.deleteFrom('message').where('kind', '=', kind).where('sentAt', '<', oldest).execute();
    await database
      .insertInto('message')
      .values({ id: randomUUID(), kind, accountId, sentAt: now, bodyJson: JSON.stringify(body) })
      .execute();
  });
}
