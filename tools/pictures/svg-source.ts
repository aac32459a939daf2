import type { Insets } from '../../engine/assets/SpriteFrame.ts';
import { emojiVersion, insertEmoji } from './emoji.ts';
import type { PictureSource } from './picture.ts';

const PIXELS_PER_UNIT = 1.5;

function attribute(root: string, name: string): string | undefined {
  return new RegExp(`\\s${name}="([^"]*)"`).exec(root)?.[1];
}

/** "top right bottom left", shortened as in CSS. */
function insets(text: string | undefined): Insets | null {
  if (text === undefined) return null;
  const [top = 0, right = top, bottom = top, left = right] = text.trim().split(/\s+/).map(Number);
  return { top, right, bottom, left };
}

/**
 * Reads a drawing whose `viewBox` is the picture's box. Optional on the root: `width` and `height` where the size
 * on screen differs from the view box, `data-slice` for edges that do not stretch, `data-bleed` for what is drawn
 * outside the box (shadows), and `data-scale` for the pixels per design unit.
 */
export function svgSource(path: string, svg: string): PictureSource {
  const root = /<svg\b[^>]*>/.exec(svg)?.[0];
  const box = attribute(root ?? '', 'viewBox')
    ?.trim()
    .split(/\s+/)
    .map(Number);
  if (!root || box?.length !== 4 || box.some(Number.isNaN))
    throw new Error(`${path}: the drawing has no viewBox`);
  const [x, y, boxWidth, boxHeight] = box as [number, number, number, number];
  const width = Number(attribute(root, 'width') ?? boxWidth);
  const height = Number(attribute(root, 'height') ?? boxHeight);
  const bleed = insets(attribute(root, 'data-bleed'));
  const scale = Number(attribute(root, 'data-scale') ?? PIXELS_PER_UNIT);

  const { left, top, right, bottom } = bleed ?? { left: 0, top: 0, right: 0, bottom: 0 };
  const unit = boxWidth / width;
  const drawn = [left + width + right, top + height + bottom] as const;
  const view = [x - left * unit, y - top * unit, drawn[0] * unit, drawn[1] * unit].join(' ');
  const whole = `<svg xmlns="http://www.w3.org/2000/svg" width="${drawn[0]}" height="${drawn[1]}" viewBox="${view}">`;
  return {
    path,
    key: svg.includes('<emoji') ? `${emojiVersion} ${svg}` : svg,
    svg: () => insertEmoji(svg.replace(root, whole)),
    width,
    height,
    slice: insets(attribute(root, 'data-slice')),
    bleed,
    scale,
  };
}
