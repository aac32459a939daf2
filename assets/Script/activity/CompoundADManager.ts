import { TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { isH5 } from '../data/platform.ts';
import { Singleton } from '../data/Singleton.ts';
import { services } from '../data/services.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { answered } from '../net/api/asking.ts';
import { receiveAward } from '../net/api/rewards.ts';
import { addLoad, load } from '../user/home/homeLoads.ts';
import { inTurn } from '../user/session/session.ts';
import { UserCenter } from '../user/UserCenter.ts';
import type { ADModel, VideoADModel } from './ads/ADModel.ts';
import { ADService } from './ads/ADService.ts';
import { type SignInfo, SignInStatus, type SignModel, type TotalSignInfo } from './signIn/SignModel.ts';
import { SignService } from './signIn/SignService.ts';

const CHECKED = 'sign_activity_id_';

/** What the operators have put up for parents, and the coin sign-in while one runs. */
export class CompoundADManager extends Singleton {
  static get Instance(): CompoundADManager {
    return CompoundADManager.GetInstance(CompoundADManager);
  }

  // Null until they have come.
  gzhADModel: ADModel | null = null;
  bannerADModels: ADModel[] | null = null;
  linkCourseADModel: ADModel[] | null = null;
  videoADModels: VideoADModel[] | null = null;

  signActivityIDs: string[] | undefined;
  signModel: SignModel | undefined;
  /** Answers whose coins may have reached an achievement. */
  private readonly earned: { data?: unknown }[] = [];

  /** After each login. */
  init(): void {
    this.signModel = undefined;
    this.readDay();
  }

  /** What is known stays until the new day's has come. */
  readDay(): void {
    if (isH5) return;
    void load(UserCenter.Instance, 'adverts');
    void this.findSignIn();
  }

  /** Rejects unless every position was answered. What came counts all the same. */
  async readAds(): Promise<void> {
    const ads = ADService.getInstance();
    const read = (position: string, take: (found: ADModel[]) => void) =>
      inTurn(position, answered(ads.getADsConfigInfo(position)), take);
    const ended = await Promise.allSettled([
      read('CompoundADGZH', ([ad]) => {
        this.gzhADModel = ad ?? null;
      }),
      read('CompoundADBanner', (banners) => {
        this.bannerADModels = banners;
      }),
      read('CompoundADLinkCourse', (courses) => {
        this.linkCourseADModel = courses;
      }),
      inTurn('CompoundADVideo', answered(ads.getVideoADsConfigInfo('CompoundADVideo')), (videos) => {
        this.videoADModels = videos;
      }),
    ]);
    eventCenter.emit('compoundADDataRefresh');
    eventCenter.emit('compound_ad_state_changed');
    if (ended.some(({ status }) => status === 'rejected')) throw new Error('not all adverts came');
  }

  getGZHADModel(): ADModel | null {
    return this.gzhADModel;
  }

  getBannerADModels(): ADModel[] | null {
    return this.bannerADModels;
  }

  getLinkCourseADModel(): ADModel[] | null {
    return this.linkCourseADModel;
  }

  getVideoADModels(): VideoADModel[] | null {
    return this.videoADModels;
  }

  hasLinkCourseADUnRead(): boolean {
    return !!this.linkCourseADModel?.some((ad) => !ad.hasADReaded());
  }

  hasUnReadAD(): boolean {
    return this.hasLinkCourseADUnRead();
  }

  // ---- the sign-in

  /** The one that runs now, and the child's part in it. */
  async findSignIn(): Promise<void> {
    await load(UserCenter.Instance, 'signIn');
  }

  /** Rejects without an answer: what is known stays. */
  async readSignIn(): Promise<void> {
    await inTurn('signIn', SignService.getInstance().readActivityIDS(), (ids) => {
      this.signActivityIDs = ids;
      return UserCenter.Instance.isUserLogin() && this.readSignInfo();
    });
  }

  curentSignActivityID(): string | undefined {
    return this.signActivityIDs?.[0];
  }

  isSignActivityEnable(): boolean {
    return !!this.signModel?.enable();
  }

  /** Without an answer what is known stays. */
  async requestSignInfo(): Promise<void> {
    await this.readSignInfo().catch(() => {});
  }

  private async readSignInfo(): Promise<void> {
    const id = this.curentSignActivityID();
    const asked = id ? SignService.getInstance().readSignInfo(id) : Promise.resolve(undefined);
    await inTurn('signInfo', asked, (model) => {
      this.signModel = model;
      eventCenter.emit('compound_ad_state_changed');
    });
  }

  getSignExtraInfo(): TotalSignInfo | undefined {
    return this.signModel?.getTotalSignInfo();
  }

  getSingInfoList(): SignInfo[] | undefined {
    return this.signModel?.getSignInfoList();
  }

  /** A guest is told of each sign-in once. */
  hasUnCheckSign(): boolean {
    const isNews = !UserCenter.Instance.isUserLogin() && !this.hasSignInfoChecked();
    return isNews || this.hasGettingSign();
  }

  hasGettingSign(): boolean {
    return this.isSignActivityEnable() && !!this.getCurrentSignInfo();
  }

  getCurrentSignInfo(): SignInfo | undefined {
    return this.getSingInfoList()?.find(({ signInStatus }) => signInStatus === SignInStatus.NOT_SIGN_IN);
  }

  /** Undefined when it fails. */
  async sign(): Promise<true | undefined> {
    const id = this.curentSignActivityID();
    const today = this.getCurrentSignInfo();
    const answer = id && today && (await SignService.getInstance().sign(id, today.dayIndex));
    if (!answer) return undefined;
    this.earned.push(answer);
    return true;
  }

  /** Once the child has its coins: they may have reached a badge. */
  tellAchievements(): void {
    for (const answer of this.earned.splice(0))
      void services.AchievementDataManager.checkHaveAchievementReward(answer);
  }

  async receiveTotalAward(success: () => void, failure: (reason: unknown) => void): Promise<void> {
    const id = this.curentSignActivityID();
    try {
      if (!id) throw new Error('no sign-in runs');
      const data = await receiveAward(id, 'accumulated', this.getSignExtraInfo()?.startDate);
      this.earned.push({ data });
    } catch (error) {
      failure(error);
      return;
    }
    success();
  }

  hasSignInfoChecked(): boolean {
    const id = this.curentSignActivityID();
    if (!id) return true;
    const kept = LocalDataManager.Instance.getObjectValue<{ hasSignInfoChecked?: boolean }>(CHECKED + id);
    return kept?.hasSignInfoChecked ?? false;
  }

  saveSignInfoChecked(): void {
    const id = this.curentSignActivityID();
    if (id) LocalDataManager.Instance.setObjectValue(CHECKED + id, { hasSignInfoChecked: true });
  }
}

addLoad('adverts', () => CompoundADManager.Instance.readAds());
addLoad('signIn', () => CompoundADManager.Instance.readSignIn());
services.CompoundADManager = CompoundADManager.Instance;

// A guest may log in on any page: the account's own days are news then.
eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, () => {
  const manager = CompoundADManager.Instance;
  if (UserCenter.Instance.isUserLogin() && manager.curentSignActivityID()) void manager.findSignIn();
});

eventCenter.on('BackHome', (isNewDay) => {
  if (isNewDay) CompoundADManager.Instance.readDay();
});
