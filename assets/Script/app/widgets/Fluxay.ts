import { Component, Mask, type Picture, Sprite, stopTweens, tween } from '#engine';
import { frameOf } from '#engine/widgets/picture';

/** A light that slides across a picture, again and again. With a mask on its node it shows only over the picture. */
export class Fluxay extends Component {
  content: Sprite = null!;
  light: Sprite = null!;
  contentSf: Picture = null;
  lightSf: Picture = null;
  /** Seconds of one pass, of the pause after it, and before the first. */
  fluxayTime = 0;
  intervalTime = 0;
  delayTime = 0;

  protected override onLoad(): void {
    const picture = frameOf(this.contentSf);
    this.content.spriteFrame = picture;
    this.light.spriteFrame = frameOf(this.lightSf);
    const own = this.getComponent(Sprite);
    if (!own) return;
    own.spriteFrame = picture;
    own.useNaturalSize();
    const mask = this.getComponent(Mask);
    if (mask) mask.picture = picture;
    this.shine(false);
  }

  protected override start(): void {
    this.scheduleOnce(() => this.sweep(), Math.max(0, this.delayTime));
  }

  /** A mask costs time in every frame: it is there only for the light. */
  private shine(isOn: boolean): void {
    this.light.node.opacity = isOn ? 255 : 0;
    const mask = this.getComponent(Mask);
    if (mask) mask.enabled = isOn;
  }

  private sweep(): void {
    const { node } = this.light;
    const way = (this.node.boxInParent.width + node.boxInParent.width) / 2;
    node.active = true;
    node.setPosition(-way, 0);
    stopTweens(node);
    tween(node)
      .call(() => this.shine(true))
      .to(this.fluxayTime, { x: way })
      .call(() => this.shine(false))
      .set({ x: -way })
      .delay(this.intervalTime)
      .repeatForever()
      .start();
  }
}
