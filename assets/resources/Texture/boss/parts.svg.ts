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

const SHEET = { width: 600, height: 520, below: 60 };

const KINDS: Record<
  string,
  { coat: Coat; belly: string; horn: readonly [string, string]; wing: readonly [string, string] }
> = {
  usual: {
    coat: ['#E4D4FF', '#A584EE', '#6A47C4', '#51339E'],
    belly: '#FFF0CF',
    horn: ['#FFF6DC', '#F0CB8C'],
    wing: ['#FFB6D9', '#D9639F'],
  },
  max: {
    coat: ['#FFD1C2', '#F2587A', '#A32563', '#7C174C'],
    belly: '#FFE39A',
    horn: ['#FFF3A0', '#FFA81F'],
    wing: ['#FFD15C', '#F2762A'],
  },
};

const BODY =
  'M0 -262 C72 -262 104 -212 104 -168 C104 -140 132 -116 132 -70 C132 -20 88 -8 0 -8 C-88 -8 -132 -20 -132 -70 C-132 -116 -104 -140 -104 -168 C-104 -212 -72 -262 0 -262 Z';

const look = (name: string, { coat, belly, horn, wing }: (typeof KINDS)[string]) => {
  const spike = `<path d="M-70 -226 C-104 -246 -112 -282 -96 -312 C-86 -290 -66 -278 -44 -250 Z" fill="url(#horn)"/><path d="M-92 -262 Q-80 -262 -70 -272 M-99 -284 Q-90 -284 -84 -292" fill="none" stroke="#C9854E" stroke-width="4" stroke-linecap="round" opacity=".6"/>`;
  return {
    [`body-${name}`]: `<defs>${skin('skin', coat)}<clipPath id="belly"><path d="M0 -112 C52 -112 78 -82 76 -50 C74 -18 44 -10 0 -10 C-44 -10 -74 -18 -76 -50 C-78 -82 -52 -112 0 -112 Z"/></clipPath></defs><path d="${BODY}" fill="url(#skin)"/>
      <g clip-path="url(#belly)"><rect x="-90" y="-120" width="180" height="120" fill="${belly}"/>${stroke('M-90 -82 Q0 -66 90 -82 M-90 -52 Q0 -36 90 -52 M-90 -24 Q0 -8 90 -24', 5, coat[1], 'opacity=".45"')}</g>
      ${gleam('M-70 -196 Q-58 -236 -22 -246', 13)}`,
    [`horns-${name}`]: `<defs>${fall('horn', horn[0], horn[1])}</defs>${spike}<g transform="scale(-1 1)">${spike}</g>`,
    [`wing-${name}`]: `<defs>${fall('wing', wing[0], wing[1])}</defs><path d="M-88 -132 C-130 -196 -190 -214 -236 -196 C-222 -184 -218 -170 -220 -156 C-206 -160 -194 -154 -188 -140 C-176 -148 -160 -144 -152 -130 C-138 -136 -118 -124 -96 -96 Z" fill="url(#wing)" stroke="${coat[2]}" stroke-width="7" stroke-linejoin="round"/>${stroke('M-96 -124 C-130 -160 -176 -184 -222 -188 M-112 -128 Q-160 -158 -190 -146', 5, coat[2], 'opacity=".5"')}`,
    [`arm-${name}`]: `<defs>${skin('skin', coat)}</defs><path d="M-104 -126 C-140 -124 -164 -94 -162 -66 C-160 -46 -138 -42 -130 -56 C-124 -70 -116 -78 -100 -78 Z" fill="url(#skin)"/>${stroke('M-160 -60 l-7 10 M-150 -51 l-4 11 M-139 -50 l0 11', 6, '#FFF3D6')}`,
    [`foot-${name}`]: `<defs>${fall('skin', coat[1], coat[2])}</defs><path d="M-96 -16 C-96 -40 -30 -40 -30 -16 C-28 6 -36 8 -62 8 C-92 8 -100 6 -96 -16 Z" fill="url(#skin)"/><circle cx="-82" cy="0" r="7" fill="#FFF3D6"/><circle cx="-63" cy="3" r="7" fill="#FFF3D6"/><circle cx="-44" cy="0" r="7" fill="#FFF3D6"/>`,
    [`tail-${name}`]: `<defs>${skin('skin', coat)}${fall('horn', horn[0], horn[1])}</defs><path d="M80 -50 C140 -20 196 -34 204 -88 C206 -104 226 -104 226 -86 C224 -16 150 26 72 -2 Z" fill="url(#skin)"/><path d="M198 -90 C190 -116 206 -138 224 -142 C238 -124 240 -104 230 -86 Z" fill="url(#horn)"/>`,
  };
};

const fang = (x: number, y: number) =>
  `<path d="M${x - 8} ${y} H${x + 8} L${x} ${y + 18} Z" fill="#fff" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>`;

const aura = (color: string, edge: string) =>
  `<defs><radialGradient id="heat"><stop offset=".45" stop-color="${color}" stop-opacity=".85"/><stop offset="1" stop-color="${edge}" stop-opacity="0"/></radialGradient></defs><ellipse cx="0" cy="-140" rx="220" ry="196" fill="url(#heat)"/>`;

export const drawings: Record<string, string> = {
  ...Object.assign({}, ...Object.entries(KINDS).map(([name, kind]) => look(name, kind))),
  aura: aura('#FFD15C', '#FF7A3D'),
  crown: `<defs>${fall('gold', '#FFEB8C', '#F2A626')}</defs><path d="M-50 -244 L-60 -296 L-30 -274 L0 -310 L30 -274 L60 -296 L50 -244 Q0 -226 -50 -244 Z" fill="url(#gold)" stroke="url(#gold)" stroke-width="8" stroke-linejoin="round"/>${stroke('M-48 -246 Q0 -229 48 -246', 8, '#D98A17')}<circle cx="0" cy="-262" r="11" fill="#53BFEF"/><circle cx="-3" cy="-265" r="3.6" fill="#fff"/><circle cx="-30" cy="-260" r="7" fill="#F0506A"/><circle cx="30" cy="-260" r="7" fill="#F0506A"/><circle cx="0" cy="-312" r="9" fill="#FFF3B0"/><circle cx="-61" cy="-298" r="7.5" fill="#FFF3B0"/><circle cx="61" cy="-298" r="7.5" fill="#FFF3B0"/>`,
  eye: eye(-38, -178, 27, '#2A1740', '#6B4A8E'),
  'eye-closed': eyeClosed(-38, -178, 27),
  'eye-happy': eyeHappy(-38, -178, 27),
  'eye-ouch': eyeOuch(-38, -178, 27, 1),
  brow: stroke('M-70 -222 L-22 -206', 12, INK, 'opacity=".85"'),
  cheek: cheek(-74, -146, 19),
  mouth: `${stroke('M-34 -138 Q0 -120 34 -138', 7.5)}${fang(-20, -132)}${fang(20, -132)}`,
  'mouth-open': `${laugh(0, -146, 40, 44, 6)}${fang(-20, -141)}${fang(20, -141)}`,
  'mouth-round': `<ellipse cx="0" cy="-126" rx="14" ry="15" fill="#9E2F35" stroke="${INK}" stroke-width="6"/>`,
  'mouth-sad': stroke('M-24 -122 Q0 -140 24 -122', 7.5),
};

export default sheetOf(SHEET, drawings, 1.4);
