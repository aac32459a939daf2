import { stroke } from '../creature.ts';
import { mirrored, pair, part } from '../mascot/whole.ts';
import { fade, svg } from '../shapes.ts';

const WIDTH = 768;
/** Beyond the screen's sides: where the report is made smaller, its picture still reaches from edge to edge. */
const SIDE = 266;

/** A line of waves across the picture, filled down to its lower edge. */
function waves(y: number, length: number, tall: number, from: number): string {
  const left = from - length * Math.ceil((from + SIDE) / length);
  let path = `M${left} ${y}`;
  for (let x = left; x < WIDTH + SIDE; x += length)
    path += ` q${length / 4} ${-tall} ${length / 2} 0 t${length / 2} 0`;
  return `${path} V460 H${left} Z`;
}

/** The bean sails the sea of numbers. Its lower edge vanishes into the page. */
export default {
  voyage: svg(
    WIDTH + 2 * SIDE,
    430,
    `<defs>${fade('sky', '#86D6FF', '#D4F3FF')}${fade('far', '#7CD2F2', '#5FC0EA')}${fade('near', '#55B9E6', '#3FA5D8')}${fade('hull', '#FFB05E', '#E3742E')}${fade('sail', '#FFFFFF', '#E4F0F6')}
     <linearGradient id="gone" x2="0" y2="1"><stop offset=".8" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="page"><rect x="${-SIDE}" width="${WIDTH + 2 * SIDE}" height="430" fill="url(#gone)"/></mask></defs>
     <g transform="translate(${SIDE} 0)"><g mask="url(#page)"><rect x="${-SIDE}" width="${WIDTH + 2 * SIDE}" height="430" fill="url(#sky)"/>
     <circle cx="650" cy="92" r="86" fill="#FFF3B8" fill-opacity=".5"/><circle cx="650" cy="92" r="48" fill="#FFE27A"/>
     <g fill="#fff" fill-opacity=".92"><ellipse cx="150" cy="120" rx="74" ry="20"/><circle cx="128" cy="106" r="26"/><circle cx="168" cy="98" r="32"/></g>
     <path d="${waves(262, 190, 18, 0)}" fill="url(#far)"/>
     <g fill="#fff" fill-opacity=".55"><path d="M60 284 h46 M250 276 h30 M690 288 h40" stroke="#fff" stroke-opacity=".6" stroke-width="6" stroke-linecap="round"/></g>
     <g transform="translate(430 0) rotate(-3 0 300)">
       <rect x="64" y="74" width="11" height="214" rx="5" fill="#B96F31"/><path d="M82 84 C150 120 168 190 160 240 Q120 254 82 246 Z" fill="url(#sail)"/><path d="M82 150 Q124 164 156 186 M82 200 Q122 212 162 216" fill="none" stroke="#F0604F" stroke-width="12"/><path d="M64 76 L26 92 L64 106 Z" fill="#F0604F"/>
       <g transform="translate(-12 214) scale(.78)">${part('arm-up')}${mirrored('arm-up')}${part('stem')}${part('leaf-left')}${part('leaf-right')}${part('body')}${pair('eye-happy', 56)}${pair('cheek', 104)}${part('mouth-open')}</g>
       <path d="M-120 262 H196 Q186 338 120 342 H-50 Q-108 338 -120 262 Z" fill="url(#hull)"/><rect x="-130" y="252" width="336" height="24" rx="12" fill="#FFD08A"/>${stroke('M-92 296 H170', 7, '#fff', 'opacity=".45"')}
     </g>
     <path d="${waves(322, 230, 24, -60)}" fill="url(#near)"/>${stroke('M96 348 h54 M250 366 h36 M560 352 h60', 7, '#fff', 'opacity=".45"')}</g></g>`,
    { scale: 1.4 },
  ),
};
