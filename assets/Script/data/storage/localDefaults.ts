import { BigDanEnum } from '../ranks.ts';
import { PLAYERPVEDATA, PlayerPVPDataEnum } from '../storageKeys.ts';

/** What an empty stored value reads as. */
export const localDefaults: ReadonlyMap<string, string> = new Map<string, string>([
  [PLAYERPVEDATA.CurrentLevel, '1'],
  [PLAYERPVEDATA.MaxLevel, '0'],
  [PLAYERPVEDATA.Gold, '0'],
  [PLAYERPVEDATA.Diamond, '0'],
  [PlayerPVPDataEnum.Grade, '1'],
  [PlayerPVPDataEnum.BigDan, BigDanEnum.Bronze],
  [PlayerPVPDataEnum.BigDanMax, BigDanEnum.Bronze],
  [PlayerPVPDataEnum.DanLevel, '3'],
  [PlayerPVPDataEnum.DanLevelMax, '1'],
  [PlayerPVPDataEnum.DanStar, '0'],
  [PlayerPVPDataEnum.DanStarMax, '0'],
  [PlayerPVPDataEnum.WinCount, '0'],
  [PlayerPVPDataEnum.WinCountMax, '0'],
  [PlayerPVPDataEnum.WinCountSum, '0'],
  [PlayerPVPDataEnum.FailCount, '0'],
  [PlayerPVPDataEnum.FailCountMax, '0'],
  [PlayerPVPDataEnum.FailCountSum, '0'],
  [PlayerPVPDataEnum.FailContinueCount, '0'],
  [PlayerPVPDataEnum.WinContinueCount, '0'],
  [PlayerPVPDataEnum.WinContinueCountMax, '0'],
  [PlayerPVPDataEnum.CurSportsSeason, '1'],
  [PlayerPVPDataEnum.CurSportsSeasonTime, '20'],
  [PlayerPVPDataEnum.CorrectTopicNum, '0'],
  [PlayerPVPDataEnum.ErrorTopicNum, '0'],
  [PlayerPVPDataEnum.PVPTotalTime, '0'],
  ['privacy', '0'],
]);
