import { director } from '#engine/core/director';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { deviceInfo } from '../../net/host/deviceInfo.ts';
import { isEndOfLogin } from '../../net/transport/NetworkModuleBase.ts';
import type { UserModel } from '../UserModel.ts';

/** One error line with the child's situation; the end of a login is no error. */
export function UpLoadKeywordLog(child: UserModel | undefined, error: unknown, positioning: string): void {
  if (isEndOfLogin(error)) return;
  const text = String(error ?? '');
  const situation = JSON.stringify({
    isLogin: !!child?._isUserJoined,
    isUserId: child?.ucId,
    currentLevel: child?.pveModel?.CurrentLevel,
    curRatingGrade: child?.curRatingGrade,
    curRatingGradeType: child?.curRatingGradeType,
    curRatingStartLevel: child?.curRatingStartLevel,
    deviceInfo: deviceWithoutKeys(),
    currentScene: director.sceneName,
    positioning,
  });
  const stack = error instanceof Error ? error.stack : undefined;
  QZLog.error(
    LOG_TAG.UserCenter,
    `onLine Error ${deviceInfo.applicationVersion} : ${situation} error: ${text}, stack: ${stack ?? ''}`,
  );
}

function deviceWithoutKeys() {
  const { productKey: _key, productSecretKey: _secretKey, ...device } = deviceInfo;
  return device;
}
