import {
  type Coat,
  cheek,
  eye,
  eyeClosed,
  eyeHappy,
  eyeOuch,
  fall,
  gleam,
  INK,
  laugh,
  sheetOf,
  skin,
  stroke,
} from '../creature.ts';
import { curve, type Spot } from '../land.ts';
import { COATS, type Colour } from './coats.ts';

const SHEET = { width: 420, height: 400, below: 50 };

/** A soft body with so many bumps along its edge. */
function fluffy(rx: number, ry: number, bumps: number, depth: number): string {
  const spots = Array.from({ length: bumps * 2 }, (_, i): Spot => {
    const angle = (i * Math.PI) / bumps - Math.PI / 2;
    const out = i % 2 ? 1 - depth : 1;
    return [rx * out * Math.cos(angle), -ry - 6 + ry * out * Math.sin(angle)];
  });
  return curve(spots, true);
}

/** A woolly body: one soft arc beside the other. */
function woolly(rx: number, ry: number, arcs: number): string {
  const spot = (i: number) => {
    const angle = (i * 2 * Math.PI) / arcs - Math.PI / 2;
    return `${(rx * Math.cos(angle)).toFixed(1)} ${(-ry - 9 + ry * Math.sin(angle)).toFixed(1)}`;
  };
  const r = ((Math.PI * (rx + ry)) / arcs) * 0.56;
  return `M${spot(0)} ${Array.from({ length: arcs }, (_, i) => `A${r} ${r} 0 0 1 ${spot(i + 1)}`).join(' ')} Z`;
}

const BODIES: Record<Colour, string> = {
  blue: 'M0 -176 C50 -176 78 -124 86 -72 C92 -22 62 -6 0 -6 C-62 -6 -92 -22 -86 -72 C-78 -124 -50 -176 0 -176 Z',
  green:
    'M0 -172 C46 -172 70 -140 72 -96 C74 -60 88 -50 88 -28 C88 -10 70 -4 56 -14 C42 -2 24 -2 14 -12 C4 -2 -18 -2 -26 -12 C-40 0 -62 -2 -68 -14 C-82 -8 -92 -20 -88 -34 C-84 -50 -74 -62 -72 -96 C-70 -140 -46 -172 0 -172 Z',
  pink: woolly(82, 74, 13),
  red: 'M0 -150 C34 -150 54 -146 72 -128 C96 -104 100 -66 94 -40 C88 -12 52 -6 0 -6 C-52 -6 -88 -12 -94 -40 C-100 -66 -96 -104 -72 -128 C-54 -146 -34 -150 0 -150 Z',
  yellow: fluffy(94, 86, 9, 0.16),
};

