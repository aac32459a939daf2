import { blur, fade, svg, TONES } from '../shapes.ts';

/** The road repeats after six levels; these are their distances from its middle line, from below. */
const BENDS = [45, 80, 55, -45, -80, -55];
const STEP = 207.75;
const HEIGHT = BENDS.length * STEP;
const ROAD_WIDTH = 300;

/** A smooth line through all levels, drawn past both ends so that the pieces join. */
function road(): string {
  const point = (i: number) => {
    const bend = BENDS[((i % BENDS.length) + BENDS.length) % BENDS.length]!;
    return { x: ROAD_WIDTH / 2 + bend, y: HEIGHT - (i + 0.5) * STEP };
  };
  let path = `M${point(-2).x} ${point(-2).y}`;
  for (let i = -2; i < BENDS.length + 1; i++) {
    const [before, from, to, after] = [point(i - 1), point(i), point(i + 1), point(i + 2)];
    const bow = (a: number, b: number) => (b - a) / 6;
    path += ` C${from.x + bow(before.x, to.x)} ${from.y + bow(before.y, to.y)} ${to.x - bow(from.x, after.x)} ${to.y - bow(from.y, after.y)} ${to.x} ${to.y}`;
  }
  const line = (colour: string, width: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" ${more}/>`;
  return svg(
    ROAD_WIDTH,
    HEIGHT,
    line('#5FA83C', 122, 'opacity=".35" transform="translate(0 5)"') +
      line('#EBCB8A', 114) +
      line('#FDF1CF', 94) +
      line('#F6E2B2', 8, 'stroke-dasharray="26 25.94" stroke-linecap="round"'),
    { scale: 1 },
  );
}

const PLANK = '#E7A45C';
const PLANK_DARK = '#B96F31';

/** Comes from the left edge of the map and points to the road; two lines of text fit. */
const plank = 'M-30 16 H196 Q206 16 213 23 L244 58 Q250 66 244 74 L213 109 Q206 116 196 116 H-30 Z';
const unitBoard = svg(
  256,
  136,
  `<defs>${fade('wood', '#FFD296', '#EBA25B')}${blur('soft', 5)}</defs>
   <path d="${plank}" fill="#26413A" opacity=".34" filter="url(#soft)" transform="translate(10 14)"/>
   <path d="${plank}" fill="#A8602B" transform="translate(0 9)"/><path d="${plank}" fill="url(#wood)"/>
   <path d="M-10 66 H60 M120 48 H190 M20 92 H120" stroke="#C67C3C" stroke-width="3.500" stroke-linecap="round" stroke-opacity=".28"/>
   <path d="M-30 22 H194 Q204 22 210 29 L238 60" fill="none" stroke="#FFF0D0" stroke-width="6" stroke-linecap="round" stroke-opacity=".9"/>
   <circle cx="218" cy="67" r="7" fill="#A8602B"/><circle cx="216.500" cy="65" r="3" fill="#FFE2B5"/>`,
  { bleed: '0 16 14 0' },
);

const gate = svg(
  520,
  420,
  `<defs>${fade('wood', '#F6BE78', PLANK)}${fade('post', '#D98E48', '#B86C2E')}${blur('soft', 6)}</defs>
   <ellipse cx="84" cy="402" rx="60" ry="13" fill="#2C5C2A" opacity=".35" filter="url(#soft)"/><ellipse cx="436" cy="402" rx="60" ry="13" fill="#2C5C2A" opacity=".35" filter="url(#soft)"/>
   <rect x="60" y="90" width="48" height="314" rx="16" fill="url(#post)"/><rect x="412" y="90" width="48" height="314" rx="16" fill="url(#post)"/>
   <rect x="68" y="100" width="9" height="290" rx="4" fill="#fff" opacity=".25"/><rect x="420" y="100" width="9" height="290" rx="4" fill="#fff" opacity=".25"/>
   <path d="M30 92 Q260 6 490 92 Q504 98 504 112 V160 Q504 176 488 172 Q260 110 32 172 Q16 176 16 160 V112 Q16 98 30 92 Z" fill="${PLANK_DARK}" transform="translate(0 10)"/>
   <path d="M30 92 Q260 6 490 92 Q504 98 504 112 V160 Q504 176 488 172 Q260 110 32 172 Q16 176 16 160 V112 Q16 98 30 92 Z" fill="url(#wood)"/>
   <path d="M36 102 Q260 18 484 102" fill="none" stroke="#FFE1B0" stroke-width="6" stroke-linecap="round"/>
   <emoji name="sunflower" x="30" y="318" size="92"/><emoji name="tulip" x="404" y="326" size="84"/><emoji name="tulip" x="446" y="344" size="64"/>`,
);

const cursor = svg(
  76,
  72,
  `<defs>${fade('face', TONES.orange.light, TONES.orange.dark)}</defs>
   <path d="M14 14 H62 L38 52 Z" fill="#fff" stroke="#fff" stroke-width="24" stroke-linejoin="round"/><path d="M16 17 H60 L38 53 Z" fill="${TONES.orange.edge}" stroke="${TONES.orange.edge}" stroke-width="12" stroke-linejoin="round"/>
   <path d="M16 14 H60 L38 49 Z" fill="url(#face)" stroke="url(#face)" stroke-width="12" stroke-linejoin="round"/>`,
  { bleed: '0 4 4 4' },
);

function mist(): string {
  const puffs = Array.from({ length: 9 }, (_, i) => {
    const [x, r] = [i * 96, 84 + ((i * 37) % 40)];
    return `<circle cx="${x}" cy="${150 - ((i * 53) % 34)}" r="${r}"/>`;
  });
  return svg(
    768,
    280,
    `<defs><linearGradient id="air" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="280"><stop offset=".4" stop-color="#fff"/><stop offset="1" stop-color="#DDF1FB"/></linearGradient></defs>
     <g fill="#BFE2F3" transform="translate(0 7)">${puffs.join('')}</g><g fill="url(#air)">${puffs.join('')}<rect width="768" height="150"/></g>`,
    { scale: 1 },
  );
}

const upright = (width: number, colour: string, more = '') =>
  svg(width, 80, `<rect width="${width}" height="80" rx="${width / 2}" fill="${colour}"/>${more}`, {
    slice: `${width / 2 + 4} 0`,
  });

const round = svg(
  100,
  104,
  `<defs>${fade('face', '#FFFFFF', '#FFF1CF')}${blur('soft', 5)}</defs><circle cx="54" cy="58" r="46" fill="#2A4A5A" opacity=".28" filter="url(#soft)"/><circle cx="50" cy="54" r="48" fill="#F2B24A"/><circle cx="50" cy="48" r="48" fill="#fff"/><circle cx="50" cy="48" r="41" fill="url(#face)"/>`,
  { bleed: '0 10 10 4' },
);

/** Says that a little monster can be met here, with the best result so far. */
const star = (x: number, y: number, size: number, lit: boolean) => {
  const path = 'M0 -13 L4.3 -5 13 -3.8 6.6 2.6 8.2 11.5 0 7.2 -8.2 11.5 -6.6 2.6 -13 -3.8 -4.3 -5 Z';
  const fill = lit ? 'url(#gold)' : '#5A2436';
  return `<path d="${path}" transform="translate(${x} ${y}) scale(${size / 30})" fill="${fill}" stroke="${fill}" stroke-width="5" stroke-linejoin="round"/>`;
};
const battle = (lit: number) =>
  svg(
    220,
    96,
    `<defs>${fade('face', '#FFA58E', '#E4463F')}${fade('bar', '#8E3A54', '#6A2640')}${fade('gold', '#FFF08A', '#FFB726')}${blur('soft', 5)}</defs>
     <rect x="30" y="24" width="190" height="64" rx="32" fill="#26313A" opacity=".32" filter="url(#soft)"/>
     <rect x="24" y="16" width="190" height="66" rx="33" fill="#fff"/><rect x="31" y="23" width="176" height="52" rx="26" fill="url(#bar)"/>${[0, 1, 2].map((i) => star(112 + i * 37, 49, 32, i < lit)).join('')}
     <circle cx="48" cy="53" r="46" fill="#A52B34"/><circle cx="48" cy="47" r="46" fill="#fff"/><circle cx="48" cy="47" r="38" fill="url(#face)"/>
     <path d="M19 38 Q26 20 42 16" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".6"/><emoji name="crossed-swords" x="21" y="19" size="54"/>`,
    { bleed: '0 10 10 0' },
  );

/** Rises from behind the tabs and names what is practised where the map stands. */
const ear = svg(
  140,
  120,
  `<path d="M0 120 V44 Q0 0 44 0 H96 Q140 0 140 44 V120 Z" fill="#F3E7CC"/><path d="M8 120 V46 Q8 8 46 8 H94 Q132 8 132 46 V120 Z" fill="#fff"/>`,
  { slice: '56 54 4 54' },
);

const list = svg(
  56,
  56,
  `<defs>${fade('face', TONES.orange.light, TONES.orange.dark)}</defs><circle cx="28" cy="30" r="26" fill="${TONES.orange.edge}"/><circle cx="28" cy="27" r="26" fill="url(#face)"/><path d="M24 18 H40 M24 27 H40 M24 36 H40" stroke="#fff" stroke-width="5.500" stroke-linecap="round"/><path d="M15 18 h.1 M15 27 h.1 M15 36 h.1" stroke="#fff" stroke-width="6" stroke-linecap="round"/>`,
);

/** Says above a level: here you may go ahead. */
const jumpTip = svg(
  104,
  84,
  `<defs>${fade('face', TONES.orange.light, TONES.orange.dark)}${blur('soft', 4)}</defs><path id="b" d="M30 4 H74 A27 27 0 0 1 74 58 H64 L52 76 L40 58 H30 A27 27 0 0 1 30 4 Z" fill="#26413A" opacity=".32" filter="url(#soft)" transform="translate(4 6)"/>
   <path d="M30 4 H74 A27 27 0 0 1 74 58 H64 L52 76 L40 58 H30 A27 27 0 0 1 30 4 Z" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>
   <path d="M30 18 L50 31 L30 44 Z M53 18 L73 31 L53 44 Z" fill="url(#face)" stroke="url(#face)" stroke-width="7" stroke-linejoin="round"/>`,
  { bleed: '0 8 8 0' },
);

/** The flame of a day without practice. */
const unlit = svg(
  64,
  64,
  `<defs><filter id="grey"><feColorMatrix type="matrix" values=".2 .35 .1 0 .32 .2 .35 .1 0 .35 .2 .35 .1 0 .4 0 0 0 1 0"/></filter></defs><g filter="url(#grey)"><emoji name="fire" size="64"/></g>`,
);

export default {
  'flame-unlit': unlit,
  'jump-tip': jumpTip,
  number: svg(
    54,
    54,
    `<defs>${fade('face', TONES.orange.light, TONES.orange.dark)}</defs><circle cx="27" cy="29" r="25" fill="${TONES.orange.edge}"/><circle cx="27" cy="26" r="25" fill="url(#face)"/>`,
  ),
  road: road(),
  'unit-board': unitBoard,
  gate,
  cursor,
  'map-top': mist(),
  round,
  ear,
  ...Object.fromEntries([0, 1, 2, 3].map((stars) => [`battle-${stars}`, battle(stars)])),
  list,
  'unit-track': upright(44, '#fff', '<rect x="6" y="6" width="32" height="68" rx="16" fill="#E3D3AE"/>'),
  'unit-fill': upright(28, '#FFB62E', '<rect x="5" y="8" width="7" height="64" rx="3.500" fill="#FFE79A"/>'),
  'unit-label': svg(
    74,
    46,
    `<defs>${fade('face', TONES.orange.light, TONES.orange.dark)}${blur('soft', 3)}</defs><rect x="3" y="6" width="70" height="40" rx="20" fill="#26313A" opacity=".3" filter="url(#soft)"/><rect width="74" height="44" rx="22" fill="#fff"/><rect x="4" y="4" width="66" height="36" rx="18" fill="url(#face)"/>`,
    { bleed: '0 8 8 0' },
  ),
  'unit-mark': svg(36, 6, '<rect width="36" height="6" rx="3" fill="#fff"/>'),
};
