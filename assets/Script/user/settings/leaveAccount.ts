import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { UserCenter } from '../UserCenter.ts';

/** Logs out, also of the web pages that were opened, and goes to the login scene. */
export function leaveAccount(): void {
  ApiServiceManager.clearWebViewCache();
  UserCenter.Logout(false);
}
