import { randomInt } from 'node:crypto';
import { DAY } from '../clock.ts';
import type { Call } from '../endpoint.ts';
import { removeMessagesAbout } from '../messages.ts';
import { removePhotos } from '../photos.ts';
import type { Database } from '../store/store.ts';
import { attemptsOf, removeAttempts } from './attempts.ts';
import { hashToken } from './sessions.ts';

/** Enough for its owner to know it by: 138****5678. */
export const masked = (mobile: string) => mobile.replace(/^(\d{3})\d{4}/, '$1****');

/** Eight digits that a parent can read out on the phone. Everybody may know them: they open nothing. */
const newNumber = () => `${randomInt(10_000_000, 100_000_000)}`;

/** The account of a phone number, made when there is none. */
export async function accountOfMobile(
  database: Database,
  mobile: string,
  now: number,
  id = newNumber(),
): Promise<{ id: string; newUser: boolean }> {
  const made = await database
    .insertInto('account')
    .values({
      id,
      mobile,
      name: `小勇士${mobile.slice(-4)}`,
      headUrl: '',
      gold: 0,
      goldGained: 0,
      diamonds: 0,
      createdAt: now,
      joinedAt: null,
    })
    .onConflict((conflict) => conflict.doNothing())
    .returning('id')
    .executeTakeFirst();
  if (made) return { id, newUser: true };
  const found = await database
    .selectFrom('account')
    .select('id')
    .where('mobile', '=', mobile)
    .executeTakeFirst();
  // Otherwise somebody else has the number.
  return found ? { id: found.id, newUser: false } : accountOfMobile(database, mobile, now);
}

/** For a day, whoever asks once more hears that the account has gone. Of the login only its hash is left. */
const removedBy = (token: string) => `removed by ${hashToken(token)}`;

export async function hasRemoved(database: Database, token: string): Promise<boolean> {
  const removal = database.selectFrom('attempt').select('name').where('name', '=', removedBy(token));
  return (await removal.executeTakeFirst()) !== undefined;
}

/** Takes along everything that the account holds. */
export async function removeAccount({ store, settings, caller, now }: Call, childId: string, mobile: string) {
  await store.writeLong(async (database) => {
    await attemptsOf(database, removedBy(caller.token), DAY, now);
    await database.deleteFrom('account').where('id', '=', childId).execute();
    await removeAttempts(database, childId);
    await removeMessagesAbout(database, childId, mobile);
    await database.deleteFrom('verifyCode').where('mobile', '=', mobile).execute();
  });
  await removePhotos(settings, childId);
  await store.wipe();
}
