import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ratingTopics, travelRows } from '#curriculum';
import type { RatingConfigRow, RatingTopicRow } from '#curriculum/rows';
import { titleRows } from '#curriculum/titles';
import { assets, director, Node, Sprite } from '#engine';
import { storage } from '#engine/storage';
import { ChineseVoice } from '#engine/testing/ChineseVoice';
import { delayFiles } from '#engine/testing/delayFiles';
import { Stage } from '#engine/testing/stage';
import scene from '../../../Scene/RatingTestScene.tsx';
import { sceneOf } from '../../../Scene/sceneOf.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { KEYBOARD } from '../../data/questions/keys.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { silence } from '../../data/testing/silence.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { TopicState } from '../../level/play/Asked.ts';
import { answerQuestion } from '../../level/testing/answerQuestion.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { Blank } from '../../question/frame/cells/Blank.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import type { ChoiceView } from '../../question/views/choosing/ChoiceView.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { RatingManagerV2 } from '../RatingManagerV2.ts';
import { RatingTestGameController } from './RatingTestGameController.ts';
import { RatingTestModel, Term } from './RatingTestModel.ts';

const GRADE = { gradeType: 2, gradeId: 1 };
const travels = travelRows().filter((row) => row.gradeType === 2 && row.gradeId === 1);
const [first, other] = [travels[0]!, travels.find((row) => row.unitId !== travels[0]!.unitId)!];

const rows: RatingConfigRow[] = [first, other].map((travel) => ({ ...travel, term: Term.First }));
const questionsOf = (row: RatingConfigRow, count: number): RatingTopicRow[] =>
  Array.from({ length: count }, (_, i) => ({
    ...row,
    topicId: row.knowledgePointId * 100 + i,
    topic: `${i}+1=?`,
    answer: `${i + 1}`,
    typeId: 1,
    typeName: '口算填空',
    chapterId: first.chapterId,
    chapterName: first.chapterName,
    titleId: first.titleId,
    standardTime: 10,
    meanInterval: '0.45,0.55,0.95',
  }));

let stage: Stage;
let bank: RatingTopicRow[] = [];
let save: (body: object) => Promise<unknown>;

const controller = () => director.scene!.getComponentInChildren(RatingTestGameController)!;
const open = () => !controller().clickLock && !controller().asked.at(-1)?.state;

async function begin(gradeType = GRADE.gradeType): Promise<void> {
  await RatingTestModel.Instance.init(gradeType, GRADE.gradeId, Term.First);
  director.launch(SceneName.RatingTestScene, sceneOf(scene).build());
}

async function answer(isRight: boolean): Promise<void> {
  await stage.until(open, 10);
  const number = Number(controller().currentTopic!.answer) + (isRight ? 0 : 1);
  for (const digit of String(number)) controller().receiveEvent(KEYBOARD.NUM, digit);
  await stage.advance(0.1);
}

/** A question of each type that a test may ask, ten at a time. */
function everyType(): [types: string, questions: RatingTopicRow[]][] {
  const all = [ratingTopics(1, 1), ...[1, 2, 3].map((grade) => ratingTopics(2, grade))].flat();
  const questions = [...new Map(all.map((row) => [row.typeId, row])).values()];
  return Array.from({ length: Math.ceil(questions.length / 10) }, (_, i) => {
    const ten = questions.slice(10 * i, 10 * i + 10);
    return [ten.map(({ typeId }) => typeId).join(), ten];
  });
}

const isMarked = (question: Node) =>
  [...question.walk()].some((part) => {
    const looks = [part.getComponent(Sprite)?.picture, part.getComponent(Blank)?.verdict];
    return part.activeInHierarchy && looks.some((look) => /right|wrong/.test(`${look}`));
  });

