import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { EnumLocalDataType, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import {
  type ActivityState,
  getServerTimeStamp,
  readActivityData,
  readTaskData,
  reportActivityData,
  reportTaskData,
  type TaskRecord,
} from '../../net/api/rewards.ts';
import { watchSession } from '../session/session.ts';
import { UserCenter } from '../UserCenter.ts';

/**
 * What a guest has begun goes on in the account that logs in; where both have begun, the account's counts. Rejects when
 * the account can't be read: then the guest's copy waits for the next login.
 */
export async function mergeGuestActivities(): Promise<void> {
  const guest = guestMap<ActivityState>(PLAYERPVEDATA.UserActivityData, '本地无活动数据，不需要同步');
  if (!guest) return;
  const lasts = watchSession();
  const [account, now] = await Promise.all([readActivityData(), getServerTimeStamp()]);
  if (!lasts()) return;
  const merged = { ...guest, ...account };
  if (now) for (const record of Object.values(merged)) record.beginTime = now;
  UserCenter.Instance.userModel.userActivityData = merged;
  const reported = reportActivityData(merged);
  forgetGuest(PLAYERPVEDATA.UserActivityData);
  await reported.catch(logFailure);
}

export async function mergeGuestTasks(): Promise<void> {
  const guest = guestMap<TaskRecord[]>(PLAYERPVEDATA.UserTaskData, '本地无任务数据，不需要同步');
  if (!guest) return;
  const lasts = watchSession();
  const account = (await readTaskData()) ?? {};
  if (!lasts()) return;
  UserCenter.Instance.userModel.userTaskData = { ...guest, ...account };
  // The backend has the account's own, and would count a saved bird again.
  const isNew = (key: string) => !Object.hasOwn(account, key);
  const fresh = Object.keys(guest).filter(isNew);
  const reported = fresh.flatMap((key) => guest[key]!).map(reportTaskData);
  forgetGuest(PLAYERPVEDATA.UserTaskData);
  await Promise.all(reported).catch(logFailure);
}

/** Undefined when there is nothing to take over. */
function guestMap<T>(key: string, nothing: string): Record<string, T> | undefined {
  if (!UserCenter.Instance.isUserLogin()) return undefined;
  const stored = LocalDataManager.Instance.getLocalStorageData(EnumLocalDataType.Guest)[key];
  if (stored && Object.keys(stored).length) return stored as Record<string, T>;
  QZLog.info(LOG_TAG.Activity, nothing);
  return undefined;
}

/** Only once the reports wait under the account, where nothing gets lost. */
const forgetGuest = (key: string) =>
  LocalDataManager.Instance.setLocalStorageData(key, {}, EnumLocalDataType.Guest, true);

const logFailure = (error: unknown) => QZLog.error(LOG_TAG.Activity, String(error));
