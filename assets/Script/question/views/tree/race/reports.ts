import { tumi } from '../../../../net/tumi.ts';

/** What the long climbs tell the statistics. */
export const SCREENS = {
  story: '拯救小鸟_开场动画页',
  guide: '拯救小鸟_引导页',
  start: '拯救小鸟_待开始页',
  climb: '拯救小鸟_答题挑战页',
} as const;

type Screen = (typeof SCREENS)[keyof typeof SCREENS] | '小鸟活动练习页';

export function reportScreen(screen: Screen): void {
  tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: screen });
}

export function reportTap(screen: Screen, element: '开始游戏' | '返回'): void {
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element });
}
