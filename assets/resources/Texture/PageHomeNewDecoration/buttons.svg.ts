import { blur, svg } from '../shapes.ts';

const WIDTH = 168;
const HEIGHT = 156;

interface Disc {
  light: string;
  middle: string;
  dark: string;
  edge: string;
  rim?: string;
}

const GREEN: Disc = { light: '#CFF58A', middle: '#86DB52', dark: '#4DB63E', edge: '#318A33' };
const ORANGE: Disc = { light: '#FFE58A', middle: '#FFBE45', dark: '#FF9022', edge: '#D5670B' };
const GREY: Disc = { light: '#F4F8FB', middle: '#D9E3EC', dark: '#BBC9D7', edge: '#93A4B6', rim: '#F7FAFC' };

const STAR = 'M0 -13 L4.3 -5 13 -3.8 6.6 2.6 8.2 11.5 0 7.2 -8.2 11.5 -6.6 2.6 -13 -3.8 -4.3 -5 Z';
const STARS = [
  { x: 45, y: 76, size: 43, turn: -12 },
  { x: 84, y: 59, size: 52, turn: 0 },
  { x: 123, y: 76, size: 43, turn: 12 },
];

function stars(lit: number): string {
  return STARS.map(({ x, y, size, turn }, i) => {
    const place = `translate(${x} ${y}) rotate(${turn}) scale(${size / 32})`;
    if (i >= lit)
      return `<g transform="${place}"><path d="${STAR}" fill="#B85608" fill-opacity=".32" stroke="#B85608" stroke-opacity=".32" stroke-width="3" stroke-linejoin="round"/></g>`;
    return `<g transform="${place}" stroke-linejoin="round"><path d="${STAR}" fill="#C96F08" stroke="#C96F08" stroke-width="6.5" transform="translate(.6 2.4)"/><path d="${STAR}" fill="url(#gold)" stroke="url(#gold)" stroke-width="5.5"/><path d="M-8 -4.5 Q-4.5 -4.6 -2.6 -8.5" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-opacity=".9"/></g>`;
  }).join('');
}

/** What can still be earned here stands on the rim; a finished level has its stars on the face. */
const CROWN = [
  { x: 36, y: 24, size: 38, turn: -22 },
  { x: 84, y: 7, size: 44, turn: 0 },
  { x: 132, y: 24, size: 38, turn: 22 },
];

function crown(lit: number): string {
  return CROWN.map(({ x, y, size, turn }, i) => {
    const place = `translate(${x} ${y}) rotate(${turn}) scale(${size / 32})`;
    const star = (colour: string, width: number, more = '') =>
      `<path d="${STAR}" fill="${colour}" stroke="${colour}" stroke-width="${width}" ${more}/>`;
    const face =
      i < lit
        ? `${star('#C96F08', 6.5, 'transform="translate(.6 2.2)"')}${star('url(#gold)', 5.5)}<path d="M-8 -4.5 Q-4.5 -4.6 -2.6 -8.5" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-opacity=".9"/>`
        : `${star('#D0AC74', 6)}${star('#F1DFBA', 3.5, 'transform="translate(0 1.4)"')}`;
    return `<g transform="${place}" stroke-linejoin="round">${star('#fff', 12.5)}${face}</g>`;
  }).join('');
}

/** A thick round plate lying on the road, lit from the upper left. */
function disc({ light, middle, dark, edge, rim = '#FFFFFF' }: Disc, sign: string): string {
  return svg(
    WIDTH,
    HEIGHT,
    `<defs><radialGradient id="face" cx=".34" cy=".2" r=".95"><stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
     <linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#FFF29A"/><stop offset="1" stop-color="#FFB81F"/></linearGradient>
     <linearGradient id="side" x1="0" y1="0" x2="1" y2="0"><stop stop-color="${middle}"/><stop offset=".35" stop-color="${edge}"/><stop offset="1" stop-color="${edge}"/></linearGradient>${blur('soft', 6)}</defs>
     <ellipse cx="96" cy="100" rx="82" ry="56" fill="#2A3A4A" opacity=".34" filter="url(#soft)"/>
     <path d="M4 66 V84 A80 62 0 0 0 164 84 V66 Z" fill="url(#side)"/>
     <ellipse cx="84" cy="66" rx="80" ry="62" fill="${rim}"/><ellipse cx="84" cy="67" rx="69" ry="52" fill="${edge}" fill-opacity=".55"/><ellipse cx="84" cy="69" rx="69" ry="51" fill="url(#face)"/>
     <path d="M23 60 A63 46 0 0 1 66 25" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".65"/>${sign}`,
    { bleed: '22 14 16 4' },
  );
}

