import type { LevelEndRecord } from '../../data/levels.ts';
import { LevelType } from '../../data/levels.ts';
import type { Travel } from '../../data/Travel.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { gradeNumber, lessonKey, levelName } from '../play/levelReports.ts';

const EXIT_DIALOG = '退出关卡的弹窗';

const view = (screen: string, travel: Travel | undefined) =>
  tumi.sensors.trackEvent('$AppViewScreen', {
    $screen_name: screen,
    grade: gradeNumber(travel),
    lesson_key: lessonKey(travel),
  });

const tap = (properties: Record<string, unknown>) => tumi.sensors.trackEvent('$AppClick', properties);

/** What a visit to the level scene tells of itself. */
export const sceneReports = {
  seen: (travel?: Travel) => view('浏览答题过程页面', travel),

  started(travel?: Travel): void {
    const user = UserCenter.Instance;
    const isNew = !user.userModel.pveModel?.isPlayedLevel(travel?.idx ?? 0);
    tumi.sensors.trackEvent('LearnStart', {
      grade: gradeNumber(travel),
      custom_state: user.getCustomState(),
      lesson_key: lessonKey(travel),
      course_tag: String(user.getUserType()),
      lesson_name: `course_${travel?.chapterId}`,
      topic_name: `第${travel?.chapterId}章：${travel?.chapterName}`,
      course_key: String(travel?.idx),
      first_learn: isNew ? '否' : '是',
      $screen_name: '海岛冒险',
      $element_name: levelName(),
    });
  },

  finished(record: LevelEndRecord, levelType: LevelType | undefined, topicCount: number): void {
    const missed = topicCount - record.correctNum;
    tumi.sensors.trackEvent('LearnFinish', {
      lesson_key: lessonKey(record.TravelInfo),
      grade: String(record.TravelInfo.gradeType),
      $element_name: levelType === LevelType.Challenge ? '挑战' : '练习',
      used_time: record.currentTime,
      custom_state: UserCenter.Instance.getCustomState(),
      u_tag: '用户标签',
      right_answer_num: record.correctNum,
      wrong_answer_num: missed,
      skip_answer_num: missed,
      is_star: record.starNum,
      u_tag_finish: '用户学习结束标签',
    });
  },

  tappedBack: (travel?: Travel) =>
    tap({ $screen_name: '练习答题页面', $element_name: '返回', lesson_key: `第${travel?.chapterId}关` }),

  sawExitDialog: (travel?: Travel) => view(EXIT_DIALOG, travel),

  tappedInExitDialog: (button: string, travel?: Travel) =>
    tap({
      $screen_name: EXIT_DIALOG,
      $element_name: `“${button}”按钮`,
      grade: gradeNumber(travel),
      lesson_key: lessonKey(travel),
    }),

  tappedVideo: (travel?: Travel) =>
    tap({ $screen_name: '浏览答题过程页面', $element_name: '知识点讲解', lesson_key: lessonKey(travel) }),
};
