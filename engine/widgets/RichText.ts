import type { Container, Text } from 'pixi.js';
import { fonts } from '../assets/fonts.ts';
import { display } from '../display.ts';
import { parseMarkup } from '../text/markup.ts';
import { type RichLine, type Span, setRichLines } from '../text/richLines.ts';
import { FREE, LINE, TextPainter } from './TextPainter.ts';

/** Part of its size by which a bold character is thickened. */
const BOLD = 0.05;

/**
 * A text whose parts differ in colour, size, weight or outline: `<color=#ff7700><b>…</b></color>`, see `parseMarkup`.
 * Texts from elsewhere go through `escapeRichText`. The node takes the text's size at once; with `wrap`, that width.
 */
export class RichText extends TextPainter {
  private markup = '';
  private spacing = 0;
  private lines: RichLine[] = [];

  /** With its markup. */
  get text(): string {
    return this.markup;
  }

  set text(value: string) {
    this.markup = String(value);
    this.layOut();
  }

  /** Height of a line; 0 for the usual one, which follows the largest character in it. */
  get lineHeight(): number {
    return this.spacing;
  }

  set lineHeight(value: number) {
    this.spacing = value;
    this.layOut();
  }

  override _copyTo(twin: RichText): void {
    super._copyTo(twin);
    twin.spacing = this.spacing;
    twin.text = this.text;
  }

  createBody(): Container | null {
    const { pixi } = display;
    if (!pixi) return null;
    const body = new pixi.Container();
    this.fill(body);
    return body;
  }

  refit(): void {
    if (this.body) this.fill(this.body);
  }

  protected override paint(): void {
    this.refit();
  }

  protected layOut(): void {
    if (!this.node) return;
    this.lines = setRichLines(parseMarkup(this.markup), this.size, this.wrap);
    const width = this.wrap || Math.max(...this.lines.map((line) => line.width));
    const height = this.lines.reduce((sum, line) => sum + this.heightOf(line), 0);
    this.node.setSize(width, height);
    this.refit();
  }

  private heightOf(line: RichLine): number {
    return this.spacing || line.size * LINE;
  }

  /** Texts are changed in place: a new one costs a new texture. */
  private fill(body: Container): void {
    const { x, y, width, height } = this.node.box;
    const free = FREE[this.align];
    let used = 0;
    let top = -y - height;
    for (const line of this.lines) {
      const left = x + (width - line.width) * free;
      for (const span of line.spans) {
        if (!span.text.trim()) continue;
        const text = (body.children[used++] ?? body.addChild(this.makeText())) as Text;
        this.write(text, span);
        // Characters of different sizes stand on one line.
        const drop = (this.heightOf(line) - line.size * LINE) / 2 + (line.size - span.size);
        text.position.set(left + span.x, top + drop);
      }
      top += this.heightOf(line);
    }
    for (const spare of body.children.slice(used)) spare.destroy();
  }

  private makeText(): Text {
    return new display.pixi!.Text({ text: '', resolution: display.textResolution });
  }

  private write(text: Text, { look, size, text: content }: Span): void {
    const color = look.color ?? this.color;
    const outline = look.outline ?? (look.bold ? { color, width: (size * BOLD) / 2 } : null);
    Object.assign(text.style, {
      fontFamily: fonts.family,
      fontSize: size,
      lineHeight: size * LINE,
      fill: color,
      stroke: outline ? { color: outline.color, width: outline.width * 2, join: 'round' } : null,
      padding: outline?.width ?? 0,
    });
    text.text = content;
  }
}
