import type { ExpressionBuilder } from 'kysely';
import { DAY, MINUTE } from '../clock.ts';
import type { ChildCall } from '../endpoint.ts';
import { tooOften } from '../envelope.ts';
import type { Database } from '../store/store.ts';
import type { Tables } from '../store/tables.ts';

/** Counts one more of what is allowed only so often within a time, and refuses what is too much. */
export async function countAttempt(
  database: Database,
  name: string,
  limit: number,
  period: number,
  now: number,
) {
  if ((await attemptsOf(database, name, period, now)) > limit) throw tooOften();
}

/**
 * Reports that bring coins, as many as count in a day: twice the tickets for battles, more rescues of birds than anybody
 * plays and more pages than anybody fills in. What is refused may come again the next day.
 */
const REPORTS_A_DAY = { battles: 40, rescues: 40, pages: 40 };

export const limitReports = (
  database: Database,
  { childId, now }: ChildCall,
  kind: keyof typeof REPORTS_A_DAY,
) => countAttempt(database, `${kind} of ${childId}`, REPORTS_A_DAY[kind], DAY, now);

/** What was counted for a child goes with the account. */
export const removeAttempts = (database: Database, childId: string) =>
  database.deleteFrom('attempt').where('name', 'like', `% of ${childId}`).execute();

/** For what came to nothing. */
export const forgetAttempt = (database: Database, name: string) =>
  database
    .updateTable('attempt')
    .set((attempt) => ({ count: attempt('count', '-', 1) }))
    .where('name', '=', name)
    .execute();

/** Counts one more, and gives how many there were within the time. */
export async function attemptsOf(database: Database, name: string, period: number, now: number) {
  const isOver = ({ eb }: ExpressionBuilder<Tables, 'attempt'>) =>
    eb.or([
      eb('attempt.startedAt', '<', now - period),
      // The clock was wrong then. Those of two machines always differ a little.
      eb('attempt.startedAt', '>', now + MINUTE),
    ]);
  const attempt = await database
    .insertInto('attempt')
    .values({ name, startedAt: now, count: 1 })
    .onConflict((conflict) =>
      conflict.column('name').doUpdateSet((row) => ({
        count: row
          .case()
          .when(isOver(row))
          .then(1)
          .else(row('attempt.count', '+', 1))
          .end(),
        startedAt: row.case().when(isOver(row)).then(now).else(row.ref('attempt.startedAt')).end(),
      })),
    )
    .returning('count')
    .executeTakeFirstOrThrow();
  return attempt.count;
}
