import { type LevelResult, reportedAnswers } from '../../data/LevelResult.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { isH5 } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { type Answer, type Body, HttpAPI } from '../transport/HttpAPI.ts';
import {
  ask,
  asker,
  askQuietly,
  listOf,
  orConsole,
  orKeywordLog,
  orWord,
  UNSAVED,
  wholeAsker,
} from './asking.ts';
import { Reports } from './Reports.ts';

/** A child's standing in the king battle. */
export type BattleRecord = Answer<'getPvpData'>;

/** How one battle went, and where the child stands after it. */
export type BattleResult = Body<'reportPvpData'>;

/** The best of a child's monster battles of one knowledge point; that of a guest has no times. */
export interface KingLevel extends Omit<Answer<'getKingLevelData'>[number], 'updateTime'> {
  updateTime: string | number;
}

const battleReports = new Reports('reportPvpData', reloadStanding);
const dailyReports = new Reports('reportPvpDailyData', reloadStanding);
const monsterReports = new Reports('reportKingLevelData', reloadKingLevels);

export const requestPvpData = (isQuiet = false) => asker(isQuiet)(HttpAPI.getPvpData);

/** Resolves once the backend has the result; the new standing and new achievements come after it. */
export async function requestReportPvpData(pvpData: BattleResult): Promise<void> {
  const answer = await battleReports.send(pvpData);
  services.AchievementDataManager.checkHaveAchievementReward(answer, true);
}

export async function requestReportPvpDailyData(pvpData: BattleResult): Promise<void> {
  pvpData.dataSource = isH5 ? 'H5' : 'APP';
  await dailyReports.send(pvpData);
}

/** Never rejects; after a failure the old grade stays and the callback isn't called. */
export async function switchPVPGrade(
  grade: number,
  callBack?: (record: BattleRecord | undefined) => void,
): Promise<void> {
  const child = services.userModel();
  const asked = orWord(ask(HttpAPI.switchPvpGrade, { grade }), UNSAVED).then((record) => {
    child?.pvpModel.syncPVPData?.(record);
    callBack?.(record);
  });
  await orConsole(asked, undefined);
}

export const getPvpDailyData = () => ask(HttpAPI.getPvpDailyData);
/** The same for a battle that is being fought: no question gets in its way. */
export const readDayQuietly = () => askQuietly(HttpAPI.getPvpDailyData);
export const getHistoryPvpData = () => orWord(ask(HttpAPI.getHistoryPvpData));
export const seasonInfo = (isQuiet = false) => wholeAsker(isQuiet)(HttpAPI.seasonInfo);

export const readKingLevels = (isQuiet = false) => listOf(asker(isQuiet)(HttpAPI.getKingLevelData, {}));
export const requestKingLevelData = () => orKeywordLog(readKingLevels(), 'requestKingLevelData', []);

export async function requestPVEBattleTopicData(knowledgetPoint: number, size = 15) {
  const params = { knowledgePointId: knowledgetPoint, size };
  const asked = listOf(ask(HttpAPI.getPVPKingLevelTopicData, params));
  const topics = await orKeywordLog(asked, 'requestPVEBattleTopicData', []);
  QZLog.info(LOG_TAG.ApiServiceManager, 'requestPVEBattleTopicData()', JSON.stringify(topics));
  return topics;
}

/** Resolves once the backend has the result; the records and new achievements come after it. */
export async function reportMonsterBattle(knowledgePointId: number, result: LevelResult): Promise<void> {
  const { timeCost, starNum: star = 0 } = result;
  const answer = await monsterReports.send({ ...reportedAnswers(result), timeCost, knowledgePointId, star });
  services.AchievementDataManager.checkHaveAchievementReward(answer, true);
}

/** `reportMonsterBattle` by its figures. */
export const requestReportPveBattleData = (
  correctNum: number,
  incorrectNum: number,
  knowledgePointId: number,
  timeCost: number,
  starNum: number,
) => reportMonsterBattle(knowledgePointId, { correctNum, incorrectNum, timeCost, starNum });

// The model is taken before the wait: an answer that comes after a logout finds nobody.

function reloadStanding(): void {
  const child = services.userModel();
  const record = askQuietly(HttpAPI.getPvpData);
  void orConsole(
    record.then((standing) => child?.pvpModel.syncPVPData?.(standing)),
    undefined,
  );
}

function reloadKingLevels(): void {
  const child = services.userModel();
  const levels = listOf(askQuietly(HttpAPI.getKingLevelData, {}));
  const file = (known: KingLevel[]) => {
    if (services.userModel() === child) services.PVETopicDataManager.pariseKingLevelData(known);
  };
  void orKeywordLog(levels.then(file), 'requestKingLevelData', undefined);
}

services.seasonInfo = seasonInfo;
