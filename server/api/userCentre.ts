/*
 * Handles login by a code sent to a mobile number, logout, account details and removal, and takes
 * in the device's log. Logging in and removing an account both pass `checkVerifyCode` before
 * anything is changed. The session token ties the calls together: login hands it out, and the
 * later calls find the child by it.
 */
import * as v from 'valibot';
import { accountOfMobile, hasRemoved, masked, removeAccount } from '../account/accounts.ts';
import { childOfToken, closeSession, endSession, openSession, ownerOfToken } from '../account/sessions.ts';
import { checkVerifyCode, sendVerifyCode } from '../account/verifyCodes.ts';
import { type Call, debug, nothing, open, own } from '../endpoint.ts';
import { text } from '../fields.ts';
import { keepMessage } from '../messages.ts';

/**
 * A 1 and ten more digits; the message is shown to the user when the number doesn't fit.
 */
const mobile = v.pipe(v.string(), v.regex(/^1\d{10}$/, '手机号应为11位数字'));
/** Characters that are kept of a log, its latest: some hundred lines. */
const LONGEST_LOG = 60_000;
const verifyCode = v.pipe(v.string(), v.regex(/^\d{6}$/, '验证码应为6位数字'));

/** What the host's login page, account manager and account removal ask. */
export const userCentre = [
  open('POST', '/api/user-center/mobile/sendVerifyCode', v.object({ mobile }), (call, body) =>
    sendVerifyCode(call, body.mobile),
  ),
  open('POST', '/api/user-center/mobile/verifyCodeLogin', v.object({ mobile, verifyCode }), login),
  own('GET', '/api/user-center/account', nothing, async ({ store, childId }) => {
    const account = await store.read
      .selectFrom('account')
      .select(['id', 'name', 'headUrl', 'mobile'])
      .where('id', '=', childId)
      .executeTakeFirstOrThrow();
    // The number leaves the server masked, so a client can't read the full one back from here.
    return { ...account, mobile: masked(account.mobile) };
  }),
  own('POST', '/api/user-center/logout', nothing, ({ store, caller }) =>
    store.write((database) => closeSession(database, caller.token)),
  ),
  open('POST', '/api/user-center/removeAccount', v.object({ verifyCode }), async (call, body) => {
    const { store, caller, now } = call;
    // The answer got lost, and the login went with the account.
    if (await hasRemoved(store.read, caller.token)) return;
    // Has to follow the `hasRemoved` check: on a repeated removal the token no longer leads to a
    // child.
    const childId = await childOfToken(store.read, caller.token, now);
    const account = await store.read
      .selectFrom('account')
      .select('mobile')
      .where('id', '=', childId)
      .executeTakeFirstOrThrow();
    // The code is checked against the number stored with the account. The body carries no number,
    // so a code sent to another phone doesn't remove this account.
    await checkVerifyCode(call, account.mobile, body.verifyCode);
    await removeAccount(call, childId, account.mobile);
  }),
  open(
    'POST',
    '/api/user-center/log',
    v.object({ lines: v.pipe(v.array(text(5000)), v.maxLength(1000)) }),
    async (call, body) => {
      // A log is kept even if no owner is found for the token, then with null for the child.
      const childId = await ownerOfToken(call.store.read, call.caller.token);
      await keepMessage(call, 'log', childId ?? null, latest(body.lines));
    },
  ),
  // Lets a developer see how the game ends a session.
  debug(
    'POST',
    '/api/user-center/debug/endSession',
    v.object({ reason: v.picklist(['expired', 'displaced']) }),
    ({ store, caller }, { reason }) => store.write((database) => endSession(database, caller.token, reason)),
  ),
];

/**
 * Walks back from the end and stops at the line that would exceed the limit, so whole lines are
 * kept. Of 15 lines with 5000 characters, the last 12 make exactly 60000 and stay; the 13th from
 * the end breaks the loop with `first` at 3. An empty list stays empty.
 */
function latest(lines: string[]) {
  let first = lines.length;
  for (let size = 0; first > 0; first--) {
    size += lines[first - 1]!.length;
    if (size > LONGEST_LOG) break;
  }
  return lines.slice(first);
}

async function login(call: Call, body: { mobile: string; verifyCode: string }) {
  const { store, settings, now } = call;
  await checkVerifyCode(call, body.mobile, body.verifyCode);
  return store.write(async (database) => {
    const account = await accountOfMobile(database, body.mobile, now);
    // The lock needs the account's id, so it follows the lookup, and it is taken before the
    // session is opened.
    await store.lockChild(database, account.id);
    const authToken = await openSession(database, account.id, now, settings.sessionDays);
    return {
      userLoginSummaryInfo: {
        authInfo: { authToken, loginType: '手机号登录' },
        userExtInfo: { newUser: account.newUser },
      },
    };
  });
}
