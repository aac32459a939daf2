import { ClientConfigUtils } from '../config/ClientConfigUtils.ts';
import { type Answer, type Body, HttpAPI } from '../transport/HttpAPI.ts';
import { tumi } from '../tumi.ts';
import { ask, asker, askQuietly, askWhole, orConsole, orErrorLine } from './asking.ts';
import { Reports } from './Reports.ts';

/** A child's part in one activity. */
export type ActivityState = Body<'reportActivityData'>[string];
/** One finished task of an activity. */
export type TaskRecord = Body<'reportTaskData'>;
export type Streak = Answer<'getFlameRecords'>;

const activityReports = new Reports('reportActivityData');
const taskReports = new Reports('reportTaskData');
export const dayReports = new Reports('reportFlameRecord');

/** By activity key, with what still waits to be reported. */
export async function readActivityData(isQuiet = false): Promise<Record<string, ActivityState>> {
  const known = await asker(isQuiet)(HttpAPI.getActivityData);
  return Object.assign({}, known, ...activityReports.waiting().map(({ body }) => body));
}

/** As `readActivityData`. */
export async function readTaskData(isQuiet = false): Promise<Record<string, TaskRecord[]>> {
  const tasks = { ...(await asker(isQuiet)(HttpAPI.getTaskData)) };
  for (const { body } of taskReports.waiting()) {
    const known = tasks[body.source] ?? [];
    if (!known.some(({ taskKey }) => taskKey === body.taskKey)) tasks[body.source] = [...known, body];
  }
  return tasks;
}
export const readFlameRecords = (days: number, isQuiet = false) =>
  asker(isQuiet)(HttpAPI.getFlameRecords, { size: days });
export const readTreasureBoxes = (isQuiet = false) => asker(isQuiet)(HttpAPI.getTreasureBoxes);

export const getActivityData = () => orConsole(readActivityData(), undefined);
export const getTaskData = () => orConsole(readTaskData(), undefined);
export const reportActivityData = (data: Record<string, ActivityState>) =>
  activityReports.send(data).then((answer) => answer.data);
export const reportTaskData = (taskData: TaskRecord) => taskReports.send(taskData).then(({ data }) => data);

/** 0 when the clock can't be read. */
export async function getServerTimeStamp(): Promise<number> {
  const asked = ask(HttpAPI.getServerTimeStamp);
  return (await orConsole(asked, undefined))?.currentTime ?? 0;
}

// Asked for in the background: what is known stays, and nobody hears of a missing network.

export const getSignActivities = async (activityGroupKey: string, activityCount: number) => ({
  data: await askQuietly(HttpAPI.getSignActivities, {
    ...ClientConfigUtils.getClientConfigUtilsParams(),
    activityGroupKey,
    activityCount,
  }),
});

/** The child's sign-in state by activity id. */
export const getSignInfo = async (activityId: string) => ({
  data: await askQuietly(HttpAPI.getSignInfo, {
    ...ClientConfigUtils.getClientConfigUtilsParams(),
    activityId,
    ts: Date.now(),
  }),
});

export const signIn = (activityId: string, dayIndex: number) =>
  askWhole(HttpAPI.signIn, { activityId, ts: Date.now(), dayIndex });

/** `type` is "day", "accumulated" or "consecutive"; only a day's award has a date. */
export const receiveAward = (activitiyId: string, type: Body<'signReceiveAward'>['type'], date?: string) =>
  ask(HttpAPI.signReceiveAward, { activityId: activitiyId, type, date, ts: Date.now() });

/** Counts today as practised. */
export const reportFlameRecord = (days: number, userKey?: string) =>
  orErrorLine(
    dayReports.send({ size: days }, userKey).then(({ data }) => data as Streak | undefined),
    'reportFlameRecord()->',
    undefined,
  );

export const requestFlameRecords = (days: number) =>
  orErrorLine(readFlameRecords(days), 'requestFlameRecords()->', undefined);

export const getDiamondAmount = (isQuiet = false) => asker(isQuiet)(HttpAPI.getPoints);

/** The code by which a course knows who sent the child. */
export const trackRecords = (domainName: string) =>
  ask(HttpAPI.trackRecords, {
    domainName,
    deviceId: tumi.deviceInfo.deviceOaid,
    deviceIdType: tumi.deviceInfo.deviceOaidType,
  });
