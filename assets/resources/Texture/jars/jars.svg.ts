import { blur, box, fade, svg } from '../shapes.ts';

const GLASS =
  'M40 48 H164 Q166 62 180 74 Q198 90 198 122 V232 Q198 270 160 270 H44 Q6 270 6 232 V122 Q6 90 24 74 Q38 62 40 48 Z';
const glassDefs = `<defs>${fade('glass', '#F3FCFF', '#CBEBF7')}${fade('cork', '#F3C48A', '#C98646')}${fade('lid', '#FFD06B', '#FF9A2E')}${fade('paper', '#FFFFFF', '#FFF3DA')}${blur('soft', 7)}</defs>`;

/** What lies in a jar comes between its back and its front. */
const jar = {
  'jar-back': svg(
    204,
    276,
    `${glassDefs}<ellipse cx="106" cy="262" rx="96" ry="16" fill="#7A5A34" fill-opacity=".4" filter="url(#soft)"/><path d="${GLASS}" fill="#9CCFE3"/><path d="${GLASS}" fill="url(#glass)" transform="translate(0 -4)"/><path d="M22 214 Q102 238 182 214 V232 Q180 254 158 254 H46 Q24 254 22 232 Z" fill="#fff" fill-opacity=".5"/>`,
    { bleed: '0 8 14 4' },
  ),
  'jar-front': svg(
    204,
    276,
    `${glassDefs}<path d="${GLASS}" fill="none" stroke="#8CC6DE" stroke-width="7" transform="translate(0 -4)" stroke-opacity=".85"/><path d="M23 118 Q24 98 38 88" fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round"/><path d="M22 142 V196" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-opacity=".85"/><path d="M182 206 V226 Q182 240 172 246" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-opacity=".7"/>
     ${box(30, 10, 144, 46, 18, 'fill="#DE7414"')}${box(30, 4, 144, 44, 18, 'fill="url(#lid)"')}${box(44, 12, 84, 7, 3.5, 'fill="#fff" opacity=".6"')}<path d="M54 28 V42 M78 28 V42 M102 28 V42 M126 28 V42 M150 28 V42" stroke="#E88322" stroke-width="5" stroke-linecap="round" stroke-opacity=".7"/>`,
  ),
  /** For a numeral in place of pictures. */
  'jar-label': svg(
    138,
    122,
    `${glassDefs}${box(0, 5, 138, 117, 30, 'fill="#E0C08B"')}${box(0, 0, 138, 116, 30, 'fill="url(#paper)"')}${box(9, 9, 120, 98, 22, 'fill="none" stroke="#FFC65C" stroke-width="4" stroke-dasharray="9 8" stroke-linecap="round"')}`,
  ),
};

const ice = `<defs>${fade('shell', '#F4FCFF', '#C4E5F4')}${fade('deep', '#6FB6D6', '#A5D8EC')}${fade('front', '#FFFFFF', '#DDF1FA')}${fade('inner', '#DDF3FB', '#F5FCFF')}${fade('grip', '#FFD06B', '#FF9A2E')}${blur('soft', 9)}</defs>`;

const dot = (light: string, dark: string, edge: string) =>
  svg(
    36,
    38,
    `<defs><radialGradient id="ball" cx=".36" cy=".3" r=".8"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient></defs><circle cx="18" cy="20" r="17" fill="${edge}"/><circle cx="18" cy="17.500" r="17" fill="url(#ball)"/><ellipse cx="12" cy="10" rx="5" ry="3.500" fill="#fff" fill-opacity=".85" transform="rotate(-35 12 10)"/>`,
  );

const snow = (x: number, y: number, r: number, opacity: number) =>
  `<g transform="translate(${x} ${y})" stroke="#7CC3E2" stroke-opacity="${opacity}" stroke-width="${r * 0.17}" stroke-linecap="round" fill="none">${[0, 60, 120].map((turn) => `<path d="M0 ${-r} V${r} M${-r * 0.3} ${-r * 0.78} L0 ${-r * 0.5} L${r * 0.3} ${-r * 0.78} M${-r * 0.3} ${r * 0.78} L0 ${r * 0.5} L${r * 0.3} ${r * 0.78}" transform="rotate(${turn})"/>`).join('')}</g>`;

