import { laurel } from '../achievementBadge/medal.ts';
import { number } from '../digits.ts';
import { box, fade, SHADOW, slab, svg, TONES, type Tone } from '../shapes.ts';

const WIDTH = 668;
const HEIGHT = 330;

const VIOLET: Tone = { light: '#D6C2FF', dark: '#9A72EA', edge: '#6B45BE', ink: '#fff' };

/** A card with a low hill and light from above; what lives on it is drawn apart. */
function card(tone: Tone, hill: readonly [string, string]): string {
  const rays = [-62, -38, -14, 10, 34, 58].map(
    (turn) => `<path d="M0 0 L-30 560 H30 Z" transform="rotate(${turn})"/>`,
  );
  return svg(
    WIDTH,
    HEIGHT,
    `${slab(tone, { width: WIDTH, height: HEIGHT, radius: 58, edge: 14, rim: 10 })}
     <defs><clipPath id="inside"><rect x="12" y="12" width="${WIDTH - 24}" height="${HEIGHT - 38}" rx="46"/></clipPath>${fade('hill', ...hill)}</defs>
     <g clip-path="url(#inside)"><g transform="translate(${WIDTH / 2} -60)" fill="#fff" opacity=".16">${rays.join('')}</g>
     <path d="M0 250 Q180 196 360 238 T${WIDTH} 222 V${HEIGHT} H0 Z" fill="url(#hill)"/><path d="M0 252 Q180 198 360 240 T${WIDTH} 224" fill="none" stroke="#fff" stroke-width="5" opacity=".4"/></g>`,
    { bleed: SHADOW },
  );
}

/** A television that teaches sums. */
const tv = svg(
  330,
  290,
  `<defs>${fade('wood', '#FFD08A', '#EE9440')}${fade('screen', '#F2FCFF', '#A9E2F8')}</defs>
   <g stroke="#A85F22" stroke-linecap="round" fill="none"><path d="M165 66 L122 16 M165 66 L208 16" stroke-width="9"/><path d="M86 250 L72 282 M244 250 L258 282" stroke-width="17"/></g><circle cx="120" cy="14" r="12" fill="#F4604F"/><circle cx="210" cy="14" r="12" fill="#F4604F"/>
   ${box(8, 66, 314, 200, 46, 'fill="#A85F22"')}${box(8, 58, 314, 198, 46, 'fill="url(#wood)"')}${box(16, 65, 298, 184, 40, 'fill="none" stroke="#FFF0CC" stroke-width="5" opacity=".8"')}
   ${box(34, 80, 214, 154, 30, 'fill="#A85F22"')}${box(40, 86, 202, 142, 26, 'fill="url(#screen)"')}
   <circle cx="282" cy="108" r="14" fill="#A85F22"/><circle cx="282" cy="105" r="14" fill="#FFF3D2"/><circle cx="282" cy="150" r="14" fill="#A85F22"/><circle cx="282" cy="147" r="14" fill="#FFF3D2"/><path d="M270 188 H294 M270 202 H294 M270 216 H294" stroke="#A85F22" stroke-width="6" stroke-linecap="round"/>
   ${number(2, 76, 130, 54)}<path d="M108 130 H134 M121 117 V143" stroke="#FF9A2E" stroke-width="10" stroke-linecap="round"/>${number(3, 165, 130, 54)}<g fill="#5FC045">${[66, 92, 140, 166, 192].map((x, i) => `<circle cx="${x + (i > 1 ? 6 : 0)}" cy="190" r="10" ${i > 1 ? 'fill="#FF9A2E"' : ''}/>`).join('')}</g><path d="M52 118 Q54 100 72 98" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".9"/>`,
  { scale: 1.8 },
);

const play = svg(
  110,
  114,
  `<defs>${fade('face', TONES.orange.light, TONES.orange.dark)}</defs><circle cx="55" cy="59" r="54" fill="${TONES.orange.edge}"/><circle cx="55" cy="54" r="54" fill="#fff"/><circle cx="55" cy="54" r="45" fill="url(#face)"/><path d="M44 34 L76 54 L44 74 Z" fill="#fff" stroke="#fff" stroke-width="11" stroke-linejoin="round"/>`,
);

/** An album, opened. */
const album = svg(
  440,
  220,
  `<defs>${fade('cover', '#F4705C', '#C93A30')}<linearGradient id="left" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FFFDF6"/><stop offset=".8" stop-color="#FFF3D6"/><stop offset="1" stop-color="#E5C48C"/></linearGradient><linearGradient id="right" x1="1" y1="0" x2="0" y2="0"><stop stop-color="#FFFDF6"/><stop offset=".8" stop-color="#FFF3D6"/><stop offset="1" stop-color="#E5C48C"/></linearGradient></defs>
   <path d="M14 42 Q14 28 28 28 H412 Q426 28 426 42 V194 Q426 208 412 208 H250 Q220 222 190 208 H28 Q14 208 14 194 Z" fill="#962620" transform="translate(0 8)"/><path d="M14 42 Q14 28 28 28 H412 Q426 28 426 42 V194 Q426 208 412 208 H250 Q220 222 190 208 H28 Q14 208 14 194 Z" fill="url(#cover)"/>
   <path d="M30 30 Q120 -6 220 36 V200 Q120 164 30 190 Z" fill="#D8B27A" transform="translate(0 6)"/><path d="M410 30 Q320 -6 220 36 V200 Q320 164 410 190 Z" fill="#D8B27A" transform="translate(0 6)"/>
   <path d="M30 30 Q120 -6 220 36 V200 Q120 164 30 190 Z" fill="url(#left)"/><path d="M410 30 Q320 -6 220 36 V200 Q320 164 410 190 Z" fill="url(#right)"/>
   <g fill="none" stroke="#E9CF9E" stroke-width="5" stroke-dasharray="12 10" stroke-linecap="round"><circle cx="84" cy="92" r="34"/><circle cx="168" cy="100" r="30"/><circle cx="356" cy="92" r="34"/><circle cx="272" cy="100" r="30"/></g>`,
  { scale: 1.8 },
);

/** A title without letters: a cup between two branches. */
const title = svg(
  250,
  226,
  `<g transform="translate(125 110)">${laurel('#8FDC57', '#46A83C', 98)}<circle cy="7" r="72" fill="#DE7414"/><circle r="72" fill="#fff"/><circle r="61" fill="#FFE3A0"/><emoji name="trophy" x="-50" y="-49" size="100"/></g>`,
);

export default {
  'card-video': card(TONES.blue, ['#C5F08C', '#7CCF57']),
  'card-cups': card(TONES.orange, ['#FFE2AE', '#F4B765']),
  'card-book': card(VIOLET, ['#F5D3F2', '#D59BE0']),
  tv,
  play,
  album,
  title,
};
