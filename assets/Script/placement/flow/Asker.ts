import { Align, Component, type Figure, type Node, stopTweens, tween } from '#engine';
import type { PageName } from './placementReports.ts';

/** Of the bean where it stands behind a tray. */
const SMALL = 0.6;
/** Height of its figure, and of what belongs to the screen's top bar. */
const BEAN = 300;
const TOP_BAR = 150;
const SMALLEST_BUBBLE = 0.75;
const STEP = 0.4;
const POP = 0.16;

/** The bean that asks, and what it says on each page. It greets in the middle and then steps behind the trays. */
export class Asker extends Component {
  characterContainer!: Node;
  spCharacter!: Figure;
  /** Where it stands on all pages but the first. */
  targetPosNode!: Node;
  bubblesContainer!: Node;
  hills!: Align;
  /** Height to which the hills rise behind it there. */
  hillsAside = 0;

  private isAside = false;

  protected override onLoad(): void {
    this.node.on('size-changed', this.fitAside, this);
  }

  /** The given animations once each, then it listens. */
  act(...names: string[]): void {
    const [first = 'listen', ...others] = names;
    this.spCharacter.play(first, { loop: !names.length });
    for (const name of others) this.spCharacter.queue(name, { loop: false });
    if (names.length) this.spCharacter.queue('listen');
  }

  /** False when it was told to stand there at once. */
  stepAside(): Promise<boolean> {
    return this.goAside(STEP);
  }

  standAside(): void {
    void this.goAside(0);
  }

  /** One bubble after the other; nothing hides what was said. */
  say(page: PageName | null): void {
    for (const group of this.bubblesContainer.children) group.active = group.name === page;
    const group = page && this.bubblesContainer.getChildByName(page);
    if (group && this.isAside) this.keepBelowBar(group);
    group?.children.forEach((bubble, i) => {
      stopTweens(bubble);
      bubble.opacity = 0;
      bubble.scale = 0;
      tween(bubble)
        .delay(i * POP)
        .parallel(tween(bubble).to(POP, { opacity: 255 }), tween(bubble).to(POP, { scale: 1 }, 'backOut'))
        .start();
    });
  }

  /** On another screen it stands elsewhere. */
  private fitAside(): void {
    if (!this.isAside) return;
    this.standAside();
    for (const group of this.bubblesContainer.children) if (group.active) this.keepBelowBar(group);
  }

  private goAside(seconds: number): Promise<boolean> {
    const { characterContainer: bean, hills } = this;
    const place = bean.getComponent(Align)!;
    for (const target of [bean, place, hills]) stopTweens(target);
    const { bottom, centerX } = this.targetPosNode.getComponent(Align)!;
    this.isAside = true;
    tween(hills).to(seconds, { bottom: this.hillsAside }, 'sineInOut').start();
    tween(place).to(seconds, { bottom, centerX }).start();
    return tween(bean)
      .to(seconds, { scale: SMALL * this.fit }, 'sineInOut')
      .play();
  }

  /** On short phones little room is left above the trays. */
  private get fit(): number {
    const room = this.node.height - TOP_BAR - this.targetPosNode.getComponent(Align)!.bottom;
    return Math.min(1, room / (BEAN * this.spCharacter.node.scale * SMALL));
  }

  private keepBelowBar(bubbles: Node): void {
    const { fit } = this;
    const align = bubbles.getComponent(Align)!;
    const speech = bubbles.getChildByName('Bubble_3')!;
    if (fit < 1) bubbles.scale = Math.max(fit, SMALLEST_BUBBLE);
    const top = this.node.height - TOP_BAR + 20;
    align.bottom = Math.min(align.bottom, top - (speech.y + speech.height / 2) * bubbles.scale);
  }
}
