import type { Container, Text } from 'pixi.js';
import { fonts } from '../assets/fonts.ts';
import { display } from '../display.ts';
import { breakLines } from '../text/lines.ts';
import { FREE, LINE, TextPainter } from './TextPainter.ts';

export type VerticalAlign = 'top' | 'center' | 'bottom';

const SMALLEST = 8;
/** Part of the free height that lies above the text. */
const FREE_ABOVE: Record<VerticalAlign, number> = { top: 0, center: 0.5, bottom: 1 };

/**
 * A text. By default its node is as large as the text; with `wrap` the node has that width and grows in height;
 * with `shrink` the text fits itself into the size that the node has. Sizes are right as soon as a field changed.
 */
export class Label extends TextPainter {
  private content = '';
  private shrinks = false;
  private vertical: VerticalAlign = 'center';
  private outlineColour = '#ffffff';
  private outline = 0;
  private spacing = 0;

  private lines: string[] = [''];
  private drawnSize = 40;
  private measuring = false;
  /** The size that the text gave the node, and the one that the node was given by others: a text shrinks into that. */
  private readonly own = { width: 0, height: 0 };
  private readonly given = { width: 0, height: 0 };
  /** The style as it was last written: writing it draws the text anew. */
  private written = '';

  get text(): string {
    return this.content;
  }

  set text(value: string) {
    const text = String(value);
    if (text === this.content) return;
    this.content = text;
    this.layOut();
  }

  get shrink(): boolean {
    return this.shrinks;
  }

  set shrink(value: boolean) {
    this.shrinks = value;
    this.layOut();
  }

  get verticalAlign(): VerticalAlign {
    return this.vertical;
  }

  set verticalAlign(value: VerticalAlign) {
    this.vertical = value;
    this.refit();
  }

  /** Height of a line; 0 for the usual one. */
  get lineHeight(): number {
    return this.spacing || this.size * LINE;
  }

  set lineHeight(value: number) {
    this.spacing = value;
    this.layOut();
  }

  get outlineColor(): string {
    return this.outlineColour;
  }

  set outlineColor(value: string) {
    this.outlineColour = value;
    this.refit();
  }

  get outlineWidth(): number {
    return this.outline;
  }

  set outlineWidth(value: number) {
    this.outline = value;
    this.refit();
  }

  /** The size at which the text is really drawn, after shrinking. */
  get shownSize(): number {
    return this.drawnSize;
  }

  override _copyTo(twin: Label): void {
    super._copyTo(twin);
    twin.spacing = this.spacing;
    const { text, shrink, verticalAlign, outlineColor, outlineWidth } = this;
    Object.assign(twin, { text, shrink, verticalAlign, outlineColor, outlineWidth });
  }

  createBody(): Container | null {
    const pixi = display.pixi;
    if (!pixi) return null;
    this.written = '';
    const body = new pixi.Text({ text: '', resolution: display.textResolution });
    this.fill(body);
    return body;
  }

  refit(): void {
    if (this.measuring) return;
    const { width, height } = this.node;
    if (width !== this.own.width) this.given.width = width;
    if (height !== this.own.height) this.given.height = height;
    if (this.shrinks) this.measure();
    if (this.body) this.fill(this.body as Text);
  }

  protected override paint(): void {
    // Without an outline the colour is a tint, which can change each frame at no cost.
    if (this.outline) this.refit();
    else super.paint();
  }

  protected layOut(): void {
    if (!this.node) return;
    this.measure();
    if (this.body) this.fill(this.body as Text);
  }

  private measure(): void {
    const { own, given } = this;
    this.drawnSize = this.size;
    this.lines = breakLines(this.content, this.size, this.wrap);
    while (this.shrinks && this.drawnSize > SMALLEST && !this.fits()) {
      this.drawnSize = Math.max(SMALLEST, this.drawnSize * 0.95);
      this.lines = breakLines(this.content, this.drawnSize, this.wrap);
    }
    own.width = (this.shrinks && given.width) || this.wrap || this.textWidth;
    own.height = (this.shrinks && given.height) || this.textHeight;
    // The size that follows from the text is no reason to lay it out again.
    this.measuring = true;
    this.node.setSize(own.width, own.height);
    this.measuring = false;
  }

  private fits(): boolean {
    const { width, height } = this.given;
    return (
      (!width || this.textWidth <= width) && (!height || this.textHeight <= Math.max(height, this.drawnSize))
    );
  }

  private get textWidth(): number {
    return Math.max(...this.lines.map((line) => fonts.widthOf(line, this.drawnSize)));
  }

  private get textHeight(): number {
    return this.lines.length * this.lineHeight * (this.drawnSize / this.size);
  }

  private fill(body: Text): void {
    const { node, outline } = this;
    body.tint = outline ? '#ffffff' : this.color;
    const stroke = outline
      ? { color: this.outlineColour, width: outline * 2, join: 'round' as const }
      : undefined;
    const next = {
      fill: outline ? this.color : '#ffffff',
      fontSize: this.drawnSize,
      align: this.align,
      lineHeight: this.lineHeight * (this.drawnSize / this.size),
    };
    const look = JSON.stringify([next, stroke]);
    if (this.written !== look) {
      this.written = look;
      Object.assign(body.style, next, { fontFamily: fonts.family, stroke: stroke ?? null, padding: outline });
    }
    body.text = this.lines.join('\n');
    const width = body.width / (body.scale.x || 1);
    const height = body.height / (body.scale.y || 1);
    if (!width || !height) return;
    const left = -node.anchorX * node.width + (node.width - width) * FREE[this.align];
    const top = -(1 - node.anchorY) * node.height + (node.height - height) * FREE_ABOVE[this.vertical];
    body.anchor.set(-left / width, -top / height);
  }
}
