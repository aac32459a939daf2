import { gleam, part, skin } from '../character.ts';
import { blur } from '../shapes.ts';

const five = (r: number, turn = 0) =>
  Array.from({ length: 5 }, (_, i) => {
    const a = ((i * 72 + turn - 90) * Math.PI) / 180;
    return `${(r * Math.cos(a)).toFixed(1)} ${(r * Math.sin(a)).toFixed(1)}`;
  });
const patches = five(47, 0)
  .map((spot) => `<path d="M${five(18, 36).join(' L')} Z" transform="translate(${spot})"/>`)
  .join('');
const seams = five(17)
  .map((spot, i) => `M${spot} L${five(33)[i]}`)
  .join(' ');

const post = (path: string) =>
  `<path d="${path}" fill="none" stroke="#B9C9D6" stroke-width="17" stroke-linecap="round" stroke-linejoin="round" transform="translate(3 3)"/><path d="${path}" fill="none" stroke="#FFFFFF" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A net between four corners. */
function net(a: number[], b: number[], c: number[], d: number[], cells: number): string {
  const mix = (p: number[], q: number[], t: number) => [
    p[0]! + (q[0]! - p[0]!) * t,
    p[1]! + (q[1]! - p[1]!) * t,
  ];
  const lines = Array.from({ length: cells + 1 }, (_, i) => {
    const t = i / cells;
    return `M${mix(a, b, t).join(' ')} L${mix(d, c, t).join(' ')} M${mix(a, d, t).join(' ')} L${mix(b, c, t).join(' ')}`;
  });
  return `<path d="${lines.join(' ')}" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="3.5"/>`;
}

export default {
  ball: part(
    `<defs>${skin('leather', '#FFFFFF', '#F6F8FA', '#B4C2CE')}<clipPath id="in"><circle r="46"/></clipPath></defs><circle r="46" fill="url(#leather)"/><g clip-path="url(#in)" fill="#4A4350"><path d="M${five(18).join(' L')} Z"/>${patches}</g><path d="${seams}" stroke="#9AA6B2" stroke-width="4" stroke-linecap="round"/>`,
    1,
  ),
  'ball-light': part(gleam('M-28 -18 Q-18 -34 2 -36', 8, 0.8), 1),
  /** The far half of the goal: what the ball flies in front of. Its mouth is on the left. */
  'goal-back': part(
    `<defs>${blur('soft', 5)}</defs><ellipse cx="34" cy="-14" rx="92" ry="26" fill="#1E5A2E" fill-opacity=".28" filter="url(#soft)"/>
     <path d="M10 -222 L62 -196 L98 -44 L40 -50 Z" fill="#fff" fill-opacity=".16"/>${net([10, -222], [60, -196], [98, -44], [40, -50], 5)}${net([-40, -204], [10, -222], [60, -196], [34, -178], 3)}${post('M10 -222 L40 -50')}`,
  ),
  /** The near half, in front of the ball. */
  'goal-front': part(
    `<path d="M-40 -204 L34 -178 L72 4 L-12 4 Z" fill="#fff" fill-opacity=".1"/>${net([-40, -204], [34, -178], [72, 4], [-12, 4], 5)}<path d="M-40 -204 L34 -178 L60 -196 M34 -178 L72 4 L98 -44" fill="none" stroke="#E9F0F5" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>${post('M-12 4 L-40 -204 L10 -222')}`,
  ),
  /** A coil between a foot and a red cushion. */
  'spring-coil': part(
    `<path d="M-22 -10 L22 -18 L-22 -26 L22 -34 L-22 -42 L22 -50" fill="none" stroke="#7C8C9A" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/><path d="M-22 -11 L22 -19 M-22 -27 L22 -35 M-22 -43 L22 -51" fill="none" stroke="#E9F0F5" stroke-width="4" stroke-linecap="round"/>`,
  ),
  'spring-foot': part(
    `<defs>${skin('foot', '#FFE08A', '#FFC23C', '#DE8A14')}</defs><path d="M-32 0 Q-34 -14 -22 -14 H22 Q34 -14 32 0 Z" fill="url(#foot)"/>`,
  ),
  'spring-cushion': part(
    `<defs>${skin('cushion', '#FFA79B', '#F0705F', '#C23B34')}</defs><path d="M-36 -50 Q-40 -68 -20 -69 H20 Q40 -68 36 -50 Q0 -44 -36 -50 Z" fill="url(#cushion)"/>${gleam('M-24 -61 Q-14 -65 4 -65', 5, 0.8)}`,
  ),
  shadow: part(
    '<defs><radialGradient id="dark"><stop offset=".4" stop-color="#1E4A2E" stop-opacity=".4"/><stop offset="1" stop-color="#1E4A2E" stop-opacity="0"/></radialGradient></defs><ellipse rx="48" ry="12" fill="url(#dark)"/>',
    0.6,
  ),
};
