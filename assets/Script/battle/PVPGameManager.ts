import { eventCenter } from '../data/events/eventCenter.ts';
import { Singleton } from '../data/Singleton.ts';
import { services } from '../data/services.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { PlayerPVPDataEnum } from '../data/storageKeys.ts';
import TimeUtil from '../data/tools/TimeUtil.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { readDayQuietly } from '../net/api/battles.ts';
import { UserCenter } from '../user/UserCenter.ts';

/** Tickets a day. */
const TICKETS = { guest: 1, account: 20 };

/** A guest's battles of one day. */
interface GuestTickets {
  lastUpdateTime: number;
  times: number;
}

/** What the screens of the king battle share: the day's tickets, and the opponent that was found. */
export class PVPGameManager extends Singleton {
  static get Instance(): PVPGameManager {
    return PVPGameManager.GetInstance(PVPGameManager);
  }

  /** The opponents think no further. */
  PVPPause = false;
  /** How much faster the opponents think. */
  PVPSpeedScale = 1;
  /** Number of the opponent's picture, below "AIHead". */
  AIHeadId = 1;
  AIName = '聪明的铃铛';
  readonly lastTickets = 5;

  /** Spent today; -1 until the backend has told. */
  private _usedTickets = -1;
  /** Whose they are: the backend's identifier, nothing for a guest. */
  private owner = '';

  get getMaxTickets(): number {
    return UserCenter.Instance.isUserLogin() ? TICKETS.account : TICKETS.guest;
  }

  /**
   * An account's tickets are counted on; `forceRemote` asks the backend for a child that waits, who hears of a missing
   * network. Never rejects.
   */
  async getLeftTickets(forceRemote = false): Promise<number> {
    const used = UserCenter.Instance.isUserLogin() ? await this.usedByAccount(forceRemote) : usedByGuest();
    return Math.max(0, this.getMaxTickets - used);
  }

  async consumeTickets(): Promise<void> {
    this.noticeChild();
    if (UserCenter.Instance.isUserLogin()) {
      if (this._usedTickets >= 0) this._usedTickets++;
      return;
    }
    this._usedTickets = usedByGuest() + 1;
    const tickets: GuestTickets = { lastUpdateTime: Date.now(), times: this._usedTickets };
    LocalDataManager.Instance.setObjectValue(PlayerPVPDataEnum.PVPRecord, tickets);
  }

  /** Past seasons; nothing when they can't be had. */
  getHistoryPvpData(): Promise<object[] | undefined> {
    return ApiServiceManager.getHistoryPvpData().catch((error: unknown) => {
      console.error(error);
      return undefined;
    });
  }

  private async usedByAccount(forceRemote: boolean): Promise<number> {
    this.noticeChild();
    if (this._usedTickets >= 0 && !forceRemote) return this._usedTickets;
    const { owner } = this;
    const asked = forceRemote ? ApiServiceManager.getPvpDailyData() : readDayQuietly();
    const day = await asked.catch((error: unknown) => console.error(error));
    if (!day) return 0;
    const used = day.totalTimes ?? 0;
    if (owner === this.owner) this._usedTickets = used;
    return used;
  }

  /** A new day has tickets of its own, and so has another child. */
  forgetTickets(): void {
    this._usedTickets = -1;
  }

  private noticeChild(): void {
    const { id } = UserCenter.Instance.userModel;
    if (this.owner === id) return;
    this.owner = id;
    this.forgetTickets();
  }
}

function usedByGuest(): number {
  const spent = LocalDataManager.Instance.getObjectValue<GuestTickets>(PlayerPVPDataEnum.PVPRecord);
  return spent && TimeUtil.isToday(spent.lastUpdateTime) ? spent.times : 0;
}

services.PVPGameManager = PVPGameManager.Instance;
eventCenter.on('NewDay', () => PVPGameManager.Instance.forgetTickets());
