import { ToastManager } from '../../app/popups/ToastManager.ts';
import { HostWebBridge } from './HostWebBridge.ts';

/** Only the app around the web build closes its page; where there is none, whoever wants to leave hears how. */
export async function closeWebPage(): Promise<void> {
  const host = HostWebBridge.Instance;
  if (!host.isReady) void ToastManager.Instance.showToast('想离开的话，直接关掉网页就好啦');
  console.log(await host.call('H5closeWebController', {}));
}
