import { HttpAPI } from '../transport/HttpAPI.ts';
import { newRequestId, REQUEST_ID } from '../transport/requestHeaders.ts';
import { ask, askQuietly, orConsole } from './asking.ts';
import { Reports } from './Reports.ts';

const ENTRY_FEE = 100;

const birdReports = new Reports('reportBestAmount');

export const getBestAmount = () => ask(HttpAPI.getBestAmount);
export const reportBestAmount = (bestAmount: number) =>
  birdReports.send({ bestAmount }).then(({ data }) => data);
export const getRankList = () => ask(HttpAPI.getRankList);

/** Pays for a game of the save-bird activity, once for each id, and resolves with the gold that is left. */
export async function requestPlaySaveBird(id = newRequestId()): Promise<number> {
  const body = { gold: ENTRY_FEE, scenes: 'SAVE_BIRD' };
  const paid = askQuietly(HttpAPI.spendGold, body, { [REQUEST_ID]: id });
  const gold = await orConsole(paid, undefined);
  return gold ?? Promise.reject();
}
