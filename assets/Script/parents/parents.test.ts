import { beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { director, Label } from '#engine';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { type CfgTeachingLevel, CfgTeachingLevels } from '../data/config/configs.ts';
import { ALLEVENTENUM, TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { Grade } from '../data/grades.ts';
import { PopupResPath } from '../data/paths.ts';
import { platform, usePlatform } from '../data/platform.ts';
import { registered, services } from '../data/services.ts';
import { childAt, pass, travelsOf } from '../home/testing/climber.ts';
import { PVETopicDataManager } from '../level/data/PVETopicDataManager.ts';
import type { StudyItem } from '../level/data/studyData.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { CalculateBridge } from '../net/host/CalculateBridge.ts';
import { tumi } from '../net/tumi.ts';
import { loadPopups, Parent } from '../user/settings/testing/parent.ts';
import { UserCenter } from '../user/UserCenter.ts';
import type { TeachingVideoList } from './lessons/TeachingVideoList.ts';
import { learningOf } from './page/learning.ts';
import type { Offer } from './page/offers.ts';
import type { PageParentsCenter } from './page/PageParentsCenter.ts';
import type { StudyReport } from './report/StudyReport.ts';
import { studyTotals } from './report/studyTotals.ts';

let parent: Parent;
let toasts: string[];
const views: unknown[] = [];

beforeAll(() =>
  loadPopups(
    PopupResPath.PageParentsCenter,
    PopupResPath.TeachingVideoList,
    PopupResPath.StudyReport,
    PopupResPath.PageBookPrint,
    PopupResPath.SettingPopup,
  ),
);
beforeEach(() => {
  registered.CompoundADManager = undefined;
  parent = new Parent();
  toasts = [];
  views.length = 0;
  vi.spyOn(ToastManager.Instance, 'showToast').mockImplementation(async (text) => void toasts.push(text));
  vi.spyOn(tumi.sensors, 'trackEvent').mockImplementation((event, properties) => {
    if (event === '$AppViewScreen') views.push(properties?.custom_state);
  });
});
const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);

describe('the study report', () => {
  const item = (correct: number, wrong: number, timeCost = 0): StudyItem => ({
    travelId: 1,
    gradeType: 1,
    gradeId: 1,
    correctQuestionNumber: correct,
    incorrectQuestionNumber: wrong,
    timeCost,
  });

  test.each([
    [[item(7, 3, 59)], { correct: 7, rate: 70, minutes: 0, seconds: 59 }],
    [[item(1, 1, 100), item(1, 0, 25.7)], { correct: 2, rate: 66, minutes: 2, seconds: 5 }],
    [[item(1, 0, 3725)], { correct: 1, rate: 100, minutes: 62, seconds: 5 }],
    [[item(0, 5)], { correct: 0, rate: 0, minutes: 0, seconds: 0 }],
    [[], { correct: 0, rate: 0, minutes: 0, seconds: 0 }],
  ])('sums up %j', (items, totals) => {
    expect(studyTotals(items)).toEqual(totals);
  });

  it('tells of one knowledge point, once, and leads on from the treasure box, also right after it was shared', async () => {
    const progress = childAt(Grade.PrimarySchool1, 3);
    const last = travelsOf(Grade.PrimarySchool1)[2]!;
    progress.standAt(last.idx);
    vi.spyOn(CalculateBridge.Instance, 'getSingleAdContent').mockImplementation((_key, give) =>
      give({ configValue: { value: '101,80,60' } } as never),
    );
    PVETopicDataManager.Instance.checkStudyReport(last);
    const report = await parent.open<StudyReport>(PopupResPath.StudyReport, 'StudyReport');
    const rows = report.knowledgePointContent.children.filter(({ active }) => active);
    expect([report.passTravels.text, report.correctRateLabel.text, rows.length]).toEqual([
      '坚持练习口算3关',
      '100',
      1,
    ]);
    expect(report.level.picture).toBe('Texture/study/badge-2');
    expect(PVETopicDataManager.Instance.studyReport).toEqual([]);
    report.isFromBoxAutoPopup = true;
    report.prepareShare();
    expect(report.btnBack.active).toBe(false);
    director.events.emit('show');
    await parent.stage.tap('btnBack');
    expect([isOpen('StudyReport'), progress.CurrentLevel]).toEqual([false, last.idx + 1]);
  });
});

test('what a child can do and should practise comes from what it has played', () => {
  const progress = childAt(Grade.PrimarySchool1, 5);
  expect(learningOf([], PVETopicDataManager.Instance)).toBeUndefined();
  progress.getPlayData(travelsOf(Grade.PrimarySchool1)[0]!.idx)!.incorrectQuestionNumber = 10;
  pass(progress, travelsOf(Grade.PrimarySchool1)[5]!, 1);
  const learning = learningOf(progress.playerTravelDatas.values(), PVETopicDataManager.Instance)!;
  expect(learning).toMatchObject({ correct: 60, rate: 85, minutes: 2 });
  expect(learning.points).toEqual([
    { name: '10以内数的大小', rate: 100, needsPractice: false },
    { name: '10以内数的顺序', rate: 75, needsPractice: true },
  ]);
  const review = travelsOf(Grade.PrimarySchool3).find(({ chapterName }) => chapterName === '几十乘几十烟花')!;
  pass(progress, review, 1);
  const [latest] = learningOf(progress.playerTravelDatas.values(), PVETopicDataManager.Instance)!.points;
  expect(latest!.name).toBe('口算两位数乘整十数');
});

describe('the parents’ page', () => {
  const open = () => parent.open<PageParentsCenter>(PopupResPath.PageParentsCenter, 'PageParentsCenter');

  it('asks a guest to log in, and opens the workbooks only after a login', async () => {
    const login = vi.fn();
    eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, login, parent);
    const page = await open();
    expect([page.LoginBtn.active, page.LoginedNode.active]).toEqual([true, false]);
    await parent.stage.tap('BookPrint');
    eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, 'Cancel');
    parent.logIn();
    eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, 'WeChatLoginSuccess');
    eventCenter.emit(TumiCustomEvent.OnUserNecessaryDataPrepared);
    await parent.stage.advance(0.2);
    expect([login.mock.calls.length, isOpen('PageBookPrint')]).toEqual([1, false]);
    expect([page.LoginBtn.active, page.UserDesc_label.text]).toEqual([false, '学号:child']);
    await parent.stage.tap('CopyNumberBtn');
    expect(toasts).toEqual(['复制学号成功']);
    eventCenter.targetOff(parent);
  });

  it('on iOS opens the settings for a parent only', async () => {
    const { os } = platform;
    usePlatform({ os: 'ios' });
    await open();
    await parent.stage.tap('SettingBtn');
    await parent.answerGate(false);
    expect(isOpen('SettingPopup')).toBe(false);
    await parent.stage.tap('SettingBtn');
    await parent.answerGate();
    await parent.stage.until(() => isOpen('SettingPopup'));
    usePlatform({ os });
  });

  it('turns its banners, and follows one tap a second', async () => {
    const offer = (adId: string): Offer => ({
      adId,
      name: adId,
      imageUrl: '',
      hasADReaded: () => false,
      saveAdLocalData: () => {},
      enable: () => true,
    });
    const follow = vi.fn();
    services.ADService = {
      getAdConfigInfo: async () => null,
      getEffectADsConfigInfo: async () => [],
      handleAdBussiness: follow,
    } as never;
    const banners = ['a', 'b', 'c'].map(offer);
    services.CompoundADManager = {
      getGZHADModel: () => null,
      getBannerADModels: () => banners,
      getLinkCourseADModel: () => [offer('course')],
      getVideoADModels: () => null,
      curentSignActivityID: () => undefined,
      hasUnCheckSign: () => false,
    } as never;
    const page = await open();
    eventCenter.emit('compoundADDataRefresh');
    await parent.stage.advance(0.1);
    expect([page.pageView.pages.length, page.linkCourseModule.active, page.videoModule.active]).toEqual([
      3,
      true,
      false,
    ]);
    views.length = 0;
    await parent.stage.advance(9.2);
    expect(views).toEqual(['b', 'c', 'a']);
    const [banner] = page.pageView.pages;
    await parent.stage.tap(banner!);
    await parent.stage.tap(banner!);
    expect(follow).toHaveBeenCalledTimes(1);
    await parent.stage.advance(1);
    await parent.stage.tap(banner!);
    expect(follow).toHaveBeenCalledTimes(2);
  });
});

