import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { CommonRes } from '../data/CommonRes.ts';
import { usePlatform } from '../data/platform.ts';
import { services } from '../data/services.ts';
import { ApiServiceManager as api } from './ApiServiceManager.ts';
import { CalculateBridge } from './host/CalculateBridge.ts';
import { startHostStub } from './testing/hostStub.ts';
import { HttpAPI } from './transport/HttpAPI.ts';
import { NetworkModuleBase } from './transport/NetworkModuleBase.ts';
import { tumi } from './tumi.ts';

const news = (type: number, data: object) => JSON.stringify({ code: 200, data: { type, ...data } });

beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  usePlatform({ kind: 'native', os: 'android' });
});

describe('host operations', () => {
  let stage: Stage;
  beforeEach(() => {
    stage = new Stage();
  });

  it('opens one login page a second and takes an empty token for none', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const tokens = ['', 'token'];
    startHostStub({ 'login.GameAccountHandler/showLoginUI': () => ({ ucToken: tokens.shift() }) });
    const seen: unknown[] = [];
    const take = (token: string | null) => seen.push(token);
    expect([api.openLogin(false, null, take), api.openLogin(false, null, take)]).toEqual([true, false]);
    vi.advanceTimersByTime(1000);
    api.openLogin(false, null, take);
    await stage.until(() => seen.length === 2);
    expect(seen).toEqual([null, 'token']);
  });

  it('tells the news of a download', async () => {
    const file = { url: 'a', realUrl: 'b' };
    const replies = [
      news(1, { progress: 0.5 }),
      news(2, { successList: [] }),
      news(2, { successList: [{ url: 'a' }, file, { url: 'other' }] }),
      news(3, {}),
    ];
    startHostStub({ 'downloader.GameResDownloadHandler/beginDownloadIdentifier': () => replies.shift() });
    const [progress, success, failure] = [vi.fn(), vi.fn(), vi.fn()];
    for (let i = 0; i < 4; i++) api.download('a', '/file', progress, success, failure);
    await stage.advance(1);
    expect([progress.mock.calls, success.mock.calls, failure.mock.calls]).toEqual([
      [[0.5]],
      [['/file', file]],
      [[undefined]],
    ]);
  });

  it('tells the end of an upload, also of one that failed', async () => {
    const replies = [{ url: 'photo' }, '', '{"code":500,"message":"full"}'];
    startHostStub({ 'net.CalculateGameHandler/uploadFile': () => replies.shift() });
    const ended = vi.fn();
    for (let i = 0; i < 3; i++) api.uploadFile('/file', ended);
    await stage.advance(0.2);
    expect(ended.mock.calls).toEqual([[{ url: 'photo' }], [undefined], [undefined]]);
  });

  it('ends a login only when the host has what was logged under it', async () => {
    const calls = startHostStub({});
    for (const line of ['played by child 7', 'asked for child 7'])
      CalculateBridge.Instance.logHuaweiMessage('Test', 4, line);
    api.logout();
    await stage.advance(0.2);
    expect(calls.map(({ method }) => method.split('/')[1])).toEqual(['logMessage', 'logMessage', 'logout']);
  });

  it('takes what the host leaves out for a no', async () => {
    const answers: unknown[] = [];
    for (const data of [{ netWorkType: 'WIFI' }, { netWorkType: 'UNKNOWN' }, '']) {
      startHostStub({
        'net.GameNetworkingHandler/getNetworkType': () => data,
        'calculate.CalculateGameHandler/isWechatInstall': () => data,
        'login.GameAccountHandler/getUserInfo': () => data,
      });
      api.isNetworkEnable((enabled) => answers.push(enabled));
      api.isWechatInstall((installed) => answers.push(installed));
      api.getUserInfo().then((user) => answers.push(user));
      await stage.advance(0.2);
    }
    expect(answers).toEqual([true, false, null, false, false, null, false, false, null]);
  });

  it('answers from here where there is no host', async () => {
    usePlatform({ kind: 'web', os: 'other' });
    storage.setItem('isDebug', 'TRUE');
    expect(await api.getUserInfo()).toEqual({ authInfo: { authToken: '' } });
    expect(await api.eggOpenCheck()).toBe(false);
    storage.setItem('isDebug', 'true');
    expect(await api.eggOpenCheck()).toBe(true);
  });
});

