import { services } from '../../data/services.ts';
import type { ActivitySevenMissionIncentivesSnapshoot } from './missionRules.ts';

/** What the activity's page remembers from one opening to the next. */
export const missionPage = {
  /** What it last showed: all that was done since is news. */
  snapshoot: undefined as ActivitySevenMissionIncentivesSnapshoot | undefined,
  /** The next one begins with the bear running into the forest. */
  isFirstShown: false,
};

services.PageActivitySevenMissionIncentives = missionPage;
