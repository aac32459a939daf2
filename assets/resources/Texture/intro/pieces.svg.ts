import { stroke } from '../creature.ts';
import { blur, box, fade, svg } from '../shapes.ts';

const BLADES = Array.from({ length: 19 }, (_, i) => {
  const x = 60 + i * 27;
  const tall = 16 + ((i * 7) % 5) * 4;
  const y = 42 + Math.abs(i - 9) ** 2 * 0.32;
  return stroke(
    `M${x} ${y} q${i % 2 ? 3 : -3} ${-tall / 2} ${i % 2 ? 7 : -7} ${-tall}`,
    6,
    i % 3 ? '#7FD152' : '#A6E872',
  );
}).join('');

export default {
  veil: svg(16, 16, '<rect width="16" height="16" fill="#2E6FA0" fill-opacity=".5"/>'),
  /** What the bean says, with the tail pointing down to it. */
  says: svg(
    200,
    200,
    `<defs>${fade('face', '#FFFFFF', '#FFF6E0')}${blur('soft', 8)}</defs>${box(6, 14, 188, 188, 60, 'fill="#1E4F73" fill-opacity=".3" filter="url(#soft)"')}
     ${box(0, 0, 200, 200, 60, 'fill="#E6C487"')}
     ${box(0, 0, 200, 190, 58, 'fill="#fff"')}${box(8, 8, 184, 174, 50, 'fill="url(#face)"')}`,
    { slice: '70 66 70 66', bleed: '6 12 24 12' },
  ),
  /** Lies over the lower edge and points to who speaks. */
  tail: svg(
    90,
    76,
    '<path d="M4 10 H80 C72 40 54 60 30 72 C36 50 26 28 4 10 Z" fill="#E6C487"/><path d="M4 0 H80 C72 30 54 50 32 62 C36 40 26 18 4 0 Z" fill="#FFF6E0"/>',
  ),
  /** A patch of meadow to stand on. */
  grass: svg(
    600,
    130,
    `<defs>${fade('turf', '#A6E86B', '#5CBB45')}${blur('soft', 6)}</defs><ellipse cx="300" cy="86" rx="280" ry="38" fill="#1E4F73" fill-opacity=".3" filter="url(#soft)"/>${BLADES}<ellipse cx="300" cy="76" rx="282" ry="42" fill="#46A03C"/><ellipse cx="300" cy="68" rx="282" ry="42" fill="url(#turf)"/>
     ${[
       [86, 62, '#fff'],
       [508, 74, '#fff'],
       [440, 50, '#FFE1EA'],
       [160, 88, '#FFE1EA'],
     ]
       .map(
         ([x, y, colour]) =>
           `<g transform="translate(${x} ${y})">${[0, 72, 144, 216, 288].map((a) => `<circle cx="0" cy="-8" r="6.5" fill="${colour}" transform="rotate(${a})"/>`).join('')}<circle r="5" fill="#FFC53D"/></g>`,
       )
       .join('')}`,
    { scale: 1.2 },
  ),
};
