import { ToastManager } from '../../app/popups/ToastManager.ts';
import { appbundleidentifier, GradeNameArray } from '../../data/AllConstEnum.ts';
import { platform } from '../../data/platform.ts';
import { random } from '../../data/tools/random.ts';
import {
  askHost,
  askHostForText,
  canHostOpen,
  type HostAnswer,
  sendNotesFirst,
  tellHost,
} from '../host/askHost.ts';
import { storePage } from '../host/storePage.ts';
import { accountPageHost, customDomain } from '../transport/webHosts.ts';
import { tumi } from '../tumi.ts';

export interface HostPage {
  objectId?: string;
}

export interface WorkbookPhoto {
  /** Local file. */
  photoPath?: string;
  /** Text of a QR code on the page. */
  qrcodeContent?: string;
}

export interface Upload {
  /** Where the file lies now. */
  url?: string;
  /** 1001: the login has expired. */
  code?: number;
}

type Callback<T> = (data: T | undefined) => void;

const LOGIN_LOCK = 1000;
const SUCCESS = 200;
/** The host's camera was left without a photograph. */
const CANCELLED = 499;
let openLoginLock = false;

/**
 * A second request within a second is dropped, callback and all; false says so. `failCallback`: the host has no page; without
 * it the user is told.
 */
export function openLogin(
  _isShowVisitor = false,
  _toast: string | null = null,
  openCallback?: (ucToken: string | null) => void,
  failCallback = () => {
    void ToastManager.Instance.tellFailure();
    openCallback?.(null);
  },
): boolean {
  if (openLoginLock) return false;
  openLoginLock = true;
  setTimeout(() => {
    openLoginLock = false;
  }, LOGIN_LOCK);
  askHost<{ ucToken?: string }>('login.GameAccountHandler/showLoginUI', { needTimeOutError: false }).then(
    (answer) => {
      if (hasFailed(answer)) failCallback();
      else openCallback?.(answer?.data?.ucToken || null);
    },
  );
  return true;
}

/** `launchType`: 0 by messenger, 1 by phone number, 2 by one tap, 3 in other ways. `gray` is 1 or -1. */
export const showLoginUI = (launchType = 0, gray = -1) =>
  tellHost('login.GameAccountHandler/showLoginUI', { launchType, gray });

/** Resolves with the host's reply as it came. */
export const toAppMarket = () =>
  askHostForText('configcenter.GameServerConfigHandler/toAppMarket', {
    url: storePage.url,
    packageName: appbundleidentifier,
  });

export async function previewPDF(
  pdfFilePath: string,
  pdfInfo: { knowledgeName: string; grade: number },
  callback?: (answer: unknown) => void,
): Promise<void> {
  if (!canHostOpen()) return;
  const { knowledgeName, grade } = pdfInfo;
  answerTo(
    askHost('calculate.CalculateGameHandler/pdfPreview', {
      pdfFilePath,
      pdfTitle: knowledgeName,
      pdfDescribe: '题目预览',
      pdfGrade: GradeNameArray[grade],
      pdfPointName: knowledgeName,
    }),
    callback,
  );
}

export function exitApp(): void {
  sendNotesFirst();
  tellHost('calculate.CalculateGameHandler/exitApp');
}

export async function openMiniProgram(miniProgramID: string, path: string): Promise<void> {
  if (!canHostOpen()) return;
  tellHost('wechat.GameWechatHandler/openMiniProgram', { originalId: miniProgramID, path });
}

/**
 * `endType`, what the player does at the end: 0 stops, 1 closes, 2 starts again. `failCallback`: the film can't be
 * opened, which the child has been told.
 */
export async function playVideo(
  url: string,
  endType = 0,
  openCallback?: () => void,
  failCallback?: () => void,
): Promise<void> {
  if (!canHostOpen()) return failCallback?.();
  answerTo(
    askHost('calculate.CalculateGameHandler/playVideo', { url, orientation: 0, hiddenControls: 0, endType }),
    (answer) => {
      if (!hasFailed(answer)) return openCallback?.();
      void ToastManager.Instance.tellFailure();
      failCallback?.();
    },
  );
}

/** A picture of the screen, for a friend (0) or for all friends (1). */
export async function shareWechat(scene: number): Promise<void> {
  if (!canHostOpen()) return;
  tellHost('calculate.CalculateGameHandler/screenshotToWechat', { scene });
}

export function openServiceOnline(): void {
  if (canHostOpen()) tellHost('calculate.CalculateGameHandler/openCustomerService');
}