beforeEach(async () => {
  silence();
  vi.spyOn(console, 'log').mockReturnValue();
  storage.clear();
  await loadFormulaElements();
  const { resLoader } = SceneManager.Instance;
  const prefabs = [PopupResPath.TestReportNewPopup, PopupResPath.Dialog, PopupResPath.NetworkPopup];
  await Promise.all([
    ...sceneOf(scene).needs.map((path) => assets.load(path)),
    ...['Prefabs/TopicViews/TopicView_across', 'Prefabs/LoadingView', ...prefabs].map((path) =>
      resLoader.load(path),
    ),
  ]);
  director.defineScene(SceneName.MainScene, async () => ({ build: () => [new Node('Canvas')], needs: [] }));
  save = async () => undefined;
  const sendRequest = async (endpoint: unknown, body: object = {}) => {
    if (endpoint === HttpAPI.getRatingConfigData) return rows;
    if (endpoint === HttpAPI.getRatingTopicData) return bank;
    if (endpoint === HttpAPI.saveOrUpdateRatingData) return save(body);
    return undefined;
  };
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  UIManager.Instance.clearAllLayerView();
  stage = new Stage();
  PVETopicDataManager.Instance.analysisTravelData(travelRows());
  PVETopicDataManager.Instance.parseTitleData(titleRows());
  UserCenter.Instance.init();
  const child = UserCenter.Instance.userModel;
  child.pveModel = new PVEModel();
  child.pveModel.CurrentLevel = 1;
  RatingManagerV2.Instance.topics.clear();
  await RatingManagerV2.Instance.init();
});

afterEach(() => {
  UserCenter.Instance.userModel._isUserJoined = false;
});

describe('the placement test', () => {
  it('asks ten questions, one try each, and the child begins where it found out', async () => {
    bank = questionsOf(rows[0]!, 12);
    await begin();
    controller().skipTopic();
    await answer(true);
    await answer(false);
    await stage.until(open, 10);
    controller().skipTopic();
    controller().skipTopic();
    await stage.until(() => controller().asked.length === 4);
    controller().skipTopic();
    while (controller().asked.length < 10) await answer(true);
    await stage.until(() => UIManager.Instance.hasView('TestReportNewPopup'), 10);
    const states = controller().asked.map(({ state }) => state);
    const solved = Array(7).fill(TopicState.Correct);
    expect(states).toEqual([TopicState.Correct, TopicState.Missed, TopicState.Error, ...solved]);
    expect(controller().skipNum).toBe(1);
    await stage.advance(1.2);
    const place = UserCenter.Instance.userModel.pveModel!.CurrentLevel;
    expect(travelTable.getTravelByIdx(place)!.knowledgePointId).toBe(rows[0]!.knowledgePointId);
    expect(UserCenter.Instance.userModel.hasRatingDataV2).toBe(true);
    await stage.tap('ButtonOK');
    await stage.until(() => director.sceneName === SceneName.MainScene, 10);
  });

  it.each([
    ['school child hears the first task', 2, 1],
    ['preschooler hears every new task', 1, 2],
  ])('a %s, once its question stands', async (_, gradeType, heard) => {
    const voice = new ChineseVoice();
    const tasks = titleRows().slice(0, 2);
    bank = questionsOf(rows[0]!, 2).map((row, i) => ({ ...row, titleId: tasks[i]!.titleId }));
    await begin(gradeType);
    const { talk } = controller().frame;
    await stage.advance(2.9);
    expect(talk.node.active).toBe(false);
    const said = () => voice.said.map(({ text }) => text).filter((text) => text.trim());
    const shown: string[] = [];
    for (let nth = 1; nth <= 2; nth++) {
      await stage.until(() => controller().asked.length === nth && open(), 10);
      await stage.advance(0.1);
      const { titleId } = controller().currentTopic!;
      shown.push(tasks.find((task) => task.titleId === titleId)!.name);
      expect(talk.label.text.replace('\n', '')).toBe(shown.at(-1));
      expect(said()).toEqual(shown.slice(0, heard));
      await answer(true);
    }
  });

  it.each(everyType())('does not tell whether an answer was right: types %s', async (_, questions) => {
    bank = questions.map((row) => ({ ...row, knowledgePointId: first.knowledgePointId }));
    await begin();
    const told: number[] = [];
    for (let nth = 1; nth <= questions.length; nth++) {
      await stage.until(() => controller().asked.length === nth && open(), 10);
      await answerQuestion(stage, controller(), false);
      await stage.until(() => controller().asked.at(-1)!.state);
      await stage.advance(0.1);
      if (isMarked(controller().PVEGameTopic_component!.node)) told.push(controller().currentTopicType);
    }
    expect(told).toEqual([]);
  });

  it('an impatient child that taps a card again and again answers no question unseen', async () => {
    bank = ratingTopics(1, 1)
      .filter(({ typeId }) => typeId === 61)
      .map((row) => ({ ...row, knowledgePointId: first.knowledgePointId }));
    await begin(1);
    await stage.until(open, 10);
    const card = (controller().PVEGameTopic_component as ChoiceView).options[0]!.node.worldPosition;
    await stage.tap(card);
    await stage.until(() => controller().asked.length === 2, 10);
    for (let taps = 0; taps < 3; taps++) {
      await stage.tap(card);
      await stage.advance(0.1);
    }
    expect(controller().asked[1]!.state).toBeFalsy();
    await stage.advance(1);
    await stage.tap(card);
    expect(controller().asked[1]!.state).toBeTruthy();
  });

  it('ends early when there is nothing more to ask', async () => {
    bank = questionsOf(rows[0]!, 3);
    await begin();
    for (let i = 0; i < 3; i++) await answer(true);
    await stage.until(() => UIManager.Instance.hasView('TestReportNewPopup'), 10);
  });

  it('leads back to the map when there is nothing to ask at all', async () => {
    bank = [];
    await begin();
    await stage.until(() => UIManager.Instance.hasView('Dialog'), 10);
    await stage.advance(0.5);
    await stage.tap('btn_positive');
    await stage.until(() => director.sceneName === SceneName.MainScene, 10);
  });
});

