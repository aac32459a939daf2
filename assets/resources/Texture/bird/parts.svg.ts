import {
  type Coat,
  cheek,
  eye,
  eyeClosed,
  eyeHappy,
  eyeOuch,
  fall,
  gleam,
  sheetOf,
  skin,
  stroke,
} from '../creature.ts';

const SHEET = { width: 200, height: 200, below: 40 };

const COATS: Record<string, Coat> = {
  blue: ['#C4F1FF', '#6CCBF5', '#2E93D6', '#1F78B8'],
  pink: ['#FFE0EA', '#FF9DBE', '#E85C92', '#C9437A'],
  yellow: ['#FFF6B8', '#FFD24D', '#F2A01E', '#D07F0C'],
};

const BODY =
  'M0 -92 C30 -92 45 -68 45 -42 C45 -15 26 -3 0 -3 C-26 -3 -45 -15 -45 -42 C-45 -68 -30 -92 0 -92 Z';
const BELLY =
  'M0 -44 C19 -44 29 -31 28 -20 C26 -9 13 -5 0 -5 C-13 -5 -26 -9 -28 -20 C-29 -31 -19 -44 0 -44 Z';

const coloured = (name: string, coat: Coat) => ({
  [`body-${name}`]: `<defs>${skin('skin', coat)}</defs><path d="${BODY}" fill="url(#skin)"/>
    <path d="${BELLY}" fill="#FFF8E4" opacity=".92"/>${gleam('M-29 -62 Q-22 -79 -6 -83', 7)}`,
  [`wing-${name}`]: `<defs>${skin('skin', coat)}</defs><path d="M-38 -54 C-56 -50 -66 -32 -63 -14 C-56 -13 -52 -17 -50 -21 C-48 -16 -44 -14 -40 -17 C-32 -26 -29 -44 -38 -54 Z" fill="url(#skin)"/>
    ${stroke('M-51 -21 Q-47 -30 -46 -36 M-41 -18 Q-38 -27 -38 -33', 3, coat[3], 'opacity=".45"')}`,
  [`tuft-${name}`]: `<defs>${fall('plume', coat[1], coat[2])}</defs><path d="M-2 -86 C-13 -93 -20 -104 -16 -112 C-7 -110 -2 -102 0 -95 C0 -106 5 -117 14 -119 C18 -109 12 -97 5 -86 Z" fill="url(#plume)" stroke="url(#plume)" stroke-width="4" stroke-linejoin="round"/>`,
  [`tail-${name}`]: `<defs>${fall('plume', coat[1], coat[2])}</defs><path d="M24 -24 C40 -28 56 -38 62 -50 C70 -42 68 -28 60 -20 C50 -10 36 -8 26 -10 Z" fill="url(#plume)"/>`,
});

const drawings = {
  ...Object.assign({}, ...Object.entries(COATS).map(([name, coat]) => coloured(name, coat))),
  foot: stroke('M-14 -6 V4 M-14 3 L-23 7 M-14 3 L-14 9 M-14 3 L-5 7', 5, '#F08A24'),
  eye: eye(-18, -56, 12.5),
  'eye-closed': eyeClosed(-18, -56, 12.5),
  'eye-happy': eyeHappy(-18, -56, 12.5),
  'eye-ouch': eyeOuch(-18, -56, 12.5, 1),
  cheek: cheek(-31, -42, 10, '#FF7F6E'),
  beak: `<defs>${fall('horn', '#FFC251', '#F58A1F')}</defs><path d="M-10 -49 Q0 -57 10 -49 Q7 -38 0 -34 Q-7 -38 -10 -49 Z" fill="url(#horn)"/>${stroke('M-8 -47 Q0 -43 8 -47', 2.5, '#C9640C', 'opacity=".7"')}`,
  'beak-open': `<defs>${fall('horn', '#FFC251', '#F58A1F')}</defs><path d="M-10 -47 Q0 -40 10 -47 Q9 -26 0 -25 Q-9 -26 -10 -47 Z" fill="#F58A1F"/><path d="M-7 -45 Q0 -39 7 -45 Q6 -30 0 -29 Q-6 -30 -7 -45 Z" fill="#A8323A"/><path d="M-11 -48 Q0 -59 11 -48 Q0 -40 -11 -48 Z" fill="url(#horn)"/>`,
};

export default sheetOf(SHEET, drawings, 2);
