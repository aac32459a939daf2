/** What all badges are made of: a thick plate with a metal rim, a coloured face and one emblem, lit from the upper left. */
import { blur, svg } from '../shapes.ts';

export const SIZE = 240;
/** Where a badge that comes in several orders bears its number, from the picture's middle. */
export const SEAL = { x: 0, y: 84, radius: 31 };

/** The middle of the plate. */
const MIDDLE = { x: 120, y: 112 };

type Point = readonly [x: number, y: number];
/** The rim from its light to its shadow, and the plate's edge. */
export type Metal = readonly [light: string, middle: string, dark: string, edge: string];
/** The face in its middle and at its border, and the line around it. */
export type Face = readonly [light: string, dark: string, line: string];

export const GOLD: Metal = ['#FFF6B8', '#FFCF45', '#F0981B', '#B9650C'];
export const SILVER: Metal = ['#FFFFFF', '#C6D3E0', '#8698AC', '#5B6C80'];
export const BRONZE: Metal = ['#FFE0C2', '#DB8D55', '#A6572A', '#753614'];

const point = (radius: number, degrees: number): Point => [
  radius * Math.sin((degrees * Math.PI) / 180),
  -radius * Math.cos((degrees * Math.PI) / 180),
];
const round = (value: number) => Math.round(value * 10) / 10;

/** A closed line around the corners, each of them soft. */
export function soft(corners: readonly Point[], radius: number): string {
  const path = corners.map(([x, y], i) => {
    const toward = ([tx, ty]: Point) => {
      const far = Math.hypot(tx - x, ty - y);
      const part = Math.min(radius, far / 2) / far;
      return `${round(x + (tx - x) * part)} ${round(y + (ty - y) * part)}`;
    };
    const [before, after] = [corners.at(i - 1)!, corners[(i + 1) % corners.length]!];
    return `${i ? 'L' : 'M'}${toward(before)} Q${round(x)} ${round(y)} ${toward(after)}`;
  });
  return `${path.join(' ')} Z`;
}

/** Equal sides; the first corner is on top unless turned. */
export const polygon = (sides: number, radius: number, corner: number, turn = 0) =>
  soft(
    Array.from({ length: sides }, (_, i) => point(radius, (360 * i) / sides + turn)),
    corner,
  );

export const star = (rays: number, outer: number, inner: number, corner: number, turn = 0) =>
  soft(
    Array.from({ length: rays * 2 }, (_, i) => point(i % 2 ? inner : outer, (180 * i) / rays + turn)),
    corner,
  );

/** Round with so many bows, like a flower or a cookie. */
export function bows(count: number, radius: number, depth: number): string {
  const at = (i: number) =>
    point(radius, (360 * (i + 0.5)) / count)
      .map(round)
      .join(' ');
  const bow = round(2 * radius * Math.sin(Math.PI / count) * depth);
  return `M${at(-1)} ${Array.from({ length: count }, (_, i) => `A${bow} ${bow} 0 0 1 ${at(i)}`).join(' ')} Z`;
}

export const disc = (radius: number) => `M0 ${-radius} A${radius} ${radius} 0 1 1 -.1 ${-radius} Z`;

export const SHIELD =
  'M0 -88 C22 -74 48 -70 76 -72 Q84 -72 84 -62 V-14 C84 36 46 72 6 88 Q0 90 -6 88 C-46 72 -84 36 -84 -14 V-62 Q-84 -72 -76 -72 C-48 -70 -22 -74 0 -88 Z';

/** Two ends of a ribbon that hang out below. */
export const ribbon = (light: string, dark: string) => {
  const end = 'M-12 38 L-62 34 L-84 112 L-57 104 L-42 124 L-8 62 Z';
  const fold = `<path d="${end}" fill="${light}" stroke="${light}" stroke-width="5" stroke-linejoin="round"/><path d="M-66 50 L-50 54 L-68 106 L-82 110 Z" fill="${dark}" opacity=".5"/>`;
  return `${fold}<g transform="scale(-1 1)">${fold}</g>`;
};

/** A pair of wings, spread upwards. */
export function wings(light: string, dark: string, size = 1): string {
  const feather = (turn: number, length: number) =>
    `<path d="M0 -15 C${length * 0.4} -26 ${length * 0.9} -20 ${length} 2 C${length * 0.85} 15 ${length * 0.4} 18 0 15 Z" transform="translate(30 8) rotate(${turn})" fill="url(#wing)" stroke="${dark}" stroke-width="2.500" stroke-linejoin="round"/>`;
  const wing = [28, 10, -8, -25, -42].map((turn, i) => feather(turn, 64 + i * 9)).join('');
  return `<defs><linearGradient id="wing"><stop offset=".3" stop-color="${dark}"/><stop offset=".8" stop-color="${light}"/></linearGradient></defs><g transform="scale(${size})">${wing}<g transform="scale(-1 1)">${wing}</g></g>`;
}

