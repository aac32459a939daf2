import { director, frame, type SpriteFrame, wait } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { isPlaying } from '../../app/playing.ts';
import { awaitHere } from '../../app/popups/awaitHere.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PathTracing } from '../../data/log/PathTracing.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { Upload, WorkbookPhoto } from '../../net/api/pages.ts';
import type { PhotoCondition } from '../../net/api/wrongBook.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { PageConfiguration, ScanView } from './ScanView.ts';

/** The check itself failed; the child knows it. */
const UNKNOWN = -200;
const LOGIN_EXPIRED = 1001;

/** Seconds that the camera needs to open: a second tap would open another one. */
const OPENING = 1;
let openAt = 0;
/** Those that lie over the game, and whose pages are ready to be shown, the latest last. */
const cameras = new Set<object>();

/**
 * From a button to the judged page: the host's camera takes the photograph and stays on top until the view below has it.
 * The view's retake buttons begin here again.
 */
export async function openPhotograph(): Promise<void> {
  PathTracing.Instance.addCheckPoint('ApiServiceManager.openPhotograph()');
  if (!UserCenter.Instance.isUserLogin()) {
    eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
    return;
  }
  if (frame.time < openAt) return;
  const camera = {};
  cameras.add(camera);
  const finish = () => {
    director.world.targetOff(camera);
    cameras.delete(camera);
  };
  const asked = await awaitHere(null, async () => ({
    condition: await ApiServiceManager.checkPicJudgementCondition(),
  }));
  if (!asked || asked.condition?.code === UNKNOWN) return finish();
  const { condition } = asked;
  // While the photograph is taken: without a network the page says what is missing.
  void PopupManager.Instance.LoadCache(PopupResPath.ScanView);
  const isOpenAt = frame.time + OPENING;
  openAt = isOpenAt;
  // An app may close it in silence. Whoever touches the game has no camera over it.
  director.world.on('touch-start', () => frame.time > isOpenAt && cameras.delete(camera), camera);
  ApiServiceManager.shootExpressionBook((photo = {}) => {
    const isAllowed = condition?.status === true;
    const shown = isAllowed ? upload(photo, condition, camera) : refuse(photo, condition, camera);
    void shown.finally(finish);
  }, finish);
}

/** Judging is not allowed now: the photograph shows why. */
async function refuse(
  { photoPath = '' }: WorkbookPhoto,
  condition: PhotoCondition | undefined,
  camera: object,
): Promise<void> {
  await untilFree(camera);
  const view = await openView();
  if (!view) return askForAnother();
  view.init(openPhotograph);
  await showPhoto(view, photoPath);
  if (view.isValid) view.showThresholdExceeded(condition?.dsc ?? '');
  ApiServiceManager.shootExpressionBookDismiss();
}

async function upload(
  { photoPath, qrcodeContent }: WorkbookPhoto,
  condition: PhotoCondition,
  camera: object,
): Promise<void> {
  const { ucId } = UserCenter.Instance.userModel;
  const detail = qrcodeContent ? detailOf(qrcodeContent) : undefined;
  if (!photoPath) return askForAnother();
  const uploaded = await new Promise<Upload | undefined>((resolve) => {
    void ApiServiceManager.uploadFile(photoPath, resolve);
  });
  // It may come after the upload.
  const qrData = await detail;
  await untilFree(camera);
  // Its mistakes belong into nobody else's book.
  if (ucId !== UserCenter.Instance.userModel.ucId) return ApiServiceManager.shootExpressionBookDismiss();
  const view = await openView();
  await ScriptParse({ photoPath, qrcodeContent }, qrData, view, uploaded, condition.provider?.name);
}

/**
 * Whoever closes the camera before the page is judged may play meanwhile, or photograph another page: that one is shown
 * first, and this one when it is closed.
 */
async function untilFree(camera: object): Promise<void> {
  director.world.targetOff(camera);
  cameras.add(camera);
  const isBehind = () => [...cameras].at(-1) !== camera || PopupManager.Instance.isPopupHas('ScanView');
  while (isPlaying() || SceneManager.Instance.isLoadingScene() || isBehind()) await wait(0.5);
}

/** What the code on a workbook page stands for; without it the page is judged all the same. */
async function detailOf(code: string): Promise<PageConfiguration | undefined> {
  try {
    return (await ApiServiceManager.getQRcodeConfig(code)).data ?? undefined;
  } catch (error) {
    console.warn('the code on the page is unknown', error);
    return undefined;
  }
}

/** Hands photograph and upload over to the result view, and closes the camera once, whatever happens. */
export async function ScriptParse(
  data: WorkbookPhoto,
  qrData: PageConfiguration | undefined,
  uiComScript: ScanView | undefined,
  upRes: Upload | undefined,
  analyType: string | undefined,
): Promise<void> {
  if (!uiComScript) return askForAnother();
  void ActivityManager.Instance.tryCompleteTask(TaskName.UsePhotoJudging);
  uiComScript.init(openPhotograph);
  if (upRes?.url) {
    const isShown = await showPhoto(uiComScript, data.photoPath ?? '');
    if (!uiComScript.isValid) return ApiServiceManager.shootExpressionBookDismiss();
    if (isShown) uiComScript.setData(qrData, upRes.url, analyType ?? '');
    else uiComScript.showNotice('图片加载错误');
    ApiServiceManager.shootExpressionBookDismiss();
  } else if (upRes?.code === LOGIN_EXPIRED) {
    ApiServiceManager.shootExpressionBookDismiss();
    // Nothing would ever come for it.
    uiComScript.close();
    UserCenter.Logout();
    void ToastManager.Instance.showToast('登录已过期,请重新登录');
  } else {
    uiComScript.showNotice('图片上传错误');
    ApiServiceManager.shootExpressionBookDismiss();
  }
}

function openView(): Promise<ScanView | undefined> {
  return new Promise((resolve) => {
    PopupManager.Instance.Popup<ScanView>(PopupResPath.ScanView, 'ScanView', resolve);
  });
}

async function showPhoto({ photoSprite_node: node, photo }: ScanView, path: string): Promise<boolean> {
  const picture = await ResourceManager.Instance.loadAndGetRemoteSpriteFrame(path, photo);
  // With the view, not with the scene: ten pages in a row would fill a small phone.
  if (picture && node.isValid) node.once('destroyed', () => unload(picture));
  else if (picture) unload(picture);
  return !!picture;
}

function unload(picture: SpriteFrame): void {
  const { texture } = picture;
  for (const asset of [texture?.image, texture, picture]) asset?.destroy();
}

function askForAnother(): void {
  ApiServiceManager.shootExpressionBookDismiss();
  void ToastManager.Instance.showToast('加载识别页失败，请重拍');
}

services.openPhotograph = () => void openPhotograph();
