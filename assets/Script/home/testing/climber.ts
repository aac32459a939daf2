import { travelRows } from '#curriculum';
import { C2S_GRADES, type Grade } from '../../data/grades.ts';
import type { LevelResult } from '../../data/LevelResult.ts';
import { ConstLevelPerLayer } from '../../data/levels.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { enterResult } from '../../user/progress/levelRecords.ts';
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
  enterResult(progress, travel, passed(order));
}

const passed = (order: number): LevelResult => ({
  correctNum: 10,
  incorrectNum: 0,
  timeCost: 20,
  ...(order === ConstLevelPerLayer ? { starNum: 3 } : { order }),
});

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
  void UserCenter.Instance.saveLevelResult(progress.CurrentLevel, passed(order));
  progress.updateSnapshoot();
}
