import { askWhole } from '../../net/api/asking.ts';
import { getDiamondAmount } from '../../net/api/rewards.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import type { Envelope } from '../../net/transport/NetworkModuleBase.ts';

type Entries = Promise<Envelope<object>>;

/** What the backend knows of a child's achievements; each rejects when the request fails. */
export class AchievementServiceManager {
  static getAllAchievementInfo(): Entries {
    return askWhole(HttpAPI.getAllAchievement);
  }

  static getCompletedInfo(): Entries {
    return askWhole(HttpAPI.completedInfo);
  }

  /** The backend takes what it answers as told. */
  static getOneClickReceiveAward(): Entries {
    return askWhole(HttpAPI.oneClickReceiveAward);
  }

  static getDiamondAmount(): Promise<number> {
    return getDiamondAmount();
  }
}

Object.assign(globalThis, { AchievementServiceManager });
