import { assets } from '#engine';
import { storage } from '#engine/storage';
import { type Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import type { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import type { HomePageAd } from '../../data/managers.ts';
import { PopupResPath } from '../../data/paths.ts';
import { isH5 } from '../../data/platform.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { tryShowAntiAddictionPopup } from './restReminder.ts';

/** A child who has played fewer levels is left alone by activities. */
const LEVELS_BEFORE_ACTIVITIES = 3;

interface AnnouncementPopup extends PopupBaseView {
  refreshData(lines: string[]): void;
}

interface AdPopup extends PopupBaseView {
  updateData(ad: HomePageAd, updated: () => void, closed: () => void): void;
}

/** The practice streak: this week where the child asked for it, else today's flame being lit. */
export interface StreakPopup extends PopupBaseView {
  init(isTapped: boolean): void;
}

/** In the queue, each comes once the one before it has closed. What the game doesn't have yet is left out. */
function queue<T extends PopupBaseView>(path: string, view: string, fill: (popup: T) => void): void {
  if (!assets.has(path)) return;
  const show = (popup: T | undefined) => popup && fill(popup);
  PopupManager.Instance.Popup<T>(path, view, show, UIIndex.QUEUE);
}

function announce(): void {
  const center = UserCenter.Instance;
  if (!center.userModel.isFirstLogin || !center.announcement.length) return;
  queue<AnnouncementPopup>(PopupResPath.UpdateAnnouncementPopup, 'UpdateAnnouncementPopup', (popup) => {
    popup.refreshData(center.announcement);
    center.announcement = [];
  });
}

export function tryShowIndexAd(): void {
  const center = UserCenter.Instance;
  if (isH5 || !center.getCurrentHomePageAd()) return;
  queue<AdPopup>(PopupResPath.IndexAd, 'AdPopupScript', (popup) => {
    const ad = center.getCurrentHomePageAd();
    const nothing = () => {};
    if (ad) popup.updateData(ad, nothing, nothing);
    else popup.close();
  });
}

export function checkFlamePopup(): void {
  const { flameModel } = UserCenter.Instance.userModel;
  const isDue = () => flameModel.isEnable() && flameModel.hasUnhandledOfToday();
  if (!isDue()) return;
  queue<StreakPopup>(PopupResPath.FlamePopup, 'FlamePopup', (popup) =>
    isDue() ? popup.init(false) : popup.close(),
  );
}

export function tryShowActivityTriggeredPopup(tab: number): void {
  const levels = UserCenter.Instance.userModel.pveModel?.getPlayTotalLevelCount() ?? 0;
  const isFree = tab === COREPAGE.HomePage && !PopupManager.Instance.isPopupHas('PageBookPrint');
  if (isFree && levels >= LEVELS_BEFORE_ACTIVITIES) ActivityManager.Instance.tryShowActivityTriggeredPopup();
}

/** Where the child chose the level that it comes from. That visit is over, whether it wants the list again or not. */
function reopenTeachingVideos(): void {
  const { userModel } = UserCenter.Instance;
  if (!userModel.isTeachingVideoIng) return;
  userModel.isTeachingVideoIng = false;
  PopupManager.Instance.Popup(PopupResPath.TeachingVideoList, 'TeachingVideoList', (list) => {
    if (!list) userModel.isTeachingVideoId = -1;
  });
}

let isToldOfStorage = false;

/** What a guest plays lies on the device alone: a parent should know when that keeps nothing. */
export function tellOfFullStorage(): void {
  if (isToldOfStorage || !storage.isFull || UserCenter.Instance.isUserLogin()) return;
  queue<Dialog>(PopupResPath.Dialog, 'Dialog', (dialog) => {
    isToldOfStorage = true;
    dialog
      .setIp(DialogIp.MungSad)
      .setTitle('请爸爸妈妈看一看')
      .setMessage('这台设备存不下新的进度，关掉游戏后就没有了。请腾出一些空间，或者登录后再玩。')
      .setPositiveButton('知道了', () => dialog.close());
  });
}

/** What may greet a child in the main scene, in this order. Each looks for itself whether it is due. */
export const startPopups: readonly ((tab: number) => void)[] = [
  announce,
  tryShowIndexAd,
  checkFlamePopup,
  tryShowActivityTriggeredPopup,
  tryShowAntiAddictionPopup,
  () => PopupManager.Instance.showAchivementPopop(),
  tellOfFullStorage,
  reopenTeachingVideos,
];
