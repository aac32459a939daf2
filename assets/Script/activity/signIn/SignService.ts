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
    const { data } = (await getSignActivities(GROUP, 1).catch(() => undefined)) ?? {};
    if (!data) return undefined;
    this.activityIDs = data;
    return data.length ? data : undefined;
  }

  async getSignInfo(activityId: string): Promise<SignModel | undefined> {
    const { data } = (await getSignInfo(activityId).catch(() => undefined)) ?? {};
    if (!data) return undefined;
    this.signData = data as Record<string, SignRecord>;
    const record = this.signData[activityId];
    return record && new SignModel(activityId, record);
  }

  sign(activityId: string, dayIndex: number): Promise<unknown> {
    return signIn(activityId, dayIndex).catch((error) => {
      console.error('sign', error);
      return undefined;
    });
  }
}
