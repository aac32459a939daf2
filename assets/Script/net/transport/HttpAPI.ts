import type { InferInput } from 'valibot';
// The backend says what it takes and gives.
// biome-ignore lint/style/noRestrictedImports: types alone, of which nothing comes into the game
import type { endpoints } from '../../../../server/endpoints.ts';

type Offered = (typeof endpoints)[number];
type Path = Offered['path'];

export interface Endpoint<P extends string = string> {
  /** Path on the gateway; `wrapABTag` may add a query to it for the rest of the run. */
  api: string;
  readonly method: 'GET' | 'POST';
  readonly shouldBlock: boolean;
  /** Never set: the type remembers the path. */
  readonly path?: P;
}

const get = <P extends Path>(api: P): Endpoint<P> => ({ api, method: 'GET', shouldBlock: false });
const post = <P extends Path>(api: P): Endpoint<P> => ({ api, method: 'POST', shouldBlock: false });

/** What the backend offers. Hand the entry itself to `tumi.network.sendRequest`. */
export const HttpAPI = {
  getGold: get('/api/varko/user/v1/get/gold'),
  reportGold: post('/api/varko/user/v1/report/gold'),
  join: post('/api/varko/user/v1/join'),
  getRatingData: get('/api/varko/user/v4/getRatingData'),
  saveOrUpdateRatingData: post('/api/varko/user/v4/saveOrUpdateRatingData'),
  getPveData: get('/api/varko/user/v3/getPveData'),
  receiveAward: post('/api/varko/user/v1/receiveAward'),
  oneClickReceiveAward: post('/api/varko/user/v1/oneClickReceiveAward'),
  getPoints: get('/api/varko/user/v1/getPoints'),
  reportPvePracticeData: post('/api/varko/user/v3/reportPracticeData'),
  reportPveData: post('/api/varko/user/v2/reportPveData'),
  reportGuideStage: post('/api/varko/user/v1/reportGuideStage'),
  reportWrongQuestionSet: post('/api/varko/user/wrongQuestionSet/report'),
  eliminateQuestion: post('/api/varko/user/wrongQuestionSet/v2/eliminate'),
  getAllWrongQuestion: get('/api/varko/user/wrongQuestionSet/v2/getAll'),
  getYesterdayWrongQuestion: get('/api/varko/user/wrongQuestionSet/getYesterday'),
  checkPicJudgementCondition: get('/api/varko/user/v1/picJudgement/checkCondition'),
  getUserTag: get('/api/varko/user/v1/getUserTag'),
  getPvpData: get('/api/varko/user/v2/getPvpData'),
  reportPvpData: post('/api/varko/user/v2/reportPvpData'),
  reportKingLevelData: post('/api/varko/user/v1/reportKingLevelData'),
  switchPvpGrade: post('/api/varko/user/v2/switchPvpGrade'),
  syncUserData: post('/api/varko/user/v3/sync/data'),
  getKingLevelData: get('/api/varko/user/v1/getKingLevelData'),
  getFinishKnowledgePoint: get('/api/varko/user/v1/getFinishKnowledgePoint'),
  reportFlameRecord: post('/api/varko/user/v1/reportCheckinData'),
  getFlameRecords: post('/api/varko/user/v1/getCheckinData'),
  getPlayerGuideData: get('/api/varko/user/v1/getPlayerGuideData'),
  reportPlayerGuideData: post('/api/varko/user/v1/reportPlayerGuideData'),
  getActivityData: get('/api/varko/user/v1/getActivityData'),
  reportActivityData: post('/api/varko/user/v1/reportActivityData'),
  getTaskData: get('/api/varko/user/v1/activity/getTaskData'),
  getRankList: get('/api/varko/user/v1/getRankList'),
  reportTaskData: post('/api/varko/user/v1/activity/reportTaskData'),
  reportPvpDailyData: post('/api/varko/user/v1/reportPvpDailyData'),
  getPvpDailyData: get('/api/varko/user/v1/getPvpDailyData'),
  getHistoryPvpData: get('/api/varko/user/v1/getHistoryPvpData'),
  getBestAmount: get('/api/varko/user/v1/saveBirds/getBestAmount'),
  reportBestAmount: post('/api/varko/user/v1/saveBirds/reportBestAmount'),
  getUserSetting: get('/api/varko/user/v1/setting/getUserSettings'),
  setUserSetting: post('/api/varko/user/v1/setting/setUserSettings'),
  spendGold: post('/api/varko/user/v1/spendGold'),

  // Game service, content configuration
  getForm2TypeData: get('/api/varko/config/getForm2TypeData'),
  getTopicKnowledgePointData: get('/api/varko/config/getTopicKnowledgePointData'),
  getTitleData: get('/api/varko/config/getTitleData'),
  getTravelData: get('/api/varko/config/getTravelData'),
  getTopicData: post('/api/varko/config/getTopicData'),
  getRatingConfigData: get('/api/varko/config/getRatingConfigData'),
  getRatingTopicData: post('/api/varko/config/getRatingTopicData'),
  getPVPKingLevelTopicData: post('/api/varko/config/getKingLevelTopicData'),
  getAllTopicData: post('/api/varko/config/getAllTopicData'),

  // Game service, the rest
  testAPI: get('/api/varko/season/info'),
  picJudgement: post('/api/varko/picJudgement'),
  seasonInfo: get('/api/varko/v2/season/info'),
  qrDetail: post('/api/varko/qrDetail'),
  reportBookStatistics: post('/api/varko/reportBookStatistics'),
  getServerTimeStamp: get('/api/varko/system/current_time'),

  // Achievement service
  getAllAchievement: post('/api/belmira/rest/user/achievement/v1/info'),
  completedInfo: post('/api/belmira/rest/user/achievement/v1/completedInfo'),

  // Clock-in (sign-in) service
  getSignActivities: get('/sterop/norvale/api/clock-in/v1/activity'),
  getSignInfo: get('/sterop/norvale/api/clock-in/v1/user-detail'),
  signIn: post('/sterop/norvale/api/clock-in/v1/check-in'),
  signReceiveAward: post('/sterop/norvale/api/clock-in/v1/receive-award'),

  // Device-track service
  trackRecords: post('/api/quodle/v1/device-track-records'),

  // User centre
  reportChannel: post('/usercenter/app/userWechatChannelInfo/report'),
  verifyCodeLogin: post('/api/user-center/mobile/verifyCodeLogin'),
};

export type EndpointName = keyof typeof HttpAPI;
type PathOf<E> = E extends Endpoint<infer P> ? P : never;
type OfferedAs<E> = Extract<Offered, { path: PathOf<E> }>;

/** A list that has come over the network belongs to whoever asked. */
type Own<T> = T extends readonly (infer Row)[] ? Row[] : T;

/** What an entry of `HttpAPI` is sent, and the `data` of its answer. */
export type BodyFor<E> = InferInput<OfferedAs<E>['body']> & (object | undefined);
export type AnswerOf<E> = Own<Awaited<ReturnType<OfferedAs<E>['run']>>>;

/** The same by name: `Body<'reportPveData'>`. */
export type Body<N extends EndpointName> = BodyFor<(typeof HttpAPI)[N]>;
export type Answer<N extends EndpointName> = AnswerOf<(typeof HttpAPI)[N]>;

/** The two ways of asking for a level's questions. */
export const RequestTopicStrategy = { Random: 'random', Range: 'range' } as const;
export type RequestTopicStrategy = (typeof RequestTopicStrategy)[keyof typeof RequestTopicStrategy];
