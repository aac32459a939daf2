import { svg } from './shapes.ts';
import { SHEET } from './sheet.ts';

export const INK = '#3A2A24';

/** One part; its drawing counts from where the character stands, y down. */
export function part(drawing: string, scale = 1.6): string {
  const { size, x, y } = SHEET;
  return svg(size, size, drawing, { scale }).replace('viewBox="0 0', `viewBox="${-x} ${-y}`);
}

export const line = (path: string, width = 6, colour = INK) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A soft round body's light from the upper left. */
export function skin(id: string, light: string, middle: string, dark: string): string {
  return `<radialGradient id="${id}" cx=".36" cy=".26" r=".88"><stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>`;
}

/** From top to bottom, along the whole shape. */
export function shaded(id: string, light: string, dark: string): string {
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`;
}

export const gleam = (path: string, width = 10, opacity = 0.6) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}" stroke-linecap="round" opacity="${opacity}"/>`;

function eye(x: number, y: number, r: number): string {
  return `<ellipse cx="${x}" cy="${y}" rx="${r * 0.8}" ry="${r}" fill="url(#iris)"/><circle cx="${x + r * 0.28}" cy="${y - r * 0.4}" r="${r * 0.34}" fill="#fff"/><circle cx="${x - r * 0.27}" cy="${y + r * 0.4}" r="${r * 0.17}" fill="#fff"/>`;
}

/** Both eyes, in every mood: `x` from the middle, radius `r`. */
export function eyes(middle: number, x: number, y: number, r: number): Record<string, string> {
  const both = (draw: (x: number) => string) => part(draw(middle - x) + draw(middle + x));
  const w = r * 0.85;
  return {
    eyes: part(
      `<defs>${shaded('iris', '#2A1E1C', '#5B4334')}</defs>${eye(middle - x, y, r)}${eye(middle + x, y, r)}`,
    ),
    'eyes-closed': both((x) => line(`M${x - w} ${y + 1} Q${x} ${y + r * 0.55} ${x + w} ${y + 1}`, r * 0.32)),
    'eyes-happy': both((x) =>
      line(`M${x - w} ${y + r * 0.3} Q${x} ${y - r * 0.9} ${x + w} ${y + r * 0.3}`, r * 0.34),
    ),
    /** Squeezed shut for a moment, as after a bump. */
    'eyes-oops': part(
      line(
        `M${middle - x - w * 0.7} ${y - r * 0.55} L${middle - x + w * 0.6} ${y} L${middle - x - w * 0.7} ${y + r * 0.55}`,
        r * 0.32,
      ) +
        line(
          `M${middle + x + w * 0.7} ${y - r * 0.55} L${middle + x - w * 0.6} ${y} L${middle + x + w * 0.7} ${y + r * 0.55}`,
          r * 0.32,
        ),
    ),
  };
}

export function cheeks(middle: number, x: number, y: number, r: number, colour = '#FF8D86'): string {
  const one = (x: number) => `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.68}" fill="url(#blush)"/>`;
  return part(
    `<defs><radialGradient id="blush"><stop offset=".3" stop-color="${colour}" stop-opacity=".85"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs>${one(middle - x)}${one(middle + x)}`,
  );
}

/** A mouth in every mood, about its middle; `w` is half its width. */
export function mouths(x: number, y: number, w: number, ink = INK): Record<string, string> {
  const thick = Math.max(4, w * 0.27);
  const laugh = `M${x - w * 1.15} ${y - w * 0.3} Q${x} ${y - w * 0.05} ${x + w * 1.15} ${y - w * 0.3} Q${x + w} ${y + w * 1.3} ${x} ${y + w * 1.3} Q${x - w} ${y + w * 1.3} ${x - w * 1.15} ${y - w * 0.3} Z`;
  return {
    mouth: part(line(`M${x - w} ${y} Q${x} ${y + w * 0.95} ${x + w} ${y}`, thick, ink)),
    'mouth-open': part(
      `<defs><clipPath id="lips"><path d="${laugh}"/></clipPath></defs><path d="${laugh}" fill="#9E2F35"/><ellipse cx="${x}" cy="${y + w * 1.25}" rx="${w * 0.8}" ry="${w * 0.6}" fill="#F57C74" clip-path="url(#lips)"/><path d="${laugh}" fill="none" stroke="${ink}" stroke-width="${thick}" stroke-linejoin="round"/>`,
    ),
    'mouth-round': part(
      `<ellipse cx="${x}" cy="${y + w * 0.4}" rx="${w * 0.42}" ry="${w * 0.5}" fill="#9E2F35" stroke="${ink}" stroke-width="${thick}"/>`,
    ),
    'mouth-wry': part(
      line(
        `M${x - w} ${y + w * 0.45} Q${x - w * 0.5} ${y - w * 0.2} ${x} ${y + w * 0.3} T${x + w} ${y + w * 0.25}`,
        thick,
        ink,
      ),
    ),
  };
}

/** On the ground below it. */
export function groundShadow(rx: number, ry: number, x = 0): string {
  return part(
    `<defs><radialGradient id="dark"><stop offset=".4" stop-color="#1E4A2E" stop-opacity=".34"/><stop offset="1" stop-color="#1E4A2E" stop-opacity="0"/></radialGradient></defs><ellipse cx="${x}" cy="0" rx="${rx}" ry="${ry}" fill="url(#dark)"/>`,
    0.6,
  );
}
