import { Kysely, PostgresDialect } from 'kysely';
import pg from 'pg';
import { migrate } from './migrations.ts';
import type { Store } from './store.ts';
import type { Tables } from './tables.ts';

const INT8 = 20;

export async function openPostgres(connectionString: string, connections: number): Promise<Store> {
  const types = new pg.TypeOverrides();
  types.setTypeParser(INT8, Number);
  const pool = new pg.Pool({ connectionString, max: connections, types });
  let closed = false;
  pool.on('error', (failure) => {
    if (!closed) console.error('A database connection was lost:', failure.message);
  });
  const database = new Kysely<Tables>({ dialect: new PostgresDialect({ pool }) });
  await migrate(database);
  return {
    read: database,
    write: (work) => database.transaction().execute(work),
    async lockChild(transaction, childId) {
      await transaction.selectFrom('account').select('id').where('id', '=', childId).forUpdate().execute();
    },
    close: () => {
      closed = true;
      return database.destroy();
    },
  };
}
