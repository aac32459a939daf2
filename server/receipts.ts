import { DAY } from './clock.ts';
import type { Database } from './store/store.ts';
import type { ReceiptTable } from './store/tables.ts';

/** Of one child, the latest. */
const KEPT = 500;
/** A report may come again long after its answer got lost: the phone was put away. */
const KEPT_FOR = 30 * DAY;
/** Clearing up now and then is as good as every time. */
const CLEARED_ONE_IN = 16;

/** Fails when there is a receipt for the request. The database must not: it would write down whose. */
export async function keepReceipt(database: Database, receipt: ReceiptTable) {
  const { numInsertedOrUpdatedRows: kept } = await database
    .insertInto('receipt')
    .values(receipt)
    .onConflict((conflict) => conflict.doNothing())
    .executeTakeFirstOrThrow();
  if (!kept) throw new Error('The request has taken effect before');
  if (Math.random() * CLEARED_ONE_IN >= 1) return;
  const receipts = database.selectFrom('receipt').where('accountId', '=', receipt.accountId);
  const oldest = receipts.select('createdAt').orderBy('createdAt', 'desc').offset(KEPT).limit(1);
  await database
    .deleteFrom('receipt')
    .where('accountId', '=', receipt.accountId)
    .where('createdAt', '<=', oldest)
    .execute();
}

export const removeOldReceipts = (database: Database, accountId: string, now: number) =>
  database
    .deleteFrom('receipt')
    .where('accountId', '=', accountId)
    .where('createdAt', '<', now - KEPT_FOR)
    .execute();

export const findReceipt = (database: Database, accountId: string, requestId: string) =>
  database
    .selectFrom('receipt')
    .select('answerJson')
    .where('accountId', '=', accountId)
    .where('requestId', '=', requestId)
    .executeTakeFirst();
