import { Asset } from './Asset.ts';
import type { Texture2D } from './Texture2D.ts';

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Insets {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Where a picture lies on its texture and how large it is shown. All but `pixels` is in design units. */
export interface FramePlace {
  width: number;
  height: number;
  /** On the texture, in pixels. */
  pixels: Rect;
  trim: Rect;
  slice: Insets | null;
  bleed: Insets | null;
}

/**
 * A picture as sprites show it. Sizes are known at once; the pixels may arrive later (`onChange` tells).
 * Without a place of its own it shows its texture whole, one design unit a pixel.
 */
export class SpriteFrame extends Asset {
  private sheet: Texture2D | null = null;
  private forget: (() => void) | null = null;

  constructor(
    name = '',
    private readonly place: FramePlace | null = null,
  ) {
    super(name);
  }

  /** Size of the whole picture in design units, empty margins included, overhang (`bleed`) not. */
  get width(): number {
    return this.place?.width ?? this.sheet?.width ?? 0;
  }

  get height(): number {
    return this.place?.height ?? this.sheet?.height ?? 0;
  }

  /** The part that has pixels, measured from the picture's top left; it may reach beyond the picture's own box. */
  get trim(): Rect {
    return this.place?.trim ?? { x: 0, y: 0, width: this.width, height: this.height };
  }

  /** The same part on the texture, in pixels. */
  get pixels(): Rect {
    return this.place?.pixels ?? { x: 0, y: 0, width: this.width, height: this.height };
  }

  /** Widths of the edges that keep their size when the picture is stretched (nine-slice). */
  get slice(): Insets | null {
    return this.place?.slice ?? null;
  }

  /** How far a shadow or rim reaches beyond the picture's box on each side. */
  get bleed(): Insets | null {
    return this.place?.bleed ?? null;
  }

  get texture(): Texture2D | null {
    return this.sheet;
  }

  set texture(texture: Texture2D | null) {
    if (texture === this.sheet) return;
    texture?.addRef();
    this.forget?.();
    this.sheet?.decRef();
    this.sheet = texture;
    this.forget = texture?.onChange(() => this.changed()) ?? null;
    this.changed();
  }

  override destroy(): void {
    if (!this.isValid) return;
    this.forget?.();
    this.sheet?.decRef();
    this.sheet = null;
    super.destroy();
  }
}
