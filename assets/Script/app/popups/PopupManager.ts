import { type Asset, type ComponentType, director, type Node, type Prefab } from '#engine';
import { attempt } from '#engine/core/attempt';
import { PopupResPath } from '../../data/paths.ts';
import { platform } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { addPopup } from '../layers/LayerManager.ts';
import { UIIndex } from '../layers/UIIndex.ts';
import { UIManager } from '../layers/UIManager.ts';
import { isPlaying } from '../playing.ts';
import { SceneManager } from '../scenes/SceneManager.ts';
import { Dialog, DialogIp } from './Dialog.ts';
import type { PopupBaseView } from './PopupBaseView.ts';
import { ToastManager } from './ToastManager.ts';
import { watchWish, wishAnew } from './wish.ts';

export { UIIndex } from '../layers/UIIndex.ts';

/** A popup's class, or its name where the class belongs to a part above the caller. */
export type PopupClass<T extends PopupBaseView> = ComponentType<T> | string;
/**
 * Runs exactly once: when the popup is on screen, before its `start`, or without a view when it won't be shown. Its prefab
 * couldn't be loaded, there is one of its class already, the child has gone on, or all popups were closed.
 */
export type InitCallback<T extends PopupBaseView> = (view: T | undefined) => void;

/** A request for the queue that has not reached its layer yet. */
interface QueueRequest {
  /** Counts the requests since the list was last empty. */
  priority: number;
  path: string;
  classNameC: PopupClass<PopupBaseView>;
  callBack: InitCallback<PopupBaseView> | null;
  closeCallBack: (() => void) | null;
  isWanted: () => boolean;
}

interface ParentVerify extends PopupBaseView {
  bindVerifyResult(success: () => void, fail: () => void): void;
}

interface NetworkFailure extends PopupBaseView {
  /** One of its buttons was tapped. */
  isAnswered: boolean;
  showNetorkPopup(content: string, retry: () => void, back?: () => void): void;
}

interface QRCode extends PopupBaseView {
  loadingQRSprite(url: string): void;
}

interface AchievementBadge extends PopupBaseView {
  init(achievement: unknown): void;
}

/** Opens popups, dialogs and pages above the running scene, by the path of their prefab (`PopupResPath`). */
export class PopupManager extends Singleton {
  static get Instance(): PopupManager {
    return PopupManager.GetInstance(PopupManager);
  }

  /** The head is being loaded, the others wait. */
  readonly priorityQueuePopupList: QueueRequest[] = [];

  /**
   * Loads the prefab and shows it, if the child is still in the same scene then. The stack is for what a tap or a game asks
   * for: it opens at once, above all others. The queue is for what opens by itself: it waits for a free map. There is one
   * popup of a class at a time, unless the class may repeat in the queue. `recursion` is the manager's own.
   */
  Popup<T extends PopupBaseView>(
    path: string,
    classNameC: PopupClass<T>,
    callBack: InitCallback<T> | null = null,
    kind = UIIndex.STACK,
    recursion = false,
    closeCallBack: (() => void) | null = null,
  ): void {
    const isWanted = recursion ? this.getMinPriorityPopup()!.isWanted : watchPlace(kind);
    if (kind === UIIndex.QUEUE && !recursion) {
      const priority = this.getMaxPriority() + 1;
      this.priorityQueuePopupList.push({
        priority,
        path,
        classNameC,
        callBack: callBack as InitCallback<PopupBaseView> | null,
        closeCallBack,
        isWanted,
      });
      if (this.priorityQueuePopupList.length > 1) return;
    }
    void this.open(path, classNameC, callBack, kind, closeCallBack, isWanted);
  }

  /** After a queue request was dealt with: the next one is loaded. */
  popupNextQueue(path: string, kind: UIIndex): void {
    if (kind !== UIIndex.QUEUE || this.getMinPriorityPopup()?.path !== path) return;
    this.priorityQueuePopupList.shift();
    const next = this.getMinPriorityPopup();
    if (next) this.Popup(next.path, next.classNameC, next.callBack, UIIndex.QUEUE, true, next.closeCallBack);
  }

  getMaxPriority(): number {
    return this.priorityQueuePopupList.at(-1)?.priority ?? 0;
  }

  getMinPriorityPopup(): QueueRequest | undefined {
    return this.priorityQueuePopupList[0];
  }

  /** Brings a popup's prefab into memory, so that the popup opens at once. */
  LoadCache(path: string): Promise<Asset | null> {
    return SceneManager.Instance.resLoader.load(path);
  }

  ReleaseRes(path: string): void {
    SceneManager.Instance.resLoader.releaseRes(path);
  }

  /** Puts a node above all popups on screen. It goes with the scene; nothing here closes it. */
  popupNode(node: Node): void {
    addPopup(node);
  }

  clearQueueRestInListView(): void {
    UIManager.Instance.clearRestInListView(UIIndex.QUEUE);
  }

  closeAllPopup(): void {
    UIManager.Instance.clearAllLayerView();
  }

  /** By the name of the prefab's root node, as in `isPopupHas`. */
  closePopupByName(name: string): void {
    console.debug('removePopup', name);
    UIManager.Instance.removeView(name);
  }

  /** Also true for a popup that waits in the queue behind another. */
  isPopupHas(name: string): boolean {
    return UIManager.Instance.hasView(name);
  }

  /** Whether anything lies over the scene, or is about to. */
  hasPopup(): boolean {
    return this.priorityQueuePopupList.length > 0 || UIManager.Instance.getOpenUICount() > 0;
  }

