import { cut, faceAt } from '../cut.ts';
import { fade, svg } from '../shapes.ts';
import places from './parts.json' with { type: 'json' };
import { BODIES, FACE, greens, KINDS, TOPS } from './vegetables.ts';

const earth = `<defs><radialGradient id="earth" gradientUnits="userSpaceOnUse" cx="-18" cy="-26" r="82"><stop stop-color="#F0BE8C"/><stop offset=".5" stop-color="#CF935F"/><stop offset="1" stop-color="#A4683D"/></radialGradient></defs>`;

export const drawings: Record<string, string> = {
  soil: `${earth}<path d="M-57 6 Q-60 -20 -34 -27 Q0 -38 34 -27 Q60 -20 57 6 Q50 21 0 21 Q-50 21 -57 6 Z" fill="url(#earth)"/>
    <path d="M-44 -12 Q-36 -22 -20 -25" fill="none" stroke="#F3C596" stroke-width="6" stroke-linecap="round" stroke-opacity=".7"/>
    <ellipse cx="0" cy="-9" rx="25" ry="9.500" fill="#5E3420"/><path d="M-23 -5 Q0 7 23 -5" fill="none" stroke="#E0AC7A" stroke-width="4" stroke-linecap="round" stroke-opacity=".75"/>
    <circle cx="-40" cy="6" r="4" fill="#CF9968"/><circle cx="41" cy="3" r="5" fill="#C48B5A"/><circle cx="26" cy="13" r="3" fill="#CF9968"/>`,
  lip: `${earth}<path d="M-38 -10 Q-26 3 0 3 Q26 3 38 -10 Q54 -8 55 6 Q48 20 0 20 Q-48 20 -55 6 Q-54 -8 -38 -10 Z" fill="url(#earth)"/>
    <path d="M-34 -5 Q-20 6 0 6 Q20 6 34 -5" fill="none" stroke="#E6B482" stroke-width="4" stroke-linecap="round" stroke-opacity=".8"/><circle cx="-38" cy="8" r="4" fill="#CF9968"/><circle cx="30" cy="12" r="3.500" fill="#CF9968"/>`,
  crumb: `${earth}<path d="M-9 2 Q-10 -8 0 -9 Q10 -8 9 2 Q6 9 0 9 Q-7 9 -9 2 Z" fill="#A8683F"/><path d="M-5 -2 Q-4 -6 1 -6" fill="none" stroke="#E0AC7A" stroke-width="3" stroke-linecap="round"/>`,
  sprout: `${greens}<path d="M0 2 Q-3 -18 1 -34" fill="none" stroke="#4FA843" stroke-width="9" stroke-linecap="round"/>
    <path d="M1 -32 C-8 -54 -36 -56 -48 -36 C-34 -20 -12 -20 1 -32 Z" fill="url(#green)"/><path d="M1 -32 C6 -56 34 -66 54 -48 C46 -26 18 -20 1 -32 Z" fill="url(#green)"/>
    <path d="M-8 -34 Q-22 -40 -36 -36 M10 -36 Q26 -46 42 -44" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="3.500" stroke-linecap="round"/>`,
  ...Object.fromEntries(KINDS.map((kind) => [`${kind}-top`, greens + TOPS[kind]])),
  ...Object.fromEntries(KINDS.map((kind) => [`${kind}-body`, greens + BODIES[kind]])),
};

/** Skins put these in each other's place. */
export const exchanged = ['top', 'body'].map((part) => KINDS.map((kind) => `${kind}-${part}`));

const seeds = {
  bc: ['#F3DC9A', '#C79A45'],
  hlb: ['#FFB765', '#DC6E1D'],
  zlb: ['#C79BEF', '#7B47BC'],
} as const;

export default {
  ...cut(places, drawings, 2),
  /** Grown, standing still: on the packets and in the book of wrong answers. */
  ...Object.fromEntries(
    KINDS.map((kind) => [
      `vegetable-${kind}`,
      svg(
        124,
        164,
        `${greens}<g transform="translate(62 156)">${TOPS[kind]}${BODIES[kind]}${faceAt(0, FACE.y, FACE.size)}</g>`,
      ),
    ]),
  ),
  ...Object.fromEntries(
    KINDS.map((kind) => [
      `seed-${kind}`,
      svg(
        38,
        44,
        `<defs>${fade('grain', ...seeds[kind])}</defs><path d="M19 3 C30 12 36 22 33 31 Q29 42 19 42 Q9 42 5 31 C2 22 8 12 19 3 Z" fill="url(#grain)"/><path d="M11 27 Q11 18 17 12" fill="none" stroke="#fff" stroke-width="4.500" stroke-linecap="round" stroke-opacity=".7"/>`,
      ),
    ]),
  ),
  /** The earth of a field, below its plots. */
  bed: svg(
    160,
    140,
    `<defs>${fade('ground', '#A2653D', '#854F2E')}</defs><rect x="0" y="8" width="160" height="132" rx="46" fill="#6FB549"/><rect x="0" y="0" width="160" height="130" rx="46" fill="#C58A58"/><rect x="7" y="6" width="146" height="116" rx="40" fill="url(#ground)"/><path d="M18 44 Q18 17 46 17 H114" fill="none" stroke="#5E3420" stroke-width="5" stroke-linecap="round" stroke-opacity=".35"/>`,
    { slice: '62 62 66 62' },
  ),
  /** Around the earth while a seed bag is held over it. */
  'bed-glow': svg(
    180,
    160,
    `<rect x="9" y="9" width="162" height="142" rx="52" fill="none" stroke="#FFF6C4" stroke-opacity=".55" stroke-width="18"/><rect x="9" y="9" width="162" height="142" rx="52" fill="none" stroke="#FFD23F" stroke-width="9"/>`,
    { slice: '70' },
  ),
};
