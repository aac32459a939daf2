import type {
  Container,
  Graphics,
  NineSliceSprite,
  Sprite as PixiSprite,
  Texture,
  TilingSprite,
} from 'pixi.js';
import type { SpriteFrame } from '../assets/index.ts';
import { findPicture, type PicturePath } from '../assets/pictures.ts';
import { display } from '../display.ts';
import { greyFilter } from '../pixi/grey.ts';
import { partOf, stretch, textureOf } from '../pixi/textures.ts';
import { Painter } from './Painter.ts';
import { frameOf } from './picture.ts';

/**
 * "simple" stretches the whole picture, "sliced" keeps its edges, "tiled" repeats it. For pictures whose proportions
 * nobody knows: "cover" cuts off what is too much, "contain" leaves room around the whole picture.
 */
export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'cover' | 'contain';
export type FillType = 'horizontal' | 'vertical' | 'radial';

/** A picture on a node. Without a size of its own the node takes the picture's. */
export class Sprite extends Painter {
  /** Part of the picture that shows, growing from the left, the bottom, or clockwise from the top. */
  private filled: FillType | null = null;
  private range = 1;
  private frame: SpriteFrame | null = null;
  private kind: SpriteType | null = null;
  private grey = false;
  private held: SpriteFrame | null = null;
  private loaded = false;
  /** The node's size is the picture's, and follows the next picture. */
  private natural = false;
  private shape: Graphics | null = null;
  /** Of "cover": the part that shows. */
  private part: Texture | null = null;
  /** Ends the wait for pixels that are still on their way. */
  private arrival: (() => void) | null = null;

  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }

  set spriteFrame(frame: SpriteFrame | null) {
    if (frame === this.frame) return;
    const wasDrawn = this.drawnAs;
    this.frame = frame;
    if (this.loaded) this.hold(frame);
    if (frame && (this.natural || (this.node.width === 0 && this.node.height === 0))) this.useNaturalSize();
    if (wasDrawn === this.drawnAs && this.body) this.refit();
    else this.redraw();
  }

  /**
   * The path of the picture, such as "Texture/ui/panel"; empty for one that does not come with the game. An unknown
   * path shows nothing and is told.
   */
  get picture(): PicturePath | '' {
    const path = this.frame?.name ?? '';
    return findPicture(path) ? (path as PicturePath) : '';
  }

  set picture(path: PicturePath | '') {
    this.spriteFrame = frameOf(path || null);
  }

  /** By default "sliced" for a picture with fixed edges, else "simple". */
  get type(): SpriteType {
    return this.kind ?? (this.frame?.slice ? 'sliced' : 'simple');
  }

  set type(value: SpriteType) {
    this.kind = value;
    this.redraw();
  }

  get grayscale(): boolean {
    return this.grey;
  }

  set grayscale(value: boolean) {
    this.grey = value;
    this.paint();
  }

  get fillType(): FillType | null {
    return this.filled;
  }

  set fillType(value: FillType | null) {
    this.filled = value;
    this.redraw();
  }

  /** 0 to 1. */
  get fillRange(): number {
    return this.range;
  }

  set fillRange(value: number) {
    this.range = Math.max(0, Math.min(1, value));
    this.refit();
  }

  /** Makes the node as large as the picture; it then follows later pictures too. */
  useNaturalSize(): void {
    this.natural = true;
    if (this.frame) this.node.setSize(this.frame.width, this.frame.height);
  }

  createBody(): Container | null {
    const pixi = display.pixi;
    if (!pixi || !this.frame) return null;
    const texture = textureOf(this.frame);
    const picture =
      this.type === 'sliced'
        ? new pixi.NineSliceSprite(texture)
        : this.type === 'tiled'
          ? new pixi.TilingSprite({ texture })
          : new pixi.Sprite(texture);
    this.shape = null;
    let body: Container = picture;
    if (this.filled) {
      this.shape = new pixi.Graphics();
      body = new pixi.Container({ children: [picture, this.shape] });
      picture.mask = this.shape;
    }
    this.fit(body);
    this.colour(body);
    return body;
  }

  refit(): void {
    const { frame, node } = this;
    if (frame && this.natural && (node.width !== frame.width || node.height !== frame.height))
      this.natural = false;
    if (this.body) this.fit(this.body);
    node._fitView();
  }

  override _copyTo(twin: Sprite): void {
    super._copyTo(twin);
    twin.kind = this.kind;
    twin.filled = this.filled;
    twin.range = this.range;
    twin.grey = this.grey;
    twin.spriteFrame = this.frame;
    twin.natural = this.natural;
  }

  protected override onLoad(): void {
    this.loaded = true;
    this.hold(this.frame);
  }

  protected override onDestroy(): void {
    this.hold(null);
    this.part?.destroy();
  }

  protected override paint(): void {
    if (this.body) this.colour(this.body);
  }

  private get drawnAs(): SpriteType | null {
    return this.frame && this.type;
  }

  private hold(frame: SpriteFrame | null): void {
    frame?.addRef();
    this.held?.decRef();
    this.held = frame;
    this.arrival?.();
    this.arrival = frame && !frame.isLoaded ? frame.onChange(() => this.arrived()) : null;
  }

  private arrived(): void {
    if (this.natural) this.useNaturalSize();
    this.redraw();
  }

  private colour(body: Container): void {
    body.tint = this.color;
    if (this.grey || body.filters) body.filters = this.grey ? [greyFilter()] : [];
  }

  private fit(body: Container): void {
    const { frame, node } = this;
    if (!frame) return;
    const picture = (this.shape ? body.children[0] : body) as PixiSprite | NineSliceSprite | TilingSprite;
    const { width, anchorX, overhang } = node;
    const height = node.height + overhang.top + overhang.bottom;
    const left = anchorX * width;
    const top = (1 - node.anchorY) * node.height + overhang.top;
    this.stretchX = 1;
    this.stretchY = 1;
    if (this.type === 'cover') {
      const sprite = picture as PixiSprite;
      const before = this.part;
      this.part = partOf(frame, width, height);
      sprite.texture = this.part;
      sprite.anchor.set(anchorX, height ? top / height : 1 - node.anchorY);
      before?.destroy();
    } else if (this.type === 'simple' || this.type === 'contain') {
      const sprite = picture as PixiSprite;
      sprite.texture = textureOf(frame);
      sprite.anchor.set(anchorX, height ? top / height : 1 - node.anchorY);
      let x = frame.width ? width / frame.width : 1;
      let y = frame.height ? height / frame.height : 1;
      if (this.type === 'contain') x = y = Math.min(x, y);
      if (this.shape) picture.scale.set(x, y);
      else {
        this.stretchX = x;
        this.stretchY = y;
      }
    } else if (this.type === 'sliced') {
      stretch(picture as NineSliceSprite, frame, width, height);
      picture.pivot.x += left;
      picture.pivot.y += top;
    } else {
      const tiles = picture as TilingSprite;
      tiles.texture = textureOf(frame);
      tiles.setSize(width, height);
      tiles.pivot.set(left, top);
    }
    if (this.shape) this.cut(this.shape, -left, -top, width, height);
  }

  private cut(shape: Graphics, x: number, y: number, width: number, height: number): void {
    shape.clear();
    if (this.range === 0) shape.rect(x, y, 0, 0);
    else if (this.filled === 'horizontal') shape.rect(x, y, width * this.range, height);
    else if (this.filled === 'vertical')
      shape.rect(x, y + height * (1 - this.range), width, height * this.range);
    else if (this.range === 1) shape.rect(x, y, width, height);
    else {
      const from = -Math.PI / 2;
      const centre = { x: x + width / 2, y: y + height / 2 };
      shape.moveTo(centre.x, centre.y);
      shape.arc(centre.x, centre.y, Math.hypot(width, height) / 2, from, from + this.range * 2 * Math.PI);
    }
    shape.fill('#ffffff');
  }
}
