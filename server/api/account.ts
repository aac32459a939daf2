/*
 * Answers the game's calls about one child's account: joining, gold, points, settings and channel
 * details. Changes to gold, settings and channel details run through write or writeOnce, which
 * lock the child before working, while plain reads use store.read. Joining takes two calls: join
 * tells the game whether joinedAt is still null, and userTag, asked for later, fills it in. Gold
 * and diamonds are columns of the account row, whereas settings and channel details are documents.
 */
import * as v from 'valibot';
import { prolongSession } from '../account/sessions.ts';
import { readDocument, writeDocument } from '../child/documents.ts';
import { goldOf, spendGold } from '../child/gold.ts';
import { dayOf } from '../clock.ts';
import { type ChildCall, debug, nothing, own } from '../endpoint.ts';
import { anyRecord, text, whole } from '../fields.ts';
import { removeOldReceipts } from '../receipts.ts';

const user = '/api/varko/user';
const MOST_GOLD = 1_000_000_000;

export const account = [
  own('POST', `${user}/v1/join`, nothing, join),
  own('GET', `${user}/v1/getUserTag`, nothing, userTag),

  own('GET', `${user}/v1/get/gold`, nothing, ({ store, childId }) => goldOf(store.read, childId)),
  // The debug panel gives coins away.
  debug(
    'POST',
    `${user}/v1/report/gold`,
    v.object({ gold: whole(0, MOST_GOLD) }),
    ({ write, childId }, { gold }) =>
      write(async (database) => {
        // Sets the balance instead of adding to it: giving 500 twice leaves 500, so a repeated
        // request changes nothing and plain write is enough.
        await database.updateTable('account').set({ gold }).where('id', '=', childId).execute();
        return gold;
      }),
  ),
  own(
    'POST',
    `${user}/v1/spendGold`,
    v.object({ gold: whole(1, MOST_GOLD), scenes: text(50) }),
    ({ writeOnce, childId }, { gold }) => writeOnce((database) => spendGold(database, childId, gold)),
  ),
  own('GET', `${user}/v1/getPoints`, nothing, async ({ store, childId }) => {
    const row = await store.read
      .selectFrom('account')
      .select('diamonds')
      .where('id', '=', childId)
      .executeTakeFirstOrThrow();
    return row.diamonds;
  }),

  own('GET', `${user}/v1/setting/getUserSettings`, nothing, async ({ store, childId }) => ({
    allowUsePhotoJudgmentData: true,
    ...(await readDocument(store.read, childId, 'settings')),
  })),
  own('POST', `${user}/v1/setting/setUserSettings`, anyRecord, ({ write, childId }, body) =>
    write(async (database) => {
      // The merge goes one level deep: {a: 1, b: 2} with a body of {b: 3} becomes {a: 1, b: 3},
      // but a nested object is replaced whole. With nothing kept yet, the body alone is stored.
      const settings = { ...(await readDocument(database, childId, 'settings')), ...body };
      await writeDocument(database, childId, 'settings', settings);
      return settings;
    }),
  ),
  own('POST', '/usercenter/app/userWechatChannelInfo/report', anyRecord, ({ write, childId }, body) =>
    write(async (database) => {
      // Replaces the whole document, unlike the settings: a key left out of this report is gone.
      await writeDocument(database, childId, 'channel', body);
      return body;
    }),
  ),
];

/** The child enters the game with this login. */
function join({ store, caller, childId, now, settings }: ChildCall) {
  return store.write(async (database) => {
    // The expiry is set anew from now, not added to: with 30 session days, a login that has 3 left
    // gets 30, not 33.
    await prolongSession(database, caller.token, now, settings.sessionDays);
    await removeOldReceipts(database, childId, now);
    const child = await database
      .selectFrom('account')
      .select(['id', 'name', 'headUrl', 'joinedAt'])
      .where('id', '=', childId)
      .executeTakeFirstOrThrow();
    return {
      id: child.id,
      ucId: child.id,
      name: child.name,
      headUrl: child.headUrl,
      openId: '',
      unionId: '',
      newUser: child.joinedAt === null,
    };
  });
}

/**
 * The game asks for it once it knows who has joined. Until then the account is new, however many answers to a join got
 * lost: the game has a guest's progress to bring along.
 */
async function userTag({ store, childId, now, settings }: ChildCall) {
  const [child, rating] = await Promise.all([
    store.read
      .selectFrom('account')
      .select(['createdAt', 'joinedAt'])
      .where('id', '=', childId)
      .executeTakeFirstOrThrow(),
    readDocument(store.read, childId, 'rating'),
  ]);
  if (child.joinedAt === null)
    await store.write((database) =>
      database.updateTable('account').set({ joinedAt: now }).where('id', '=', childId).execute(),
    );
  const { timeZoneOffset } = settings;
  // Counts calendar days in the configured time zone, not spans of 24 hours: an account made at
  // 23:00 has 1 registered day at 01:00.
  return {
    registeredDays: dayOf(now, timeZoneOffset) - dayOf(child.createdAt, timeZoneOffset),
    ...(rating && { gradeType: rating.gradeType, gradeId: rating.gradeId }),
  };
}
