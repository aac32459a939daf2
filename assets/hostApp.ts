import { director } from '#engine';
import { startHost } from '../host/index.ts';
import { injectWebViewBridge } from '../host/webView.ts';
import { isH5, isInTuMiApp, platform } from './Script/data/platform.ts';
import { services } from './Script/data/services.ts';
import { EngineBridge } from './Script/net/EngineBridge.ts';
// What the host may call.
import './Script/app/GameInfo.ts';
import './Script/net/CalculateGameHandler.ts';
import './Script/net/WebViewModule.ts';

/** Puts the stand-in for the application around the game into the page: the native app, or the one with a web view. */
export function startHostApp(): void {
  const os = platform.os === 'ios' ? 'ios' : 'android';
  if (isH5 && isInTuMiApp) injectWebViewBridge({ os });
  if (platform.kind !== 'native') return;
  const gameBridge = EngineBridge.getInstance();
  gameBridge.host = startHost({
    gameBridge,
    os,
    onVisible: (visible) => director.events.emit(visible ? 'show' : 'hide'),
  });
  services.nativeVersionCode = () => 1;
}
