/*
 * Builds the tables on a new database and upgrades those of an old one, before openSqlite or
 * openPostgres hands out its store. Kysely's migrator runs the steps in the alphabetical order of
 * their names, which is why these start with padded numbers, and records each in the database so
 * that it runs once. A new database goes through the whole chain, so its final form is the first
 * step plus the later changes. The interfaces in tables.ts describe that final form and must
 * change along with a new step.
 */
import { type Kysely, type Migration, Migrator } from 'kysely';
import type { Database } from './store.ts';

/** Upgrades the tables to the newest form; several processes may start at once. */
export async function migrate(database: Database) {
  const migrator = new Migrator({ db: database, provider: { getMigrations: async () => migrations } });
  const { error } = await migrator.migrateToLatest();
  // The migrator hands back the error of a failed step instead of throwing it. Unthrown, it would
  // let openSqlite go on to its commit and openPostgres return a store with outdated tables.
  if (error) throw error;
}

/** Never change a migration that has run somewhere: add the next one. */
const migrations: Record<string, Migration> = {
  '001-children': { up: createTables },
  '002-join': {
    // The first step still creates this column, so a new database gets it and loses it again here.
    // AccountTable therefore doesn't have it.
    up: async ({ schema }) => schema.alterTable('account').dropColumn('joinedWith').execute(),
  },
  '003-sheets': {
    // A sheet has no accountId, so it outlasts the deletion of any account.
    up: async ({ schema }) =>
      schema
        .createTable('sheet')
        .addColumn('code', 'text', (column) => column.primaryKey())
        .addColumn('exercisesJson', 'text', (column) => column.notNull())
        .execute(),
  },
};

/**
 * Typed as unknown because Tables describes the newest form, not the one this step leaves behind.
 * The account table has to come first: PostgreSQL refuses a foreign key to a table that doesn't
 * exist yet.
 */
