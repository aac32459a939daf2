import { Align, director, Label, Layout, type Node, type Prefab, tween, wait } from '#engine';
import { Singleton } from '../../data/Singleton.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { popupLayer } from '../layers/LayerManager.ts';
import { networkState } from '../networkState.ts';
import { SceneManager } from '../scenes/SceneManager.ts';
import { fitForPad } from '../widgets/PadFitNodes.ts';

/** For what was tapped and doesn't come. */
const UNOPENED = { byNetwork: '打不开，请检查网络后再试', now: '现在打不开，请过一会儿再试' };
const PATH = 'Prefabs/Toast';
/**
 * A toast that stands aside is as slim as the strip below a result's buttons: its padding, the way from the lower edge to
 * its middle, and its size on a tablet.
 */
const ASIDE = { padding: 6, phone: 36, tablet: 24, scale: 0.62 };
/** Longer texts take several lines. */
const WIDEST = 620;
/** Seconds. */
const POP = 0.3;

/** Shows short texts above everything, one at a time. */
export class ToastManager extends Singleton {
  static get Instance(): ToastManager {
    return ToastManager.GetInstance(ToastManager);
  }

  /** Held from the first toast to the end of the run. */
  toastPrefab: Prefab | null = null;
  curToastNode: Node | null = null;
  /** It tells of a wait, which ends with the scene. */
  private isWait = false;

  constructor() {
    super();
    // Others may say why the scene changes.
    director.events.on('before-scene-launch', () =>
      this.isWait ? this.curToastNode?.destroy() : this.curToastNode?.removeFromParent(),
    );
    director.events.on('scene-launched', () => {
      if (this.curToastNode?.isValid) director.canvas?.addChild(this.curToastNode);
    });
  }

  /** Something is being told, which a page would cover. */
  isShown(): boolean {
    return !!this.curToastNode?.isValid && !this.isWait;
  }

  /**
   * Grows in, stays for `showTime` seconds and shrinks away; the next toast replaces it at once. News that can wait
   * stand aside, along the lower edge, where a result has neither figures nor buttons.
   */
  async showToast(text: string, showTime = 2, isAside = false): Promise<void> {
    const toast = await this.open(text);
    if (toast && isAside) standAside(toast);
    if (toast) leave(toast, POP + showTime);
  }

  /** Tells whoever tapped something that nothing comes of it, unless they have just heard why. */
  async tellFailure(text = networkState.isLost ? UNOPENED.byNetwork : UNOPENED.now): Promise<void> {
    if (!networkState.hasJustBeenTold) await this.showToast(text);
  }

  /** Stays as long as the condition holds, in this scene alone. What is over at once isn't worth a word. */
  async showWhile(text: string, holds: () => boolean): Promise<void> {
    const { scene } = director;
    const lasts = () => holds() && director.scene === scene;
    await wait(0.5);
    const toast = lasts() ? await this.open(text, lasts) : undefined;
    if (!toast) return;
    this.isWait = true;
    while (toast.isValid && lasts()) await wait(0.1);
    if (toast.isValid) leave(toast, 0);
  }

  /** The work, which tells that it is under way if it takes long and the child still waits for it. */
  async awaiting<T>(work: Promise<T>, isWanted = () => true): Promise<T> {
    let isUnderWay = true;
    void this.showWhile('请稍等', () => isUnderWay && isWanted());
    try {
      return await work;
    } finally {
      isUnderWay = false;
    }
  }

  /** Nothing where it is no longer wanted once its prefab has come. */
  private async open(text: string, isWanted = () => true): Promise<Node | undefined> {
    if (!this.toastPrefab?.isValid)
      this.toastPrefab = await SceneManager.Instance.resLoader.load<Prefab>(PATH);
    const toast = isWanted() && this.toastPrefab?.instantiate();
    if (!toast) return undefined;
    this.isWait = false;
    const label = toast.getChildByName('Content/Label')?.getComponent(Label);
    if (label) {
      label.text = text;
      const { width } = label.node;
      // Lines of much the same length: no single character is left over.
      if (width > WIDEST) label.wrap = Math.min(WIDEST, width / Math.ceil(width / WIDEST) + label.size);
    }
    // First the layer of the popups, so that those still to come lie below the toast too.
    popupLayer();
    director.canvas?.addChild(toast);
    this.curToastNode?.destroy();
    this.curToastNode = toast;
    toast.scale = 0;
    tween(toast).to(POP, { scale: 1 }, 'backOut').start();
    return toast;
  }
}

function leave(toast: Node, delay: number): void {
  tween(toast)
    .delay(delay)
    .to(POP, { scale: 0 }, 'sineIn')
    .call(() => toast.destroy())
    .start();
}

function standAside(toast: Node): void {
  const bottom = CommonTools.Instance.getIsPad() ? ASIDE.tablet : ASIDE.phone;
  const content = toast.getChildByName('Content')!;
  Object.assign(content.getComponent(Layout)!, { paddingTop: ASIDE.padding, paddingBottom: ASIDE.padding });
  fitForPad([content], ASIDE.scale, ASIDE.scale);
  Object.assign(toast.getComponent(Align)!, { relative: false, centerX: 0, centerY: null, bottom });
}
