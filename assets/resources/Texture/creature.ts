/** Shared strokes of the characters, so that all look like relatives of the mascot: light from the upper left, big eyes with two lights, rosy cheeks. */
import { svg } from './shapes.ts';

export const INK = '#2C3A2A';

/** A sheet on which every part of one character is drawn in its place. Its origin is the ground between the feet. */
export interface Sheet {
  width: number;
  height: number;
  /** How far the sheet reaches below the ground. */
  below: number;
}

/** One picture for each part, all on the same sheet; what is empty costs nothing. */
export function sheetOf(
  { width, height, below }: Sheet,
  drawings: Record<string, string>,
  scale = 1.8,
): Record<string, string> {
  const corner = `viewBox="${-width / 2} ${below - height}`;
  return Object.fromEntries(
    Object.entries(drawings).map(([name, body]) => [
      name,
      svg(width, height, body, { scale }).replace('viewBox="0 0', corner),
    ]),
  );
}

/** Colours from the light to the shadow, and that of lines upon it. */
export type Coat = readonly [light: string, face: string, shade: string, line: string];

/** A round thing lit from the upper left. */
export function skin(id: string, [light, face, shade]: Coat): string {
  return `<radialGradient id="${id}" cx=".36" cy=".26" r=".88"><stop offset="0" stop-color="${light}"/><stop offset=".5" stop-color="${face}"/><stop offset="1" stop-color="${shade}"/></radialGradient>`;
}

/** A flat thing, lighter above. */
export function fall(id: string, from: string, to: string): string {
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;
}

export function stroke(path: string, width = 6, colour = INK, more = ''): string {
  return `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
}

/** A big dark eye with two lights. */
export function eye(x: number, y: number, r: number, deep = '#1F2A1F', low = '#4A5B3A'): string {
  const k = r / 22.5;
  return `<defs>${fall('iris', deep, low)}</defs><ellipse cx="${x}" cy="${y}" rx="${18 * k}" ry="${r}" fill="url(#iris)"/>
    <circle cx="${x + 6.5 * k}" cy="${y - 9 * k}" r="${7.6 * k}" fill="#fff"/><circle cx="${x - 6 * k}" cy="${y + 9 * k}" r="${3.8 * k}" fill="#fff"/>`;
}

/** Asleep or blinking. */
export function eyeClosed(x: number, y: number, r: number): string {
  const k = r / 22.5;
  return stroke(`M${x - 16 * k} ${y + k} Q${x} ${y + 13 * k} ${x + 16 * k} ${y + k}`, Math.max(3.5, 7 * k));
}

/** Squeezed shut for joy. */
export function eyeHappy(x: number, y: number, r: number): string {
  const k = r / 22.5;
  return stroke(
    `M${x - 16 * k} ${y + 6 * k} Q${x} ${y - 16 * k} ${x + 16 * k} ${y + 6 * k}`,
    Math.max(3.5, 7.5 * k),
  );
}

/** Squeezed shut by a bump: > or <. */
export function eyeOuch(x: number, y: number, r: number, side: 1 | -1): string {
  const k = r / 22.5;
  return stroke(
    `M${x - 10 * k * side} ${y - 12 * k} L${x + 10 * k * side} ${y} L${x - 10 * k * side} ${y + 12 * k}`,
    Math.max(3.5, 7 * k),
  );
}

export function cheek(x: number, y: number, r: number, colour = '#FF9A8B'): string {
  return `<defs><radialGradient id="blush"><stop offset=".3" stop-color="${colour}" stop-opacity=".85"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs><ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.68}" fill="url(#blush)"/>`;
}

/** The gleam on the upper left of a round body. */
export function gleam(path: string, width: number): string {
  return stroke(path, width, '#fff', 'opacity=".55"');
}

/** An open mouth with its tongue, around a point on its upper lip. */
export function laugh(x: number, y: number, half: number, deep: number, line = 5): string {
  const shape = `M${x - half} ${y} Q${x} ${y + half * 0.2} ${x + half} ${y} Q${x + half * 0.88} ${y + deep} ${x} ${y + deep} Q${x - half * 0.88} ${y + deep} ${x - half} ${y} Z`;
  return `<defs><clipPath id="lips"><path d="${shape}"/></clipPath></defs><path d="${shape}" fill="#9E2F35"/><ellipse cx="${x}" cy="${y + deep}" rx="${half * 0.68}" ry="${deep * 0.4}" fill="#F57C74" clip-path="url(#lips)"/>${stroke(shape, line)}`;
}
