import type { Container, Text } from 'pixi.js';
import { fonts } from '../assets/fonts.ts';
import { display } from '../display.ts';
import { breakLines } from '../text/lines.ts';
import { Painter } from './Painter.ts';

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';

const LINE = 1.3;
const SMALLEST = 8;

const visible = new Set<Label>();
fonts.onChange(() => {
  for (const label of visible) label.renew();
});

/**
 * A text. By default its node is as large as the text; with `wrap` the node has that width and grows in height;
 * with `shrink` the text fits itself into the size that the node has. Sizes are right as soon as a field changed.
 */
export class Label extends Painter {
  private content = '';
  private fontSize = 40;
  private wrapWidth = 0;
  private shrinks = false;
  private horizontal: Align = 'center';
  private vertical: VerticalAlign = 'center';
  private outlineColour = '#ffffff';
  private outline = 0;
  private spacing = 0;

  private lines: string[] = [''];
  private drawnSize = 40;
  private measuring = false;

  constructor() {
    super();
    this.color = '#5b3a1e';
  }

  get text(): string {
    return this.content;
  }

  set text(value: string) {
    const text = String(value);
    if (text === this.content) return;
    this.content = text;
    this.layOut();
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
    return this.wrapWidth;
  }

  set wrap(value: number) {
    this.wrapWidth = value;
    this.layOut();
  }

  get shrink(): boolean {
    return this.shrinks;
  }

  set shrink(value: boolean) {
    this.shrinks = value;
    this.layOut();
  }

  get align(): Align {
    return this.horizontal;
  }

  set align(value: Align) {
    this.horizontal = value;
    this.refit();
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
    return this.spacing || this.fontSize * LINE;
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

  override _attach(): void {
    super._attach();
    this.layOut();
  }

  createBody(): Container | null {
    const pixi = display.pixi;
    if (!pixi) return null;
    const body = new pixi.Text({ text: '', resolution: display.textResolution });
    this.fill(body);
    return body;
  }

  refit(): void {
    if (this.measuring) return;
    if (this.shrinks) this.measure();
    if (this.body) this.fill(this.body as Text);
  }

  /** Draws the text again, for characters that were missing before. */
  renew(): void {
    if (this.body) this.redraw();
  }

  protected override onEnable(): void {
    super.onEnable();
    visible.add(this);
  }

  protected override onDisable(): void {
    super.onDisable();
    visible.delete(this);
  }

  protected override paint(): void {
    if (this.body) this.fill(this.body as Text);
  }

  private layOut(): void {
    if (!this.node) return;
    this.measure();
    if (this.body) this.fill(this.body as Text);
  }

  private measure(): void {
    const { node } = this;
    this.drawnSize = this.fontSize;
    this.lines = breakLines(this.content, this.fontSize, this.wrapWidth);
    if (this.shrinks) {
      while (this.drawnSize > SMALLEST && !this.fits()) {
        this.drawnSize = Math.max(SMALLEST, this.drawnSize * 0.95);
        this.lines = breakLines(this.content, this.drawnSize, this.wrapWidth);
      }
      return;
    }
    // The size that follows from the text is no reason to lay it out again.
    this.measuring = true;
    node.setSize(this.wrapWidth || this.textWidth, this.textHeight);
    this.measuring = false;
  }

  private fits(): boolean {
    const { width, height } = this.node;
    return (
      (width === 0 || this.textWidth <= width) &&
      (height === 0 || this.textHeight <= Math.max(height, this.drawnSize))
    );
  }

  private get textWidth(): number {
    return Math.max(...this.lines.map((line) => fonts.widthOf(line, this.drawnSize)));
  }

  private get textHeight(): number {
    return this.lines.length * this.lineHeight * (this.drawnSize / this.fontSize);
  }

  private fill(body: Text): void {
    const { node, outline } = this;
    const { style } = body;
    // Without an outline the colour is a tint, which can change each frame at no cost.
    body.tint = outline ? '#ffffff' : this.color;
    const stroke = outline
      ? { color: this.outlineColour, width: outline * 2, join: 'round' as const }
      : undefined;
    const next = {
      fill: outline ? this.color : '#ffffff',
      fontSize: this.drawnSize,
      align: this.horizontal,
      lineHeight: this.lineHeight * (this.drawnSize / this.fontSize),
    };
    const look = JSON.stringify([next, stroke]);
    if (this.looks !== look || style.fontFamily !== fonts.family) {
      this.looks = look;
      Object.assign(style, next, { fontFamily: fonts.family, stroke: stroke ?? null, padding: outline });
    }
    body.text = this.lines.join('\n');
    const width = body.width / (body.scale.x || 1);
    const height = body.height / (body.scale.y || 1);
    if (!width || !height) return;
    const left =
      -node.anchorX * node.width + (node.width - width) * { left: 0, center: 0.5, right: 1 }[this.horizontal];
    const top =
      -(1 - node.anchorY) * node.height +
      (node.height - height) * { top: 0, center: 0.5, bottom: 1 }[this.vertical];
    body.anchor.set(-left / width, -top / height);
  }

  private looks = '';
}