export default {
  ...jar,
  /** The freezer around its drawers, with snow on top. */
  freezer: svg(
    300,
    300,
    `${ice}<rect x="12" y="30" width="280" height="276" rx="50" fill="#2E6B3F" fill-opacity=".35" filter="url(#soft)"/>${box(0, 8, 300, 292, 52, 'fill="#7DB9D4"')}${box(0, 0, 300, 288, 52, 'fill="url(#shell)"')}${box(16, 96, 268, 176, 34, 'fill="url(#deep)"')}<path d="M14 56 Q18 18 56 13" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round"/>`,
    { slice: '116 80 60 80', bleed: '0 8 18 4' },
  ),
  'freezer-snow': svg(
    716,
    58,
    `<defs>${fade('snow', '#FFFFFF', '#E3F3FA')}</defs><path d="M26 40 C4 40 4 12 30 12 C44 -6 92 -4 110 6 C150 -6 210 0 236 6 C290 -8 350 2 372 6 C430 -6 500 -2 520 6 C570 -6 640 -4 660 8 C700 2 714 22 700 36 Q692 46 682 36 Q672 30 664 42 Q652 62 640 42 Q630 32 612 34 H120 Q104 32 98 46 Q88 60 78 44 Q70 32 56 38 Q44 44 26 40 Z" fill="#B4DBEC" transform="translate(0 5)"/><path d="M26 40 C4 40 4 12 30 12 C44 -6 92 -4 110 6 C150 -6 210 0 236 6 C290 -8 350 2 372 6 C430 -6 500 -2 520 6 C570 -6 640 -4 660 8 C700 2 714 22 700 36 Q692 46 682 36 Q672 30 664 42 Q652 62 640 42 Q630 32 612 34 H120 Q104 32 98 46 Q88 60 78 44 Q70 32 56 38 Q44 44 26 40 Z" fill="url(#snow)"/>`,
  ),
  /** Where the freezer's face shows. */
  'freezer-lamp': svg(
    116,
    116,
    `${ice}<circle cx="58" cy="60" r="56" fill="#7DB9D4"/><circle cx="58" cy="56" r="56" fill="#fff"/><circle cx="58" cy="56" r="45" fill="url(#inner)"/>${snow(58, 56, 26, 0.9)}`,
  ),
  /** A drawer: the place for what it gets, and a front with its dots below. */
  drawer: svg(
    240,
    200,
    `${ice}<defs>${fade('panel', '#A6E1F7', '#5DB9E2')}</defs>${box(0, 8, 240, 192, 36, 'fill="#2F86B4"')}${box(0, 0, 240, 190, 36, 'fill="url(#panel)"')}${box(10, 10, 220, 108, 27, 'fill="#3F97C2"')}${box(10, 15, 220, 103, 26, 'fill="url(#inner)"')}<path d="M24 48 Q25 28 46 27" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"/>
     ${box(10, 124, 220, 6, 3, 'fill="#fff" opacity=".55"')}`,
    { slice: '60 60 84 60' },
  ),
  /** Bears a drawer's dots. */
  'drawer-label': svg(
    80,
    56,
    `<defs>${fade('paper', '#FFFFFF', '#FFF6E2')}</defs>${box(0, 4, 80, 52, 26, 'fill="#2F86B4" opacity=".7"')}${box(0, 0, 80, 52, 26, 'fill="url(#paper)"')}`,
    { slice: '26 28' },
  ),
  'drawer-glow': svg(
    264,
    224,
    `<rect x="9" y="9" width="246" height="206" rx="42" fill="none" stroke="#FFF6C4" stroke-width="18" stroke-opacity=".7"/><rect x="9" y="9" width="246" height="206" rx="42" fill="none" stroke="#FFD23F" stroke-width="9"/>`,
    { slice: '70' },
  ),
  'dot-normal': dot('#8FDCFA', '#2F9FD6', '#1F7FB2'),
  'dot-right': dot('#B4EC70', '#58C23F', '#3A9A33'),
  'dot-wrong': dot('#FFB0A2', '#F0705F', '#C6402F'),
  /** A disc for the freezer's face. */
  'face-disc': svg(
    176,
    180,
    `<defs><radialGradient id="snowball" cx=".36" cy=".26" r=".9"><stop stop-color="#FFFFFF"/><stop offset=".6" stop-color="#E6F6FD"/><stop offset="1" stop-color="#A6D8EE"/></radialGradient></defs><circle cx="88" cy="92" r="86" fill="#6FAECB"/><circle cx="88" cy="87" r="86" fill="url(#snowball)"/><path d="M28 62 Q40 32 70 22" fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round"/>`,
    { scale: 2 },
  ),
  /** Ear muffs against the cold. */
  muff: svg(
    52,
    74,
    `<defs>${fade('wool', '#FF9E8C', '#E9534A')}</defs><rect x="2" y="6" width="48" height="68" rx="23" fill="#B8353A"/><rect x="2" y="1" width="48" height="68" rx="23" fill="url(#wool)"/><path d="M13 24 Q14 13 24 11" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".7"/>`,
  ),
  band: svg(
    190,
    84,
    `<path d="M10 82 C10 24 50 8 95 8 C140 8 180 24 180 82" fill="none" stroke="#B8353A" stroke-width="13" stroke-linecap="round"/><path d="M10 80 C10 21 50 5 95 5 C140 5 180 21 180 80" fill="none" stroke="#F57765" stroke-width="9" stroke-linecap="round"/>`,
    { bleed: '4 4 6 4' },
  ),
  flake: svg(48, 48, snow(24, 24, 20, 1)),
};
