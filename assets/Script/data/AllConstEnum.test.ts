import { expect, it } from 'vitest';
import * as constants from './AllConstEnum.ts';
import { H5Modle, platformOf } from './platform.ts';

it('has a view for every question type but teaching', () => {
  const types = Object.values(constants.TOPICTYPE).filter((id) => typeof id === 'number');
  const { TopicWithPrefabMap } = constants;
  expect(types.filter((id) => !TopicWithPrefabMap.has(id))).toEqual([constants.TOPICTYPE.teaching]);
  expect([28, 29, 48, 112, 123].map((id) => TopicWithPrefabMap.get(id))).toEqual([
    'TopicView_vertical_continous',
    'Type_29',
    'TopicView_40',
    'TopicView_110/TopicView_110',
    'TopicView_122/TopicView_122',
  ]);
});

it('plays on the native app of the device, on computers that of Android, unless the address says otherwise', () => {
  const mac = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Safari';
  const cases: [address: string, userAgent: string, expected: object, touchPoints?: number][] = [
    ['', 'Mozilla/5.0 (iPhone; CPU iPhone OS 16_0)', { kind: 'native', os: 'ios' }, 5],
    ['', mac, { os: 'ios' }, 5],
    ['', mac, { os: 'android' }, 0],
    ['?os=android', 'iPhone', { os: 'android' }],
    ['', '', { kind: 'native', os: 'android', insideHostApp: false }],
    ['?os=ios', 'tumiversion', { kind: 'native', os: 'ios', insideHostApp: false }],
    ['?platform=web', 'Web TuMiVersion/4', { kind: 'web', insideHostApp: true, playsHostApp: false }],
    ['?platform=webview', '', { kind: 'web', insideHostApp: true, playsHostApp: true }],
    ['?platform=webview', 'TuMiVersion/4', { insideHostApp: true, playsHostApp: false }],
    ['?platform=web', '', { kind: 'web', insideHostApp: false, exportMode: H5Modle.BIRD }],
    ['?export=king', '', { kind: 'web', exportMode: H5Modle.PVP }],
    ['?platform=preview', '', { kind: 'preview' }],
  ];
  for (const [address, userAgent, expected, touchPoints] of cases) {
    expect(platformOf(address, userAgent, touchPoints), address).toMatchObject(expected);
  }
});
