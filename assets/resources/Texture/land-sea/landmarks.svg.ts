import { bush, creature, flat, type Leaves, leafDefs, thing, thingDefs, together } from '../land.ts';
import { fade, svg } from '../shapes.ts';

const WIDTH = 380;
const HEIGHT = 360;

const SHADOW = '#2C7A5E';
const PALMS: Leaves = { light: '#B7E87A', middle: '#63C26B', dark: '#2E9A6C' };

/** Colours of its own buildings. */
export const defs = `${thingDefs(SHADOW)}${leafDefs('leaf', PALMS)}${fade('glass', '#FFF6B8', '#FFC93F')}
      <linearGradient id="white" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FFFFFF"/><stop offset=".45" stop-color="#F8F3EE"/><stop offset="1" stop-color="#C9BDC6"/></linearGradient>
      <linearGradient id="red" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FF8E78"/><stop offset=".45" stop-color="#F05A52"/><stop offset="1" stop-color="#B53448"/></linearGradient>
      <radialGradient id="rock" cx=".3" cy=".2" r=".95"><stop stop-color="#E9DED4"/><stop offset=".55" stop-color="#B9A9A8"/><stop offset="1" stop-color="#83777F"/></radialGradient>
      <linearGradient id="beam" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#FFF3A8" stop-opacity=".85"/><stop offset="1" stop-color="#FFF3A8" stop-opacity="0"/></linearGradient>`;

const landmark = (body: string) =>
  svg(WIDTH, HEIGHT, `<defs>${defs}</defs>${together(body)}`, { bleed: '0 90 10 0' });

/** Lit from the left like everything else; its lamp turns. */
export function lighthouse(x: number, y: number, size: number): string {
  const side = (h: number) => 40 - h * 0.135;
  const ring = (from: number, to: number, fill: string) =>
    `<path d="M${-side(from)} ${-from} Q0 ${-from + 9} ${side(from)} ${-from} L${side(to)} ${-to} Q0 ${-to + 9} ${-side(to)} ${-to} Z" fill="${fill}"/>`;
  const body = [0, 1, 2, 3, 4]
    .map((i) => ring(i * 28, i * 28 + 28, i % 2 ? 'url(#white)' : 'url(#red)'))
    .join('');
  const place = `translate(${x} ${y}) scale(${size / 200})`;
  return `${flat(`<g transform="${place}"><g transform="matrix(1 0 -0.62 0.34 0 0)" filter="url(#cast)">${body}<rect x="-17" y="-178" width="34" height="38"/></g></g>`)}<g transform="${place}">
    ${body}<path d="M-10 6 V-20 A10 10 0 0 1 10 -20 V6 Q0 9 -10 6 Z" fill="#6B3B3E"/>
    <rect x="-28" y="-149" width="56" height="12" rx="6" fill="#5B6B8C"/><rect x="-28" y="-149" width="30" height="5" rx="2.500" fill="#fff" fill-opacity=".35"/>
    <rect x="-15" y="-176" width="30" height="30" rx="4" fill="url(#glass)"/><path d="M-5 -176 V-146 M6 -176 V-146" stroke="#5B6B8C" stroke-width="3"/>
    <path d="M-24 -172 Q-20 -196 0 -200 Q20 -196 24 -172 Q0 -164 -24 -172 Z" fill="url(#red)"/><circle cy="-201" r="5" fill="#FFD257"/></g>`;
}

const stone = (x: number, y: number, rx: number, ry: number) =>
  `<ellipse cx="${x + 6}" cy="${y + ry * 0.75}" rx="${rx * 1.1}" ry="${ry * 0.45}" fill="#2C7A5E" fill-opacity=".25"/><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#rock)"/>`;

const ROCK = 'M60 292 Q40 206 100 158 Q128 92 206 104 Q290 96 318 178 Q352 240 334 292 Q196 320 60 292 Z';
export const cave = `${flat(`<path d="${ROCK}" fill="#2C7A5E" fill-opacity=".3" transform="translate(22 2)"/>`)}<path d="${ROCK}" fill="url(#rock)"/>
  <path d="M92 172 Q112 84 206 96 Q284 90 312 168 Q296 186 276 164 Q258 190 236 160 Q212 184 192 156 Q170 184 148 162 Q122 194 92 172 Z" fill="url(#leafs)"/><path d="M122 142 Q146 108 190 108" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-opacity=".5"/>
  <path d="M106 299 Q98 206 190 196 Q286 200 280 299 Q190 312 106 299 Z" fill="#6E6072"/><path d="M120 300 Q114 218 190 208 Q270 212 266 300 Q190 310 120 300 Z" fill="#352A49"/>`;

