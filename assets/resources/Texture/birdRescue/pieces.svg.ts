import { number } from '../digits.ts';
import { blur, box, fade, SHADOW, slab, svg, TONES, type Tone } from '../shapes.ts';

const MEDALS = [
  ['#FFF3A8', '#FFC733', '#E08E12', '#A9600A', '#F4604F'],
  ['#FFFFFF', '#C9D6E2', '#90A2B4', '#5E7084', '#4FA9EC'],
  ['#FFE0C2', '#E09A63', '#B0622F', '#7A3D18', '#63C650'],
] as const;

/** The first three places. */
const medal = (place: number) => {
  const [light, middle, dark, edge, band] = MEDALS[place - 1]!;
  return svg(
    92,
    100,
    `<defs><radialGradient id="face" cx=".36" cy=".28" r=".85"><stop stop-color="${light}"/><stop offset=".6" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></radialGradient></defs>
     <path d="M20 2 H42 L52 40 L34 48 Z" fill="${band}"/><path d="M72 2 H50 L40 40 L58 48 Z" fill="${band}"/><path d="M72 2 H61 L46 40 L58 48 Z" fill="#fff" opacity=".28"/>
     <circle cx="46" cy="62" r="36" fill="${edge}"/><circle cx="46" cy="58" r="36" fill="url(#face)"/><circle cx="46" cy="58" r="27" fill="none" stroke="${dark}" stroke-width="4" opacity=".75"/>
     ${number(place, 46, 61, 36, edge)}${number(place, 46, 58, 36, '#FFFFFF')}<path d="M18 50 q5 -14 17 -19" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".85"/>`,
    { scale: 1.8 },
  );
};

const OWN: Tone = { light: '#FFF7C9', dark: '#FFDE7A', edge: '#E7A52E', ink: '#fff' };

/** A tree's bough with leaves, above a wide view: the poster's scene. Its picture keeps its proportions. */
function poster(): string {
  const [width, height] = [704, 440];
  const leaf = (x: number, y: number, turn: number, size: number, i: number) =>
    `<path d="M0 0 C-16 -14 -14 -38 0 -52 C14 -38 16 -14 0 0 Z" transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" fill="${['#5FBE45', '#86D85A', '#46A63C'][i % 3]}"/>`;
  const crown = Array.from({ length: 96 }, (_, i) => {
    const x = ((i * 47) % 744) - 20;
    const deep = 34 + 42 * Math.abs(Math.cos((x / width) * Math.PI)) ** 1.4;
    return leaf(x, deep + ((i * 31) % 50) - 40, 150 + ((i * 53) % 60), 1.35 - (i % 4) * 0.12, i);
  });
  return svg(
    width,
    height,
    `<defs>${fade('air', '#7FD2FB', '#C6EFFF', '#FFF6DA')}${fade('far', '#B5EBA0', '#86D672')}${fade('near', '#8FDB62', '#62BE48')}<linearGradient id="bark" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#C98A52"/><stop offset="1" stop-color="#8C5429"/></linearGradient><clipPath id="inside"><rect width="${width}" height="${height}" rx="48"/></clipPath>${blur('soft', 5)}</defs>
     <g clip-path="url(#inside)"><rect width="${width}" height="${height}" fill="url(#air)"/>
     <circle cx="560" cy="120" r="120" fill="#FFF6C8" opacity=".5"/><circle cx="560" cy="120" r="62" fill="#FFF3B0" opacity=".9"/>
     <g fill="#fff" opacity=".92"><circle cx="120" cy="172" r="24"/><circle cx="150" cy="158" r="32"/><circle cx="184" cy="172" r="23"/><rect x="100" y="170" width="106" height="26" rx="13"/></g>
     <path d="M0 330 Q160 250 340 316 T704 290 V440 H0 Z" fill="url(#far)"/><path d="M0 378 Q220 318 430 372 T704 360 V440 H0 Z" fill="url(#near)"/>
     <path d="M-20 292 C110 262 250 268 372 286 C500 304 610 296 724 262 V304 C610 342 480 344 366 322 C240 300 110 306 -20 338 Z" fill="url(#bark)"/><path d="M-10 302 C110 274 250 280 372 298 C500 314 610 306 714 276" fill="none" stroke="#E9B27A" stroke-width="7" stroke-linecap="round" opacity=".75"/>
     <path d="M96 290 Q112 260 104 236 M600 300 Q592 268 610 244" stroke="#A86A38" stroke-width="9" fill="none" stroke-linecap="round"/>${leaf(104, 244, -24, 1, 0)}${leaf(106, 252, 38, 0.9, 1)}${leaf(610, 250, 20, 1, 1)}${leaf(604, 262, -44, 0.9, 0)}
     <path d="M0 0 H704 V44 Q352 4 0 62 Z" fill="#3F9A38"/>${crown.join('')}</g>
     ${box(5, 5, width - 10, height - 10, 44, 'fill="none" stroke="#fff" stroke-width="10"')}`,
    { scale: 1.3 },
  );
}

const nest = svg(
  260,
  120,
  `<defs>${fade('straw', '#EDBE7A', '#B5763A')}</defs><path d="M8 40 Q130 78 252 40 Q246 112 130 116 Q14 112 8 40 Z" fill="url(#straw)"/><g fill="none" stroke="#8F5626" stroke-width="5" stroke-linecap="round" opacity=".55"><path d="M24 62 Q120 96 226 66 M36 84 Q130 112 222 84 M60 56 L96 104 M120 68 L150 112 M176 66 L196 98"/></g><g fill="none" stroke="#FFE0A6" stroke-width="6" stroke-linecap="round"><path d="M10 44 Q130 82 250 44 M2 34 L30 54 M258 32 L228 54 M60 54 L44 36 M200 56 L220 38"/></g>`,
);

export default {
  'medal-1': medal(1),
  'medal-2': medal(2),
  'medal-3': medal(3),
  /** Behind the number of every further place. */
  'medal-more': svg(
    92,
    76,
    `<defs>${fade('face', '#D3F1FF', '#9ED9F4')}</defs>${box(4, 8, 84, 62, 31, 'fill="#5FAFD6"')}${box(4, 4, 84, 62, 31, 'fill="#fff"')}${box(9, 9, 74, 52, 26, 'fill="url(#face)"')}`,
  ),
  row: svg(80, 108, slab(TONES.white, { width: 80, height: 108, radius: 32, edge: 7 }), {
    slice: '38 38 45 38',
    bleed: SHADOW,
  }),
  'row-own': svg(80, 108, slab(OWN, { width: 80, height: 108, radius: 32, edge: 9, rim: 5 }), {
    slice: '38 38 45 38',
    bleed: SHADOW,
  }),
  poster: poster(),
  nest,
};
