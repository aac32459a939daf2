/*
 * Reads sign-in activities and their records from the backend, and signs days. The two `read`
 * methods reject when a request fails; the matching `get` methods wrap them and give undefined
 * instead. `activityIDs` and `signData` keep what the last reading brought.
 */
import { Singleton } from '../../data/Singleton.ts';
import { getSignActivities, getSignInfo, signIn } from '../../net/api/rewards.ts';
import { SignModel, type SignRecord } from './SignModel.ts';

const GROUP = 'COMPOUND_AD';

/** Asks the backend about sign-ins. Nothing comes back where it doesn't answer. */
export class SignService {
  static getInstance(): SignService {
    return Singleton.GetInstance(SignService);
  }

  activityIDs: string[] = [];
  signData: Record<string, SignRecord> | undefined;

  async getSignActivityIDS(): Promise<string[] | undefined> {
    const ids = await this.readActivityIDS().catch(() => []);
    // An empty list and a failed request look the same here; `readActivityIDS` tells them apart.
    return ids.length ? ids : undefined;
  }

  getSignInfo(activityId: string): Promise<SignModel | undefined> {
    return this.readSignInfo(activityId).catch(() => undefined);
  }

  // The same for who has to know that there was no answer: they reject.

  async readActivityIDS(): Promise<string[]> {
    const { data } = await getSignActivities(GROUP, 1);
    // An empty list passes as an answer; only missing data counts as none.
    if (!data) throw new Error('no list');
    this.activityIDs = data;
    return data;
  }

  async readSignInfo(activityId: string): Promise<SignModel | undefined> {
    const { data } = await getSignInfo(activityId);
    this.signData = data as Record<string, SignRecord> | undefined;
    const record = this.signData?.[activityId];
    return record && new SignModel(activityId, record);
  }

  sign(activityId: string, dayIndex: number): Promise<unknown> {
    // A failure is logged and becomes undefined, so callers test the result instead of catching.
    return signIn(activityId, dayIndex).catch((error) => {
      console.error('sign', error);
      return undefined;
    });
  }
}
