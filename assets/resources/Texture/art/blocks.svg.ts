import { fade, svg } from '../shapes.ts';

/** Front, top and side of a wooden cube. */
type Paint = readonly [light: string, front: string, top: string, side: string];

const GOLD: Paint = ['#FFD567', '#FFB937', '#FFE9A8', '#E08F17'];
const BLUE: Paint = ['#7CCBF6', '#3FA6E4', '#B9E6FC', '#2379B4'];
const GREEN: Paint = ['#A2DE6A', '#66BF45', '#D2F3AD', '#41912F'];

const FACE = 50;
const DEPTH = 10;

/** Cubes joined to a block, seen from the front and a little from above. */
function block(columns: number, rows: number, [light, front, top, side]: Paint): string {
  const [w, h, d] = [columns * FACE, rows * FACE, DEPTH];
  const faces: string[] = [];
  for (let i = 0; i < columns * rows; i++) {
    const x = (i % columns) * FACE;
    const y = d + Math.floor(i / columns) * FACE;
    faces.push(
      `<rect x="${x + 1.5}" y="${y + 1.5}" width="${FACE - 3}" height="${FACE - 3}" rx="7" fill="url(#face)"/>
       <path d="M${x + 9} ${y + 20} V${y + 14} Q${x + 9} ${y + 9} ${x + 14} ${y + 9} H${x + 22}" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="4" stroke-linecap="round"/>`,
    );
  }
  const soft = 'stroke-width="3" stroke-linejoin="round"';
  return svg(
    w + d,
    h + d,
    `<defs>${fade('face', light, front)}</defs>
     <path d="M1.5 ${d} L${d} 1.5 H${w + d - 1.5} L${w} ${d} Z" fill="${top}" stroke="${top}" ${soft}/>
     <path d="M${w} ${d} L${w + d - 1.5} 1.5 V${h} L${w} ${h + d - 1.5} Z" fill="${side}" stroke="${side}" ${soft}/>
     <rect x="0" y="${d}" width="${w}" height="${h}" rx="8" fill="${side}"/>${faces.join('')}`,
  );
}

export default {
  'cube-blue': block(1, 1, BLUE),
  'cube-green': block(1, 1, GREEN),
  'cube-gold': block(1, 1, GOLD),
  'block-ten': block(1, 10, GOLD),
};
