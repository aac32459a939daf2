import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { type PrivacyUrlType, PrivacyUrlUtils } from './PrivacyUrlUtils.ts';

/** Opens an agreement or policy in the host's web view, from where it can go on to the browser. */
export function openPolicy(type: PrivacyUrlType): void {
  ApiServiceManager.openWebView(PrivacyUrlUtils.getPrivacyUrlByType(type), '', false, true, true);
}
