import { tumi } from '../../net/tumi.ts';

const TITLE = { $title: '一期蓝色动物活动' };
export const PAGE = '限时活动详情页';

export const reportView = (screen: string, about: object = {}) =>
  tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: screen, ...about, ...TITLE });

export const reportTap = (screen: string, element: string, about: object = {}) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element, ...about, ...TITLE });