async function createTables(database: Kysely<unknown>) {
  const { schema } = database;
  // Returns an unfinished builder: the caller adds its columns and must call execute, or no table
  // is made. Deleting an account deletes its rows in these tables too, in SQLite only because
  // connect turns foreign_keys on.
  const owned = (table: string) =>
    schema
      .createTable(table)
      .addColumn('accountId', 'text', (column) =>
        column.notNull().references('account.id').onDelete('cascade'),
      );

  // Times need bigint: PostgreSQL's integer ends at 2,147,483,647, while milliseconds since 1970
  // are already beyond 1,700,000,000,000. The unique mobile makes a second account with the same
  // number fail.
  await schema
    .createTable('account')
    .addColumn('id', 'text', (column) => column.primaryKey())
    .addColumn('mobile', 'text', (column) => column.notNull().unique())
    .addColumn('name', 'text', (column) => column.notNull())
    .addColumn('headUrl', 'text', (column) => column.notNull())
    .addColumn('gold', 'bigint', (column) => column.notNull())
    .addColumn('goldGained', 'bigint', (column) => column.notNull())
    .addColumn('diamonds', 'bigint', (column) => column.notNull())
    .addColumn('createdAt', 'bigint', (column) => column.notNull())
    .addColumn('joinedAt', 'bigint')
    .addColumn('joinedWith', 'text')
    .execute();

  await owned('session')
    .addColumn('tokenHash', 'text', (column) => column.primaryKey())
    .addColumn('createdAt', 'bigint', (column) => column.notNull())
    .addColumn('expiresAt', 'bigint', (column) => column.notNull())
    .addColumn('displaced', 'integer', (column) => column.notNull())
    .execute();
  // The primary key is the token's hash, so without this index finding or cascading over one
  // account's sessions would read the whole table.
  await schema.createIndex('sessionAccount').on('session').column('accountId').execute();

  // Keyed by number and not tied to an account, so there is at most one row for a number, and
  // deleting an account doesn't remove it.
  await schema
    .createTable('verifyCode')
    .addColumn('mobile', 'text', (column) => column.primaryKey())
    .addColumn('codeHash', 'text', (column) => column.notNull())
    .addColumn('sentAt', 'bigint', (column) => column.notNull())
    .addColumn('expiresAt', 'bigint', (column) => column.notNull())
    .addColumn('failures', 'integer', (column) => column.notNull())
    .execute();

  await schema
    .createTable('attempt')
    .addColumn('name', 'text', (column) => column.primaryKey())
    .addColumn('startedAt', 'bigint', (column) => column.notNull())
    .addColumn('count', 'integer', (column) => column.notNull())
    .execute();

  // The key is the pair, so two accounts may use the same requestId, but a second receipt for the
  // same account and request is refused.
  await owned('receipt')
    .addColumn('requestId', 'text', (column) => column.notNull())
    .addColumn('answerJson', 'text', (column) => column.notNull())
    .addColumn('createdAt', 'bigint', (column) => column.notNull())
    .addPrimaryKeyConstraint('receiptKey', ['accountId', 'requestId'])
    .execute();

  await owned('document')
    .addColumn('name', 'text', (column) => column.notNull())
    .addColumn('bodyJson', 'text', (column) => column.notNull())
    .addPrimaryKeyConstraint('documentKey', ['accountId', 'name'])
    .execute();

  await owned('travel')
    .addColumn('gradeType', 'integer', (column) => column.notNull())
    .addColumn('travelId', 'integer', (column) => column.notNull())
    .addColumn('star', 'integer', (column) => column.notNull())
    .addColumn('travelJson', 'text', (column) => column.notNull())
    .addPrimaryKeyConstraint('travelKey', ['accountId', 'gradeType', 'travelId'])
    .execute();

  // timeCost is the one column here that can hold fractions.
  await owned('kingLevel')
    .addColumn('knowledgePointId', 'integer', (column) => column.notNull())
    .addColumn('star', 'integer', (column) => column.notNull())
    .addColumn('correctQuestionNumber', 'integer', (column) => column.notNull())
    .addColumn('incorrectQuestionNumber', 'integer', (column) => column.notNull())
    .addColumn('timeCost', 'double precision', (column) => column.notNull())
    .addColumn('createTime', 'bigint', (column) => column.notNull())
    .addColumn('updateTime', 'bigint', (column) => column.notNull())
    .addPrimaryKeyConstraint('kingLevelKey', ['accountId', 'knowledgePointId'])
    .execute();

  // The database doesn't hand out ids: the writer supplies them, and two accounts may both have an
  // id 1. The unique constraint refuses a second row for the same question of one account.
  await owned('wrongQuestion')
    .addColumn('id', 'integer', (column) => column.notNull())
    .addColumn('questionKey', 'text', (column) => column.notNull())
    .addColumn('questionJson', 'text', (column) => column.notNull())
    .addColumn('createTime', 'bigint', (column) => column.notNull())
    .addColumn('updateTime', 'bigint', (column) => column.notNull())
    .addColumn('doneAnswer', 'text')
    .addColumn('doneTime', 'bigint')
    .addPrimaryKeyConstraint('wrongQuestionKey', ['accountId', 'id'])
    .addUniqueConstraint('wrongQuestionOnce', ['accountId', 'questionKey'])
    .execute();

  await owned('checkin')
    .addColumn('day', 'integer', (column) => column.notNull())
    .addColumn('time', 'bigint', (column) => column.notNull())
    .addPrimaryKeyConstraint('checkinKey', ['accountId', 'day'])
    .execute();

  await owned('task')
    .addColumn('source', 'text', (column) => column.notNull())
    .addColumn('taskKey', 'text', (column) => column.notNull())
    .addColumn('taskJson', 'text', (column) => column.notNull())
    .addColumn('score', 'integer', (column) => column.notNull())
    .addColumn('finishTime', 'bigint', (column) => column.notNull())
    .addPrimaryKeyConstraint('taskRecordKey', ['accountId', 'source', 'taskKey'])
    .execute();
  // Serves lookups by score within one source across all accounts, for which the primary key is no
  // help because it begins with accountId.
  await schema.createIndex('taskScore').on('task').columns(['source', 'score']).execute();

  await owned('achievement')
    .addColumn('achievementId', 'integer', (column) => column.notNull())
    .addColumn('reachedAt', 'bigint', (column) => column.notNull())
    .addColumn('received', 'integer', (column) => column.notNull())
    .addPrimaryKeyConstraint('achievementRecordKey', ['accountId', 'achievementId'])
    .execute();

  await owned('season')
    .addColumn('season', 'integer', (column) => column.notNull())
    .addColumn('recordJson', 'text', (column) => column.notNull())
    .addColumn('updateTime', 'bigint', (column) => column.notNull())
    .addPrimaryKeyConstraint('seasonKey', ['accountId', 'season'])
    .execute();

  // Not made with owned, since that would forbid a message without an account. Such a message
  // stays when accounts are deleted; the others go with theirs.
  await schema
    .createTable('message')
    .addColumn('id', 'text', (column) => column.primaryKey())
    .addColumn('kind', 'text', (column) => column.notNull())
    .addColumn('accountId', 'text', (column) => column.references('account.id').onDelete('cascade'))
    .addColumn('sentAt', 'bigint', (column) => column.notNull())
    .addColumn('bodyJson', 'text', (column) => column.notNull())
    .execute();
  await schema.createIndex('messageAge').on('message').columns(['kind', 'sentAt']).execute();
}