/** Two branches that embrace the plate from below. */
export function laurel(light: string, dark: string, radius = 98): string {
  const leaf = (degrees: number, aside: number, size: number, colour: string) => {
    const [x, y] = point(radius, degrees);
    return `<path d="M0 4 C-12 -4 -12 -20 0 -31 C12 -20 12 -4 0 4 Z" transform="translate(${round(x)} ${round(y)}) rotate(${degrees - 90 + aside}) scale(${size})" fill="${colour}"/>`;
  };
  const branch = Array.from({ length: 7 }, (_, i) => {
    const degrees = 166 - i * 18;
    const size = 0.98 - i * 0.05;
    return leaf(degrees, -36, size, dark) + leaf(degrees - 5, 42, size * 0.86, light);
  }).join('');
  const [[ax, ay], [bx, by]] = [point(radius, 172), point(radius, 56)];
  const stem = `<path d="M${round(ax)} ${round(ay)} A${radius} ${radius} 0 0 0 ${round(bx)} ${round(by)}" fill="none" stroke="${dark}" stroke-width="5" stroke-linecap="round"/>`;
  return `${stem}${branch}<g transform="scale(-1 1)">${stem}${branch}</g>`;
}

/** Beams all around. */
export const beams = (colour: string, count: number, outer: number, inner = outer * 0.8) =>
  `<path d="${star(count, outer, inner, 7)}" fill="${colour}"/>`;

export const emoji = (name: string, size: number, x = 0, y = 0) =>
  `<emoji name="${name}" x="${x - size / 2}" y="${y - size / 2}" size="${size}"/>`;

interface Medal {
  outline: string;
  face: Face;
  metal?: Metal;
  /** In the middle, on the face. */
  emblem: string;
  behind?: string;
  front?: string;
  /** A plate for the order's number. */
  seal?: boolean;
  /** Of the plate with its emblem; what is behind and in front keeps its own. */
  scale?: number;
  y?: number;
}

const RAYS = Array.from(
  { length: 10 },
  (_, i) => `<path d="M0 0 L-13 -130 H13 Z" transform="rotate(${i * 36 + 12})"/>`,
).join('');

const seal = `<g transform="translate(${SEAL.x} ${SEAL.y + SIZE / 2 - MIDDLE.y})"><circle cy="4" r="${SEAL.radius}" fill="#A9590A"/><circle r="${SEAL.radius}" fill="url(#rim)"/><circle r="${SEAL.radius - 6}" fill="#FFFBEF"/></g>`;

export function medal({
  outline,
  face,
  metal = GOLD,
  emblem,
  behind = '',
  front = '',
  ...rest
}: Medal): string {
  const [light, middle, dark, edge] = metal;
  const { scale = 1, y = 0 } = rest;
  const shape = (size: number, look: string, down = 0) =>
    `<path d="${outline}" transform="translate(0 ${down}) scale(${size})" ${look}/>`;
  return svg(
    SIZE,
    SIZE,
    `<defs><linearGradient id="rim" gradientUnits="userSpaceOnUse" x1="-40" y1="-90" x2="40" y2="90"><stop stop-color="${light}"/><stop offset=".45" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
     <radialGradient id="face" gradientUnits="userSpaceOnUse" cx="-20" cy="-34" r="112"><stop offset=".1" stop-color="${face[0]}"/><stop offset="1" stop-color="${face[1]}"/></radialGradient>
     <radialGradient id="halo"><stop stop-color="#fff" stop-opacity=".75"/><stop offset=".5" stop-color="#fff" stop-opacity=".4"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
     <linearGradient id="lit" gradientUnits="userSpaceOnUse" x1="-50" y1="-80" x2="30" y2="50"><stop stop-color="#fff" stop-opacity=".95"/><stop offset=".6" stop-color="#fff" stop-opacity="0"/></linearGradient>
     <clipPath id="inside"><path d="${outline}" transform="scale(.8)"/></clipPath>${blur('soft', 5)}</defs>
     <g transform="translate(${MIDDLE.x} ${MIDDLE.y})">
     ${behind}<g transform="translate(0 ${y}) scale(${scale})">${shape(1, 'fill="#2E3F52" opacity=".32" filter="url(#soft)"', 12)}
     ${shape(1, `fill="${edge}"`, 7)}${shape(1, 'fill="url(#rim)"')}${shape(0.955, 'fill="none" stroke="url(#lit)" stroke-width="4.500"')}
     ${shape(0.83, `fill="${face[2]}"`, -0.5)}${shape(0.8, 'fill="url(#face)"', 1.5)}<g clip-path="url(#inside)" fill="#fff" fill-opacity=".13">${RAYS}</g>
     <circle r="66" fill="url(#halo)"/>${emblem}</g>${rest.seal ? seal : ''}${front}</g>`,
    { scale: 1.8 },
  );
}
