import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { deviceInfo } from '../host/deviceInfo.ts';
import type { Dimensions } from '../transport/NetworkModuleBase.ts';
import { tumi } from '../tumi.ts';
import { getConfigUserTag } from './configUserTag.ts';

const yesOrNo = (is: boolean | undefined) => (is ? '是' : '否');

/** By what the configuration platform picks its rules for this user: a new record at each call. */
export function userDimensions(): Dimensions {
  const user = services.isUserLogin() ? services.userModel() : undefined;
  return {
    ...getConfigUserTag(),
    isLogin: yesOrNo(!!user),
    ...(user && { ucId: user.ucId, 'x-uagw-userid': user.ucId, userId: user.id }),
    isNewDevice: yesOrNo(LocalDataManager.Instance.getIsNewDevice()),
    abTag: tumi.ABTag,
    deviceType: deviceInfo.deviceType,
  };
}
