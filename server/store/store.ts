import type { Kysely } from 'kysely';
import { CannotStart } from '../settings.ts';
import { openPostgres } from './postgres.ts';
import { openSqlite } from './sqlite.ts';
import type { Tables } from './tables.ts';

export type Database = Kysely<Tables>;

export interface Store {
  /** Sees only what is committed. */
  readonly read: Database;
  /** Runs the work as one transaction, and settles when its outcome is safe on disk. */
  write<T>(work: (database: Database) => Promise<T>): Promise<T>;
  /** The same for what may rightly take minutes. Everything else ends after ten seconds: the database may be gone. */
  writeLong<T>(work: (database: Database) => Promise<T>): Promise<T>;
  /** Makes other writers of this child wait until the running transaction ends; false for a child who is gone. */
  lockChild(database: Database, childId: string): Promise<boolean>;
  /** Leaves nothing readable on disk of what was deleted, as soon as nobody reads older data any more. */
  wipe(): Promise<void>;
  close(): Promise<void>;
}

/** Opens the database, creating or upgrading its tables. */
export async function openStore(database: string, connections = 5): Promise<Store> {
  try {
    return await (isPostgres(database) ? openPostgres(database, connections) : openSqlite(database));
  } catch (failure) {
    const { message, code } = failure as NodeJS.ErrnoException;
    throw new CannotStart(`The database can't be opened: ${message || code}`, { cause: failure });
  }
}

export const isPostgres = (database: string) => /^postgres(ql)?:/.test(database);
