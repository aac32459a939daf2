import type { ImageSource, NineSliceSprite, Texture } from 'pixi.js';
import type { Insets, Rect, SpriteFrame, Texture2D } from '../assets/index.ts';
import { display } from '../display.ts';

const NONE: Insets = { left: 0, top: 0, right: 0, bottom: 0 };

const sources = new WeakMap<Texture2D, ImageSource>();
const textures = new WeakMap<SpriteFrame, Texture>();

/** One upload for all frames of an atlas page; it goes with the page's image. */
function sourceOf(sheet: Texture2D | null) {
  const pixi = display.pixi!;
  const image = sheet?.image?.source;
  if (!sheet || !image) return pixi.Texture.EMPTY.source;
  const known = sources.get(sheet);
  if (known?.resource === image) return known;
  const source = new pixi.ImageSource({ resource: image, autoGenerateMipmaps: true });
  sources.set(sheet, source);
  const forget = sheet.onChange(() => {
    if (sheet.image?.source === image) return;
    forget();
    if (sources.get(sheet) === source) sources.delete(sheet);
    display.outdated.push(source);
  });
  return source;
}

function copy(target: Rect, { x, y, width, height }: Rect): void {
  Object.assign(target, { x, y, width, height });
}

/** Gives the texture the frame's present pixels and sizes; whatever shows it is told by PixiJS. */
function follow(texture: Texture, frame: SpriteFrame): void {
  copy(texture.frame, frame.pixels);
  copy(texture.orig, { x: 0, y: 0, width: frame.width, height: frame.height });
  copy(texture.trim!, frame.trim);
  texture.source = sourceOf(frame.texture);
  texture.update();
}

/**
 * The frame as PixiJS shows it, in design units; only where there is a display. Whoever shows it keeps the frame
 * (`addRef`), which also fetches the pixels, and draws anew when they arrive (`frame.onChange`): PixiJS would tell
 * its sprites itself, but keeps every destroyed one in memory for that.
 */
export function textureOf(frame: SpriteFrame): Texture {
  const known = textures.get(frame);
  if (known) return known;
  const { Rectangle, Texture } = display.pixi!;
  const texture = new Texture({
    source: Texture.EMPTY.source,
    frame: new Rectangle(),
    orig: new Rectangle(),
    trim: new Rectangle(),
  });
  textures.set(frame, texture);
  follow(texture, frame);
  frame.onChange(() => {
    follow(texture, frame);
    // Else the empty picture, which it now shows, would remember it for ever.
    if (!frame.isValid) texture.destroy();
  });
  return texture;
}

/** The middle of the picture, as large as a box of these proportions allows, drawn in the box's size. */
export function partOf(frame: SpriteFrame, width: number, height: number): Texture {
  const { Rectangle, Texture } = display.pixi!;
  const { x, y, width: across, height: down } = frame.pixels;
  const scale = Math.max(width / across, height / down) || 1;
  const part = { width: width / scale || across, height: height / scale || down };
  return new Texture({
    source: textureOf(frame).source,
    frame: new Rectangle(
      x + (across - part.width) / 2,
      y + (down - part.height) / 2,
      part.width,
      part.height,
    ),
    orig: new Rectangle(0, 0, width, height),
  });
}

/** Stretches a nine-slice picture over a box whose top left is the view's origin; shadows reach beyond the box. */
export function stretch(view: NineSliceSprite, frame: SpriteFrame, width: number, height: number): void {
  const slice = frame.slice ?? NONE;
  const bleed = frame.bleed ?? NONE;
  view.texture = textureOf(frame);
  view.leftWidth = slice.left + bleed.left;
  view.topHeight = slice.top + bleed.top;
  view.rightWidth = slice.right + bleed.right;
  view.bottomHeight = slice.bottom + bleed.bottom;
  view.setSize(width + bleed.left + bleed.right, height + bleed.top + bleed.bottom);
  view.pivot.set(bleed.left, bleed.top);
}