const horn = (x: number, y: number, turn: number, size = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M-13 8 C-16 -16 -6 -36 12 -46 C12 -30 20 -12 14 8 Z" fill="url(#horn)"/><path d="M-11 -6 Q0 -2 14 -6 M-7 -19 Q2 -15 13 -19" fill="none" stroke="#C9974E" stroke-width="3" stroke-linecap="round" opacity=".7"/></g>`;
const ivory = fall('horn', '#FFF6DC', '#F0CB8C');

/** What they have on their heads. */
const TOPS: Record<Colour, (coat: Coat) => string> = {
  blue: () =>
    `<defs>${ivory}</defs>${horn(-44, -150, -22)}<g transform="scale(-1 1)">${horn(-44, -150, -22)}</g>`,
  green: (coat) =>
    `<defs>${skin('ball', ['#FFF0B0', '#FFC53D', '#F2951E', ''])}</defs>${stroke('M-20 -164 Q-34 -190 -30 -208 M20 -164 Q34 -190 30 -208', 8, coat[2])}<circle cx="-30" cy="-214" r="14" fill="url(#ball)"/><circle cx="30" cy="-214" r="14" fill="url(#ball)"/>`,
  pink: (coat) =>
    `<defs>${skin('fur', coat)}</defs>${[-1, 1].map((side) => `<g transform="translate(${34 * side} -150) rotate(${13 * side})"><path d="M0 14 C-26 4 -26 -58 0 -74 C26 -58 26 4 0 14 Z" fill="url(#fur)"/><path d="M0 2 C-12 -6 -12 -44 0 -56 C12 -44 12 -6 0 2 Z" fill="#FF8DBE" fill-opacity=".75"/></g>`).join('')}`,
  red: () =>
    `<defs>${ivory}</defs>${horn(-66, -124, -46, 1.1)}<g transform="scale(-1 1)">${horn(-66, -124, -46, 1.1)}</g>`,
  yellow: (coat) =>
    `<defs>${fall('hair', coat[1], coat[3])}</defs><path d="M-34 -160 C-44 -184 -36 -202 -24 -208 C-20 -194 -14 -188 -8 -186 C-8 -206 2 -222 14 -226 C12 -208 18 -200 22 -194 C28 -204 38 -208 46 -206 C46 -186 40 -170 30 -160 Z" fill="url(#hair)" stroke="url(#hair)" stroke-width="6" stroke-linejoin="round"/>`,
};

const PATTERNS: Record<Colour, string> = {
  blue: '<circle cx="-58" cy="-40" r="8"/><circle cx="-66" cy="-62" r="5"/><circle cx="60" cy="-36" r="7"/><circle cx="68" cy="-58" r="5"/>',
  green:
    '<path d="M-70 -112 q10 6 20 0 M-72 -90 q10 6 18 0 M70 -112 q-10 6 -20 0 M72 -90 q-10 6 -18 0" fill="none" stroke-width="7" stroke-linecap="round"/>',
  pink: '',
  red: '<path d="M-92 -62 L-66 -54 L-92 -42 Z M92 -62 L66 -54 L92 -42 Z M-84 -88 L-66 -80 L-88 -72 Z M84 -88 L66 -80 L88 -72 Z"/>',
  yellow: '',
};

const look = (name: Colour, coat: Coat) => ({
  [`body-${name}`]: `<defs>${skin('skin', coat)}<clipPath id="whole"><path d="${BODIES[name]}"/></clipPath></defs><path d="${BODIES[name]}" fill="url(#skin)"/>
    <g clip-path="url(#whole)"><g fill="${coat[2]}" stroke="${coat[2]}" fill-opacity=".5" stroke-opacity=".5" stroke-width="0">${PATTERNS[name]}</g><ellipse cx="0" cy="-22" rx="46" ry="34" fill="#fff" fill-opacity=".42"/></g>
    ${gleam('M-52 -122 Q-42 -146 -18 -151', 10)}`,
  [`top-${name}`]: TOPS[name](coat),
  [`arm-${name}`]: `<defs>${skin('skin', coat)}</defs><path d="M-70 -84 C-92 -84 -112 -66 -112 -46 C-112 -34 -98 -30 -92 -38 C-86 -48 -78 -52 -68 -52 Z" fill="url(#skin)"/>${stroke('M-108 -42 l-5 7 M-99 -37 l-2 8', 4, '#FFF3D6')}`,
  [`foot-${name}`]: `<defs>${fall('skin', coat[1], coat[2])}</defs><path d="M-58 -10 C-58 -26 -18 -26 -18 -10 C-16 4 -22 6 -38 6 C-56 6 -62 4 -58 -10 Z" fill="url(#skin)"/><circle cx="-50" cy="1" r="4.5" fill="#FFF3D6"/><circle cx="-38" cy="3" r="4.5" fill="#FFF3D6"/><circle cx="-26" cy="1" r="4.5" fill="#FFF3D6"/>`,
});

const fang = (x: number, y: number) =>
  `<path d="M${x - 6} ${y} H${x + 6} L${x} ${y + 13} Z" fill="#fff" stroke="#fff" stroke-width="2" stroke-linejoin="round"/>`;

export const drawings: Record<string, string> = {
  ...Object.assign({}, ...(Object.keys(COATS) as Colour[]).map((name) => look(name, COATS[name]))),
  eye: eye(-29, -98, 21),
  'eye-closed': eyeClosed(-29, -98, 21),
  'eye-happy': eyeHappy(-29, -98, 21),
  'eye-ouch': eyeOuch(-29, -98, 21, 1),
  brow: stroke('M-50 -134 L-18 -122', 9, INK, 'opacity=".85"'),
  cheek: cheek(-56, -72, 15),
  mouth: `${stroke('M-20 -66 Q0 -52 20 -66', 6)}${fang(11, -60)}`,
  'mouth-open': `${laugh(0, -72, 27, 32, 5)}${fang(-12, -68)}${fang(12, -68)}`,
  'mouth-round': `<ellipse cx="0" cy="-58" rx="10" ry="11" fill="#9E2F35" stroke="${INK}" stroke-width="5"/>`,
  'mouth-sad': stroke('M-17 -54 Q0 -68 17 -54', 6),
  tongue: `${stroke('M-22 -68 Q0 -56 22 -68', 6)}<path d="M-4 -60 C-6 -40 16 -38 16 -62 Z" fill="#F57C74" stroke="${INK}" stroke-width="4.5" stroke-linejoin="round"/>`,
};

export default sheetOf(SHEET, drawings, 1.6);
