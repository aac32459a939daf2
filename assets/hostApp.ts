import { director } from '#engine';
import { startHost } from '../host/index.ts';
import { leavePage } from '../host/leavePage.ts';
import { injectWebViewBridge } from '../host/webView.ts';
import { platform } from './Script/data/platform.ts';
import { services } from './Script/data/services.ts';
import { EngineBridge } from './Script/net/host/EngineBridge.ts';
// What the host may call.
import './Script/start/GameInfo.ts';
import './Script/net/host/CalculateGameHandler.ts';
import './Script/net/webview/WebViewModule.ts';
import { findBridge } from './Script/net/webview/hostApp.ts';

const VERSION_CODE = 41800;
/** Where the host keeps the game's files. */
const FOLDER = '/game/';
/** Every log line is printed where this says "debug". */
const CONFIG = JSON.stringify({ env: import.meta.env.DEV ? 'debug' : 'release' });

/** Puts the stand-in for the application around the game into the page: the native app, or the one with a web view. */
export function startHostApp(): void {
  const os = platform.os === 'ios' ? 'ios' : 'android';
  if (platform.playsHostApp && !findBridge()) injectWebViewBridge({ os });
  if (platform.kind !== 'native') return;
  const gameBridge = EngineBridge.getInstance();
  const host = startHost({
    gameBridge,
    os,
    onVisible: (visible) => (visible ? director.show('host') : director.hide('host')),
  });
  gameBridge.host = host;
  services.appFolder = { path: FOLDER, removeFolder: (name) => host.files.removeFolder(FOLDER + name) };
  services.nativeVersionCode = () => VERSION_CODE;
  services.nativeFile = (name) => (name === 'config.json' ? CONFIG : undefined);
  takeBackKey();
}

/** A phone's back key would leave the page; with a place to go back to, it comes to the host and the game. */
function takeBackKey(): void {
  history.pushState(null, '');
  addEventListener('popstate', () => {
    history.pushState(null, '');
    if (!leavePage()) director.events.emit('key-down', 'GoBack');
  });
}
