import { ToastManager } from '../../app/popups/ToastManager.ts';
import { ConstLevelPerLayer, TravelState } from '../../data/levels.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { isPracticePassed, nextPractice } from '../../user/progress/practiceRules.ts';
import { UserCenter } from '../../user/UserCenter.ts';

const wishes: Partial<Record<TravelState, number>> = {
  [TravelState.Locked]: 1,
  [TravelState.Unlocked]: 1,
  [TravelState.Stage1]: 2,
  [TravelState.Stage2]: ConstLevelPerLayer,
  [TravelState.Stage3]: ConstLevelPerLayer,
};

interface Situation {
  /** The child has had the placement test. */
  isPlaced: boolean;
  /** It comes from a teaching video. */
  isTeaching: boolean;
}

/** Which level of a travel comes next: practice 1 or 2, or the challenge. Nothing for a state without levels. */
export function orderToPlay(
  state: TravelState,
  record: PlayerSingleTravelData | undefined,
  { isPlaced, isTeaching }: Situation,
): number | undefined {
  const order = wishes[state];
  if (order === ConstLevelPerLayer) return (!isTeaching && nextPractice(record)) || order;
  if (order && order > 1 && isPlaced && !isPracticePassed(record, order - 1)) return order - 1;
  return order;
}

/** Whether the child may play a travel; if not, it is told why. */
export function tryEnterLevel(idx: number): boolean {
  const isOpen = PVETopicDataManager.Instance.getIsUnlockedByTravelId(idx);
  if (isOpen) QZLog.debug(LOG_TAG.MainScene, '进入关卡', idx);
  if (isOpen || UserCenter.Instance.userModel.isTeachingVideoIng) return true;
  void ToastManager.Instance.showToast('小朋友，要先完成前面的关卡哦！');
  return false;
}
