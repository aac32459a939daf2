import {
  bush,
  creature,
  flat,
  glow,
  type Leaves,
  leafDefs,
  pine,
  placed,
  thing,
  thingDefs,
  together,
  tree,
} from '../land.ts';
import { svg } from '../shapes.ts';

const SHADOW = '#1F5F62';
const PINES: Leaves = { light: '#7FD6A8', middle: '#2F9F84', dark: '#1B6C6C' };
const AUTUMN: Leaves = { light: '#FFD27A', middle: '#F79B45', dark: '#D6683A' };

/** Colours of its own buildings. */
export const defs = `${thingDefs(SHADOW)}${leafDefs('leaf', PINES)}${leafDefs('gold', AUTUMN)}
      <linearGradient id="stone" x1="0" y1="0" x2="1" y2=".3"><stop stop-color="#FBD9C0"/><stop offset=".4" stop-color="#DE9A82"/><stop offset="1" stop-color="#9C5A60"/></linearGradient>
      <linearGradient id="snow" x1="0" y1="0" x2="1" y2=".3"><stop stop-color="#FFFFFF"/><stop offset=".5" stop-color="#F1F6FF"/><stop offset="1" stop-color="#B9CBEA"/></linearGradient>
      <linearGradient id="canvas" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FFC46B"/><stop offset="1" stop-color="#F58A3A"/></linearGradient>`;

const landmark = (body: string) =>
  svg(380, 360, `<defs>${defs}</defs>${together(body)}`, { bleed: '0 90 10 0' });

const PEAK = 'M24 300 L132 104 Q152 66 176 100 L212 152 L236 122 Q250 106 264 126 L362 300 Q190 322 24 300 Z';

/** The mountain in whose cave the dragon lives. */
export const mountain = `${flat(`<path d="${PEAK}" fill="#1F5F62" fill-opacity=".26" transform="translate(17 0)"/>`)}<path d="${PEAK}" fill="url(#stone)"/>
  <path d="M152 80 L212 152 L176 226 L190 310 L362 300 L264 126 Q250 106 236 122 L212 152 Z" fill="#8C4C5C" fill-opacity=".22"/>
  <path d="M92 176 L132 104 Q152 66 176 100 L207 145 Q196 172 178 150 Q164 186 146 158 Q128 190 112 166 Q104 184 92 176 Z" fill="url(#snow)"/><path d="M218 144 L236 122 Q250 106 264 126 L284 162 Q270 176 258 158 Q242 178 232 154 Q224 160 218 144 Z" fill="url(#snow)"/>
  <path d="M118 302 Q112 214 190 208 Q268 214 262 302 Q190 312 118 302 Z" fill="#7A4650"/><path d="M130 303 Q126 224 190 219 Q256 224 250 303 Q190 311 130 303 Z" fill="#3A2440"/>`;

export function tent(x: number, y: number, size: number): string {
  const place = `translate(${x} ${y}) scale(${size / 200})`;
  return `${flat(`<g transform="${place}"><g transform="matrix(1 0 -0.62 0.34 0 0)" filter="url(#cast)"><path d="M-100 0 L-12 -128 H12 L100 0 Z"/></g></g>`)}<g transform="${place}">
    <path d="M-104 0 Q-108 -8 -102 -16 L-16 -128 Q0 -146 16 -128 L102 -16 Q108 -8 104 0 Q0 14 -104 0 Z" fill="url(#canvas)"/><path d="M0 -137 Q10 -136 16 -128 L102 -16 Q108 -8 104 0 Q80 6 48 8 Z" fill="#C9542E" fill-opacity=".28"/>
    <path d="M-34 8 L0 -98 L34 8 Q0 12 -34 8 Z" fill="#6B3540"/><path d="M0 -98 L-34 8 Q-44 7 -52 4 Q-16 -30 0 -98 Z" fill="#FFE0AA"/><path d="M0 -98 L34 8 Q44 7 52 4 Q16 -30 0 -98 Z" fill="#F9B563"/>
    <path d="M-84 -24 L-12 -118" stroke="#fff" stroke-opacity=".6" stroke-width="7" stroke-linecap="round"/><path d="M0 -136 V-166" stroke="#8A5233" stroke-width="6" stroke-linecap="round"/><path d="M2 -166 L38 -156 L2 -144 Z" fill="#F0524F"/></g>`;
}

