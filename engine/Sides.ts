import type { Fit } from './fit.ts';
import type { Edges } from './pixi/Edges.ts';

/** Rows of colours from top to bottom, however high the window is. */
const ROWS = 128;
/** As many columns outward are as wide as the picture is high. */
const COLUMNS = 32;
/** So many of them take on colours from further and further above and below: the picture grows calm, and stays so. */
const CALMING = 12;
/** Milliseconds from one look at the picture to the next, in which the colours pass over: at least, and at most. */
const SOONEST = 50;
const LATEST = 500;
/** In between, so many times what a look took: a busy graphics card is asked less often. */
const SHARE = 20;
/** Less than this, of 255, is no change that anybody sees. */
const SEEN = 2;

/** Colours of one side, from the picture outward: its outermost column, given from below upward, spread out. */
export function spread(column: Uint8Array, width: number): Uint8ClampedArray<ArrayBuffer> {
  const colours = new Uint8ClampedArray(4 * width * ROWS);
  let rows = inRows(column);
  for (let x = 0; x < width; x++) {
    const reach = x < CALMING ? 2 * x + 1 : 0;
    const next = new Float32Array(rows.length);
    for (let y = 0; y < ROWS; y++) {
      const above = Math.max(0, y - reach);
      const below = Math.min(ROWS - 1, y + reach);
      for (let part = 0; part < 4; part++) {
        const mixed = (rows[4 * above + part]! + 2 * rows[4 * y + part]! + rows[4 * below + part]!) / 4;
        next[4 * y + part] = mixed;
        colours[4 * (y * width + x) + part] = mixed;
      }
    }
    rows = next;
  }
  return colours;
}

/** The middle colour of each row, from top to bottom. */
function inRows(column: Uint8Array): Float32Array {
  const rows = new Float32Array(4 * ROWS);
  const height = column.length / 4;
  for (let y = 0; y < ROWS; y++) {
    const from = Math.floor((height * (ROWS - 1 - y)) / ROWS);
    const to = Math.max(from + 1, Math.floor((height * (ROWS - y)) / ROWS));
    for (let i = 4 * from; i < 4 * to; i++) rows[4 * y + (i % 4)]! += column[i]! / (to - from);
  }
  return rows;
}

/** Two pictures over each other, of which the upper one comes and goes: so one passes into the next. */
class Side {
  private readonly layers = [0, 1].map(() => document.createElement('canvas'));
  private columns = 1;
  private colours = new Uint8ClampedArray();
  private isUpperSeen = false;

  constructor(after: HTMLElement, isLeft: boolean) {
    for (const { style } of this.layers) {
      style.cssText = 'position:absolute;top:0;height:100%;pointer-events:none';
      if (isLeft) style.transform = 'scaleX(-1)';
    }
    const [, upper] = this.layers;
    upper!.style.opacity = '0';
    upper!.style.transition = 'opacity linear';
    after.after(...this.layers);
  }

  place(left: number, width: number, height: number): void {
    this.columns = Math.ceil((COLUMNS * width) / height);
    for (const { style } of this.layers) {
      style.display = width > 0 ? '' : 'none';
      style.left = `${left}px`;
      style.width = `${width}px`;
    }
  }

  /** Goes on with the picture's outermost column, within so many milliseconds. */
  show(column: Uint8Array, time: number): void {
    const colours = spread(column, this.columns);
    const isSame = colours.length === this.colours.length;
    if (isSame && colours.every((part, i) => Math.abs(part - this.colours[i]!) < SEEN)) return;
    this.colours = colours;
    this.isUpperSeen = !this.isUpperSeen;
    const [lower, upper] = this.layers;
    const unseen = this.isUpperSeen ? upper! : lower!;
    Object.assign(unseen, { width: this.columns, height: ROWS });
    unseen.getContext('2d')!.putImageData(new ImageData(colours, this.columns, ROWS), 0, 0);
    upper!.style.transitionDuration = `${time}ms`;
    upper!.style.opacity = this.isUpperSeen ? '1' : '0';
  }
}

/** In a window that is wider than the picture, its outermost colours go on to both sides. */
export class Sides {
  private readonly left: Side;
  private readonly right: Side;
  private isSeen = false;
  /** Whose colours stand there. */
  private scene: unknown;
  /** The colours on screen are as good as new. */
  private isFresh = false;

  constructor(
    canvas: HTMLCanvasElement,
    private readonly edges: Edges,
  ) {
    this.left = new Side(canvas, true);
    this.right = new Side(canvas, false);
  }

  place({ left, width, height }: Fit, windowWidth: number): void {
    this.isSeen = left > 0;
    this.left.place(0, left, height);
    this.right.place(left + width, windowWidth - left - width, height);
  }

  /** To be called after each picture that was drawn. That of another scene comes with its sides. */
  follow(scene: unknown): void {
    if (!this.isSeen || !scene) return;
    if (this.scene !== scene) {
      this.scene = scene;
      this.show(this.edges.readAtOnce(), 0);
    } else if (!this.isFresh) void this.look();
  }

  private async look(): Promise<void> {
    const { scene } = this;
    this.isFresh = true;
    const columns = await this.edges.read();
    const time = Math.min(LATEST, Math.max(SOONEST, this.edges.cost * SHARE));
    // The device may have been turned, or another scene come.
    if (columns && this.isSeen && scene === this.scene) this.show(columns, time);
    setTimeout(() => {
      this.isFresh = false;
    }, time);
  }

  private show([left, right]: [Uint8Array, Uint8Array], time: number): void {
    this.left.show(left, time);
    this.right.show(right, time);
  }
}
