import { flat, glow, leafDefs, SUMMER, thing, thingDefs, together, tree } from '../land.ts';
import { fade, svg } from '../shapes.ts';

const WIDTH = 380;
const HEIGHT = 360;

const SHADOW = '#2E6B3F';

/** Colours of its own buildings. */
export const defs = `${thingDefs(SHADOW)}${leafDefs('leaf', SUMMER)}${fade('barn', '#FF7B62', '#D8423F')}${fade('roof', '#8C4A3A', '#6B322C')}${fade('white', '#FFFFFF', '#EADFD3')}
      <linearGradient id="tower" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FFFDF6"/><stop offset=".45" stop-color="#FBEFDC"/><stop offset="1" stop-color="#D3B79C"/></linearGradient>
      <linearGradient id="cap" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FF8A6A"/><stop offset=".5" stop-color="#EE5A49"/><stop offset="1" stop-color="#B93540"/></linearGradient>
      <linearGradient id="side" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#fff" stop-opacity=".22"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#5A1420" stop-opacity=".3"/></linearGradient>
      ${fade('pond', '#A8EAFB', '#53BDEB')}`;

/** A landmark stands on a soft light spot of its land; things further down are nearer. */
const landmark = (body: string) =>
  svg(WIDTH, HEIGHT, `<defs>${defs}</defs>${together(body)}`, { bleed: '0 90 10 0' });

/** Own buildings are lit like the emoji beside them: from the left, with soft edges. */
export function barn(x: number, y: number, size: number): string {
  const front =
    'M-62 0 V-66 Q-62 -72 -58 -76 L-38 -108 Q-34 -114 -28 -116 L-6 -126 Q0 -128 6 -126 L28 -116 Q34 -114 38 -108 L58 -76 Q62 -72 62 -66 V0 Z';
  const eave =
    'M-68 -64 L-43 -108 Q-40 -113 -34 -116 L-5 -130 Q0 -132 5 -130 L34 -116 Q40 -113 43 -108 L68 -64';
  const place = `translate(${x} ${y}) scale(${size / 130})`;
  return `${flat(`<g transform="${place}"><g transform="matrix(1 0 -0.62 0.34 0 0)" filter="url(#cast)"><path d="${front}"/></g></g>`)}<g transform="${place}">
    <path d="${front}" fill="url(#barn)"/><path d="M-40 -2 V-84 M-20 -2 V-108 M20 -2 V-108 M40 -2 V-84" stroke="#B92F36" stroke-width="2" stroke-opacity=".35"/><path d="${front}" fill="url(#side)"/>
    <path d="${eave}" fill="none" stroke="#7A3A33" stroke-width="13" stroke-linecap="round" stroke-linejoin="round" transform="translate(0 2)"/><path d="${eave}" fill="none" stroke="#FFF4E4" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>
    <rect x="-15" y="-104" width="30" height="26" rx="6" fill="url(#white)"/><rect x="-10" y="-99" width="20" height="16" rx="3" fill="#6B2A25"/><path d="M-10 -83 q3 -9 10 -6 q7 -4 10 6 z" fill="#FFD257"/>
    <rect x="-33" y="-62" width="66" height="62" rx="7" fill="url(#white)"/><rect x="-27" y="-56" width="25" height="56" rx="3" fill="#C93B3B"/><rect x="2" y="-56" width="25" height="56" rx="3" fill="#C93B3B"/>
    <path d="M-26 -55 L-3 -1 M-3 -55 L-26 -1 M3 -55 L26 -1 M26 -55 L3 -1" stroke="#FFF4E4" stroke-width="5"/></g>`;
}

export function mill(x: number, y: number, size: number): string {
  const tower = 'M-42 0 L-27 -128 H27 L42 0 Q0 12 -42 0 Z';
  const place = `translate(${x} ${y}) scale(${size / 170})`;
  return `${flat(`<g transform="${place}"><g transform="matrix(1 0 -0.62 0.34 0 0)" filter="url(#cast)"><path d="${tower}"/><path d="M-32 -126 Q-28 -168 0 -172 Q28 -168 32 -126 Z"/></g></g>`)}<g transform="${place}">
    <path d="${tower}" fill="url(#tower)"/><path d="M-34 -56 Q0 -48 34 -56" fill="none" stroke="#C9A98A" stroke-width="4" stroke-opacity=".5"/>
    <path d="M-13 5 V-26 A13 13 0 0 1 13 -26 V5 Q0 8 -13 5 Z" fill="#8A5233"/><path d="M-13 5 V-26 A13 13 0 0 1 2 -38" fill="none" stroke="#fff" stroke-width="3" stroke-opacity=".5"/>
    <circle cx="-2" cy="-80" r="10" fill="#fff"/><circle cx="-2" cy="-80" r="7" fill="#58BDEB"/>
    <path d="M-33 -124 Q-30 -166 0 -172 Q30 -166 33 -124 Q0 -112 -33 -124 Z" fill="url(#cap)"/><path d="M-22 -138 Q-18 -156 -4 -162" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-opacity=".55"/></g>`;
}

