import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import { Kysely, SqliteDialect, sql } from 'kysely';
import Libsql from 'libsql';
import { migrate } from './migrations.ts';
import type { Database, Store } from './store.ts';
import type { Tables } from './tables.ts';

const REMEMBERED_STATEMENTS = 500;

interface Waiting {
  run(): Promise<void>;
  settle(failure?: unknown): void;
}

export async function openSqlite(file: string): Promise<Store> {
  await mkdir(dirname(file), { recursive: true });
  const writer = connect(file);
  await migrate(writer);
  const read = connect(file);
  const committer = new GroupCommit(writer);
  return {
    read,
    write: (work) => committer.write(work),
    lockChild: async () => {},
    async close() {
      await committer.idle();
      await read.destroy();
      await writer.destroy();
    },
  };
}

function connect(file: string): Database {
  const database = new Libsql(file, { timeout: 5000 });
  database.exec('pragma journal_mode = wal; pragma synchronous = full; pragma foreign_keys = on;');
  return new Kysely<Tables>({ dialect: new SqliteDialect({ database: rememberStatements(database) }) });
}

/** Preparing a statement takes longer than running it. */
function rememberStatements(database: Libsql.Database) {
  const statements = new Map<string, ReturnType<typeof prepare>>();
  const prepare = (text: string) => {
    const statement = database.prepare(text);
    return {
      reader: statement.reader,
      all: (values: readonly unknown[]) => statement.all(values),
      run: (values: readonly unknown[]) => statement.run(values),
      iterate: (values: readonly unknown[]) => statement.iterate(values),
    };
  };
  return {
    prepare(text: string) {
      let statement = statements.get(text);
      if (!statement) {
        if (statements.size >= REMEMBERED_STATEMENTS) statements.clear();
        statement = prepare(text);
        statements.set(text, statement);
      }
      return statement;
    },
    close: () => {
      statements.clear();
      database.close();
    },
  };
}

/** Puts all writes that wait at one moment into one transaction: one flush to disk serves them all. */
class GroupCommit {
  private waiting: Waiting[] = [];
  private running: Promise<void> | undefined;

  constructor(private readonly database: Database) {}

  write<T>(work: (database: Database) => Promise<T>): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      let result: T;
      this.waiting.push({
        run: async () => {
          result = await work(this.database);
        },
        settle: (failure) => (failure === undefined ? resolve(result) : reject(failure)),
      });
      this.running ??= this.drain();
    });
  }

  async idle() {
    while (this.running) await this.running;
  }

  private async drain() {
    while (this.waiting.length > 0) {
      await nextTurn();
      await this.commit(this.waiting.splice(0));
    }
    this.running = undefined;
  }

  private async commit(group: Waiting[]) {
    const failures = new Map<Waiting, unknown>();
    try {
      await sql`begin immediate`.execute(this.database);
      for (const one of group) {
        await sql`savepoint one`.execute(this.database);
        try {
          await one.run();
        } catch (failure) {
          failures.set(one, failure ?? new Error('The write failed'));
          await sql`rollback to one`.execute(this.database);
        }
        await sql`release one`.execute(this.database);
      }
      await sql`commit`.execute(this.database);
    } catch (failure) {
      await sql`rollback`.execute(this.database).catch(() => {});
      for (const one of group) one.settle(failure);
      return;
    }
    for (const one of group) one.settle(failures.get(one));
  }
}

const nextTurn = () => new Promise<void>((resolve) => setImmediate(resolve));
