import type { Insets, Rect } from '../../engine/assets/SpriteFrame.ts';

/** One picture as its source describes it; sizes in design units. */
export interface PictureSource {
  /** In the resources bundle, without extension: "Texture/ui/panel". */
  path: string;
  /** Changes whenever the drawn pixels would. */
  key: string;
  svg(): string;
  width: number;
  height: number;
  slice: Insets | null;
  bleed: Insets | null;
  /** Pixels per design unit. */
  scale: number;
}

/** A picture's pixels, cut to what is visible. */
export interface Drawing {
  source: PictureSource;
  rgba: Buffer;
  width: number;
  height: number;
  trim: Rect;
}

/** Says what is wrong with a picture, by its path. */
export type Report = (problem: string) => void;
