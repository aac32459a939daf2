import { registered, type Services } from '../services.ts';

const MANAGERS = [
  'ActivityManager',
  'AchievementDataManager',
  'ADService',
  'CompoundADManager',
  'PageActivitySevenMissionIncentives',
  'PlayerGuideDataManager',
  'PVETopicDataManager',
  'WrongQuestionSetDataManager',
] as const;

/** Parts above that a test has no use for: whatever they are asked, they do nothing. Real ones stay. */
export function silence(...names: (keyof Services)[]): void {
  for (const name of names.length ? names : MANAGERS)
    registered[name] ??= new Proxy({}, { get: () => () => undefined }) as never;
  registered.NewbieGuideViewManager ??= guides;
}

/** Of a child who has seen all of them. */
const guides = {
  checkNewbieGuideIsFinish: () => true,
  saveNewbieGuide: () => {},
  readHost: async () => {},
};

/** Also where the real ones have come with the scenes. */
export function skipGuides(): void {
  registered.NewbieGuideViewManager = guides;
}
