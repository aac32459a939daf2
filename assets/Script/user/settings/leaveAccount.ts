import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { logOut } from '../../net/api/logOut.ts';

/** Logs out, also of the web pages that were opened, and goes to the login scene. */
export function leaveAccount(): void {
  ApiServiceManager.clearWebViewCache();
  void logOut();
}
