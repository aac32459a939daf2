import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { type LevelResult, recorded } from '../../data/LevelResult.ts';
import { PVE_LEVEL_STAR_RANK } from '../../data/levels.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** Stars for the health that the bean has left, of 100. */
export function starsFor(health: number): number {
  const [three = 0, two = 0, one = 0] = PVE_LEVEL_STAR_RANK;
  return health > three ? 3 : health > two ? 2 : health >= one ? 1 : 0;
}

/** Keeps the best stars of the knowledge point, a guest's on the device, and tells the map. */
export function saveMonsterBattle(knowledgePointId: number, result: LevelResult): void {
  const { kingLevelData } = UserCenter.Instance.userModel;
  const known = kingLevelData.get(knowledgePointId);
  const star = Math.max(known?.star ?? 0, result.starNum ?? 0);
  kingLevelData.set(knowledgePointId, {
    createTime: '',
    knowledgePointName: '',
    updateTime: 0,
    ...known,
    knowledgePointId,
    ...recorded(result),
    star,
  });
  if (UserCenter.Instance.isUserLogin())
    ApiServiceManager.reportMonsterBattle(knowledgePointId, { ...result, starNum: star }).catch(
      (error: unknown) => console.error(error),
    );
  else LocalDataManager.Instance.setPlayerPVEBattleData(kingLevelData);
  eventCenter.emit(ALLEVENTENUM.UpdatePveLevelRank);
}
