import {
  bush,
  curve,
  dice,
  glow,
  leafDefs,
  SUMMER,
  soften,
  thing,
  thingDefs,
  together,
  tree,
} from '../land.ts';
import { svg } from '../shapes.ts';

const WIDTH = 768;

const tuft = (x: number, y: number, size: number) =>
  `<path d="M${x - 9 * size} ${y} q${2 * size} ${-11 * size} ${-3 * size} ${-17 * size} M${x} ${y} v${-21 * size} M${x + 9 * size} ${y} q${-2 * size} ${-11 * size} ${4 * size} ${-16 * size}" fill="none" stroke="#6FC24C" stroke-width="${5 * size}" stroke-linecap="round"/>`;

/** A white fence from edge to edge. */
function fence(y: number): string {
  const posts = Array.from({ length: 13 }, (_, i) => {
    const x = i * 66 - 12;
    return `<path d="M${x} ${y} V${y - 66} L${x + 14} ${y - 84} L${x + 28} ${y - 66} V${y} Z" fill="url(#white)"/>`;
  });
  return `<path d="M0 ${y} H${WIDTH} V${y + 12} H0 Z" fill="#2E6B3F" fill-opacity=".25" filter="url(#soft8)"/><rect y="${y - 58}" width="${WIDTH}" height="13" fill="#E6DCCB"/><rect y="${y - 28}" width="${WIDTH}" height="13" fill="#E6DCCB"/>${posts.join('')}`;
}

/** Beds of soft earth in the meadow, one for each row of burrows: 520 and 920 below the upper edge. */
function bed(y: number, high: number): string {
  const spots = [
    [-60, y + high * 0.1],
    [180, y - high * 0.5],
    [420, y - high * 0.42],
    [640, y - high * 0.54],
    [840, y - high * 0.1],
    [820, y + high * 0.42],
    [560, y + high * 0.52],
    [300, y + high * 0.44],
    [60, y + high * 0.54],
  ] as const;
  return `<path d="${curve(spots, true)}" fill="#A9E478" fill-opacity=".75"/>`;
}

const roll = dice(4);
const land = svg(
  WIDTH,
  1500,
  `<defs>${leafDefs('leaf', SUMMER)}${leafDefs('far', { light: '#CDEFA6', middle: '#A9DF8B', dark: '#86CB83' })}${thingDefs('#2E6B3F')}${soften('soft8', 8)}
   <linearGradient id="white" x2="0" y2="1"><stop stop-color="#FFFFFF"/><stop offset="1" stop-color="#F1E7D8"/></linearGradient>
   <linearGradient id="lawn" gradientUnits="userSpaceOnUse" x1="0" y1="230" x2="0" y2="1500"><stop stop-color="#B9EC86"/><stop offset=".4" stop-color="#97DC68"/><stop offset="1" stop-color="#6CBF4C"/></linearGradient></defs>
   ${[30, 190, 370, 540, 720].map((x, i) => bush('far', x, 250, 128 + (i % 3) * 30)).join('')}
   ${tree('leaf', 96, 262, 220)}${tree('leaf', 690, 258, 180)}${bush('leaf', 560, 262, 52)}${bush('leaf', 236, 262, 40)}
   <path d="M0 244 Q200 226 400 240 T768 234 V1500 H0 Z" fill="url(#lawn)"/>
   ${fence(282)}
   ${glow(300, 420, 360, 120, '#F2FFC8', 0.5)}
   ${bed(530, 230)}${bed(950, 250)}
   ${Array.from({ length: 22 }, () => tuft(30 + roll() * 710, 340 + roll() * 1100, 0.8 + roll() * 0.5)).join('')}
   ${together(thing({ name: 'carrot', x: 384, y: 700, size: 74, turn: 24 }), thing({ name: 'tulip', x: 36, y: 726, size: 76 }), thing({ name: 'tulip', x: 732, y: 716, size: 70 }), thing({ name: 'mushroom', x: 384, y: 1130, size: 70 }), thing({ name: 'carrot', x: 704, y: 1170, size: 78, turn: -18 }), thing({ name: 'sunflower', x: 52, y: 1190, size: 96 }))}`,
  { scale: 1 },
);

export default { land };
