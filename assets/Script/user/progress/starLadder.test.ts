import { beforeEach, expect, it, vi } from 'vitest';
import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import type { BattleRecord } from '../../net/api/battles.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../UserCenter.ts';
import { PVPModel } from './PVPModel.ts';

const send = vi.fn<NetworkModuleBase['sendRequest']>();
const center = UserCenter.Instance;

beforeEach(async () => {
  for (const level of ['log', 'debug', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: send });
  send.mockReset().mockRejectedValue('SERVER_ERROR');
  center.init();
  await ConfigManagr.loadAllBin();
});

/** Puts a logged-in child there. */
function standAt(BigDan: PVPModel['BigDan'], DanLevel: number, DanStar: number): PVPModel {
  center.userModel._isUserJoined = true;
  return Object.assign(center.userModel.pvpModel, { BigDan, DanLevel, DanStar });
}

it('moves an account by a star, tells both reports, and names the higher rank that was crossed', async () => {
  const model = standAt('StarShine', 1, 5);
  model.FailContinueCount = 2;
  expect(center.addStar(8, 3, 61.5)).toBe(6);
  expect(model).toMatchObject({
    ...{ BigDan: 'King', BigDanMax: 'King', DanLevel: 0, DanStar: 1 },
    ...{
      WinContinueCount: 1,
      FailContinueCount: 0,
      CorrectTopicNum: 8,
      ErrorTopicNum: 3,
      PVPTotalTime: 61.5,
    },
  });
  const report = {
    ...{ grade: 1, rank: '算力王者', level: 0, star: 1, victory: true, knowledgePoint: '一年级综合口算' },
    ...{ correctQuestionNumber: 8, wrongQuestionNumber: 3, totalTime: 61.5, dataSource: 'APP' },
  };
  const sent = () => send.mock.calls.map(([endpoint, params]) => [endpoint, params]);
  expect(sent()).toEqual([
    [HttpAPI.reportPvpData, report],
    [HttpAPI.reportPvpDailyData, report],
  ]);

  expect(center.loseStar(1, 4, 30)).toBeNull();
  expect(center.loseStar(1, 4, 30)).toBe(6);
  expect(model).toMatchObject({ BigDan: 'StarShine', BigDanMax: 'King', DanLevel: 1, DanStar: 4 });
  expect(model).toMatchObject({ WinContinueCount: 0, FailContinueCount: 2, CorrectTopicNum: 10 });
});

it('leaves a guest where they are', () => {
  expect([center.addStar(8, 3, 60), center.loseStar(8, 3, 60)]).toEqual([null, null]);
  expect(center.userModel.pvpModel).toEqual(new PVPModel());
  expect(send).not.toHaveBeenCalled();
});

it('gives the record only to the child who asked for it', async () => {
  const model = standAt('Bronze', 3, 3);
  let answer = (_: unknown) => {};
  send.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const loading = center.initPVPData();
  center.init();
  const record: Partial<BattleRecord> = {
    grade: 2,
    rank: '聪慧黄金',
    seasonBestRank: '敏捷铂金',
    level: 4,
    star: 1,
  };
  answer(record);
  await loading;
  expect(model).toMatchObject({
    Grade: 2,
    BigDan: 'Gold',
    BigDanMax: 'Platinum',
    lastSeasonPvpData: undefined,
  });
  expect(center.userModel.pvpModel).toMatchObject({ Grade: 1, BigDan: 'Bronze', DanStar: 3 });
  await center.initPVPData();
  expect(center.userModel.pvpModel.hasPVPData).toBe(false);
});

it('finds the stages of the ladder, also those that came after the first look', async () => {
  const model = new PVPModel();
  const stages = (rows: { id: number }[]) => rows.map(({ id }) => id);
  expect(stages(model.getChapterCfgs())).toEqual(Array.from({ length: 75 }, (_, i) => i + 1));
  expect(stages(model.getChapterCfgs(2)).slice(0, 2)).toEqual([26, 27]);
  expect(stages(model.getChapterCfgs(2, 'Gold'))).toEqual([32, 33, 34, 35]);
  expect([model.getChapterCfgs(4), model.getPvpChapterCfg(1, 'Bronze', 4)]).toEqual([[], undefined]);
  Object.assign(model, { BigDan: 'King', DanLevel: 0 });
  expect(model.getCurrentPvpChapterCfg()).toMatchObject({ id: 25, countDown: 3, chapterList: [] });
  expect([model.getRankNumber('Bronze'), model.getRankNumber('King'), model.getRankNumber('Tin')]).toEqual([
    1, 7, 0,
  ]);
});
