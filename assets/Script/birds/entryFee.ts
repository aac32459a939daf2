import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../data/storageKeys.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { newRequestId } from '../net/transport/requestHeaders.ts';
import { ActivityKey } from '../user/activities/ActivityConfig.ts';
import { goldInPurse } from '../user/progress/treasureBoxes.ts';
import { UserCenter } from '../user/UserCenter.ts';

const FEE = 100;
const PAID = '1';

let isPaying = false;

/** A rescue costs 100 coins once one went well. What was paid for a run that never began is good for the next. */
export const entryFee = {
  get isDue(): boolean {
    const records: unknown = UserCenter.Instance.userModel.userTaskData[ActivityKey.SaveBird];
    return Array.isArray(records) && records.length > 0 && !hasPaid();
  },

  get isAffordable(): boolean {
    return hasPaid() || (UserCenter.Instance.userModel.Gold ?? 0) >= FEE;
  },

  /** Rejects when the backend can't charge it; false while it is being charged. */
  async pay(): Promise<boolean> {
    if (hasPaid()) return true;
    if (isPaying) return false;
    isPaying = true;
    const child = UserCenter.Instance.userModel;
    // A charge whose answer got lost may have been taken: it is asked for again, not anew.
    const charge = entry() || newRequestId();
    keep(charge);
    try {
      child.Gold = goldInPurse(await ApiServiceManager.requestPlaySaveBird(charge));
      keep(PAID);
      return true;
    } finally {
      isPaying = false;
    }
  },

  /** A run begins. */
  use(): void {
    if (hasPaid()) keep('');
  },
};

/** What was paid, or the charge that is under way. */
const entry = () => LocalDataManager.Instance.getSingleValue(PLAYERPVEDATA.SaveBirdEntry);
const keep = (value: string) => LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.SaveBirdEntry, value);
const hasPaid = () => entry() === PAID;
