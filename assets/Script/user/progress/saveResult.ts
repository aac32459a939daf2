import type { LevelResult } from '../../data/LevelResult.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { GUEST_KEY } from '../../data/storage/userObjects.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { reportLevelResult } from '../../net/api/levelResults.ts';
import type { UserModel } from '../UserModel.ts';
import { enterResult } from './levelRecords.ts';
import { type MapStep, mapStep } from './mapStep.ts';
import type { PVEModel } from './PVEModel.ts';
import { reachPlace } from './placeAge.ts';
import { earnBox } from './treasureBoxes.ts';

/**
 * Enters what a level brought into the child's progress and makes it last, before anything else happens. It belongs to
 * the child who began the level, even if someone else has logged in since. Resolves once the backend, or for a guest the
 * device, has it, or after the first tries; it goes on trying by itself. Never rejects.
 */
export async function saveResult(
  child: UserModel,
  idx: number,
  result: LevelResult,
  progress = child.pveModel,
): Promise<void> {
  const travel = travelTable.getTravelByIdx(idx);
  const isPractice = result.order !== undefined;
  const place = isPractice ? 'savePlayerPVEPracticeData()' : 'savePlayerPVEChallengeData()';
  if (!progress) {
    QZLog.error(LOG_TAG.UserCenter, `${place}->userModel.pveModel is null!`);
    return;
  }
  if (!travel) {
    if (!isPractice) console.log('错误，用户还没练习数据就玩了挑战关卡');
    return;
  }
  const before = progress.getTravelState(travel);
  enterResult(progress, travel, result);
  const step = mapStep(services.PVETopicDataManager!, idx, before, progress.getTravelState(travel));
  const saved =
    progress.owner === GUEST_KEY
      ? LocalDataManager.Instance.setPlayerPVEData(progress.playerTravelDatas, GUEST_KEY)
      : reportLevelResult(travel, result, progress.owner, step.coins > 0).catch((error) => {
          if (isPractice) services.UpLoadKeywordLog(error, `UserCenter->${place}`);
          else QZLog.error(LOG_TAG.UserCenter, `${place}->`, String(error), String(error?.reason));
        });
  saveStep(child, progress, step);
  await saved;
}

/** The map shows it later; what the child has earned is safe now. */
function saveStep(child: UserModel, progress: PVEModel, { idx, coins, next }: MapStep): void {
  if (coins) earnBox(travelTable.getTravelByIdx(idx)!, progress.owner);
  // Elsewhere the child is only a guest.
  if (idx !== progress.CurrentLevel || child.isTeachingVideoIng) return;
  reachPlace(progress.owner);
  if (next !== idx) progress.savePlace(next);
}