const padlock = `<g transform="translate(84 68)"><path d="M-14 -4 V-16 A14 14 0 0 1 14 -16 V-4" fill="none" stroke="#8FA1B4" stroke-width="10" transform="translate(1.5 3)"/><path d="M-14 -4 V-16 A14 14 0 0 1 14 -16 V-4" fill="none" stroke="#fff" stroke-width="9"/>
  <rect x="-24" y="-5" width="48" height="37" rx="11" fill="#8FA1B4" transform="translate(1.5 4)"/><rect x="-24" y="-5" width="48" height="37" rx="11" fill="#fff"/><circle cy="10" r="5.5" fill="#9FB0C1"/><rect x="-2.6" y="10" width="5.2" height="12" rx="2.6" fill="#9FB0C1"/></g>`;

const go = `<g stroke-linejoin="round" stroke-width="17"><path d="M70 50 L106 72 L70 94 Z" fill="#C95E08" stroke="#C95E08" transform="translate(2 6)" /><path d="M70 50 L106 72 L70 94 Z" fill="#fff" stroke="#fff"/></g>`;

/** Lies below the level to play and swells. */
const halo = svg(
  260,
  220,
  `<defs><radialGradient id="glow"><stop offset=".5" stop-color="#FFF3A8" stop-opacity=".95"/><stop offset=".72" stop-color="#FFE36E" stop-opacity=".55"/><stop offset="1" stop-color="#FFE36E" stop-opacity="0"/></radialGradient></defs><ellipse cx="130" cy="110" rx="128" ry="106" fill="url(#glow)"/>`,
  { scale: 1 },
);

/** Lets the child's figure stand out from any land. */
const light = svg(
  300,
  260,
  `<defs><radialGradient id="glow"><stop stop-color="#FFFFF4" stop-opacity=".95"/><stop offset=".35" stop-color="#FFFFF4" stop-opacity=".7"/><stop offset=".65" stop-color="#FFFFF4" stop-opacity=".28"/><stop offset=".85" stop-color="#FFFFF4" stop-opacity=".07"/><stop offset="1" stop-color="#FFFFF4" stop-opacity="0"/></radialGradient></defs><ellipse cx="150" cy="130" rx="148" ry="128" fill="url(#glow)"/>`,
  { scale: 1 },
);

/** Widens and fades: tap here. */
const ring = svg(
  236,
  196,
  '<ellipse cx="118" cy="98" rx="104" ry="84" fill="none" stroke="#fff" stroke-width="9" stroke-opacity=".9"/>',
);

const stud = (top: string, side: string) =>
  svg(
    34,
    32,
    `<ellipse cx="17" cy="18" rx="14" ry="11" fill="${side}"/><ellipse cx="17" cy="14" rx="14" ry="11" fill="${top}"/><ellipse cx="13" cy="10.5" rx="5" ry="3" fill="#fff" fill-opacity=".75"/>`,
  );

export default {
  img_travel_locked: disc(GREY, padlock),
  img_travel_unlocked: disc(ORANGE, go + crown(0)),
  img_travel_13: disc(ORANGE, go + crown(1)),
  img_travel_23: disc(ORANGE, go + crown(2)),
  img_travel_complete: disc(GREEN, stars(3)),
  halo,
  light,
  ring,
  'step-done': stud('#FFC93C', '#D98A12'),
  'step-ahead': stud('#FFFFFF', '#C6CFD8'),
};
