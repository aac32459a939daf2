import { blur, box, fade, inner, svg } from '../shapes.ts';

const track = svg(
  90,
  48,
  `<defs>${blur('soft', 4)}</defs>${box(2, 6, 86, 42, 22, 'fill="#3B5A4A" fill-opacity=".25" filter="url(#soft)"')}${box(0, 0, 90, 46, 23, 'fill="#fff"')}${box(6, 6, 78, 34, 17, 'fill="#E5D3B4"')}`,
  { slice: '0 26', bleed: '2 4 10 4' },
);

const filling = (light: string, dark: string) =>
  svg(
    60,
    32,
    `<defs>${fade('face', light, dark)}</defs>${box(0, 0, 60, 32, 16, 'fill="url(#face)"')}${box(12, 5, 36, 7, 3.5, 'fill="#fff" fill-opacity=".5"')}`,
    { slice: '0 18' },
  );

const CRYSTALS = [
  [70, 640, 1.1, -12],
  [128, 664, 0.8, 14],
  [690, 640, 1.2, 10],
  [640, 668, 0.75, -14],
] as const;

/** Rocks around the opening of a cave, with crystals that shine. */
const cave = svg(
  768,
  760,
  `<defs>${fade('rock', '#8E86D8', '#6A62B8')}${fade('far', '#B7B0F2', '#9A92E0')}<radialGradient id="deep" cx=".5" cy=".72" r=".75"><stop offset="0" stop-color="#FFE3B0"/><stop offset=".4" stop-color="#F2A9B8"/><stop offset="1" stop-color="#7C63B8"/></radialGradient>${fade('gem', '#DFFBFF', '#5CC9F0')}</defs>
   <path d="M0 300 C60 190 150 210 210 130 C260 66 340 40 400 70 C470 30 560 80 590 150 C650 190 720 200 768 310 V760 H0 Z" fill="url(#far)"/>
   <path d="M0 760 V420 C40 330 120 330 160 250 C210 160 300 130 384 132 C480 130 570 168 612 256 C650 330 730 340 768 430 V760 Z" fill="url(#rock)"/>
   <path d="M112 760 C96 560 160 300 384 290 C608 300 672 560 656 760 Z" fill="#574E9E"/><path d="M138 760 C126 580 182 330 384 322 C586 330 642 580 630 760 Z" fill="url(#deep)"/>
   <path d="M196 236 C240 180 300 160 360 158 M30 420 C50 380 90 366 126 344" fill="none" stroke="#C9C3FA" stroke-width="13" stroke-linecap="round" opacity=".6"/>
   ${CRYSTALS.map(([x, y, size, turn]) => `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M0 0 L-24 -34 L-14 -96 L6 -112 L24 -80 L22 -30 Z" fill="url(#gem)"/><path d="M-14 -96 L-4 -40 L0 0 M-4 -40 L22 -30 M6 -112 L-4 -40" fill="none" stroke="#fff" stroke-width="3.500" opacity=".7"/></g>`).join('')}`,
  { scale: 1 },
);

const dusk = svg(
  90,
  180,
  `<defs>${fade('air', '#6C7BE0', '#A9A6F2', '#FBC9C0', '#FFE6C4')}</defs><rect width="90" height="180" fill="url(#air)"/>`,
  { scale: 0.6 },
);
const floor = svg(
  96,
  400,
  `<defs>${fade('sand', '#F6D49C', '#E2A96E', '#D2925C')}</defs><rect width="96" height="400" fill="url(#sand)"/><rect width="96" height="10" fill="#FFEBC4"/>`,
  { scale: 0.6 },
);
const pebbles = svg(
  768,
  150,
  `<g fill="#B9784A" fill-opacity=".5">${[
    [60, 50, 26],
    [96, 62, 15],
    [300, 112, 20],
    [470, 40, 13],
    [664, 96, 28],
    [706, 82, 17],
    [560, 124, 12],
    [180, 120, 12],
  ]
    .map(([x, y, r]) => `<ellipse cx="${x}" cy="${y! + 5}" rx="${r}" ry="${r! * 0.55}"/>`)
    .join('')}</g><g fill="#F9E2B8">${[
    [60, 50, 26],
    [96, 62, 15],
    [300, 112, 20],
    [470, 40, 13],
    [664, 96, 28],
    [706, 82, 17],
    [560, 124, 12],
    [180, 120, 12],
  ]
    .map(([x, y, r]) => `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r! * 0.55}"/>`)
    .join('')}</g>`,
  { scale: 1 },
);

/** The cave as a picture in a white frame. Its ground begins 360 above its lower edge. */
const den = svg(
  704,
  1000,
  `<defs><clipPath id="frame">${box(10, 10, 684, 968, 56, '')}</clipPath>${blur('dim', 8)}</defs>${box(6, 20, 692, 980, 66, 'fill="#1E1B4B" fill-opacity=".4" filter="url(#dim)"')}${box(0, 0, 704, 1000, 66, 'fill="#A79CE8"')}${box(0, 0, 704, 988, 66, 'fill="#fff"')}
   <g clip-path="url(#frame)"><g transform="scale(8 4)">${inner(dusk)}</g><g transform="translate(-32 36)">${inner(cave)}</g><g transform="translate(0 640) scale(8 1)">${inner(floor)}</g><g transform="translate(-32 690)">${inner(pebbles)}</g></g>`,
  { bleed: '4 4 14 4', scale: 1.2 },
);

export default {
  cave,
  dusk,
  floor,
  pebbles,
  den,
  heads: svg(
    120,
    88,
    `<defs>${blur('soft', 5)}</defs>${box(3, 8, 114, 80, 42, 'fill="#2E2A6B" fill-opacity=".25" filter="url(#soft)"')}${box(0, 0, 120, 84, 42, 'fill="#fff"')}${box(6, 6, 108, 72, 36, 'fill="#EFE9FF"')}`,
    { slice: '0 44', bleed: '4 8 14 8' },
  ),
  'head-now': svg(
    104,
    108,
    `<defs>${fade('face', '#FFF6D8', '#FFE2A0')}${fade('rim', '#FFC65C', '#FF9A2E')}</defs><circle cx="52" cy="56" r="51" fill="#DE7414"/><circle cx="52" cy="52" r="51" fill="url(#rim)"/><circle cx="52" cy="52" r="43" fill="url(#face)"/>`,
  ),
  /** Lies over whoever was beaten. */
  'head-beaten': svg(62, 62, '<circle cx="31" cy="31" r="31" fill="#EFE9FF" opacity=".72"/>'),
  'health-off': svg(60, 32, box(0, 0, 60, 32, 16, 'fill="#D3BF9C"'), { slice: '0 18' }),
  sky: svg(
    90,
    180,
    `<defs>${fade('air', '#79BEF6', '#A9DCFA', '#FFE9C4', '#FFF3DA')}</defs><rect width="90" height="180" fill="url(#air)"/>`,
    { scale: 0.6 },
  ),
  'health-track': track,
  'health-red': filling('#FF9CA6', '#E9405A'),
  'health-blue': filling('#8FD2FB', '#2F8FE0'),
  'health-green': filling('#BDEB74', '#57BE3F'),
  name: svg(
    100,
    56,
    `<defs>${fade('face', '#FFFDF6', '#FFEFCB')}</defs>${box(0, 4, 100, 52, 26, 'fill="#DDB476"')}${box(0, 0, 100, 50, 25, 'fill="url(#face)"')}${box(3, 3, 94, 44, 22, 'fill="none" stroke="#fff" stroke-width="4"')}`,
    { slice: '0 30' },
  ),
  /** Costs one battle. */
  ticket: svg(
    124,
    92,
    `<defs>${fade('face', '#FFC65C', '#FF9A2E')}</defs><path d="M12 12 H112 Q118 12 118 18 V34 A13 13 0 0 0 118 60 V74 Q118 80 112 80 H12 Q6 80 6 74 V60 A13 13 0 0 0 6 34 V18 Q6 12 12 12 Z" fill="#DE7414" transform="translate(0 6)"/><path d="M12 12 H112 Q118 12 118 18 V34 A13 13 0 0 0 118 60 V74 Q118 80 112 80 H12 Q6 80 6 74 V60 A13 13 0 0 0 6 34 V18 Q6 12 12 12 Z" fill="url(#face)"/><path d="M84 18 V74" stroke="#fff" stroke-width="5" stroke-dasharray="9 8" opacity=".9"/><emoji name="crossed-swords" x="20" y="20" size="52"/>`,
  ),
  clock: svg(
    132,
    146,
    `<defs>${fade('face', '#FFFDF6', '#FFEFCB')}${fade('rim', '#FFC65C', '#FF9A2E')}${blur('soft', 5)}</defs>
     <circle cx="66" cy="88" r="56" fill="#3B5A4A" fill-opacity=".25" filter="url(#soft)"/>
     <path d="M26 22 a16 16 0 0 1 26 -8 L30 36 a16 16 0 0 1 -4 -14 Z M106 22 a16 16 0 0 0 -26 -8 L102 36 a16 16 0 0 0 4 -14 Z" fill="#F0604F"/>${box(58, 6, 16, 20, 7, 'fill="#DE7414"')}
     <circle cx="66" cy="82" r="60" fill="#DE7414"/><circle cx="66" cy="77" r="60" fill="url(#rim)"/><circle cx="66" cy="77" r="47" fill="url(#face)"/>
     <path d="M20 58 q9 -24 30 -32" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".7"/>`,
  ),
};
