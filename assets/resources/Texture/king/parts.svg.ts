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

const SHEET = { width: 420, height: 400, below: 40 };

interface King {
  coat: Coat;
  robe: readonly [light: string, dark: string, deep: string];
  gem: readonly [light: string, dark: string];
}

const KINGS: Record<string, King> = {
  blue: {
    coat: ['#D3F783', '#8EDA4F', '#4CAA38', '#3C9139'],
    robe: ['#6CB8F5', '#2F74D0', '#1E4FA3'],
    gem: ['#C9F4FF', '#2FA8EA'],
  },
  red: {
    coat: ['#FFD9A0', '#FF9C5E', '#E2623A', '#B8442A'],
    robe: ['#F2697A', '#C42F52', '#8E1D40'],
    gem: ['#FFD0DA', '#F0476B'],
  },
};

const BODY =
  'M0 -211 C61 -211 86 -156 83 -102 C79 -48 45 -13 0 -13 C-45 -13 -79 -48 -83 -102 C-86 -156 -61 -211 0 -211 Z';
const FRONT = 'M-82 -80 Q0 -46 82 -80 C78 -40 46 -10 0 -10 C-46 -10 -78 -40 -82 -80 Z';

const fur = Array.from({ length: 9 }, (_, i) => {
  const t = (i - 4) / 4;
  return `<circle cx="${(t * 77).toFixed(1)}" cy="${(-60 - 20 * t * t).toFixed(1)}" r="14.5"/>`;
}).join('');
const spots = [-58, -22, 20, 56]
  .map((x) => `<path d="M${x} ${-66 - x * x * 0.003} q4 4 1 11 q-7 -3 -1 -11 Z" fill="#6B5A50"/>`)
  .join('');

const royal = (name: string, { coat, robe, gem }: King) => ({
  [`cape-${name}`]: `<defs>${fall('cloth', robe[1], robe[2])}</defs><path d="M-58 -112 C-104 -84 -128 -40 -122 -2 C-96 12 -66 0 -44 8 C-18 16 18 16 44 8 C66 0 96 12 122 -2 C128 -40 104 -84 58 -112 Z" fill="url(#cloth)"/>
    ${stroke('M-119 -4 C-96 9 -66 -3 -44 5 C-18 13 18 13 44 5 C66 -3 96 9 119 -4', 9, '#FFD25C')}`,
  [`body-${name}`]: `<defs>${skin('skin', coat)}${fall('cloth', robe[0], robe[1])}</defs><path d="${BODY}" fill="url(#skin)"/>${gleam('M-52 -164 Q-38 -190 -10 -194', 12)}
    <path d="${FRONT}" fill="url(#cloth)"/><path d="M-9 -54 H9 L7 -11 H-7 Z" fill="#FFD25C"/><circle cx="0" cy="-38" r="4.5" fill="#E8962A"/><circle cx="0" cy="-22" r="4.5" fill="#E8962A"/>
    <g fill="#D9CFC4" transform="translate(0 4)">${fur}</g><g fill="#FFFDF6">${fur}</g>${spots}`,
  [`arm-${name}`]: `<defs>${fall('cloth', robe[0], robe[1])}${skin('skin', coat)}</defs><circle cx="-116" cy="-40" r="13" fill="url(#skin)"/><path d="M-68 -92 C-92 -90 -112 -72 -124 -50 C-118 -42 -108 -40 -100 -40 C-92 -54 -82 -62 -70 -66 Z" fill="url(#cloth)"/>${stroke('M-124 -49 C-117 -41 -108 -39 -100 -40', 9, '#FFFDF6')}`,
  /** The arm with the staff, held upright. */
  [`staff-${name}`]: `<defs>${fall('cloth', robe[0], robe[1])}${skin('skin', coat)}${fall('gold', '#FFE58A', '#E9A02A')}<radialGradient id="gem" cx=".35" cy=".3" r=".8"><stop offset="0" stop-color="${gem[0]}"/><stop offset="1" stop-color="${gem[1]}"/></radialGradient></defs>
    <path d="M118 4 L124 -176 H134 L128 4 Z" fill="url(#gold)"/>${stroke('M123 -2 L128 -170', 3, '#fff', 'opacity=".6"')}
    <path d="M108 -182 C106 -206 116 -222 129 -222 C142 -222 152 -206 150 -182 C142 -170 116 -170 108 -182 Z" fill="url(#gold)"/>
    <circle cx="129" cy="-204" r="24" fill="url(#gem)"/><ellipse cx="120" cy="-213" rx="7" ry="5" fill="#fff" fill-opacity=".85"/>
    <path d="M108 -182 C112 -190 120 -184 129 -184 C138 -184 146 -190 150 -182 C142 -168 116 -168 108 -182 Z" fill="url(#gold)"/>
    <path d="M68 -92 C92 -92 108 -84 120 -70 C118 -58 112 -52 104 -48 C94 -58 82 -64 70 -66 Z" fill="url(#cloth)"/>${stroke('M120 -70 C118 -59 112 -52 104 -48', 9, '#FFFDF6')}<circle cx="125" cy="-54" r="14" fill="url(#skin)"/>`,
  [`orb-${name}`]: `<defs><radialGradient id="halo"><stop offset="0" stop-color="#fff"/><stop offset=".35" stop-color="${gem[0]}" stop-opacity=".95"/><stop offset="1" stop-color="${gem[1]}" stop-opacity="0"/></radialGradient></defs><circle cx="129" cy="-204" r="62" fill="url(#halo)"/>`,
});

