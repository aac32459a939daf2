/**
 * Holds what the backend tells of one sign-in in a form that the game can question. A `SignRecord`
 * comes in with its days beside the totals; `SignModel` splits it into a `TotalSignInfo` and a
 * list of days. The list is the record's own and not a copy, so a change to a day shows in both.
 */
export enum SignInStatus {
  CANT_SIGN_IN = 'CANT_SIGN_IN',
  SIGNED_IN = 'SIGNED_IN',
  NOT_SIGN_IN = 'NOT_SIGN_IN',
}

/** The only kind of award that the game can pay. */
export enum AwardCode {
  COIN = 'coin',
}

export interface Award {
  code: string;
  count: number;
}

export interface SignInfo {
  /** From 0. */
  dayIndex: number;
  date?: string;
  signInStatus: SignInStatus;
  awardReceived: boolean;
  awardDetail?: Award[];
}

/** A child's part in a sign-in, as the backend tells it. */
export interface SignRecord extends Partial<Totals> {
  day?: SignInfo[];
}

interface Totals {
  totalCount: number;
  /** So many days bring the award for all of them. */
  rewardCount: number;
  userAccumulatedCount: number;
  userConsecutiveCount: number;
  startDate?: string;
  endDate?: string;
  totalAwardAvailable: boolean;
  totalAwardReceived: boolean;
  totalAwardDetail?: Award[];
}

export class TotalSignInfo implements Totals {
  totalCount = 0;
  rewardCount = 0;
  userAccumulatedCount = 0;
  userConsecutiveCount = 0;
  startDate?: string;
  endDate?: string;
  totalAwardAvailable = false;
  totalAwardReceived = false;
  totalAwardDetail?: Award[];

  /**
   * The days are taken out first, or `Object.assign` would copy them onto the totals as well.
   * Totals that the record lacks keep the defaults above.
   */
  constructor({ day: _, ...totals }: SignRecord) {
    Object.assign(this, totals);
  }

  isAwardGetting(): boolean {
    return this.userAccumulatedCount === this.rewardCount && !this.totalAwardReceived;
  }
}

export class SignModel {
  readonly totalSignInfo: TotalSignInfo;
  readonly signInfoList: SignInfo[];

  constructor(
    readonly activityId: string,
    record: SignRecord,
  ) {
    this.totalSignInfo = new TotalSignInfo(record);
    this.signInfoList = record.day ?? [];
  }

  getTotalSignInfo(): TotalSignInfo {
    return this.totalSignInfo;
  }

  getSignInfoList(): SignInfo[] {
    return this.signInfoList;
  }

  /** It pays nothing but coins. */
  enable(): boolean {
    // An absent award is no coin, so a day without awards makes `enable` false, while an absent
    // total award passes as an empty list.
    const isCoin = (award: Award | undefined) => award?.code === AwardCode.COIN;
    return (
      (this.totalSignInfo.totalAwardDetail ?? []).every(isCoin) &&
      this.signInfoList.every(({ awardDetail }) => isCoin(awardDetail?.[0]))
    );
  }
}
