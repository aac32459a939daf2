import { isPlaying } from '../../app/playing.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { type EventHub, eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { services } from '../../data/services.ts';
import { accountKey, writeObject } from '../../data/storage/userObjects.ts';
import { logOut } from '../api/logOut.ts';
import { askHostForText } from './askHost.ts';
import { offerToHost } from './hostCallableClasses.ts';

const SUCCESS = { code: 200, message: 'SUCCESS' };

interface WebPage {
  url?: string;
}

/** What the host tells the game. Each operation takes the one record that the host sends. */
export class CalculateGameHandler {
  /** The store's reviewers use the app. */
  static isCheckMode = false;

  static sendUserInfo(info?: { authInfo?: { authToken?: string } }) {
    const user = services.userModel();
    if (info?.authInfo && user) user.userToken = `${info.authInfo.authToken ?? ''}`;
    QZLog.info(LOG_TAG.Default, 'sendUserInfo');
    return SUCCESS;
  }

  /** Raises any event of the event tables, with `arg` as its one argument. */
  static invokeEvent(event?: { eventName?: string; arg?: unknown }): void {
    if (!event) {
      console.warn('invokeEvent json is null');
      return;
    }
    QZLog.info(LOG_TAG.Default, 'invokeEvent', event.eventName);
    if (event.eventName) (eventCenter as EventHub).emit(event.eventName, event.arg);
  }

  static sendCheckMode(mode?: { isCheckMode?: boolean }) {
    if (mode) CalculateGameHandler.isCheckMode = mode.isCheckMode === true;
    return SUCCESS;
  }

  /** Nothing stays on the device of an account that was removed. */
  static logout(end?: { isRemoved?: boolean }): void {
    if (end?.isRemoved) {
      writeObject(accountKey(), undefined);
      void ToastManager.Instance.showToast('账号已注销');
    }
    void logOut();
  }

  /** Opens a web page a moment later, on iOS behind the parent gate; never while the child plays. */
  static showWebView(page?: WebPage): void {
    const isBusy = () => isPlaying() || SceneManager.Instance.isLoadingScene();
    if (isBusy() || !isWebPage(page?.url)) return;
    const open = async () => {
      const reply = await askHostForText('webview.GameWebViewHandler/showWebView', page);
      console.log('打开成功', reply);
    };
    setTimeout(() => isBusy() || PopupManager.Instance.openForParents(open), 1000);
  }
}

/** Scripts, files and addresses of other apps are none. */
function isWebPage(url = ''): boolean {
  return /^https?:\/\//i.test(url);
}

offerToHost(CalculateGameHandler, ['sendUserInfo', 'invokeEvent', 'sendCheckMode', 'logout', 'showWebView']);
