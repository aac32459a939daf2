import { randomInt } from 'node:crypto';
import { DAY, HOUR, MINUTE } from '../clock.ts';
import type { Call } from '../endpoint.ts';
import { Refusal } from '../envelope.ts';
import { askGateway } from '../gateway.ts';
import { seal } from '../seal.ts';
import type { Settings } from '../settings.ts';
import type { Database } from '../store/store.ts';
import { attemptsOf, countAttempt, forgetAttempt } from './attempts.ts';

const VALID_FOR = 5 * MINUTE;
/** Of one sender, and of all together: strangers must not shut the owner out. */
const GUESSES = 5;
const GUESSES_OF_ALL = 30;
const CODES_A_DAY = 100;
const CODES_A_DAY_FROM_ONE = 10;

const justSent = () => new Refusal('TOO_MANY_REQUESTS', 429, '验证码刚刚发过，请先查看短信');
const wrongCode = () => new Refusal('WRONG_CODE', 400, '验证码错误或已失效');

/** What bounds the codes that are sent: first those to one number, then, generously, those to one address. */
function limitsOf({ settings, caller }: Call, mobile: string) {
  const code = `code to ${seal(settings, mobile)}`;
  const ofNumber = [
    { name: `${code} from ${caller.address}`, limit: CODES_A_DAY_FROM_ONE, period: DAY },
    { name: code, limit: CODES_A_DAY, period: DAY },
  ];
  const ofAddress = {
    name: `code from ${caller.address}`,
    limit: settings.verifyCodesPerAddress,
    period: HOUR,
  };
  return settings.production ? [...ofNumber, ofAddress] : [ofAddress];
}

/** Makes and sends a code; outside production the answer carries it, to be shown on screen. */
export async function sendVerifyCode(call: Call, mobile: string) {
  const { store, settings, now } = call;
  if (settings.production && settings.textMessageGateway === '')
    throw new Refusal('NO_TEXT_MESSAGES', 503, '短信服务暂不可用');
  const verifyCode = String(randomInt(1_000_000)).padStart(6, '0');
  const limits = limitsOf(call, mobile);
  const row = {
    codeHash: hashCode(settings, mobile, verifyCode),
    sentAt: now,
    expiresAt: now + VALID_FOR,
    failures: 0,
  };
  const last = await store.write(async (database) => {
    for (const { name, limit, period } of limits) await countAttempt(database, name, limit, period, now);
    const last = await database
      .selectFrom('verifyCode')
      .select(['codeHash', 'sentAt', 'expiresAt', 'failures'])
      .where('mobile', '=', mobile)
      .executeTakeFirst();
    // A time to come is one of a clock that was wrong.
    if (last && Math.abs(now - last.sentAt) < settings.verifyCodeInterval * 1000) throw justSent();
    await database
      .insertInto('verifyCode')
      .values({ mobile, ...row })
      .onConflict((conflict) => conflict.column('mobile').doUpdateSet(row))
      .execute();
    return last;
  });
  if (settings.textMessageGateway !== '' && !(await sendTextMessage(settings, mobile, verifyCode))) {
    // As if nothing had been asked for: the parent may try again at once.
    await store.write(async (database) => {
      for (const { name } of limits) await forgetAttempt(database, name);
      const { codeHash } = row;
      await (last
        ? database.updateTable('verifyCode').set(last).where('codeHash', '=', codeHash).execute()
        : database.deleteFrom('verifyCode').where('codeHash', '=', codeHash).execute());
    });
    throw new Refusal('NO_TEXT_MESSAGES', 503, '短信发送失败，请稍后再试');
  }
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

function sendTextMessage(settings: Settings, mobile: string, verifyCode: string) {
  const { textMessageGateway: address, textMessageKey: key } = settings;
  return askGateway('TEXT_MESSAGE_GATEWAY', { address, key, seconds: 10 }, { mobile, verifyCode });
}

const hashCode = (settings: Settings, mobile: string, verifyCode: string) =>
  seal(settings, `${mobile} ${verifyCode}`);
