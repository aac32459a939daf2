import { travelRows } from '#curriculum';
import { C2S_GRADES, type Grade } from '../../data/grades.ts';
import { ConstLevelPerLayer } from '../../data/levels.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { saveResult } from '../../user/progress/levelProgress.ts';
import { enterResult } from '../../user/progress/levelResult.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { completeSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { UserModel } from '../../user/UserModel.ts';

export function travelsOf(grade: Grade): Travel[] {
  const map = PVETopicDataManager.Instance;
  if (!map.getTravelTotal()) map.analysisTravelData(travelRows());
  const { gradeType, gradeId } = C2S_GRADES[grade]!;
  return [...map._travelCfgs.values()].filter(
    (each) => each.gradeType === gradeType && each.gradeId === gradeId,
  );
}

/** Enters a level that the child has just passed: orders 1 and 2 are practice, 3 is the challenge. */
export function pass(progress: PVEModel, travel: Travel, order: number): void {
  const result = {
    gradeType: travel.gradeType,
    travelId: travel.travelId,
    rightAnswers: 10,
    wrongAnswers: 0,
  };
  const kind = order === ConstLevelPerLayer ? { stars: 3 } : { order };
  enterResult(progress, travel, { ...result, ...kind, seconds: 20 });
}

/** A child who has passed so many travels of a grade and stands at the next, with so many of its practice levels done. */
export function childAt(grade: Grade, passed: number, practised = 0): PVEModel {
  const progress = new PVEModel();
  const travels = travelsOf(grade);
  for (const travel of travels.slice(0, passed)) pass(progress, travel, ConstLevelPerLayer);
  for (let order = 1; order <= practised; order++) pass(progress, travels[passed]!, order);
  progress.standAt(travels[passed]!.idx);
  UserCenter.Instance.userModel = new UserModel();
  UserCenter.Instance.userModel.pveModel = progress;
  completeSession();
  return progress;
}

/** The child plays the level where it stands, as the level scene does it, and passes it. */
export function play(progress: PVEModel, order: number): void {
  progress.initSnapshoot();
  const stars = order === ConstLevelPerLayer ? { stars: 3 } : { order };
  const result = { ...stars, rightAnswers: 10, wrongAnswers: 0, seconds: 20 };
  void saveResult(UserCenter.Instance.userModel, progress.CurrentLevel, result);
  progress.updateSnapshoot();
}
