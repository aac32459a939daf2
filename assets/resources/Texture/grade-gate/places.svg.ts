import { bush, curve, flat, glow, pine, placed, type Spot, thing, together, tree } from '../land.ts';
import { barn, defs as farmDefs, mill } from '../land-farm/landmarks.svg.ts';
import { campfire, mountain, defs as peaksDefs, tent } from '../land-peaks/landmarks.svg.ts';
import { lighthouse, defs as seaDefs } from '../land-sea/landmarks.svg.ts';
import { igloo, defs as starsDefs } from '../land-stars/landmarks.svg.ts';
import { svg } from '../shapes.ts';

const WIDTH = 440;
const HEIGHT = 420;

const TOP: Spot[] = [
  [22, 236],
  [66, 192],
  [160, 172],
  [268, 176],
  [366, 192],
  [418, 238],
  [394, 286],
  [310, 314],
  [214, 322],
  [112, 310],
  [44, 282],
];
const ROOT: Spot[] = [
  [34, 252],
  [220, 236],
  [406, 252],
  [396, 318],
  [346, 346],
  [300, 388],
  [240, 392],
  [198, 410],
  [146, 380],
  [92, 352],
  [46, 316],
];

interface Ground {
  top: [string, string, string];
  rim: string;
  side: [string, string];
}

/** One land as an isle in the sky, with what the child knows from it. */
function place(defs: string, { top, rim, side }: Ground, things: string): string {
  return svg(
    WIDTH,
    HEIGHT,
    `<defs>${defs}<linearGradient id="isle-top" x1="0" y1="0" x2="1" y2=".7"><stop stop-color="${top[0]}"/><stop offset=".5" stop-color="${top[1]}"/><stop offset="1" stop-color="${top[2]}"/></linearGradient>
     <linearGradient id="isle-side" x1="0" y1="0" x2="1" y2=".5"><stop stop-color="${side[0]}"/><stop offset="1" stop-color="${side[1]}"/></linearGradient></defs>
     <path d="${curve(ROOT, true)}" fill="url(#isle-side)"/>
     ${[
       [96, 320, 46],
       [176, 356, 52],
       [268, 352, 50],
       [344, 312, 40],
     ]
       .map(([x, y, r]) => glow(x!, y!, r!, r! * 0.8, '#fff', 0.28))
       .join('')}
     <path d="${curve(TOP, true)}" fill="${rim}" transform="translate(0 14)"/><path d="${curve(TOP, true)}" fill="url(#isle-top)"/>
     <path d="${curve(TOP.slice(0, 5).map(([x, y]): Spot => [x + 8, y + 6]))}" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="7" stroke-linecap="round"/>${together(things)}`,
  );
}

export default {
  'place-farm': place(
    farmDefs,
    { top: ['#D2F28A', '#9EDD66', '#6BC25A'], rim: '#4E9F4B', side: ['#D79A63', '#8F5A43'] },
    flat(
      '<path d="M226 322 Q190 276 226 250 Q262 226 236 178" fill="none" stroke="#FFF0CB" stroke-width="30"/>',
    ) +
      tree('leaf', 66, 222, 110) +
      barn(146, 262, 150) +
      mill(318, 246, 176) +
      `<g transform="translate(318 122) scale(.72)"><g>${[0, 90, 180, 270].map((turn) => `<g transform="rotate(${turn + 22})"><rect x="-3.500" y="-108" width="7" height="108" rx="3" fill="#A8663A"/><rect x="3" y="-106" width="30" height="78" rx="5" fill="#C78B58"/><rect x="5" y="-103" width="25" height="72" rx="3" fill="#FFF9EE"/></g>`).join('')}</g><circle r="12" fill="#8A4B2B"/></g>` +
      thing({ name: 'cow', x: 286, y: 296, size: 76 }) +
      thing({ name: 'sunflower', x: 108, y: 300, size: 52 }),
  ),
  'place-sea': place(
    seaDefs,
    { top: ['#9DF0EE', '#4CCBE4', '#1E9CCB'], rim: '#DDFBFA', side: ['#F3CF92', '#B98650'] },
    `${flat('<ellipse cx="196" cy="254" rx="128" ry="44" fill="#fff" fill-opacity=".7"/><ellipse cx="196" cy="250" rx="120" ry="39" fill="#D9A866"/><ellipse cx="196" cy="244" rx="120" ry="39" fill="#FFECB9"/><ellipse cx="192" cy="240" rx="88" ry="26" fill="#A3E07C"/>')}${lighthouse(206, 252, 214)}` +
      thing({ name: 'palm-tree', x: 284, y: 244, size: 100 }) +
      thing({ name: 'sailboat', x: 356, y: 280, size: 90, sunk: 0.2 }),
  ),
  'place-peaks': place(
    peaksDefs,
    { top: ['#C6F0B0', '#8FD8A0', '#4FB090'], rim: '#3C8F7C', side: ['#F2B79A', '#A2605F'] },
    placed('translate(94 -14) scale(.86)', mountain) +
      pine('leaf', 60, 250, 124) +
      tent(132, 292, 120) +
      campfire(232, 300) +
      pine('leaf', 378, 262, 96) +
      bush('leaf', 330, 298, 20),
  ),
  'place-stars': place(
    starsDefs,
    { top: ['#FFFFFF', '#EDF2FF', '#BFCBF8'], rim: '#8FA6F6', side: ['#A9BEFF', '#5B5FCB'] },
    pine('leaf', 64, 236, 108, '#fff') +
      placed('translate(26 62) scale(.74)', igloo) +
      `<g transform="translate(318 158) rotate(-45)"><emoji name="rocket" x="-84" y="-84" size="168"/></g>` +
      thing({ name: 'penguin', x: 252, y: 300, size: 64 }) +
      thing({ name: 'snowman', x: 96, y: 300, size: 84 }),
  ),
};
