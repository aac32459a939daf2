import { Label, type Node, type Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { attempt } from '#engine/core/attempt';
import { AudioController } from '../sound/AudioController.ts';
import { PopupBaseView } from './PopupBaseView.ts';

/** Who speaks in a dialog. */
export enum DialogIp {
  None = 0,
  MungNormal = 1,
  MungHappy = 2,
  MungSad = 3,
  Doctor = 4,
}

export interface DialogIpConfig {
  ip: DialogIp;
  img: PicturePath;
}

type Listener = () => void;

/** Width of each of the two buttons when both are there. */
const HALF_WIDTH = 240;

/** The message popup. It shows only what its opener sets; of its buttons only the close button closes it. */
export class Dialog extends PopupBaseView {
  /** The panel, as large as `content`. */
  container!: Node;
  ipSp!: Sprite;
  /** Room in `content` for a picture that stands on the panel; there only with the picture. */
  ipStand: Node | null = null;
  ipConfigs: readonly DialogIpConfig[] = [];
  title!: Label;
  msg!: Label;
  content!: Node;
  /** Each button's caption is the label on its child "txt". */
  negativeNode!: Node;
  positiveNode!: Node;
  closeNode!: Node;

  private onNegative: Listener | null = null;
  private onPositive: Listener | null = null;
  private onClose: Listener | null = null;

  protected override onLoad(): void {
    super.onLoad();
    this.fitContainer();
  }

  protected override onEnable(): void {
    this.content.on('size-changed', this.fitContainer, this);
  }

  protected override onDisable(): void {
    this.content.off('size-changed', this.fitContainer, this);
  }

  setIp(ip: DialogIp): this {
    const config = this.ipConfigs.find((each) => each.ip === ip);
    if (!config) return this;
    const { node } = this.ipSp;
    this.ipSp.picture = config.img;
    if (!node.active) breathe(node);
    node.active = true;
    if (this.ipStand) this.ipStand.active = true;
    return this;
  }

  setTitle(text: string): this {
    return this.setText(this.title, text);
  }

  setMessage(text: string): this {
    return this.setText(this.msg, text);
  }

  setNegativeButton(caption: string, listener: Listener | null = null): this {
    this.onNegative = listener;
    return this.showButton(this.negativeNode, caption);
  }

  setPositiveButton(caption: string, listener: Listener | null = null): this {
    this.onPositive = listener;
    return this.showButton(this.positiveNode, caption);
  }

  setCloseButton(listener: Listener | null = null): this {
    this.onClose = listener;
    this.closeNode.active = true;
    return this;
  }

  onClickNegativeBtn(): void {
    void AudioController.Instance.playCommonEffect();
    this.onNegative?.();
  }

  onClickPositiveBtn(): void {
    void AudioController.Instance.playCommonEffect();
    this.onPositive?.();
  }

  onClickColse(): void {
    void AudioController.Instance.playCommonEffect();
    attempt(this, 'onClickColse', () => this.onClose?.());
    this.close();
  }

  private setText(label: Label, text: string): this {
    label.text = text;
    label.node.active = text !== '';
    return this;
  }

  private showButton(button: Node, caption: string): this {
    const label = button.getChildByName('txt')?.getComponent(Label);
    if (label) label.text = caption;
    button.active = true;
    const both = [this.negativeNode, this.positiveNode];
    if (both.every((each) => each.active)) for (const each of both) each.width = HALF_WIDTH;
    return this;
  }

  private fitContainer(): void {
    this.container.setSize(this.content.width, this.content.height);
  }
}

function breathe(node: Node): void {
  const { scaleY } = node;
  tween(node)
    .to(1.3, { scaleY: scaleY * 1.025 }, 'sineInOut')
    .to(1.3, { scaleY }, 'sineInOut')
    .repeatForever()
    .start();
}
