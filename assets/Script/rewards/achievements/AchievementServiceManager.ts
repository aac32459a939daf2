import { wholeAsker } from '../../net/api/asking.ts';
import { getDiamondAmount } from '../../net/api/rewards.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';

type Entries = Promise<{ data?: object }>;

/** What the backend knows of a child's achievements; each rejects when the request fails. */
export class AchievementServiceManager {
  static getAllAchievementInfo(isQuiet = false): Entries {
    return wholeAsker(isQuiet)(HttpAPI.getAllAchievement);
  }

  static getCompletedInfo(isQuiet = false): Entries {
    return wholeAsker(isQuiet)(HttpAPI.completedInfo);
  }

  /** The backend takes what it answers as told. */
  static getOneClickReceiveAward(isQuiet = false): Entries {
    return wholeAsker(isQuiet)(HttpAPI.oneClickReceiveAward);
  }

  static getDiamondAmount(): Promise<number> {
    return getDiamondAmount();
  }
}

Object.assign(globalThis, { AchievementServiceManager });