export const campfire = (x: number, y: number) =>
  `${flat(glow(x, y, 90, 44, '#FFD36B', 0.8))}<path d="M${x - 34} ${y + 2} L${x + 30} ${y - 10} M${x - 30} ${y - 10} L${x + 34} ${y + 2}" stroke="#7E4A36" stroke-width="14" stroke-linecap="round"/><path d="M${x - 32} ${y - 1} L${x + 28} ${y - 12}" stroke="#B77A55" stroke-width="5" stroke-linecap="round"/><emoji name="fire" x="${x - 30}" y="${y - 66}" size="60"/>`;

export default {
  'landmark-1': landmark(
    pine('leaf', 62, 236, 170) +
      pine('leaf', 318, 226, 150) +
      tent(196, 282, 214) +
      campfire(96, 322) +
      thing({ name: 'hedgehog', x: 226, y: 336, size: 80 }),
  ),
  'landmark-2': landmark(
    tree('gold', 92, 234, 176) +
      tree('gold', 306, 216, 140) +
      thing({ name: 'bison', x: 204, y: 292, size: 168 }) +
      thing({ name: 'skunk', x: 96, y: 318, size: 86 }) +
      thing({ name: 'wood', x: 306, y: 314, size: 84 }),
  ),
  'landmark-3': landmark(
    pine('leaf', 310, 230, 170) +
      thing({ name: 'deer', x: 190, y: 296, size: 168 }) +
      pine('leaf', 66, 282, 150) +
      thing({ name: 'chipmunk', x: 292, y: 318, size: 78 }) +
      thing({ name: 'mushroom', x: 118, y: 322, size: 50 }),
  ),
  'landmark-4': landmark(
    pine('leaf', 74, 240, 176) +
      thing({ name: 'ram', x: 190, y: 292, size: 150 }) +
      thing({ name: 'honey-pot', x: 286, y: 308, size: 78 }) +
      tree('gold', 316, 222, 140) +
      thing({ name: 'mushroom', x: 100, y: 322, size: 56 }),
  ),
  'landmark-5': landmark(
    tree('gold', 310, 222, 160) +
      thing({ name: 'goat', x: 180, y: 286, size: 150 }) +
      thing({ name: 'evergreen-tree', x: 70, y: 246, size: 120 }) +
      thing({ name: 'hiking-boot', x: 292, y: 316, size: 70 }),
  ),
  'landmark-6': landmark(
    pine('leaf', 68, 244, 170) +
      thing({ name: 'llama', x: 196, y: 288, size: 168 }) +
      thing({ name: 'backpack', x: 300, y: 312, size: 84 }) +
      thing({ name: 'mushroom', x: 104, y: 322, size: 50 }),
  ),
  'landmark-7': landmark(
    tree('gold', 74, 232, 160) +
      pine('leaf', 316, 230, 150) +
      thing({ name: 'beaver', x: 176, y: 292, size: 124 }) +
      thing({ name: 'wood', x: 276, y: 314, size: 90 }) +
      thing({ name: 'maple-leaf', x: 104, y: 322, size: 54 }),
  ),
  'landmark-8': landmark(
    pine('leaf', 306, 236, 180) +
      thing({ name: 'badger', x: 196, y: 296, size: 136 }) +
      thing({ name: 'owl', x: 88, y: 284, size: 96 }) +
      thing({ name: 'fallen-leaf', x: 276, y: 320, size: 50 }),
  ),
  cave: landmark(
    placed('translate(14 28) scale(.92)', mountain) + pine('leaf', 48, 312, 116) + bush('leaf', 318, 318, 26),
  ),
  'creature-1': creature('dragon', 130, SHADOW),
  'creature-2': creature('t-rex', 128, SHADOW),
  'creature-3': creature('gorilla', 124, SHADOW),
  'creature-4': creature('bat', 126, SHADOW),
  /** Flickers on the campfire. */
  flame: svg(64, 64, '<emoji name="fire" x="0" y="0" size="64"/>'),
  /** Runs down the waterfalls. */
  ripples: svg(
    70,
    56,
    '<path d="M14 8 V34 M36 20 V50 M57 6 V30" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-opacity=".85"/>',
  ),
  eagle: svg(110, 110, '<emoji name="eagle" x="5" y="5" size="100"/>'),
  cabin: svg(150, 170, '<emoji name="aerial-tramway" x="5" y="10" size="140"/>'),
};
