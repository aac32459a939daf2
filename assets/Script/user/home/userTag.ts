import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { inSession } from '../session/session.ts';
import type { UserCenter } from '../UserCenter.ts';

export const GUEST_TAG = { user_pub_tag: ['login_0', 'other'] };
const ACCOUNT_TAG = { user_pub_tag: ['login_1'] };

/** For the configuration platform and analytics. */
export async function readUserTag(center: UserCenter, isQuiet: boolean): Promise<void> {
  const bridge = CalculateBridge.Instance;
  if (!center.isUserLogin()) return bridge.TrackSetUserTag(GUEST_TAG);
  await inSession(ApiServiceManager.requestUserTag(isQuiet), ({ data }) => {
    bridge.setConfigUserTag(data ?? {});
    if (data) bridge.TrackSetUserTag(ACCOUNT_TAG);
  });
}
