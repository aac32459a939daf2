import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director, Node } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { SceneManager } from '../app/scenes/SceneManager.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { CfgTeachingLevel, CfgTeachingLevels } from '../data/config/configs.ts';
import { ALLEVENTENUM, TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { QZLog } from '../data/log/QZLog.ts';
import { COREPAGE } from '../data/mainScene.ts';
import { SceneName } from '../data/paths.ts';
import { usePlatform } from '../data/platform.ts';
import { registered, services } from '../data/services.ts';
import { travelTable } from '../data/TravelTable.ts';
import { silence } from '../data/testing/silence.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { ClientConfigUtils } from '../net/config/ClientConfigUtils.ts';
import { deviceInfo } from '../net/host/deviceInfo.ts';
import { hideAnnouncement, noticeAnnouncement } from './home/announcement.ts';
import { playFilm, tryPlayVideo } from './home/teachingVideo.ts';
import { routeAfterLogin } from './login/route.ts';
import { beginSession, inTurn } from './session/session.ts';
import { PrivacyUrlType, PrivacyUrlUtils } from './settings/PrivacyUrlUtils.ts';
import { UCWebUtils } from './settings/UCWebUtils.ts';
import { UserCenter } from './UserCenter.ts';

const center = UserCenter.Instance;
silence('AchievementDataManager', 'PageActivitySevenMissionIncentives', 'WrongQuestionSetDataManager');

beforeEach(() => {
  for (const level of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  storage.clear();
  center.init();
});
afterEach(() => {
  vi.restoreAllMocks();
  usePlatform({ kind: 'native', os: 'android' });
});

it('keeps what a guest owns on the device, and nothing of an account', () => {
  const heard: string[] = [];
  eventCenter.on('UpdateGold', () => heard.push('gold'), heard);
  center.userModel.Gold = 120;
  center.userModel.Gold = Number.NaN;
  expect([center.userModel.Gold, JSON.parse(storage.getItem('User_Guest')!).gold]).toEqual([0, '0']);
  center.userModel._isUserJoined = true;
  center.userModel.Gold = 7;
  expect([JSON.parse(storage.getItem('User_Guest')!).gold, heard.length]).toEqual(['0', 3]);
  eventCenter.targetOff(heard);
});

it('leaves nothing of an account after a logout', () => {
  const asked = vi.fn();
  eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, asked, asked);
  services.MainScene = { initialPage: COREPAGE.ParentsCenterPage };
  Object.assign(center.userModel, { _isUserJoined: true, ucId: 'u1', userToken: 'secret', _gold: 5 });
  UserCenter.Logout();
  expect([center.isUserLogin(), center.getUserType(), services.MainScene?.initialPage]).toEqual([
    false,
    3,
    0,
  ]);
  expect(JSON.stringify(Reflect.get(globalThis, 'userModel'))).not.toMatch(/secret|u1/);
  expect(asked).toHaveBeenCalledOnce();
  eventCenter.targetOff(asked);
  registered.MainScene = undefined;
});

it('goes to the login scene, once, also when another scene is on its way', async () => {
  const stage = new Stage();
  for (const name of ['Level', SceneName.LoginScene])
    director.defineScene(name, async () => ({ needs: [], build: () => [new Node('Canvas')] }));
  const launched: string[] = [];
  director.events.on('scene-launched', (name: string) => launched.push(name), launched);
  void SceneManager.Instance.gotoSceneByName('Level', null, false);
  UserCenter.Logout(false);
  UserCenter.Logout(false);
  await stage.advance(1);
  director.events.offOwner(launched);
  expect(launched.filter((name) => name !== 'Level')).toEqual([SceneName.LoginScene]);
  expect(director.sceneName).toBe(SceneName.LoginScene);
});

it('reports errors with the child’s situation, without keys, but not the end of a login', () => {
  const error = vi.spyOn(QZLog, 'error').mockImplementation(() => {});
  UserCenter.UpLoadKeywordLog(new Error('登录已过期'), 'somewhere');
  expect(error).not.toHaveBeenCalled();
  UserCenter.UpLoadKeywordLog(undefined, 'somewhere');
  const line = String(error.mock.lastCall?.[1]);
  expect(line).toContain('"isLogin":false,"isUserId":"","curRatingGrade":1');
  expect(line).toContain('"positioning":"somewhere"} error: ');
  expect(line).not.toMatch(new RegExp(`${deviceInfo.productKey}|${deviceInfo.productSecretKey}|productKey`));
});

it('explains the chapter of a level, and reports it once the game is back', async () => {
  const playVideo = vi.spyOn(ApiServiceManager, 'playVideo').mockResolvedValue();
  const report = vi.spyOn(ApiServiceManager, 'reportGuideStage').mockResolvedValue();
  const video = Object.assign(new CfgTeachingLevel(), { id: 3, name: '凑十', topicId: 64, url: 'video' });
  CfgTeachingLevels[3] = video;
  center.userModel._isUserJoined = true;
  const travel = { idx: 5, travelId: 5, gradeType: 2, gradeId: 1, chapterId: 64 };
  vi.spyOn(travelTable, 'getTravelByIdx').mockReturnValue(travel as never);
  center.playTeachVideo(5);
  expect([playVideo.mock.calls[0]?.slice(0, 2), report.mock.calls]).toEqual([['video', 1], []]);
  director.events.emit('show');
  director.events.emit('show');
  expect(report.mock.calls).toEqual([[0, 3, '凑十']]);
  delete CfgTeachingLevels[3];
});

it.each([
  ['once it has ended', () => eventCenter.emit(ALLEVENTENUM.VideoPlayFinished)],
  ['when it can’t be opened', (failed?: () => void) => failed?.()],
])('on iOS the music that gave way to a film comes back %s', (_, end) => {
  usePlatform({ os: 'ios' });
  let fail: (() => void) | undefined;
  vi.spyOn(ApiServiceManager, 'playVideo').mockImplementation(async (_url, _end, _opened, failed) => {
    fail = failed;
  });
  const music = AudioController.Instance;
  const [stop, resume] = [vi.spyOn(music, 'stopBackgroundMusic'), vi.spyOn(music, 'resumeBackgroundMusic')];
  playFilm('video');
  expect([stop.mock.calls.length, resume.mock.calls.length]).toEqual([1, 0]);
  end(fail);
  expect(resume).toHaveBeenCalledOnce();
});

it('goes on at once when a film can’t be opened', () => {
  vi.spyOn(ApiServiceManager, 'playVideo').mockImplementation(async (_url, _end, _opened, failed) =>
    failed?.(),
  );
  const goOn = vi.fn();
  tryPlayVideo(Object.assign(new CfgTeachingLevel(), { id: 3, url: 'video' }), goOn);
  director.events.emit('show');
  expect(goOn).toHaveBeenCalledOnce();
});

it('asks for the announcement only where one waits, and keeps the last one that had lines', async () => {
  const values = ['["第一行","第二行"]', '[]', 'no list', undefined];
  const ask = vi
    .spyOn(ClientConfigUtils, 'getCommonSingleValueByConfigKey')
    .mockImplementation((_key, _force, success, error) => {
      const value = values.shift();
      if (value) success(value as never);
      else error?.();
    });
  expect([await center.getUpdateTheAnnouncementConfigInfo(), ask.mock.calls]).toEqual([true, []]);
  storage.setItem('SHOW_ANNOUNCEMENT_CONTENT', '1');
  const answers: boolean[] = [];
  for (let i = 0; i < 4; i++) answers.push(await center.getUpdateTheAnnouncementConfigInfo());
  expect([answers, center.announcement]).toEqual([
    [true, false, false, false],
    ['第一行', '第二行'],
  ]);
});

it('tells each announcement until it has been read on this device', async () => {
  let value = '[]';
  vi.spyOn(ClientConfigUtils, 'getCommonSingleValueByConfigKey').mockImplementation((_key, _force, success) =>
    success(value as never),
  );
  const start = async (announcement: string) => {
    value = announcement;
    await noticeAnnouncement();
    return center.checkHaveUpdateAnnountement() !== '';
  };
  expect([await start('[]'), await start('["新的练习来了"]'), await start('["新的练习来了"]')]).toEqual([
    false,
    true,
    true,
  ]);
  hideAnnouncement();
  expect([await start('["新的练习来了"]'), await start('["新的地图"]')]).toEqual([false, true]);
});

it('takes no answer that comes after a newer one, or to another child', async () => {
  const taken: string[] = [];
  const ask = (answer: string) => {
    let come = () => {};
    const asked = new Promise<string>((resolve) => (come = () => resolve(answer)));
    const ended = inTurn('adverts', asked, (text) => taken.push(text));
    return () => {
      come();
      return ended;
    };
  };
  const [yesterdays, todays, others] = [ask('yesterday’s'), ask('today’s'), ask('another’s')];
  await todays();
  await yesterdays();
  beginSession();
  await others();
  expect(taken).toEqual(['today’s']);
});

it('makes the addresses of agreements and signed-in pages', () => {
  deviceInfo.applicationChannelName = 'a b c';
  const address = (type: number) => PrivacyUrlUtils.getPrivacyUrlByType(type);
  expect(address(PrivacyUrlType.childrenPolicy)).toMatch(
    /\/market\/agreement\?agreementKey=childrenPolicy&appChannel=ab c&appKey=.+&appVersion=.+&platform=adr$/,
  );
  expect(address(99)).toContain('agreementKey=userServiceAgreement&');
  expect(UCWebUtils.getUCWebUrl('http://a/?b=1', 'x')).toBe('http://a/?b=1&channelNo=x');
  expect(UCWebUtils.getChannelWebUrl('http://a/?channelNo=1', 'x')).toBe('http://a/?channelNo=1');
  center.userModel.userToken = 't+k';
  expect(UCWebUtils.getUCWebUrl('http://a/', 'x')).toMatch(
    /authToken=t\+k&packageName=com.veltrano.TuMiCalculate&targetUrl=http%3A%2F%2Fa%2F%3FchannelNo%3Dx$/,
  );
});

it.each([
  [{ kind: 'web', exportMode: 1 }, false, false, 'mainScene'],
  [{ kind: 'web', exportMode: 3 }, false, false, 'birdScene'],
  [{ kind: 'web', exportMode: 2 }, true, false, 'placement'],
  [{ kind: 'native' }, false, true, 'story'],
  [{ kind: 'native' }, true, true, 'mainScene'],
] as const)('leads on from the login scene: %o, story %s, placed %s', (platform, story, placed, route) => {
  usePlatform(platform);
  expect(routeAfterLogin(story, placed)).toBe(route);
});
