import { bush, dice, glow, leafDefs, SUMMER, soften, thingDefs, together, tree } from '../land.ts';
import { svg } from '../shapes.ts';

const WIDTH = 768;

function reeds(x: number, foot: number, seed: number): string {
  const roll = dice(seed);
  return Array.from({ length: 7 }, (_, i) => {
    const at = x + (i - 3) * 17;
    const high = 110 + roll() * 90;
    const lean = (roll() - 0.5) * 40;
    const tip = i % 3 === 1;
    return `<path d="M${at} ${foot} Q${at} ${foot - high / 2} ${at + lean} ${foot - high}" fill="none" stroke="${i % 2 ? '#4FA848' : '#7ACB54'}" stroke-width="${tip ? 6 : 11}" stroke-linecap="round"/>${tip ? `<path d="M${at + lean} ${foot - high + 4} v-38" stroke="#9A5F35" stroke-width="17" stroke-linecap="round"/>` : ''}`;
  }).join('');
}

const wave = (x: number, y: number, w: number) =>
  `<path d="M${x} ${y} q${w / 4} -10 ${w / 2} 0 t${w / 2} 0" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="6" stroke-linecap="round"/>`;

const pad = (x: number, y: number, r: number) =>
  `<ellipse cx="${x + 6}" cy="${y + 8}" rx="${r}" ry="${r * 0.42}" fill="#1F7FA8" fill-opacity=".35"/><ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.42}" fill="url(#leaf)"/><path d="M${x} ${y} L${x + r * 0.75} ${y - r * 0.36}" stroke="#D6F68C" stroke-width="4" stroke-linecap="round"/>`;

/** The water reaches up to 330; the hippo stands in it 470 below the upper edge. */
const land = svg(
  WIDTH,
  1560,
  `<defs>${leafDefs('leaf', SUMMER)}${leafDefs('far', { light: '#CDEFA6', middle: '#A9DF8B', dark: '#86CB83' })}${thingDefs('#2E6B3F')}${soften('soft8', 8)}
   <linearGradient id="water" gradientUnits="userSpaceOnUse" x1="0" y1="330" x2="0" y2="1560"><stop stop-color="#A5E8F8"/><stop offset=".2" stop-color="#6FD0EE"/><stop offset="1" stop-color="#3DAEDC"/></linearGradient>
   <linearGradient id="bank" gradientUnits="userSpaceOnUse" x1="0" y1="230" x2="0" y2="350"><stop stop-color="#B5E97E"/><stop offset="1" stop-color="#7CCB57"/></linearGradient></defs>
   ${[40, 210, 400, 590, 740].map((x, i) => bush('far', x, 280, 130 + (i % 3) * 26)).join('')}
   <path d="M0 262 Q200 226 400 250 T768 240 V400 H0 Z" fill="url(#bank)"/>
   ${together(tree('leaf', 78, 286, 230), tree('leaf', 704, 276, 200), bush('leaf', 190, 292, 44), bush('leaf', 604, 284, 38))}
   <path d="M0 338 Q190 310 384 326 T768 318 V1560 H0 Z" fill="#F6E6B4"/><path d="M0 352 Q190 324 384 340 T768 332 V1560 H0 Z" fill="url(#water)"/>
   <path d="M0 352 Q190 324 384 340 T768 332" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="7"/>
   ${glow(384, 520, 340, 120, '#E9FCFF', 0.6)}
   ${reeds(36, 420, 3)}${reeds(736, 410, 8)}
   ${pad(118, 440, 48)}${pad(640, 452, 42)}
   ${[
     [60, 560, 90],
     [620, 620, 110],
     [40, 900, 100],
     [640, 1000, 90],
     [320, 1120, 120],
     [80, 1260, 100],
     [580, 1330, 120],
     [260, 1440, 100],
   ]
     .map(([x, y, w]) => wave(x!, y!, w!))
     .join('')}`,
  { scale: 1 },
);

export default { land };
