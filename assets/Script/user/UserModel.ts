import { eventCenter } from '../data/events/eventCenter.ts';
import { services } from '../data/services.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../data/storageKeys.ts';
import type { KingLevel } from '../net/api/battles.ts';
import type { ActivityState, TaskRecord } from '../net/api/rewards.ts';
import { FlameModel } from './progress/FlameModel.ts';
import type { PVEModel } from './progress/PVEModel.ts';
import { PVPModel } from './progress/PVPModel.ts';

/** The child who plays, guest or logged in. A login fills the record in place; a logout replaces it. */
export class UserModel {
  headUrl = '';
  /** The backend's identifier. */
  id = '';
  name = '';
  /** This login made the account. */
  newUser = false;
  openId = '';
  /** The user centre's identifier; empty for a guest. */
  ucId = '';
  unionId = '';
  /** How the child logged in, for analytics. */
  loginType = '';
  /** The child has a place on the level map to start from. */
  hasRatingDataV2 = false;
  /** Goes with every request, and never into a log. */
  userToken = '';
  /** Until the main scene has shown what it shows once after a login. */
  isFirstLogin = true;
  /** Logged in: the backend knows who plays. */
  _isUserJoined = false;
  curRatingGradeType = 1;
  curRatingGrade = 1;
  /** Travel id of the place to start from. */
  curRatingStartLevel = 1;
  /** Monster battles by knowledge point. */
  kingLevelData = new Map<number, KingLevel>();
  /** The present level was started from the list of teaching videos. */
  isTeachingVideoIng = false;
  isTeachingVideoId = -1;
  /** Where the child stood on the map before such a level. */
  isTeachVideoLevel: Pick<PVEModel, 'CurrentLevel' | 'order'> | undefined;
  /** By activity key, as the next one. */
  userTaskData: Record<string, TaskRecord[]> = {};
  userActivityData: Record<string, ActivityState> = {};
  _gold = 0;
  _diamond = 0;
  pvpModel = new PVPModel();
  /** There once the first home data have come. */
  pveModel: PVEModel | undefined;
  flameModel = new FlameModel();

  get Gold(): number {
    return this._gold;
  }

  set Gold(value: number | undefined) {
    this._gold = value || 0;
    keepForGuest(PLAYERPVEDATA.Gold, this._gold);
    eventCenter.emit('UpdateGold');
  }

  get Diamond(): number {
    return this._diamond;
  }

  set Diamond(value: number | undefined) {
    this._diamond = value || 0;
    keepForGuest(PLAYERPVEDATA.Diamond, this._diamond);
    eventCenter.emit('UpdateDiamond');
  }
}

/** The backend keeps what a logged-in child owns. */
function keepForGuest(key: string, amount: number): void {
  if (!services.isUserLogin()) LocalDataManager.Instance.setSingleValue(key, String(amount));
}
