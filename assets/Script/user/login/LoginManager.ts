import { director } from '#engine/core/director';
import { PATIENCE, within } from '../../app/inTime.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { ALLEVENTENUM, NativeEventName, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { isH5, isInTuMiApp, isPREVIEW, platform } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { Joined } from '../../net/api/account.ts';
import { orKeywordLog } from '../../net/api/asking.ts';
import { isEndOfLogin } from '../../net/transport/NetworkModuleBase.ts';
import { wantsToTryAgain } from '../../net/transport/networkCapture.ts';
import { tumi } from '../../net/tumi.ts';
import { HostWebBridge } from '../../net/webview/HostWebBridge.ts';
import { isGuestLoggingIn, setGuestLoggingIn } from '../home/guestSync.ts';
import { readGuest } from '../home/homeLoads.ts';
import { beginSession, completeSession, isSessionComplete, watchSession } from '../session/session.ts';
import { UserCenter } from '../UserCenter.ts';

export const LoginPageResult = {
  WeChatLoginSuccess: 'WeChatLoginSuccess',
  GuestLoginSuccess: 'GuestLoginSuccess',
  Cancel: 'Cancel',
} as const;
export type LoginPageResult = keyof typeof LoginPageResult;

interface LoginInfo {
  /** Empty when nobody is signed in with the host. */
  userToken: string;
  /** The host's name for how that was done. */
  loginType: string;
}

interface LoginPage {
  /** The host has been asked to show it. */
  isOpen: boolean;
  /** It has told of its outcome: a second signal of the same login counts for nothing. */
  isAnswered: boolean;
}

const nothing = () => false;
const AUTO_LOGIN = '自动登录';
/** Milliseconds for which the host drops another request for its login page. */
const PAGE_LOCK = 1000;

/**
 * Runs the logins, one at a time: a newer one, or a logout, ends the one before at its next wait. Every login ends in
 * an account, a guest or a page that was closed, and says so on the event hub.
 */
export class LoginManager extends Singleton {
  static get Instance(): LoginManager {
    return LoginManager.GetInstance(LoginManager);
  }

  /** The host's login page, until there is an outcome, be it another's. */
  private page: LoginPage | undefined;
  /** Whether the latest login is still on its way into the game. */
  private isUnderWay = nothing;
  private isTold = false;

  init(): void {
    eventCenter.off(TumiCustomEvent.OpenNativeLoginPage, this.openNativeLoginPage, this);
    eventCenter.on(TumiCustomEvent.OpenNativeLoginPage, this.openNativeLoginPage, this);
  }

  /** The host's login page; where there is none, the child goes on as a guest. */
  @hookCheckPoint
  openNativeLoginPage(): void {
    if (this.isUnderWay()) return;
    UserCenter.Instance.noticeGuest();
    console.log('openLoginPage');
    if (platform.kind === 'native') {
      this.registerLoginCallback();
      if (this.page) this.showPage(this.page);
    } else {
      console.log('openLoginPage in web');
      // Not on the way into the game: somebody has tapped.
      if (isSessionComplete()) void ToastManager.Instance.showToast('网页里不能登录，请到口算APP里登录吧');
      void this.onGuestLogin();
    }
  }

  /** The phone-number login of the preview; no other build has it. */
  openPreviewLoginPage(): void {
    if (!isPREVIEW) return;
    this.registerLoginCallback();
    PopupManager.Instance.Popup(PopupResPath.PageLogin, 'PageLogin');
  }

  @hookCheckPoint
  registerLoginCallback(): void {
    if (this.page) return;
    const page: LoginPage = { isOpen: false, isAnswered: false };
    this.page = page;
    const listen = (event: keyof typeof NativeEventName, act: () => Promise<void>) =>
      eventCenter.once(event, () => this.answerPage(page) && act.call(this), page);
    listen(NativeEventName.LoginWechatSuccess, this.onLoginSuccess);
    listen(NativeEventName.LoginGuest, this.onGuestLogin);
    listen(NativeEventName.LoginBack, this.onCancelLogin);
  }

  @hookCheckPoint
  onLoginSuccess(): Promise<void> {
    return this.requestServerLogin();
  }

  /** The child has logged in on one of the host's own pages. */
  @hookCheckPoint
  async onMarketLoginSuccess(): Promise<void> {
    const account = await orKeywordLog(ApiServiceManager.getUserInfo(), 'getUserInfo', undefined);
    await this.requestServerLogin(account?.userExtInfo?.newUser ?? false);
  }

  /** Enters the game with the host's login: as an account, else as a guest or by way of the login page. */
  @hookCheckPoint
  async requestServerLogin(isNewUser = false, isAutoLogin = false): Promise<void> {
    UserCenter.Instance.noticeGuest();
    const lasts = this.begin(beginSession());
    const { userToken, loginType } = await this.getUserLoginInfo();
    if (!lasts()) return;
    if (!userToken) return this.onGuestLogin();
    QZLog.info(LOG_TAG.LoginManager, 'requestServerLogin');
    const child = UserCenter.Instance.userModel;
    child.userToken = userToken;
    const joined = await join(lasts);
    if (!lasts()) return;
    if (!joined) {
      this.isUnderWay = nothing;
      return this.openNativeLoginPage();
    }
    if (joined.newUser && !child.pveModel && isGuestLoggingIn()) await readGuest(UserCenter.Instance);
    if (!lasts()) return;
    child._isUserJoined = true;
    child.isFirstLogin = true;
    child.loginType = isAutoLogin ? AUTO_LOGIN : loginType;
    Object.assign(child, joined);
    if (isNewUser) child.newUser = true;
    this.handleH5ServerLogin();
    await this.onServerLoginSuccess();
  }

