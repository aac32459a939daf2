import { Refusal } from '../envelope.ts';
import type { Database } from '../store/store.ts';

export async function goldOf(database: Database, accountId: string) {
  const account = await database
    .selectFrom('account')
    .select('gold')
    .where('id', '=', accountId)
    .executeTakeFirstOrThrow();
  return account.gold;
}

/** Adds coins; gives all that were ever gained, which achievements count. */
export async function gainGold(database: Database, accountId: string, amount: number) {
  const account = await database
    .updateTable('account')
    .set((row) => ({ gold: row('gold', '+', amount), goldGained: row('goldGained', '+', amount) }))
    .where('id', '=', accountId)
    .returning('goldGained')
    .executeTakeFirstOrThrow();
  return account.goldGained;
}

/** Takes coins away, or refuses when there are too few; gives what is left. */
export async function spendGold(database: Database, accountId: string, amount: number) {
  const account = await database
    .updateTable('account')
    .set((row) => ({ gold: row('gold', '-', amount) }))
    .where('id', '=', accountId)
    .where('gold', '>=', amount)
    .returning('gold')
    .executeTakeFirst();
  if (!account) throw new Refusal('NOT_ENOUGH_GOLD', 400, '金币不足');
  return account.gold;
}
