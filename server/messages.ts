import { randomUUID } from 'node:crypto';
import { countAttempt } from './account/attempts.ts';
import { DAY } from './clock.ts';
import type { Call } from './endpoint.ts';
import type { Database } from './store/store.ts';
import type { MessageTable } from './store/tables.ts';

/** Of one child, and of everybody at one address: a whole town's phones may have one, and complaints are short. */
const A_DAY = 20;
const A_DAY_FROM_ADDRESS = { log: 50, feedback: 300 };
const KEPT_DAYS = { log: 30, feedback: 365 };

/** Keeps what a family sends in, under its account if there still is one. */
export async function keepMessage(
  { store, caller, now }: Omit<Call, 'settings'>,
  kind: MessageTable['kind'],
  accountId: string | null,
  body: unknown,
) {
  await store.write(async (database) => {
    const account = await database
      .selectFrom('account')
      .select('id')
      .where('id', '=', accountId)
      .executeTakeFirst();
    if (account) await countAttempt(database, `${kind} of ${account.id}`, A_DAY, DAY, now);
    await countAttempt(database, `${kind} from ${caller.address}`, A_DAY_FROM_ADDRESS[kind], DAY, now);
    await database
      .insertInto('message')
      .values({
        id: randomUUID(),
        kind,
        accountId: account?.id ?? null,
        sentAt: now,
        bodyJson: JSON.stringify(body),
      })
      .execute();
  });
}

/**
 * Of a family whose account goes: also what came without its login, or under that of another on the same device. A log
 * names the child as the value of some id, a complaint may name its phone.
 */
export async function removeMessagesAbout(database: Database, childId: string, mobile: string) {
  const messages = database.selectFrom('message').select(['id', 'bodyJson']);
  const logs = await messages.where('kind', '=', 'log').where('bodyJson', 'like', `%${childId}%`).execute();
  const isNamed = new RegExp(`id\\W{1,12}${childId}(?!\\w)`, 'i');
  const complaints = await messages
    .where('kind', '=', 'feedback')
    .where('accountId', 'is', null)
    .where('bodyJson', 'like', `%"contact":"${mobile}"%`)
    .execute();
  for (const { id } of [...logs.filter(({ bodyJson }) => isNamed.test(bodyJson)), ...complaints])
    await database.deleteFrom('message').where('id', '=', id).execute();
}

export async function removeOldMessages(database: Database, now: number) {
  for (const kind of ['log', 'feedback'] as const)
    await database
      .deleteFrom('message')
      .where('kind', '=', kind)
      .where('sentAt', '<', now - KEPT_DAYS[kind] * DAY)
      .execute();
}
