import { randomInt } from 'node:crypto';
import { DAY, HOUR } from '../clock.ts';
import type { Call } from '../endpoint.ts';
import { Refusal, tooOften } from '../envelope.ts';
import { seal } from '../seal.ts';
import type { Settings } from '../settings.ts';
import type { Database } from '../store/store.ts';
import { attemptsOf, countAttempt } from './attempts.ts';

const MINUTE = 60_000;
const VALID_FOR = 5 * MINUTE;
/** Of one sender, and of all together: strangers must not shut the owner out. */
const GUESSES = 5;
const GUESSES_OF_ALL = 30;
const CODES_A_DAY = 100;
const CODES_A_DAY_FROM_ONE = 10;

const wrongCode = () => new Refusal('WRONG_CODE', 400, '验证码错误或已失效');

/** Makes and sends a code; outside production the answer carries it, to be shown on screen. */
export async function sendVerifyCode({ store, settings, caller, now }: Call, mobile: string) {
  if (settings.production && settings.textMessageGateway === '')
    throw new Refusal('NO_TEXT_MESSAGES', 503, '短信服务暂不可用');
  const verifyCode = String(randomInt(1_000_000)).padStart(6, '0');
  await store.write(async (database) => {
    await countAttempt(database, `code from ${caller.address}`, settings.verifyCodesPerAddress, HOUR, now);
    if (settings.production) {
      const code = `code to ${seal(settings, mobile)}`;
      await countAttempt(database, `${code} from ${caller.address}`, CODES_A_DAY_FROM_ONE, DAY, now);
      await countAttempt(database, code, CODES_A_DAY, DAY, now);
    }
    const last = await database
      .selectFrom('verifyCode')
      .select('sentAt')
      .where('mobile', '=', mobile)
      .executeTakeFirst();
    if (last && last.sentAt + settings.verifyCodeInterval * 1000 > now) throw tooOften();
    const row = {
      codeHash: hashCode(settings, mobile, verifyCode),
      sentAt: now,
      expiresAt: now + VALID_FOR,
      failures: 0,
    };
    await database
      .insertInto('verifyCode')
      .values({ mobile, ...row })
      .onConflict((conflict) => conflict.column('mobile').doUpdateSet(row))
      .execute();
  });
  if (settings.textMessageGateway !== '') await sendTextMessage(settings, mobile, verifyCode);
  return {
    expiresIn: VALID_FOR / 1000,
    retryAfter: settings.verifyCodeInterval,
    ...(settings.production ? {} : { verifyCode }),
  };
}

/** Uses the code up; refuses a wrong one, and after some wrong ones every further guess. */
export async function checkVerifyCode(call: Call, mobile: string, verifyCode: string) {
  const { store, settings, caller, now } = call;
  if (settings.testVerifyCode !== '' && verifyCode === settings.testVerifyCode) return;
  const right = await store.write(async (database) => {
    const sent = await database
      .selectFrom('verifyCode')
      .select('codeHash')
      .where('mobile', '=', mobile)
      .executeTakeFirst();
    if (!sent) return false;
    const guess = `guess at ${sent.codeHash} from ${caller.address}`;
    if ((await attemptsOf(database, guess, VALID_FOR, now)) > GUESSES) return false;
    const code = database.updateTable('verifyCode').where('mobile', '=', mobile);
    const used = await code
      .set({ expiresAt: 0 })
      .where('codeHash', '=', hashCode(settings, mobile, verifyCode))
      .where('expiresAt', '>=', now)
      .where('failures', '<', GUESSES_OF_ALL)
      .returning('mobile')
      .executeTakeFirst();
    if (!used) await code.set((row) => ({ failures: row('failures', '+', 1) })).execute();
    return used !== undefined;
  });
  if (!right) throw wrongCode();
}

/** A number is kept no longer than it takes to log in with it. */
export async function removeOldCodes(database: Database, { verifyCodeInterval }: Settings, now: number) {
  const oldest = now - Math.max(VALID_FOR, verifyCodeInterval * 1000);
  await database.deleteFrom('verifyCode').where('sentAt', '<', oldest).execute();
}

async function sendTextMessage(settings: Settings, mobile: string, verifyCode: string) {
  const sent = await fetch(settings.textMessageGateway, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${settings.textMessageKey}` },
    body: JSON.stringify({ mobile, verifyCode }),
    signal: AbortSignal.timeout(10_000),
  }).catch(() => undefined);
  if (!sent?.ok) throw new Refusal('NO_TEXT_MESSAGES', 503, '短信发送失败，请稍后再试');
}

const hashCode = (settings: Settings, mobile: string, verifyCode: string) =>
  seal(settings, `${mobile} ${verifyCode}`);
