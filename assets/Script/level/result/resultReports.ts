import type { Travel } from '../../data/Travel.ts';
import { tumi } from '../../net/tumi.ts';
import { gradeNumber, lessonKey } from '../play/levelReports.ts';

const PAGE = '关卡结算页面';
const BATTLE_PAGE = '支线关卡结算页面';
const VIDEO_DIALOG = '知识点练习完成弹窗';

/** What the result popup tells of itself. */
export const resultReports = {
  seenInLevel(travel: Travel | undefined, seconds: number, order: number, isSuccess: boolean): void {
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: '主线关卡结算页面',
      lesson_key: lessonKey(travel),
      used_time: seconds,
      custom_state: `第${'一二三'[order - 1]}轮${isSuccess ? '通过' : '未通过'}`,
    });
  },

  seenAfterBattle(travel: Travel | undefined, seconds: number): void {
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: BATTLE_PAGE,
      lesson_key: lessonKey(travel),
      used_time: seconds,
    });
  },

  tapped(button: string, travel: Travel | undefined, isBattle = false): void {
    tumi.sensors.trackEvent('$AppClick', {
      lesson_key: lessonKey(travel),
      $screen_name: isBattle ? BATTLE_PAGE : PAGE,
      $element_name: `点击${button}`,
      grade: gradeNumber(travel),
    });
  },

  seenVideoDialog: () => tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: VIDEO_DIALOG }),

  tappedInVideoDialog: (button: string) =>
    tumi.sensors.trackEvent('$AppClick', { $screen_name: VIDEO_DIALOG, $element_name: button }),
};
