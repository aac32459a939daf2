import { TravelState } from '../../data/levels.ts';
import type { Travel } from '../../data/Travel.ts';
import { lessonKey } from '../../level/play/levelReports.ts';
import { tumi } from '../../net/tumi.ts';

const SCREEN = '关卡小地图';

const stateNames: Partial<Record<TravelState, string>> = {
  [TravelState.Locked]: '未开启',
  [TravelState.Unlocked]: '0/3进行中',
  [TravelState.Stage1]: '1/3进行中',
  [TravelState.Stage2]: '2/3进行中',
  [TravelState.Stage3]: '已完成',
};

const tap = (element: string, more: object = {}) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element, ...more });

/** What the map tells of itself. */
export const mapReports = {
  seen: () => tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN }),

  seenGrade: (grade: string) =>
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN, custom_state: grade }),

  tappedLevel: (travel: Travel, state: TravelState) =>
    tap('主线关卡入口', { lesson_key: lessonKey(travel), custom_state: stateNames[state] ?? '' }),

  tappedSkipAhead: (travel: Travel) => tap('越级挑战', { lesson_key: lessonKey(travel) }),

  enteredLevel: () => tap('年级按钮'),

  tappedBattle: (travel: Travel, isDiscovered: boolean) =>
    tap('支线关卡入口', { lesson_key: lessonKey(travel), custom_state: isDiscovered ? '已发现' : '未发现' }),
};
