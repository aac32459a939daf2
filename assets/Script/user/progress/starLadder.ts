import { afterBattle } from '#curriculum/packaged/ladder';
import { type LevelResult, reportedAnswers } from '../../data/LevelResult.ts';
import { isH5 } from '../../data/platform.ts';
import { BigDanChinese, BigDanEnglish } from '../../data/ranks.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { BattleResult } from '../../net/api/battles.ts';
import type { UserModel } from '../UserModel.ts';
import type { PVPModel } from './PVPModel.ts';

/**
 * Moves a logged-in child by a star and tells the backend, which moves its own record in the same way. Gives the higher
 * of the two big ranks when the child passes from one into the other, by its place in `BigDanIndex`; else null.
 */
export function finishBattle(child: UserModel, isWon: boolean, result: LevelResult): number | null {
  const { pvpModel } = child;
  if (!child._isUserJoined || !pvpModel.BigDan) return null;
  const before = pvpModel.getRankNumber(pvpModel.BigDan);
  step(pvpModel, isWon);
  pvpModel.CorrectTopicNum += result.correctNum;
  pvpModel.ErrorTopicNum += result.incorrectNum;
  pvpModel.PVPTotalTime += result.timeCost;
  reportBattle(reportOf(pvpModel, isWon, result));

  const after = pvpModel.getRankNumber(pvpModel.BigDan);
  return after === before ? null : Math.max(before, after) - 1;
}

/** One star up or down the ladder. */
export function step(model: PVPModel, isWon: boolean): void {
  const { rank, level, star } = afterBattle(
    { rank: BigDanChinese[model.BigDan!], level: model.DanLevel, star: model.DanStar },
    isWon,
  );
  Object.assign(model, { BigDan: BigDanEnglish[rank], DanLevel: level, DanStar: star });
  if (model.getRankNumber(model.BigDan) > model.getRankNumber(model.BigDanMax))
    model.BigDanMax = model.BigDan;
  model.WinContinueCount = isWon ? model.WinContinueCount + 1 : 0;
  model.FailContinueCount = isWon ? 0 : model.FailContinueCount + 1;
}

export function reportOf(model: PVPModel, victory: boolean, result: LevelResult): BattleResult {
  return {
    grade: model.Grade,
    rank: BigDanChinese[model.BigDan!],
    level: model.DanLevel,
    star: model.DanStar,
    victory,
    ...reportedAnswers(result),
    totalTime: result.timeCost,
    knowledgePoint: model.getCurrentPvpChapterCfg()?.name ?? '',
    dataSource: isH5 ? 'H5' : 'APP',
  };
}

/** Two reports of one battle: one moves the rank, the other counts the day's battles. */
export function reportBattle(report: BattleResult): void {
  for (const send of [ApiServiceManager.requestReportPvpData, ApiServiceManager.requestReportPvpDailyData])
    send(report).catch((error: unknown) => console.error(error));
}
