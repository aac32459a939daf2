import { bendOf, roadAt as road, STEP } from './road.ts';
import { svg } from './shapes.ts';

/** Shared strokes of the map's lands. The light comes from the upper left everywhere: shadows fall to the right. */

/** A land is as wide as a tablet shows it; a phone shows its middle. It repeats after six levels, two bands of three. */
export const WIDTH = 1068;
export const MIDDLE = WIDTH / 2;
export const BAND = 3 * STEP;
export const TILE = 2 * BAND;

export type Spot = readonly [x: number, y: number];

/** The same every time. */
export function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 1664525 + 1013904223) % 4294967296;
    return state / 4294967296;
  };
}

const n = (value: number) => Math.round(value * 10) / 10;

/** A smooth line through spots; closed ones come back to the first. */
export function curve(spots: readonly Spot[], closed = false): string {
  const count = spots.length;
  const at = (i: number): Spot =>
    closed ? spots[((i % count) + count) % count]! : spots[Math.max(0, Math.min(count - 1, i))]!;
  let path = `M${n(at(0)[0])} ${n(at(0)[1])}`;
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    path += ` C${n(b[0] + (c[0] - a[0]) / 6)} ${n(b[1] + (c[1] - a[1]) / 6)} ${n(c[0] - (d[0] - b[0]) / 6)} ${n(c[1] - (d[1] - b[1]) / 6)} ${n(c[0])} ${n(c[1])}`;
  }
  return closed ? `${path} Z` : path;
}

/** Places of the levels on the drawing, whose y points down; also beyond both ends. */
export function levelSpot(i: number): Spot {
  return [MIDDLE + bendOf(i), TILE - (i + 0.5) * STEP];
}

/** The road's middle at a height counted in levels from the lower edge, and the degrees by which it leans to the right. */
export function roadAt(level: number): { x: number; y: number; lean: number } {
  const { x, slope } = road(level - 0.5);
  return { x: MIDDLE + x, y: TILE - level * STEP, lean: (Math.atan2(slope, STEP) * 180) / Math.PI };
}

export const roadLine = curve(Array.from({ length: 14 }, (_, i) => levelSpot(i - 4)));

export const soften = (id: string, radius: number) =>
  `<filter id="${id}" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="${radius}"/></filter>`;

/** Paints a thing as its own shadow in one colour. */
export function shade(id: string, colour: string, opacity: number, radius: number): string {
  const [r, g, b] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255);
  return `<filter id="${id}" x="-60%" y="-60%" width="220%" height="220%" color-interpolation-filters="sRGB"><feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 0 0 0 ${opacity} 0"/><feGaussianBlur stdDeviation="${radius}"/></filter>`;
}

/**
 * A bank of clouds along the horizon: round above, thinning into haze below, so that the road comes out of it.
 * Colours: its light, and the shade that it throws on what is behind.
 */
export function clouds(y: number, foot: number, seed: number, light: string, dark: string): string {
  const roll = dice(seed);
  const circles: string[] = [];
  for (let x = -40; x < WIDTH + 60; ) {
    const r = 34 + roll() * 46;
    const cy = y + roll() * 16 + (r < 55 ? 10 : 0);
    circles.push(
      `M${n(x - r)} ${n(cy)} a${n(r)} ${n(r)} 0 1 1 ${n(2 * r)} 0 a${n(r)} ${n(r)} 0 1 1 ${n(-2 * r)} 0 Z`,
    );
    x += r * (0.78 + roll() * 0.34);
  }
  const id = `bank${seed}`;
  // One path, so that what is half transparent does not add up.
  const path = `${circles.join(' ')} M-40 ${y} H${WIDTH + 40} V${foot} H-40 Z`;
  const fill = (name: string, colour: string, opacity: number) =>
    `<linearGradient id="${name}" gradientUnits="userSpaceOnUse" x1="0" y1="${y - 40}" x2="0" y2="${foot}"><stop stop-color="${colour}" stop-opacity="${opacity}"/><stop offset=".3" stop-color="${colour}" stop-opacity="${opacity}"/><stop offset=".65" stop-color="${colour}" stop-opacity="${opacity * 0.5}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></linearGradient>`;
  return `${fill(id, light, 1)}${fill(`${id}d`, dark, 0.8)}<path d="${path}" fill="url(#${id}d)" transform="translate(9 -7)"/><path d="${path}" fill="url(#${id})"/>`;
}

