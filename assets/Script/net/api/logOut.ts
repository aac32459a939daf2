import { wait } from '#engine/core/wait';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { services } from '../../data/services.ts';
import { hasWaitingReports, sendReports } from './Reports.ts';

/** Seconds that a leaving child waits for the network. */
const PATIENCE = 3;

/** Ends the login and goes to the login scene. What waits for the backend goes out first, for the child's next phone. */
export async function logOut(): Promise<void> {
  if (hasWaitingReports()) {
    const child = services.userModel();
    let isSending = true;
    void ToastManager.Instance.showWhile('正在保存', () => isSending);
    await Promise.race([sendReports(), wait(PATIENCE)]);
    isSending = false;
    // The backend may have ended the login itself.
    if (child !== services.userModel()) return;
  }
  services.Logout(false);
}
