import { LevelType } from '../../data/levels.ts';
import type { Travel } from '../../data/Travel.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import type { Asked } from './Asked.ts';

export const lessonKey = (travel: Travel | undefined) => `第${travel?.travelId}关`;

/** 0 for preschool, else the school year. */
export const gradeNumber = (travel: Travel | undefined) =>
  travel ? String(PVETopicDataManager.Instance.getGradeByGrade(travel.gradeType, travel.gradeId)) : '';

/** "挑战", or "练习" with its order. */
export function levelName(): string {
  const { progress } = PVETopicDataManager.Instance;
  return progress?.curLevelType === LevelType.Challenge ? '挑战' : `练习${progress?.order}`;
}

export function trackAnswer({ topic, seconds }: Asked, travel: Travel | undefined): void {
  const user = UserCenter.Instance;
  tumi.sensors.trackEvent('AnswerQuestion', {
    lesson_key: lessonKey(travel),
    grade: gradeNumber(travel),
    custom_state: user.getCustomState(),
    question_id: String(topic.topicId),
    u_tag: '无',
    $screen_name: '海岛冒险',
    used_time: seconds,
    course_tag: String(user.getUserType()),
    $element_name: levelName(),
  });
}

export function trackSkip(travel: Travel | undefined): void {
  tumi.sensors.trackEvent('$AppClick', {
    $screen_name: '跳过',
    lesson_key: lessonKey(travel),
    grade: String(travel?.gradeId),
    custom_state: UserCenter.Instance.getCustomState(),
  });
}
