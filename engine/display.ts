import type * as Pixi from 'pixi.js';

/** The PixiJS classes that nodes and widgets draw with. */
export type PixiClasses = Pick<
  typeof Pixi,
  | 'Container'
  | 'Sprite'
  | 'NineSliceSprite'
  | 'TilingSprite'
  | 'Text'
  | 'BitmapText'
  | 'ColorMatrixFilter'
  | 'Graphics'
  | 'ImageSource'
  | 'Texture'
  | 'Rectangle'
>;

export const display = {
  /** Filled in when a page starts; in headless runs it stays empty and nothing is drawn. */
  pixi: null as PixiClasses | null,
  /** The page's element that everything is drawn on. */
  canvas: null as HTMLCanvasElement | null,
  /** Draws the screen now, outside the usual frames. */
  render: null as (() => void) | null,
  /** Device pixels per design unit, in which texts are drawn. */
  textResolution: 1,
};
