/*
 * Moves a game's data from one kind of database to the other, as a command or through the exported
 * function. Opening both stores upgrades both to the same tables, so rows read from one fit the
 * other unchanged. They are streamed table by table into a single long transaction, which any
 * failure undoes.
 */
import { existsSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import type { Insertable } from 'kysely';
import { CannotStart, readSettings } from '../settings.ts';
import { isPostgres, openStore } from './store.ts';
import type { Tables } from './tables.ts';

/** PostgreSQL takes some ten thousand values at once. */
const ROWS_AT_ONCE = 1000;

/** Copies everything from an SQLite file into an empty PostgreSQL database: all of it, or nothing. */
export async function copyToPostgres(file: string, address: string) {
  const [from, to] = [await openStore(file), await openStore(address)];
  try {
    if (await to.read.selectFrom('account').select('id').executeTakeFirst())
      throw new CannotStart('That database holds accounts already: empty it first');
    // Kysely leaves its own migration tables out of this list, so the target keeps its own
    // records.
    const tables = (await from.read.introspection.getTables()).map(({ name }) => name as keyof Tables);
    // The others belong to accounts.
    tables.sort((a, b) => Number(b === 'account') - Number(a === 'account'));
    await to.writeLong(async (database) => {
      for (const table of tables) {
        const rows: Insertable<Tables[typeof table]>[] = [];
        // Taking the rows out also empties the batch: 2500 rows go as 1000, 1000 and, after the
        // loop, 500.
        const insert = () => database.insertInto(table).values(rows.splice(0)).execute();
        for await (const row of from.read.selectFrom(table).selectAll().stream()) {
          rows.push(row);
          if (rows.length === ROWS_AT_ONCE) await insert();
        }
        if (rows.length > 0) await insert();
      }
    });
  } finally {
    await Promise.all([from.close(), to.close()]);
  }
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const [file] = process.argv.slice(2);
  try {
    const { database } = readSettings();
    // Opening a missing SQLite file would create it, and a mistyped name would copy an empty
    // database.
    if (!file || !existsSync(file) || !isPostgres(database))
      throw new CannotStart(
        'Name the SQLite file, and in DATABASE_URL the PostgreSQL database to copy it to',
      );
    await copyToPostgres(file, database);
    console.log('Everything is copied');
  } catch (failure) {
    if (!(failure instanceof CannotStart)) throw failure;
    console.error(failure.message);
    process.exitCode = 1;
  }
}