let glows = 0;

/** A soft round patch of light or shade. */
export function glow(x: number, y: number, rx: number, ry: number, colour: string, opacity: number): string {
  const id = `glow${glows++}`;
  return `<radialGradient id="${id}"><stop stop-color="${colour}" stop-opacity="${opacity}"/><stop offset=".5" stop-color="${colour}" stop-opacity="${opacity * 0.55}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient><ellipse cx="${n(x)}" cy="${n(y)}" rx="${rx}" ry="${ry}" fill="url(#${id})"/>`;
}

/** Lies on the ground: `together` puts it below everything that stands. */
export const flat = (body: string) => `<!--flat-->${body}<!--/flat-->`;

/** Things that stand together throw their shadows on the ground, not on each other. */
export function together(...things: string[]): string {
  const all = things.join('');
  const lying = [...all.matchAll(/<!--flat-->(.*?)<!--\/flat-->/gs)].map((found) => found[1]);
  return lying.join('') + all.replace(/<!--flat-->.*?<!--\/flat-->/gs, '');
}

/** Things elsewhere or in another size, with their shadows still on the ground. */
export function placed(transform: string, body: string): string {
  const wrap = (inner: string) => `<g transform="${transform}">${inner}</g>`;
  const lying = [...body.matchAll(/<!--flat-->(.*?)<!--\/flat-->/gs)].map((found) => found[1]!);
  return flat(wrap(lying.join(''))) + wrap(body.replace(/<!--flat-->.*?<!--\/flat-->/gs, ''));
}

export interface Thing {
  name: string;
  /** Middle of its foot. */
  x: number;
  y: number;
  size: number;
  flip?: boolean;
  turn?: number;
  /** Part of its height that is sunk into the ground or water, cut off. */
  sunk?: number;
  /** Hangs or flies: no shadow at its foot. */
  free?: boolean;
}

let clips = 0;

/** An emoji with the shadow that it throws on the ground. */
export function thing({ name, x, y, size, flip, turn = 0, sunk = 0, free }: Thing): string {
  // The pictures leave about a thirtieth free at their foot.
  const foot = size * (0.97 - sunk);
  const picture = `<g transform="${flip ? 'scale(-1 1) ' : ''}rotate(${turn})"><emoji name="${name}" x="${-size / 2}" y="${-foot}" size="${size}"/></g>`;
  const clip = sunk ? `clip${clips++}` : '';
  const cut = sunk
    ? `<clipPath id="${clip}"><rect x="${-size}" y="${-2 * size}" width="${2 * size}" height="${2 * size}"/></clipPath>`
    : '';
  const body = sunk ? `${cut}<g clip-path="url(#${clip})">${picture}</g>` : picture;
  // What swims stands in a ring of its own.
  const ring = sunk
    ? `<ellipse rx="${n(size * 0.46)}" ry="${n(size * 0.085)}" fill="#fff" fill-opacity=".55"/><ellipse cy="${n(size * 0.012)}" rx="${n(size * 0.4)}" ry="${n(size * 0.06)}" fill="#2F8FC4" fill-opacity=".45"/>`
    : '';
  const shadow =
    sunk || free
      ? ring
      : `<g transform="matrix(1 0 -0.62 0.34 0 0)" filter="url(#cast)">${body}</g><ellipse cx="${size * 0.03}" cy="${-size * 0.01}" rx="${size * 0.36}" ry="${size * 0.06}" fill="url(#touch)"/>`;
  const place = `translate(${n(x)} ${n(y)})`;
  return `${flat(`<g transform="${place}">${shadow}</g>`)}<g transform="${place}">${body}</g>`;
}

/** Looks out of its cave: the opponent in a side battle. */
export const creature = (name: string, size: number, shadow: string) =>
  svg(180, 170, `<defs>${thingDefs(shadow)}</defs>${thing({ name, x: 84, y: 160, size })}`, {
    bleed: '0 64 0 0',
  });

/** What `thing` needs in the drawing's `defs`; the colour is that of the land's shadows. */
export const thingDefs = (colour: string, opacity = 0.3) =>
  `${shade('cast', colour, opacity, 2.5)}<radialGradient id="touch"><stop offset=".2" stop-color="${colour}" stop-opacity=".5"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`;

export interface Leaves {
  light: string;
  middle: string;
  dark: string;
}

