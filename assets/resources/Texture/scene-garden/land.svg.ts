import { bush, dice, glow, leafDefs, SUMMER, soften, thing, thingDefs, together } from '../land.ts';
import { svg } from '../shapes.ts';

const WIDTH = 768;

/** A long blade of grass, seen from as low as a caterpillar. */
function blade(x: number, foot: number, high: number, lean: number, fill: string): string {
  return `<path d="M${x - 13} ${foot} Q${x - 8 + lean * 0.2} ${foot - high * 0.6} ${x + lean} ${foot - high} Q${x + 20 + lean * 0.2} ${foot - high * 0.5} ${x + 13} ${foot} Z" fill="${fill}"/>`;
}

function blades(count: number, foot: number, seed: number, fills: string[]): string {
  const roll = dice(seed);
  return Array.from({ length: count }, (_, i) =>
    blade(
      ((i + roll()) / count) * WIDTH,
      foot,
      90 + roll() * 150,
      (roll() - 0.5) * 90,
      fills[i % fills.length]!,
    ),
  ).join('');
}

/** Holds a flower above the grass. */
const stalk = (x: number, foot: number, high: number, lean: number) =>
  `<path d="M${x} ${foot} Q${x} ${foot - high / 2} ${x + lean} ${foot - high}" fill="none" stroke="#4FA545" stroke-width="15" stroke-linecap="round"/><path d="M${x - 3} ${foot} Q${x - 3} ${foot - high / 2} ${x + lean - 3} ${foot - high}" fill="none" stroke="#8FDA66" stroke-width="5" stroke-linecap="round"/>`;

const log = `<path d="M-40 690 Q200 676 400 686 T808 682 V800 Q600 816 384 806 T-40 808 Z" fill="#2F6B36" fill-opacity=".35" transform="translate(0 26)" filter="url(#soft8)"/>
  <path d="M-40 690 Q200 676 400 686 T808 682 V796 Q600 812 384 802 T-40 804 Z" fill="url(#bark)"/>
  <g fill="none" stroke="#7A4A2A" stroke-opacity=".4" stroke-width="5" stroke-linecap="round"><path d="M40 738 Q120 730 190 740 M250 772 Q330 762 420 772 M470 736 Q560 728 640 738 M600 776 Q680 768 740 774 M90 780 q50 -6 90 0"/></g>
  <path d="M-40 686 Q200 668 400 680 T808 676 V704 Q780 724 744 708 Q716 732 676 710 Q640 720 600 708 Q560 738 520 710 Q470 716 430 712 Q396 738 356 712 Q300 716 262 710 Q226 736 188 710 Q140 722 100 708 Q60 732 22 710 Q0 716 -40 708 Z" fill="url(#moss)"/>
  <path d="M-40 690 Q200 672 400 684 T808 680" fill="none" stroke="#E8FBAF" stroke-width="6" stroke-opacity=".8"/>`;

/** What stands on the log has its feet 700 below the upper edge. */
const land = svg(
  WIDTH,
  1180,
  `<defs>${leafDefs('leaf', SUMMER)}${leafDefs('far', { light: '#CDEFA6', middle: '#A9DF8B', dark: '#86CB83' })}${thingDefs('#2E6B3F')}${soften('soft8', 8)}${soften('soft3', 3)}
   <linearGradient id="bark" x2="0" y2="1"><stop stop-color="#D89A63"/><stop offset=".5" stop-color="#B97844"/><stop offset="1" stop-color="#7F4B2B"/></linearGradient>
   <linearGradient id="moss" x2="0" y2="1"><stop stop-color="#C4EE72"/><stop offset="1" stop-color="#6CBF4C"/></linearGradient>
   <linearGradient id="haze" x2="0" y2="1"><stop stop-color="#D8F6C0" stop-opacity="0"/><stop offset=".5" stop-color="#C9F0A8"/><stop offset="1" stop-color="#9EDD6E"/></linearGradient>
   <linearGradient id="lawn" gradientUnits="userSpaceOnUse" x1="0" y1="780" x2="0" y2="1180"><stop stop-color="#A6E070"/><stop offset="1" stop-color="#86D25E"/></linearGradient></defs>
   <rect y="250" width="${WIDTH}" height="560" fill="url(#haze)"/>
   ${[0, 150, 290, 470, 620, 770].map((x, i) => bush('far', x, 610 + (i % 2) * 30, 150 + (i % 3) * 22)).join('')}
   ${glow(384, 470, 330, 210, '#FFFDE0', 0.75)}
   ${blades(24, 720, 5, ['#A6DF74', '#93D467', '#B5E683'])}
   ${stalk(640, 720, 300, -14)}${stalk(470, 720, 250, 10)}${stalk(296, 720, 210, -8)}
   ${together(thing({ name: 'sunflower', x: 626, y: 512, size: 236, free: true, turn: -5 }), thing({ name: 'tulip', x: 480, y: 540, size: 118, free: true, turn: 6 }), thing({ name: 'tulip', x: 288, y: 566, size: 104, free: true, turn: -6 }), thing({ name: 'honeybee', x: 392, y: 420, size: 62, free: true, turn: -10 }))}
   ${blades(17, 730, 11, ['#6FC24C', '#80CE58', '#5FB548'])}
   <rect y="780" width="${WIDTH}" height="400" fill="url(#lawn)"/>
   ${log}
   ${together(thing({ name: 'mushroom', x: 92, y: 884, size: 118 }), thing({ name: 'mushroom', x: 168, y: 904, size: 76 }), thing({ name: 'four-leaf-clover', x: 640, y: 900, size: 92 }), thing({ name: 'lady-beetle', x: 534, y: 884, size: 56, turn: 64 }))}`,
  { scale: 1 },
);
export default { land };
