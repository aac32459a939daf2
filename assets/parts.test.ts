import { expect, it } from 'vitest';
import './parts.ts';
import { services } from './Script/data/services.ts';

it('every manager that others ask for is there before the first login', () => {
  const asked = [
    'LoginManager',
    'UserCenter',
    'PVPTopicCreateManager',
    'PVPGameManager',
    'PVETopicDataManager',
    'AchievementDataManager',
    'ActivityManager',
    'PlayerGuideDataManager',
    'WrongQuestionSetDataManager',
    'ADService',
    'CompoundADManager',
  ] as const;
  expect(asked.filter((name) => !services[name])).toEqual([]);
});
