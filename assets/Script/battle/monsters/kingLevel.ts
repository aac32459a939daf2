import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PVE_LEVEL_STAR_RANK } from '../../data/levels.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';

interface MonsterResult {
  knowledgePointId: number;
  rightAnswers: number;
  wrongAnswers: number;
  seconds: number;
  stars: number;
}

/** Stars for the health that the bean has left, of 100. */
export function starsFor(health: number): number {
  const [three = 0, two = 0, one = 0] = PVE_LEVEL_STAR_RANK;
  return health > three ? 3 : health > two ? 2 : health >= one ? 1 : 0;
}

/** Keeps the best stars of the knowledge point, a guest's on the device, and tells the map. */
export function saveMonsterBattle(result: MonsterResult): void {
  const { knowledgePointId, rightAnswers, wrongAnswers, seconds, stars } = result;
  const { kingLevelData } = UserCenter.Instance.userModel;
  const known = kingLevelData.get(knowledgePointId);
  const star = Math.max(known?.star ?? 0, stars);
  if (known) known.star = star;
  if (UserCenter.Instance.isUserLogin())
    ApiServiceManager.requestReportPveBattleData(
      rightAnswers,
      wrongAnswers,
      knowledgePointId,
      seconds,
      star,
    ).catch((error: unknown) => console.error(error));
  else {
    kingLevelData.set(knowledgePointId, {
      createTime: '',
      knowledgePointName: '',
      updateTime: 0,
      ...known,
      knowledgePointId,
      correctQuestionNumber: rightAnswers,
      incorrectQuestionNumber: wrongAnswers,
      timeCost: seconds,
      star,
    });
    LocalDataManager.Instance.setPlayerPVEBattleData(kingLevelData);
  }
  eventCenter.emit(ALLEVENTENUM.UpdatePveLevelRank);
}
