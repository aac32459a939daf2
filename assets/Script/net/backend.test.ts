import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { Backend, type Child, freshDatabase } from '../../../server/testing/backend.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { travelTable } from '../data/TravelTable.ts';
import { silence } from '../data/testing/silence.ts';
import { ApiServiceManager as api } from './ApiServiceManager.ts';
import { ask } from './api/asking.ts';
import { type Endpoint, HttpAPI } from './transport/HttpAPI.ts';
import { NetworkModuleBase } from './transport/NetworkModuleBase.ts';
import { tumi } from './tumi.ts';

// What the game reports must be what it reads back: each report goes to the real backend.

const rows = travelRows();
const idx = rows.findIndex(({ gradeType }) => gradeType === 2) + 1;
const { travelId, gradeId } = rows[idx - 1]!;

let database: NonNullable<Awaited<ReturnType<typeof freshDatabase>>>;
let backend: Backend;
let child: Child;

beforeAll(async () => {
  for (const level of ['log', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  database = (await freshDatabase('SQLite'))!;
  backend = await Backend.open(database.url);
  child = await backend.logIn('13800000000');
  const sendRequest = async ({ method, api }: Endpoint, params?: object, inner = true) => {
    const envelope = await child.ask(`${method} ${api}`, params);
    return envelope.code === 'SUCCESS' ? (inner ? envelope.data : envelope) : Promise.reject(envelope);
  };
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  travelTable.analysisTravelData(rows);
  silence('PVETopicDataManager', 'AchievementDataManager');
});
afterAll(async () => {
  vi.restoreAllMocks();
  await backend.store.close();
  await database.stop();
});

const firstTravel = async () => (await api.requestPveData()).primarySchool?.[0];
const wrongBook = async () => (await api.getAllWrongQuestion()).data;
const figure = async (unlockType: string) => {
  const achievements = await ask(HttpAPI.getAllAchievement);
  return achievements.find((achievement) => achievement.unlockType === unlockType);
};
/** This week's sign-in, with the state of each day. */
const signIns = async () => {
  const [id = ''] = (await api.getSignActivities('coins', 1)).data ?? [];
  const week = (await api.getSignInfo(id)).data![id] as { day: { signInStatus: string }[] };
  return { id, ...week };
};
const signInToday = async () => {
  const { id, day } = await signIns();
  await api.signIn(
    id,
    day.findIndex(({ signInStatus }) => signInStatus === 'NOT_SIGN_IN'),
  );
};
const battle = {
  grade: 1,
  rank: '青铜',
  level: 1,
  star: 1,
  victory: true,
  correctQuestionNumber: 8,
  wrongQuestionNumber: 2,
  totalTime: 61,
  knowledgePoint: '凑十',
};
const question = { answer: 12, chapter: 3, grade: 2, topic: '5+7=?', topicId: 9, type: 1, unit: 4 };
const task = {
  adId: 'a',
  configKey: 'Activity',
  score: 9,
  source: 'SAVE_BIRD',
  taskKey: '1',
  taskName: '小鸟',
  finishTime: 7,
};
const today = { flag: true, time: expect.closeTo(Date.now(), -6) };

/** What is reported, how the game reads it, and what it must find. */
const reports: [string, () => Promise<unknown>, () => Promise<unknown>, unknown][] = [
  [
    'a practice',
    () => api.requestReportPvePracticeData(gradeId, 7, idx, 2, 3, 31, 2),
    firstTravel,
    {
      travelId,
      star: 0,
      practiceData: [
        {
          order: 2,
          practiceCount: 1,
          practiceMaxScore: 7,
          correctQuestionNumber: 7,
          incorrectQuestionNumber: 3,
          timeCost: 31,
        },
      ],
    },
  ],
  [
    'a challenge',
    () => api.requestReportPveChallengeData(2, idx, 9, 1, 40),
    firstTravel,
    { travelId, star: 2, correctQuestionNumber: 9, incorrectQuestionNumber: 1, timeCost: 40 },
  ],
  [
    'a wrong question',
    () => api.reportWrongQuestion([question]),
    wrongBook,
    {
      done: [],
      undone: [
        { answer: '12', chapter: '3', grade: '2', topic: '5+7=?', topicId: '9', type: '1', unit: '4' },
      ],
    },
  ],
  [
    'its solution',
    () => api.eliminateQuestion(1, '12'),
    wrongBook,
    { done: [{ topic: '5+7=?', doneAnswer: '12' }], undone: [] },
  ],
  [
    'a workbook page',
    () => api.reportBookStatistics(96, 'page_1'),
    () => figure('HighScoreTime'),
    { progress: 1 },
  ],
  [
    'a teaching video',
    () => api.reportGuideStage(0, 10, '凑十法计算'),
    () => figure('GuideMission'),
    { progress: 1 },
  ],
  [
    'a king battle',
    () => api.requestReportPvpData(battle),
    api.requestPvpData,
    { grade: 1, correctQuestionNumber: 8, wrongQuestionNumber: 2, totalTime: 61, winningStreak: 1 },
  ],
  ['that it was today', () => api.requestReportPvpDailyData(battle), api.getPvpDailyData, { totalTimes: 1 }],
  ['another grade', () => api.switchPVPGrade(2), api.requestPvpData, { grade: 2 }],
  [
    'a monster battle',
    () => api.requestReportPveBattleData(11, 4, rows[0]!.knowledgePointId, 55, 2),
    api.requestKingLevelData,
    [
      {
        knowledgePointId: rows[0]!.knowledgePointId,
        correctQuestionNumber: 11,
        incorrectQuestionNumber: 4,
        timeCost: 55,
        star: 2,
      },
    ],
  ],
  ['coins', () => api.requestReportGold(350), api.requestUserGold, 350],
  ['a game that costs coins', api.requestPlaySaveBird, api.requestUserGold, 250],
  ['birds saved', () => api.reportBestAmount(6), api.getBestAmount, { bestAmount: 6 }],
  [
    'an activity',
    () => api.reportActivityData({ SAVE_BIRD: { beginTime: 5, isAllComplete: true } }),
    api.getActivityData,
    { SAVE_BIRD: { beginTime: 5, isAllComplete: true } },
  ],
  ['a task', () => api.reportTaskData(task), api.getTaskData, { SAVE_BIRD: [task] }],
  ['its score', async () => {}, async () => (await api.getRankList()).slice(-1), [{ score: 9 }]],
  [
    'a day of practice',
    () => api.reportFlameRecord(7),
    () => api.requestFlameRecords(7),
    { consecutiveDays: 1, checkinDates: expect.arrayContaining([today]) },
  ],
  ['a sign-in', signInToday, signIns, { userAccumulatedCount: 1 }],
  ['guides', () => api.reportPlayerGuideData({ Plot: true }), api.requestGetPlayerGuideData, { Plot: true }],
  [
    'a setting',
    () => api.setUserSetting({ allowUsePhotoJudgmentData: false }),
    api.getUserSetting,
    { allowUsePhotoJudgmentData: false },
  ],
];

it.each(reports)('the backend keeps %s', async (_what, report, read, expected) => {
  await report();
  const found = await read();
  if (typeof expected === 'object') expect(found).toMatchObject(expected as object);
  else expect(found).toEqual(expected);
});

it('what a page waits for and can’t be had is no “nothing”: the child is told', async () => {
  const { network } = tumi;
  tumi.network = Object.assign(new NetworkModuleBase(), {
    sendRequest: () => Promise.reject('SERVER_ERROR'),
  });
  const tell = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const waits = [
    api.getHistoryPvpData(),
    api.checkPicJudgementCondition(),
    api.switchPVPGrade(2),
    api.setUserSetting({ allowUsePhotoJudgmentData: true }),
    api.requestCupList(),
  ];
  await Promise.allSettled(waits);
  const [unopened, unsaved] = ['现在打不开，请过一会儿再试', '没有保存好，请稍后再试'];
  expect(tell.mock.calls.flat()).toEqual([unopened, unopened, unsaved, unsaved, unopened]);
  tumi.network = network;
});
