import { ImageAsset, SpriteFrame, Texture2D } from './assets/index.ts';
import { director } from './core/director.ts';
import type { Rect } from './core/geometry.ts';
import { display } from './display.ts';

/** A picture of what stands in a box of the world now, as sharp as the screen; null where nothing is drawn. */
export function captureScreen({ x, y, width, height }: Rect): SpriteFrame | null {
  const { canvas, render } = display;
  if (!canvas || !render) return null;
  const scale = canvas.width / director.width;
  const image = document.createElement('canvas');
  image.width = Math.max(1, Math.round(width * scale));
  image.height = Math.max(1, Math.round(height * scale));
  // The screen's canvas keeps its pixels only until the page goes on.
  render();
  const top = director.height + director.beyond.top - y - height;
  image.getContext('2d')!.drawImage(canvas, -x * scale, -top * scale);

  const frame = new SpriteFrame('', {
    width,
    height,
    pixels: { x: 0, y: 0, width: image.width, height: image.height },
    trim: { x: 0, y: 0, width, height },
    slice: null,
    bleed: null,
  });
  const texture = new Texture2D();
  texture.image = new ImageAsset('', image);
  frame.texture = texture;
  return frame;
}
