import { eye, fall, sheetOf, skin, stroke } from '../creature.ts';
import { svg } from '../shapes.ts';

const SHEET = { width: 520, height: 600, below: 380 };
const PILOT = ['#DCC9FF', '#A98BF0', '#7A5CC9', '#5A3FA6'] as const;

/** Along the rim; every second one shines. */
const lamps = (lit: number) =>
  [-164, -100, -34, 34, 100, 164]
    .map((x, i) => {
      const y = 24 - (x / 210) ** 2 * 26;
      const [glass, glow] = i % 2 === lit ? ['#FFF7B8', 0.9] : ['#FFC940', 0.25];
      return `<circle cx="${x}" cy="${y}" r="19" fill="#fff" opacity="${glow * 0.4}"/><circle cx="${x}" cy="${y}" r="12.5" fill="${glass}" stroke="#D9701A" stroke-width="4"/>`;
    })
    .join('');

const saucer = sheetOf(
  SHEET,
  {
    beam: `<defs>${fall('ray', '#FFF9C4', '#FFF9C400')}</defs><path d="M-50 70 H50 L170 372 H-170 Z" fill="url(#ray)" opacity=".75"/><path d="M-24 70 H24 L84 372 H-84 Z" fill="url(#ray)" opacity=".6"/>`,
    pilot: `<defs>${skin('skin', PILOT)}</defs>${stroke('M-18 -112 Q-26 -138 -36 -146 M18 -112 Q26 -138 36 -146', 7, PILOT[2])}<circle cx="-38" cy="-150" r="10" fill="#FFD063"/><circle cx="38" cy="-150" r="10" fill="#FFD063"/><ellipse cx="0" cy="-62" rx="62" ry="58" fill="url(#skin)"/>`,
    eyes: eye(-23, -70, 15) + eye(23, -70, 15),
    'eyes-shut': stroke('M-36 -68 Q-23 -58 -10 -68 M36 -68 Q23 -58 10 -68', 5.5, '#3A2A5E'),
    'eyes-happy': stroke('M-36 -64 Q-23 -82 -10 -64 M36 -64 Q23 -82 10 -64', 5.5, '#3A2A5E'),
    mouth: `${stroke('M-11 -48 Q0 -37 11 -48', 5, '#3A2A5E')}<ellipse cx="-42" cy="-52" rx="10" ry="7" fill="#FF8DA6" opacity=".6"/><ellipse cx="42" cy="-52" rx="10" ry="7" fill="#FF8DA6" opacity=".6"/>`,
    'mouth-open':
      '<path d="M-14 -50 Q0 -46 14 -50 Q12 -30 0 -30 Q-12 -30 -14 -50 Z" fill="#9E2F5A" stroke="#3A2A5E" stroke-width="4" stroke-linejoin="round"/>',
    'mouth-wry': stroke('M-11 -42 Q-5 -50 0 -44 T12 -44', 5, '#3A2A5E'),
    dome: `<path d="M-110 -14 C-110 -226 110 -226 110 -14 Z" fill="#CDF2FF" opacity=".38"/>${stroke('M-110 -14 C-110 -226 110 -226 110 -14', 6, '#fff', 'opacity=".85"')}${stroke('M-84 -62 C-78 -108 -58 -130 -38 -140', 11, '#fff', 'opacity=".75"')}`,
    hull: `<defs>${fall('top', '#FFD978', '#FF9A2E')}${fall('low', '#8EA4EE', '#5668C4')}</defs>
      <ellipse cx="0" cy="50" rx="112" ry="36" fill="#4656A8"/><ellipse cx="0" cy="44" rx="112" ry="34" fill="url(#low)"/><ellipse cx="0" cy="66" rx="52" ry="13" fill="#FFF9C4"/>
      <ellipse cx="0" cy="16" rx="226" ry="54" fill="#D9701A"/><ellipse cx="0" cy="10" rx="226" ry="47" fill="url(#top)"/><ellipse cx="0" cy="-8" rx="116" ry="17" fill="#E88322" opacity=".55"/>${stroke('M-196 -6 Q-150 -34 -122 -38', 9, '#fff', 'opacity=".6"')}`,
    lamps: lamps(0),
    'lamps-2': lamps(1),
  },
  1.4,
);

/** Round and green, with a white seam. */
const bean = svg(
  92,
  92,
  `<defs><radialGradient id="peel" cx=".36" cy=".28" r=".85"><stop stop-color="#CDF08A"/><stop offset=".5" stop-color="#82C746"/><stop offset="1" stop-color="#4B8F2C"/></radialGradient></defs>
   <g transform="rotate(-24 46 46)"><ellipse cx="46" cy="49" rx="42" ry="33" fill="#3F7A26"/><ellipse cx="46" cy="45" rx="42" ry="33" fill="url(#peel)"/>${stroke('M30 61 Q46 69 62 61', 7, '#F6FBE6')}<ellipse cx="30" cy="31" rx="11" ry="6" fill="#fff" opacity=".6" transform="rotate(-20 30 31)"/></g>`,
);

export default { ...saucer, bean };
