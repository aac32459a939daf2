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

const unitBoard = svg(
  270,
  96,
  `<defs>${fade('wood', '#F6BE78', PLANK)}${blur('soft', 5)}</defs>
   <path d="M0 14 H222 L262 50 L222 88 H0 Z" fill="#2C5C2A" opacity=".3" filter="url(#soft)"/>
   <path d="M-10 14 H220 Q228 14 234 20 L258 44 Q264 50 258 56 L234 80 Q228 86 220 86 H-10 Z" fill="${PLANK_DARK}"/>
   <path d="M-10 6 H220 Q228 6 234 12 L258 36 Q264 42 258 48 L234 72 Q228 78 220 78 H-10 Z" fill="url(#wood)"/>
   <path d="M-10 13 H218 Q226 13 231 18 L250 37" fill="none" stroke="#FFE1B0" stroke-width="5" stroke-linecap="round" opacity=".9"/>
   <path d="M18 62 H150 M70 24 H190" stroke="${PLANK_DARK}" stroke-width="3" stroke-linecap="round" opacity=".25"/>
   <circle cx="232" cy="42" r="6" fill="${PLANK_DARK}"/>`,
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

export default { road: road(), 'unit-board': unitBoard, gate, cursor, 'map-top': mist() };
