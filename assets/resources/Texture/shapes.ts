/** Shared pieces of the drawings: every panel, button and tile has the same light, rim, edge and shadow. */

export interface Tone {
  light: string;
  dark: string;
  /** The solid lower edge. */
  edge: string;
  /** Of signs drawn on it. */
  ink: string;
}

export const TONES = {
  cream: { light: '#FFFEFA', dark: '#FFF3DA', edge: '#E6C487', ink: '#6B4423' },
  white: { light: '#FFFFFF', dark: '#F6FBFD', edge: '#C9DFEA', ink: '#3E93BC' },
  green: { light: '#AEEA68', dark: '#58C23F', edge: '#3A9A33', ink: '#FFFFFF' },
  orange: { light: '#FFD06B', dark: '#FF9A2E', edge: '#DE7414', ink: '#FFFFFF' },
  blue: { light: '#8EDCF8', dark: '#42AFE3', edge: '#2B88BC', ink: '#FFFFFF' },
  red: { light: '#FF9E8C', dark: '#F0604F', edge: '#C6402F', ink: '#FFFFFF' },
  grey: { light: '#EEF3F6', dark: '#C3CFDA', edge: '#97A6B5', ink: '#FFFFFF' },
} satisfies Record<string, Tone>;

export interface SvgOptions {
  slice?: string;
  bleed?: string;
  scale?: number;
}

export function svg(width: number, height: number, body: string, options: SvgOptions = {}): string {
  const extra = Object.entries(options).map(([name, value]) => ` data-${name}="${value}"`);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"${extra.join('')}>${body}</svg>`;
}

/** A drawing without its frame, as a part of another one. */
export const inner = (drawing: string) => drawing.replace(/^<svg[^>]*>|<\/svg>$/g, '');
/** With the same on the other side. */
export const onBothSides = (drawing: string) =>
  `${inner(drawing)}<g transform="scale(-1 1)">${inner(drawing)}</g>`;
/** With a copy on its right, whose lights fall as on the first. */
export const beside = (drawing: string, apart: number) =>
  `${inner(drawing)}<g transform="translate(${apart} 0)">${inner(drawing)}</g>`;
/** One of several drawings over one another that name their colours alike. */
export const layer = (drawing: string, nth: number) => inner(drawing).replace(/id="|url\(#/g, `$&of${nth}-`);

/** A gradient from top to bottom; `stops` are colours, or colours with an opacity after a slash. */
export function fade(id: string, ...stops: string[]): string {
  const marks = stops.map((stop, i) => {
    const [colour, opacity = '1'] = stop.split('/');
    return `<stop offset="${i / (stops.length - 1)}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
  });
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${marks.join('')}</linearGradient>`;
}

export function blur(id: string, radius: number): string {
  return `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${radius}"/></filter>`;
}

export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  look: string,
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${look}/>`;
}

export interface Slab {
  width: number;
  height: number;
  radius: number;
  /** Height of the lower edge. */
  edge: number;
  /** Width of a white rim around the face. */
  rim?: number;
  /** Moved down onto its edge. */
  pressed?: boolean;
  /** A small gleam in the upper left corner, as on the mascot. */
  gleam?: boolean;
}

/** What the shadow of a slab needs around it. */
export const SHADOW = '6 16 26 16';

/** A thick rounded plate lit from above. */
export function slab(tone: Tone, { width, height, radius, edge, rim = 0, pressed, gleam }: Slab): string {
  const sunk = pressed ? edge - 3 : 0;
  const top = sunk;
  const face = height - edge;
  const inner = radius - rim;
  const parts = [
    `<defs>${fade('face', tone.light, tone.dark)}${fade('lit', '#fff/.95', '#fff/.25', '#fff/0')}${blur('soft', 7)}</defs>`,
    box(4, 14 + sunk / 2, width - 8, height - 12, radius, 'fill="#3B5A4A" opacity=".22" filter="url(#soft)"'),
    box(0, top, width, height - top, radius, `fill="${tone.edge}"`),
    rim ? box(0, top, width, face, radius, 'fill="#fff"') : '',
    box(rim, top + rim, width - 2 * rim, face - 2 * rim, inner, 'fill="url(#face)"'),
    box(
      rim + 2,
      top + rim + 2,
      width - 2 * rim - 4,
      face - 2 * rim - 4,
      inner - 2,
      'fill="none" stroke="url(#lit)" stroke-width="4"',
    ),
  ];
  if (gleam) {
    const [x, y, r] = [10, top + 10, radius - 10];
    parts.push(
      `<path d="M${x} ${y + r} Q${x} ${y} ${x + r} ${y}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".6"/>`,
    );
  }
  return parts.join('');
}
