import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { Random } from '#curriculum/random';
import { Sprite } from '#engine';
import { assetsIn } from '#engine/jsx/Prefab';
import { delayFiles } from '#engine/testing/delayFiles';
import { Stage } from '#engine/testing/stage';
import prefab from '../../../resources/Prefabs/Popup/PVEBattlePopup.tsx';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { LevelType } from '../../data/levels.ts';
import { PopupResPath } from '../../data/paths.ts';
import { registered, services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { setRandomSource } from '../../data/tools/random.ts';
import { PVEResultView } from '../../level/result/PVEResultView.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPTopicCreateManager } from '../questions/PVPTopicCreateManager.ts';
import { answer, canAnswer, loadBattles, openMonsterBattle } from '../testing/playBattle.ts';
import { saveMonsterBattle, starsFor } from './kingLevel.ts';
import type { PVEBattlePopup } from './PVEBattlePopup.ts';
import { RobotManWarfarePopup } from './RobotManWarfarePopup.ts';

const QUESTIONS = Array.from({ length: 10 }, (_, i) => ({
  topicId: i + 1,
  topic: `${i}+1=?`,
  answer: `${i + 1}`,
  wrongAnswer: `${i},${i + 2},${i + 3}`,
  typeId: 1,
}));

let stage: Stage;
let questions: object[];

beforeAll(async () => {
  travelTable.analysisTravelData(travelRows());
  await loadBattles();
});
beforeEach(() => {
  for (const level of ['log', 'debug', 'info'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playBackgroundMusic').mockResolvedValue();
  const random = new Random('monsters');
  setRandomSource(() => random.next());
  questions = QUESTIONS;
  const sendRequest = async (endpoint: unknown) =>
    endpoint === HttpAPI.getPVPKingLevelTopicData ? questions : undefined;
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  UIManager.Instance.clearAllLayerView();
  stage = new Stage();
  UserCenter.Instance.init();
  UserCenter.Instance.userModel.pveModel = new PVEModel();
  PVPTopicCreateManager.Instance.currentTravel = travelTable.getTravelByIdx(60);
  PVPTopicCreateManager.Instance.AIAnswerSpeed = 6;
});
afterEach(() => {
  setRandomSource();
  vi.restoreAllMocks();
});

const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);
const health = ({ BeanMonster, AIMonster }: PVEBattlePopup) => [
  BeanMonster.CurBloodValue,
  AIMonster.CurBloodValue,
];
const kingLevel = ({ CurrentKnowledgePoint }: PVEBattlePopup) =>
  UserCenter.Instance.userModel.kingLevelData.get(CurrentKnowledgePoint);

/** The opponents answer when a test says so. */
async function begin(): Promise<PVEBattlePopup> {
  const battle = await openMonsterBattle(stage);
  hush(battle);
  return battle;
}

function hush({ AIMonster }: PVEBattlePopup): void {
  AIMonster.baseDoTopicSpeed = 1000;
  AIMonster.updateCurData();
}

async function nextCards(battle: PVEBattlePopup): Promise<void> {
  await stage.until(() => canAnswer(battle));
  hush(battle);
}

it('sends the next opponent for a beaten one, and hurts a bean that is slower, late, or wrong twice', async () => {
  const battle = await begin();
  expect([battle.CountDown, health(battle)]).toEqual([11, [100, 10]]);
  await answer(stage, battle, true);
  await nextCards(battle);
  expect([battle.AICurIndex, health(battle)]).toEqual([2, [100, 10]]);

  battle.AIMonster.eventSend(true);
  await nextCards(battle);
  await answer(stage, battle, false);
  await nextCards(battle);
  expect(health(battle)).toEqual([90, 10]);
  await answer(stage, battle, false);
  await nextCards(battle);
  expect([battle.AICurIndex, health(battle), battle.PlayerErrorNum]).toEqual([2, [80, 10], 1]);

  battle.AIMonster.eventSend(false);
  battle.AIMonster.eventSend(false);
  await stage.until(() => battle.AICurIndex === 3);
  await nextCards(battle);
  expect(health(battle)).toEqual([80, 10]);

  await stage.until(() => battle.pause, battle.CountDown + 1);
  await nextCards(battle);
  expect([battle.AICurIndex, health(battle), battle.PlayerErrorNum]).toEqual([4, [70, 10], 2]);
});

it('ends with a boss who grows strong when it is beaten twice, whatever beats it', async () => {
  const battle = await begin();
  battle.AICurIndex = 5;
  await answer(stage, battle, true);
  await nextCards(battle);
  const boss = battle.AIMonster;
  expect([battle.AICurIndex, boss.Name, health(battle)]).toEqual([6, 'boss', [100, 50]]);

  await answer(stage, battle, true);
  await nextCards(battle);
  boss.eventSend(false);
  boss.eventSend(false);
  await stage.until(() => battle.pause);
  await nextCards(battle);
  expect([boss.Name, health(battle)]).toEqual(['boss_max', [100, 30]]);

  boss.eventSend(false);
  expect(boss.weather.cloud!.node.active).toBe(true);
  boss.eventSend(true);
  await stage.until(() => battle.BeanMonster.MonsterSkeleton.animation === 'ld_hurt_boss');
  await nextCards(battle);
  expect(boss.weather.cloud!.node.active).toBe(false);
  for (let left = 3; left > 0; left--) {
    await answer(stage, battle, true);
    if (left > 1) await nextCards(battle);
  }
  // The boss falls: whoever wants out now would lose the victory.
  await stage.until(() => boss.CurBloodValue === 0);
  await stage.tap('BackBtn');
  await stage.advance(0.2);
  expect([isOpen('Dialog'), isOpen('PVEResultView')]).toEqual([false, false]);
  // Nor does it matter when the game is closed now.
  expect(kingLevel(battle)).toMatchObject({ star: 3, correctQuestionNumber: 5 });
  await stage.until(() => isOpen('PVEResultView'));
  // The bean is in the result now.
  expect(battle.BeanMonster.node.opacity).toBe(0);
  await stage.until(() => !isOpen('PVEBattlePopup'), 4);
});

/** On a phone 3 mm are 34. */
it.each([
  ['⛵⛵⛵⛵⛵⛵⛵⛵⛵⛵?', '10', 1, 10, 55],
  ['5=2+?', '3', 1058, 7, 55],
  ['10=9+?', '1', 1058, 19, 34],
  ['4+6=?', '10', 1058, 10, 34],
])(
  'shows preschoolers things that stand apart, large enough to be counted: %s',
  async (topic, right, typeId, count, least) => {
    questions = [{ topicId: 1, topic, answer: right, wrongAnswer: '7,8', typeId }];
    const battle = await begin();
    const view = battle.topics.Topic_component!;
    const things = [...view.node.walk()].filter(({ name }) => name === 'Thing');
    const boxes = [...things, view.answerNodeArr[0]!].map(({ boxInWorld }) => boxInWorld);
    const touching = boxes.filter((a, i) =>
      boxes.some(
        (b, j) =>
          i < j && a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height,
      ),
    );
    expect([things.length, touching]).toEqual([count, []]);
    // They came with the battle: the network may have gone since.
    const pictures = things.map((thing) => thing.getComponent(Sprite)!.picture);
    expect([...assetsIn(prefab)]).toEqual(expect.arrayContaining(pictures));
    expect(Math.min(...boxes.map(({ width }) => width))).toBeGreaterThan(least);
    await answer(stage, battle, true);
    await stage.until(() => isOpen('PVEResultView'));
  },
);

it('asks who is stronger when all questions are answered, and keeps the stars of a loser too', async () => {
  questions = QUESTIONS.slice(0, 2);
  const battle = await begin();
  battle.AICurIndex = 5;
  await answer(stage, battle, true);
  await nextCards(battle);
  void battle.BeanMonster.beattack(70);
  await stage.advance(1);
  const result = vi.spyOn(PVEResultView.prototype, 'initUI');
  await answer(stage, battle, true);
  await stage.until(() => isOpen('PVEResultView'));
  expect(health(battle)).toEqual([30, 40]);
  expect(result.mock.calls[0]).toMatchObject([
    false,
    { correctRate: 0, starNumber: 0, comboAllCount: 2 },
    LevelType.PVEBattle,
  ]);
  expect(kingLevel(battle)?.star).toBe(1);
});

it('is fought on where the next opponent does not come', async () => {
  delayFiles((path) => path.endsWith('LittleMonsterGreen'));
  const battle = await begin();
  await answer(stage, battle, true);
  await nextCards(battle);
  expect([battle.AICurIndex, health(battle)]).toEqual([2, [100, 10]]);
});

it('ends with the bean, and another battle can follow at once', async () => {
  const checkFlamePopup = vi.fn();
  services.MainScene = { Instance: { checkFlamePopup } } as never;
  const battle = await begin();
  void battle.BeanMonster.beattack(90);
  battle.AIMonster.eventSend(true);
  await stage.until(() => isOpen('PVEResultView'));
  expect(health(battle)).toEqual([0, 10]);
  await stage.until(() => stage.find('RightBtn').activeInHierarchy);
  await stage.tap('RightBtn');
  await stage.advance(5);
  expect([battle.isValid, isOpen('PVEBattlePopup'), isOpen('PVEResultView')]).toEqual([false, true, false]);
  // The streak would lie over the new battle.
  expect(checkFlamePopup).not.toHaveBeenCalled();
  registered.MainScene = undefined;
});

it('decides nothing any more once it is left', async () => {
  const left = await begin();
  void left.BeanMonster.beattack(90);
  await stage.advance(2);
  left.AIMonster.eventSend(true);
  await stage.until(() => left.BeanMonster.CurBloodValue === 0);
  left.close();
  const battle = await begin();
  await stage.advance(1);
  await answer(stage, battle, true);
  await stage.until(() => battle.AICurIndex === 2);
  await nextCards(battle);
  expect(isOpen('PVEResultView')).toBe(false);
});

it('takes the child back when nothing can be played', async () => {
  questions = [];
  await openMonsterBattle(stage);
  await stage.advance(1);
  await stage.tap('btn_positive');
  expect(isOpen('PVEBattlePopup')).toBe(false);
});

describe('when the child asks to leave before the questions are there', () => {
  let answerRequest: (questions: object[]) => void;

  beforeEach(async () => {
    vi.spyOn(ApiServiceManager, 'requestPVEBattleTopicData').mockReturnValue(
      new Promise((resolve) => {
        answerRequest = resolve as typeof answerRequest;
      }),
    );
    PopupManager.Instance.Popup(PopupResPath.PVEBattlePopup, 'PVEBattlePopup');
    await stage.until(() => isOpen('PVEBattlePopup'));
    await stage.tap('BackBtn');
    await stage.until(() => isOpen('Dialog'));
  });

  it('hears a tap in the moment in which they come', async () => {
    await stage.advance(1);
    const tapped = stage.drag('btn_negative', 'btn_negative', 1);
    answerRequest(QUESTIONS);
    await tapped;
    expect([isOpen('Dialog'), isOpen('PVEBattlePopup')]).toEqual([false, false]);
  });

  it('says that there are none behind that question', async () => {
    answerRequest([]);
    await stage.advance(1);
    await stage.tap('btn_positive');
    await stage.advance(1);
    await stage.tap('btn_positive');
    expect(isOpen('PVEBattlePopup')).toBe(false);
  });
});

it('keeps the best stars of a guest, and the figures of the last battle', () => {
  expect([71, 70, 51, 50, 10, 9].map(starsFor)).toEqual([3, 2, 2, 1, 1, 0]);
  const battle = { correctNum: 9, incorrectNum: 1, timeCost: 60, starNum: 2 };
  saveMonsterBattle(7, battle);
  saveMonsterBattle(7, { correctNum: 4, incorrectNum: 5, timeCost: 80, starNum: 1 });
  expect(LocalDataManager.Instance.getPlayerPVEBattleData()).toMatchObject([
    { knowledgePointId: 7, correctQuestionNumber: 4, incorrectQuestionNumber: 5, timeCost: 80, star: 2 },
  ]);
});

it.each([
  [1, 45, 9],
  [2, 45, 4.5],
  [2, 500, 10],
])(
  'opens from the map, where opponents of grade type %i take from %i s %d s',
  async (gradeType, recommendTime, seconds) => {
    const travel = { ...travelTable.getTravelByIdx(60)!, gradeType, recommendTime };
    PopupManager.Instance.Popup(PopupResPath.RobotManWarfarePopup, RobotManWarfarePopup, (popup) =>
      popup?.initTravel(travel),
    );
    await stage.until(() => isOpen('RobotManWarfarePopup'));
    await stage.advance(0.6);
    expect(stage.find('Content').getComponent('Label')).toMatchObject({ text: travel.knowledgePointName });
    await stage.tap('CenterBtn');
    await stage.until(() => isOpen('PVEBattlePopup') && !isOpen('RobotManWarfarePopup'));
    expect(PVPTopicCreateManager.Instance).toMatchObject({ currentTravel: travel, AIAnswerSpeed: seconds });
  },
);