export const SUMMER: Leaves = { light: '#A4E069', middle: '#62BC50', dark: '#3A964C' };

/** What trees and bushes of one colour need in the drawing's `defs`. */
export const leafDefs = (id: string, { light, middle, dark }: Leaves) =>
  `<radialGradient id="${id}" cx=".34" cy=".24" r=".86"><stop stop-color="${light}"/><stop offset=".46" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
   <linearGradient id="${id}s" x1="0" y1="0" x2="1" y2=".25"><stop stop-color="${light}"/><stop offset=".42" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
   <linearGradient id="${id}t" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#B9794F"/><stop offset="1" stop-color="#6E3F33"/></linearGradient>`;

function puffs(id: string, size: number, list: readonly (readonly [number, number, number])[]): string {
  return list
    .map(
      ([x, y, r]) =>
        `<circle cx="${n(x * size)}" cy="${n(y * size)}" r="${n(r * size)}" fill="url(#${id})"/>`,
    )
    .join('');
}

/** Grown things are drawn, not emoji: those would vanish in the grass. */
function plant(x: number, y: number, size: number, body: string, silhouette: string): string {
  const place = `translate(${n(x)} ${n(y)})`;
  return `${flat(`<g transform="${place}"><g transform="matrix(1 0 -0.62 0.34 0 0)" filter="url(#cast)">${silhouette}</g><ellipse cx="${n(size * 0.04)}" cy="0" rx="${n(size * 0.34)}" ry="${n(size * 0.07)}" fill="url(#touch)"/></g>`)}<g transform="${place}">${body}</g>`;
}

export function tree(id: string, x: number, y: number, size: number): string {
  const trunk = `<path d="M${n(-size * 0.07)} 0 V${n(-size * 0.4)} H${n(size * 0.07)} V0 Q0 ${n(size * 0.03)} ${n(-size * 0.07)} 0 Z" fill="url(#${id}t)"/>`;
  const crown = puffs(id, size, [
    [0.2, -0.46, 0.2],
    [-0.2, -0.46, 0.21],
    [0.02, -0.42, 0.2],
    [0.13, -0.66, 0.2],
    [-0.13, -0.68, 0.2],
    [0, -0.84, 0.16],
  ]);
  return plant(x, y, size, trunk + crown, trunk + crown);
}

export function pine(id: string, x: number, y: number, size: number, snow = ''): string {
  const trunk = `<path d="M${n(-size * 0.06)} 0 V${n(-size * 0.2)} H${n(size * 0.06)} V0 Q0 ${n(size * 0.025)} ${n(-size * 0.06)} 0 Z" fill="url(#${id}t)"/>`;
  const tiers = [
    [-0.13, 0.35, 0.42],
    [-0.38, 0.28, 0.36],
    [-0.61, 0.2, 0.34],
  ] as const;
  const tier = (foot: number, half: number, high: number, fill: string, shrink = 1) => {
    const [w, h, f] = [
      half * size * shrink,
      high * size * (shrink < 1 ? 0.72 : 1),
      foot * size - (shrink < 1 ? high * size * 0.28 : 0),
    ];
    return `<path d="M${n(-w)} ${n(f)} Q0 ${n(f + w * 0.34)} ${n(w)} ${n(f)} Q${n(w * 1.06)} ${n(f - h * 0.1)} ${n(w * 0.88)} ${n(f - h * 0.22)} L${n(w * 0.16)} ${n(f - h * 0.94)} Q0 ${n(f - h * 1.08)} ${n(-w * 0.16)} ${n(f - h * 0.94)} L${n(-w * 0.88)} ${n(f - h * 0.22)} Q${n(-w * 1.06)} ${n(f - h * 0.1)} ${n(-w)} ${n(f)} Z" fill="${fill}"/>`;
  };
  const crown = tiers
    .map(
      ([foot, half, high]) =>
        tier(foot, half, high, `url(#${id}s)`) + (snow ? tier(foot, half, high, snow, 0.72) : ''),
    )
    .join('');
  return plant(x, y, size, trunk + crown, trunk + crown);
}

export function bush(id: string, x: number, y: number, size: number): string {
  const body = puffs(id, size, [
    [-0.56, -0.26, 0.36],
    [0.52, -0.26, 0.38],
    [0.02, -0.46, 0.5],
    [-0.14, -0.22, 0.4],
    [0.24, -0.2, 0.36],
  ]);
  return plant(x, y, size * 2, body, body);
}
