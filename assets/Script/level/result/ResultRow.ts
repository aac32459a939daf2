import { Component, type Label, type Node, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import type { Run } from '../../question/frame/Run.ts';

/** How far below its place a row begins. */
const BELOW = 200;
/** Right edge of the figure, beside a badge and alone. */
const EDGE = { badge: 122, alone: 276 };

/** One figure of a result, with a word of praise for it. */
export class ResultRow extends Component {
  caption!: Label;
  value!: Label;
  badge!: Node;
  badgeText!: Label;

  /** Where it comes to rest. */
  private place = 0;
  private size = 1;

  protected override onLoad(): void {
    this.place = this.node.y;
    this.size = this.badge.scale;
  }

  fill(caption: string, value: string, praise = ''): void {
    this.caption.text = caption;
    this.value.text = value;
    this.value.node.x = praise ? EDGE.badge : EDGE.alone;
    this.badgeText.text = praise;
    this.badge.active = praise !== '';
    this.badge.opacity = 0;
    this.node.opacity = 0;
  }

  /** Slides up in so many seconds, then its badge pops on. */
  async rise(run: Run, seconds: number): Promise<void> {
    const { node, badge, place: y, size: scale } = this;
    node.y = y - BELOW;
    void run.play(tween(node).to(0.3, { opacity: 255 }));
    await run.play(tween(node).to(seconds, { y }, 'quartOut'));
    void run.sound(AudioClips.Instance.result_high_flg);
    if (!badge.active) return;
    badge.scale = 2 * scale;
    await run.play(tween(badge).to(0.2, { scale, opacity: 255 }, 'quartOut'));
  }

  /** As it is at the end of all that. */
  settle(): void {
    const { node, badge } = this;
    Object.assign(node, { y: this.place, opacity: 255 });
    Object.assign(badge, { scale: this.size, opacity: 255 });
  }
}
