import { createHash, randomBytes } from 'node:crypto';
import { DAY } from '../clock.ts';
import { loggedInElsewhere, loginExpired } from '../envelope.ts';
import type { Database } from '../store/store.ts';

/** Only the hash is kept: whoever reads the database can't log in with it. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url');

/** Gives a new token, after which those of the account's other devices are displaced. */
export async function openSession(database: Database, accountId: string, now: number, days: number) {
  const token = randomBytes(32).toString('base64url');
  await database
    .deleteFrom('session')
    .where('accountId', '=', accountId)
    .where('expiresAt', '<', now)
    .execute();
  await database.updateTable('session').set({ displaced: 1 }).where('accountId', '=', accountId).execute();
  await database
    .insertInto('session')
    .values({
      tokenHash: hashToken(token),
      accountId,
      createdAt: now,
      expiresAt: now + days * DAY,
      displaced: 0,
    })
    .execute();
  return token;
}

/** The child that the token names; refuses a missing, unknown, expired or displaced one. */
export async function childOfToken(database: Database, token: string, now: number): Promise<string> {
  if (token === '') throw loginExpired();
  const session = await database
    .selectFrom('session')
    .select(['accountId', 'expiresAt', 'displaced'])
    .where('tokenHash', '=', hashToken(token))
    .executeTakeFirst();
  if (!session || session.expiresAt < now) throw loginExpired();
  if (session.displaced) throw loggedInElsewhere();
  return session.accountId;
}

/** Whose login it is or was: for what a device sends in about its child. */
export async function ownerOfToken(database: Database, token: string): Promise<string | undefined> {
  const session = database
    .selectFrom('session')
    .select('accountId')
    .where('tokenHash', '=', hashToken(token));
  return (await session.executeTakeFirst())?.accountId;
}

/** Whoever plays stays logged in. */
export async function prolongSession(database: Database, token: string, now: number, days: number) {
  await database
    .updateTable('session')
    .set({ expiresAt: now + days * DAY })
    .where('tokenHash', '=', hashToken(token))
    .execute();
}

export async function closeSession(database: Database, token: string) {
  await database.deleteFrom('session').where('tokenHash', '=', hashToken(token)).execute();
}

/** Makes the token answer like one that has expired, or whose account has logged in elsewhere. */
export async function endSession(database: Database, token: string, reason: 'expired' | 'displaced') {
  await database
    .updateTable('session')
    .set(reason === 'expired' ? { expiresAt: 0 } : { displaced: 1 })
    .where('tokenHash', '=', hashToken(token))
    .execute();
}
