import * as v from 'valibot';
import { hashToken, prolongSession } from '../account/sessions.ts';
import { readDocument, writeDocument } from '../child/documents.ts';
import { goldOf, spendGold } from '../child/gold.ts';
import { DAY, dayOf } from '../clock.ts';
import { type ChildCall, type Endpoint, nothing, own } from '../endpoint.ts';
import { anyRecord, text, whole } from '../fields.ts';

const user = '/api/varko/user';
/** A join whose answer was lost is sent again, and must still tell the game that the account is new. */
const JOINED_JUST_NOW = 10 * 60 * 1000;
const MOST_GOLD = 1_000_000_000;

export const account: Endpoint[] = [
  own('POST', `${user}/v1/join`, nothing, join),
  own('GET', `${user}/v1/getUserTag`, nothing, async ({ store, childId, now, settings }) => {
    const [child, rating] = await Promise.all([
      store.read
        .selectFrom('account')
        .select('createdAt')
        .where('id', '=', childId)
        .executeTakeFirstOrThrow(),
      readDocument(store.read, childId, 'rating'),
    ]);
    const { timeZoneOffset } = settings;
    return {
      registeredDays: dayOf(now, timeZoneOffset) - dayOf(child.createdAt, timeZoneOffset),
      ...(rating && { gradeType: rating.gradeType, gradeId: rating.gradeId }),
    };
  }),

  own('GET', `${user}/v1/get/gold`, nothing, ({ store, childId }) => goldOf(store.read, childId)),
  own(
    'POST',
    `${user}/v1/report/gold`,
    v.object({ gold: whole(0, MOST_GOLD) }),
    ({ write, childId }, { gold }) =>
      write(async (database) => {
        await database.updateTable('account').set({ gold }).where('id', '=', childId).execute();
        return gold;
      }),
  ),
  own(
    'POST',
    `${user}/v1/spendGold`,
    v.object({ gold: whole(1, MOST_GOLD), scenes: text(50) }),
    ({ write, childId }, { gold }) => write((database) => spendGold(database, childId, gold)),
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
      const settings = { ...(await readDocument(database, childId, 'settings')), ...body };
      await writeDocument(database, childId, 'settings', settings);
      return settings;
    }),
  ),
  own('POST', '/usercenter/app/userWechatChannelInfo/report', anyRecord, ({ write, childId }, body) =>
    write(async (database) => {
      await writeDocument(database, childId, 'channel', body);
      return body;
    }),
  ),
];

/** The child enters the game with this login. */
function join({ store, caller, childId, now, settings }: ChildCall) {
  const session = hashToken(caller.token);
  return store.write(async (database) => {
    await prolongSession(database, caller.token, now, settings.sessionDays);
    // Nothing is sent again after a day.
    await database
      .deleteFrom('receipt')
      .where('accountId', '=', childId)
      .where('createdAt', '<', now - DAY)
      .execute();
    await database
      .updateTable('account')
      .set({ joinedAt: now, joinedWith: session })
      .where('id', '=', childId)
      .where('joinedAt', 'is', null)
      .execute();
    const child = await database
      .selectFrom('account')
      .select(['id', 'name', 'headUrl', 'joinedAt', 'joinedWith'])
      .where('id', '=', childId)
      .executeTakeFirstOrThrow();
    return {
      id: child.id,
      ucId: child.id,
      name: child.name,
      headUrl: child.headUrl,
      openId: '',
      unionId: '',
      newUser: child.joinedWith === session && now - (child.joinedAt ?? 0) < JOINED_JUST_NOW,
    };
  });
}
