import { fonts } from '../assets/fonts.ts';
import { Painter } from './Painter.ts';

export type Align = 'left' | 'center' | 'right';

/** Height of a line by the size of its characters. */
export const LINE = 1.3;
/** Part of the free width that lies left of a line. */
export const FREE: Record<Align, number> = { left: 0, center: 0.5, right: 1 };

/** Rises whenever all texts have to be drawn again; those out of sight follow when they show. */
let epoch = 0;
const visible = new Set<TextPainter>();

/** For characters that were shown in another font, and for another size of the screen. */
export function renewTexts(): void {
  epoch++;
  for (const text of visible) text.renew();
}

fonts.onChange(renewTexts);

/** Base of what writes. Sizes are right as soon as a field changed. */
export abstract class TextPainter extends Painter {
  private fontSize = 40;
  private longest = 0;
  private side: Align = 'center';
  private drawnIn = epoch;

  constructor() {
    super();
    this.color = '#5b3a1e';
  }

  /** Font size in design units. */
  get size(): number {
    return this.fontSize;
  }

  set size(value: number) {
    this.fontSize = value;
    this.layOut();
  }

  /** Longest line; 0 for none. */
  get wrap(): number {
    return this.longest;
  }

  set wrap(value: number) {
    this.longest = value;
    this.layOut();
  }

  get align(): Align {
    return this.side;
  }

  set align(value: Align) {
    this.side = value;
    this.refit();
  }

  override _attach(): void {
    super._attach();
    this.layOut();
  }

  override _copyTo(twin: TextPainter): void {
    super._copyTo(twin);
    const { size, wrap, align } = this;
    Object.assign(twin, { size, wrap, align });
  }

  /** @internal Draws the text again. */
  renew(): void {
    this.drawnIn = epoch;
    if (this.body) this.redraw();
  }

  protected override onEnable(): void {
    super.onEnable();
    visible.add(this);
    if (this.drawnIn !== epoch) this.renew();
  }

  protected override onDisable(): void {
    super.onDisable();
    visible.delete(this);
  }

  /** Breaks the text into lines and gives the node its size; before it is attached there is nothing to do. */
  protected abstract layOut(): void;
}