describe('the start point of an account', () => {
  it('is never put in place of one that could not be read', async () => {
    const saved = vi.fn(async () => undefined);
    save = saved;
    const center = UserCenter.Instance;
    center.userModel._isUserJoined = true;
    center.userModel.hasRatingDataV2 = false;
    center.failedLoads.set('placement', 'no network');
    await RatingManagerV2.Instance.saveDefaultStart();
    expect(saved).not.toHaveBeenCalled();
    center.failedLoads.delete('placement');
    await RatingManagerV2.Instance.saveDefaultStart();
    expect(saved).toHaveBeenCalledWith({ travelId: first.travelId, ...GRADE });
  });

  it('is what the test has found, though the line is gone from the last answer on', async () => {
    const child = UserCenter.Instance.userModel;
    Object.assign(child, { _isUserJoined: true, ucId: 'child' });
    bank = questionsOf(rows[1]!, 12);
    let told: object | null = null;
    save = async (body) => {
      if (!told) throw new Error('no network');
      told = body;
    };
    delayFiles((path) => path === PopupResPath.TestReportNewPopup);
    await begin();
    for (let nth = 1; nth <= 10; nth++) {
      await stage.until(() => controller().asked.length === nth, 10);
      await answer(true);
    }
    const placeOf = () => travelTable.getTravelByIdx(child.pveModel!.CurrentLevel)!.knowledgePointId;
    expect(placeOf()).toBe(rows[1]!.knowledgePointId);
    await stage.until(() => director.sceneName === SceneName.MainScene, 20);
    await UserCenter.Instance.requestUserLevelInfo();
    expect([placeOf(), child.curRatingStartLevel]).toEqual([rows[1]!.knowledgePointId, rows[1]!.travelId]);
    told = {};
    director.events.emit('online');
    await stage.until(() => told && 'travelId' in told);
    expect(told).toEqual({ ...GRADE, travelId: rows[1]!.travelId });
    vi.restoreAllMocks();
  });
});