describe('the films', () => {
  const film = (id: number, topicId: number): CfgTeachingLevel => ({
    id,
    name: `得数是100的两位数加两位数${id}`,
    topicId,
    url: 'films/a.mp4',
    allTime: 30,
    pauseTimes: [],
    coverTime: 0,
    cover: '',
  });
  const open = () => parent.open<TeachingVideoList>(PopupResPath.TeachingVideoList, 'TeachingVideoList');
  const levels = () => travelsOf(Grade.PrimarySchool2);

  beforeEach(() => {
    for (const id of Object.keys(CfgTeachingLevels)) delete CfgTeachingLevels[Number(id)];
    for (let i = 0; i < 7; i++) CfgTeachingLevels[i + 1] = film(i + 1, levels()[i]!.chapterId);
    CfgTeachingLevels[8] = film(8, -1);
    childAt(Grade.PrimarySchool1, 1);
  });

  it('stand under their grades; an empty grade says so', async () => {
    const list = await open();
    expect([...list.data].map(([key, films]) => [key, films.length])).toEqual([
      ['1_1', 0],
      ['2_1', 0],
      ['2_2', 7],
      ['2_3', 0],
    ]);
    const title = () =>
      list.listNode.children[0]!.getChildByName('title')!.getComponent('Label') as never as { text: string };
    expect([list.listNode.children.length, title().text]).toEqual([7, '得数是100的两位数加...']);
    await parent.stage.tap(list.toggleContainer.toggles[3]!.node);
    expect([list.lvDouSad.active, list.scrollView.node.active]).toEqual([true, false]);
    await parent.stage.tap(list.toggleContainer.toggles[2]!.node);
    expect(list.lvDouSad.active).toBe(false);
  });

  it('stand under the grades that iOS has', async () => {
    const { os } = platform;
    usePlatform({ os: 'ios' });
    const { toggleContainer } = await open();
    usePlatform({ os });
    const tabs = toggleContainer.toggles.filter(({ node }) => node.active);
    const names = tabs.map(({ node }) => node.getChildByName('Name')!.getComponent(Label)!.text);
    expect(names).toEqual(['一年级', '二年级']);
  });

  it('lead to their level and back to the same film, until the list is left', async () => {
    const entered = vi.fn();
    eventCenter.on(ALLEVENTENUM.ClickPageHomeNewLevelButton, entered, parent);
    const { userModel } = UserCenter.Instance;
    await open();
    await parent.stage.tap('Practice');
    expect(entered.mock.calls).toEqual([[levels().at(userModel.isTeachingVideoId - 1)]]);
    PopupManager.Instance.closeAllPopup();
    userModel.isTeachingVideoId = 5;
    const again = await open();
    expect([again.positioning, again.scrollView.offset.y]).toEqual([4, 337]);
    await parent.stage.tap('BackBtn');
    expect([userModel.isTeachingVideoIng, userModel.isTeachingVideoId]).toEqual([false, -1]);
    eventCenter.targetOff(parent);
  });

  it('count as seen when the game is back, for a child with an account', async () => {
    const seen = vi.spyOn(ApiServiceManager, 'reportGuideStage').mockResolvedValue();
    await open();
    await parent.stage.tap('play');
    director.events.emit('show');
    expect(seen).not.toHaveBeenCalled();
    parent.logIn();
    await parent.stage.tap('play');
    director.events.emit('show');
    director.events.emit('show');
    expect(seen).toHaveBeenCalledTimes(1);
  });
});
