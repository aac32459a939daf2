/*
 * Ties each request the game can make to the backend's own declaration of it, so that a wrong
 * path, login rule, body or answer fails to compile. The types of the backend's endpoint list
 * narrow what the four small helpers accept, and the table built with them keeps each path as a
 * literal type. From that literal the types further down find the declaration again and read the
 * body and answer from it. At run time there is just the table of plain objects, whose entries the
 * network modules take as they are.
 */
import type { InferInput } from 'valibot';
// The backend says what it takes and gives.
// biome-ignore lint/style/noRestrictedImports: types alone, of which nothing comes into the game
import type { endpoints } from '../../../../server/endpoints.ts';

/**
 * Union of the single declarations, which the types below can filter by their literal `path` and
 * `needsLogin`.
 */
type Offered = (typeof endpoints)[number];
/**
 * Paths whose declaration has exactly this login rule. A declaration whose `needsLogin` were typed
 * as plain `boolean` would match neither `true` nor `false`, and its path would be refused by all
 * four helpers.
 */
type Path<L extends boolean> = Extract<Offered, { needsLogin: L }>['path'];

/**
 * One request the game can make. `P` defaults to `string` so that a function can take any entry,
 * while the entries of `HttpAPI` keep their own literal path in it.
 */
export interface Endpoint<P extends string = string> {
  /** Path on the gateway; `wrapABTag` may add a query to it for the rest of the run. */
  api: string;
  /**
   * Over HTTP this decides what becomes of the parameters: a POST sends them as a JSON body, a GET
   * drops them.
   */
  readonly method: 'GET' | 'POST';
  /**
   * `entry` sets this to false for the whole table.
   */
  readonly shouldBlock: boolean;
  /** It is about the child who is logged in: for a guest it isn't sent. */
  readonly needsLogin: boolean;
  /** Never set: the type remembers the path. */
  readonly path?: P;
}

/**
 * The helper's name states the method and, with `Own`, the need for a login. The method is not
 * checked against the backend here, but the login rule is: `get` with a path that needs a login
 * doesn't compile, so a guest's request can't be let through by choosing the wrong helper.
 */
const get = <P extends Path<false>>(api: P) => entry(api, 'GET', false);
const post = <P extends Path<false>>(api: P) => entry(api, 'POST', false);
const getOwn = <P extends Path<true>>(api: P) => entry(api, 'GET', true);
const postOwn = <P extends Path<true>>(api: P) => entry(api, 'POST', true);

/**
 * `P` is inferred from the argument and survives only in the return type. Without that annotation
 * `api` would be a mere `string`, and body and answer could no longer be looked up.
 */
function entry<P extends string>(api: P, method: Endpoint['method'], needsLogin: boolean): Endpoint<P> {
  return { api, method, shouldBlock: false, needsLogin };
}

