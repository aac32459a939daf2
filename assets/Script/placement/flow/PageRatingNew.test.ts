import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ratingRows, travelRows } from '#curriculum';
import { director, Node, Toggle } from '#engine';
import { storage } from '#engine/storage';
import { ChineseVoice } from '#engine/testing/ChineseVoice';
import { delayFiles } from '#engine/testing/delayFiles';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import page from '../../../resources/Prefabs/Rating/PageRatingNew.tsx';
import { EnumEventType, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { completeSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { RatingManagerV2 } from '../RatingManagerV2.ts';
import { RatingTestModel, Term } from '../test/RatingTestModel.ts';
import { PageRatingNew } from './PageRatingNew.ts';

defineResources();
let stage: Stage;
let voice: ChineseVoice;

beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  storage.clear();
  voice = new ChineseVoice();
  const sendRequest = async (endpoint: unknown) =>
    endpoint === HttpAPI.getRatingConfigData ? ratingRows() : undefined;
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  stage = new Stage();
  PVETopicDataManager.Instance.analysisTravelData(travelRows());
  UserCenter.Instance.init();
  completeSession();
  // As after a start without a network: the page asks for the grades itself.
  RatingManagerV2.Instance.levelRating = [];
  PageRatingNew.isFirstRating = true;
  stage.show(page);
  await stage.advance(0.1);
});

afterEach(() => vi.unstubAllGlobals());

const current = () => stage.find('PageRatingNew').getComponent(PageRatingNew)!.currentPage;

it('a server without grades is asked again, until somebody has enough of it', async () => {
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: async () => undefined });
  RatingManagerV2.Instance.levelRating = [];
  const page = stage.find('PageRatingNew').getComponent(PageRatingNew)!;
  const grades = () => page.gradeContainer.children.length;
  page.initGradeAndTermList();
  page.onTapContinue();
  for (const answer of ['Retry', 'Backup']) {
    await stage.until(() => stage.canvas.getChildByName('PopupLayer/NetworkPopup'));
    await stage.advance(0.6);
    await stage.tap(answer);
  }
  await stage.until(() => page.exitPopup.active);
  expect(grades()).toBe(0);
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: async () => ratingRows() });
  page.onTapContinue();
  await stage.until(grades);
});

it('the choices are there again when the child comes back to them', async () => {
  await stage.tap('ButtonStart');
  await stage.advance(1);
  await stage.tap('RatingGradeItemNew');
  await stage.tap('ChooseGrade/bg-bottom/ButtonOK');
  await stage.until(() => current() === 'Encourage');
  await stage.tap('btn-return');
  await stage.advance(1);
  const tray = stage.find('ChooseGrade/bg-bottom');
  expect([current(), tray.opacity]).toEqual(['ChooseGrade', 255]);
});

it('a login that ends late takes nobody back', async () => {
  await stage.tap('ButtonLogin');
  await stage.tap('ButtonStart');
  await stage.advance(1);
  await stage.tap('RatingGradeItemNew');
  await stage.tap('ChooseGrade/bg-bottom/ButtonOK');
  await stage.until(() => current() === 'ChooseStartPoint');
  eventCenter.emit(TumiCustomEvent.OnLoginProcessComplete);
  expect(current()).toBe('ChooseStartPoint');
});

it('the kindergarten is chosen anywhere on its wide plate', async () => {
  await stage.tap('ButtonStart');
  await stage.advance(1);
  const { x, y, width, height } = stage.find('RatingGradeItemNew/Plate').boxInWorld;
  const chosen = stage.find('RatingGradeItemNew').getComponent(Toggle)!;
  for (const part of [0.1, 0.5, 0.9]) {
    chosen.isChecked = false;
    await stage.tap({ x: x + width * part, y: y + height / 2 });
    expect([part, chosen.isChecked]).toEqual([part, true]);
    await stage.advance(0.5);
  }
});

it('whatever the bean says is heard to its end before it goes on', async () => {
  const whole = () => voice.said.filter(({ isCut }) => !isCut).map(({ text }) => text);
  await stage.until(() => current() === 'ChooseGrade');
  await stage.advance(3);
  await stage.tap('RatingGradeItemNew');
  await stage.tap('ChooseGrade/bg-bottom/ButtonOK');
  await stage.until(() => current() === 'ChooseStartPoint');
  expect(whole().slice(0, 4)).toEqual([
    '嗨，我是绿豆！见到你很开心！',
    '请做个自我介绍吧！',
    '你现在上几年级呢？',
    '嗯嗯，我记住啦！',
  ]);
});

it('who goes on sooner hears no more of the greeting', async () => {
  await stage.tap('ButtonStart');
  await stage.advance(10);
  expect([current(), voice.said.map(({ text }) => text).slice(1)]).toEqual([
    'ChooseGrade',
    ['你现在上几年级呢？'],
  ]);
});

it('the last page leads on also where its overlay does not come', async () => {
  delayFiles((path) => path.endsWith('LoadingViewRatingTest'));
  UserCenter.Instance.userModel.isFirstLogin = false;
  director.defineScene(SceneName.RatingTestScene, async () => ({
    build: () => [new Node('Canvas')],
    needs: [],
  }));
  await stage.tap('ButtonStart');
  await stage.advance(1);
  await stage.tap('RatingGradeItemNew');
  await stage.tap('ChooseGrade/bg-bottom/ButtonOK');
  await stage.until(() => current() === 'ChooseStartPoint');
  await stage.advance(1);
  await stage.tap('ButtonRatingTest');
  await stage.tap('ChooseStartPoint/bg-bottom/ButtonOK');
  await stage.until(() => director.sceneName === SceneName.RatingTestScene);
  vi.restoreAllMocks();
});

it('a child whose test does not come begins with the grade that it has chosen', async () => {
  services.PlayerGuideDataManager = { ReportPlayerGuideData: () => {} } as never;
  await RatingTestModel.Instance.init(2, 3, Term.Second);
  eventCenter.emit(EnumEventType.SCENE_FAILED, SceneName.RatingTestScene, () => {});
  const { curRatingGrade, curRatingStartLevel } = UserCenter.Instance.userModel;
  const [first] = RatingManagerV2.Instance.getRatingKnowledgeInfoList(2, 3, Term.Second);
  expect([curRatingGrade, curRatingStartLevel]).toEqual([3, first!.travelId]);
});