const drawings = {
  ...Object.assign({}, ...Object.entries(KINGS).map(([name, king]) => royal(name, king))),
  leaf: `<defs>${fall('blade', '#AEEF66', '#3FA03C')}</defs>${stroke('M-4 -204 Q-8 -236 6 -254', 9, '#3F9E3C')}<path d="M4 -252 C10 -276 42 -290 70 -270 C60 -244 24 -236 4 -252 Z" fill="url(#blade)"/><path d="M4 -252 C-8 -272 -40 -276 -58 -254 C-42 -236 -10 -238 4 -252 Z" fill="url(#blade)"/>`,
  crown: `<defs>${fall('gold', '#FFEB8C', '#F2A626')}${fall('inside', '#B86E12', '#E09A2E')}</defs>
    <ellipse cx="0" cy="-214" rx="54" ry="11" fill="url(#inside)"/>
    <path d="M-56 -196 L-66 -248 L-34 -226 L0 -262 L34 -226 L66 -248 L56 -196 Q0 -176 -56 -196 Z" fill="url(#gold)" stroke="url(#gold)" stroke-width="7" stroke-linejoin="round"/>
    ${stroke('M-54 -199 Q0 -180 54 -199', 8, '#D98A17')}${stroke('M-58 -240 L-52 -206', 4, '#fff', 'opacity=".7"')}
    <circle cx="-66" cy="-250" r="8.5" fill="#FFF3B0"/><circle cx="0" cy="-264" r="10" fill="#FFF3B0"/><circle cx="66" cy="-250" r="8.5" fill="#FFF3B0"/>
    <circle cx="0" cy="-212" r="10.5" fill="#F0506A"/><circle cx="-3" cy="-215" r="3.4" fill="#fff" opacity=".9"/><circle cx="-34" cy="-213" r="7" fill="#53BFEF"/><circle cx="34" cy="-213" r="7" fill="#6ACB4A"/>`,
  foot: '<path d="M-46 -16 L-18 -16 Q-14 0 -18 4 H-54 Q-66 4 -60 -8 Q-54 -16 -46 -16 Z" fill="#8A5A34"/><path d="M-58 -6 Q-52 -12 -44 -11" fill="none" stroke="#C08A56" stroke-width="4" stroke-linecap="round"/>',
  eye: eye(-28, -128, 21),
  'eye-closed': eyeClosed(-28, -128, 21),
  'eye-happy': eyeHappy(-28, -128, 21),
  'eye-ouch': eyeOuch(-28, -128, 21, 1),
  brow: stroke('M-44 -158 Q-30 -168 -14 -156', 9, '#7A3F22'),
  cheek: cheek(-52, -102, 16),
  mouth: stroke('M-17 -97 Q0 -82 17 -97', 6),
  'mouth-open': laugh(0, -102, 22, 26, 5),
  'mouth-round': `<ellipse cx="0" cy="-92" rx="9" ry="10" fill="#9E2F35" stroke="${INK}" stroke-width="5"/>`,
  beard: `<defs>${fall('hair', '#A8623A', '#7A3F22')}</defs><path d="M0 -106 C10 -118 32 -116 40 -104 C46 -94 60 -96 60 -108 C72 -98 62 -80 44 -82 C26 -82 12 -90 0 -98 C-12 -90 -26 -82 -44 -82 C-62 -80 -72 -98 -60 -108 C-60 -96 -46 -94 -40 -104 C-32 -116 -10 -118 0 -106 Z" fill="url(#hair)"/>`,
};

export default sheetOf(SHEET, drawings, 1.6);
