import { travelRows } from '#curriculum';
import { wrongCards } from '#curriculum/making/wrongCards';
import { Random } from '#curriculum/random';
import { ResourceManager } from '#script/app/assets/ResourceManager';
import type { PVEBattlePopup } from '#script/battle/monsters/PVEBattlePopup';
import { PVPTopicCreateManager } from '#script/battle/questions/PVPTopicCreateManager';
import { PopupResPath } from '#script/data/paths';
import { travelTable } from '#script/data/TravelTable';
import { ApiServiceManager } from '#script/net/ApiServiceManager';
import { popup } from '../popup.tsx';

const wanted = new URLSearchParams(location.search);

/** Two fractions to compare, a sum of them, and a number bond, which begins with its whole, have looks of their own. */
function typeOf(topic: string, answer: string): number {
  if (/\/.*,/.test(topic)) return 1056;
  if (topic.includes('/') && answer.includes('/')) return 1057;
  return /^[\d?]+=/.test(topic) ? 1058 : 1;
}

/** The question that `--topic` and `--answer` name. */
function question() {
  const [topic, answer] = [wanted.get('topic') ?? '8+5=?', wanted.get('answer') ?? '13'];
  const typeId = typeOf(topic, answer);
  const wrongAnswer = wrongCards({ topic, answer }, new Random('look')).join();
  return { topicId: 1, topic, answer, wrongAnswer, typeId };
}

/** `--nth 6` is the boss. */
function sendNth(battle: PVEBattlePopup) {
  const send = battle.CreateMonsterAI.bind(battle);
  battle.CreateMonsterAI = () => send(Number(wanted.get('nth') ?? 1));
}

export default popup<PVEBattlePopup>({
  path: PopupResPath.PVEBattlePopup,
  view: 'PVEBattlePopup',
  below: [],
  before: async () => {
    await ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement');
    travelTable.analysisTravelData(travelRows());
    PVPTopicCreateManager.Instance.currentTravel = travelTable.getTravelByIdx(60);
    PVPTopicCreateManager.Instance.AIAnswerSpeed = 10;
    Object.assign(ApiServiceManager, { requestPVEBattleTopicData: async () => [question()] });
  },
  fill: sendNth,
});
