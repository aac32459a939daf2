import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { assets } from '#engine';
import { delayFiles } from '#engine/testing/delayFiles';
import { Stage } from '#engine/testing/stage';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { setRandomSource } from '../../data/tools/random.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { answer, canAnswer, loadBattles, openKingBattle } from '../testing/playBattle.ts';
import type { PVPBattlePopup } from './PVPBattlePopup.ts';

let stage: Stage;
let battle: PVPBattlePopup;
let usedTickets: number;

beforeAll(loadBattles);
beforeEach(async () => {
  for (const level of ['log', 'debug', 'info'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playBackgroundMusic').mockResolvedValue();
  const random = new Random('king');
  setRandomSource(() => random.next());
  usedTickets = 0;
  const sendRequest = async (endpoint: unknown) =>
    endpoint === HttpAPI.getPvpDailyData ? { totalTimes: usedTickets } : undefined;
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  UIManager.Instance.clearAllLayerView();
  stage = new Stage();
  UserCenter.Instance.init();
  Object.assign(UserCenter.Instance.userModel, { _isUserJoined: true, id: 'anna', ucId: '小安' });
  battle = await openKingBattle(stage);
  // The opponent answers when a test says so.
  battle.AIComponent.baseDoTopicSpeed = 1000;
  battle.AIComponent.updateCurData();
});
afterEach(() => {
  setRandomSource();
  vi.restoreAllMocks();
});

const health = () => [battle.PlayerCurBloodValue, battle.AICurBloodValue];
const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);

it('strikes whoever was slower, or missed twice, or both when time is up', async () => {
  await answer(stage, battle, true);
  await stage.until(() => canAnswer(battle));
  expect(health()).toEqual([200, 180]);

  battle.AIComponent.eventSend(true);
  await stage.until(() => canAnswer(battle));
  expect(health()).toEqual([180, 180]);

  // The same wrong card may be tapped again.
  await answer(stage, battle, false);
  await stage.until(() => canAnswer(battle));
  expect(health()).toEqual([180, 180]);
  await answer(stage, battle, false);
  await stage.until(() => canAnswer(battle));
  expect(health()).toEqual([170, 180]);

  battle.AIComponent.eventSend(false);
  expect(battle.RedKing.weather.cloud!.node.active).toBe(true);
  battle.AIComponent.eventSend(false);
  await stage.until(() => battle.pause);
  await stage.until(() => canAnswer(battle));
  expect([health(), battle.RedKing.weather.cloud!.node.active]).toEqual([[170, 170], false]);

  await stage.until(() => battle.pause, battle.CountDown + 1);
  expect(battle.countDown_label_list.map(({ text }) => text)).toEqual(['0S', '0S', '0S']);
  await stage.until(() => canAnswer(battle));
  expect(health()).toEqual([160, 160]);
  const { PlayerCorrectNum, PlayerErrorNum, PlayerRobbedNum, AICorrectNum, AIErrorNum, AIRobbedNum } = battle;
  expect([PlayerCorrectNum, PlayerErrorNum, PlayerRobbedNum]).toEqual([1, 2, 1]);
  expect([AICorrectNum, AIErrorNum, AIRobbedNum]).toEqual([1, 2, 1]);
});

it('lets an opponent be right while a wrong card is still shaking its head', async () => {
  await answer(stage, battle, false);
  battle.AIComponent.eventSend(true);
  await stage.until(() => canAnswer(battle));
  expect([health(), battle.PlayerErrorNum, battle.PlayerContinuousErrorCount]).toEqual([[180, 200], 0, 0]);
});

it('stands still behind the question whether to leave, and goes on in the middle of a strike', async () => {
  await answer(stage, battle, true);
  await stage.advance(1);
  await stage.tap('BackBtn');
  await stage.until(() => isOpen('Dialog'));
  const seconds = battle.curTime;
  await stage.advance(20);
  expect([health(), battle.curTime]).toEqual([[200, 200], seconds]);
  await stage.tap('btn_positive');
  await stage.until(() => canAnswer(battle));
  expect([health(), battle.PlayerCorrectNum]).toEqual([[200, 180], 1]);

  await stage.tap('BackBtn');
  await stage.advance(1);
  await stage.tap('btn_negative');
  expect([isOpen('PVPBattlePopup'), isOpen('PVPBattleResultPopup')]).toEqual([false, false]);
});

it('hears a tap on the way out that outlasts the question', async () => {
  const question = battle.topics.currentTopic;
  await answer(stage, battle, true);
  await stage.drag('BackBtn', 'BackBtn', 5);
  await stage.until(() => isOpen('Dialog'));
  expect(battle.topics.currentTopic).not.toBe(question);
});

it('saves the star when a king falls, and shows it without a network; nobody leaves before', async () => {
  await stage.advance(0.1);
  vi.spyOn(assets, 'load').mockResolvedValue(null);
  const { pvpModel } = UserCenter.Instance.userModel;
  battle.AICurBloodValue = battle.PlayerCurBloodValue = 10;
  await stage.until(() => battle.gameEnd, battle.CountDown + 2);
  // Both fell at once: the child wins.
  expect([pvpModel.DanLevel, pvpModel.DanStar, pvpModel.ErrorTopicNum]).toEqual([2, 1, 1]);
  await stage.tap('BackBtn');
  battle.gameOver('AI');
  await stage.advance(3.5);
  expect([isOpen('Dialog'), stage.find('Label_duanwei').getComponent('Label')]).toMatchObject([
    false,
    { text: '新秀青铜 2' },
  ]);
  await stage.until(() => isOpen('PVPBattleResultPopup'));
  // The king who has won is in the result now.
  expect(battle.BlueKing.King_spine.node.opacity).toBe(0);
  await stage.advance(0.4);
  expect([isOpen('PVPBattlePopup'), pvpModel.DanStar]).toEqual([false, 1]);
});

it('ends also without the page of its figures, and costs its ticket all the same', async () => {
  delayFiles((path) => /ResultView/.test(path));
  battle.AICurBloodValue = 10;
  await answer(stage, battle, true);
  const left = await PVPGameManager.Instance.getLeftTickets();
  await stage.until(() => !isOpen('PVPBattlePopup'), 20);
  expect(await PVPGameManager.Instance.getLeftTickets()).toBe(left - 1);
});

it('turns a child without a ticket away', async () => {
  usedTickets = 20;
  UserCenter.Instance.userModel.id = 'ben';
  battle.close();
  await openKingBattle(stage);
  await stage.advance(2);
  await stage.tap('btn_positive');
  expect(isOpen('PVPBattlePopup')).toBe(false);
});