export async function getServiceOnlineUrl(): Promise<string> {
  const answer = await askHost<{ customerServiceUrl?: string }>(
    'calculate.CalculateGameHandler/getCustomerServiceUrl',
  );
  if (answer?.data) return answer.data.customerServiceUrl ?? '';
  const { productKey } = tumi.deviceInfo;
  return `${accountPageHost}/account/customer-service/list?productKey=${productKey}&customerServiceChannel=${systemName()}`;
}

/** The address may carry a login: it stands in no log line. */
export function openWebView(
  url: string,
  title = '',
  isInteraction = false,
  showNavigationBar = true,
  openExternally = false,
  callBack?: (objectId: string | undefined) => void,
): void {
  if (!canHostOpen()) return;
  pageId(
    'webview.GameWebViewHandler/showWebView',
    {
      url,
      showNavigationBar,
      title,
      isPortrait: true,
      isFullScreen: true,
      isInteraction,
      openExternally,
      customDomain,
    },
    callBack,
  );
}

export const clearWebViewCache = (callBack?: (objectId: string | undefined) => void) =>
  pageId('webview.GameWebViewHandler/clearWebCache', {}, callBack);

export function openThemeSaleQrCode(url: string, callBack?: (objectId: string | undefined) => void): void {
  if (canHostOpen()) pageId('calculate.CalculateGameHandler/displayThemeSaleQrCode', { url }, callBack);
}

/**
 * Opens the camera for a workbook page; it stays until `shootExpressionBookDismiss`. `failCallback`: there is no
 * photograph, and the user knows why.
 */
export function shootExpressionBook(callBack?: Callback<WorkbookPhoto>, failCallback?: () => void): void {
  if (!canHostOpen()) {
    failCallback?.();
    return;
  }
  const asked = askHost<WorkbookPhoto>('calculate.CalculateGameHandler/shootExpressionBook', {
    needTimeOutError: false,
  });
  if (!callBack) return;
  // Also an answer that can't be read says that there is no photograph.
  asked.then((answer) => {
    if (answer?.code === SUCCESS) return callBack(answer.data);
    const isLeft = answer?.code === CANCELLED;
    void ToastManager.Instance.showToast(
      isLeft ? '没有拍照，想拍的时候再来吧' : '打开相机失败，请检查相机权限是否已禁用',
    );
    failCallback?.();
  });
}

export const shootExpressionBookDismiss = () =>
  tellHost('calculate.CalculateGameHandler/shootExpressionBookDismiss');

export const copyToClipboard = (content: string) =>
  tellHost('common.GameCommonHandler/copyContent', { completion: content });

/** Calls back with nothing when the upload fails. */
export async function uploadFile(filePath: string, callBack: Callback<Upload>): Promise<void> {
  const file = { needTimeOutError: false, path: filePath };
  callBack((await askHost<Upload>('net.CalculateGameHandler/uploadFile', file))?.data);
}

/** Reminds the child every evening. */
export const pushNotification = (callBack: Callback<unknown>) =>
  dataTo(
    'calculate.CalculateGameHandler/registerUserNotification',
    {
      title: '练习计划',
      subtitle: '小朋友开始练习口算啦',
      body: '小朋友，今天要开始练习口算咯！今天的你会比昨天更棒！',
      badge: 0,
      identifier: `PushID100000000${random() * 100000000}`,
      dateString: '19:30:00',
      repeats: true,
    },
    callBack,
  );

export const revokePrivacyPolicyAuthorization = (callBack?: Callback<unknown>) =>
  dataTo('calculate.CalculateGameHandler/revokePrivacyPolicyAuthorization', {}, callBack);

export function permissionSettings(callBack?: Callback<unknown>): void {
  if (canHostOpen()) dataTo('calculate.CalculateGameHandler/permissionSettings', {}, callBack);
}

/** An answer without a code says nothing about that. */
const hasFailed = (answer: HostAnswer | undefined) => (answer?.code ?? SUCCESS) !== SUCCESS;

/** An answer that can't be read counts as none. */
function answerTo<T>(asked: Promise<T | undefined>, callback?: (answer: T) => void): void {
  asked.then((answer) => answer !== undefined && callback?.(answer));
}

function dataTo<T>(method: string, argument: object, callBack?: Callback<T>): void {
  answerTo(askHost<T>(method, argument), (answer) => callBack?.(answer.data));
}

function pageId(method: string, argument: object, callBack?: (objectId: string | undefined) => void): void {
  dataTo<HostPage>(method, argument, (data) => data && callBack?.(data.objectId));
}

function systemName(): string {
  return { android: 'Android', ios: 'iOS', other: 'Windows' }[platform.os];
}
