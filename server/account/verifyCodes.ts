import { createHmac, randomInt, timingSafeEqual } from 'node:crypto';
import { DAY, HOUR } from '../clock.ts';
import type { Call } from '../endpoint.ts';
import { Refusal, tooOften } from '../envelope.ts';
import type { Settings } from '../settings.ts';
import { countAttempt } from './attempts.ts';

const MINUTE = 60_000;
const VALID_FOR = 5 * MINUTE;
const GUESSES = 5;
const CODES_A_DAY = 20;

const wrongCode = () => new Refusal('WRONG_CODE', 400, '验证码错误或已失效');

/** Makes and sends a code; outside production the answer carries it, to be shown on screen. */
export async function sendVerifyCode({ store, settings, caller, now }: Call, mobile: string) {
  if (settings.production && settings.textMessageGateway === '')
    throw new Refusal('NO_TEXT_MESSAGES', 503, '短信服务暂不可用');
  const verifyCode = String(randomInt(1_000_000)).padStart(6, '0');
  await store.write(async (database) => {
    await countAttempt(database, `code from ${caller.address}`, settings.verifyCodesPerAddress, HOUR, now);
    if (settings.production) await countAttempt(database, `code to ${mobile}`, CODES_A_DAY, DAY, now);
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
export async function checkVerifyCode({ store, settings, now }: Call, mobile: string, verifyCode: string) {
  if (settings.testVerifyCode !== '' && verifyCode === settings.testVerifyCode) return;
  const right = await store.write(async (database) => {
    const sent = await database
      .updateTable('verifyCode')
      .set((row) => ({ failures: row('failures', '+', 1) }))
      .where('mobile', '=', mobile)
      .returning(['codeHash', 'expiresAt', 'failures'])
      .executeTakeFirst();
    if (!sent || sent.expiresAt < now || sent.failures > GUESSES) return false;
    if (!sameText(sent.codeHash, hashCode(settings, mobile, verifyCode))) return false;
    await database.updateTable('verifyCode').set({ expiresAt: 0 }).where('mobile', '=', mobile).execute();
    return true;
  });
  if (!right) throw wrongCode();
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
  createHmac('sha256', settings.serverSecret).update(`${mobile} ${verifyCode}`).digest('base64url');

const sameText = (a: string, b: string) =>
  a.length === b.length && timingSafeEqual(Buffer.from(a), Buffer.from(b));