export default {
  'landmark-1': landmark(
    `${stone(262, 292, 40, 22)}${lighthouse(200, 296, 270)}${stone(146, 304, 34, 18)}` +
      thing({ name: 'palm-tree', x: 86, y: 286, size: 150 }) +
      thing({ name: 'crab', x: 300, y: 330, size: 66 }),
  ),
  'landmark-2': landmark(
    thing({ name: 'palm-tree', x: 270, y: 244, size: 190 }) +
      thing({ name: 'hut', x: 176, y: 280, size: 168 }) +
      thing({ name: 'palm-tree', x: 70, y: 296, size: 140, flip: true }) +
      thing({ name: 'parrot', x: 276, y: 316, size: 78 }) +
      bush('leaf', 120, 318, 24),
  ),
  'landmark-3': landmark(
    thing({ name: 'palm-tree', x: 300, y: 232, size: 170 }) +
      thing({ name: 'umbrella-on-ground', x: 180, y: 284, size: 190 }) +
      thing({ name: 'turtle', x: 84, y: 318, size: 92 }) +
      thing({ name: 'bucket', x: 262, y: 318, size: 66 }),
  ),
  'landmark-4': landmark(
    thing({ name: 'palm-tree', x: 110, y: 250, size: 200 }) +
      thing({ name: 'palm-tree', x: 250, y: 216, size: 150, flip: true }) +
      thing({ name: 'flamingo', x: 236, y: 306, size: 128 }) +
      thing({ name: 'pineapple', x: 140, y: 320, size: 74 }) +
      thing({ name: 'coconut', x: 84, y: 322, size: 50 }),
  ),
  'landmark-5': landmark(
    thing({ name: 'palm-tree', x: 92, y: 232, size: 170 }) +
      thing({ name: 'moai', x: 210, y: 278, size: 170 }) +
      thing({ name: 'hibiscus', x: 116, y: 312, size: 62 }) +
      thing({ name: 'lady-beetle', x: 296, y: 316, size: 48 }),
  ),
  'landmark-6': landmark(
    thing({ name: 'palm-tree', x: 306, y: 226, size: 160, flip: true }) +
      thing({ name: 'volcano', x: 176, y: 282, size: 200 }) +
      thing({ name: 'volleyball', x: 78, y: 314, size: 66 }) +
      thing({ name: 'watermelon', x: 282, y: 318, size: 78 }),
  ),
  'landmark-7': landmark(
    thing({ name: 'palm-tree', x: 76, y: 240, size: 160 }) +
      thing({ name: 'peacock', x: 210, y: 286, size: 160 }) +
      thing({ name: 'grapes', x: 112, y: 318, size: 62 }) +
      thing({ name: 'peach', x: 300, y: 314, size: 58 }),
  ),
  'landmark-8': landmark(
    thing({ name: 'palm-tree', x: 310, y: 236, size: 180 }) +
      thing({ name: 'monkey', x: 204, y: 284, size: 132 }) +
      thing({ name: 'mango', x: 110, y: 302, size: 70 }) +
      thing({ name: 'coconut', x: 286, y: 320, size: 54 }) +
      thing({ name: 'parrot', x: 92, y: 250, size: 92 }),
  ),
  cave: landmark(cave + thing({ name: 'palm-tree', x: 326, y: 306, size: 130 }) + bush('leaf', 70, 312, 28)),
  'creature-1': creature('octopus', 142, SHADOW),
  'creature-2': creature('crab', 124, SHADOW),
  'creature-3': creature('squid', 136, SHADOW),
  'creature-4': creature('lobster', 132, SHADOW),
  whale: svg(
    200,
    190,
    `<defs>${thingDefs('#1B6E8C')}</defs>${thing({ name: 'spouting-whale', x: 100, y: 160, size: 150, sunk: 0.14 })}`,
  ),
  boat: svg(
    190,
    190,
    `<defs>${thingDefs('#1B6E8C')}</defs>${thing({ name: 'sailboat', x: 95, y: 158, size: 150, sunk: 0.2 })}`,
  ),
  dolphin: svg(
    130,
    130,
    `<defs>${thingDefs('#1B6E8C')}</defs>${thing({ name: 'dolphin', x: 65, y: 108, size: 100, sunk: 0.2 })}`,
  ),
};
