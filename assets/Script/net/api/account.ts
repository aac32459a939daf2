import { services } from '../../data/services.ts';
import { HttpAPI } from '../transport/HttpAPI.ts';
import { ask, askQuietly, askWhole, orErrorLine, orKeywordLog } from './asking.ts';

/** Who has joined; the session's user model takes every field over. */
export interface Joined {
  id?: string;
  ucId?: string;
  name?: string;
  headUrl?: string;
  openId?: string;
  unionId?: string;
  /** The account was made by this login. */
  newUser?: boolean;
}

export interface UserSetting {
  allowUsePhotoJudgmentData?: boolean;
}

/** Where the child stands in the guides of the home map; other fields are carried along. */
export type GuideData = Record<string, unknown>;

/** The child of the login whose token the user model carries enters the game. */
export function requestServerLogin() {
  console.log('invoke requestJoin');
  return askWhole<Joined>(HttpAPI.join);
}

export const requestUserTag = () => askWhole<Record<string, unknown>>(HttpAPI.getUserTag);
export const requestUserGold = () => ask<number>(HttpAPI.getGold);
export const requestReportGold = (gold: number) => ask(HttpAPI.reportGold, { gold });
export const syncUserData = (params: object) => ask(HttpAPI.syncUserData, params);

export const getUserSetting = () =>
  orKeywordLog(ask<UserSetting>(HttpAPI.getUserSetting), 'getUserSetting', undefined);

export async function setUserSetting(data: UserSetting): Promise<void> {
  await ask(HttpAPI.setUserSetting, data);
}

type GuideRecord = { playerGuideData?: GuideData } | undefined;

/** Nothing for a child without a record; rejects when the backend can't tell. */
export async function readPlayerGuideData(): Promise<GuideData | undefined> {
  const record = await ask<GuideRecord>(HttpAPI.getPlayerGuideData);
  if (!record) throw new Error('the backend gave no guide data');
  return record.playerGuideData;
}

export const requestGetPlayerGuideData = () =>
  orErrorLine(readPlayerGuideData(), 'requestGetPlayerGuideData()->', undefined);

/**
 * Replaces the guide state and leaves the record's other fields as the backend has them, without a word to the child,
 * who may be in the middle of a question. Never rejects: false when the backend didn't take it, or when someone else
 * plays by then.
 */
export async function reportPlayerGuideData(playerGuideData: GuideData): Promise<boolean> {
  const child = services.userModel?.()?.ucId;
  const known = askQuietly<GuideRecord>(HttpAPI.getPlayerGuideData);
  const record = await orErrorLine(known, 'requestGetPlayerGuideData()->', undefined);
  if (child !== services.userModel?.()?.ucId) return false;
  const report = askQuietly(HttpAPI.reportPlayerGuideData, { ...record, playerGuideData }).then(() => true);
  return orErrorLine(report, 'reportPlayerGuideData()->', false);
}
