import { GradeType } from '../../data/grades.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';

/** Puts questions into the wrong-question book of an account. Those that come from the book keep their grade. */
export function reportWrongQuestion(topics: readonly Topic[], isFromBook = false): void {
  if (!UserCenter.Instance.isUserLogin()) return;
  const travel = PVETopicDataManager.Instance.getCurTravel();
  const grade = travel?.gradeType === GradeType.preSchool ? 0 : travel?.gradeId;
  const records = topics.map((topic) => ({
    ...topic,
    topic: topic.nativeTopic,
    grade: isFromBook ? topic.grade : grade,
  }));
  ApiServiceManager.reportWrongQuestion(records).catch((error) =>
    QZLog.error(LOG_TAG.PVEGameController, 'reportWrongQuestion', String(error)),
  );
}
