import { services } from '../../data/services.ts';
import { type Answer, type Body, HttpAPI } from '../transport/HttpAPI.ts';
import { newRequestId, REQUEST_AGE, REQUEST_ID } from '../transport/requestHeaders.ts';
import {
  ask,
  asker,
  askQuietly,
  askWhole,
  orErrorLine,
  orKeywordLog,
  orWord,
  UNSAVED,
  wholeAsker,
} from './asking.ts';

/** Who has joined; the session's user model takes every field over. */
export type Joined = Answer<'join'>;

export type UserSetting = Partial<Answer<'getUserSetting'>>;

type GuideRecord = Answer<'getPlayerGuideData'>;
/** Where the child stands in the guides of the home map; other fields are carried along. */
export type GuideData = NonNullable<GuideRecord['playerGuideData']>;

/** The child of the login whose token the user model carries enters the game. */
export function requestServerLogin() {
  console.log('invoke requestJoin');
  return askWhole(HttpAPI.join);
}

export const requestUserTag = (isQuiet = false) => wholeAsker(isQuiet)(HttpAPI.getUserTag);
export const requestUserGold = (isQuiet = false) => asker(isQuiet)(HttpAPI.getGold);
export const requestReportGold = (gold: number) => ask(HttpAPI.reportGold, { gold });
export const syncUserData = (params: Body<'syncUserData'>, isQuiet = false) =>
  asker(isQuiet)(HttpAPI.syncUserData, params);

export const getUserSetting = (): Promise<UserSetting | undefined> =>
  orKeywordLog(ask(HttpAPI.getUserSetting), 'getUserSetting', undefined);

export async function setUserSetting(data: UserSetting): Promise<void> {
  await orWord(ask(HttpAPI.setUserSetting, data), UNSAVED);
}

/** Without `playerGuideData` for a child without a record; rejects when the backend can't tell. */
export async function readGuideRecord(isQuiet = false): Promise<GuideRecord> {
  const record = await asker(isQuiet)(HttpAPI.getPlayerGuideData);
  if (!record) throw new Error('the backend gave no guide data');
  return record;
}

export const requestGetPlayerGuideData = () =>
  orErrorLine(
    readGuideRecord().then(({ playerGuideData }) => playerGuideData),
    'requestGetPlayerGuideData()->',
    undefined,
  );

/**
 * Replaces the guide state and leaves the record's other fields as the backend has them, without a word to the child,
 * who may be in the middle of a question. `placeAge`: milliseconds since the child came to its place, since the backend
 * keeps one that is newer. Gives the state as the backend has it then. Never rejects:
 * nothing when the backend didn't take it, or when someone else plays by then.
 */
export async function reportPlayerGuideData(
  playerGuideData: GuideData,
  placeAge = 0,
): Promise<GuideData | undefined> {
  const child = services.userModel()?.ucId;
  const known = askQuietly(HttpAPI.getPlayerGuideData);
  const record = await orErrorLine(known, 'requestGetPlayerGuideData()->', undefined);
  if (child !== services.userModel()?.ucId) return undefined;
  const body = { ...record, playerGuideData };
  const headers = { [REQUEST_ID]: newRequestId(), [REQUEST_AGE]: String(placeAge) };
  const report = askQuietly(HttpAPI.reportPlayerGuideData, body, headers);
  return orErrorLine(
    report.then((kept) => kept?.playerGuideData ?? playerGuideData),
    'reportPlayerGuideData()->',
    undefined,
  );
}
