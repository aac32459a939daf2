import { tumi } from '../../net/tumi.ts';

const PAGES = {
  WelcomePopup: '绿豆欢迎页',
  ChooseGrade: '年龄选择页',
  Encourage: '年龄反馈页',
  ChooseStartPoint: '难度选择页',
} as const;
export type PageName = keyof typeof PAGES;
const RETENTION = '测评挽留弹窗';

const view = (screen: string) => tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: screen });
const tap = (screen: string, element: string, more = {}) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element, ...more });

/** What the pages of the placement tell of themselves. */
export const placementReports = {
  seen: (page: PageName) => view(PAGES[page]),
  sawLoading: () => view('测评loading页'),
  sawRetention: () => view(RETENTION),
  tapped: (page: PageName, element: string) => tap(PAGES[page], element),
  tappedInRetention: (element: string) => tap(RETENTION, element),
  chose: (start: 'test' | 'skip') =>
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: PAGES.ChooseStartPoint,
      custom_state: stateOf(start),
    }),
  confirmed: (start: 'test' | 'skip') => tap(PAGES.ChooseStartPoint, 'OK', { custom_state: stateOf(start) }),
};

const stateOf = (start: 'test' | 'skip') => (start === 'test' ? '精准定级' : '基础关卡');