  /** Whether a dialog is on screen, or about to be loaded for the queue. */
  hasDialog(): boolean {
    if (this.priorityQueuePopupList.some((request) => request.path === PopupResPath.Dialog)) return true;
    const popups = director.canvas?.getChildByName('PopupLayer')?.children ?? [];
    return popups.some((node) => node.isValid && node.getComponentInChildren(Dialog));
  }

  /** A dialog with one message and one button. Not shown while another dialog is open. */
  openTipsPopup(_parent: Node | null, content: string, okCallBack?: () => void): void {
    this.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
      dialog
        ?.setIp(DialogIp.MungNormal)
        .setMessage(content)
        .setPositiveButton('确定', () => {
          dialog.close();
          okCallBack?.();
        }),
    );
  }

  /** One of the two runs, once: nobody passes a gate that doesn't come, or is swept away. */
  openParentVerify(successCallBack: () => void, failCallBack: () => void): void {
    this.Popup<ParentVerify>(PopupResPath.ParentVerification, 'ParentVerifyScript', (gate) =>
      gate ? gate.bindVerifyResult(successCallBack, failCallBack) : failCallBack(),
    );
  }

  /** On iOS only parents get past a gate to what leads out of the game. */
  openForParents(open: () => void): void {
    if (platform.os === 'ios') this.openParentVerify(open, () => {});
    else open();
  }

  /**
   * Above all that may wait for the answer, one question after another. `lost` runs when it can't be shown or is swept
   * away; without `back` there is no way to cancel.
   */
  openNetworkPopup(
    _parent: Node | null,
    content: string,
    retry: () => void,
    back?: () => void,
    lost?: () => void,
  ): void {
    let question: NetworkFailure | undefined;
    this.Popup<NetworkFailure>(
      PopupResPath.NetworkPopup,
      'NetworkPopupScript',
      (popup) => {
        question = popup;
        if (popup) popup.showNetorkPopup(content, retry, back);
        else lost?.();
      },
      UIIndex.NETWORK,
      false,
      () => {
        if (question && !question.isAnswered) lost?.();
      },
    );
  }

  openWechatQRCodePopup(url: string): void {
    this.Popup<QRCode>(PopupResPath.WechatQRCodePopup, 'WechatQRCodePopup', (popup) =>
      popup?.loadingQRSprite(url),
    );
  }

  /** Shows the achievements earned since the last time, one after another. */
  showAchivementPopop(): void {
    const earned = services.AchievementDataManager;
    if (!earned.hasAchievement()) return;
    for (const achievement of earned.getAchievementList()) {
      const giveBack = () => earned.giveBack(achievement);
      this.Popup<AchievementBadge>(
        PopupResPath.AchievementBadgeGetPopup,
        'AchievementBadgeGetPopup',
        (popup) => (popup ? popup.init(achievement) : giveBack()),
        UIIndex.QUEUE,
        false,
        giveBack,
      );
    }
    earned.clearAchivementList();
  }

  /** Whatever goes wrong with one popup, the queue moves on. */
  private async open<T extends PopupBaseView>(
    path: string,
    classNameC: PopupClass<T>,
    callBack: InitCallback<T> | null,
    kind: UIIndex,
    closeCallBack: (() => void) | null,
    isWanted: () => boolean,
  ): Promise<void> {
    const { queue } = UIManager.Instance;
    const request = {};
    if (kind === UIIndex.STACK) queue.hold(request);
    const loading = isWanted() ? SceneManager.Instance.resLoader.load<Prefab>(path) : null;
    // Whoever tapped something waits for it.
    const isAwaited = kind === UIIndex.STACK && loading;
    const prefab = await (isAwaited ? ToastManager.Instance.awaiting(loading, isWanted) : loading);
    const isLate = !isWanted();
    if (!prefab && kind === UIIndex.STACK && !isLate) void ToastManager.Instance.tellFailure();
    attempt(this, 'Popup', () => {
      if (!prefab || isLate) return callBack?.(undefined);
      const node = prefab.instantiate();
      const view = node.getComponent(classNameC);
      if (!view) {
        console.warn(`未找到${typeof classNameC === 'string' ? classNameC : classNameC.name}组件`);
        node.destroy();
        return callBack?.(undefined);
      }
      view.PopCallBack = callBack as PopupBaseView['PopCallBack'];
      view.PopCloseCallBack = closeCallBack;
      view.setPopupPath(path);
      UIManager.Instance.pushView(view, kind);
    });
    queue.release(request);
    this.popupNextQueue(path, kind);
  }
}

/**
 * Tells whether a popup that has been fetched may still open: what was asked for on the map lies neither over a level, a
 * battle or another tab, nor over what the child has tapped since. A question about the network goes along, and the queue
 * waits for the end of a game by itself.
 */
function watchPlace(kind: UIIndex): () => boolean {
  if (kind === UIIndex.NETWORK) return () => true;
  const { canvas } = director;
  const isLeaving = () => SceneManager.Instance.isLoadingScene();
  if (kind === UIIndex.QUEUE) return () => director.canvas === canvas && !isLeaving();
  // It may belong to the way, or to the game itself.
  const [wasLeaving, wasPlaying] = [isLeaving(), isPlaying()];
  wishAnew();
  const isWished = watchWish();
  return () =>
    director.canvas === canvas &&
    (wasLeaving || !isLeaving()) &&
    (wasPlaying || (!isPlaying() && isWished()));
}

Object.assign(globalThis, { PopupManager });
