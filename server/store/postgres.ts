import { Kysely, PostgresDialect } from 'kysely';
import pg from 'pg';
import { migrate } from './migrations.ts';
import type { Store } from './store.ts';
import type { Tables } from './tables.ts';

const INT8 = 20;
const MOST_PREPARED = 500;

export async function openPostgres(connectionString: string, connections: number): Promise<Store> {
  const types = new pg.TypeOverrides();
  types.setTypeParser(INT8, Number);
  const pool = new pg.Pool({ connectionString, max: connections, types, Client: PreparingClient });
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
      const child = transaction.selectFrom('account').select('id').where('id', '=', childId);
      return (await child.forUpdate().executeTakeFirst()) !== undefined;
    },
    // PostgreSQL clears deleted rows away by itself.
    wipe: async () => {},
    close: () => {
      closed = true;
      return database.destroy();
    },
  };
}

/** Names every statement, so that PostgreSQL parses and plans it only once a connection. */
class PreparingClient extends pg.Client {
  private readonly names = new Map<string, string>();

  constructor(settings?: string | pg.ClientConfig) {
    super(settings);
    // What runs on a lost connection fails by itself; unheard, the loss would end the whole server.
    this.on('error', () => {});
  }

  // The many forms of `query` share one implementation, which this one wraps.
  override query(...given: unknown[]): never {
    const [text, values] = given;
    const send = super.query as (...given: unknown[]) => never;
    if (typeof text !== 'string' || !Array.isArray(values) || values.length === 0)
      return send.apply(this, given);
    let name = this.names.get(text);
    if (!name && this.names.size < MOST_PREPARED) {
      name = `s${this.names.size}`;
      this.names.set(text, name);
    }
    return send.call(this, { name, text, values }, ...given.slice(2));
  }
}
