import { blur, fade, svg } from '../shapes.ts';

const WIDTH = 144;
const HEIGHT = 134;

interface Disc {
  light: string;
  dark: string;
  edge: string;
}

const GREEN: Disc = { light: '#B2EC69', dark: '#55BF3F', edge: '#36902F' };
const ORANGE: Disc = { light: '#FFD873', dark: '#FF9E2F', edge: '#D9720F' };
const GREY: Disc = { light: '#E9EFF4', dark: '#B7C4D1', edge: '#8796A8' };

/** The stars stand in an arch on the disc. */
const STARS = [
  { x: 36, y: 58, size: 34, turn: -14 },
  { x: 72, y: 44, size: 38, turn: 0 },
  { x: 108, y: 58, size: 34, turn: 14 },
];
const STAR = 'M0 -13 L4.3 -5 13 -3.8 6.6 2.6 8.2 11.5 0 7.2 -8.2 11.5 -6.6 2.6 -13 -3.8 -4.3 -5 Z';

function stars(lit: number): string {
  return STARS.map(({ x, y, size, turn }, i) => {
    const place = `translate(${x} ${y}) rotate(${turn}) scale(${size / 30})`;
    const [fill, line] = i < lit ? ['url(#gold)', '#E08A12'] : ['#000', 'none'];
    const look = `stroke-linejoin="round" ${i < lit ? '' : 'opacity=".16"'}`;
    return `<g transform="${place}" ${look}><path d="${STAR}" fill="${line}" stroke="${line}" stroke-width="5" transform="translate(0 2)"/><path d="${STAR}" fill="${fill}" stroke="${fill}" stroke-width="5"/></g>`;
  }).join('');
}

/** A thick round plate lying on the path, seen a little from above. */
function disc({ light, dark, edge }: Disc, sign: string): string {
  return svg(
    WIDTH,
    HEIGHT,
    `<defs>${fade('face', light, dark)}${fade('gold', '#FFF08A', '#FFBC2B')}${fade('lit', '#fff/.7', '#fff/0')}${blur('soft', 5)}</defs>
     <ellipse cx="72" cy="82" rx="70" ry="52" fill="#2C5C2A" opacity=".3" filter="url(#soft)"/>
     <path d="M3 58 V72 A69 57 0 0 0 141 72 V58 Z" fill="${edge}"/>
     <ellipse cx="72" cy="59" rx="69" ry="57" fill="#fff"/><ellipse cx="72" cy="59" rx="60" ry="48.5" fill="url(#face)"/>
     <ellipse cx="72" cy="59" rx="57" ry="45.5" fill="none" stroke="url(#lit)" stroke-width="4"/>${sign}`,
    { bleed: '0 8 14 8' },
  );
}

export default {
  img_travel_locked: disc(GREY, '<emoji name="locked" x="44" y="28" size="56"/>'),
  img_travel_unlocked: disc(
    ORANGE,
    '<path d="M58 38 L92 59 L58 80 Z" fill="#D9720F" stroke="#D9720F" stroke-width="13" stroke-linejoin="round" transform="translate(0 4)" opacity=".6"/><path d="M58 38 L92 59 L58 80 Z" fill="#fff" stroke="#fff" stroke-width="12" stroke-linejoin="round"/>',
  ),
  img_travel_13: disc(ORANGE, stars(1)),
  img_travel_23: disc(ORANGE, stars(2)),
  img_travel_complete: disc(GREEN, stars(3)),
};
