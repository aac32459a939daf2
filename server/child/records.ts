import { Refusal } from '../envelope.ts';
import type { Database } from '../store/store.ts';

/** Several times as many as there are levels, monsters and tasks. */
const MOST = 1000;

/** Refuses the record that was just added when the child has far more than anybody can earn. */
export async function limitRecords(
  database: Database,
  table: 'travel' | 'kingLevel' | 'task',
  accountId: string,
) {
  const { count } = await database
    .selectFrom(table)
    .select((row) => row.fn.countAll().as('count'))
    .where('accountId', '=', accountId)
    .executeTakeFirstOrThrow();
  if (Number(count) > MOST) throw new Refusal('TOO_MANY_RECORDS', 400, '记录过多');
}
