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

/** Filled in when a page starts; in headless runs it stays empty and nothing is drawn. */
export const display: { pixi: PixiClasses | null } = { pixi: null };