/** Turns on the mill. */
const sails = svg(
  230,
  230,
  `<defs>${fade('cloth', '#FFFFFF', '#F1E3CF')}</defs><g transform="translate(115 115)">${[0, 90, 180, 270]
    .map(
      (turn) =>
        `<g transform="rotate(${turn + 22})"><rect x="-3.5" y="-108" width="7" height="108" rx="3" fill="#A8663A"/><rect x="3" y="-106" width="30" height="78" rx="5" fill="#C78B58"/><rect x="5" y="-103" width="25" height="72" rx="3" fill="url(#cloth)"/><path d="M5 -85 H30 M5 -67 H30 M5 -49 H30 M17.500 -103 V-31" stroke="#D9B892" stroke-width="2.500"/></g>`,
    )
    .join('')}<circle r="12" fill="#8A4B2B"/><circle r="8" cx="-1" cy="-1.500" fill="#C98350"/></g>`,
);

const pond =
  flat(`<ellipse cx="196" cy="262" rx="152" ry="60" fill="#4C9F4E" fill-opacity=".45"/><ellipse cx="190" cy="254" rx="152" ry="60" fill="#F7E4B0"/><ellipse cx="190" cy="254" rx="138" ry="50" fill="#3FA6D6"/><ellipse cx="190" cy="258" rx="138" ry="47" fill="url(#pond)"/>
  <path d="M84 244 Q118 222 166 220" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-opacity=".75"/><path d="M236 284 q16 -7 34 -4 M120 282 q14 6 32 4" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".6"/>`);

export default {
  'landmark-1': landmark(
    flat(glow(190, 282, 180, 50, '#E9FFB4', 0.9)) +
      tree('leaf', 74, 232, 150) +
      barn(196, 268, 196) +
      thing({ name: 'tractor', x: 300, y: 296, size: 112, flip: true }) +
      thing({ name: 'rooster', x: 112, y: 306, size: 66 }) +
      thing({ name: 'front-facing-baby-chick', x: 60, y: 316, size: 38 }),
  ),
  'landmark-2': landmark(
    flat(glow(180, 290, 130, 36, '#E9FFB4', 0.8)) +
      mill(206, 272, 236) +
      thing({ name: 'tulip', x: 126, y: 300, size: 50 }) +
      thing({ name: 'tulip', x: 160, y: 318, size: 58 }) +
      thing({ name: 'tulip', x: 262, y: 312, size: 52 }) +
      thing({ name: 'ewe', x: 68, y: 306, size: 100 }),
  ),
  'landmark-3': landmark(
    pond +
      tree('leaf', 318, 216, 150) +
      thing({ name: 'duck', x: 172, y: 270, size: 112, sunk: 0.12, free: true }) +
      thing({ name: 'front-facing-baby-chick', x: 262, y: 282, size: 46, sunk: 0.16, free: true }) +
      thing({ name: 'frog', x: 60, y: 322, size: 46 }),
  ),
  'landmark-4': landmark(
    thing({ name: 'sunflower', x: 80, y: 240, size: 120 }) +
      thing({ name: 'sunflower', x: 160, y: 224, size: 130 }) +
      thing({ name: 'sunflower', x: 246, y: 238, size: 118 }) +
      thing({ name: 'cow', x: 200, y: 318, size: 138 }) +
      thing({ name: 'honey-pot', x: 320, y: 308, size: 76 }) +
      thing({ name: 'honeybee', x: 330, y: 190, size: 46, free: true }),
  ),
  'landmark-5': landmark(
    tree('leaf', 306, 224, 160) +
      thing({ name: 'horse', x: 176, y: 284, size: 168 }) +
      thing({ name: 'sheaf-of-rice', x: 74, y: 306, size: 92 }) +
      thing({ name: 'carrot', x: 262, y: 320, size: 56 }),
  ),
  'landmark-6': landmark(
    thing({ name: 'house-with-garden', x: 196, y: 270, size: 214 }) +
      thing({ name: 'pig', x: 92, y: 318, size: 92 }) +
      thing({ name: 'rabbit', x: 290, y: 320, size: 72 }),
  ),
  'landmark-7': landmark(
    tree('leaf', 84, 222, 150) +
      thing({ name: 'ewe', x: 214, y: 262, size: 128 }) +
      thing({ name: 'ram', x: 126, y: 306, size: 112, flip: true }) +
      thing({ name: 'bouquet', x: 300, y: 316, size: 66 }),
  ),
  'landmark-8': landmark(
    tree('leaf', 300, 214, 130) +
      thing({ name: 'tractor', x: 180, y: 274, size: 176 }) +
      thing({ name: 'ear-of-corn', x: 76, y: 300, size: 84 }) +
      thing({ name: 'ear-of-corn', x: 118, y: 320, size: 72 }) +
      thing({ name: 'rooster', x: 288, y: 318, size: 80 }),
  ),
  sails,
};
