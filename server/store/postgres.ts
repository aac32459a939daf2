import { Kysely, PostgresDialect, sql } from 'kysely';
import pg from 'pg';
import { migrate } from './migrations.ts';
import type { Store } from './store.ts';
import type { Tables } from './tables.ts';

const INT8 = 20;
const MOST_PREPARED = 500;

/** Milliseconds in which there must be a free connection. */
const TO_CONNECT = 10_000;
/** Milliseconds after which PostgreSQL gives a statement up, such as one that waits for somebody else's. */
const TO_ANSWER = 9000;
/** Milliseconds after which a connection is dead on which PostgreSQL hasn't even said that. */
const TO_SPEAK = TO_ANSWER + 1000;
/** Milliseconds of silence after which either side looks whether the other one is still there. */
const SILENCE = 10_000;

export async function openPostgres(connectionString: string, connections: number): Promise<Store> {
  const database = connect({ connectionString, max: connections, statement_timeout: TO_ANSWER });
  // A connection that has nothing to do is closed.
  const patient = connect({ connectionString });
  await migrate(patient);
  return {
    read: database,
    write: (work) => database.transaction().execute(work),
    writeLong: (work) => patient.transaction().execute(work),
    async lockChild(transaction, childId) {
      const child = transaction.selectFrom('account').select('id').where('id', '=', childId);
      return (await child.forUpdate().executeTakeFirst()) !== undefined;
    },
    async wipe() {
      // Phone numbers stand in these, and in their indexes, which it would otherwise leave for later.
      await sql`vacuum (index_cleanup on) account, "verifyCode", message`.execute(patient);
    },
    async close() {
      await Promise.all([database.destroy(), patient.destroy()]);
    },
  };
}

function connect(settings: pg.PoolConfig) {
  const types = new pg.TypeOverrides();
  types.setTypeParser(INT8, Number);
  const pool = new pg.Pool({
    ...settings,
    connectionTimeoutMillis: TO_CONNECT,
    types,
    Client: PreparingClient,
    keepAlive: true,
    keepAliveInitialDelayMillis: SILENCE,
    // Else a child whose connection broke stays locked.
    idle_in_transaction_session_timeout: SILENCE,
  });
  pool.on('error', (failure) => {
    if (!pool.ending) console.error('A database connection was lost:', failure.message);
  });
  return new Kysely<Tables>({ dialect: new PostgresDialect({ pool }) });
}

/** Names every statement, so that PostgreSQL parses and plans it only once a connection. */
class PreparingClient extends pg.Client {
  private readonly names = new Map<string, string>();
  private readonly isPatient: boolean;

  constructor(settings: pg.ClientConfig = {}) {
    super(settings);
    this.isPatient = !settings.statement_timeout;
    // What runs on a lost connection fails by itself; unheard, the loss would end the whole server.
    this.on('error', () => {});
  }

  // The many forms of `query` share one implementation, which this one wraps.
  override query(...given: unknown[]): never {
    const answer: Promise<unknown> = (super.query as (...given: unknown[]) => never).apply(
      this,
      this.named(given),
    );
    if (this.isPatient) return answer as never;
    const end = () => this.connection.stream.destroy(new Error('The database has fallen silent'));
    const impatience = setTimeout(end, TO_SPEAK);
    return answer.finally(() => clearTimeout(impatience)) as never;
  }

  private named([text, values, ...more]: unknown[]): unknown[] {
    if (typeof text !== 'string' || !Array.isArray(values) || values.length === 0)
      return [text, values, ...more];
    let name = this.names.get(text);
    if (!name && this.names.size < MOST_PREPARED) {
      name = `s${this.names.size}`;
      this.names.set(text, name);
    }
    return [{ name, text, values }, ...more];
  }
}
