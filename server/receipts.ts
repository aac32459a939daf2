import type { Database } from './store/store.ts';
import type { ReceiptTable } from './store/tables.ts';

/** A request is sent again soon or never, so that a child's latest are enough. */
const KEPT = 100;
/** Clearing up now and then is as good as every time. */
const CLEARED_ONE_IN = 16;

/** Fails when there is a receipt for the request. */
export async function keepReceipt(database: Database, receipt: ReceiptTable) {
  await database.insertInto('receipt').values(receipt).execute();
  if (Math.random() * CLEARED_ONE_IN >= 1) return;
  const receipts = database.selectFrom('receipt').where('accountId', '=', receipt.accountId);
  const oldest = receipts.select('createdAt').orderBy('createdAt', 'desc').offset(KEPT).limit(1);
  await database
    .deleteFrom('receipt')
    .where('accountId', '=', receipt.accountId)
    .where('createdAt', '<=', oldest)
    .execute();
}

export const findReceipt = (database: Database, accountId: string, requestId: string) =>
  database
    .selectFrom('receipt')
    .select('answerJson')
    .where('accountId', '=', accountId)
    .where('requestId', '=', requestId)
    .executeTakeFirst();
