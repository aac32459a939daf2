/** A file that was uploaded to the configuration platform. */
export interface ResourceUrlObj {
  url: string;
  response?: unknown;
  status?: string;
  uid?: string | number;
}

/** What the configuration platform has for a position: one entry for each ad. */
export interface BaseADData<T = ADData> {
  configValue?: T | null;
  adId: string;
  name: string;
  configKey: string;
  channel: string;
}

export enum ShowFrequency {
  EVERY_TIME = 'every_time',
  ONCE_A_DAY = 'once_a_day',
  ONCE_A_WEEK = 'once_a_week',
  ONCE = 'only_once',
}

export enum AdType {
  MINI_PROGRAM = 'miniprogram',
  WEB = 'web',
}

/** An ad with a picture and somewhere to go. */
export interface ADData {
  ad_material?: ResourceUrlObj[] | null;
  ad_frequency?: string | null;
  /** How often one child may see it. Absent: no limit; null: never. */
  single_customer_ad_number?: number | null;
  ad_link?: string | null;
  login_if?: boolean | null;
  parents_verification_if?: boolean | null;
  hide_title_if?: boolean | null;
  redpoint_if?: boolean | null;
  /** There is one: the ad leads into a mini-program. */
  ID_miniprogram?: string | null;
  link_miniprogram?: string | null;
  link_without_wechat?: string | null;
  /** It invites to follow the official account. */
  follow_gzh_if?: boolean | null;
  show_qr?: boolean | null;
}

export interface EffectADData extends ADData {
  aniType?: string | null;
  frameInterval?: number | null;
  skelAniName?: string | null;
  validDays?: number | null;
}

export interface VideoADData {
  videoImageUrl?: ResourceUrlObj[] | null;
  videoSourceUrl?: ResourceUrlObj[] | null;
  title?: string;
  describe?: string;
  videoDuration?: number;
}

/** Kept for each ad under the child. */
export interface LocalAdData {
  adId: string;
  alreadyShowTimes: number;
  /** Milliseconds; -1 before the first time. */
  lastShowTime: number;
  hasReaded: boolean;
}