describe('backend operations', () => {
  const send = vi.fn<NetworkModuleBase['sendRequest']>();
  beforeEach(() => {
    tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: send });
    send.mockReset().mockResolvedValue(undefined);
  });

  it('go on with an empty result where they must not fail', async () => {
    const results = () =>
      Promise.all([
        api.getUserSetting(),
        api.requestTravelCfg(),
        api.requestTitleData(),
        api.requestCupList(),
        api.checkPicJudgementCondition(),
        api.getServerTimeStamp(),
        api.requestFlameRecords(7),
        api.getTaskData(),
        api.requestKingLevelData(),
        api.switchPVPGrade(2, () => expect.fail('nothing to hand on')),
      ]);
    const nothing = undefined;
    send.mockRejectedValue('SERVER_ERROR');
    expect(await results()).toEqual([
      nothing,
      nothing,
      [],
      [],
      { code: -200 },
      0,
      nothing,
      nothing,
      [],
      nothing,
    ]);
    await expect(api.requestPlaySaveBird()).rejects.toBeUndefined();
    await expect(api.requestPveData()).rejects.toBe('SERVER_ERROR');
    send.mockResolvedValue(undefined);
    expect(await Promise.all([api.requestTitleData(), api.requestCupList()])).toEqual([[], []]);
    await expect(api.requestPlaySaveBird()).rejects.toBeUndefined();
  });

  it('leaves the other fields of the guide record as they are', async () => {
    send.mockResolvedValueOnce({ other: 1, playerGuideData: { Plot: false } });
    await api.reportPlayerGuideData({ Plot: true });
    expect(send).toHaveBeenLastCalledWith(HttpAPI.reportPlayerGuideData, {
      other: 1,
      playerGuideData: { Plot: true },
    });
    send.mockRejectedValue('SERVER_ERROR');
    await api.reportPlayerGuideData({ Plot: true });
    expect(send).toHaveBeenLastCalledWith(HttpAPI.reportPlayerGuideData, { playerGuideData: { Plot: true } });
  });

  it('sends wrong questions as texts, without a grade or unit they lack', async () => {
    const topic = { answer: 12, chapter: 3, grade: 2, topic: '5+7', topicId: 9, type: 1, unit: null };
    send.mockResolvedValue({ code: 'SUCCESS' });
    await api.reportWrongQuestion([topic]);
    expect(JSON.parse(JSON.stringify(send.mock.lastCall?.[1]))).toEqual({
      wrongBookReqs: [{ answer: '12', chapter: '3', grade: '2', topic: '5+7', topicId: '9', type: '1' }],
    });
  });

  it('drops a standing that arrives after a logout', async () => {
    const child = () => ({
      ucId: '',
      userToken: '',
      pvpModel: { CurSportsSeason: 0, CurSportsSeasonTime: 0, syncPVPData: vi.fn() },
    });
    const [before, after] = [child(), child()];
    services.userModel = () => before;
    send.mockResolvedValue({ grade: 2 });
    const switched = api.switchPVPGrade(2);
    services.userModel = () => after;
    await switched;
    expect(before.pvpModel.syncPVPData).toHaveBeenCalledWith({ grade: 2 });
    expect(after.pvpModel.syncPVPData).not.toHaveBeenCalled();
  });

  it('brings the season into the battle model', async () => {
    const pvpModel = { CurSportsSeason: 0, CurSportsSeasonTime: 0 };
    services.userModel = () => ({ ucId: '', userToken: '', pvpModel });
    send.mockResolvedValue({ code: 200, data: { currentSeason: 4, seasonCountdown: 12 } });
    await CommonRes.Instance.loadPVPSeasonInfo();
    expect(pvpModel).toEqual({ CurSportsSeason: 4, CurSportsSeasonTime: 12 });
  });
});
