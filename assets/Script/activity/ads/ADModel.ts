import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { trackRecords } from '../../net/api/rewards.ts';
import { tumi } from '../../net/tumi.ts';
import { DAY } from '../../user/activities/ActivityBase.ts';
import {
  AdType,
  type BaseADData,
  type EffectADData,
  type LocalAdData,
  type ResourceUrlObj,
  ShowFrequency,
  type VideoADData,
} from './adEntry.ts';

const COUNTERS = 'key_ad_show_times';
/** Days between two shows. */
const WINDOWS: Partial<Record<string, number>> = {
  [ShowFrequency.ONCE_A_DAY]: 1,
  [ShowFrequency.ONCE_A_WEEK]: 7,
};

/** An ad with its picture, its rules and what this child has seen of it. */
export class ADModel {
  readonly adId: string;
  readonly name: string;
  readonly configKey: string;
  readonly channel: string;

  readonly ad_material: readonly ResourceUrlObj[];
  readonly ad_frequency: string | null | undefined;
  readonly single_customer_ad_number: number | null | undefined;
  readonly parents_verification_if: boolean | null | undefined;
  readonly login_if: boolean | null | undefined;
  readonly hide_title_if: boolean | null | undefined;
  readonly redpoint_if: boolean | null | undefined;
  readonly ID_miniprogram: string | null | undefined;
  readonly link_miniprogram: string | null | undefined;
  readonly link_without_wechat: string | null | undefined;
  readonly follow_gzh_if: boolean | null | undefined;
  readonly show_qr: boolean | null | undefined;

  readonly imageUrl: string | undefined;
  readonly original_ad_link: string | undefined;
  /** With the code by which a course knows who sent the child, once there is one. */
  ad_link: string | undefined;

  alreadyShowTimes = 0;
  lastShowTime = -1;
  hasReaded = false;
  /** A tap on it is under way. */
  isLocked = false;

  constructor(readonly adBaseData: BaseADData) {
    const value = adBaseData.configValue ?? {};
    this.adId = adBaseData.adId;
    this.name = adBaseData.name;
    this.configKey = adBaseData.configKey;
    this.channel = adBaseData.channel;
    this.ad_material = value.ad_material ?? [];
    this.ad_frequency = value.ad_frequency;
    this.single_customer_ad_number = value.single_customer_ad_number;
    this.parents_verification_if = value.parents_verification_if;
    this.login_if = value.login_if;
    this.hide_title_if = value.hide_title_if;
    this.redpoint_if = value.redpoint_if;
    this.ID_miniprogram = value.ID_miniprogram;
    this.link_miniprogram = value.link_miniprogram;
    this.link_without_wechat = value.link_without_wechat;
    this.follow_gzh_if = value.follow_gzh_if;
    this.show_qr = value.show_qr;
    this.imageUrl = this.ad_material[0]?.url;
    this.original_ad_link = value.ad_link ?? undefined;
    this.ad_link = this.original_ad_link;
  }

  getImageUrl(): string | undefined {
    return this.imageUrl;
  }

  /** It may be shown now. */
  enable(): boolean {
    if (!this.imageUrl) return false;
    this.loadADLocalData();
    const { alreadyShowTimes, lastShowTime, ad_frequency } = this;
    const most =
      this.single_customer_ad_number === undefined
        ? Number.POSITIVE_INFINITY
        : this.single_customer_ad_number;
    if (alreadyShowTimes >= (most ?? 0)) return false;
    if (ad_frequency === ShowFrequency.EVERY_TIME || lastShowTime === -1) return true;
    if (ad_frequency === ShowFrequency.ONCE && alreadyShowTimes >= 1) return false;
    return Date.now() - lastShowTime >= (WINDOWS[ad_frequency ?? ''] ?? 0) * DAY;
  }

  /** A parent has followed it. */
  hasADReaded(): boolean {
    return this.hasReaded;
  }

  /** None when it leads nowhere. */
  getAdType(): AdType | undefined {
    if (typeof this.ID_miniprogram === 'string') return AdType.MINI_PROGRAM;
    return this.ad_link ? AdType.WEB : undefined;
  }

  loadADLocalData(): void {
    const stored = LocalDataManager.Instance.getObjectValue<LocalAdData>(COUNTERS + this.adId);
    if (!stored) return;
    const { alreadyShowTimes, lastShowTime, hasReaded } = stored;
    Object.assign(this, { alreadyShowTimes, lastShowTime, hasReaded });
  }

  /** It is being shown. */
  saveAdLocalData(): void {
    this.alreadyShowTimes++;
    this.lastShowTime = Date.now();
    this.keep();
  }

  saveAdReadedData(): void {
    this.hasReaded = true;
    this.keep();
  }

  /** Never rejects. */
  async getTrackCodeLinkUrl(): Promise<void> {
    const tell = (state: string) =>
      tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '获取领课code', custom_state: state });
    try {
      const code = await trackRecords(this.ad_link ?? '');
      tell('获取领课code成功');
      if (!code || !this.original_ad_link) return;
      const link = this.appendQueryParameter(this.original_ad_link, 'trackCode', code.trackCode);
      this.ad_link = this.appendQueryParameter(link, 'taskId', code.taskId);
    } catch (error) {
      tell(`获取领课code失败-${error}`);
    }
  }

  appendQueryParameter(url: string, key: string, value: unknown): string {
    return value ? `${url}${url.includes('?') ? '&' : '?'}${key}=${value}` : url;
  }

  private keep(): void {
    const { adId, alreadyShowTimes, lastShowTime, hasReaded } = this;
    const counters: LocalAdData = { adId, alreadyShowTimes, lastShowTime, hasReaded };
    LocalDataManager.Instance.setObjectValue(COUNTERS + adId, counters);
  }
}

/** An ad that may move. */
export class ADModelEffect extends ADModel {
  /** An `AdAniType`. */
  readonly aniType: string;
  /** Seconds between two pictures. */
  readonly frameInterval: number;
  readonly skelAniName: string;
  readonly validDays: number | undefined;

  constructor(entry: BaseADData<EffectADData>) {
    super(entry);
    const { aniType, frameInterval, skelAniName, validDays } = entry.configValue ?? {};
    this.aniType = aniType ?? '0';
    this.frameInterval = frameInterval ?? -1;
    this.skelAniName = skelAniName ?? '';
    this.validDays = validDays ?? undefined;
  }
}

/** A film that is offered. */
export class VideoADModel {
  readonly adId: string;
  readonly name: string;
  readonly configKey: string;
  readonly channel: string;
  readonly videoImageUrl: VideoADData['videoImageUrl'];
  readonly videoSourceUrl: VideoADData['videoSourceUrl'];
  readonly imageUrl: string | undefined;
  readonly videoUrl: string | undefined;
  readonly title: string;
  readonly describe: string;
  readonly videoDuration: number;

  constructor(readonly adBaseData: BaseADData<VideoADData>) {
    const { videoImageUrl, videoSourceUrl, title, describe, videoDuration } = adBaseData.configValue ?? {};
    this.adId = adBaseData.adId;
    this.name = adBaseData.name;
    this.configKey = adBaseData.configKey;
    this.channel = adBaseData.channel;
    this.videoImageUrl = videoImageUrl;
    this.videoSourceUrl = videoSourceUrl;
    this.imageUrl = videoImageUrl?.[0]?.url;
    this.videoUrl = videoSourceUrl?.[0]?.url;
    this.title = title ?? '';
    this.describe = describe ?? '';
    this.videoDuration = videoDuration ?? 0;
  }
}