/** What the backend offers. Hand the entry itself to `tumi.network.sendRequest`. */
export const HttpAPI = {
  getGold: getOwn('/api/varko/user/v1/get/gold'),
  reportGold: postOwn('/api/varko/user/v1/report/gold'),
  join: postOwn('/api/varko/user/v1/join'),
  getRatingData: getOwn('/api/varko/user/v4/getRatingData'),
  saveOrUpdateRatingData: postOwn('/api/varko/user/v4/saveOrUpdateRatingData'),
  getPveData: getOwn('/api/varko/user/v3/getPveData'),
  receiveAward: postOwn('/api/varko/user/v1/receiveAward'),
  oneClickReceiveAward: postOwn('/api/varko/user/v1/oneClickReceiveAward'),
  getPoints: getOwn('/api/varko/user/v1/getPoints'),
  reportPvePracticeData: postOwn('/api/varko/user/v3/reportPracticeData'),
  reportPveData: postOwn('/api/varko/user/v2/reportPveData'),
  reportGuideStage: postOwn('/api/varko/user/v1/reportGuideStage'),
  reportWrongQuestionSet: postOwn('/api/varko/user/wrongQuestionSet/report'),
  eliminateQuestion: postOwn('/api/varko/user/wrongQuestionSet/v2/eliminate'),
  getAllWrongQuestion: getOwn('/api/varko/user/wrongQuestionSet/v2/getAll'),
  getYesterdayWrongQuestion: getOwn('/api/varko/user/wrongQuestionSet/getYesterday'),
  checkPicJudgementCondition: getOwn('/api/varko/user/v1/picJudgement/checkCondition'),
  getUserTag: getOwn('/api/varko/user/v1/getUserTag'),
  getPvpData: getOwn('/api/varko/user/v2/getPvpData'),
  reportPvpData: postOwn('/api/varko/user/v2/reportPvpData'),
  reportKingLevelData: postOwn('/api/varko/user/v1/reportKingLevelData'),
  switchPvpGrade: postOwn('/api/varko/user/v2/switchPvpGrade'),
  syncUserData: postOwn('/api/varko/user/v3/sync/data'),
  getKingLevelData: getOwn('/api/varko/user/v1/getKingLevelData'),
  getTreasureBoxes: getOwn('/api/varko/user/v1/getTreasureBoxes'),
  reportTreasureBox: postOwn('/api/varko/user/v1/reportTreasureBox'),
  getFinishKnowledgePoint: getOwn('/api/varko/user/v1/getFinishKnowledgePoint'),
  reportFlameRecord: postOwn('/api/varko/user/v1/reportCheckinData'),
  getFlameRecords: postOwn('/api/varko/user/v1/getCheckinData'),
  getPlayerGuideData: getOwn('/api/varko/user/v1/getPlayerGuideData'),
  reportPlayerGuideData: postOwn('/api/varko/user/v1/reportPlayerGuideData'),
  getActivityData: getOwn('/api/varko/user/v1/getActivityData'),
  reportActivityData: postOwn('/api/varko/user/v1/reportActivityData'),
  getTaskData: getOwn('/api/varko/user/v1/activity/getTaskData'),
  getRankList: getOwn('/api/varko/user/v1/getRankList'),
  reportTaskData: postOwn('/api/varko/user/v1/activity/reportTaskData'),
  reportPvpDailyData: postOwn('/api/varko/user/v1/reportPvpDailyData'),
  getPvpDailyData: getOwn('/api/varko/user/v1/getPvpDailyData'),
  getHistoryPvpData: getOwn('/api/varko/user/v1/getHistoryPvpData'),
  getBestAmount: getOwn('/api/varko/user/v1/saveBirds/getBestAmount'),
  reportBestAmount: postOwn('/api/varko/user/v1/saveBirds/reportBestAmount'),
  getUserSetting: getOwn('/api/varko/user/v1/setting/getUserSettings'),
  setUserSetting: postOwn('/api/varko/user/v1/setting/setUserSettings'),
  spendGold: postOwn('/api/varko/user/v1/spendGold'),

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
  picJudgement: postOwn('/api/varko/picJudgement'),
  seasonInfo: get('/api/varko/v2/season/info'),
  qrDetail: postOwn('/api/varko/qrDetail'),
  reportBookStatistics: postOwn('/api/varko/reportBookStatistics'),
  getServerTimeStamp: get('/api/varko/system/current_time'),

  // Achievement service
  getAllAchievement: postOwn('/api/belmira/rest/user/achievement/v1/info'),
  completedInfo: postOwn('/api/belmira/rest/user/achievement/v1/completedInfo'),

  // Clock-in (sign-in) service
  getSignActivities: get('/sterop/norvale/api/clock-in/v1/activity'),
  getSignInfo: getOwn('/sterop/norvale/api/clock-in/v1/user-detail'),
  signIn: postOwn('/sterop/norvale/api/clock-in/v1/check-in'),
  signReceiveAward: postOwn('/sterop/norvale/api/clock-in/v1/receive-award'),

  // Device-track service
  trackRecords: post('/api/quodle/v1/device-track-records'),

  // User centre
  reportChannel: postOwn('/usercenter/app/userWechatChannelInfo/report'),
  verifyCodeLogin: post('/api/user-center/mobile/verifyCodeLogin'),
};

/**
 * Names of the table, for callers that know a request by name rather than by its entry.
 */
export type EndpointName = keyof typeof HttpAPI;
/**
 * Reads the literal back out of the entry's type, which works because `path` mentions `P` although
 * no object carries it.
 */
type PathOf<E> = E extends Endpoint<infer P> ? P : never;
/**
 * The backend's declaration for an entry. For `HttpAPI.getGold` the path is
 * '/api/varko/user/v1/get/gold', and the member of the union with that path is picked.
 */
type OfferedAs<E> = Extract<Offered, { path: PathOf<E> }>;

/** A list that has come over the network belongs to whoever asked. */
type Own<T> = T extends readonly (infer Row)[] ? Row[] : T;

/** What an entry of `HttpAPI` is sent, and the `data` of its answer. */
export type BodyFor<E> = InferInput<OfferedAs<E>['body']> & (object | undefined);
/**
 * Takes what the backend's `run` returns, unwraps the promise if there is one, and makes a
 * readonly list writable: `Promise<readonly string[]>` becomes `string[]`. A change to `run` on
 * the server thus shows up as a type error in the game.
 */
export type AnswerOf<E> = Own<Awaited<ReturnType<OfferedAs<E>['run']>>>;

/** The same by name: `Body<'reportPveData'>`. */
export type Body<N extends EndpointName> = BodyFor<(typeof HttpAPI)[N]>;
/**
 * `Answer<'verifyCodeLogin'>`, for example, types the `data` inside the envelope, not the envelope
 * itself.
 */
export type Answer<N extends EndpointName> = AnswerOf<(typeof HttpAPI)[N]>;

/** The two ways of asking for a level's questions. */
export const RequestTopicStrategy = { Random: 'random', Range: 'range' } as const;
/**
 * The type 'random' | 'range', under the same name as the object. It depends on the `as const`
 * above, without which both values would widen to `string`.
 */
export type RequestTopicStrategy = (typeof RequestTopicStrategy)[keyof typeof RequestTopicStrategy];
