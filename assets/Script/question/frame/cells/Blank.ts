import { Component, type Label, type Node, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

export type Verdict = 'right' | 'wrong' | null;

const INK = { typed: '#1585c0', right: '#4cab33', wrong: '#e4543f' };
/** Part of a blank's height that its digits are high, and of its width that they may take, also in a circle. */
const TEXT = { height: 0.78, width: 0.86, inCircle: 0.68, character: 0.62, free: 0.62 };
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
  /** Beside a text that is to go on. */
  freePlace!: Sprite;
  /** A circle instead of a box. */
  isRound = false;

  private typed = '';
  private missing = 0;
  private isNext = true;
  private judged: Verdict = null;
  private beyond = { left: 0, right: 0 };

  get text(): string {
    return this.typed;
  }

  set text(value: string) {
    this.typed = value;
    this.free = 0;
  }

  /** Shows room for so many more characters, until the text changes. */
  get free(): number {
    return this.missing;
  }

  set free(count: number) {
    const isSame = count === this.missing;
    this.missing = count;
    if (isSame) this.show();
    else this.fit();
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
    this.judged = null;
    this.isNext = focused;
    this.text = '';
  }

  protected override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    // While its prefab is being built.
    if (!this.label) return;
    const { width, height, x } = this.frame;
    for (const { node } of [this.background, this.restBackground, this.rightFrame, this.wrongFrame]) {
      node.setSize(width, height).x = x;
      for (const badge of node.children) badge.active = height >= SMALL;
    }
    this.label.size = height * TEXT.height;
    this.setText(width * (this.isRound ? TEXT.inCircle : TEXT.width), height, x);
    this.askBackground.size = height * TEXT.height * 0.8;
    this.askBackground.node.x = x;
    this.show();
  }

  /** The free place stands beside the text, both together in the middle. */
  private setText(room: number, height: number, x: number): void {
    const { label, freePlace, typed, missing } = this;
    freePlace.node.active = missing > 0;
    label.node.setSize(room, height).x = x;
    if (!missing) return;
    const character = Math.min(label.size * TEXT.character, room / (typed.length + missing));
    const [text, free] = [typed.length * character, missing * character];
    label.node.setSize(text, height).x = x - free / 2;
    freePlace.node.setSize(free, Math.min(height * TEXT.free, 1.5 * character)).x = x + text / 2;
  }

  private get frame(): { width: number; height: number; x: number } {
    const { left, right } = this.beyond;
    return { width: this.node.width + left + right, height: this.node.height, x: (right - left) / 2 };
  }

  private show(): void {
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
