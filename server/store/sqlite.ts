import { chmod, mkdir, open, stat } from 'node:fs/promises';
import { dirname } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { Kysely, SqliteDialect } from 'kysely';
import Libsql from 'libsql';
import { migrate } from './migrations.ts';
import type { Database, Store } from './store.ts';
import type { Tables } from './tables.ts';

const REMEMBERED_STATEMENTS = 500;
/** Milliseconds that one process waits for another. */
const PATIENCE = 5000;
/** Milliseconds after which deleted data are wiped that somebody still read. */
const AGAIN = 1000;
/** Among a file's rights, those of users who are neither its owner nor of its group. */
const EVERYBODY = 0o007;

interface Waiting {
  run(): Promise<void>;
  settle(failure?: unknown): void;
}

export async function openSqlite(file: string): Promise<Store> {
  await mkdir(dirname(file), { recursive: true, mode: 0o700 });
  await keepPrivate(file);
  const { connection, database: writer, run } = await connect(file);
  // Processes that open a new file together take turns.
  run('begin immediate');
  await migrate(writer);
  run('commit');
  const { database: read } = await connect(file);
  const committer = new GroupCommit(writer, run);
  let later: NodeJS.Timeout | undefined;
  const wipe = async () => {
    // Right after a write no transaction is open. Until the log is emptied, it holds the deleted pages.
    await committer.write(async () => {});
    clearTimeout(later);
    if (emptyLog(connection)) return;
    const tryAgain = () =>
      wipe().catch((failure) => console.error('Deleted data are still on disk:', failure));
    later = setTimeout(tryAgain, AGAIN).unref();
  };
  return {
    read,
    write: (work) => committer.write(work),
    writeLong: (work) => committer.write(work),
    // There is only one writer at a time.
    async lockChild(transaction, childId) {
      const child = transaction.selectFrom('account').select('id').where('id', '=', childId);
      return (await child.executeTakeFirst()) !== undefined;
    },
    wipe,
    async close() {
      await committer.idle();
      clearTimeout(later);
      await read.destroy();
      // Else the newest data lie beside the file, and whoever copies it alone loses them.
      emptyLog(connection);
      await writer.destroy();
    },
  };
}

/** Phone numbers are nobody's business on a shared machine. SQLite gives new files beside it the same rights. */
async function keepPrivate(file: string) {
  await (await open(file, 'a', 0o600)).close();
  for (const one of [file, `${file}-wal`, `${file}-shm`]) {
    const rights = await stat(one).catch(() => undefined);
    if (rights && rights.mode & EVERYBODY) await chmod(one, rights.mode & ~EVERYBODY).catch(() => {});
  }
}

async function connect(file: string) {
  const connection = new Libsql(file, { timeout: PATIENCE });
  await useLog(connection);
  connection.exec('pragma synchronous = full; pragma foreign_keys = on; pragma secure_delete = on;');
  const statements = rememberStatements(connection);
  return {
    connection,
    database: new Kysely<Tables>({ dialect: new SqliteDialect({ database: statements }) }),
    run: (command: string) => statements.prepare(command).run([]),
  };
}

/** False while somebody reads older data, such as a backup: to wait for that would stop everybody. */
function emptyLog(connection: Libsql.Database): boolean {
  connection.exec('pragma busy_timeout = 0');
  try {
    const { busy } = connection.prepare('pragma wal_checkpoint(truncate)').get([]) as { busy: number };
    return busy === 0;
  } finally {
    connection.exec(`pragma busy_timeout = ${PATIENCE}`);
  }
}

/** SQLite itself does not wait for another process that does the same to a new file. */
async function useLog(database: Libsql.Database) {
  for (const until = Date.now() + PATIENCE; ; await pause(10)) {
    try {
      return database.exec('pragma journal_mode = wal');
    } catch (failure) {
      if (Date.now() > until) throw failure;
    }
  }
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

  constructor(
    private readonly database: Database,
    private readonly run: (command: string) => void,
  ) {}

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

  /** After a failed begin there is nothing to roll back. */
  private rollBack() {
    try {
      this.run('rollback');
    } catch {}
  }

  private async commit(group: Waiting[]) {
    const failures = new Map<Waiting, unknown>();
    try {
      this.run('begin immediate');
      for (const one of group) {
        this.run('savepoint one');
        try {
          await one.run();
        } catch (failure) {
          failures.set(one, failure ?? new Error('The write failed'));
          this.run('rollback to one');
        }
        this.run('release one');
      }
      this.run('commit');
    } catch (failure) {
      this.rollBack();
      for (const one of group) one.settle(failure);
      return;
    }
    for (const one of group) one.settle(failures.get(one));
  }
}

const nextTurn = () => new Promise<void>((resolve) => setImmediate(resolve));