  @hookCheckPoint
  async getUserLoginInfo(): Promise<LoginInfo> {
    if (isH5) {
      const host = HostWebBridge.Instance;
      // A call that failed may have got lost.
      const asked = host.nativeLogin().then((reply) => reply ?? (host.isReady ? host.nativeLogin() : reply));
      // Who plays is worth a patience of its own; an app that answers may be asking the parents.
      const heard = host.hasAnswered ? asked : within(PATIENCE, asked);
      const reply = await orKeywordLog(heard, 'nativeLogin', undefined);
      return { userToken: `${reply?.data?.authToken ?? ''}`, loginType: '' };
    }
    const account = await orKeywordLog(ApiServiceManager.getUserInfo(), 'getUserInfo', undefined);
    if (!account?.authInfo) console.warn('getUserInfo failed');
    return {
      userToken: `${account?.authInfo.authToken ?? ''}`,
      loginType: account?.authInfo.loginType ?? '',
    };
  }

  handleH5ServerLogin(): void {
    if (isH5 && isInTuMiApp) tumi.sensors.instance?.login(UserCenter.Instance.userModel.ucId);
  }

  @hookCheckPoint
  async onServerLoginSuccess(): Promise<void> {
    console.log('onServerLoginSuccess');
    const lasts = beginSession();
    eventCenter.emit(ALLEVENTENUM.UserDataPrepared);
    eventCenter.emit(ALLEVENTENUM.LocalDataMigration);
    this.onGetNativeLoginResult(LoginPageResult.WeChatLoginSuccess);
    if (lasts()) await this.loadSession('onServerLoginSuccess');
  }

  @hookCheckPoint
  async onGuestLogin(): Promise<void> {
    this.stayGuest();
    const lasts = beginSession();
    eventCenter.emit(ALLEVENTENUM.LocalDataMigration);
    this.onGetNativeLoginResult(LoginPageResult.GuestLoginSuccess);
    if (lasts()) await this.loadSession('onGuestLogin');
  }

  /** The child goes on as before, or as a guest where a logout or the start of the game left nobody. */
  @hookCheckPoint
  async onCancelLogin(): Promise<void> {
    this.stayGuest();
    this.onGetNativeLoginResult(LoginPageResult.Cancel);
    if (director.sceneName !== SceneName.LoginScene && isSessionComplete()) return;
    const lasts = beginSession();
    eventCenter.emit(ALLEVENTENUM.LocalDataMigration);
    if (lasts()) await this.loadSession('onCancelLogin');
  }

  @hookCheckPoint
  onGetNativeLoginResult(result: LoginPageResult): void {
    console.log('login result', result);
    this.leavePage();
    eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, result);
  }

  @hookCheckPoint
  onLoginProcessComplete(): void {
    eventCenter.emit(TumiCustomEvent.OnLoginProcessComplete);
  }

  /** The login was called off, unless the host has one that the backend couldn't take yet. */
  private stayGuest(): void {
    if (!UserCenter.Instance.userModel.userToken) setGuestLoggingIn(false);
  }

  private begin(lasts: () => boolean): () => boolean {
    this.isUnderWay = lasts;
    void this.showProgress();
    return lasts;
  }

  /** The login scene does that by itself, unless a page lies over it. */
  private async showProgress(): Promise<void> {
    const isShown = director.sceneName === SceneName.LoginScene && !PopupManager.Instance.hasPopup();
    if (this.isTold || isH5 || isShown) return;
    this.isTold = true;
    await ToastManager.Instance.showWhile('正在登录', () => this.isUnderWay());
    this.isTold = false;
  }

  private showPage(page: LoginPage): void {
    const take = (token: string | null) => {
      if (token && this.answerPage(page)) void this.requestServerLogin();
    };
    const isAsked = ApiServiceManager.openLogin(false, null, take, () => this.missPage(page));
    if (isAsked) page.isOpen = true;
    else if (!page.isOpen) setTimeout(() => this.page === page && this.showPage(page), PAGE_LOCK);
  }

  /** The login scene has nothing else to show; elsewhere the child goes on as before. */
  private async missPage(page: LoginPage): Promise<void> {
    page.isOpen = false;
    const isNeeded = director.sceneName === SceneName.LoginScene;
    if (!isNeeded) void ToastManager.Instance.tellFailure();
    const triesAgain = isNeeded && (await wantsToTryAgain(true, '登录页打不开，要再试一次吗？'));
    if (this.page !== page) return;
    if (triesAgain) this.showPage(page);
    else await this.onCancelLogin();
  }

  /** False when the page has answered before. */
  private answerPage(page: LoginPage): boolean {
    if (page.isAnswered) return false;
    page.isAnswered = true;
    if (this.page === page) this.leavePage();
    return true;
  }

  private leavePage(): void {
    if (this.page) eventCenter.targetOff(this.page);
    this.page = undefined;
  }

  /** Whatever goes wrong, the child gets into the game with what has come. */
  private async loadSession(place: string): Promise<void> {
    const lasts = this.begin(watchSession());
    await orKeywordLog(UserCenter.Instance.updateUserData(), `LoginManager->${place}()`, undefined);
    if (!lasts()) return;
    this.isUnderWay = nothing;
    completeSession();
    this.onLoginProcessComplete();
  }
}

/** Nothing when it brings nobody, or fails for good. */
async function join(lasts: () => boolean): Promise<Joined | undefined> {
  try {
    const { data } = await ApiServiceManager.requestServerLogin();
    return data ?? undefined;
  } catch (error) {
    // The app shows its login page next. In a web view the child would be a guest, whose progress reaches no account.
    const isLost = platform.kind !== 'native' && lasts() && !isEndOfLogin(error);
    return isLost && (await wantsToTryAgain()) && lasts() ? join(lasts) : undefined;
  }
}

services.LoginManager = LoginManager.Instance;
