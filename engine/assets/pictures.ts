import { pages, pictures } from 'virtual:pictures';
import { ImageAsset } from './Asset.ts';
import type { AssetLoader } from './assets.ts';
import { decodeImage } from './image.ts';
import { whileArriving } from './modules.ts';
import { persistently } from './persistently.ts';
import { receivePackaged } from './receive.ts';
import { type FramePlace, type Insets, type Rect, SpriteFrame } from './SpriteFrame.ts';
import { Texture2D } from './Texture2D.ts';

/** The path of a packed picture, such as "Texture/ui/panel". */
export type PicturePath = keyof PictureNames;

export interface AtlasPage {
  url: string;
  width: number;
  height: number;
}

type Sides = [left: number, top: number, right: number, bottom: number] | 0;

/** As the picture build writes it: page, place in pixels, size, visible part, kept edges, overhang. */
export type PackedPicture = [
  page: number,
  pixels: number[],
  size: number[],
  trim: number[],
  slice?: Sides,
  bleed?: Sides,
];

/** An atlas page. Its image comes with the first keeper and may go when the last one left, any number of times. */
class Sheet extends Texture2D {
  isFilled = false;
  private arriving: Promise<void> | null = null;
  private isWanted = false;

  constructor(private readonly page: AtlasPage) {
    super(page.url, page);
  }

  override addRef(): this {
    super.addRef();
    void this.fillInTheEnd();
    return this;
  }

  /** Whatever shows one of its pictures has it sooner or later. */
  private async fillInTheEnd(): Promise<void> {
    if (this.isWanted || this.isFilled) return;
    this.isWanted = true;
    await persistently(async () => {
      if (this.refCount) await this.fill();
      return true;
    });
    this.isWanted = false;
  }

  /** A failed attempt is no obstacle to the next. */
  async fill(): Promise<void> {
    if (this.isFilled) return;
    this.arriving ??= whileArriving(() => this.fetch()).finally(() => {
      this.arriving = null;
    });
    await this.arriving;
  }

  private async fetch(): Promise<void> {
    // Without a browser, screens are laid out by the sizes alone.
    if (typeof document !== 'undefined') {
      this.image = new ImageAsset(this.name, await decodeImage(await receivePackaged(this.page.url)));
    }
    this.isFilled = true;
  }

  protected override unload(): void {
    this.isFilled = false;
    this.image = null;
  }
}

/** A picture on an atlas page. It never dies: once kept again, its pixels come back. */
class PackedFrame extends SpriteFrame {
  constructor(
    path: string,
    place: FramePlace,
    private readonly page: Sheet,
  ) {
    super(path, place);
    page.onChange(() => this.changed());
  }

  override get texture(): Sheet {
    return this.page;
  }

  override get isLoaded(): boolean {
    return this.page.isFilled;
  }

  override addRef(): this {
    if (this.refCount === 0) this.page.addRef();
    return super.addRef();
  }

  override decRef(): this {
    if (this.refCount === 1) this.page.decRef();
    return super.decRef();
  }

  override destroy(): void {}
}

const sheets = pages.map((page) => new Sheet(page));
const frames = new Map<string, PackedFrame>();

function insets(sides: Sides = 0): Insets | null {
  return (sides && { left: sides[0], top: sides[1], right: sides[2], bottom: sides[3] }) || null;
}

function rect([x = 0, y = 0, width = 0, height = 0]: number[]): Rect {
  return { x, y, width, height };
}

/** The picture at once, its pixels perhaps still missing; undefined where there is none of that name. */
export function findPicture(path: string): PackedFrame | undefined {
  const known = frames.get(path);
  if (known || !Object.hasOwn(pictures, path)) return known;
  const [page, pixels, [width = 0, height = 0], trim, slice, bleed] = pictures[path]!;
  const place = {
    width,
    height,
    pixels: rect(pixels),
    trim: rect(trim),
    slice: insets(slice),
    bleed: insets(bleed),
  };
  const frame = new PackedFrame(path, place, sheets[page]!);
  frames.set(path, frame);
  return frame;
}

const names = { has: (path: string) => Object.hasOwn(pictures, path), paths: () => Object.keys(pictures) };

export const frameLoader: AssetLoader<SpriteFrame> = {
  ...names,
  async load(path) {
    const frame = findPicture(path)!;
    await frame.texture.fill();
    return frame;
  },
};

/** A texture of its own holds just the picture's visible pixels. */
export const textureLoader: AssetLoader<Texture2D> = {
  ...names,
  async load(path) {
    const { texture: page, pixels } = findPicture(path)!;
    await page.fill();
    const texture = new Texture2D(path, pixels);
    if (page.image) {
      const { x, y, width, height } = pixels;
      texture.image = new ImageAsset(path, await createImageBitmap(page.image.source, x, y, width, height));
    }
    return texture;
  },
};
