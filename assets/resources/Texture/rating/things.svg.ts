import { fall, stroke } from '../creature.ts';
import { standing } from '../mascot/whole.ts';
import { blur, box, fade, SHADOW, slab, svg, TONES, type Tone } from '../shapes.ts';

/** What the bean notes down: a board with three empty boxes. */
const board = svg(
  96,
  108,
  `<defs>${fall('wood', '#F2BC7C', '#C47F42')}${fall('clip', '#B7C6D4', '#7F93A6')}</defs>
   <rect x="2" y="10" width="92" height="97" rx="13" fill="#9C6030"/><rect x="2" y="7" width="92" height="96" rx="13" fill="url(#wood)"/><rect x="10" y="17" width="76" height="79" rx="7" fill="#fff"/>
   ${[38, 58, 78].map((y) => `<rect x="18" y="${y - 7}" width="14" height="14" rx="4" fill="#F3F9FC" stroke="#8CC9E6" stroke-width="3"/>${stroke(`M41 ${y} H${y === 58 ? 70 : 77}`, 5.5, '#C9DDE8')}`).join('')}
   <rect x="30" y="1" width="36" height="18" rx="8" fill="url(#clip)"/><circle cx="48" cy="8" r="3.500" fill="#fff"/>`,
  { scale: 2.2 },
);

const pencil = svg(
  26,
  116,
  `<defs><linearGradient id="wood" x1="0" x2="1"><stop offset="0" stop-color="#FFD66B"/><stop offset=".5" stop-color="#FFBE3D"/><stop offset="1" stop-color="#E9952A"/></linearGradient></defs>
   <path d="M4 30 L13 4 L22 30 Z" fill="#F6D9AE"/><path d="M9.800 13.500 L13 4 L16.200 13.500 Z" fill="#4A3A30"/><rect x="3" y="29" width="20" height="66" fill="url(#wood)"/><rect x="3" y="92" width="20" height="9" fill="#B9C8D6"/><path d="M3 100 H23 V106 Q23 114 13 114 Q3 114 3 106 Z" fill="#F58B7E"/>`,
  { scale: 2.2 },
);

const CHOSEN: Tone = { light: '#6FD0FA', dark: '#25AEEC', edge: '#1885BC', ink: '#fff' };
/** Background of a choice, and of the one that was made. */
const choice = (tone: Tone, line: string) =>
  svg(
    108,
    132,
    slab(tone, { width: 108, height: 132, radius: 36, edge: 10 }) +
      box(3, 3, 102, 116, 33, `fill="none" stroke="${line}" stroke-width="6"`),
    { slice: '46 44 56 44', bleed: SHADOW },
  );

/** A stone of the map's road. */
const stone = (x: number, y: number, face: string, edge: string, sign: string) =>
  `<ellipse cx="${x}" cy="${y + 9}" rx="37" ry="17" fill="${edge}"/><ellipse cx="${x}" cy="${y}" rx="37" ry="17" fill="#fff"/><ellipse cx="${x}" cy="${y}" rx="31" ry="13" fill="${face}"/>${sign}`;
const LOCKED = ['#D3DEE7', '#A9B9C8'] as const;
const GO = ['#FFB845', '#DE7414'] as const;
const DONE = ['#7ED957', '#3A9A33'] as const;
const little = (x: number, y: number) =>
  `<path d="M0 -9 L3 -3 9 -2.600 4.600 1.800 5.600 8 0 5 -5.600 8 -4.600 1.800 -9 -2.600 -3 -3 Z" transform="translate(${x} ${y}) scale(1 .7)" fill="#FFE14D" stroke="#FFE14D" stroke-width="3" stroke-linejoin="round"/>`;

/** Three stones upwards, on a meadow with rounded corners. */
function start(joy: boolean): string {
  const places = [
    [62, 186],
    [132, 140],
    [200, 94],
  ] as const;
  const stones = places.map(([x, y], i) => {
    const here = joy ? 2 : 0;
    const [face, edge] = i < here ? DONE : i === here ? GO : LOCKED;
    return stone(x, y, face, edge, i < here ? little(x, y) : '');
  });
  const way = joy
    ? `${stroke('M54 150 C56 96 86 62 122 50', 9, '#fff', 'stroke-dasharray="1 17"')}<path d="M118 34 L142 46 L120 64 Z" fill="#fff" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>`
    : '';
  const bean = joy
    ? standing(202, 92, 0.48, { arms: ['arm-up', 'arm-up'], eyes: 'eye-happy' })
    : standing(62, 184, 0.48, { mouth: 'mouth' });
  return svg(
    256,
    224,
    `<defs>${fade('sky', '#9ADFFB', '#DDF6FF')}${fade('near', '#9BDD63', '#6FC249')}<clipPath id="box"><rect width="256" height="224" rx="30"/></clipPath></defs>
     <g clip-path="url(#box)"><rect width="256" height="224" fill="url(#sky)"/><path d="M0 168 Q90 120 256 66 V224 H0 Z" fill="#B9E88A"/><path d="M0 192 Q120 150 256 106 V224 H0 Z" fill="url(#near)"/></g>
     ${stones.join('')}${way}${bean}`,
    { scale: 1.8, bleed: '44 0 0 0' },
  );
}

/** Five points with round tips. */
const star = Array.from({ length: 10 }, (_, i) => {
  const [angle, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 11 : 20];
  return `${(28 + reach * Math.cos(angle)).toFixed(1)} ${(29 + reach * Math.sin(angle)).toFixed(1)}`;
}).join(' L');

export default {
  board,
  pencil,
  tick: svg(40, 34, stroke('M6 18 L16 28 L34 6', 9, '#4DB839'), { scale: 2.2 }),
  choice: choice({ ...TONES.white, dark: '#FFFFFF' }, '#D5ECF7'),
  'choice-on': choice(CHOSEN, '#A7E3FB'),
  'start-basic': start(false),
  'start-suits': start(true),
  /** Hangs on a card's corner. */
  tag: svg(
    132,
    66,
    `<defs>${fade('face', '#FF9C6B', '#F0603F')}${blur('soft', 4)}</defs><path d="M8 10 H124 V48 H8 Z" fill="#5A2B1B" fill-opacity=".3" filter="url(#soft)"/><path d="M6 4 H126 Q130 4 130 8 V46 Q130 58 118 58 H14 Q2 58 2 46 V8 Q2 4 6 4 Z" fill="url(#face)"/>${stroke('M12 12 H120', 4, '#fff', 'opacity=".45"')}`,
  ),
  /** White, for the colours that a list gives them. */
  point: svg(80, 84, `${box(0, 6, 80, 78, 34, 'fill="#D8DEE3"')}${box(0, 0, 80, 76, 34, 'fill="#fff"')}`, {
    slice: '38 38 44 38',
  }),
  'point-border': svg(
    104,
    108,
    `<defs>${blur('glow', 6)}</defs>${box(4, 4, 96, 100, 46, 'fill="none" stroke="#8FE0FF" stroke-width="12" filter="url(#glow)"')}${box(6, 6, 92, 96, 44, 'fill="none" stroke="#fff" stroke-width="9"')}`,
    { slice: '50 50 50 50', bleed: '8' },
  ),
  'point-star': svg(
    56,
    56,
    `<path d="M${star} Z" fill="#fff" stroke="#fff" stroke-width="9" stroke-linejoin="round"/>${stroke('M19 23 Q21 17 26 14', 4, '#fff')}`,
    { scale: 2 },
  ),
};
