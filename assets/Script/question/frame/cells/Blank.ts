import { Component, type Label, type Node, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

export type Verdict = 'right' | 'wrong' | null;

const INK = { typed: '#1585c0', right: '#4cab33', wrong: '#e4543f' };
/** Part of a blank's height that its digits are high, and of its width that they may take, also in a circle. */
const TEXT = { height: 0.78, width: 0.86, inCircle: 0.68 };
/** Below this height a tick or cross at the corner would cover the digit. */
const SMALL = 100;

/**
 * A place for an answer, as large as its node. What shows follows from its text, whether it is its turn, and the
 * verdict; each of them can be changed at any time.
 */
export class Blank extends Component {
  label!: Label;
  /** What only shows while it is this blank's turn, and later, with the typed text. */
  background!: Sprite;
  askBackground!: Label;
  /** What shows before. */
  restBackground!: Sprite;
  restAsk!: Node;
  rightFrame!: Sprite;
  wrongFrame!: Sprite;
  /** A circle instead of a box. */
  isRound = false;

  private typed = '';
  private isNext = true;
  private judged: Verdict = null;
  private beyond = { left: 0, right: 0 };

  get text(): string {
    return this.typed;
  }

  set text(value: string) {
    this.typed = value;
    this.show();
  }

  get focused(): boolean {
    return this.isNext;
  }

  set focused(value: boolean) {
    this.isNext = value;
    this.show();
  }

  get verdict(): Verdict {
    return this.judged;
  }

  set verdict(value: Verdict) {
    this.judged = value;
    this.show();
  }

  /** Draws the blank further than its node to both sides. */
  reach(left: number, right: number): void {
    this.beyond = { left, right };
    this.fit();
  }

  /** Empty and not judged. */
  clear(focused = this.isNext): void {
    this.typed = '';
    this.judged = null;
    this.focused = focused;
  }

  protected override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    const { width, height, x } = this.frame;
    for (const { node } of [this.background, this.restBackground, this.rightFrame, this.wrongFrame]) {
      node.setSize(width, height).x = x;
      for (const badge of node.children) badge.active = height >= SMALL;
    }
    this.label.size = height * TEXT.height;
    this.label.node.setSize(width * (this.isRound ? TEXT.inCircle : TEXT.width), height).x = x;
    this.askBackground.size = height * TEXT.height * 0.8;
    this.askBackground.node.x = x;
    this.show();
  }

  private get frame(): { width: number; height: number; x: number } {
    const { left, right } = this.beyond;
    return { width: this.node.width + left + right, height: this.node.height, x: (right - left) / 2 };
  }

  private show(): void {
    // While its prefab is being built.
    if (!this.label) return;
    const { typed, isNext, judged } = this;
    if (typed) this.label.text = typed;
    this.label.node.active = typed !== '';
    this.label.color = INK[judged ?? 'typed'];
    this.background.picture = this.drawing(typed ? 'typed' : 'next');
    this.background.node.active = isNext;
    this.askBackground.node.active = isNext && !typed;
    this.restBackground.picture = this.drawing(typed ? 'typed' : 'wait');
    this.restBackground.node.active = !isNext;
    this.restAsk.active = !isNext && !typed;
    this.rightFrame.picture = this.drawing('right');
    this.rightFrame.node.active = judged === 'right';
    this.wrongFrame.picture = this.drawing('wrong');
    this.wrongFrame.node.active = judged === 'wrong';
  }

  /** Lines and corners are drawn for a size; the width between them stretches. */
  private drawing(state: string): PicturePath {
    const { width, height } = this.frame;
    if (this.isRound) return `Texture/art/o-${state}` as PicturePath;
    const family = height < SMALL ? 'c' : height < 124 ? 'b' : width < 146 ? 'a' : 'a-wide';
    return `Texture/art/${family}-${state}` as PicturePath;
  }
}
