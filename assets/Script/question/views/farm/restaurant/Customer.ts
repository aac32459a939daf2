import { Component, type Figure, Node, Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { TriangleLayoutFactory } from './TriangleLayoutFactory.ts';

const SKINS = ['red', 'blue', 'yellow'] as const;
const DOT = { size: 42, step: 44 };

/** Size of the large bubble for so many dots, and places of the small ones below it. */
function bubbleLayout(amount: number): { scale: number; second: [number, number]; first: [number, number] } {
  if (amount <= 3) return { scale: 0.6, second: [-15, 64], first: [-37, 28] };
  if (amount <= 6) return { scale: 0.8, second: [-17, 28], first: [-40, -4] };
  return { scale: 1, second: [-16, 4], first: [-40, -28] };
}

/** Comes to the stall, thinks of a number, and leaves with its food. What it does ends with it, not with a question. */
export class Customer extends Component {
  spCustomer!: Figure;
  /** The dish that it holds up. */
  container!: Node;
  /** From its head up; the last one is large and holds the dots. */
  sprBubbles: Node[] = [];

  amount = 1;

  setSkin(index: number): void {
    this.spCustomer.skin = SKINS[index % SKINS.length]!;
  }

  /** Bounces in; settles when it stands there, waiting for its turn or, as the first, asking. */
  async jumpIn(isFirst: boolean): Promise<void> {
    const { topic98_customer_enter } = AudioClips.Instance;
    void AudioController.Instance.playOneShot(topic98_customer_enter);
    this.scheduleOnce(() => void AudioController.Instance.playOneShot(topic98_customer_enter), 0.8);
    // It may be called to the front before it stands.
    if (!(await this.play('in'))) return;
    if (isFirst) await this.turn();
    else this.spCustomer.play('idle2');
  }

  /** Comes to the front; settles when it has shown what it thinks of. */
  async moveIn(distance: number): Promise<void> {
    await tween(this.node).by(0.5, { x: -distance }).play();
    await this.turn();
  }

  /** What the cook has thrown comes down on its dish. */
  async playRightAnim(food: PicturePath): Promise<void> {
    this.container.destroyAllChildren();
    this.container.addChild(TriangleLayoutFactory.createTriangleIcons(this.amount, food));
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic98_customer_answer_right);
    await this.play('right');
  }

  async playWrongAnim(): Promise<void> {
    this.paintDots('Texture/restaurant/dot-wrong');
    if (!(await this.play('wrong'))) return;
    this.spCustomer.play('idle');
    this.paintDots('Texture/restaurant/dot');
  }

  async playSkipAnim(): Promise<void> {
    this.closeBubble();
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic98_skip);
    await this.play('skip');
  }

  /** Settles when it is gone. */
  async jumpOut(isServed: boolean): Promise<void> {
    this.closeBubble();
    await this.play(isServed ? 'out1' : 'out2');
    this.node.destroy();
  }

  /** The number is right. */
  async showTickBubble(): Promise<void> {
    const big = this.sprBubbles.at(-1)!;
    big.destroyAllChildren();
    const tick = big.addChild(new Node('Tick'));
    tick.addComponent(Sprite).picture = 'Texture/art/tick';
    tick.scale = 2;
    tick.opacity = 0;
    await tween(tick).to(0.3, { scale: 1, opacity: 255 }, 'sineOut').delay(0.5).play();
    for (const bubble of this.sprBubbles) tween(bubble).to(0.2, { scale: 0 }).start();
  }

  closeBubble(): void {
    for (const bubble of this.sprBubbles) bubble.active = false;
  }

  /** As it stands in the book of wrong answers. */
  preview(): void {
    this.spCustomer.freeze('idle', 0);
    this.think();
    for (const bubble of this.sprBubbles) bubble.active = true;
  }

  protected override onLoad(): void {
    this.closeBubble();
  }

  private async turn(): Promise<void> {
    if (!(await this.play('transformation'))) return;
    this.spCustomer.play('idle');
    await this.popBubble();
  }

  /** One bubble after another. */
  private async popBubble(): Promise<void> {
    this.think();
    for (const bubble of this.sprBubbles) {
      const { scale } = bubble;
      bubble.active = true;
      bubble.scale = 0;
      void AudioController.Instance.playOneShot(AudioClips.Instance.topic98_bubble, 0.5);
      await tween(bubble).to(0.16, { scale }, 'backOut').play();
    }
  }

  private think(): void {
    const [small, middle, big] = this.sprBubbles as [Node, Node, Node];
    const { scale, second, first } = bubbleLayout(this.amount);
    small.setPosition(...first);
    middle.setPosition(...second);
    big.setPosition(24, 128).scale = scale;
    const dots = TriangleLayoutFactory.createTriangleLayout(
      'Texture/restaurant/dot',
      this.amount,
      DOT,
      'center',
    );
    // Dots have one size in every bubble.
    dots.scale = 1 / scale;
    big.destroyAllChildren();
    big.addChild(dots);
  }

  private paintDots(picture: PicturePath): void {
    for (const dot of this.sprBubbles.at(-1)!.getComponentsInChildren(Sprite))
      if (dot.node.name === 'Cell') dot.picture = picture;
  }

  private play(animation: string): Promise<boolean> {
    return this.spCustomer.play(animation, { loop: false }).ended;
  }
}
