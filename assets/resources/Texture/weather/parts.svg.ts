import { fall, sheetOf, stroke } from '../creature.ts';
import { svg } from '../shapes.ts';

const SHEET = { width: 360, height: 260, below: 130 };
const PUFFS = [
  [-86, 22, 44],
  [-40, -18, 56],
  [30, -30, 62],
  [90, 6, 48],
  [50, 34, 42],
  [-20, 38, 44],
] as const;
const discs = (dx: number, dy: number, less: number) =>
  PUFFS.map(([x, y, r]) => `<circle cx="${x + dx}" cy="${y + dy}" r="${r - less}"/>`).join('');

const cloud = sheetOf(
  SHEET,
  {
    cloud: `<defs><linearGradient id="dark" gradientUnits="userSpaceOnUse" x1="0" y1="-90" x2="0" y2="80"><stop stop-color="#A9B4D6"/><stop offset="1" stop-color="#5D6796"/></linearGradient></defs><g fill="#4A5380">${discs(0, 7, 0)}</g><g fill="url(#dark)">${discs(0, 0, 0)}</g>${stroke('M-78 -34 Q-62 -62 -34 -64 M2 -76 Q24 -86 46 -80', 10, '#fff', 'opacity=".35"')}`,
    /** A bit sulky, not evil. */
    eyes: '<ellipse cx="-32" cy="0" rx="10" ry="13" fill="#28304F"/><ellipse cx="32" cy="0" rx="10" ry="13" fill="#28304F"/><circle cx="-28" cy="-5" r="4.2" fill="#fff"/><circle cx="36" cy="-5" r="4.2" fill="#fff"/><circle cx="-35" cy="6" r="2" fill="#fff"/><circle cx="29" cy="6" r="2" fill="#fff"/>',
    'eyes-shut': `${stroke('M-42 -6 L-24 2 L-42 9 M42 -6 L24 2 L42 9', 6, '#28304F')}`,
    brows: stroke('M-50 -22 L-22 -14 M50 -22 L22 -14', 7, '#28304F'),
    mouth: `${stroke('M-13 27 Q0 15 13 27', 5.5, '#28304F')}<ellipse cx="-56" cy="20" rx="13" ry="8.5" fill="#F58FA6" fill-opacity=".55"/><ellipse cx="56" cy="20" rx="13" ry="8.5" fill="#F58FA6" fill-opacity=".55"/>`,
  },
  1.6,
);

const bolt = svg(
  150,
  380,
  `<defs>${fall('light', '#FFFBD0', '#FFC629')}</defs><path d="M84 8 L26 176 H70 L34 372 L134 136 H86 L124 8 Z" fill="#FFF6B0" fill-opacity=".45" stroke="#FFF6B0" stroke-opacity=".45" stroke-width="18" stroke-linejoin="round"/><path d="M84 8 L26 176 H70 L34 372 L134 136 H86 L124 8 Z" fill="url(#light)" stroke="#F5A81C" stroke-width="6" stroke-linejoin="round"/>${stroke('M90 22 L44 162', 7, '#fff', 'opacity=".8"')}`,
);

/** A merry ball of fire with its tail below. */
const flame = (tongues: readonly string[]) =>
  `<defs>${fall('hot', '#FFA23E', '#FF5A2E')}${fall('warm', '#FFE07A', '#FFA62E')}<radialGradient id="heart" cx=".42" cy=".36" r=".7"><stop offset="0" stop-color="#FFFDE0"/><stop offset="1" stop-color="#FFD552"/></radialGradient></defs>
   <path d="${tongues[0]}" fill="url(#hot)"/><path d="${tongues[1]}" fill="url(#warm)"/><circle cx="0" cy="-14" r="34" fill="url(#heart)"/>
   <ellipse cx="-12" cy="-18" rx="5.5" ry="8" fill="#6B2E14"/><ellipse cx="12" cy="-18" rx="5.5" ry="8" fill="#6B2E14"/><circle cx="-10" cy="-21" r="2.4" fill="#fff"/><circle cx="14" cy="-21" r="2.4" fill="#fff"/>
   <path d="M-8 -4 Q0 -1 8 -4 Q7 7 0 7 Q-7 7 -8 -4 Z" fill="#B23A1E"/>`;
const TONGUES = [
  [
    'M0 -64 C34 -64 54 -42 54 -12 C54 14 46 30 50 62 C42 56 36 50 32 40 C32 66 26 92 16 118 C8 100 4 84 2 62 C-4 88 -12 104 -24 122 C-24 96 -28 74 -30 48 C-36 58 -42 64 -50 70 C-46 40 -54 16 -54 -12 C-54 -42 -34 -64 0 -64 Z',
    'M0 -54 C28 -54 44 -36 44 -12 C44 12 36 24 36 44 C30 38 26 34 24 26 C22 48 18 66 10 86 C4 70 2 56 0 40 C-6 58 -12 72 -20 86 C-20 64 -24 48 -24 30 C-28 38 -32 42 -38 46 C-36 24 -44 10 -44 -12 C-44 -36 -28 -54 0 -54 Z',
  ],
  [
    'M0 -64 C34 -64 54 -42 54 -12 C54 16 48 36 42 74 C34 62 32 52 28 38 C26 60 14 84 2 124 C-8 102 -8 84 -10 60 C-18 82 -26 92 -36 104 C-34 80 -34 62 -36 44 C-42 50 -48 52 -56 56 C-48 34 -54 14 -54 -12 C-54 -42 -34 -64 0 -64 Z',
    'M0 -54 C28 -54 44 -36 44 -12 C44 12 38 28 32 52 C26 42 22 36 20 26 C16 46 10 62 0 90 C-8 70 -8 56 -10 40 C-16 56 -22 62 -30 72 C-28 52 -28 40 -30 28 C-34 32 -38 34 -44 36 C-38 22 -44 10 -44 -12 C-44 -36 -28 -54 0 -54 Z',
  ],
] as const;

export default {
  ...cloud,
  bolt,
  /** Flies with its head up. */
  fireball: svg(140, 200, `<g transform="translate(70 70)">${flame(TONGUES[0])}</g>`),
  'fireball-2': svg(140, 200, `<g transform="translate(70 70)">${flame(TONGUES[1])}</g>`),
  ember: svg(
    30,
    30,
    '<circle cx="15" cy="15" r="13" fill="#FF8A3D"/><circle cx="13" cy="12" r="7" fill="#FFE08A"/>',
  ),
};
