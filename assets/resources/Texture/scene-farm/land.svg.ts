import {
  bush,
  curve,
  dice,
  glow,
  leafDefs,
  type Spot,
  SUMMER,
  soften,
  thingDefs,
  together,
  tree,
} from '../land.ts';
import { svg } from '../shapes.ts';

const WIDTH = 768;
const tuft = (x: number, y: number, size: number) =>
  `<path d="M${x - 9 * size} ${y} q${2 * size} ${-11 * size} ${-3 * size} ${-17 * size} M${x} ${y} v${-21 * size} M${x + 9 * size} ${y} q${-2 * size} ${-11 * size} ${4 * size} ${-16 * size}" fill="none" stroke="#6FC24C" stroke-width="${5 * size}" stroke-linecap="round"/>`;

/** Soft folds of the meadow, lighter on their upper edge. */
function fold(y: number, rise: number): string {
  const crest: Spot[] = [
    [-60, y],
    [160, y - rise],
    [400, y + rise * 0.3],
    [620, y + rise],
    [830, y - rise * 0.2],
  ];
  return `<path d="${curve(crest)} V${y + 260} H-60 Z" fill="url(#fold)"/><path d="${curve(crest)}" fill="none" stroke="#D6F7A4" stroke-width="6" stroke-opacity=".7"/>`;
}

const roll = dice(9);
/** The meadow begins 260 below the upper edge. */
const land = svg(
  WIDTH,
  1700,
  `<defs>${leafDefs('leaf', SUMMER)}${leafDefs('far', { light: '#CDEFA6', middle: '#A9DF8B', dark: '#86CB83' })}${thingDefs('#2E6B3F')}${soften('soft8', 8)}
   <linearGradient id="lawn" gradientUnits="userSpaceOnUse" x1="0" y1="230" x2="0" y2="1700"><stop stop-color="#BCEE88"/><stop offset=".4" stop-color="#9ADD6B"/><stop offset="1" stop-color="#74C455"/></linearGradient>
   <linearGradient id="fold" x2="0" y2="1"><stop stop-color="#B4EA80" stop-opacity=".9"/><stop offset="1" stop-color="#B4EA80" stop-opacity="0"/></linearGradient></defs>
   ${[60, 230, 420, 600, 750].map((x, i) => bush('far', x, 262, 120 + (i % 3) * 26)).join('')}
   <path d="M0 254 Q200 226 400 246 T768 236 V1700 H0 Z" fill="url(#lawn)"/>
   ${together(tree('leaf', 60, 270, 190), bush('leaf', 560, 262, 50), bush('leaf', 646, 266, 36))}
   ${glow(360, 400, 360, 130, '#F2FFC8', 0.5)}
   ${[520, 820, 1120, 1400].map((y, i) => fold(y, i % 2 ? -34 : 34)).join('')}
   ${Array.from({ length: 30 }, () => tuft(24 + roll() * 720, 330 + roll() * 1300, 0.7 + roll() * 0.5)).join('')}`,
  { scale: 1 },
);

export default { land };
