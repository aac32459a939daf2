import type { ClickEvent } from '#engine';
import { attempt } from '#engine/core/attempt';
import { ResType } from '../assets/ResType.ts';
import type { LayerInterface } from '../layers/LayerInterface.ts';
import { UIIndex } from '../layers/UIIndex.ts';
import { UIManager } from '../layers/UIManager.ts';
import { SceneManager } from '../scenes/SceneManager.ts';
import { AudioClips } from '../sound/AudioClips.ts';
import { AudioController } from '../sound/AudioController.ts';
import { BaseView } from '../views/BaseView.ts';

/**
 * Base of every popup and page that `PopupManager` opens. It goes by `close`, never by destroying its node: only the
 * layer takes a view out of its list. A button named "Btn_Close" closes it.
 */
export class PopupBaseView extends BaseView implements LayerInterface {
  uiIndex = UIIndex.QUEUE;
  /** Set it in the constructor: several of this class may queue, and the prefab stays cached. */
  isRepeat = false;
  /** The prefab is released on exit. Switch it off after `super.onLoad()` to keep the prefab cached. */
  isReleaseSelf = false;
  popupPath = '';
  PopCallBack: ((view: never | undefined) => void) | null = null;
  PopCloseCallBack: (() => void) | null = null;

  /** For close buttons that are wired in the prefab. */
  onTapClose(): void {
    this.close();
  }

  protected override onLoad(): void {
    super.onLoad();
    this.isReleaseSelf = true;
  }

  override onBtnClicked(event: ClickEvent, _customEventData: string): void {
    if (event.target.name !== 'Btn_Close') return;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.close();
  }

  setPopupPath(path: string): void {
    this.popupPath = path;
  }

  isRepeatPop(): boolean {
    return this.isRepeat;
  }

  getName(): string | undefined {
    return this.node.isValid ? this.node.name : undefined;
  }

  close(): void {
    UIManager.Instance.popView(this);
  }

  exit(): void {
    console.debug(`Popup关闭弹窗: ${this.node.name}`);
    attempt(this, 'PopCloseCallBack', () => this.PopCloseCallBack?.());
    this.node.destroy();
    if (this.isReleaseSelf && !this.isRepeat) this.releasePrefab();
  }

  setVisible(visible: boolean): void {
    this.node.active = visible;
  }

  /** Popups are drawn in the order in which they were shown. */
  setOrder(_order: number): void {
    console.debug('setOrder');
  }

  setUIIndex(kind: UIIndex): void {
    this.uiIndex = kind;
  }

  getUIIndex(): UIIndex {
    return this.uiIndex;
  }

  getNode() {
    return this.node;
  }

  /** A load of the same prefab that is under way belongs to the next popup. */
  private releasePrefab(): void {
    const { resLoader } = SceneManager.Instance;
    if (resLoader.getItem(this.popupPath, ResType.None)?.isDone()) resLoader.releaseRes(this.popupPath);
  }
}
